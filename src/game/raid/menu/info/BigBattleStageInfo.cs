namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>What a stage holds: its goal and enemies, its missions with the player's grades, and all that can drop there.</summary>
public sealed class BigBattleStageInfo : ComponentBase
{
    public const string STAGE_INFO_NAME = "BigBattleStageInfo";

    private const int IconSize = 90, IconDepth = 4;

    [Authored] private BigBattleStageStatusDisplay StatusDisplay { get; set; } = null!;
    [Authored] private SwipePagerController SwipePagerCtrl { get; set; } = null!;
    [Authored] private Grid EnemyGrid { get; set; } = null!;
    [Authored] private Grid MissionGrid { get; set; } = null!;
    [Authored] private Grid DropGrid { get; set; } = null!;
    [Authored] private SceneObject MissionItemBase { get; set; } = null!;

    public static IEnumerator InstantiateAsync(SceneObject root, Action<BigBattleStageInfo> completed)
    {
        var load = BuiltIn.LoadAsync<SceneObject>(BuiltIn.Locate("Home", STAGE_INFO_NAME));
        yield return load;
        completed(Util.Instantiate<BigBattleStageInfo>(load.Asset!, root));
    }

    /// <summary>After a failed call the stage is shown without its missions.</summary>
    public Task CreateSetupTask(int stageId, bool isWindow, OnyrPanelDepth windowBaseDepth)
    {
        GetBigBattleStageInfoResponseData.UserBigBattleMissionData[]? missions = null;
        SetDepth(windowBaseDepth);
        return new Task(BigBattleMenuApiClient.GetBigBattleStageInfo(new() { big_battle_stage_id = stageId }, answer => missions = answer.big_battle_mission_list))
            .OnComplete(_ => Setup(MasterData.BigBattleStage[stageId], missions ?? [], isWindow));
    }

    public void SetDepth(OnyrPanelDepth baseDepth)
    {
        foreach (var setting in GetComponentsInChildren<OnyrPanelDepthSetting>()) setting.Setup(baseDepth, setting.OffsetDepth, isImmediate: true);
    }

    public void Release()
    {
        SwipePagerCtrl.Release();
        SceneObject.Destroy();
    }

    private void Setup(MasterBigBattleStageData stage, GetBigBattleStageInfoResponseData.UserBigBattleMissionData[] missions, bool isWindow)
    {
        var stageId = stage.big_battle_stage_id;
        SwipePagerCtrl.Setup(null, 1, isChangeFinished: false);
        StatusDisplay.Setup(stage);
        ServerContext.Instance.SetupBigBattleMissionDatabase(ResourceSetting.Text.FormatedStageId(stageId));
        ServerContext.Instance.SetupDropItemDatabase(ResourceSetting.Text.FormatedStageId(stageId));

        foreach (var enemy in MasterData.BigBattleStageInfoEnemy.Values.Where(row => row.big_battle_stage_id == stageId).OrderBy(row => row.sort_order))
            ObjectFactory.Icon.Create<EnemyIcon>(EnemyGrid.SceneObject)!.Setup(MasterData.Enemy[enemy.enemy_id], IconSize, IconDepth);
        foreach (var mission in missions) Util.Instantiate<BigBattleStageInfoMission>(MissionItemBase, MissionGrid.SceneObject).Setup(mission);
        foreach (var (type, id) in MasterData.DropItem!.Values.Select(row => (row.goods_type_id, row.goods_id)).Distinct())
            ObjectFactory.Icon.Create<GoodsIcon>(DropGrid.SceneObject)!
                .Setup(type, id, IconSize, IconDepth, isWindow ? OnyrPanelDepth.SystemWindow : OnyrPanelDepth.FrontWindow, isEnableInteract: true, null);

        foreach (var grid in (Grid[])[EnemyGrid, MissionGrid, DropGrid]) grid.LayOut();
    }
}
