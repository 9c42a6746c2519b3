using JoinStatus = ONYR.Network.Realtime.PlayerPropertiesData.JoinStatus;

namespace ONYR.UI.Scenes.BigBattleRoom;

// Joining somebody's room: the service lets the client in, and then the host has to put it into the party.
public sealed partial class BigBattleRoomRealtimeMatchingEntryProcessor
{
    public enum RealtimeJoinStatus { None = 0, Joining = 1, Success = 2, Error = 3 }

    // In seconds: how long a room is knocked at; the pause before each try; the time for the service's answer, and then for a seat.
    public const float REALTIME_ROOM_JOIN_RETRY_TIME = 5, REALTIME_ROOM_JOIN_REASSEMBLY_RETRY_TIME = 10;
    public const float JOIN_WAIT_TIME = 0.5f, JOIN_WAIT_TIMEOUT = 5, JOIN_FIXED_WAIT_TIME = 3;

    private RealtimeJoinStatus realtimeJoinStatus;

    private void SetupRealtimeComponents()
    {
        realtimeOperator = AddComponent<RealtimeAsyncOperator>();
        AddComponent<RealtimeMessageHelper>().SetupEvents(
        [
            new(RealtimeNotice.JoinedRoom, _ => realtimeJoinStatus = RealtimeJoinStatus.Success),
            new(RealtimeNotice.LeftRoom, _ => PlayerPropertiesData.SetJoinStatus(JoinStatus.REJECT)),
            new(RealtimeNotice.RandomJoinFailed, _ => realtimeJoinStatus = RealtimeJoinStatus.Error),
            new(RealtimeNotice.JoinRoomFailed, _ => realtimeJoinStatus = RealtimeJoinStatus.Error),
        ]);
    }

    private IEnumerator DirectJoinRoom()
    {
        var isRegrouping = entryTypeResult == RoomEntryType.REASSEMBLY_GUEST;
        var status = isRegrouping ? SearchRoomResultStatus.MATCHING : EntryResult.SearchRoomResultStatus;
        if (status == SearchRoomResultStatus.USED)
        {
            yield return Tell(BigBattleRoomConst.ROOM_JOIN_BATTLE_IN_ERROR_TEXT);
            yield break;
        }
        if (status > SearchRoomResultStatus.NOT_MATCHING && $"{Wish.RoomId}".Length == RoomEntryParameter.ROOM_ID_DIGIT)
        {
            yield return Knock(isRegrouping ? REALTIME_ROOM_JOIN_REASSEMBLY_RETRY_TIME : REALTIME_ROOM_JOIN_RETRY_TIME);
            if (IsSuccessEntry) yield break;
            Debug.Log("CreateRetryRealtimeRoomJoinTask 完全失敗");
        }
        entryTypeResult = RoomEntryType.NOT_FOUND;
        yield return CreateJoinRoomErrorTask();
    }

    /// <summary>Tries the wanted room until it is let in or the time is over.</summary>
    private IEnumerator Knock(float seconds)
    {
        yield return Connect();
        var name = RoomName(Wish.RoomId);
        Debug.Log("直接入室:" + name);
        var end = Clock.Time + seconds;
        do
        {
            yield return Wait.Seconds(JOIN_WAIT_TIME);
            yield return Attempt(() => RealtimeRoom.JoinRoom(name));
        }
        while (!IsSuccessEntry && !IsAborted && Clock.Time <= end);
    }

    /// <summary>One try. It ends admitted, or outside any room.</summary>
    private IEnumerator Attempt(Action join)
    {
        // A host refuses by ending the link, and leaves the joiner marked as refused: each try starts afresh.
        yield return Connect();
        SetupPlayerProperty();
        realtimeJoinStatus = RealtimeJoinStatus.Joining;
        join();
        yield return WaitAtMost(JOIN_WAIT_TIMEOUT, () => !RealtimeNetwork.Connected || realtimeJoinStatus != RealtimeJoinStatus.Joining);
        Debug.Log("HostによるJoin確定を待っています。 現在の状態:"
            + PlayerPropertiesData.GetJoinStatus(RealtimeNetwork.LocalPlayer.CustomProperties));
        yield return WaitAtMost(JOIN_FIXED_WAIT_TIME, () => !IsInWaitingRoom || IsInParty);
        // The link ends with the search.
        if (IsAborted) yield break;
        if (IsInWaitingRoom && IsInParty)
        {
            PlayerPropertiesData.SetJoinStatus(JoinStatus.JOINING);
            Note(RoomUseTypeUtility.GetRoomId(Wish.UseType), RoomPropertiesData.GetRoomIncrementCount(), RealtimeNetwork.Room!.MaxPlayers);
            Wish.StageId = RoomPropertiesData.GetStageId();
            SetupRoomInProperty();
            yield break;
        }
        RealtimeRoom.LeaveRoom();
        while (RealtimeNetwork.Client.State == RoomClientState.Leaving) yield return null;
    }

    private static bool IsInWaitingRoom =>
        RealtimeNetwork.InRoom && RoomPropertiesData.GetRoomBattleStatus() != RoomPropertiesData.RoomBattleStatus.BATTLE_STARTED;

    /// <summary>The host has given this player a seat, in a room whose stage is known here.</summary>
    private static bool IsInParty =>
        MasterData.BigBattleStage.ContainsKey(RoomPropertiesData.GetStageId())
        && RoomPropertiesData.GetRoomPartyInfoList()?.entries.Any(seat => seat.userId == RealtimeNetwork.LocalPlayer.UserId) == true;

    private IEnumerator WaitAtMost(float seconds, Func<bool> isOver)
    {
        for (var end = Clock.Time + seconds; !IsAborted && !isOver() && Clock.Time < end;) yield return null;
    }
}
