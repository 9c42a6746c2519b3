/*
 * Gives the running battle its guide windows, the means to halt and resume play, the record of
 * enemies met and the dialog for an unexpected error. The guide windows have to be created before
 * they are opened; opening one pauses the battle and closing it resumes. Both kinds of guide share
 * the one hold in guideStop, so a pause is taken and given back once. Maintenance and the error
 * dialog are different: they close the room, and the battle doesn't resume from them.
 */
namespace ONYR.UI.Scenes.BigBattle;

// What the running battle asks of the director: guides, pauses, the list of enemies met, and the dialog of last resort.
public sealed partial class BigBattleManager
{
    private const int AboveFader = 5;

    /// <summary>
    /// Holds each enemy id once, in the order of first meeting.
    /// </summary>
    private readonly List<int> encounterEnemyIdList = [];
    private WindowParameter? guidePopUpWindowParam, tutorialGuidePopUpWindowParam;
    private CommonWindow? errorWindow;
    private bool isTellingError;

    /// <summary>Held while a guide holds the battle.</summary>
    private IDisposable? guideStop;

    public BigBattleGuidePopUpWindow? GuidePopUpWindow { get; private set; }
    public BigBattleTutorialGuidePopUpWindow? TutorialGuidePopUpWindow { get; private set; }

    /// <summary>
    /// While the field changes, guides aren't opened, and closing one leaves the pause in place.
    /// </summary>
    private bool IsChangingField => bigBattleStatus == BigBattleStatus.BATTLEFIELD_TRANSITION;

    public void CreateGuidePopup() => StartRoutine(new Task(CreateGuideWindow()).ContinueWith(CreateTutorialGuideWindow));

    /// <summary>
    /// Null means that the window is already there and nothing has to be made.
    /// </summary>
    public IEnumerator? CreateGuideWindow() =>
        GuidePopUpWindow.Exists() ? null : BigBattleGuidePopUpWindow.Create(WindowRoot, made => GuidePopUpWindow = made);

    public IEnumerator? CreateTutorialGuideWindow() => TutorialGuidePopUpWindow.Exists() ? null
        : BigBattleTutorialGuidePopUpWindow.TutorialCreate(WindowRoot, made => TutorialGuidePopUpWindow = made);

    public void OpenGuidPopUpForEvent(int eventId)
    {
        // The event is dropped before its id is stored. If guide 3 was the last and event 5 comes
        // during a transition, OpenGuidPopUp later shows 3 again.
        if (IsChangingField) return;
        guidePopUpWindowParam = new WindowParameter { id = eventId };
        OpenGuidPopUp();
    }

    /// <summary>Shows the latest guide again, if there has been one.</summary>
    public void OpenGuidPopUp()
    {
        if (IsChangingField || IsDecided || guidePopUpWindowParam is null) return;
        OnClickMenuClose();
        PauseForGuide();
        NavigationHelper.GoToWindow(GuidePopUpWindow, guidePopUpWindowParam);
    }

    public void CloseGuidPopUp()
    {
        // In a transition only the window closes. The hold stays until ResumeAfterGuide is called
        // again, as it is at a wave's start.
        if (!IsChangingField) ResumeAfterGuide();
        NavigationHelper.CloseWindow(GuidePopUpWindow, guidePopUpWindowParam);
    }

    public IEnumerator OpenTutoriauGuidPopUp()
    {
        OnClickMenuClose();
        if (GuidePopUpWindow.Exists() && GuidePopUpWindow.IsActive) GuidePopUpWindow.OnClickCloseButton();
        // Blocks input before the effect starts, so the player can't act while it plays.
        BattleCommonUI.InputBlock.SetActive(true);
        yield return BigBattleContinueManager.Instance.TutorialStartEffect();
        // The raid may be decided during the effect; then a guide must neither pause the battle
        // nor cover its end.
        if (IsDecided) yield break;
        PauseForGuide();
        tutorialGuidePopUpWindowParam = new WindowParameter();
        NavigationHelper.GoToWindow(TutorialGuidePopUpWindow, tutorialGuidePopUpWindowParam);
    }

    public void CloseTutorialGuidPopUp()
    {
        ResumeAfterGuide();
        // ResumeAfterGuide doesn't touch the AI, so enemies and NPCs are set going separately.
        ChangeActiveAI(isStop: false, isEnemy: true, isNpc: true);
        BigBattleContinueManager.Instance.FinishEffectTutorial();
        NavigationHelper.CloseWindow(TutorialGuidePopUpWindow, tutorialGuidePopUpWindowParam);
    }

    private void PauseForGuide()
    {
        StopGesture();
        BattleStatusUIManager.Instance.StopSkillGaute();
        // A second guide opened over the first keeps the existing hold. Taking another would lose
        // the first one, and a single Dispose could no longer release the clock.
        guideStop ??= BattleClock.StartStopTime();
    }

    /// <summary>Each wave's start asks for this, whether or not there is a guide to close.</summary>
    private void ResumeAfterGuide()
    {
        // Without a hold there is nothing to undo, and going on would unfreeze gestures that
        // something else has frozen.
        if (guideStop is null) return;
        BattleStatusUIManager.Instance.UpdateRevivalSkillGaute();
        StartGesture();
        guideStop.Dispose();
        guideStop = null;
    }

    /// <summary>For good: the fight is over.</summary>
    private static void StopClock()
    {
        if (BattleTimeManager.Validation()) BattleClock.IsValid = false;
    }

    /// <summary>All callers mean both kinds at present.</summary>
    public void ChangeActiveAI(bool isStop, bool isEnemy, bool isNpc)
    {
        // The flag is turned round: isStop true makes the AI inactive.
        if (isEnemy) Stage.ChangeEnemyAIActive(!isStop);
        if (isNpc) Stage.ChangeNpcAIActive(!isStop);
    }

    public void StopGesture()
    {
        if (!StageManager.Validation()) return;
        // The flag alone doesn't end what is under way, so the character is halted and a pan or
        // long press is completed as well.
        Stage.GestureController.FreezeFlag = true;
        if (Stage.UserPlayerChara.Exists()) Stage.UserPlayerChara.MoveStop();
        if (!TomoeController.Validation()) return;
        TomoeController.Instance.OnPanCompleted(null);
        TomoeController.Instance.OnLongPressCompleted(null);
    }

    public void StartGesture()
    {
        if (StageManager.Validation()) Stage.GestureController.FreezeFlag = false;
    }

    public void StopBattleProcessForMaintenance()
    {
        if (BattleCommonUI.Validation()) BattleCommonUI.InputBlock.SetActive(true);
        StopGesture();
        ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
        if (BattleStatusUIManager.Validation()) BattleStatusUIManager.Instance.StopSkillGaute();
        // Not a hold like guideStop, which closing a guide would release: the battle must not run
        // on behind the notice.
        StopClock();
        var sound = OnyrSound.Instance;
        sound.StopAllSE();
        sound.StopAllBattleVoice();
        sound.StopBGM();
        sound.StopJingle();
        // Nothing may lead the player on while the notice is up, and a host that does nothing must not hold the others.
        StopRoutine(winning);
        CloseRoom();
    }

    /// <summary>Notes the enemies of a wave's mission for the dictionary.</summary>
    public void CheckEncounterEnemyWave(int waveNumber)
    {
        // A wave without a mission, or whose mission has no current condition, adds nothing.
        if (!MissionManager.Instance.BattleMissionDataDic.TryGetValue(waveNumber, out var mission)) return;
        if (mission.CurrentCondition is not { } condition) return;
        // An enemy may be in both lists of groups; the check for known ids still enters it once.
        CheckEncounterEnemyGroupId(condition.displayGroupIds);
        CheckEncounterEnemyGroupId(condition.groupIds);
    }

    public void CheckEncounterEnemyGroupId(IEnumerable<int> groupIds)
    {
        // Objects that aren't enemies are passed over. Groups with enemies 7, 7 and 9 add 7 and 9.
        foreach (var member in groupIds.SelectMany(Stage.GetGroupObjectList))
            if (member.ObjectController is BattleEnemyController enemy && !encounterEnemyIdList.Contains(enemy.EnemyParameter.EnemyId))
                encounterEnemyIdList.Add(enemy.EnemyParameter.EnemyId);
    }

    /// <summary>Tells that the raid can't go on, and leads home.</summary>
    public void CreateBattleErrorPopup()
    {
        // Several failures may report the same breakdown; only the first opens the dialog.
        if (isTellingError) return;
        isTellingError = true;
        StartRoutine(TellError());
    }

    public IEnumerator? CreateErrorWindow() => errorWindow.Exists() ? null
        : CommonWindow.Create(WindowRoot, WindowRoot.Layer, OnyrPanelDepth.SystemWindow, AboveFader, made => errorWindow = made);

    private IEnumerator TellError()
    {
        // The failure is this player's alone, so the room isn't told of a loss. A raid already
        // decided keeps its status.
        if (!IsDecided) ChangeBigBattleStatus(BigBattleStatus.LOSE, isSynchro: false);
        CloseRoom();
        WindowRoot.SetActive(true);
        // Scene change, loading window and running fade must be over before the fade-in, or they
        // would cover the dialog or cut across it.
        yield return NavigationHelper.WaitSceneTransition();
        yield return LoadingWindow.Instance!.CloseAsync();
        yield return CommonUI.WaitFadeProcess();
        yield return CommonUI.PlayFadeInAsync(FadeTime);
        // The player has to be able to press the button that the routine waits for below.
        CommonUI.DisableInputBlock();
        yield return Wait.For(CreateErrorWindow());
        errorWindow!.InitUIOK("", "予期せぬエラーが発生しました。");
        yield return NavigationHelper.GoToWindowAsync(errorWindow);
        yield return errorWindow.GetButtonAction(null);
        yield return NavigationHelper.GoBackWindowAsync();
        GoToMenu(TipsDisplayCategory.NORMAL);
    }
}
