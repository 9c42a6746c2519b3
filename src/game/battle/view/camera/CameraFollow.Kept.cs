/*
 * Eases the object's x and y towards Target each frame and leaves z alone; without a target it
 * stays put.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Follows a target smoothly in x and y.</summary>
public sealed class CameraFollow : Component
{
    /// <summary>
    /// Carried over between frames, because SmoothDamp reads and updates it on each call.
    /// </summary>
    private Vector2 velocity;

    [Authored] public SceneObject? Target { get; set; }
    [Authored] public float SmoothTime { get; set; } = 0.3f;

    protected override void Frame()
    {
        if (!Target.Exists()) return;
        var (at, goal) = (Transform.Position, Target.Transform.Position);
        at.X = Maths.SmoothDamp(at.X, goal.X, ref velocity.X, SmoothTime, float.PositiveInfinity, Clock.Delta);
        at.Y = Maths.SmoothDamp(at.Y, goal.Y, ref velocity.Y, SmoothTime, float.PositiveInfinity, Clock.Delta);
        Transform.Position = at;
    }
}
