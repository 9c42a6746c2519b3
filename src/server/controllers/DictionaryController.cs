/*
 * Builds the dictionary screens by joining master data with what is recorded for the player. Units
 * and weapons count as met if the collection has them or the player owns them now; enemies count
 * by the collection alone. The rows are grouped into areas or lines, whose own flags are derived
 * from their members. Nothing is written here.
 */
using ONYR.UI.Scenes.Novel;

namespace ONYR.Server.Controllers;

/// <summary>What the player has met so far.</summary>
public sealed class DictionaryController : Controller
{
    private Stories Stories => new(Store, Player.Id);

    public GetBigBattleStoryAreaListResponseData GetBigBattleStoryAreaList() => new()
    {
        big_battle_story_area_list =
        [
            .. from story in Stories.OfRaids
               let isRead = Stories.WasRead(StoryType.BIG_BATTLE, story.big_battle_story_id)
               group new BigBattleStoryAreaListData.BigBattleStoryListData
               {
                   big_battle_story_id = story.big_battle_story_id, read_flag = isRead,
               }
               by story.big_battle_area_id into area
               select new BigBattleStoryAreaListData
               {
                   // An area exists only through its stories, so All never judges an empty group:
                   // one unread story leaves the area unread.
                   big_battle_area_id = area.Key, read_flag = area.All(story => story.read_flag), big_battle_story_list = [.. area],
               },
        ],
    };

    public GetUnitListResponseData GetUnitList()
    {
        var owned = Owned.Units.Select(unit => unit.unit_id).ToHashSet();
        // A lookup answers an unknown key with an empty sequence, so a line without stories gets
        // an empty list and no new_flag below.
        var stories = Stories.OfUnits.Distinct().ToLookup(story => story.base_unit_id, story => new BaseUnitListData.UnitStoryListData
        {
            unit_story_id = story.unit_story_id,
            read_flag = Stories.WasRead(StoryType.UNIT, story.unit_story_id),
        });
        return new()
        {
            base_unit_list =
            [
                .. from unit in MasterData.Unit.Values
                   where unit.unit_id > 0
                   let isKnown = owned.Contains(unit.unit_id) || Collection.Has(Collected.Unit, unit.unit_id)
                   group new BaseUnitListData.UnitListData { unit_id = unit.unit_id, display_flag = isKnown } by unit.base_unit_id into line
                   select new BaseUnitListData
                   {
                       base_unit_id = line.Key, display_flag = line.Any(form => form.display_flag), unit_list = [.. line],
                       unit_story_list = [.. stories[line.Key]], new_flag = stories[line.Key].Any(story => !story.read_flag),
                   },
            ],
        };
    }

    /// <summary>Enemies are met in raids.</summary>
    public GetEnemyListResponseData GetEnemyList() => new()
    {
        enemy_list = [.. MasterData.Enemy.Values.Where(enemy => enemy.dictionary_display_flag).Select(enemy => enemy.enemy_id)
            .Select(id => new EnemyListData { enemy_id = id, display_flag = Collection.Has(Collected.Enemy, id) })],
    };

    public GetWeaponListResponseData GetWeaponList()
    {
        // Fetched once, because it may be searched for each form in the master data.
        var owned = Owned.Weapons;
        return new()
        {
            base_weapon_list =
            [
                .. MasterData.Weapon.Values.Where(weapon => weapon.weapon_id > 0).GroupBy(weapon => weapon.base_weapon_id).Select(line =>
                {
                    // The collection's time comes first, and the time of an owned copy only stands
                    // in for it. Null means that the form was never met, and the flags below rest
                    // on that.
                    var times = line.ToDictionary(form => form.weapon_id, form =>
                        Collection.TimeOf(Collected.Weapon, form.weapon_id)
                        ?? owned.Find(weapon => weapon.weapon_id == form.weapon_id)?.get_time);
                    // Min passes over nulls and compares text, so it gives the earliest time as
                    // long as the format sorts in order of time. If no form was met it gives null,
                    // which is sent as an empty text.
                    return new BaseWeaponListData
                    {
                        base_weapon_id = line.Key, display_flag = times.Values.Any(time => time is not null),
                        register_time = times.Values.Min() ?? "",
                        weapon_list = [.. times.Select(form =>
                            new BaseWeaponListData.WeaponListData { weapon_id = form.Key, display_flag = form.Value is not null })],
                    };
                }),
            ],
        };
    }
}
