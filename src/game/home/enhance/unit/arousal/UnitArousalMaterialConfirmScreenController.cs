/*
 * Runs the screen on which a unit takes its next form. SetupAsync builds the operation, hands it
 * to Begin and shows either the comparison or, at the last form, the plain status. The inherited
 * decision button opens the window described by CreateQuestion; a yes comes back through
 * OnClickExecuteArousalButton, which waits for that window to close and then executes. After a
 * success Announce keeps the released story's id in the screen parameter, and
 * OpenUnitStoryReleaseConfirmWindow shows it when the screen is framed in again.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Shows a unit's next form, and what is needed for it.</summary>
public sealed class UnitArousalMaterialConfirmScreenController : UnitEnhancementController<UnitArousal, UnitArousalConfirmWindow>
{
    private UnitArousalMaterialConfirmScreenParameter screenParam = new();

    [Authored] private UnitArousalStatusDisplay ArousalStatusDisplay { get; set; } = null!;

    /// <summary>Takes the comparison's place for a unit that has no further form.</summary>
    [Authored] private UnitStatusDisplay AfterArousalStatusDisplay { get; set; } = null!;
    [Authored] private UnitMaterialList Materials { get; set; } = null!;

    /// <summary>Shown while the unit's level is too low.</summary>
    [Authored] private SceneObject LevelHintObj { get; set; } = null!;

    protected override ScreenType Mode => ScreenType.UNIT_AROUSAL_BASE_SELECT;
    protected override UnitBuildupProductionScreenType ProductionType => UnitBuildupProductionScreenType.AROUSAL;

    private int BaseUnitId => MasterData.Unit[Operation.Unit.unit_id].base_unit_id;

    public Task SetupAsync(UnitArousalMaterialConfirmScreenParameter screenParam)
    {
        // Begin must come first, because it sets the Operation that the lines below read. The base
        // class keeps the same parameter object and passes it to the production as the way back,
        // so an id written by Announce is still in it on return.
        Begin(new(screenParam.arousalUnitData), this.screenParam = screenParam);
        (ArousalStatusDisplay.IsActive, AfterArousalStatusDisplay.IsActive) = (Operation.HasNextStep, !Operation.HasNextStep);
        if (Operation.HasNextStep) ArousalStatusDisplay.Setup(Operation.Unit, Operation.NextForm, isNextArousalUnit: true, Player);
        else AfterArousalStatusDisplay.Setup(Operation.Unit, Player);
        Materials.Show(Operation.Items.Select(item => (item.material_item_id, item.amount)));
        LevelHintObj.SetActive(!Operation.IsAllowed);
        return Task.Empty();
    }

    public void OpenUnitStoryReleaseConfirmWindow()
    {
        if (screenParam.releaseUnitStoryId <= 0) return;
        NavigationHelper.GoToWindow<UnitStoryReleaseWindow>(
            new UnitStoryReleaseWindowParameter { baseUnitId = BaseUnitId, releaseStoryId = screenParam.releaseUnitStoryId });
        // Cleared so that a later frame-in with the same parameter does not open the window again.
        screenParam.releaseUnitStoryId = 0;
    }

    /// <summary>Leads to the unit's page. A story that has just opened has been announced by then, and its id is 0 again.</summary>
    [Callable]
    public void OnClickWatchStory() =>
        UnitStoryReleaseWindow.GoToStory(BaseUnitId, screenParam.releaseUnitStoryId, isPushHistory: true);

    public void OnClickExecuteArousalButton() => Agreed(ExecuteUnitArousalAsync);

    public Task ExecuteUnitArousalAsync() => Execute();

    public override void Release()
    {
        ArousalStatusDisplay.Release();
        AfterArousalStatusDisplay.Release();
        Materials.Release();
    }

    protected override WindowParameterBase CreateQuestion() => new UnitArousalConfirmWindowParameter
    {
        ownerPlayer = Player,
        arousalUserUnitData = Operation.Unit,
        nextMasterUnitData = Operation.NextForm,
        possessionSoul = Player.Status!.soul,
        arousalNeedSoul = Operation.Cost.Soul,
        arousalItems = Operation.Items,
        onClickExecuteArousalButton = OnClickExecuteArousalButton,
    };

    /// <summary>
    /// Only a list of exactly one story yields an id: [7] gives 7, while an empty list or [7, 8]
    /// gives 0, and then no window opens.
    /// </summary>
    protected override void Announce(UnitBuildupProductionScreenParameter production) =>
        (screenParam.releaseUnitStoryId, production.disableBackKey) = (Operation.ReleasedStories is [var story] ? story : 0, false);
}
