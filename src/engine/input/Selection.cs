namespace ONYR.Engine;

/// <summary>The object that gets the keys: the one touched last, or what code chose.</summary>
public static class Selection
{
    public static SceneObject? Object
    {
        get => World.State<TouchEvents>().Selected;
        set => World.State<TouchEvents>().Selected = value;
    }
}
