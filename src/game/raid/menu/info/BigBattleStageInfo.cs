/*
 * Creates the stage information under a given root and fills it once the call for the missions is
 * over. A caller runs InstantiateAsync, keeps the object from its callback, runs CreateSetupTask
 * on it and ends with Release, which destroys it. The window and the screen both follow this order
 * and differ in depth and in the isWindow flag.
 */
using Mission = ONYR.Data.WebAPI.BigBattleMenu.Response.GetBigBattleStageInfoResponseData.UserBigBattleMissionData;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

public static class BigBattleStageInfoConst
{
    public const string LOADER_GROUP = "BigBattleStageInfo", STAGE_INFO_NAME = "BigBattleStageInfo";
}

/// <summary>What a stage holds: its goal and enemies, its missions with the player's grades, and all that can drop there.</summary>
public sealed class BigBattleStageInfo : ComponentBase
{
    [Authored] private BigBattleStageInfoController StageInfoController { get; set; } = null!;

    public static IEnumerator InstantiateAsync(SceneObject root, Action<BigBattleStageInfo> completed) =>
        ObjectLoader.InstantiateAsync<BigBattleStageInfo>(BigBattleStageInfoConst.LOADER_GROUP, BigBattleStageInfoConst.STAGE_INFO_NAME,
            root, made => completed(made!))!;

    /// <summary>After a failed call the stage is shown without its missions.</summary>
    public Task CreateSetupTask(int stageId, bool isWindow, OnyrPanelDepth windowBaseDepth)
    {
        Mission[]? missions = null;
        SetDepth(windowBaseDepth);
        var call = BigBattleMenuApiClient.GetBigBattleStageInfo(
            new() { big_battle_stage_id = stageId }, answer => missions = answer.big_battle_mission_list);
        // Setup waits for the call to complete because only its answer fills the missions; if they
        // are still null, an empty array goes in.
        return new Task(call).OnComplete(_ => StageInfoController.Setup(MasterData.BigBattleStage[stageId], missions ?? [], isWindow));
    }

    public void SetDepth(OnyrPanelDepth baseDepth)
    {
        // Only the base changes and each panel keeps its own offset, so their order among
        // themselves stays the same.
        foreach (var setting in GetComponentsInChildren<OnyrPanelDepthSetting>())
            setting.Setup(baseDepth, setting.OffsetDepth, isImmediate: true);
    }

    public void Release()
    {
        StageInfoController.Release();
        SceneObject.Destroy();
    }
}
