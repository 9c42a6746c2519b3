/*
 * Carries one wish to enter a room through to a result. RoomEntryTask sets EntryParameter, starts
 * the process and, once it has ended, reads IsSuccessEntry, IsRealtimeConnecting and EntryResult.
 * Run puts Enter in a task of its own and turns whatever it throws into one notice for the player.
 * Enter picks the path by EntryStatus: the server is asked first, its answer is kept in
 * EntryResult and entryTypeResult, and the room service is called with those values. A step that
 * ends in OrFail throws out of the whole path when it fails.
 */
using JoinStatus = ONYR.Network.Realtime.PlayerPropertiesData.JoinStatus;

namespace ONYR.UI.Scenes.BigBattleRoom;

/// <summary>Makes one entry into a room: asks the server, connects to the room service, and creates, joins or finds the room.</summary>
public sealed partial class BigBattleRoomRealtimeMatchingEntryProcessor : OnyrProcessorBase
{
    public const long ENTRY_ROOM_API_ERROR = BigBattleMatchingApiClient.StageNotOpen;

    /// <summary>
    /// Set from the server's answer in AskForRoom. The REASSEMBLY path chooses by it between
    /// hosting and joining, and Enter copies it into EntryResult at the end.
    /// </summary>
    private RoomEntryType entryTypeResult = RoomEntryType.INVALID;
    private RealtimeAsyncOperator? realtimeOperator;
    /// <summary>
    /// While set, a failure closes the loading window and shows no notice. Run clears it at the
    /// start.
    /// </summary>
    private bool isIgnoreRealtimeError;

    public RoomEntryParameter? EntryParameter { get; set; }
    public BigBattleRoomEntryResult EntryResult { get; } = new();

    /// <summary>The server has given a room number.</summary>
    public bool IsApiSuccess { get; private set; }

    /// <summary>The client is in the room, a guest has been admitted, and the player hasn't called the search off meanwhile.</summary>
    public bool IsSuccessEntry { get => field && !IsAborted; private set; }

    /// <summary>Stays set when the attempt to connect has failed.</summary>
    public bool IsRealtimeConnecting { get; private set; }

    /// <summary>
    /// Throws when no parameter is set. Inside Enter that becomes an ordinary failure for Run to
    /// handle, but the error path has to read EntryParameter with a null check, or it would throw
    /// again.
    /// </summary>
    private RoomEntryParameter Wish => EntryParameter ?? throw new InvalidOperationException("ルームエントリー用のパラメーターが設定されていません。");

    protected override Task CreateProcessTask() => new(Run());

    /// <summary>
    /// Waits for Enter without OrFail, so a failure stays in entry.Error and this routine lives on
    /// to clean up and tell the player.
    /// </summary>
    private IEnumerator Run()
    {
        (IsApiSuccess, IsSuccessEntry, IsRealtimeConnecting, isIgnoreRealtimeError) = (false, false, false, false);
        var entry = new Task(Enter());
        yield return entry;
        if (entry.Error?.Exceptions.FirstOrDefault() is not { } failure) yield break;
        // Enter may already have set this before a later step failed. Left set, it would make
        // RoomEntryTask go to the waiting room and keep the link.
        IsSuccessEntry = false;
        // Failures of the room service and those already handled are expected and stay out of the
        // log. Anything else is logged as an exception, and the player still gets the notice.
        if (failure is not (RealtimeException or IHandledFailure)) Debug.LogException(failure);
        yield return CloseSearchWindow();
        // A maintenance, for one, has told the player already.
        if (isIgnoreRealtimeError || failure is IHandledFailure) yield return CloseLoading();
        else yield return CreateJoinRoomErrorTask();
    }

    private IEnumerator Enter()
    {
        // Stops a bad wish, such as CREATE with StageId 0, before any window opens or the server
        // is called.
        if (!Wish.Validation()) throw new ArgumentException("ルームエントリー用のパラメーターが不正です。");
        // Random matching has a search window to show instead, so only the other ways in open the
        // loading window.
        var isMatching = Wish.EntryStatus is RoomEntryStatus.AUTO_MATCHING or RoomEntryStatus.AUTO_MATCHING_ALL;
        if (!isMatching) yield return LoadingWindow.Instance!.OpenAsync(new LoadingWindowParameter { isEnableTips = false }).OrFail();
        // The deck that its screen shows is the one that goes into the room.
        if (FindObject<DeckFormationTopScreen>() is DeckFormationTopScreen decks)
            yield return decks.DeckSelectCtrl.CallUpdateMainDeckNumberApiTask().OrFail();
        switch (Wish.EntryStatus)
        {
            case RoomEntryStatus.CREATE:
                yield return MakeRoom(isCreateNewRoomButton: true);
                break;
            // A refused search does not throw, so DirectJoinRoom follows whatever SearchRoom has
            // found.
            case RoomEntryStatus.REQUEST or RoomEntryStatus.PASSWORD:
                yield return SearchRoom();
                yield return DirectJoinRoom();
                break;
            // The server decides who hosts a regrouping: 9 joins the host's room, 8 makes it. Any
            // other value, including the INVALID left by a refused call, runs OnNotFoundError.
            // That ending throws nothing, so Run sees no failure, and IsSuccessEntry stays false.
            case RoomEntryStatus.REASSEMBLY:
                yield return AskForRoom();
                if (entryTypeResult == RoomEntryType.REASSEMBLY_GUEST) yield return DirectJoinRoom();
                else if (entryTypeResult == RoomEntryType.REASSEMBLY_HOST) yield return CreateRoom(isCreateNewRoomButton: false);
                else Wish.OnNotFoundError?.Invoke();
                break;
            case RoomEntryStatus.AUTO_MATCHING or RoomEntryStatus.AUTO_MATCHING_ALL:
                yield return JoinRandomRoom();
                break;
        }
        yield return CloseLoading();
        (EntryResult.RoomUseType, EntryResult.RoomEntryType, EntryResult.IsAutoMatching) =
            (Wish.UseType, entryTypeResult, Wish.IsAutoMatching);
    }

    private IEnumerator AskForRoom()
    {
        // An unsupported use is logged and ends here without a throw, with IsApiSuccess still
        // false.
        if (!RoomUseTypeUtility.IsSupported(Wish.UseType)) yield break;
        var call = BigBattleMatchingApiClient.EntryRoom(
            new()
            {
                big_battle_stage_id = Wish.StageId,
                big_battle_room_id = Wish.RoomId,
                room_increment_count = Wish.RoomIncrementCount,
                deck_number = Wish.DeckNumber,
                entry_room_status = (int)Wish.EntryStatus,
                auto_matching_room_flag = Wish.IsAutoMatching,
            },
            onError: error =>
            {
                // Only the code for a stage that is not open goes to the caller, and only if a
                // handler is set. The same code without a handler takes the path below, like every
                // other error.
                if (error.ErrorCode == ENTRY_ROOM_API_ERROR && Wish.OnErrorEntryRoom is { } tell)
                {
                    tell(error.ErrorCode);
                    return false;
                }
                // A callback can't yield, so the closing runs as a routine of its own and nobody
                // waits for it here.
                StartRoutine(CloseSearchWindow());
                return true;
            });
        yield return call;
        // After a refusal EntryResult and entryTypeResult keep what they held, so callers must
        // look at one of them or at IsApiSuccess before going on.
        if (!(IsApiSuccess = call.Succeeded)) yield break;
        var answer = call.Response;
        Note(answer.big_battle_room_id, answer.room_increment_count, answer.room_max_member_amount);
        entryTypeResult = (RoomEntryType)answer.entry_room_type;
    }

    /// <summary>
    /// Keeps what CreateRoom needs later, the number and the size of the room, and stamps the time
    /// at which the answer came.
    /// </summary>
    private void Note(int roomId, int incrementCount, int memberAmount)
    {
        (EntryResult.RoomId, EntryResult.RoomIncrementCount) = (roomId, incrementCount);
        (EntryResult.RoomMemberAmount, EntryResult.RoomCreateTime) = (memberAmount, Clock.SinceStart);
    }

    private IEnumerator SearchRoom()
    {
        var call = BigBattleMatchingApiClient.SearchRoom(new() { big_battle_room_id = Wish.RoomId }, onError: error =>
        {
            // Without a code the server was not reached, which says nothing about the room.
            if (error.ErrorCode == 0 || Wish.OnErrorEntryRoom is not { } tell) return true;
            tell(error.ErrorCode);
            return false;
        });
        yield return call;
        // Written on success only. After an error the line below logs the value from before.
        if (call.Succeeded) EntryResult.SearchRoomResultStatus = (SearchRoomResultStatus)call.Response.matching_status;
        Debug.Log("[SearchRoom]matchingStatus:" + EntryResult.SearchRoomResultStatus);
    }

    /// <summary>Ends at once while a link stands; fails when none can be made.</summary>
    private IEnumerator Connect()
    {
        if (!realtimeOperator.Exists()) SetupRealtimeComponents();
        // Set before the attempt and cleared only after it. When OrFail throws, the clearing is
        // skipped, and RoomEntryTask knows by the flag to run OnErrorRealtimeConnect.
        IsRealtimeConnecting = true;
        yield return realtimeOperator!.ConnectAsync(RoomUseTypeUtility.ToConnectServerType(Wish.UseType)).OrFail();
        IsRealtimeConnecting = false;
    }

    /// <summary>
    /// Needs EntryResult filled first, since the room's name and size come from there and not from
    /// the wish.
    /// </summary>
    private IEnumerator CreateRoom(bool isCreateNewRoomButton)
    {
        yield return Connect();
        SetupPlayerProperty();
        // The size is cast to a byte, so it has to lie within 0 to 255.
        yield return realtimeOperator!.CreateRoomAsync(RoomName(EntryResult.RoomId), (byte)EntryResult.RoomMemberAmount,
            RoomUseTypeUtility.CreateRoomStartProperty(Wish.UseType), RoomUseTypeUtility.CreateRoomStartPropertyForLobby(Wish.UseType))
                .OrFail();
        // From here on the room exists, for a failed creation has thrown above. Success is flagged
        // last, after the room's properties are written.
        PlayerPropertiesData.SetJoinStatus(JoinStatus.JOINING);
        RoomPropertiesData.SetIsRoomNewCreate(isCreateNewRoomButton);
        RoomPropertiesData.SetStageId(Wish.StageId);
        RoomPropertiesData.SetRoomIncrementCount(EntryResult.RoomIncrementCount);
        RoomPropertiesData.SetRoomStatus(RoomPropertiesData.RoomStatus.CLOSE);
        RoomPropertiesData.SetRoomAverageTotalParam(MatchingPlayerProperty.GetTotalParamValue());
        SetupRoomInProperty();
    }

    private string RoomName(int roomId) => RealtimeRoom.CreateRoomName(roomId, RoomUseTypeUtility.ToRoomIdPrefix(Wish.UseType));

    /// <summary>What the host is to see of this player when it knocks.</summary>
    private void SetupPlayerProperty()
    {
        MatchingPlayerProperty.SetPlayerPropertiesPreJoin();
        PlayerPropertiesData.SetEntryStatus(Wish.EntryStatus);
        PlayerPropertiesData.SetMatchingStatus(PlayerPropertiesData.MatchingStatus.NONE);
    }

    private void SetupRoomInProperty()
    {
        IsSuccessEntry = true;
        PlayerPropertiesData.SetMyTotalParamValue(MatchingPlayerProperty.GetTotalParamValue());
    }

    private IEnumerator CreateJoinRoomErrorTask()
    {
        // A failed PASSWORD entry hands OnNotFoundError to the notice. The other ways in use the
        // caller's own popup if there is one, or else the same text without the callback.
        if (EntryParameter?.EntryStatus == RoomEntryStatus.PASSWORD)
            return Tell(BigBattleRoomConst.ROOM_ENTRY_PASSWORD_ERROR_TEXT, Wish.OnNotFoundError);
        Debug.Log("入室失敗 ⇒ エラーポップアップ表示");
        return EntryParameter?.RealtimeRoomNotFoundErrorPopupTask ?? Tell(BigBattleRoomConst.ROOM_ENTRY_PASSWORD_ERROR_TEXT);
    }

    private static IEnumerator Tell(string text, Action? read = null)
    {
        yield return CloseLoading();
        yield return Dialogs.TellAsync(text, read: read);
    }

    private static Task CloseLoading() => LoadingWindow.Instance!.CloseAsync();
}
