namespace ONYR.Battle.Events;

/// <summary>Holds the fight at a wave's start and opens the field's guide once the mission has been announced.</summary>
public sealed class DisplayGuidePopUpEventProcessor : WaveStartEventProcessor<DisplayGuidePopUpEventData>
{
    private static BigBattleManager Raid => BigBattleManager.Instance;

    /// <summary>A guide will follow, and let the fight go on. Nothing is announced to somebody who returns.</summary>
    private bool IsDue => CurrentEvent is not null && !Raid.IsReturning;

    public override void Init(EventManagerBase eventManager)
    {
        base.Init(eventManager);
        if (!BigBattleManager.Validation()) return;
        Raid.SetupEndEvent += ExecuteStopGesture;
        Raid.BattlefieldTransitionFadeInBeginningEvent += ExecuteStopGesture;
        Raid.BattleStartEvent += ExecuteStopAI;
        if (BigBattleMissionInformation.Validation()) BigBattleMissionInformation.Instance.MissionInformationDisplayEnd += CallChangeField;
        Raid.GuidePopUpWindow!.SetUpBattleEvent(battleEventDataArray);
    }

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table) =>
        Raid.OpenGuidPopUpForEvent(battleEventData.originalData.uniqueId);

    protected override bool IsAtWaveStart(DisplayGuidePopUpEventData record) =>
        record.displayTimingValue == (int)DisplayGuidePopUpDefine.DisplayTimingType.WAVE_START;

    protected override void Undo() => Raid.CloseGuidPopUp();

    private void ExecuteStopGesture()
    {
        if (IsDue) Raid.StopGesture();
    }

    private void ExecuteStopAI()
    {
        if (!IsDue) return;
        Raid.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
        Stage.UserPlayerChara!.CurrInvincible = InvincibleKind.EscapeHit;
    }
}
