namespace ONYR.UI.Utility.Battle;

/// <summary>The shape of a warning, and where it lies.</summary>
public sealed class AttackAreaStatus : ComponentBase
{
    [Authored] public Vector3 position { get; set; }
    [Authored] public Vector3 rotation { get; set; }
    [Authored] public Vector3 scale { get; set; } = Vector3.One;

    /// <summary>The segments of a whole circle.</summary>
    [Authored] public int Division { get; set; }

    /// <summary>The segments that are left out behind.</summary>
    [Authored] public int Cut { get; set; }
    [Authored] public float Radius { get; set; }
    [Authored] public float Hole { get; set; }
    [Authored] public float Length { get; set; }
    [Authored] public float Width { get; set; }

    /// <summary>How often it fills in a second.</summary>
    [Authored] public float AnimationSpeed { get; set; } = 1;
}
