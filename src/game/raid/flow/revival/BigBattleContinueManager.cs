/*
 * Leads the player from a fall to its end. StartContinue plays the camera and veil effect, opens
 * the rescue zone and then the continue window, from which the player pays or retires. Server
 * calls for both choices are guarded by flags, which also hold back a rescue while a call is
 * running. Paying ends in RevivalUser, retiring in the director's GameOver or OnRetireResponse,
 * and a failure asks the player again. FinishContinue undoes the effect, and CloseContinue also
 * closes the windows.
 */
using Status = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Runs what follows the fall of the own character: the player pays to go on, retires, or waits to be rescued.</summary>
public sealed class BigBattleContinueManager : SingletonComponentBase<BigBattleContinueManager>
{
    public const int CONTINUE_SUCCESS_RESPONSE_CODE = 1, RETIRE_LOSE_RESPONSE_CODE = 1;

    private const int Price = LevelDefine.CONTINUE_CONSUMPTION_NUMBER;

    /// <summary>
    /// The first two are true while their call runs and turn a second one away. The third carries
    /// the kind of revival from the routine to the task that sends it.
    /// </summary>
    private bool isContinueApiConnecting, isRetireApiConnecting, usedCoinFlag;
    /// <summary>
    /// Copied from the character when it falls, so the window shows the count as it was then.
    /// </summary>
    private int rescueContinueCount;

    [Authored] private BigBattleContinueController? BigBattleContinueController { get; set; }

    /// <summary>Seconds between the steps of the fall's effect.</summary>
    [Authored] private float CameraZoomTime { get; set; } = 0.5f;

    public Routine? ContinueEffectRoutine { get; private set; }
    /// <summary>
    /// Compares the whole amount, not just the bought coins. Having exactly the price is enough.
    /// </summary>
    public bool HasCompensationCoin => Coins.Amount >= Price;
    public RescueZoneController? RescueZone => Own is BattlePlayerController own ? own.RescueZone : null;

    private static BigBattleManager Director => BigBattleManager.Instance;
    private static BattleMainCameraController View => BattleMainCameraController.Instance;
    /// <summary>
    /// Without a player status an empty record stands in, so the callers need no null check.
    /// </summary>
    private static UserCoinAmountData Coins => UserData.Player.Status?.coin_data ?? new();
    private static MasterBigBattleStageData StageRow => MasterData.BigBattleStage[StageManager.Instance.stageInformation.stageData.id];
    private static bool IsDown => Own is BattlePlayerController { IsDead: true };

    /// <summary>
    /// Null without a stage manager, with a character of another type, or with one that no longer
    /// exists. Callers match on the result and do nothing then.
    /// </summary>
    private static BattlePlayerController? Own =>
        StageManager.Validation() && StageManager.Instance.UserPlayerChara is BattlePlayerController own && own.Exists() ? own : null;

    public void Setup()
    {
        if (!BigBattleManager.Validation()) return;
        // Removing the handler first keeps it subscribed once, however often Setup runs. Twice
        // would ask the player twice.
        Director.BattleStartEvent -= ShouldDisplayContinueWindow;
        Director.BattleStartEvent += ShouldDisplayContinueWindow;
    }

    public void StartContinue()
    {
        if (Director.IsDecided || Own is not BattlePlayerController { IsDead: true } own) return;
        rescueContinueCount = own.RescueContinueCount;
        Debug.Log($"【合戦コンティニュー】ステージの救援制限フラグ：{StageRow.rescue_restriction_flag} "
            + $"自身の救援回数：{rescueContinueCount}/{StageRow.limit_continue_number}");
        // An effect still running from an earlier fall would otherwise move the camera and open
        // the window alongside the new one.
        StopRoutine(ContinueEffectRoutine);
        ContinueEffectRoutine = StartRoutine(StartContinueEffect(isTutorial: false));
    }

    /// <summary>The camera closes in, the world turns grey, the camera draws back.</summary>
    private IEnumerator StartContinueEffect(bool isTutorial)
    {
        if (!BigBattleContinueController.Exists()) yield break;
        // With the default CameraZoomTime of 0.5, the rescue zone opens after 0.5 seconds, the
        // veil starts after 1 and the window follows after 1.5. Others can therefore help before
        // the player is asked.
        View.StartPriorityZoom(PriorityZoomType.CONTINUE_ZOOM_IN);
        yield return Wait.Seconds(CameraZoomTime);
        // Zooming is switched off before the zoom-in ends and on again before the zoom-out starts.
        // It is off when the effect is over, until FinishContinue turns it on.
        View.cameraSettings.EnableZoom = false;
        View.EndPriorityZoom(PriorityZoomType.CONTINUE_ZOOM_IN);
        if (!isTutorial && RescueZone is RescueZoneController zone) zone.ChangeActive(true);
        yield return Wait.Seconds(CameraZoomTime);
        BigBattleContinueController.StartGrayStartEffect();
        View.cameraSettings.EnableZoom = true;
        View.StartPriorityZoom(PriorityZoomType.CONTINUE_ZOOM_OUT);
        yield return Wait.Seconds(CameraZoomTime);
        View.cameraSettings.EnableZoom = false;
        if (!isTutorial) OpenContinueWindow();
    }

    /// <summary>A player who is still down on the next field is asked again.</summary>
    public void ShouldDisplayContinueWindow()
    {
        // A fall's effect ends with the window anyway.
        if (ContinueEffectRoutine is { IsRunning: true }) return;
        if (!NavigationHelper.CompareWindow<BigBattleContinueWindow>()) OpenContinueWindow();
    }

    /// <summary>Only who is down is asked: something may have raised the character behind another window, or during a call.</summary>
    public void OpenContinueWindow()
    {
        // Being down is checked first. A decided battle, a retry or a maintenance asks nothing
        // either, so callers may call this without checks of their own.
        if (!IsDown || Director.IsDecided || Director.bigBattleStatus is Status.RETRY_BATTLE or Status.MAINTENANCE) return;
        Director.OnClickMenuClose();
        NavigationHelper.CloseWindow<BigBattleContinueConfirmationWindow>();
        // A window that is opening or open blocks another one. One that is already closing
        // doesn't, which lets the cancel button and a failed call bring the question back.
        if (NavigationHelper.FindWindow<BigBattleContinueWindow>() is BigBattleContinueWindow { State: <= NavigationState.ACTIVE })
        {
            Debug.LogWarning("コンティニューウィンドウ起動処理中の為、起動を実行しませんでした。");
            return;
        }
        Debug.Log("コンティニューウィンドウを開きます。");
        NavigationHelper.GoToWindow<BigBattleContinueWindow>(new BigBattleContinueWindow.ContinueWindowParameter
        {
            continueCount = rescueContinueCount,
            continueMaxCount = StageRow.limit_continue_number,
            useCoinCount = Price,
            canContinue = HasCompensationCoin,
        });
    }

    /// <summary>
    /// Doesn't check the balance: with too few coins the amount left would be negative. The
    /// continue window checks HasCompensationCoin before it calls this.
    /// </summary>
    public void OpenContinueConfirmationWindow() => NavigationHelper.GoToWindow<BigBattleContinueConfirmationWindow>(
        new BigBattleContinueConfirmationWindow.ContinueConfirmationWindowParameter
        {
            beforeCoinCount = Coins.Amount,
            useCoinCount = Price,
            afterCoinCount = Coins.Amount - Price,
            compensationCoinCount = Coins.payment,
        });

    public void OpenRetireWindow() =>
        NavigationHelper.GoToWindow<BigBattleRetireWindow>(new BigBattleRetireWindow.RetireWindowParameter { callerType = GetType() });

    /// <summary>The player has agreed to pay. Without a room the server keeps no record, and nothing is taken.</summary>
    public void Continue()
    {
        if (StageManager.IsMulti) StartRoutine(ConnectStageContinueApiRoutine(isUsedCoin: true));
        else StandUp();
    }

    /// <param name="isUsedCoin">Else the server hears of a rescue. All pay at present.</param>
    public IEnumerator ConnectStageContinueApiRoutine(bool isUsedCoin)
    {
        if (isContinueApiConnecting)
        {
            Debug.Log("すでにコンティニューAPI処理中です。");
            yield break;
        }
        (isContinueApiConnecting, usedCoinFlag) = (true, isUsedCoin);
        Debug.Log("課金復帰時の Continue API を送信します。");
        // An answer clears the flag in its callback. The finally covers a call that ends without
        // one, after which the player could otherwise never try again.
        try { yield return CreateConnectContinueApiTask(); }
        finally { isContinueApiConnecting = false; }
    }

    /// <summary>
    /// Reads usedCoinFlag when the task is created, so the flag has to be set before.
    /// </summary>
    public Task CreateConnectContinueApiTask() =>
        new(Director.SendContinueApi(usedCoinFlag ? BattleContinueType.COIN : BattleContinueType.RESCUE, OnContinueApiCallBack));

    public void OnContinueApiCallBack(ContinueResponseData responseData)
    {
        if (responseData.continue_result_status == CONTINUE_SUCCESS_RESPONSE_CODE) StandUp();
        else OnContinueApiFailure();
    }

    private void StandUp()
    {
        // The flag is still set during a paid revival, so a rescue arriving at that moment is
        // ignored and not counted.
        RevivalUser(RevivalType.CONTINUE);
        isContinueApiConnecting = false;
    }

    public void OnContinueApiFailure()
    {
        Debug.LogWarning("コンティニューAPIで失敗のレスポンスを受け取りました。");
        isContinueApiConnecting = false;
        // Shows the window only if the character is still down. The flag is cleared first, so a
        // new attempt is accepted.
        OpenContinueWindow();
    }

    public void RevivalUser(RevivalType type)
    {
        if (Own is BattlePlayerController own) own.Revival(isSynchro: false, null, type);
    }

    /// <summary>Another member has helped the character up. That doesn't count while the player's own choice is on its way.</summary>
    public void RescueRevivalContinue()
    {
        if (isContinueApiConnecting || isRetireApiConnecting || Own is not BattlePlayerController own) return;
        // The count lives on the character and reaches the window at the next fall: after a second
        // rescue, that window is given 2.
        own.RescueContinueCount++;
        RevivalUser(RevivalType.RESCUE);
    }

    public IEnumerator ConnectStageRescueApiRoutine()
    {
        // Yielding the director's own routine makes the caller wait, while the work isn't bound to
        // this component.
        if (HasDirector()) yield return Director.StartRoutine(Director.SendRescueApi());
    }

    /// <summary>The call belongs to the director, since the window that asks for it closes meanwhile.</summary>
    public IEnumerator ConnectStageRetireApiRoutine()
    {
        if (isRetireApiConnecting) Debug.Log("すでにリタイアAPI処理中です。");
        else if (HasDirector())
        {
            isRetireApiConnecting = true;
            // The response clears the flag as well. OnEnd does it for a call that ends without
            // reaching the response.
            yield return Director.StartRoutine(
                new Task(Director.SendRetireApi(OnBattleRetireApiResponse)).OnEnd(() => isRetireApiConnecting = false));
        }
    }

    private static bool HasDirector()
    {
        if (!BigBattleManager.Validation()) Debug.LogError("BigBattleManagerの参照取得に失敗しました。");
        return BigBattleManager.Validation();
    }

    public void OnBattleRetireApiResponse(RetireResponseData responseData)
    {
        isRetireApiConnecting = false;
        // The lose status goes on to the director's retire handling. With another status the
        // player gives up here and is sent home.
        if (responseData.battle_status != RETIRE_LOSE_RESPONSE_CODE) OnRetireApi();
        else if (BigBattleManager.Validation()) Director.OnRetireResponse();
        else Debug.LogError("リタイアAPIレスポンス処理中にBigBattleManagerの取得に失敗しました。");
    }

    public void OnRetireApi() => GiveUp(goesHome: true);
    public void OnBattleEndApi() => GiveUp(goesHome: false);

    private void GiveUp(bool goesHome)
    {
        // The effect is undone before the game over, so the camera and the veil don't carry over
        // into it.
        FinishContinue();
        Director.GameOver(goesHome);
    }

    public void OnRetireApiFailure()
    {
        // Cleared before the window opens, or the player's next choice to retire would be turned
        // away.
        isRetireApiConnecting = false;
        OpenContinueWindow();
    }

    /// <summary>Whatever raises the own character ends what its fall began.</summary>
    public void CloseContinue()
    {
        // Closes all three windows without asking which is open, as the character can be raised at
        // any step.
        NavigationHelper.CloseWindow<BigBattleContinueWindow>();
        NavigationHelper.CloseWindow<BigBattleContinueConfirmationWindow>();
        NavigationHelper.CloseWindow<BigBattleRetireWindow>();
        FinishContinue();
    }

    /// <summary>Gives the world its colours and the camera back, also when the effect is only half-way.</summary>
    public void FinishContinue()
    {
        // Has to come first: a running effect would go on to change the camera and open the window
        // after the clean-up.
        StopRoutine(ContinueEffectRoutine);
        if (BigBattleContinueController.Exists() && BigBattleContinueController.SceneObject.ActiveInHierarchy)
            StartRoutine(BigBattleContinueController.StartGrayFinishEffect());
        if (BattleMainCameraController.Validation())
        {
            // The effect may have been stopped at any step, so zooming is enabled and both
            // priority zooms are ended, whichever was active.
            View.cameraSettings.EnableZoom = true;
            View.EndPriorityZoom(PriorityZoomType.CONTINUE_ZOOM_IN);
            View.EndPriorityZoom(PriorityZoomType.CONTINUE_ZOOM_OUT);
        }
        if (WindowBackground.Validation()) WindowBackground.Instance.Inactive(WindowBackground.BgType.BATTLE);
    }

    /// <summary>The fall's effect without rescue and window.</summary>
    public IEnumerator TutorialStartEffect()
    {
        // The stop happens at the call, but the effect starts only when the caller runs the
        // returned routine. It isn't stored in ContinueEffectRoutine, so the caller owns it.
        StopRoutine(ContinueEffectRoutine);
        return StartContinueEffect(isTutorial: true);
    }

    public void FinishEffectTutorial() => FinishContinue();
}
