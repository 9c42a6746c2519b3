/*
 * Drives a raid's waiting room while the player stays in it. Activate settles whether this player
 * is the host; the first time it also runs InitAsync, which loads the room and announces the
 * player, and later it only refreshes the seats. From then on the network callbacks refresh the
 * seats or, on the master client, call DecideStart. The idle watch hangs on isTimeoutObserve,
 * which InitAsync turns on and the two timeout methods switch. IsBusy holds back leaving, the
 * stage's details and new windows once the room is ending.
 */
namespace ONYR.UI.Scenes.Matching;

/// <summary>The waiting room: who is there and ready, the stage, and the host's ways to call for more and to set out.</summary>
public sealed partial class BigBattleRoomDefaultScreen : ScreenBase
{
    /// <summary>
    /// isInitialized keeps a later activation from running InitAsync again.
    /// </summary>
    private bool isInitialized, isTimeoutObserve;

    [Authored] private string ScreenTitle { get; set; } = "";
    [Authored] private Label PasswordLabel { get; set; } = null!;
    [Authored] private Label CopyLabel { get; set; } = null!;
    [Authored] private BigBattleAreaStatusDisplay AreaStatusDisplay { get; set; } = null!;
    [Authored] private BigBattleMenuStageSelectItem StageSelectItem { get; set; } = null!;
    [Authored] private TextureLoader BgTexture { get; set; } = null!;
    [Authored] private TextureLoader[] CloudTextures { get; set; } = [];
    [Authored] private RoleBalanceInformationUI RoleBalanceInformationUI { get; set; } = null!;
    [Authored] private AutoBattleStartManager AutoBattleStartManager { get; set; } = null!;
    [Authored] public MatchingPlaceScreen UseTypeScreen { get; set; } = null!;
    [Authored("recruitRoleExtentionManager")] public RecruitRoleExtentionManager RoleExtentionManager { get; set; } = null!;
    [Authored] public BigBattleRoomTweenPositionAnimator[] ScreenTweenPositionArray { get; set; } = [];

    /// <summary>This player has made the room. A guest who is left behind as its master is no host.</summary>
    public bool IsHost { get; private set; }

    /// <summary>The player is sent away after doing nothing for a while.</summary>
    public bool IsTimeoutObserve { get => isTimeoutObserve && !BigBattleRoomUI.IsAlreadyExit(); set => isTimeoutObserve = value; }

    /// <summary>
    /// Counts only players whose join is fixed: with room for four and four connected, one of them
    /// not yet fixed, the count is 3 and this is false.
    /// </summary>
    public static bool IsRoomoReachCapacity => Room.RoomMemberAmount == GetJoinedUserCount();
    /// <summary>
    /// Unlike the capacity check, this counts everyone connected, even a player whose join is not
    /// fixed yet.
    /// </summary>
    public static bool IsSolo => RealtimeNetwork.InRoom && RealtimeNetwork.PlayerList.Count == 1;

    private static BigBattleRoomEntryResult Room => BigBattleRoomUI.RoomParameter;
    private static BigBattleRoomUI Hub => BigBattleRoomUI.Instance;

    /// <summary>The room is being left, or its start decided: nothing else is begun.</summary>
    private bool IsBusy => BigBattleRoomUI.IsAlreadyExit() || BigBattleRoomUI.IsPreparation()
        || goBattleWindowStatus is GoBattleWindowProcessingStatus.OPENING or GoBattleWindowProcessingStatus.OPENED;

    public static int GetRoomId() => Room.RoomId;

    public static int GetJoinedUserCount() => RealtimeNetwork.PlayerList.Count(PlayerPropertiesData.IsJoinFixed);

    protected override Task? OnScreenActive(ScreenParameter? parameter) => new(Activate());

    /// <summary>
    /// The steps build on each other: being in the room comes first, then the host question, and
    /// only then the screen's contents.
    /// </summary>
    private IEnumerator Activate()
    {
        if (!IsStillInRoom()) yield break;
        var hasMadeRoom = Room.RoomEntryType is RoomEntryType.CREATE or RoomEntryType.REASSEMBLY_HOST;
        // A master client that did not make the room was handed that role when the host went away.
        // It leaves with the dissolution message before IsHost is written, so it never becomes
        // host here.
        if (RealtimeNetwork.IsMasterClient && !hasMadeRoom)
        {
            Debug.LogWarning("ホスト切断後の「ホスト切り替え」を受信済みです。ホスト情報を更新しません。");
            Hub.LeaveUnseen(RoomExitMessageType.DISSOLUTION);
            yield break;
        }
        Debug.Log("自身がホストであるか確認しフラグを更新します");
        IsHost = hasMadeRoom;
        // The raid menu is to open on this room's area.
        if (UserData.CacheScreenParam is Myroom.BigBattleMenu.BigBattleMenuTopScreenParameter menu)
            (menu.screenInitState, menu.areaId) = (default, UserData.SelectMasterBigBattleAreaData!.big_battle_area_id);
        Hub.SetScreenTitleName(ScreenTitle);
        // InitAsync is waited for, so taps on the ready button are enabled only after it has
        // ended.
        if (!isInitialized) yield return InitAsync();
        else SyncJoinUsers();
        (isInitialized, CanReadyCancelButtonTap) = (true, true);
        yield return UseTypeScreen.LoadAsync();
        // Begun without waiting, so the player can use the room meanwhile; OnScreenInactive runs
        // WaitPreloadResourceAsync.
        PreloadBattleStageResource(UserData.SelectBigBattleStageId);
    }

    private IEnumerator InitAsync()
    {
        var areaId = UserData.SelectMasterBigBattleAreaData!.big_battle_area_id;
        PasswordLabel.Text = $"{GetRoomId()}";
        AreaStatusDisplay.Setup(UserData.SelectBigBattleStageId, isRandom: false);
        // A guest who came by number has never seen the area's list.
        yield return Wait.For(RaidLists.FetchStages(areaId));
        // Comes after the fetch above, because a guest may have had no stage list until then.
        StageSelectItem.SetupAlone(UserData.SelectBigBattleStageId);
        foreach (var cloud in CloudTextures) yield return cloud.LoadAsync(ImageResourceSetting.BigBattle.GetBackgroundScrollTextureName());
        yield return BgTexture.LoadAsync(
            ImageResourceSetting.BigBattle.BigBattleAreaSelect.GetBigBattleRoomBackGroundTextureName(areaId));
        BigBattleRoomUI.Chat.SetActive(true, isAnimation: false);
        var chat = ChatTopHeaderController.Instance;
        yield return chat.RealtimeClient!.GetChatBlockUserListTask();
        yield return chat.GetNewMessageFlagTask(isGetRealtimeChatMessage: true, isUpdateBadge: false);
        // Hooked up only after the block list and the new-message flag have been fetched.
        chat.RealtimeClient.OnReceiveChatMessage = OnReceiveChatMessage;
        // The loads above take many frames, in which the connection to the room may be lost.
        // Without this second check a player who is out would still be announced as joined.
        if (!IsStillInRoom()) yield break;
        SetupRecruitment();
        // Announced only now, so the others do not see a player as joined whose screen is still
        // loading.
        PlayerPropertiesData.SetJoinStatus(PlayerPropertiesData.JoinStatus.JOINED);
        SetupJoinUsers();
        // The idle watch starts last, so loading time does not count as doing nothing.
        isTimeoutObserve = true;
    }

    private static bool IsStillInRoom()
    {
        if (!RealtimeNetwork.InRoom) Debug.LogWarning("Realtimeルームがnullです。");
        return RealtimeNetwork.InRoom;
    }

    /// <summary>
    /// Both tasks are waited for together, so the screen does not finish closing while a preload is
    /// still running.
    /// </summary>
    protected override Task? OnScreenInactive(ScreenParameter? parameter) =>
        WhenAllTask(UseTypeScreen.UnloadAsync(), new Task(WaitPreloadResourceAsync()));

    /// <summary>
    /// An open window comes first: with one to go back from, this returns true and does not touch
    /// the room. Otherwise the key acts as the leave button.
    /// </summary>
    protected override bool OnBackKey()
    {
        if (NavigationHelper.CanGoBackWindow()) return true;
        SelectLeaving();
        return false;
    }

    public void Release()
    {
        ReleaseJoinUsers();
        invitationIdList.Clear();
    }

    [Callable]
    public void SelectLeaving()
    {
        // The routine runs on Hub, not on this screen, which is itself closed by leaving.
        if (!IsBusy) Hub.StartRoutine(Hub.RoomExit(RoomExitType.LEAVE, RoomExitMessageType.NONE));
    }

    /// <summary>For a mail, or wherever else friends can be reached.</summary>
    [Callable]
    public void OnClickNumber()
    {
        Clipboard.SetText(InvitationLink.TextFor(GetRoomId()));
        CopyLabel.Text = BigBattleRoomConst.COPIED_TEXT;
    }

    /// <summary>The layout has no such button at present: <see cref="OnClickStageInfoButton"/> tells of the stage.</summary>
    [Callable] public void OnClickStageDetailButton() => StartRoutine(UseTypeScreen.GoToStageDetailWindow());

    [Callable]
    public void OnClickStageInfoButton()
    {
        if (!IsBusy) StageSelectItem.OnClickDetailButton();
    }

    public void OnRealtimeReceiveCustomRoomPropertiesChanged(RealtimeTable changes)
    {
        // Changes to other room properties, such as the average power, do not touch the seats.
        if (changes.ContainsKey(RoomMatchingPropertyKey.PARTY_INFO.Key())
            || changes.ContainsKey(RoomMatchingPropertyKey.ROOM_STATUS.Key())) SyncJoinUsers();
    }

    public void OnRealtimeReceivePlayerConnected(RealtimePlayer player)
    {
        Debug.Log("新規プレイヤー追加後の事前ロード実行");
        PreloadBattleResource(MatchingPlayerProperty.GetPlayerData(player));
        // Only the master client decides, so the members do not each start the battle on their
        // own.
        if (RealtimeNetwork.IsMasterClient) DecideStart();
    }

    public void OnRealtimeReceivePlayerDisconnected(RealtimePlayer player)
    {
        if (RealtimeNetwork.IsMasterClient)
        {
            // The automatic start is called off and the average renewed before DecideStart judges
            // the smaller party.
            AutoBattleStartManager.ResetAutoBattleTimer();
            isAutoBattleStart = false;
            UpdataRoomAverageTotalParamHost();
            isQuestionVoid = true;
            DecideStart();
        }
        // A member who is not ready gets the full idle time again; one who is ready, or on the way
        // to battle, is not put under watch.
        if (!IsReady(RealtimeNetwork.LocalPlayer) && !IsProcessingGoBattle) RestartTimeOut();
        SyncJoinUsers();
    }

    public void RestartTimeOut()
    {
        Debug.Log("自身の強制退出カウントを再開しました。");
        Hub.ResetObserveTime();
        // The time is set back as well, so the watch starts from zero and not from where it
        // stopped.
        isTimeoutObserve = true;
    }

    public void StopAndResetTimeOut()
    {
        Debug.Log("自身の強制退出カウントを停止(リセット)しました。");
        Hub.ResetObserveTime();
        isTimeoutObserve = false;
    }

    /// <summary>Matching sends the room those who are about as strong as its members.</summary>
    public static void UpdataRoomAverageTotalParamHost()
    {
        // Players with a power of 0 are left out, so they do not drag the average down: 1000, 2000
        // and 0 give 1500, not 1000.
        var powers = RealtimeNetwork.PlayerList.Where(PlayerPropertiesData.IsJoinFixed)
            .Select(player => PlayerPropertiesData.GetPlayerTotalParamValue(player.CustomProperties)).Where(power => power > 0).ToList();
        // Average throws on an empty list, hence the 0 when nobody has a power yet.
        var average = powers.Count > 0 ? powers.Average() : 0;
        Debug.Log($"ルームの平均総戦力：{average} 人数：{powers.Count}");
        RoomPropertiesData.SetRoomAverageTotalParam(average);
    }

    /// <summary>Opens one of the room's windows in place of whatever is open, unless the room is about to end.</summary>
    private IEnumerator Open<T>(WindowParameter parameter) where T : NavigationWindow
    {
        // IsBusy is asked twice, because closing the old windows takes time in which the room may
        // end or the start be decided. Input stays blocked until the routine is done.
        if (IsBusy) yield break;
        using var block = CommonUI.BlockInput();
        yield return BigBattleRoomUI.CloseAllWindows();
        if (!IsBusy) yield return Dialogs.OpenAsync<T>(parameter);
    }
}
