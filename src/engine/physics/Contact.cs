namespace ONYR.Engine;

/// <summary>Two shapes that touch, as one of the two sides sees it.</summary>
public readonly record struct Contact(Collider Mine, Collider Theirs)
{
    public SceneObject Other => Theirs.SceneObject;
}
