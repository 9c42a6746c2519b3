namespace ONYR.Battle.Events;

/// <summary>Lost when the whole party has fallen or given up.</summary>
public sealed class PatyDestructionCondition : BattleEndConditionBase
{
    public PatyDestructionCondition(WinOrLoseConditionData data) : base(data)
    {
        BigBattleManager.Instance.GameOverResponseEvent += () => HaveLost(BattleFinishType.ANNIHILATION);
        BigBattleManager.Instance.RetireResponseEvent += () => HaveLost(BattleFinishType.RETIRE);
    }
}
