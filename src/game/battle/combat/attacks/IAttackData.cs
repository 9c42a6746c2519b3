namespace ONYR.UI.Utility.Battle;

/// <summary>The numbers of an attack as a whole, which all its hits share.</summary>
public interface IAttackData
{
    int AttackId { get; set; }

    /// <summary>Percent.</summary>
    int Power { get; set; }

    /// <summary>Percent.</summary>
    int CriticalProbability { get; set; }
    int Hate { get; set; }

    /// <summary>The hate is earned with those who are hit, instead of with all enemies when the attack starts.</summary>
    bool HitHateFlag { get; set; }
    bool MagicFlag { get; set; }

    /// <summary>How much angrier it makes the enemy that it hits.</summary>
    int AngerAccumulationValue { get; set; }

    /// <summary>The limits count only when neither is 0.</summary>
    int LimitDamageMin { get; set; }
    int LimitDamageMax { get; set; }
    BattleAttackController? AttackController { get; set; }
}
