namespace ONYR.Server.Controllers;

/// <summary>What the player has met so far.</summary>
public sealed class DictionaryController : Controller
{
    public GetBigBattleStoryAreaListResponseData GetBigBattleStoryAreaList() => new()
    {
        big_battle_story_area_list =
        [
            .. from story in MasterData.BigBattleStory!.Values
               where HasSeen(1, story.big_battle_story_id)
               group story by story.big_battle_area_id into area
               select new BigBattleStoryAreaListData
               {
                   big_battle_area_id = area.Key, read_flag = true,
                   big_battle_story_list = [.. area.OrderBy(story => story.sort_order).Select(story => new BigBattleStoryAreaListData.BigBattleStoryListData { big_battle_story_id = story.big_battle_story_id, read_flag = true })],
               },
        ],
    };

    public GetUnitListResponseData GetUnitList()
    {
        var owned = Owned.Units;
        return new()
        {
            base_unit_list =
            [
                .. MasterData.Unit!.Values.Where(unit => unit.unit_id > 0).GroupBy(unit => unit.base_unit_id).Select(line =>
                {
                    var mine = owned.Where(unit => line.Any(form => form.unit_id == unit.unit_id)).ToList();
                    var stories = MasterData.UnitStory!.Values.Where(story => story.base_unit_id == line.Key && mine.Exists(unit => IsOpen(story, unit)))
                        .OrderBy(story => story.sort_order)
                        .Select(story => new BaseUnitListData.UnitStoryListData { unit_story_id = story.unit_story_id, read_flag = HasSeen(2, story.unit_story_id) }).ToArray();
                    return new BaseUnitListData
                    {
                        base_unit_id = line.Key, display_flag = mine.Count > 0, new_flag = stories.Any(story => !story.read_flag), unit_story_list = stories,
                        unit_list = [.. line.Select(form => new BaseUnitListData.UnitListData { unit_id = form.unit_id, display_flag = Collection.Has(Collected.Unit, form.unit_id) || mine.Exists(unit => unit.unit_id == form.unit_id) })],
                    };
                }),
            ],
        };
    }

    /// <summary>Enemies are met in raids.</summary>
    public GetEnemyListResponseData GetEnemyList() => new()
    {
        enemy_list = [.. MasterData.Enemy!.Keys.Where(id => id > 0)
            .Select(id => new EnemyListData { enemy_id = id, display_flag = Collection.Has(Collected.Enemy, id) })],
    };

    public GetWeaponListResponseData GetWeaponList()
    {
        var owned = Owned.Weapons;
        return new()
        {
            base_weapon_list =
            [
                .. MasterData.Weapon!.Values.Where(weapon => weapon.weapon_id > 0).GroupBy(weapon => weapon.base_weapon_id).Select(line =>
                {
                    var times = line.ToDictionary(form => form.weapon_id, form =>
                        Collection.TimeOf(Collected.Weapon, form.weapon_id) ?? owned.Find(weapon => weapon.weapon_id == form.weapon_id)?.get_time);
                    return new BaseWeaponListData
                    {
                        base_weapon_id = line.Key, display_flag = times.Values.Any(time => time is not null), register_time = times.Values.Min() ?? "",
                        weapon_list = [.. times.Select(form => new BaseWeaponListData.WeaponListData { weapon_id = form.Key, display_flag = form.Value is not null })],
                    };
                }),
            ],
        };
    }

    /// <summary>The first episode comes with the unit, others at a level, the last ones by awakening.</summary>
    private static bool IsOpen(MasterUnitStoryData story, UserUnitData unit) => story.type switch
    {
        1 => true,
        2 => unit.level >= story.level,
        _ => unit.unit_id != story.base_unit_id,
    };

    private bool HasSeen(int type, long story) => Store.Find<StoryController.SeenStory>(Player.Id, StoryController.Key(type, story)) is not null;
}
