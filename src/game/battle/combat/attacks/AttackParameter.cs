namespace ONYR.UI.Utility.Battle;

/// <summary>What one hit does, and to whom.</summary>
public sealed class AttackParameter
{
    public AttackParameter() { }

    /// <summary>A copy; of nothing, the defaults.</summary>
    public AttackParameter(AttackParameter? other)
    {
        if (other is null) return;
        hitType = other.hitType;
        hitTarget = other.hitTarget;
        attributeKind = other.attributeKind;
        penetration = other.penetration;
        gravityAngleType = other.gravityAngleType;
        gravityAngle = other.gravityAngle;
        gravityPower = other.gravityPower;
        stagger = other.stagger;
        staggerTime = other.staggerTime;
        knockbackAngleType = other.knockbackAngleType;
        knockbackDistance = other.knockbackDistance;
        knockbackForce = other.knockbackForce;
        downFlag = other.downFlag;
        damageCoefficient = other.damageCoefficient;
        attackType = other.attackType;
        rigidFlag = other.rigidFlag;
        penetrateWallFlag = other.penetrateWallFlag;
        disableGuardFlag = other.disableGuardFlag;
    }

    [Authored] public HitType hitType { get; set; } = HitType.DAMAGE;
    [Authored] public HitTarget hitTarget { get; set; }
    [Authored] public WeaponAttributeKind attributeKind { get; set; } = WeaponAttributeKind.NONE;

    /// <summary>A shot flies on after it has hit somebody.</summary>
    [Authored] public bool penetration { get; set; }
    [Authored] public GravityAngleType gravityAngleType { get; set; }
    [Authored] public float gravityAngle { get; set; }

    /// <summary>The speed with which a GRAVITY hit pulls.</summary>
    [Authored] public float gravityPower { get; set; }

    /// <summary>Wears down the receiver's toughness; when none is left, it flinches or falls.</summary>
    [Authored] public int stagger { get; set; }
    [Authored] public float staggerTime { get; set; }
    [Authored] public KnockbackAngleType knockbackAngleType { get; set; }
    [Authored] public float knockbackDistance { get; set; }

    /// <summary>Pushes also those who don't flinch.</summary>
    [Authored] public bool knockbackForce { get; set; }
    [Authored] public bool downFlag { get; set; }

    /// <summary>Percent of the attack's power.</summary>
    [Authored] public int damageCoefficient { get; set; } = 100;
    [Authored] public AttackType attackType { get; set; } = AttackType.SWORD;

    /// <summary>The receiver freezes for a moment before the damage lands.</summary>
    [Authored] public bool rigidFlag { get; set; }
    [Authored] public bool penetrateWallFlag { get; set; }
    [Authored] public bool disableGuardFlag { get; set; }
}
