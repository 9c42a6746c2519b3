namespace ONYR.Engine;

/// <summary>A touchable object under a point of the screen.</summary>
public readonly record struct TouchHit(TouchArea Area, Camera Camera, Vector3 WorldPoint)
{
    public SceneObject Object => Area.SceneObject;
}

/// <summary>Hit testing: finds the touch area under a point of the screen.</summary>
public static class TouchTest
{
    /// <summary>Two clicks within this time were meant as one.</summary>
    public const float DoubleClickSeconds = 0.35f;

    /// <summary>The front-most touch area at a point, in drawing order. What a panel clips away is not there.</summary>
    /// <param name="except">Objects through which the touch goes.</param>
    public static TouchHit? At(Vector2 screenPoint, List<SceneObject>? except = null) =>
        World.State<TouchAreas>().At(screenPoint, except);

    /// <summary>Whether a touch at the object's own place would reach it.</summary>
    public static bool Reaches(SceneObject? target)
    {
        if (!target.Exists() || !target.ActiveInHierarchy) return false;
        foreach (var camera in World.State<DrawOrder>().Cameras)
            if (camera.Shows(target.Layer) && camera.WorldToScreen(target.Transform.Position) is var point
                && At(new(point.X, point.Y))?.Object == target)
                return true;
        return false;
    }
}
