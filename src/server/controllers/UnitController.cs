/*
 * Answers the requests about the player's units: the list, the favourite marks, and three ways to
 * raise a unit. Those three take the same path: Find gets the unit, EnhancementRules is asked
 * whether the step is allowed, Prices names the cost, Owned takes it, and then the unit is changed
 * and saved. Rules and prices read the unit as it stands, so they have to come before the change.
 * Soul and material amounts are read after the payment, so the answer tells what is left.
 */
namespace ONYR.Server.Controllers;

/// <summary>The player's units.</summary>
public sealed class UnitController : Controller
{
    /// <summary>What opens a unit's story.</summary>
    private const int ByLevel = 2, ByArousal = 3;

    public GetUserUnitListResponseData GetUserUnitList() => new() { user_unit_list = [.. Owned.Units] };

    public SetUserUnitFavoriteStateResponseData SetUserUnitFavoriteState(SetUserUnitFavoriteStateRequestData request)
    {
        foreach (var entry in request.user_unit_list)
        {
            // An id that the player doesn't own is skipped and the other entries still count,
            // whereas Find refuses the whole request.
            if (Owned.Unit(entry.user_unit_id) is not { } unit) continue;
            unit.favorite_flag = entry.favorite_flag;
            Owned.Save(unit);
        }
        return new();
    }

    public ExecuteUnitBuildupResponseData ExecuteUnitBuildup(ExecuteUnitBuildupRequestData request)
    {
        var unit = Find(request.base_user_unit_id);
        Refusal.Unless(EnhancementRules.CanBuildUp(unit, request.level), "The unit can't reach this level.");
        Owned.Take(Prices.UnitBuildup(unit.unit_id, unit.level, request.level));
        // Collected before the level is set, because the filter needs the old one. From level 10
        // to 20, a story at 20 opens, but one at 10 doesn't, as that level had been reached
        // before.
        var opened = StoriesOf(unit, ByLevel).FindAll(story => story.level > unit.level && story.level <= request.level);
        unit.level = request.level;
        Owned.Save(unit);
        Challenges.Count(Deed.BuildUpUnit);
        return new()
        {
            soul = Status.soul,
            release_unit_story_list = [.. opened.Select(story =>
                new ExecuteUnitBuildupResponseData.UnitBuildupReleaseStoryData { unit_story_id = story.unit_story_id })],
        };
    }

    /// <summary>One level at a time.</summary>
    public ExecuteUnitLimitBreakResponseData ExecuteUnitLimitBreak(ExecuteUnitLimitBreakRequestData request)
    {
        var unit = Find(request.base_user_unit_id);
        // When there is no next limit break, the left side is null and equals no requested level,
        // so this is refused as well.
        Refusal.Unless(EnhancementRules.NextLimitBreak(unit)?.limit_break_level == request.limit_break_level,
            "The unit can't reach this limit break.");
        var cost = Prices.UnitLimitBreak(unit);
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

    /// <summary>The unit becomes another one of its line, and keeps what it has learnt. Only its first arousal opens a story.</summary>
    public ExecuteUnitArousalResponseData ExecuteUnitArousal(ExecuteUnitArousalRequestData request)
    {
        var unit = Find(request.base_user_unit_id);
        Refusal.Unless(EnhancementRules.CanArouse(unit), "The unit can't awaken yet.");
        var cost = Prices.UnitArousal(unit);
        Owned.Take(cost);
        // Must be asked before unit_id changes: a unit is in its first form while its id is the
        // base id of its line.
        var isFirst = unit.unit_id == MasterData.Unit[unit.unit_id].base_unit_id;
        unit.unit_id = EnhancementRules.ArousalOf(unit)!.after_unit_id;
        Owned.Save(unit);
        Challenges.Count(Deed.AwakenUnit);
        return new()
        {
            soul = Status.soul,
            material_item_list = [.. cost.Materials.Keys.Select(id =>
                new ExecuteUnitArousalResponseData.UnitArousalMaterialData { material_item_id = id, amount = Owned.Material(id) })],
            release_unit_story_id = isFirst ? StoriesOf(unit, ByArousal).FirstOrDefault()?.unit_story_id ?? 0 : 0,
        };
    }

    /// <summary>
    /// Goes by the base id and not by the unit's own, so ExecuteUnitArousal can call it after the
    /// unit has taken its new id.
    /// </summary>
    private static List<MasterUnitStoryData> StoriesOf(UserUnitData unit, int type) =>
        [.. MasterData.UnitStory.Values.Where(story => story.base_unit_id == MasterData.Unit[unit.unit_id].base_unit_id
            && story.type == type)];

    private UserUnitData Find(int id) => Owned.Unit(id) ?? throw new Refusal(Refusal.Unknown, "The player has no such unit.");
}
