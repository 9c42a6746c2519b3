/*
 * Starts the raid's fight and later moves the party from field to field. ActivateTimeManager
 * settles the start time and leaves the clock held; StartBattle then plays the intro and the start
 * production, releases the clock and turns SETUP into BATTLE. ChangeBattleField decides whether a
 * move is allowed, and MoveToField carries it out behind a dark screen in status
 * BATTLEFIELD_TRANSITION. Both paths wake the enemies and raise BattleStartEvent, but a move whose
 * status changes on the way stops short of that event.
 */
using ONYR.Presentation;

namespace ONYR.UI.Scenes.BigBattle;

// The start of the fight, and the moves from one field to the next.
public sealed partial class BigBattleManager
{
    private const float FadeTime = ScreenFader.FADE_DEFAULT_VALUE;

    /// <summary>
    /// While set, CanBigBattleMaintenance holds the notice back during SETUP.
    /// </summary>
    private bool isProcessingBattleStartEffect;

    /// <summary>The clock stands until the fight begins here.</summary>
    private IDisposable? prelude;

    /// <summary>
    /// The stored part is renewed by each ChangeBattleField. Besides that, a member back from the
    /// title counts as returning until StartBattle sets IsStartBattle.
    /// </summary>
    public bool IsReturning { get => field || IsReturnFromTitle && !IsStartBattle; private set; }

    /// <summary>Starts the battle clock. In a room the host fixes the start time, and all wait for it.</summary>
    public IEnumerator ActivateTimeManager()
    {
        if (!isRoomRaid) BattleClock.SetBattleStartTime();
        while (isRoomRaid && !(StageManager.IsMulti && RoomPropertiesData.ContainsBattleStartTime()))
        {
            // Asked again on each pass, so a member who becomes host while waiting takes over the
            // task.
            if (RaidRoom.IsHost)
            {
                // A returning host skips the request and only sets the clock.
                if (!IsReturnFromTitle) yield return HostApi.SetBattleStartTimeApi(BigBattleRoomId, RoomIncrementCount);
                BattleClock.SetBattleStartTime();
            }
            yield return null;
        }
        BattleClock.IsValid = true;
        // The hold lasts until StartBattle disposes it.
        prelude = BattleClock.StartStopTime();
        Debug.Log("タイムマネージャを起動");
    }

    public IEnumerator StartBattle()
    {
        if (bigBattleStatus != BigBattleStatus.SETUP) yield break;
        isProcessingBattleStartEffect = true;
        // Nobody can put out a host whose intro hangs: it has to go by itself.
        if (StageManager.IsMulti) timeoutProcessor!.StartTimeoutJudge(SETUP_BATTLE_TIME_OUT_SECONDS);
        SetupEffectLinkController();
        SetupPlacemetUI();
        if (StageProductionManager.Instance.CheckStageIntroSkip())
        {
            PlayerPropertiesData.SetBattleJustBeforeLoaded(true);
            yield return BattleCommonUI.ScreenFader.PlayFadeInAsync(FadeTime);
        }
        else
        {
            // Set directly because the status stays SETUP through the intro; only the code shown
            // on a dropped link changes.
            phase = RaidPhase.Intro;
            yield return StageProductionManager.Instance.PlayStageIntroAsync(Stage.stageInformation.stageData);
        }
        Stage.PlayBattleStartSounds(Stage.currentBattleFieldIndex);
        yield return PlayBattleStart();
        timeoutProcessor!.StopTimeoutJudge();

        prelude?.Dispose();
        BigBattleMultiPlayManager.Instance.SetUserStatusBattle();
        WakeEnemies();
        isProcessingBattleStartEffect = false;
        ChangeBigBattleStatus(BigBattleStatus.BATTLE);
        Stage.ChangeNpcAIActive(true);
        DoEvent(BigBattleStartEvent);
        DoEvent(BattleStartEvent);
        // Set after both events, so their listeners still read false here, and IsReturning still
        // true for a member back from the title.
        IsStartBattle = true;
        // A loss noted before the fight could start is carried out only now.
        if (missedLoss is { } leadsHome) GameOver(leadsHome);
    }

    /// <summary>
    /// Must run before PlayBattleStart, whose wait ends when BattleStartTrigger hides the root.
    /// </summary>
    public void SetupEffectLinkController()
    {
        if (EffectLinkBinder.GetEffectLinkController(BattleStartEffectRoot) is EffectLinkController production)
            production.onCallBackEvent += BattleStartTrigger;
    }

    /// <summary>Puts the buttons on the side of the player's hand.</summary>
    public void SetupPlacemetUI()
    {
        if (!BattleUIObjectPlacementManager.Validation()) return;
        var hand = BattleMenuSetting.Handedness;
        Debug.Log($"合戦スタート時の利き手設定値でUIを更新します。{hand}");
        // NONE counts as right-handed. The log above still shows the raw setting.
        if (hand == BattleUIPlacementType.NONE) hand = BattleUIPlacementType.RIGHT;
        BattleUIObjectPlacementManager.Instance.ChangeBattleUIPlacementType(hand);
    }

    /// <summary>A production that could not be loaded is not waited for.</summary>
    public IEnumerator PlayBattleStart()
    {
        // With no production to call BattleStartTrigger, touch has to be released here.
        if (IsReturnFromTitle || !EffectLinkBinder.GetEffectLinkController(BattleStartEffectRoot).Exists())
        {
            Stage.BlockTouch(false);
            yield break;
        }
        phase = RaidPhase.StartProduction;
        BattleStartEffectRoot.SetActive(true);
        while (BattleStartEffectRoot.ActiveSelf) yield return null;
    }

    public void BattleStartTrigger()
    {
        Stage.BlockTouch(false);
        BattleStartEffectRoot.SetActive(false);
    }

    /// <summary>
    /// Moves the party to the field of a group of places. There is no way back to an earlier wave, and none after the end.
    /// </summary>
    public Task ChangeBattleField(int nextPlayerSetPositionGroupIndex)
    {
        if (IsDecided) return Task.Empty();
        var field = Stage.stageInformation.playerSetPositionDictionary[nextPlayerSetPositionGroupIndex].battleFieldIndex;
        // The same wave is allowed: with CurrWaveNumber 2, a field of wave 1 is refused, while
        // waves 2 and 3 go on.
        if (Stage.GetWaveNumber(field) < Stage.CurrWaveNumber) return Task.Empty();
        // Has to be read before MoveToField overwrites RETRY_BATTLE with BATTLEFIELD_TRANSITION.
        IsReturning = bigBattleStatus == BigBattleStatus.RETRY_BATTLE;
        return new Task(MoveToField(nextPlayerSetPositionGroupIndex)).OnErrorAsOne(errors =>
        {
            Debug.LogError("ChangeBattleField エラー:" + errors.First());
            CreateBattleErrorPopup();
        });
    }

    private IEnumerator MoveToField(int group)
    {
        ChangeBigBattleStatus(BigBattleStatus.BATTLEFIELD_TRANSITION);
        Stage.ExpectScenery(Stage.stageInformation.GetBattleFieldIndex(group));
        DoEvent(BattlefieldTransitionFadeOutBeginningEvent);
        ChangeInputBlockState(true);
        yield return CommonUI.PlayFadeOutAsync(FadeTime);

        DoEvent(BattlefieldTransitionFadeOutEndEvent);
        Stage.LightController.SetIntensity(LightIntensity.MAX);
        Stage.SetNextPlayerSetPositionInformation(group);
        OnClickMenuClose();
        yield return Stage.BuildNextBattleField();
        yield return Stage.StageLoading.PlayerMultiLoader.WaitCreateNpcCharacter(Stage.CurrWaveNumber);

        Stage.SetNextMyPlayerPosition();
        BattleMainCameraController.Instance.ResetPosition();
        BigBattleMultiPlayManager.Instance.ChageStageReady();
        Stage.ChangeNpcAIActive(false);
        Stage.AppearNpc(Stage.CurrWaveNumber);
        if (EnemyInformationUIManager.Validation()) EnemyInformationUIManager.Instance.InactiveEnemyInformationUI(null);
        if (!IsReturning && IsChangingField) yield return FieldChangeProductionManager.Instance.PlayProductionTask().OrFail();
        // BossHasAppeared outlasts the change to BATTLE below, since ChangeBigBattleStatus keeps
        // that phase: the code stays -1416 instead of going back to -1413.
        if (!IsReturning && IsChangingField)
            yield return Stage.BossAppearDirection(
                Stage.currentBattleFieldIndex, () => phase = RaidPhase.BossAppears, () => phase = RaidPhase.BossHasAppeared).OrFail();
        // The raid may have ended, or the link dropped, behind the curtain.
        var goesOn = bigBattleStatus == BigBattleStatus.BATTLEFIELD_TRANSITION;
        if (goesOn)
        {
            WakeEnemies();
            Stage.PlayBattleFieldBGM(Stage.currentBattleFieldIndex);
        }

        DoEvent(BattlefieldTransitionFadeInBeginningEvent);
        // Input and picture come back even when the raid was decided meanwhile, or the player
        // would be left with a dark, blocked screen.
        ChangeInputBlockState(false);
        Stage.OnChangeBattleField();
        yield return CommonUI.PlayFadeInAsync(FadeTime);

        // Asked a second time because the fade takes several frames. A WIN or LOSE reached during
        // it would otherwise be overwritten with BATTLE.
        if (bigBattleStatus != BigBattleStatus.BATTLEFIELD_TRANSITION) yield break;
        Stage.ChangeNpcAIActive(true);
        DoEvent(BattlefieldTransitionFadeInEndEvent);
        ChangeBigBattleStatus(BigBattleStatus.BATTLE);
        DoEvent(BattleStartEvent);
    }

    /// <summary>
    /// Works on the current wave, so a move calls it only after the next field is built.
    /// </summary>
    private void WakeEnemies()
    {
        CheckEncounterEnemyWave(Stage.CurrWaveNumber);
        Stage.SetupLivingEnemy();
    }
}
