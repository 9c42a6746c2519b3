/*
 * Looks up the unit and the weapon fixed for one training stage, shows them with the area's banner
 * and the stage's advice, and starts the solo battle on request. Activation fills the displays and
 * keeps the stage's row, from which the start button later takes the id. Deactivation drops the
 * row and releases the displays. The return button and the back key share one way to the stage
 * selection.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>Shows the unit and the weapon that a training prescribes, and starts it. It needs no room.</summary>
public sealed class BigBattleTrainingDeckScreen : MyroomScreenBase, IReturningScreen
{
    private MasterBigBattleStageData? stageData;

    [Authored] private RaidBackdrop Backdrop { get; set; } = null!;
    [Authored] private BigBattleAreaStatusDisplay AreaStatusDisplay { get; set; } = null!;
    [Authored] private UnitStatusDisplay UnitDisplay { get; set; } = null!;
    [Authored] private WeaponStatusDisplay WeaponDisplay { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // A null parameter or one of another type throws here, before any display is filled.
        var stageId = ((BigBattleDeckScreenParameter)parameter!).stageId;
        var prescribed = MasterData.GetBigBattlePlayerUnitSettingDataFromStageId(stageId)!;
        stageData = MasterData.BigBattleStage[stageId];
        AreaStatusDisplay.Setup(stageId, isRandom: false);
        UnitDisplay.Setup(MasterData.Unit[prescribed.unit_id]);
        WeaponDisplay.Setup(MasterData.Weapon[prescribed.weapon_id]);
        ExplanationLabel.Text = MasterData.BigBattleStageAdvice[stageData.big_battle_stage_advice_id].explanation;
        return base.OnScreenActive(parameter)!.ContinueWith(Backdrop.LoadAsync);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        // The start button does nothing without the row, so a click that comes after the screen
        // has closed starts no battle.
        stageData = null;
        Backdrop.Release();
        AreaStatusDisplay.Release();
        UnitDisplay.Release();
        WeaponDisplay.Release();
        return base.OnScreenInactive(parameter);
    }

    [Callable]
    public void OnClickBattleStartButton()
    {
        if (stageData is not null) StartRoutine(StartBattle(stageData.big_battle_stage_id));
    }

    /// <summary>Unlike after the choice of a deck, the menu comes in with its animation.</summary>
    [Callable]
    public void OnClickReturnButton() =>
        NavigationHelper.GoToScreenWithCleanCache<BigBattleMenuTopScreen>(new BigBattleMenuTopScreenParameter
        {
            screenInitState = BigBattleMenuConst.ScreenState.STAGE_SELECT,
            isEnableFade = true,
            isEnableTips = false,
            isPlayStory = false,
        });

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }

    private static IEnumerator StartBattle(int stageId)
    {
        // The block is held across the yield and disposed when the routine ends, so the button
        // cannot be pressed again while the call runs.
        using var block = CommonUI.BlockInput();
        yield return SoloRaidStart.SingleBattleStartApi(stageId, started: () =>
        {
            // Cleared in the started callback and not before the call, so a start that is not
            // reported leaves both collections as they were.
            UserData.BigBattleAreaList.Clear();
            UserData.BigBattleStageDict.Clear();
        });
    }
}
