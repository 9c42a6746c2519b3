/*
 * Reports a won raid to the server, in one form for a shared room and another for a training or
 * tutorial. Each method gathers the figures and the check number at once and returns a Task whose
 * routine does the sending. Both routines end in NoteClear, which keeps the outcome in
 * isFinishedBattleClearApi.
 */
using Progress = ONYR.Data.Const.TutorialConst.TutorialProgress;

namespace ONYR.UI.Scenes.BigBattle;

// What the server is told of a win.
public sealed partial class BigBattleManager
{
    /// <summary>
    /// Read anew at each use. The mission list and the check number agree because both are taken
    /// while the request is being built, with no yield between them.
    /// </summary>
    private static IEnumerable<BattleMissionData> Missions => MissionManager.Instance.BattleMissionDataDic.Values;

    public Task CreateClearApiTask(int battleClearTime)
    {
        // Read once and used twice, for the list and for its length in the check number.
        var drops = BigBattleDropItemManager.Instance.GetDropItemObjectIds();
        // The local enemy dictionary is updated before the server has answered, so it keeps these
        // enemies even if the report fails.
        UserData.UpdateEnemyDictionaryCache([.. encounterEnemyIdList]);
        var request = new ClearRequestData
        {
            big_battle_room_id = BigBattleRoomId,
            room_increment_count = RoomIncrementCount,
            drop_item_object_id_list = drops,
            clear_big_battle_mission_list = [.. Missions.Select(mission => new ClearRequestData.ClearBigBattleMission
            {
                big_battle_mission_id = mission.MissionData.missionId,
                clear_grade = mission.CurrMissionGrade,
            })],
            room_member_user_list = MemberTotals(),
            clear_time = battleClearTime,
            target_challenge_values = new() { defeat_enemy_count_list = DefeatedEnemies() },
            dictionary_enemy_id_list = [.. encounterEnemyIdList],
            big_battle_clear_data_hash = ClearHash(BigBattleRoomId, RoomIncrementCount, battleClearTime, drops),
        };
        return new Task(Report());

        IEnumerator Report()
        {
            var clear = BigBattleApiClient.Clear(request);
            yield return InTurn(clear);
            // Succeeded means something only after the yield above has finished.
            NoteClear(clear.Succeeded);
        }
    }

    public Task CreateSingleClearApiTask(int battleClearTime)
    {
        var drops = BigBattleDropItemManager.Instance.GetDropItemObjectIds();
        var request = new SingleClearRequestData
        {
            drop_item_object_id_list = drops,
            clear_big_battle_mission_list = [.. Missions.Select(mission => new SingleClearRequestData.ClearBigBattleMission
            {
                big_battle_mission_id = mission.MissionData.missionId,
                clear_grade = mission.CurrMissionGrade,
            })],
            clear_time = battleClearTime,
            big_battle_clear_data_hash = ClearHash(0, 0, battleClearTime, drops),
        };
        return new Task(Report());

        IEnumerator Report()
        {
            // The tutorial's state is fetched afresh before the win is sent, because it decides
            // whether sending is needed; an answer without a list counts as an empty one.
            yield return TutorialApiClient.GetTutorialList(answer => UserData.TutorialList = [.. answer.tutorial_list ?? []]);
            var tutorial = UserData.TutorialList?.Find(row => row.tutorial_id == TutorialConst.INITIAL_TUTORIAL_ID);
            // The server knows of this win already when the tutorial stands at its result.
            var isKnown = tutorial?.progress_id == (int)Progress.BATTLE_RESULT;
            var clear = BigBattleApiClient.SingleClear(request);
            // A win that the server already knows is not waited for again, yet NoteClear below
            // still counts it as reported.
            if (!isKnown) yield return InTurn(clear);
            // Takes the stage's enemies from the master data, not from those met, and only after a
            // successful report.
            if (clear.Succeeded) UserData.UpdateEnemyDictionaryCache(MasterData.GetDictionaryEnemyIds(StageId));
            // Moves the local row on to match the server. Only BATTLE is advanced, so a tutorial
            // at any other step stays where it is.
            if (clear.Succeeded && tutorial?.progress_id == (int)Progress.BATTLE) tutorial.progress_id = (int)Progress.BATTLE_RESULT;
            NoteClear(isKnown || clear.Succeeded);
        }
    }

    private void NoteClear(bool succeeded)
    {
        Debug.Log(succeeded ? "クリアAPI送信完了" : "クリアAPI送信失敗");
        // Holds the outcome of the latest report: a failure sets it back to false.
        isFinishedBattleClearApi = succeeded;
    }

    /// <summary>
    /// Adds up the missions' grade points, whereas the request lists their grades.
    /// </summary>
    private static int ClearHash(int roomId, int incrementCount, int clearTime, int[] drops) =>
        BigBattleApiClient.GenerateBattleClearDataHash(
            roomId, incrementCount, Missions.Sum(each => each.MissionGradePoint), clearTime, drops.Length);

    /// <summary>The last snapshot may be seconds old or missing, so the totals are gathered anew, also of those who left.</summary>
    private static ClearRequestData.RoomMemberUser[] MemberTotals()
    {
        var snapshot = BigBattleDataSynchroManager.Instance.BigBattleSyncData!;
        // Must come before GetUserData, which would otherwise hand out the totals of the last
        // snapshot.
        snapshot.SetUserData();
        return [.. (snapshot.GetUserData() ?? []).Select(user => new ClearRequestData.RoomMemberUser
        {
            user_id = user.userId,
            total_damage_point = user.totalDamagePoint,
            total_receive_damage_point = user.totalReceiveDamagePoint,
            total_recovery_point = user.totalRecoveryPoint,
            total_hate_point = user.totalHatePoint,
            availability_flag = RaidRoom.HasUser(user.userId),
        })];
    }

    /// <summary>
    /// An enemy that died once and then transformed counts although it may be alive now, and still
    /// counts once if it has died again. Three such enemies of id 7 and one of id 9 give two
    /// entries, with counts 3 and 1.
    /// </summary>
    private static ClearRequestData.DefeatEnemyCount[] DefeatedEnemies() =>
    [
        .. Stage.AllEnemyList
            .Where(enemy => enemy.IsDead || enemy.TransformationData is { isDeadOnce: true })
            .CountBy(enemy => enemy.EnemyParameter.EnemyId)
            .Select(kind => new ClearRequestData.DefeatEnemyCount { enemy_id = kind.Key, count = kind.Value }),
    ];
}
