namespace ONYR.UI.Utility.Battle;

/// <summary>The numbers of an enemy's attack or of a special move.</summary>
public sealed class BattleAttackData : IAttackData
{
    [Authored] public int AttackId { get; set; } = 1;
    [Authored] public int Power { get; set; } = 1;
    [Authored] public int CriticalProbability { get; set; }
    [Authored] public BattleAttackController? AttackController { get; set; }

    /// <summary>It is a special move. Nobody reads it at present.</summary>
    [Authored] public bool MysteryFlag { get; set; }

    public int Hate { get; set; }
    public bool HitHateFlag { get; set; }
    public bool MagicFlag { get; set; }
    public int AngerAccumulationValue { get; set; }
    public int LimitDamageMin { get; set; }
    public int LimitDamageMax { get; set; }

    /// <summary>How much stagger makes the enemy dizzy while this attack leaves it unguarded.</summary>
    public int DizzyDurableValue { get; set; }

    /// <summary>Milliseconds.</summary>
    public int DizzyTime { get; set; }
}
