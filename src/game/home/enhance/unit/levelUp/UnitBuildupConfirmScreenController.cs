/*
 * Drives the level-up screen, with the counter as the source of the target level. Setup begins the
 * operation, hooks UpdateLevelDisplay to the counter and then sets its range; each reported change
 * writes Operation.Level and refreshes the comparison and the cost. The inherited decision button
 * asks through CreateQuestion, and a yes returns by OnClickBuildupStartButton to the shared
 * Execute. Announce then prepares the windows that follow the production.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Chooses a unit's level with a counter, with its cost and its values in view.</summary>
public sealed partial class UnitBuildupConfirmScreenController : UnitEnhancementController<UnitLevelUp, UnitBuildupConfirmWindow>
{
    private UnitBuildupConfirmScreen screen = null!;
    /// <summary>
    /// The same object that the base class keeps under its own type; this field gives access to
    /// isCheckLevelMax.
    /// </summary>
    private UnitBuildupConfirmScreenParameter screenParam = new();

    [Authored] private UnitStatusComparisonDisplay StatusComparisonDisplay { get; set; } = null!;
    [Authored] private WeaponCounterController Counter { get; set; } = null!;

    protected override ScreenType Mode => ScreenType.UNIT_BUILDUP_BASE_SELECT;
    protected override UnitBuildupProductionScreenType ProductionType => UnitBuildupProductionScreenType.BUILDUP;

    private UserUnitData Unit => Operation.Unit;

    public void Setup(UnitBuildupConfirmScreen screen, UnitBuildupConfirmScreenParameter screenParam)
    {
        (this.screen, this.screenParam) = (screen, screenParam);
        Begin(new(screenParam.selectUserUnit), screenParam);
        StatusComparisonDisplay.Setup(Unit, Player, isMainEquip: true);
        // Assigned before SetCounterRange, so that a change reported while the range is being set
        // already reaches the display.
        Counter.OnUpdateCounter = level =>
        {
            UpdateLevelDisplay(level);
            return true;
        };
        // Upper end of the counter. The affordable level is sought up to it, with each candidate
        // priced from the unit's current level: at level 10, candidate 15 costs the way from 10 to
        // 15, not just the last step.
        var most = EnhancementRules.MaxLevelOf(Unit);
        Counter.SetCounterRange(Operation.Level, most,
            Enhancement.HighestAffordable(Unit.level, most, level => new(Soul: GetBuildupSoul(Unit.level, level))));
    }

    public int GetBuildupSoul(int beforeLevel, int nextLevel) => Prices.UnitBuildup(Unit.unit_id, beforeLevel, nextLevel).Soul;

    public void UpdateLevelDisplay(int level)
    {
        // Must precede the two calls below, which show the operation's result and cost for the new
        // level.
        Operation.Level = level;
        StatusComparisonDisplay.SetCompareUnitStatus(Operation.After);
        ShowCost();
    }

    [Callable] public void OnClickMaxButton() => Counter.OnClickMax();

    [Callable] public void OnClickClearButton() => Counter.OnClickClear();

    public void OnClickBuildupStartButton() => Agreed(ExecuteUnitBuildupTask);

    public Task ExecuteUnitBuildupTask() => Execute();

    public override void Release() => StatusComparisonDisplay.Release();

    protected override WindowParameterBase CreateQuestion() => new UnitBuildupConfirmWindowParameter
    {
        buildupUserUnit = Operation.After,
        beforeLevel = Unit.level,
        afterLevel = Operation.Level,
        possessionSoul = Player.Status!.soul,
        needSoul = Operation.Cost.Soul,
        onClickBuildupStartButton = OnClickBuildupStartButton,
    };

    protected override void Announce(UnitBuildupProductionScreenParameter production)
    {
        // Execute has just set isEnableFade to false for the way back; Announce runs after that,
        // so the value set here is the one that stays.
        screenParam.isCheckLevelMax = screenParam.isEnableFade = true;
        if (EnhancementRules.CanArouse(Unit)) production.levelMaxAnnounceWindowParam = LevelMaxAnnouncement();
        // Of several released stories only the first is announced; an empty list leaves the window
        // parameter unset.
        if (Operation.ReleasedStories is [var first, ..])
            production.storyReleaseWindowParam =
                new() { baseUnitId = MasterData.Unit[Unit.unit_id].base_unit_id, releaseStoryId = first, isPushScreenHistory = false };
    }

    private UnitBuildupLevelMaxAnnounceWindowParameter LevelMaxAnnouncement() =>
        new() { userUnitData = Unit, goBackScreen = screen, goBackScreenParam = screenParam, disableBackKey = false };
}
