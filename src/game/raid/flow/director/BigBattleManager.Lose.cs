namespace ONYR.UI.Scenes.BigBattle;

// The end of a raid without a win. In a room only the host asks the server, and then tells everybody.
public sealed partial class BigBattleManager
{
    private bool isLoseApiSending, isLossAccepted, isGameOver;

    /// <summary>Another was the host before this member, and may have left with a word that nobody has heard.</summary>
    private bool isHeir;

    /// <summary>The raid was lost while this member was on its way into the fight, and whether that leads home.</summary>
    private bool? missedLoss;

    /// <summary>What this guest has asked a host to end the raid with.</summary>
    private BattleFinishType? requestedLoss;

    public void OnBattleLose(BattleFinishType battleFinishType)
    {
        if (bigBattleStatus == BigBattleStatus.LOSE) Debug.LogWarning("既にbigBattleStatusがLOSEなので処理を中断しました。");
        if (IsDecided || bigBattleStatus is BigBattleStatus.RETRY_BATTLE or BigBattleStatus.MAINTENANCE) return;
        if (isRoomRaid)
        {
            AssignLoseProcess(battleFinishType);
            return;
        }
        ChangeBigBattleStatus(BigBattleStatus.LOSE);
        if (!StageManager.IsTraining || Stage.IsDirectStartBattle) GameOver(mustGoToMyROOM: false);
        else StartRoutine(SendSingleLoseApi().OnComplete(_ => GameOver(mustGoToMyROOM: true)));
    }

    public void AssignLoseProcess(BattleFinishType battleFinishType)
    {
        if (RaidRoom.IsHost) StartRoutine(ProcessLoseBattleFinishType(battleFinishType));
        else SendRpcLoseData(battleFinishType);
    }

    public void SendRpcLoseData(BattleFinishType battleFinishType)
    {
        if (!StageManager.IsMulti || RaidRoom.IsHost) return;
        Debug.Log($"ホストへ敗北処理実行の依頼をRPC送信します [battleFinishType] {battleFinishType}");
        requestedLoss = battleFinishType;
        RpcManager.Send(new GetLoseData(battleFinishType));
    }

    public void SetLoseData(BattleFinishType battleFinishType)
    {
        if (!RaidRoom.IsHost) return;
        Debug.Log($"ホストが敗北処理実行の依頼を受けました。 [battleFinishType] {battleFinishType}");
        StartRoutine(ProcessLoseBattleFinishType(battleFinishType));
    }

    /// <summary>Another member has become the host: what the old one owed is done, or asked for, again.</summary>
    public void OnHostChanged()
    {
        if (isGameOver) return;
        isHeir |= RaidRoom.IsHost;
        // Those who return wait for the room to say that the battle runs, and the old host may have left it in the middle of a move.
        if (CanWin && !RaidRoom.IsDecided) ChangeBigBattleStatus(bigBattleStatus);
        if (isStartBattleWinProcess && !hasWinData) SendRPCWinData();
        else if (requestedLoss is { } loss && !IsDecided) AssignLoseProcess(loss);
    }

    public IEnumerator ProcessLoseBattleFinishType(BattleFinishType type)
    {
        if (!RaidRoom.IsHost || bigBattleStatus == BigBattleStatus.WIN) yield break;
        FinishType = type;
        Debug.Log($"ホストが敗北処理を行います:{type}");
        // A room goes on when one has fallen; only trainings are lost by that.
        if (type == BattleFinishType.ANYONE_DESTRUCTION) yield break;
        var isWipeOut = type is BattleFinishType.TIMEUP or BattleFinishType.ANNIHILATION;
        yield return SendBattleLoseApi(type, answer =>
        {
            Debug.Log(isWipeOut ? "全滅しました。" : "リタイアしました。");
            var isAccepted = answer.lose_result_status == LOSE_SUCCESS_RESPONSE_CODE;
            if (!isAccepted && type != BattleFinishType.TIMEUP)
            {
                FinishType = BattleFinishType.NONE;
                return;
            }
            isLossAccepted = true;
            if (isWipeOut) SendRpcGameOver(isBackToMyRoom: !isAccepted);
            else SendRpcRetire();
        });
    }

    /// <summary>One at a time; a loss that is reported meanwhile is dropped.</summary>
    public IEnumerator SendBattleLoseApi(BattleFinishType battleFinishType, Action<LoseResponseData> apiCallback)
    {
        if (isLoseApiSending || isGameOver) yield break;
        isLoseApiSending = true;
        try { yield return InTurn(HostApi.LoseHostApi(BigBattleRoomId, RoomIncrementCount, battleFinishType, apiCallback)); }
        finally { isLoseApiSending = false; }
    }

    public void SendRpcGameOver(bool isBackToMyRoom)
    {
        Debug.Log("全クライアントにゲームオーバーの実行をRPC送信します。");
        RpcManager.Send(new GetGameOverData(isBackToMyRoom));
    }

    public void SetGameOver(bool isBackToMyRoom)
    {
        sendedBattleLoseApi = true;
        Debug.Log("ゲームオーバーのRPCを受信しました。合戦終了します。");
        GameOver(isBackToMyRoom);
    }

    public void SendRpcRetire()
    {
        Debug.Log("全クライアントにリタイアの実行をRPC送信します。");
        RpcManager.Send(new GetRetireData());
    }

    public void SetRetire()
    {
        sendedBattleLoseApi = true;
        Debug.Log("リタイアのRPCを受信しました。合戦終了します。");
        GameOver(mustGoToMyROOM: true);
    }

    /// <summary>Ends a lost or abandoned raid for this player.</summary>
    /// <param name="mustGoToMyROOM">Leads home instead of to the result.</param>
    public void GameOver(bool mustGoToMyROOM)
    {
        // The notice of a maintenance leads on by itself, and must stay until the player has read it.
        if (isGameOver || hasWinData || bigBattleStatus == BigBattleStatus.MAINTENANCE) return;
        if (!IsStartBattle)
        {
            missedLoss = mustGoToMyROOM;
            return;
        }
        isGameOver = true;
        StopRoutine(winning);
        StartRoutine(Mourn(mustGoToMyROOM));
    }

    private IEnumerator Mourn(bool goesHome)
    {
        if (LoseEffectRoot.Exists()) PicturesAhead.Wake(LoseEffectRoot);
        // A host that retires alone leaves a running raid behind: the room must not say that it is lost.
        ChangeBigBattleStatus(BigBattleStatus.LOSE, isSynchro: sendedBattleLoseApi);
        DoEvent(BattleLoseEvent);
        StopClock();
        NavigationHelper.AllWindowClose();
        ChangeInputBlockState(true);
        yield return ObjectInfoBoardManager.Instance.DeleteAllHpGauge();
        AfterStampWindow(PlayLoseEffect);
        yield return Wait.Seconds(LOSE_EFFECT_WAIT_TIME);
        HideAllEffects();
        CloseRoom();
        // The server knows no result of a battle that was started directly.
        if (goesHome || Stage.IsDirectStartBattle) GoToMenu(TipsDisplayCategory.RETIRE);
        else GoToResult(isLose: true);
    }

    public void PlayLoseEffect()
    {
        OnBattleEffectAction?.Invoke();
        HideBattleDisplays();
        if (WindowBackground.Validation()) WindowBackground.Instance.Active(WindowBackground.BgType.BATTLE);
        Clock.Scale = DEFAULT_PLAY_SPEED;
        PlayEndSounds(VoiceCategory.SecondCategory.BATTLE_LOSE, SoundResourceSetting.JINGLE.InGame.JingleLoseName());
        WinEffectRoot.SetActive(false);
        LoseEffectRoot.SetShown(true);
    }

    /// <summary>Leaves the room service at once.</summary>
    public Task CloseRoom()
    {
        RaidRoom.Close();
        return Task.Empty();
    }

    private void GoToMenu(TipsDisplayCategory tips)
    {
        if (BigBattleMenuTopScreenParameter.AfterTraining(UserData.SelectBigBattleStageId) is { } trainings)
            UserData.CacheScreenParam = trainings;
        GoToScene(SceneType.MYROOM_SCENE, new MyroomSceneParameter
        {
            tipsDisplayCategory = tips,
            bootScreenType = typeof(BigBattleMenuTopScreen),
            footerButtonType = Footer.ButtonType.DEPARTURE,
            myroomLoadingParam = new() { isEnableTips = false },
            isSafeParge = true,
            isPushHistory = false,
        });
    }

    /// <summary>The own character has fallen. On a stage that can't be lost that way, a guide helps it up.</summary>
    public void OnPlayerDead()
    {
        if (Stage.UserPlayerChara is BattlePlayerController { isUser: true } own)
        {
            own.CharacterState.InactiveAllState();
            if (StageManager.IsMulti) BattlePlayerSynchroManager.Instance.SendStateInactiveData(isAllInactive: true);
        }
        // The first condition that speaks of a fall counts.
        foreach (var condition in ConditionData?.loseConditions ?? [])
        {
            if (condition == LoseConditionType.NONE && !IsDecided) StartRoutine(OpenTutoriauGuidPopUp());
            if (condition is LoseConditionType.NONE or LoseConditionType.ANYONE_DESTRUCTION) return;
        }
    }

    /// <summary>The server hears the stage's first way to lose, whichever it was.</summary>
    public Task SendSingleLoseApi() => loseConditions.FirstOrDefault(each => each is TimeUpCondition or AnyoneDestructionCondition) switch
    {
        null => Task.Empty(),
        TimeUpCondition => HostApi.SingleLoseHostApi(BattleFinishType.TIMEUP),
        _ => HostApi.SingleLoseHostApi(BattleFinishType.ANYONE_DESTRUCTION),
    };

    public void SendRetireSingleLoseApi()
    {
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            // The menu is closed, and must not be opened again before the answer is there.
            using (CommonUI.BlockInput()) yield return HostApi.SingleLoseHostApi(BattleFinishType.RETIRE);
            BigBattleContinueManager.Instance.OnRetireApi();
        }
    }

    /// <summary>
    /// This player's retreat has left nobody standing. That ends the raid also on a stage that has no condition for it. Where somebody
    /// stands up before the loss is heard, the raid goes on, but without this player.
    /// </summary>
    public void OnRetireResponse()
    {
        if (RetireResponseEvent is null) OnBattleLose(BattleFinishType.RETIRE);
        else DoEvent(RetireResponseEvent);
        StartRoutine(Leave());

        IEnumerator Leave()
        {
            while (isLoseApiSending) yield return null;
            if (!isLossAccepted) GameOver(mustGoToMyROOM: true);
        }
    }
}
