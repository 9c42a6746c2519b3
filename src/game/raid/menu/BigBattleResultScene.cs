/*
 * Waits for the change of scene, asks for the result unless the raid was lost, adds the winnings
 * to the player's kept status and goes on to the Myroom. It is a single coroutine, started when
 * the scene becomes active.
 */
using ONYR.UI.Scenes.Myroom;

namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>Where a finished raid lands. It has no screens yet: it takes over what was won, and leads home.</summary>
public sealed class BigBattleResultScene : SceneBase
{
    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        StartRoutine(PassThrough(parameter as BigBattleResultSceneParameter ?? new()));
        return null;
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter) => null;

    private static IEnumerator PassThrough(BigBattleResultSceneParameter raid)
    {
        yield return NavigationHelper.WaitSceneTransition();
        if (!raid.isLose) yield return RequestGetResult(raid.bigBattleRoomId, raid.roomIncrementCount);
        // Put aside before leaving, so that the tutorial moves on from its battle result step in
        // the next scene.
        if (InitialTutorial.Row?.progress_id == (int)TutorialConst.TutorialProgress.BATTLE_RESULT)
            UserData.CacheScreenParam = new TutorialScreenParameter { isUpdateProgress = true };
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, new MyroomSceneParameter());
    }

    /// <summary>
    /// Room id 0 stands for a raid without a room, which is looked up by the last selected stage
    /// instead.
    /// </summary>
    private static IEnumerator RequestGetResult(int bigBattleRoomId, int roomIncrementCount) => bigBattleRoomId == 0
        ? BigBattleMenuApiClient.GetSingleBigBattleResult(
            new() { big_battle_stage_id = UserData.SelectBigBattleStageId }, answer => UpdateUserData(answer.user_data))
        : BigBattleMenuApiClient.GetBigBattleResult(
            new() { big_battle_room_id = bigBattleRoomId, room_increment_count = roomIncrementCount }, answer => UpdateUserData(answer.user_data));

    private static void UpdateUserData(BigBattleResultUserData? won)
    {
        // Nothing is added during the initial tutorial. Otherwise the totals go on top: 500 money
        // and 120 won make 620.
        if (won is null || !UserData.IsEndInitialTutorial() || UserData.Player.Status is not { } status) return;
        (status.money, status.soul) = (status.money + won.total_get_money, status.soul + won.total_get_soul);
    }
}
