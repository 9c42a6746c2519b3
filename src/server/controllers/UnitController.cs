namespace ONYR.Server.Controllers;

/// <summary>The player's units.</summary>
public sealed class UnitController : Controller
{
    public GetUserUnitListResponseData GetUserUnitList() => new() { user_unit_list = [.. Owned.Units] };

    public SetUserUnitFavoriteStateResponseData SetUserUnitFavoriteState(SetUserUnitFavoriteStateRequestData request)
    {
        foreach (var entry in request.user_unit_list)
        {
            if (Owned.Unit(entry.user_unit_id) is not { } unit) continue;
            unit.favorite_flag = entry.favorite_flag;
            Owned.Save(unit);
        }
        return new();
    }

    /// <summary>Souls for every level on the way.</summary>
    public ExecuteUnitBuildupResponseData ExecuteUnitBuildup(ExecuteUnitBuildupRequestData request)
    {
        var (unit, row) = Find(request.base_user_unit_id);
        if (request.level <= unit.level || request.level > MasterData.Rarity!.Get(row.rarity_id)!.unit_max_level) throw new Refusal(Refusal.BadRequest, "The unit can't reach this level.");
        Owned.Take(new Cost(Soul: MasterData.UnitBuildUpSoul!.Values
            .Where(step => step.rarity_id == row.rarity_id && step.level > unit.level && step.level <= request.level).Sum(step => step.soul)));
        Challenges.Count(Deed.BuildUpUnit);
        var opened = MasterData.UnitStory!.Values.Where(story => story.base_unit_id == row.base_unit_id && story.type == 2 && story.level > unit.level && story.level <= request.level);
        unit.level = request.level;
        Owned.Save(unit);
        return new() { soul = Status.soul, release_unit_story_list = [.. opened.Select(story => new ExecuteUnitBuildupResponseData.UnitBuildupReleaseStoryData { unit_story_id = story.unit_story_id })] };
    }

    public ExecuteUnitLimitBreakResponseData ExecuteUnitLimitBreak(ExecuteUnitLimitBreakRequestData request)
    {
        var (unit, row) = Find(request.base_user_unit_id);
        var steps = MasterData.UnitLimitBreak!.Values.Where(step => step.rarity_id == row.rarity_id && step.limit_break_level > unit.limit_break_level && step.limit_break_level <= request.limit_break_level).ToList();
        if (steps.Count == 0 || steps[^1].limit_break_level != request.limit_break_level) throw new Refusal(Refusal.BadRequest, "The unit can't reach this limit break.");
        var items = steps.SelectMany(step => MasterData.CreateUnitLimitBreakItems(step.unit_limit_break_id));
        var cost = new Cost(Soul: steps.Sum(step => step.soul)).With(items.Select(item => (item.material_item_id, item.amount)));
        Owned.Take(cost);
        unit.limit_break_level = request.limit_break_level;
        Owned.Save(unit);
        return new()
        {
            soul = Status.soul,
            material_item_list = [.. cost.Materials.Keys.Select(id =>
                new ExecuteUnitLimitBreakResponseData.UnitLimitBreakMaterialData { material_item_id = id, amount = Owned.Material(id) })],
        };
    }

    /// <summary>The unit becomes another one of its line, and keeps what it has learnt.</summary>
    public ExecuteUnitArousalResponseData ExecuteUnitArousal(ExecuteUnitArousalRequestData request)
    {
        var (unit, row) = Find(request.base_user_unit_id);
        var arousal = MasterData.UnitArousal!.Values.FirstOrDefault(step => step.before_unit_id == unit.unit_id);
        var price = MasterData.GetUnitArousalSoulData(row.rarity_id);
        if (arousal is null || price is null || unit.level < price.level) throw new Refusal(Refusal.BadRequest, "The unit can't awaken yet.");
        var items = MasterData.CreateUnitArousalItems(arousal.unit_arousal_item_group_id);
        var cost = new Cost(Soul: price.soul).With(items.Select(item => (item.material_item_id, item.amount)));
        Owned.Take(cost);
        Challenges.Count(Deed.AwakenUnit);
        unit.unit_id = arousal.after_unit_id;
        Owned.Save(unit);
        return new()
        {
            soul = Status.soul,
            material_item_list = [.. cost.Materials.Keys.Select(id =>
                new ExecuteUnitArousalResponseData.UnitArousalMaterialData { material_item_id = id, amount = Owned.Material(id) })],
            release_unit_story_id = MasterData.UnitStory!.Values.FirstOrDefault(story => story.base_unit_id == row.base_unit_id && story.type == 3)?.unit_story_id ?? 0,
        };
    }

    private (UserUnitData Unit, MasterUnitData Row) Find(int id) =>
        Owned.Unit(id) is { } unit ? (unit, MasterData.Unit!.Get(unit.unit_id)!) : throw new Refusal(Refusal.Unknown, "The player has no such unit.");
}
