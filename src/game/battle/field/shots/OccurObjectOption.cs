namespace ONYR.UI.Utility.Battle;

/// <summary>How one volley of shots is made: of which template, how many, how spaced and fanned, and for which targets.</summary>
public sealed class OccurObjectOption : ComponentBase
{
    /// <summary>To how many directions the volley's own is rounded.</summary>
    public enum AngleLockType { NONE, DIRECTION_2, DIRECTION_4, DIRECTION_8, DIRECTION_12 }

    public enum TargetingType { NONE, ONE, ALL, RANDOM_ONE }

    /// <summary>The template and its package.</summary>
    [Authored] public string objectName { get; set; } = "";
    [Authored] public int num { get; set; } = 1;

    /// <summary>The distance between neighbours, sideways.</summary>
    [Authored] public float spaceX { get; set; }

    /// <summary>The distance between neighbours, forwards.</summary>
    [Authored] public float spaceY { get; set; }

    /// <summary>The whole width of each shot's random offset, sideways.</summary>
    [Authored] public float randomPositionX { get; set; }
    [Authored] public float randomPositionY { get; set; }

    /// <summary>The degrees between neighbours.</summary>
    [Authored] public float diffusion { get; set; }
    [Authored] public AngleLockType angleLockType { get; set; }
    [Authored] public TargetingType targetingType { get; set; }

    /// <summary>A targeted volley starts at its target.</summary>
    [Authored] public bool isTargetingPosition { get; set; } = true;

    /// <summary>A targeted volley points at its target.</summary>
    [Authored] public bool isTargetingAngle { get; set; }

    /// <summary>Assigning merges into the option's own.</summary>
    [AllowNull] public OccurObjectAdditionSetting AdditionSetting { get => Own; set => Own.Set(value); }

    [Authored("additionSetting")] private OccurObjectAdditionSetting Own { get; set; } = new();
}
