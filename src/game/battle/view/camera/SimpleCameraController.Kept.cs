namespace ONYR.UI.Utility.Battle;

/// <summary>Looks at a target from a fixed distance and direction, and trails it.</summary>
public sealed class SimpleCameraController : Component
{
    [Authored] public SceneObject? Target { get; set; }
    [Authored] public float DistanceToTarget { get; set; }

    /// <summary>How far it looks down, and its turn about the vertical axis, in degrees.</summary>
    [Authored] public float AngleToTarget { get; set; }
    [Authored] public float yRotationKakudo { get; set; }
    [Authored] public float TrackingSpeed { get; set; }

    protected override void Step()
    {
        if (!Target.Exists()) return;
        Transform.Rotation = Maths.Euler(AngleToTarget, yRotationKakudo, 0);
        var goal = Target.Transform.Position - Transform.Forward * DistanceToTarget;
        Transform.Position = Maths.Lerp(Transform.Position, goal, TrackingSpeed * Clock.Delta);
    }
}
