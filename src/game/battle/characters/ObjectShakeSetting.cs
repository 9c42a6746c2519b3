namespace ONYR.UI.Utility.Battle;

/// <summary>How far and how long a hit shakes an object.</summary>
public sealed class ObjectShakeSetting
{
    public static ObjectShakeSetting DEFAULT_SETTING => new() { shakePower = 0.4f, shakeTime = 0.1f };

    [Authored] public float shakePower { get; set; }
    [Authored] public float shakeTime { get; set; }

    public void Copy(ObjectShakeSetting source) => (shakePower, shakeTime) = (source.shakePower, source.shakeTime);
}
