using static ONYR.Network.Realtime.PropertiesKeyData;

namespace ONYR.UI.Scenes.BigBattleRoom;

// Random matching: the service is asked again and again for a room that wants this player.
public sealed partial class BigBattleRoomRealtimeMatchingEntryProcessor
{
    /// <summary>Only whether the player has called the search off makes a difference.</summary>
    public enum RandomJoinMatchingStatus { READY = 0, MATCHING = 1, ABORTED = 2, FINISHED = 3 }

    // In seconds.
    public const float REALTIME_ROOM_RANDOM_JOIN_RETRY_TIME = 10, REALTIME_ROOM_RANDOM_JOIN_INTERVAL_TIME = 0.25f;

    private RandomJoinMatchingStatus randomJoinMatchingStatus;

    private bool IsAborted => randomJoinMatchingStatus == RandomJoinMatchingStatus.ABORTED;

    private IEnumerator JoinRandomRoom()
    {
        if (Wish.StageIds is not { Length: > 0 })
        {
            int[] open = [];
            var call = BigBattleMenuApiClient.GetOpenUserAllBigBattleStageIDList(
                answer => open = answer.open_user_all_big_battle_stage_id_list ?? []);
            yield return call;
            if (!open.Contains(Wish.StageId))
            {
                if (call.Succeeded) Wish.OnErrorEntryRoom?.Invoke(ENTRY_ROOM_API_ERROR);
                yield break;
            }
        }
        var search = new SearchRoomInformationWindowParameter
        {
            informationType = SearchRoomInformationWindow.InformationType.SEARCHING,
            OnPressCancelButtonAction = () => randomJoinMatchingStatus = RandomJoinMatchingStatus.ABORTED,
        };
        yield return NavigationHelper.GoToWindowAsync<SearchRoomInformationWindow>(search).OrFail();
        // Also the callers' own blocks, or nobody could call the search off.
        CommonUI.DisableInputBlock();
        yield return Connect();
        if (IsAborted) yield break;

        var filter = CreateMatchingParamater(Wish);
        randomJoinMatchingStatus = RandomJoinMatchingStatus.MATCHING;
        // From here on only the back key calls it off.
        search.CancelButtonInactive?.Invoke();
        for (var end = Clock.Time + REALTIME_ROOM_RANDOM_JOIN_RETRY_TIME; !IsAborted;)
        {
            yield return Attempt(() => RealtimeRoom.RandomJoinRoom(null, MatchingRoomProperty.Seats, RealtimeRoom.defaultLobby, filter));
            if (IsSuccessEntry || Clock.Time > end) break;
            yield return Wait.Seconds(REALTIME_ROOM_RANDOM_JOIN_INTERVAL_TIME);
        }
        if (IsSuccessEntry || IsAborted) yield break;
        if (Wish.EntryStatus == RoomEntryStatus.AUTO_MATCHING_ALL) Wish.OnNotFoundError?.Invoke();
        else yield return CreateRoomInstead();
    }

    private IEnumerator CreateRoomInstead()
    {
        (Wish.EntryStatus, Wish.IsAutoMatching, isIgnoreRealtimeError) = (RoomEntryStatus.CREATE, true, true);
        yield return MakeRoom(isCreateNewRoomButton: false);
        if (IsApiSuccess) yield return CloseSearchWindow();
        else Debug.LogError("ルーム検索後の自動ルーム生成時に「entry_room」APIエラーを検知しました。ルーム生成しません。");
    }

    /// <summary>
    /// Two who search at the same moment find nothing. The server sends the second to the room that the first has just made, or each
    /// would wait alone. Who isn't let in there makes one after all.
    /// </summary>
    private IEnumerator MakeRoom(bool isCreateNewRoomButton)
    {
        yield return AskForRoom();
        if (IsApiSuccess && !IsAborted && entryTypeResult == RoomEntryType.JOIN)
        {
            (Wish.RoomId, Wish.EntryStatus, Wish.IsAutoMatching) = (EntryResult.RoomId, RoomEntryStatus.AUTO_MATCHING, false);
            yield return Knock(REALTIME_ROOM_RANDOM_JOIN_RETRY_TIME);
            if (IsSuccessEntry || IsAborted) yield break;
            (Wish.EntryStatus, Wish.IsAutoMatching) = (RoomEntryStatus.CREATE, true);
            yield return AskForRoom();
        }
        if (IsApiSuccess && !IsAborted) yield return CreateRoom(isCreateNewRoomButton);
    }

    private static Task CloseSearchWindow() =>
        NavigationHelper.FindWindow<SearchRoomInformationWindow>() is SearchRoomInformationWindow window
            ? window.GoBackAsync()
            : Task.Empty();

    /// <summary>An open room of a wanted stage that takes the player's level and role; of those, the one nearest in strength.</summary>
    public static string CreateMatchingParamater(RoomEntryParameter wish)
    {
        var own = MatchingPlayerProperty.OwnSeat();
        var role = RoleCount.ColumnOf(own.unitId) ?? ROOM_PROPERTY_SQL_KEY_RECRUIT_ATTACKER;
        var total = MatchingPlayerProperty.GetTotalParamValue();
        Debug.Log($"ルーム検索者の総戦力：{total}");
        var isAnyStage = wish.EntryStatus == RoomEntryStatus.AUTO_MATCHING_ALL;
        if (isAnyStage && wish.StageIds is not { Length: > 0 }) Debug.LogError("[どこでも参戦]StageIdsが指定されていません。");
        var stages = isAnyStage ? $"IN ( {string.Join(',', wish.StageIds is { Length: > 0 } ids ? ids : [0])} )" : $"= {wish.StageId} ";
        var filter = $"{ROOM_PROPERTY_SQL_KEY_ROOM_STATUS} = {(int)RoomPropertiesData.RoomStatus.OPEN} "
            + $"AND {ROOM_PROPERTY_SQL_KEY_REQUIRE_UNIT_LEVEL} <= {own.unitLv} "
            + $"AND {role} >= 1 "
            + $"AND {ROOM_PROPERTY_SQL_KEY_STAGE_ID} {stages}"
            + $"AND {ROOM_PROPERTY_SQL_KEY_ROOM_BATTLE_STATUS} = {(int)RoomPropertiesData.RoomBattleStatus.NONE} "
            + $"ORDER BY ABS( {ROOM_PROPERTY_SQL_KEY_TOTAL_PARAM} - {total} ) ";
        Debug.Log("sqlLobbyFilter : " + filter);
        return filter;
    }
}
