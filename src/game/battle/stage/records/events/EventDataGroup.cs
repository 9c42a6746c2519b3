namespace ONYR.Battle.Stage;

/// <summary>
/// The events of a battle field or of a whole stage, one list for each kind.
/// <see cref="StageDataUtility"/> finds a list by the type of its records.
/// </summary>
public sealed class EventDataGroup
{
    public List<MoveBattleFieldEventData> moveBattleFieldEventDataList = [];
    public List<OpenGateEventData> openGateEventDataList = [];
    public List<AppearEventData> appearEventDataList = [];
    public List<TransformDrennEventData> transformDrennEventDataList = [];
    public List<BattleFieldSuppressionEventData> battleFieldSuppressionEventDataList = [];
    public List<RetreatEventData> retreatEventDataList = [];
    public List<OneWayEventData> oneWayEventDataList = [];
    public List<BigCannonEventData> bigCannonEventDataList = [];
    public List<ActionGimmickEventData> actionGimmickEventDataList = [];
    public List<BossAppearEventData> bossAppearEventDataList = [];
    public List<FriendsAllRecoveryEventData> friendsAllRecoveryEventDataList = [];
    public List<NoChargeEventData> noChargeEventDataList = [];
    public List<NoDisplayUiEventData> noDisplayUIEventDataList = [];
    public List<DisplayGuidePopUpEventData> displayGuidePopUpEventDataList = [];
    public List<GimmickInstructionsEventData> gimmickInstructionsEventDataList = [];
}
