/*
 * Fetches the calls for help, feeds them to a scroll view and carries out the entry into a chosen
 * room. Setup loads the list first, since the scroll view needs its length; the view then calls
 * back to create rows and to bind them to requests. A row's join button leads through
 * OnClickJoinRoom to EntryRoomAsync, which ends in the room, in a message, or in a question
 * whether to try again. The window reads RescueDataCount before it calls Release, which empties
 * the list.
 */
using ONYR.UI.Common.Maintenance;

namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>Lists the calls for help, and takes the player into the room of the one that it answers.</summary>
public sealed class RescueRequestListWindowController : ComponentBase
{
    private readonly List<RescueRequestListItem> rescueItemList = [];
    private BigBattleRequestData[] rescueDataList = [];

    /// <summary>The game was put to sleep on the way into a room, and has lost the room service.</summary>
    private bool isSuspended;

    [Authored] private ScrollViewController ScrollViewCtrl { get; set; } = null!;
    [Authored] private RescueRequestListItem Item { get; set; } = null!;
    [Authored] private MaintenanceAnnounceController MaintenanceAnnounceCtrl { get; set; } = null!;

    public int RescueDataCount => rescueDataList.Length;

    public Task Setup() =>
        new Task(GetRescueDataListAsync()).OnComplete(_ => ScrollViewCtrl.Setup(RescueDataCount, CreateItemList, OnInitializeItem));

    /// <summary>
    /// An answer without a list counts as an empty one. The home's flag is brought in line at the
    /// same time, if home data is loaded. The window runs this again on closing, to refresh the
    /// count behind its mark.
    /// </summary>
    public IEnumerator GetRescueDataListAsync() => BigBattleMatchingApiClient.GetBigBattleRequestList(answer =>
    {
        rescueDataList = answer.big_battle_request_list ?? [];
        UserData.GetHomeDataResponseData?.big_battle_request_flag = RescueDataCount > 0;
    });

    /// <summary>
    /// Rows are remembered here so that Release can destroy them.
    /// </summary>
    public void CreateItemList(int count, SceneObject parent)
    {
        for (var i = 0; i < count; i++) rescueItemList.Add(Util.Instantiate(Item, parent));
    }

    public void OnInitializeItem(SceneObject itemObj, int wrapIndex, int realIndex)
    {
        // The view's index falls as the rows go on: realIndex -2 shows the request at 2. An index
        // outside the list, such as 1, which becomes -1, gives null and hides the row.
        var request = rescueDataList.ElementAtOrDefault(-realIndex);
        itemObj.SetActive(request is not null);
        if (request is not null) itemObj.GetComponent<RescueRequestListItem>()!.Setup(request, OnClickJoinRoom);
    }

    public void CheckEmpty()
    {
        if (RescueDataCount == 0) StartRoutine(Dialogs.TellAsync(RescueRequestConst.EMPTY_DIALOG_TEXT));
    }

    public void OnClickJoinRoom(BigBattleRequestData request) => StartRoutine(EntryRoomAsync(request));

    public IEnumerator EntryRoomAsync(BigBattleRequestData request)
    {
        // Cleared for each attempt, so that an earlier pause or failure doesn't decide how this
        // one ends.
        var isUnreachable = isSuspended = false;
        var entry = new RoomEntryParameter
        {
            EntryStatus = RoomEntryStatus.REQUEST,
            StageId = request.big_battle_stage_id,
            RoomId = request.big_battle_room_id,
            RoomIncrementCount = request.room_increment_count,
            UnitId = request.unit_data?.unit_id ?? 0,
            OnErrorEntryRoom = OnEntryErrorCallback,
            OnErrorRealtimeConnect = () => isUnreachable = true,
            // Told below, once it is known whether the room is gone or out of reach.
            RealtimeRoomNotFoundErrorPopupTask = Task.Empty().ContinueWithTask(() => LoadingWindow.Instance!.CloseAsync()),
        };
        // Input is blocked for the entry only. The block must be gone before the popup below,
        // which the player has to answer.
        using (CommonUI.BlockInput())
            yield return MaintenanceAnnounceCtrl.ConfirmMaintenanceAnnounceAsync(RoomEntryTask.Create(entry, SceneObject));
        // The not-found task being done means that the entry has run it. If the game was paused
        // meanwhile, the lost link is taken as the cause, and a retry is offered instead of the
        // message.
        if (isUnreachable || entry.RealtimeRoomNotFoundErrorPopupTask.IsDone)
            yield return RealtimeErrorPopupTask(request, isUnreachable || isSuspended);
    }

    /// <summary>A service that is out of reach may be tried again; a room that is gone is only told of.</summary>
    public Task RealtimeErrorPopupTask(BigBattleRequestData request, bool isUnreachable) =>
        new(isUnreachable ? AskForRetry(request) : Dialogs.TellAsync(BigBattleRoomConst.ROOM_ENTRY_PASSWORD_ERROR_TEXT));

    private IEnumerator AskForRetry(BigBattleRequestData request)
    {
        // Stays null if the callback gives no answer, and then neither branch runs. True starts a
        // whole new entry with the same request; false starts the app over.
        bool? isRetry = null;
        var failure = new GeneralException(StatusCode.REALTIME_CONNECTION_FAILED, ErrorHandleType.CONNECTION, "例外発生");
        yield return CommonErrorManager.Instance.OnTaskErrorWithRetry(failure, (wanted, _) => isRetry = wanted, isCheckRetryLimit: true);
        if (isRetry == true) OnClickJoinRoom(request);
        else if (isRetry == false) CommonManager.Instance.RepeatAppInitialize();
    }

    public static void OnEntryErrorCallback(long errorCode)
    {
        if (errorCode == BattleEntryCheckWindow.ENTRY_ROOM_ERROR)
            BattleEntryCheckWindow.Instance.Open(BattleEntryCheckWindow.TransitionDestination.NONE);
    }

    protected override void Paused(bool paused)
    {
        // Disconnects once; further pauses are ignored until the next entry clears the flag.
        if (!paused || isSuspended) return;
        isSuspended = true;
        RealtimeRoom.Disconnect();
    }

    public void Release()
    {
        DestroyImmediateSceneObject(rescueItemList);
        rescueItemList.Clear();
        rescueDataList = [];
        MaintenanceAnnounceCtrl.Release();
    }
}
