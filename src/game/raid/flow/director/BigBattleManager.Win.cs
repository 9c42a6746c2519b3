using ONYR.Presentation;
using ONYR.UI.Scenes.BigBattleResult;

namespace ONYR.UI.Scenes.BigBattle;

// From the last enemy's fall to the result.
public sealed partial class BigBattleManager
{
    /// <summary>Seconds for which a win waits for the server to judge a loss. Who never hears of the win goes home without it.</summary>
    private const double VerdictPatience = 5;

    private float conditionCheckCountTime = CONDITION_CHECK_COUNT_TIME, winEffectWaitTime = WIN_EFFECT_WAIT_TIME;
    private bool isStartBattleWinProcess, hasWinData, isFinishedBattleClearApi, isServiceNoticeOpen;
    private Routine? clearing, winning;

    /// <summary>The clear time of a win that the host told of while this member was on its way back.</summary>
    private int? missedWin;

    /// <summary>Nobody else was in the room when this member last was.</summary>
    private bool isLastMember;

    /// <summary>A last resort: when all targets have been dead for a while and no win was told, the condition is asked once more.</summary>
    public void CheckWinCondition()
    {
        if (!CanWin || defeatSpecificEnemiesWinCondition is not { } condition) return;
        if (missedWin is { } clearTime)
        {
            missedWin = null;
            SetWinData(clearTime);
            condition.CheckEndCondition();
        }
        if (conditionCheckCountTime <= 0) return;
        foreach (var target in condition.TargetEnemyArray)
            if (target.Exists() && !target.IsDead) return;
        conditionCheckCountTime -= Clock.UnscaledDelta;
        if (conditionCheckCountTime <= 0 && !isStartBattleWinProcess) condition.CheckEndCondition();
    }

    private bool CanWin => bigBattleStatus is BigBattleStatus.BATTLE or BigBattleStatus.BATTLEFIELD_TRANSITION or BigBattleStatus.WIN;

    public void OnTargetAllDefeated()
    {
        if (!CanWin) return;
        DecideWin();
        StopClock();
    }

    /// <summary>The last enemy still falls. Meanwhile the pictures of the win come to the card, a part in each frame.</summary>
    private void DecideWin()
    {
        ChangeBigBattleStatus(BigBattleStatus.WIN);
        PicturesAhead.Wake(WinEffectRoot);
        if (EnemyDefeatEffectRoot.Exists()) PicturesAhead.Wake(EnemyDefeatEffectRoot);
    }

    public void OnBattleWin()
    {
        if (!CanWin || isStartBattleWinProcess) return;
        isStartBattleWinProcess = true;
        if (bigBattleStatus != BigBattleStatus.WIN) DecideWin();
        BattleWinCommonProcess(() =>
        {
            if (defeatSpecificEnemiesWinCondition is { } condition) OnWinWithDefeatSpecificEnemies(condition);
            DoEvent(BattleWinEvent);
        });
    }

    /// <summary>Ends the fight: nobody can be hurt or leave the field any more, and the displays go.</summary>
    public void BattleWinCommonProcess(Action finishedEvent)
    {
        StopClock();
        foreach (var id in BigBattleEventManager.Instance.GetMoveBattleFieldEventColliderObjectUniqueIdList()) CloseExit(id);
        OnyrSound.Instance.StopBGM();
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.InGame.DrnTopShortName());
        foreach (var player in Stage.ExistPlayerList) player.CurrInvincible = InvincibleKind.EscapeHit;
        StartRoutine(ObjectInfoBoardManager.Instance.DeleteAllHpGauge());
        MissionIndicatorManager.Instance.RemoveAllIndicator();
        NavigationHelper.AllWindowClose();
        if (NavigationHelper.WindowTransition is ComponentBase transition) transition.IsActive = false;
        HideBattleDisplays();
        foreach (var player in Stage.ExistPlayerList) player.CharacterState.InactiveAllState();
        CommonUI.EnableInputBlock();
        AfterStampWindow(finishedEvent);
        SendRPCWinData();
    }

    private static void CloseExit(int uniqueId)
    {
        if (!Stage.stageInformation.objectInformationDictionary.TryGetValue(uniqueId, out var exit) || !exit.sceneObject.Exists()) return;
        if (exit.sceneObject.GetComponent<Collider>() is Collider shape) shape.IsTrigger = false;
    }

    /// <summary>Who is cut off from others can't know how it goes on for them. Who was alone decides also without the link.</summary>
    private bool DecidesWin => StageManager.IsMulti ? RaidRoom.IsHost : isLastMember;

    /// <summary>The host's clock gives the clear time for all.</summary>
    public void SendRPCWinData()
    {
        var clearTime =
            Math.Clamp(BattleTimeManager.Validation() ? BattleClock.ElapsedTime : 0, 0, MasterData.BigBattleStage[StageId].battle_time);
        if (!isRoomRaid) SetWinData(clearTime);
        else if (DecidesWin) StartRoutine(AnnounceWin(clearTime));
    }

    /// <summary>The link has dropped, maybe with the word of the win that was on its way.</summary>
    public void OnLinkLost()
    {
        if (isStartBattleWinProcess && !hasWinData && !isGameOver) SendRPCWinData();
    }

    /// <summary>
    /// A raid has one verdict: a loss that the server is still judging comes first, and so does one with which the old host has left.
    /// </summary>
    private IEnumerator AnnounceWin(int clearTime)
    {
        if (isHeir) StartRoutine(SendBattleLoseApi(BattleFinishType.CLEAR, answer =>
        {
            isLossAccepted = answer.lose_result_status == LOSE_SUCCESS_RESPONSE_CODE;
            if (isLossAccepted) SendRpcGameOver(isBackToMyRoom: false);
        }));
        for (var end = Clock.SinceStart + VerdictPatience; isLoseApiSending && Clock.SinceStart < end;) yield return null;
        if (!isLossAccepted && DecidesWin) RpcManager.Send(new GetWinData(clearTime));
    }

    public void SetWinData(int clearTime)
    {
        if (!CanWin) missedWin = clearTime;
        if (!CanWin || hasWinData) return;
        hasWinData = true;
        if (BattleTimeManager.Validation()) BattleClock.EndAt(clearTime);
        if (Stage.IsDirectStartBattle) isFinishedBattleClearApi = true;
        else clearing = StartRoutine((StageManager.IsTraining ? CreateSingleClearApiTask(clearTime) : CreateClearApiTask(clearTime))
            .OnErrorAsOne(errors => isServiceNoticeOpen = errors.Any(error => error is IHandledFailure)));
    }

    public void OnWinWithDefeatSpecificEnemies(DefeatSpecificEnemiesWinCondition condition)
    {
        if (EnemyDefeatEffectRoot.Exists()
            && EffectLinkBinder.GetEffectLinkController(EnemyDefeatEffectRoot) is EffectLinkController production)
        {
            production.onCallBackEvent += WinTrigger;
            PlayEnemyDeatEffect();
        }
        else WinTrigger();
    }

    public void PlayEnemyDeatEffect()
    {
        OnBattleEffectAction?.Invoke();
        EnemyDefeatEffectRoot!.SetActive(true);
    }

    public void WinTrigger()
    {
        EnemyDefeatEffectRoot.SetShown(false);
        CommonUI.DisableInputBlock();
        StartGesture();
        if (!isGameOver) winning ??= StartRoutine(Celebrate());
    }

    private IEnumerator Celebrate()
    {
        StartRoutine(BattleEndWait());
        if (isRoomRaid) yield return WaitClearApiComplete();
        yield return WinEffect();
        // A slow answer, or a dialog that asks to try again, is no failure yet.
        while (clearing is { IsRunning: true }) yield return null;
        HideAllEffects();
        if (isRoomRaid) CloseRoom();
        OnyrSound.Instance.StopBGM();
        ChangeInputBlockState(false);
        if (isFinishedBattleClearApi && !Stage.IsDirectStartBattle || onLeave is not null) GoToResult(isLose: false);
        else
        {
            WinEffectRoot.SetActive(false);
            // The notice leads on by itself.
            if (!isServiceNoticeOpen) CreateBattleErrorPopup();
        }
    }

    public IEnumerator BattleEndWait()
    {
        yield return BattleEndWaitTimeManager.Instance.DisplayBattleEndWaitTime();
        if (EnemyInformationUIManager.Validation()) EnemyInformationUIManager.Instance.ShowStageBossDeadInsert();
    }

    private static bool IsCountingDown => BattleEndWaitTimeManager.Instance.BattleEndCountDownTime > 0;

    public IEnumerator WaitClearApiComplete()
    {
        while (!isFinishedBattleClearApi && IsCountingDown) yield return null;
    }

    public IEnumerator WinEffect()
    {
        while (IsCountingDown) yield return null;
        OnBattleEffectAction?.Invoke();
        PlayWinEffect();
        yield return WaitForWinEffectTime();
    }

    public void PlayWinEffect()
    {
        PlayEndSounds(VoiceCategory.SecondCategory.BATTLE_WIN, SoundResourceSetting.JINGLE.InGame.JingleWinName());
        WinEffectRoot.SetActive(true);
    }

    public IEnumerator WaitForWinEffectTime()
    {
        for (var shown = 0f; shown < winEffectWaitTime; shown += Clock.Delta) yield return null;
    }

    [Callable]
    public void OnClickWinEffectSkip()
    {
        Debug.Log("勝利演出をスキップます");
        winEffectWaitTime = 0;
    }

    private void GoToResult(bool isLose) => GoToScene(SceneType.BIG_BATTLE_RESULT_SCENE,
        new BigBattleResultSceneParameter { bigBattleRoomId = BigBattleRoomId, roomIncrementCount = RoomIncrementCount, isLose = isLose });

    private static void PlayEndSounds(string voice, string jingle)
    {
        OnyrSound.Instance.StopBGM();
        if (Stage.UserPlayerChara is BattlePlayerController { isUser: true } own)
            BattleUserCharacterVoice.Play(own.PlayerParameter.UnitID, voice);
        OnyrSound.Instance.PlayJingle(jingle);
    }

    private void HideBattleDisplays()
    {
        foreach (var display in BattleEndDeactiveObjectList) display.SetActive(false);
    }

    private static void HideAllEffects()
    {
        OccurObjectGenerator.Instance.NoDisplayAllOccurObject();
        EffectGenerator.Instance.NoDisplayAllEffects();
    }

    private static void AfterStampWindow(Action closed)
    {
        if (StampWindowManager.Validation() && StampWindowManager.Instance.ShouldDisplay)
            StampWindowManager.Instance.CloseStampWindow(closed);
        else closed();
    }
}
