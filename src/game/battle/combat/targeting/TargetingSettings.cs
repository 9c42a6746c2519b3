namespace ONYR.UI.Utility.Battle;

/// <summary>Where a unit saw its target: straight ahead, from the corner of the eye, or close by in any direction.</summary>
[Flags]
public enum VisualFieldType { NONE = 0, CENTRAL = 1, PERIPHERAL = 2, DOGGY = 4, ALL = 7 }

public enum HateSortType { HIGHEST = 1, LOWEST = 2 }

/// <summary>A unit's three fields of view. Angles are whole openings; a coefficient weighs what is seen in its field.</summary>
public sealed class PlayerTargetingSetting
{
    public PlayerTargetingSetting() { }

    public PlayerTargetingSetting(PlayerTargetingSetting? other)
    {
        if (other is null) return;
        (centralRadius, centralAngle, centralCoefficient) = (other.centralRadius, other.centralAngle, other.centralCoefficient);
        (peripheralRadius, peripheralAngle, peripheralCoefficient) =
            (other.peripheralRadius, other.peripheralAngle, other.peripheralCoefficient);
        (doggyRadius, doggyCoefficient) = (other.doggyRadius, other.doggyCoefficient);
    }

    [Authored] public float centralRadius { get; set; }
    [Authored] public float centralAngle { get; set; }
    [Authored] public float centralCoefficient { get; set; }
    [Authored] public float peripheralRadius { get; set; }
    [Authored] public float peripheralAngle { get; set; }
    [Authored] public float peripheralCoefficient { get; set; }
    [Authored] public float doggyRadius { get; set; }
    [Authored] public float doggyCoefficient { get; set; }

    public override string ToString() =>
        $"[TargetingSetting: centralRadius={centralRadius}, centralAngle={centralAngle}, centralCoefficient={centralCoefficient}, " +
        $"peripheralRadius={peripheralRadius}, peripheralAngle={peripheralAngle}, peripheralCoefficient={peripheralCoefficient}, " +
        $"doggyRadius={doggyRadius}, doggyCoefficient={doggyCoefficient}]";
}

/// <summary>How far the shots of a unit's attack look for targets, in place of the unit's own radii.</summary>
public sealed class PlayerAttackTargetingSetting
{
    [Authored] public float centralRadius { get; set; }
    [Authored] public float peripheralRadius { get; set; }
    [Authored] public float doggyRadius { get; set; }
}

/// <summary>What an enemy sees: a cone until it has noticed somebody, a circle from then on.</summary>
public sealed class EnemyTargetingSetting
{
    [Authored] public float undiscoveryRadius { get; set; }
    [Authored] public float undiscoveryAngle { get; set; }
    [Authored] public float discoveryRadius { get; set; }

    public override string ToString() =>
        $"[EnemyTargetingSetting: undiscoveryRadius = {undiscoveryRadius}, undiscoveryAngle = {undiscoveryAngle}, " +
        $"discoveryRadius = {discoveryRadius}]";
}

/// <summary>How far the shots of an enemy's attack look for targets.</summary>
public sealed class EnemyAttackTargetingSetting
{
    [Authored] public float radius { get; set; }
}

/// <summary>Marks a number that is a place among the character generator's patterns of what enemies see.</summary>
[AttributeUsage(AttributeTargets.Property)] public sealed class EnemyTargetingSettingPatternType : Attribute;
