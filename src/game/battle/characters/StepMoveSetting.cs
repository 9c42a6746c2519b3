namespace ONYR.UI.Utility.Battle;

/// <summary>A step that an attack lets its character take.</summary>
public sealed class StepMoveSetting
{
    /// <summary>Units a second at the start.</summary>
    [Authored] public float speed { get; set; }

    /// <summary>Degrees against the clock.</summary>
    [Authored] public float angle { get; set; }

    /// <summary>The angle counts from the world's x axis, not from where the character looks.</summary>
    [Authored] public bool isWorldAngle { get; set; }

    /// <summary>By how much the speed falls in each second: 10 ends a step of 5 after half a second.</summary>
    [Authored] public float friction { get; set; }

    /// <summary>Copies the values; none clears them.</summary>
    public void Set(StepMoveSetting? setting) =>
        (speed, angle, isWorldAngle, friction) = setting is null
            ? default : (setting.speed, setting.angle, setting.isWorldAngle, setting.friction);
}
