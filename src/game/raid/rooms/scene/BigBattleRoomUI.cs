/*
 * Holds the room's life as a few flags, which this part and the one with the room service's
 * notices share. LoadAsync builds the screen, OnCompleteSceneTransition makes the room live, Frame
 * then watches the room's age and the player's idleness, and UnloadAsync ends it. There are two
 * ways out: GoToNextScene into the battle and RoomExit back to the former scene. Each sets its
 * flag before any waiting begins, so that notices, clocks and buttons that come together can't run
 * it twice.
 */
using static ONYR.UI.Scenes.BigBattleRoom.Const.BigBattleRoomConst;

namespace ONYR.UI.Scenes.Matching;

/// <summary>
/// The hub of the room scene: it builds the waiting room, watches its clocks, and is the one door to the battle and out of the room.
/// </summary>
public sealed partial class BigBattleRoomUI : SingletonComponentBase<BigBattleRoomUI>
{
    public const string SCREEN_RESOURCE_PATH = "Prefabs/Matching/BigBattleRoom/Screen", BIG_BATTLE_SCREEN_NAME = "BigBattleRoomScreen";

    private CommonWindow? commonWindow;
    /// <summary>
    /// On the scale of Clock.SinceStart, in seconds.
    /// </summary>
    private double idleSince;
    /// <summary>
    /// isInitialized is true between OnCompleteSceneTransition and UnloadAsync. isAlreadyExit marks
    /// that leaving has begun, hasSetOut that the battle has been chosen or the scene unloaded.
    /// isSuspended selects the message after a lost link. isLedAway means that a service notice
    /// does the navigation, so Leave must not go back as well.
    /// </summary>
    private bool isInitialized, isPreparation, isAlreadyExit, isSuspended, hasSetOut, isLedAway;

    [Authored] private SceneObject ScreenRoot { get; set; } = null!;
    [Authored("windowRoot")] private SceneObject Windows { get; set; } = null!;
    [Authored("chat")] private ChatNewWindowController RoomChat { get; set; } = null!;
    [Authored("screenTitleHeader")] private ScreenTitleHeader TitleBar { get; set; } = null!;

    /// <summary>Covers a room that is left before it was ever shown.</summary>
    [Authored("blackBackground")] private SceneObject Curtain { get; set; } = null!;
    [Authored] private BigBattleRoomTweenPositionAnimator[] SceneTweenPositionArray { get; set; } = [];

    /// <summary>What the room that was entered last has told.</summary>
    [PerWorld] public static partial BigBattleRoomEntryResult RoomParameter { get; set; }

    public static ChatNewWindowController Chat => Instance.RoomChat;
    public static CommonWindow? CommonWindow => Instance.commonWindow;

    public BigBattleRoomDefaultScreen? DefaultScreen { get; private set; }

    /// <summary>How long the player may do nothing.</summary>
    public static float TimeoutSeconds => RealtimeNetwork.IsMasterClient ? HOST_TIMEOUT_SECONDS : GUEST_TIMEOUT_SECONDS;

    /// <summary>
    /// Reads DefaultScreen without a check, so it may be used only after Load has made the screen.
    /// </summary>
    private IEnumerable<BigBattleRoomTweenPositionAnimator> Slides =>
        [.. SceneTweenPositionArray, .. DefaultScreen!.ScreenTweenPositionArray];

    public static bool IsAlreadyExit() => Instance.isAlreadyExit;

    /// <summary>The host has decided to set out, and this guest can't leave any more.</summary>
    public static bool IsPreparation() => Instance.isPreparation;

    protected override void Destroyed()
    {
        if (ObjectPool.Validation()) ObjectPool.Instance.ClearAssetPool(isDestroy: true);
    }

    public Task LoadAsync() => new(Load());

    /// <summary>
    /// For another kind of room it stops without a screen. DefaultScreen then stays null, and
    /// OnCompleteSceneTransition leaves the room.
    /// </summary>
    private IEnumerator Load()
    {
        yield return CommonWindow.Create(Windows, Windows.Layer, OnyrPanelDepth.OverlayWindow, 0, window => commonWindow = window);
        if (RoomParameter.RoomUseType != RoomUseType.BIG_BATTLE)
        {
            Debug.LogError("スクリーンのリソースが見つかりませんでした。: " + RoomParameter.RoomUseType);
            yield break;
        }
        var load = BuiltIn.LoadAsync<SceneObject>($"{SCREEN_RESOURCE_PATH}/{BIG_BATTLE_SCREEN_NAME}");
        yield return load;
        DefaultScreen = Util.Instantiate<BigBattleRoomDefaultScreen>((SceneObject)load.Asset!, ScreenRoot);
        DefaultScreen.IsActive = false;
        // Set before the change of screen, so that the manager knows the screen by the time it
        // opens.
        MatchingRoomSynchroManager.Instance.RoomScreen = DefaultScreen;
        yield return NavigationHelper.GoToScreenAsync<BigBattleRoomDefaultScreen>(new ScreenParameter()).OrFail();
    }

    /// <summary>From here on the room's notices count. A room that has ended meanwhile is left unseen.</summary>
    public void OnCompleteSceneTransition()
    {
        // A change of host during loading was only noted, because OnMasterClientSwitched leaves
        // the room only once it is live. It is acted on here.
        if (!RealtimeNetwork.InRoom || !DefaultScreen.Exists()) LeaveUnseen(RoomExitMessageType.CONNECTION_FAIL);
        else if (isReceiveMasterClientSwitched) LeaveUnseen(RoomExitMessageType.DISSOLUTION);
        else isInitialized = true;
        // Time spent loading doesn't count as idleness.
        ResetObserveTime();
    }

    public void LeaveUnseen(RoomExitMessageType message)
    {
        Curtain.SetActive(true);
        ForceLeave(message);
    }

    public Task UnloadAsync()
    {
        RemoveChatBlockMessageData();
        if (DefaultScreen.Exists()) DefaultScreen.Release();
        MatchingRoomSynchroManager.Instance.RoomScreen = null;
        // The link lives on into the battle, whose notices are not this room's any more.
        (isInitialized, hasSetOut) = (false, true);
        return DefaultScreen.Exists() ? new(DefaultScreen.WaitPreloadResourceAsync()) : Task.Empty();
    }

    public void SetScreenTitleName(string titleName) => TitleBar.ScreenTitleLabel.Text = titleName;

    public void StartUIAnimation()
    {
        DefaultScreen!.StartTransitionAnimation();
        foreach (var slide in Slides) slide.Play();
    }

    public bool IsPlaySlideAnimation() => Slides.Any(slide => slide.IsPlaying);

    public void OpenAutoMatchingPopup() => DefaultScreen!.OnClickAutoMatchingEnableButton();

    public void OpenInvitationPopup() => DefaultScreen!.OnClickInviteButton();

    /// <summary>From the stage's details back to the room, and from there out of it.</summary>
    [Callable]
    public void OnClickBack()
    {
        // Only one step per press: details that cover the room are closed first, and leaving is
        // offered on the next press.
        if (NavigationHelper.GetCurrentScreen() is IReturningScreen details) details.OnClickReturnButton();
        else if (DefaultScreen.Exists()) DefaultScreen.SelectLeaving();
    }

    /// <summary>Ends when nothing covers the waiting room any more.</summary>
    public static IEnumerator ReturnToRoom()
    {
        using var block = CommonUI.BlockInput();
        while (NavigationHelper.IsTransition()) yield return null;
        if (NavigationHelper.CompareScreen<BigBattleRoomDefaultScreen>()) yield break;
        yield return CloseAllWindows();
        yield return NavigationHelper.GoBackScreenAsync(new ScreenParameterBase { isEnableFade = true });
    }

    protected override void Frame()
    {
        if (!isInitialized || isAlreadyExit || hasSetOut) return;
        // Both times are on the same clock. RoomExit sets isAlreadyExit at once, so the next frame
        // stops at the check above and this happens only once. The limit holds during preparation
        // too, unlike the idle watch below.
        if (Clock.SinceStart - RoomParameter.RoomCreateTime >= ROOM_LIMIT_TIME)
            StartRoutine(RoomExit(
                RealtimeNetwork.IsMasterClient ? RoomExitType.DISSOLUTION : RoomExitType.FORCE_LEAVE, RoomExitMessageType.LIMITTIME_OVER));
        else if (DefaultScreen!.IsTimeoutObserve && !isPreparation) ObserveTimeOut(DefaultScreen);
    }

    private void ObserveTimeOut(BigBattleRoomDefaultScreen screen)
    {
        // Only the frame in which the first touch begins counts, not a finger held down; typed
        // text counts as well.
        if (Input.Touches is [{ Phase: TouchPhase.Began }, ..] || Input.Typed.Length > 0) ResetObserveTime();
        // Idle time must exceed the limit: with a limit of 60, exactly 60 seconds still pass.
        // During a transition the countdown waits for a later frame.
        if (Clock.SinceStart - idleSince <= TimeoutSeconds || NavigationHelper.IsTransition()) return;
        // Without this the countdown would be opened again in the following frames. OnCountDownEnd
        // has the watch restarted if the player stays.
        screen.IsTimeoutObserve = false;
        NavigationHelper.GoToWindow<BigBattleRoomCountDownWindow>(
            new BigBattleRoomCountDownWindowParameter { onCountDownEnd = OnCountDownEnd });
    }

    public void ResetObserveTime() => idleSince = Clock.SinceStart;

    public void OnCountDownEnd(bool isRoomExit)
    {
        if (isRoomExit) ForceLeave(RoomExitMessageType.TIMEOUT);
        else DefaultScreen!.RestartTimeOut();
    }

    /// <summary>Shows one line for a moment; without <paramref name="isAutoClose"/> it then stays.</summary>
    public Task OpenShortInfoPopupWindowTask(string displayText, bool isAllWindowClose, bool isAutoClose)
    {
        return new(Show());

        IEnumerator Show()
        {
            if (isAllWindowClose) yield return CloseAllWindows();
            while (NavigationHelper.IsTransition()) yield return null;
            // Closing windows and waiting takes time, in which the room may have been left or the
            // party may have set out.
            if (isAlreadyExit || hasSetOut) yield break;
            var parameter = new BigBattleRoomShortInformationWindowParameter { displayText = displayText };
            yield return NavigationHelper.GoToWindowAsync<BigBattleRoomShortInformationWindow>(parameter);
            // Waited for also without isAutoClose, since OnRpcReceiveRoomExitLock confirms only
            // when this task ends.
            yield return Wait.Seconds(DISPLAY_POPUP_TIME);
            // Another line may have taken its place meanwhile.
            if (isAutoClose
                && NavigationHelper.FindWindow<BigBattleRoomShortInformationWindow>() is BigBattleRoomShortInformationWindow window
                && window.Text == displayText)
                yield return NavigationHelper.CloseWindowAsync(window);
        }
    }

    /// <summary>
    /// Waits twice: for a transition that is under way, and then for the one that the closing
    /// itself may cause.
    /// </summary>
    public static IEnumerator CloseAllWindows()
    {
        while (NavigationHelper.IsTransition()) yield return null;
        NavigationHelper.AllWindowClose();
        while (NavigationHelper.IsTransition()) yield return null;
    }

    /// <summary>A guest hears that the party sets out, and confirms it once the player has been told.</summary>
    public void OnRpcReceiveRoomExitLock()
    {
        // Set before the message is shown, so the idle watch stops at once. The ROOM_LOCK status
        // follows after it, and OnRpcReceiveBattleStart needs that status.
        isPreparation = true;
        StartRoutine(OpenShortInfoPopupWindowTask(START_BATTLE_MESSAGE, isAllWindowClose: true, isAutoClose: false)
            .OnComplete(_ => PlayerPropertiesData.SetUserStatus(PlayerPropertiesData.UserStatus.ROOM_LOCK)));
    }

    public void OnRpcReceiveBattleStart()
    {
        // A start is passed over unless this player is locked in and the room is live and not
        // being left.
        if (PlayerPropertiesData.GetUserStatus() == PlayerPropertiesData.UserStatus.ROOM_LOCK && isInitialized && !isAlreadyExit)
            GoToNextScene();
    }

    /// <summary>Happens once, however often the start is heard of.</summary>
    public void GoToNextScene()
    {
        // The flag is set before the screen is asked, so a second report of the start returns here
        // while the first is still under way.
        if (hasSetOut) return;
        (hasSetOut, isPreparation) = (true, true);
        DefaultScreen!.UseTypeScreen.GoToNextScene();
    }

    public void RemoveChatBlockMessageData() =>
        UserData.RealtimeChatBlockMessageData.RemoveAll(blocked => blocked.RoomId == RoomParameter.RoomId);

    /// <summary>Leaves the room, once, and goes back. A host then dissolves it on the server.</summary>
    public Task RoomExit(RoomExitType exitType, RoomExitMessageType messageType)
    {
        // Later callers get a finished task, and their exit type and message are dropped; the
        // first reason stands.
        if (isAlreadyExit)
        {
            Debug.Log("【BigBattleRoomUI】RoomExit重複実行となる為スキップ");
            return Task.Empty();
        }
        Debug.Log("【BigBattleRoomUI】RoomExit実行");
        isAlreadyExit = true;
        PlayerPropertiesData.SetMatchingStatus(PlayerPropertiesData.MatchingStatus.NONE);
        return new Task(Leave());

        IEnumerator Leave()
        {
            // Input is freed again before Exit, which receives the message and the root for
            // windows, and is blocked once more afterwards.
            using (CommonUI.BlockInput()) yield return CloseAllWindows();
            yield return Exit(exitType, messageType);
            using var block = CommonUI.BlockInput();
            var isHost = DefaultScreen.Exists() && DefaultScreen.IsHost;
            // A host who runs into the idle limit goes through Exit twice: with FORCE_LEAVE and
            // TIMEOUT, then with DISSOLUTION and NONE. At the room's time limit the type is
            // DISSOLUTION already, and one pass is enough.
            if (isHost && exitType != RoomExitType.DISSOLUTION)
            {
                Debug.Log("ホストが解散API処理を実行します。");
                yield return RoomDissolution(RoomExitMessageType.NONE);
            }
            // Checked only after Exit, as a service notice may set it while that runs.
            if (isLedAway) yield break;
            Debug.Log(isHost ? "ホストが解散API処理後の前のシーンへ戻る処理を実行します。" : "ゲストが前のシーンへ戻る処理を実行します。");
            GoBackSceneAction();
        }
    }

    /// <summary>
    /// Called directly, it ends the room but doesn't navigate. As it sets isAlreadyExit, a later
    /// RoomExit is skipped, so the caller has to see to the way back.
    /// </summary>
    public Task RoomDissolution(RoomExitMessageType messageType)
    {
        isAlreadyExit = true;
        return Exit(RoomExitType.DISSOLUTION, messageType);
    }

    private Task Exit(RoomExitType exitType, RoomExitMessageType messageType) => RoomExitTask.Create(
        new()
        {
            ExitType = exitType,
            MessageType = messageType,
            RoomId = RoomParameter.RoomId,
            RoomIncrementCount = RoomParameter.RoomIncrementCount,
        },
        Windows);

    /// <summary>
    /// Runs on this component rather than on the caller, and may be called repeatedly thanks to the
    /// check in RoomExit.
    /// </summary>
    public void ForceLeave(RoomExitMessageType message) => StartRoutine(RoomExit(RoomExitType.FORCE_LEAVE, message));

    /// <summary>The host has sent everybody away.</summary>
    public void RoomForceExit() => ForceLeave(RoomExitMessageType.DISSOLUTION);

    public void GoBackSceneAction()
    {
        // Lifts the input block before the change of scene. Without a screen, as when loading
        // stopped early, the raid menu is the way back.
        CommonUI.DisableInputBlock();
        if (DefaultScreen.Exists()) DefaultScreen.UseTypeScreen.GoBackScene();
        else BattleEntryCheckWindow.Instance.OnGoToBigBattleMenuTop();
    }
}
