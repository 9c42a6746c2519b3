using Drop = ONYR.Data.WebAPI.BigBattleMenu.Response.StartBigBattleResponseData.BigBattleStartDropData;

namespace ONYR.Server.Raids;

/// <summary>What the server knows of one stage: its missions, and what its objects may drop.</summary>
internal sealed class StageFacts
{
    /// <summary>A group that has at most this share of its table's weight is rare.</summary>
    private const int RarePercent = 10;

    /// <summary>An object that drops from a table in so many of a hundred raids.</summary>
    public sealed record Chance(int ObjectId, int Table, int Percent);

    /// <summary>Where the facts come from; they are read when a stage is first asked for.</summary>
    internal sealed class Shelf
    {
        public readonly Dictionary<int, StageFacts> Read = [];
        public MasterDatabase? Database;
        public Func<int, List<Chance>> ChancesOf = _ => [];
    }

    public required MasterBigBattleStageData Row { get; init; }
    public required List<MasterBigBattleMissionData> Missions { get; init; }
    public required List<MasterBigBattleMissionClearDetailData> Grades { get; init; }
    public required List<MasterDropItemGroupRateData> Rates { get; init; }
    public required ILookup<int, MasterDropItemData> Goods { get; init; }
    public required HashSet<int> Enemies { get; init; }
    public required List<Chance> Chances { get; init; }

    public static StageFacts Of(int stageId)
    {
        var shelf = World.State<Shelf>();
        if (shelf.Read.TryGetValue(stageId, out var known)) return known;
        if (!MasterData.BigBattleStage.TryGetValue(stageId, out var row)) throw new Refusal(Refusal.Unknown, "There is no such stage.");
        var (tables, id) = (new MasterAPIClient(shelf.Database), ResourceSetting.Text.FormatedStageId(stageId));
        tables.BigBattleMissionDataInit(id);
        tables.DropItemDataInit(id);
        tables.EnemyStatusDataInit(id);
        return shelf.Read[stageId] = new()
        {
            Row = row,
            Missions = [.. MasterData.BigBattleMission!.Values],
            Grades = [.. MasterData.BigBattleMissionClearDetail!.Values],
            Rates = [.. MasterData.DropItemGroupRate!.Values],
            Goods = MasterData.DropItem!.Values.ToLookup(item => item.drop_item_group_id),
            Enemies = [.. MasterData.EnemyStatus!.Values.Select(status => status.enemy_id)],
            Chances = shelf.ChancesOf(stageId),
        };
    }

    /// <summary>Decides for each object whether it drops, and what.</summary>
    public Drop[] DrawDrops(BigBattleConditionData[] bonuses) => [.. Chances.Select(chance =>
    {
        var groups = Rates.FindAll(rate => rate.drop_item_probability_id == chance.Table);
        var weight = groups.Sum(group => group.rate);
        var lot = RandomRange.Int(0, weight);
        var percent = bonuses.Raise(ConditionType.REWARD_DROP_PROBABILITY, chance.Percent);
        var drawn = RandomRange.Int(0, 100) < percent ? groups.Find(group => (lot -= group.rate) < 0) : null;
        return new Drop
        {
            drop_item_object_id = chance.ObjectId,
            drop_flag = drawn is not null,
            drop_item_group_id = drawn?.drop_item_group_id ?? 0,
            rare_drop_flag = drawn is not null && drawn.rate * 100 <= weight * RarePercent,
        };
    })];

    /// <summary>The goods of those objects that a player names and the plan has.</summary>
    public IEnumerable<MasterDropItemData> Dropped(Drop[] plan, int[] objectIds) =>
        plan.Where(drop => drop.drop_flag && objectIds.Contains(drop.drop_item_object_id))
            .SelectMany(drop => Goods[drop.drop_item_group_id]);
}
