namespace ONYR.UI.Utility.Battle;

/// <summary>The numbers of a player's standard attack or of one of its skills.</summary>
public sealed class BattleSkillData : IAttackData
{
    public int Power { get; set; }
    public int CriticalProbability { get; set; }
    public BattleSkillController? SkillController { get; set; }

    /// <summary>The slot: 0 for the standard attack, from 1 on the skills.</summary>
    public int ActionSkillID { get; set; }
    public int SkillParameterID { get; set; }
    public int Hate { get; set; }
    public bool HitHateFlag { get; set; }
    public bool MagicFlag { get; set; }

    /// <summary>Chooses the voice.</summary>
    public int SkillActionType { get; set; }
    public int AngerAccumulationValue { get; set; }
    public WeaponKind WeaponKind { get; set; }

    /// <summary>The weapon that the unit holds meanwhile.</summary>
    public SkeletonFigure? partData { get; set; }
    public bool CanUse { get; set; }

    /// <summary>The cool-down in milliseconds.</summary>
    public int WaitTime { get; set; }
    public int LimitDamageMin { get; set; }
    public int LimitDamageMax { get; set; }

    public int AttackId { get => ActionSkillID; set => ActionSkillID = value; }
    public BattleAttackController? AttackController { get => SkillController; set => SkillController = value as BattleSkillController; }
    public bool IsStandardAttack => ActionSkillID == 0;
    public bool IsSkillAttack => ActionSkillID != 0;
}
