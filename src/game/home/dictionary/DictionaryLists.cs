/*
 * Each fetch replaces one of the lists in UserData with a new copy of the answer, or with an empty
 * list if the answer holds none, so a list is not null once its answer has come. The two marking
 * methods then change those cached entries in place, which lets the dictionary's badges follow
 * what was read without another fetch.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Fetches the dictionary's lists into the player's cache, and marks there what was read.</summary>
public static class DictionaryLists
{
    public static ApiCall FetchStories() => DictionaryApiClient.GetBigBattleStoryAreaList(answer =>
        UserData.BigBattleStoryAreaList = [.. answer.big_battle_story_area_list ?? []]);

    public static ApiCall FetchUnits() => DictionaryApiClient.GetUnitList(answer =>
        (UserData.DictionaryUnitList, UserData.isUpdateUserUnit) = ([.. answer.base_unit_list ?? []], false));

    public static ApiCall FetchWeapons() => DictionaryApiClient.GetWeaponList(answer =>
        (UserData.DictionaryWeaponList, UserData.isUpdateUserWeapon) = ([.. answer.base_weapon_list ?? []], false));

    public static ApiCall FetchEnemies() =>
        DictionaryApiClient.GetEnemyList(answer => UserData.DictionaryEnemyList = [.. answer.enemy_list ?? []]);

    public static bool HasUnreadStory(this BaseUnitListData line) => line.unit_story_list?.Any(story => !story.read_flag) == true;

    public static void MarkUnitStoryRead(int baseUnitId, long storyId)
    {
        if (UserData.DictionaryUnitList?.Find(line => line.base_unit_id == baseUnitId) is not { } line) return;
        foreach (var story in line.unit_story_list ?? []) story.read_flag |= story.unit_story_id == storyId;
        // Worked out again over all stories: with two unread, reading one keeps the flag, and
        // reading the other clears it. The badge on the unit tab comes from this flag.
        line.new_flag = line.HasUnreadStory();
    }

    public static void MarkRaidStoryRead(int areaId, long storyId)
    {
        // The raid menu shows what is unread, so it must ask again.
        UserData.BigBattleAreaList.Clear();
        var area = UserData.BigBattleStoryAreaList?.Find(area => area.big_battle_area_id == areaId);
        if (area?.big_battle_story_list is not { } stories) return;
        foreach (var story in stories) story.read_flag |= story.big_battle_story_id == storyId;
        // An area whose list of stories is empty counts as read, as All holds for an empty list.
        area.read_flag = stories.All(story => story.read_flag);
    }
}
