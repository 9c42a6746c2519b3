/*
 * Wraps the service's requests about a raid's start, snapshot, loss and dropped members. The
 * methods that return a Task test the role in the call itself; the snapshot is an iterator, so its
 * tests wait until it is first stepped. Requests about a room carry its id together with the
 * increment count. A raid without a room has no host to ask for, so its loss tests for a
 * multiplayer stage instead.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>The calls that only a room's host makes. For anybody else they end at once, so that callers needn't ask.</summary>
public static class HostApi
{
    /// <summary>
    /// The empty task lets a guest's caller wait on the result just as the host's does.
    /// </summary>
    public static Task SetBattleStartTimeApi(int bigBattleRoomId, int roomIncrementCount) => !RaidRoom.IsHost ? Task.Empty()
        : new(BigBattleApiClient.SetBattleStartTime(
            new() { big_battle_room_id = bigBattleRoomId, room_increment_count = roomIncrementCount }));

    /// <summary>A snapshot that gets lost is not sent again, and the player isn't told: the next one follows soon.</summary>
    public static IEnumerator SetBattleDataApi(int bigBattleRoomId, int roomIncrementCount, string battleData)
    {
        // Both tests run once, before the post, and are not repeated while it is under way.
        if (!RaidRoom.IsHost || BigBattleManager.Instance.IsDecided) yield break;
        var request = new SetBattleDataRequestData
        {
            big_battle_room_id = bigBattleRoomId,
            room_increment_count = roomIncrementCount,
            battle_data = battleData,
        };
        var post = BigBattleApiClient.SetBattleData(request, _ => false);
        yield return post;
        // Reaches whoever steps this iterator, so that a failed post doesn't pass for a finished
        // one.
        if (!post.Succeeded) throw new GeneralException(StatusCode.FAILED, ErrorHandleType.NONE, "例外発生");
    }

    /// <summary>
    /// A guest's callback is not called, as no request is made.
    /// </summary>
    public static Task LoseHostApi(
        int bigBattleRoomId, int roomIncrementCount, BattleFinishType finishType, Action<LoseResponseData>? callback) =>
        !RaidRoom.IsHost ? Task.Empty() : new(BigBattleApiClient.Lose(
            new() { big_battle_room_id = bigBattleRoomId, room_increment_count = roomIncrementCount, finish_type = (int)finishType },
            callback));

    public static Task MemberDisconnectingStatusHostApi(
        int bigBattleRoomId, int roomIncrementCount, int targetUserId, Action<MemberConnectionStatusResponseData>? callback)
    {
        // The error handler below goes through the manager's instance, so nothing is sent without
        // one.
        if (!RaidRoom.IsHost || !BigBattleManager.Validation()) return Task.Empty();
        var request = new MemberConnectionStatusRequestData
        {
            big_battle_room_id = bigBattleRoomId,
            room_increment_count = roomIncrementCount,
            user_id = targetUserId,
            connection_status = (int)BattleMemberConnectionStatus.DISCONNECTING,
        };
        return new(BigBattleApiClient.MemberConnectionStatus(request, callback, error =>
        {
            Debug.LogError($"通信状態API(切断)レスポンス APIエラーを検知 response.ReturnCode:{error.ErrorCode} ");
            return BigBattleManager.Instance.OnApiError(error);
        }));
    }

    /// <summary>The loss of a raid without a room.</summary>
    public static Task SingleLoseHostApi(BattleFinishType finishType) =>
        StageManager.IsMulti ? Task.Empty() : new(BigBattleApiClient.SingleLose(new() { finish_type = (int)finishType }));
}
