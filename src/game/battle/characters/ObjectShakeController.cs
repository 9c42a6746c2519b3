namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Jolts what is drawn of an object for a moment, along the line from whoever hit it. It is enabled only while it shakes.
/// </summary>
public sealed class ObjectShakeController : Component
{
    private Vector3 defaultPosition, shakeAngle;
    private float shakeTimer;

    [Authored] public SceneObject? TargetRoot { get; set; }
    [Authored] public ObjectShakeSetting ShakeSetting { get; set; } = new();

    /// <summary>What isn't given stays as the template has it.</summary>
    public void Init(Transform? targetRoot, ObjectShakeSetting? shakeSetting)
    {
        if (targetRoot is not null) TargetRoot = targetRoot.SceneObject;
        if (shakeSetting is not null) ShakeSetting.Copy(shakeSetting);
        if (TargetRoot.Exists()) defaultPosition = TargetRoot.Transform.LocalPosition;
        Enabled = false;
    }

    /// <param name="angleCalculateTarget">What it is shaken away from; none keeps the last direction.</param>
    public void StartShake(Transform? angleCalculateTarget)
    {
        if (!TargetRoot.Exists()) return;
        shakeTimer = ShakeSetting.shakeTime;
        if (angleCalculateTarget is not null) shakeAngle = Maths.Normalized(TargetRoot.Transform.Position - angleCalculateTarget.Position);
        Enabled = true;
    }

    public void StopShake()
    {
        Enabled = false;
        if (TargetRoot.Exists()) TargetRoot.Transform.LocalPosition = defaultPosition;
    }

    protected override void Frame()
    {
        if (!TargetRoot.Exists()) return;
        if (shakeTimer <= 0)
        {
            StopShake();
            return;
        }
        TargetRoot.Transform.LocalPosition =
            defaultPosition + shakeAngle * RandomRange.Float(-ShakeSetting.shakePower, ShakeSetting.shakePower);
        shakeTimer -= Clock.Delta;
    }
}
