namespace ONYR.Battle.Events;

/// <summary>Lost when the stage's time has passed. In a room the host says so.</summary>
public sealed class TimeUpCondition : BattleEndConditionBase
{
    public TimeUpCondition(WinOrLoseConditionData data) : base(data) =>
        BattleTimeManager.Instance.OnElapsedTime += _ => CheckEndCondition();

    public override void CheckEndCondition()
    {
        if (BattleTimeManager.Instance.GetBattleRemainingTime() < 0 && StageManager.IsAIManageOwner) HaveLost(BattleFinishType.TIMEUP);
    }
}
