namespace ONYR.Battle.Stage;

public enum LightIntensity { MIN, MAX, ANIMATING }

/// <summary>The colour of the light at a time of day.</summary>
public sealed class LightColorSetting
{
    [Authored] public LightingType LightingType { get; set; }
    [Authored] public Colour LightingColor { get; set; } = Colour.White;
}

/// <summary>Colours the stage's light for each field, and dims it for special moves.</summary>
public sealed class LightController : ComponentBase
{
    private float goalIntensity, velocity;

    [Authored] public float IntensityMax { get; set; } = 1;
    [Authored] public float IntensityMin { get; set; }

    /// <summary>Seconds that a change takes, however far it goes.</summary>
    [Authored] public float AnimationDuration { get; set; }
    [Authored] public LightColorSetting[] LightColorSettings { get; set; } = [];

    public LightIntensity LightIntensity { get; private set; }
    public Light TargetLight => field.Exists() ? field : field = GetComponent<Light>()!;

    /// <summary>ANIMATING goes on towards the last goal.</summary>
    public void SetIntensity(LightIntensity lightIntensity)
    {
        if (lightIntensity != LightIntensity.ANIMATING) goalIntensity = lightIntensity == LightIntensity.MIN ? IntensityMin : IntensityMax;
        velocity = Math.Abs(TargetLight.Intensity - goalIntensity) / Math.Max(AnimationDuration, float.Epsilon);
        if (!IsRunning(nameof(LightAnimation))) StartRoutine(LightAnimation);
    }

    public IEnumerator LightAnimation()
    {
        LightIntensity = LightIntensity.ANIMATING;
        while ((TargetLight.Intensity = Maths.MoveTowards(TargetLight.Intensity, goalIntensity, velocity * Clock.Delta)) != goalIntensity)
            yield return Wait.EndOfFrame;
        LightIntensity = goalIntensity >= IntensityMax ? LightIntensity.MAX : LightIntensity.MIN;
    }

    public void SetColor(LightingType lightingType)
    {
        if (Array.Find(LightColorSettings, setting => setting.LightingType == lightingType) is { } found)
            TargetLight.Colour = found.LightingColor;
        else Debug.LogWarning("ライトカラーが未設定です：" + lightingType);
    }
}
