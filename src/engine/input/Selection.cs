namespace ONYR.Engine;

/// <summary>The keyboard focus: the object touched last, or one chosen by code.</summary>
public static class Selection
{
    public static SceneObject? Object
    {
        get => World.State<TouchEvents>().Selected;
        set => World.State<TouchEvents>().Selected = value;
    }
}
