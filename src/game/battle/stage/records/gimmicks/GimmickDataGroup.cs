namespace ONYR.Battle.Stage;

/// <summary>
/// The gimmicks of a battle field, one list for each kind. They are built in this order.
/// <see cref="StageDataUtility"/> finds a list by the type of its records.
/// </summary>
public sealed class GimmickDataGroup
{
    public List<GrantGimmickData> grantGimmickDataList = [];
    public List<GateGimmickData> gateGimmickDataList = [];
    public List<BossRoomGimmickData> bossRoomGimmickDataList = [];
    public List<OneWayGimmickData> oneWayGimmickDataList = [];
    public List<BigCannonGimmickData> bigCannonGimmickDataList = [];
    public List<ActionGimmickData> actionGimmickDataList = [];
    public List<WallGimmickData> wallGimmickDataList = [];
    public List<FloorGimmickData> floorGimmickDataList = [];
    public List<ChangeMaterialGimmickData> changeMaterialGimmickDataList = [];
    public List<FanGimmickData> fanGimmickDataList = [];
    public List<FieldBuffGimmickData> fieldBuffGimmickDataList = [];
    public List<WallInstructedGimmickData> wallInstructedGimmickDataList = [];
    public List<FloorInstructedGimmickData> floorInstructedGimmickDataList = [];
}
