using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.Data.DataCache;

// What the dictionary has shown and which tutorials are due. Lists that are not loaded answer with nothing.
public static partial class UserData
{
    /// <summary>Whether the player has ever had it.</summary>
    public static bool IsVestedWeapon(int baseWeaponId, int weaponId) =>
        DictionaryWeaponList?.Find(line => line.base_weapon_id == baseWeaponId)?.weapon_list?.FirstOrDefault(form =>
            form.weapon_id == weaponId)?.display_flag ?? false;

    public static bool IsVestedUnit(int baseUnitId, int unitId) =>
        DictionaryUnitList?.Find(line => line.base_unit_id == baseUnitId)?.unit_list?.FirstOrDefault(form =>
            form.unit_id == unitId)?.display_flag ?? false;

    /// <summary>Adds a story that was just opened.</summary>
    public static void AddUnitStoryData(int baseUnitId, long storyId)
    {
        if (DictionaryUnitList?.Find(line => line.base_unit_id == baseUnitId) is { } line)
            line.unit_story_list = [.. line.unit_story_list ?? [], new() { unit_story_id = storyId }];
    }

    /// <summary>Marks enemies as met.</summary>
    public static void UpdateEnemyDictionaryCache(int[]? updateEnemyIdArray)
    {
        foreach (var id in updateEnemyIdArray ?? [])
            if (DictionaryEnemyList?.Find(enemy => enemy.enemy_id == id) is { } found) found.display_flag = true;
    }

    public static bool IsEndInitialTutorial() =>
        TutorialList?.Exists(tutorial => !tutorial.tutorial_play_flag
            && IsOf(tutorial, TutorialConst.TutorialType.INITIAL_TUTORIAL, out var row) && IsFinished(tutorial, row)) ?? false;

    /// <summary>The tutorial of a screen that is still to be played.</summary>
    public static UserTutorialData? GetScreenTutorialData(int category) =>
        TutorialList?.Find(tutorial =>
            IsDue(tutorial, TutorialConst.TutorialType.SCREEN_TUTORIAL, out var row) && row.category_id == category);

    public static UserTutorialData? GetScreenTutorialData(TutorialConst.ScreenTutorialCategory category) =>
        GetScreenTutorialData((int)category);

    /// <summary>The one about the chat is the last that the home plays by itself.</summary>
    public static bool IsEndHomeTopTutorial() =>
        TutorialList is not null && GetScreenTutorialData(TutorialConst.ScreenTutorialCategory.CHAT_UNLOCK) is null;

    /// <summary>The tutorials that a new rank opens; null when there is none.</summary>
    public static UserTutorialData[]? GetUnlockTutorialDatas(int beforeRank, int afterRank)
    {
        UserTutorialData[] found = [.. TutorialList?.Where(IsOpened) ?? []];
        return found.Length > 0 ? found : null;

        bool IsOpened(UserTutorialData tutorial) =>
            IsDue(tutorial, TutorialConst.TutorialType.UNLOCK_TUTORIAL, out var row)
            && MasterData.OpenCondition[row.open_condition_id].value is var rank && rank > beforeRank && rank <= afterRank;
    }

    private static bool IsDue(UserTutorialData tutorial, TutorialConst.TutorialType type, out MasterTutorialData row) =>
        IsOf(tutorial, type, out row) && tutorial.tutorial_play_flag && !IsFinished(tutorial, row);

    private static bool IsOf(UserTutorialData tutorial, TutorialConst.TutorialType type, out MasterTutorialData row) =>
        (row = MasterData.Tutorial[tutorial.tutorial_id]).type_id == (int)type;

    private static bool IsFinished(UserTutorialData tutorial, MasterTutorialData row) => tutorial.progress_id == row.final_progress_id;
}
