namespace ONYR.Battle.Events;

/// <summary>Holds the fight at a wave's start and opens the field's guide once the mission has been announced.</summary>
public sealed class DisplayGuidePopUpEventProcessor : WaveStartEventProcessor<DisplayGuidePopUpEventData>
{
    private static BigBattleManager Raid => BigBattleManager.Instance;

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
        if (CurrentEvent is not null) Raid.StopGesture();
    }

    private void ExecuteStopAI()
    {
        if (CurrentEvent is null) return;
        Raid.ChangeActiveAI(true, true, true);
        Stage.UserPlayerChara!.CurrInvincible = InvincibleKind.EscapeHit;
    }
}
