/*
 * Hands one stage's row and missions to the status, enemy, mission and drop displays, and loads
 * the mission and drop tables of that stage. The lists read those tables, so they are set up
 * before the lists are made. Release must come between two calls of Setup, since icons and lines
 * are added to those already there.
 */
using Mission = ONYR.Data.WebAPI.BigBattleMenu.Response.GetBigBattleStageInfoResponseData.UserBigBattleMissionData;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>Fills the pages of a stage's information.</summary>
public sealed class BigBattleStageInfoController : ComponentBase
{
    /// <summary>
    /// The stage whose tables this object loaded last. Release keeps it, so showing the same stage
    /// again skips the loading.
    /// </summary>
    private int stageId;

    [Authored] private BigBattleStageStatusDisplay StatusDisplay { get; set; } = null!;
    [Authored] private BigBattleStageInfoEnemyDisplay EnemyDisplay { get; set; } = null!;
    [Authored] private SwipePagerController SwipePagerCtrl { get; set; } = null!;
    [Authored] private BigBattleStageInfoMissionScrollView MissionScrollView { get; set; } = null!;
    [Authored] private BigBattleStageInfoDropItemScrollView DropItemScrollView { get; set; } = null!;

    public void Setup(MasterBigBattleStageData masterStage, Mission[] missionDatas, bool isWindow)
    {
        SwipePagerCtrl.Setup(null, 1, isChangeFinished: false);
        StatusDisplay.Setup(masterStage);
        EnemyDisplay.Setup(masterStage.big_battle_stage_id);
        if (stageId != masterStage.big_battle_stage_id)
        {
            stageId = masterStage.big_battle_stage_id;
            ServerContext.Instance.SetupBigBattleMissionDatabase(ResourceSetting.Text.FormatedStageId(stageId));
            ServerContext.Instance.SetupDropItemDatabase(ResourceSetting.Text.FormatedStageId(stageId));
        }
        MissionScrollView.CreateList(missionDatas);
        // Set before CreateList, which copies the value into each icon as it is made.
        DropItemScrollView.StageId = isWindow ? stageId : 0;
        DropItemScrollView.CreateList();
    }

    public void Release()
    {
        SwipePagerCtrl.Release();
        EnemyDisplay.Release();
        MissionScrollView.ReleaseList();
        DropItemScrollView.ReleaseList();
    }
}
