/*
 * Fills the unit list and keeps track of the chosen unit. SetupAsync stores the screen and its
 * parameter, applies the first selection and then sets up the pager, whose icons call back into
 * OnSetupIconState for tinting and OnClickUnitIcon for choosing. Select keeps the field, IsSelect
 * and the parameter's id in step. OnClickDecisionButton opens the screen for the current mode and
 * hands over this screen's parameter, so that the way back restores the same list and unit.
 */
using static ONYR.UI.Common.Base.ScreenParameterBase;

namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Tints each unit by whether its next step could be taken now, shows the chosen one, and leads on to its enhancement.</summary>
public sealed class UnitBuildupBaseSelectScreenController : ComponentBase
{
    private UnitBuildupBaseSelectScreen screen = null!;
    /// <summary>
    /// Shared with the next screen as its way back, so what is written here outlives the visit. The
    /// enhancement screen may set selectUserUnitId to 0 in it when the unit has no further step.
    /// </summary>
    private UnitBuildupBaseSelectScreenParameter screenParam = new();
    private UserUnitData? selectUserUnit;

    [Authored] private SoulDisplay SoulDisplay { get; set; } = null!;
    [Authored] private Button DecisionButton { get; set; } = null!;
    [Authored] public UnitStatusDisplay StatusDisplay { get; private set; } = null!;
    [Authored] public UnitListPagerController PagerCtrl { get; private set; } = null!;

    /// <summary>Shown while a unit is chosen, and while none is.</summary>
    [Authored] private SceneObject[] StatusObjArray { get; set; } = [];
    [Authored] private SceneObject[] UnselectedObjArray { get; set; } = [];

    public bool IsSelect { get; set; }

    private ScreenType Mode => screenParam.screenType;

    public static void SetObjListDisplayState(SceneObject?[]? objects, bool isActive)
    {
        foreach (var each in objects ?? []) each.SetShown(isActive);
    }

    public Task SetupAsync(UnitBuildupBaseSelectScreen screen, UnitBuildupBaseSelectScreenParameter screenParam)
    {
        var player = UserData.Player;
        (this.screen, this.screenParam) = (screen, screenParam);
        // An arousal costs soul too, but only its own screen tells how much there is.
        SoulDisplay.SetDisplayState(Mode is ScreenType.UNIT_BUILDUP_BASE_SELECT or ScreenType.UNIT_LIMIT_BREAK_BASE_SELECT);
        SoulDisplay.Setup(player);
        DecisionButton.SceneObject.SetActive(Mode != ScreenType.UNIT_LIST);
        // Runs before the pager is set up: when the lookup gives null, Select writes 0 to the
        // parameter's id, and the pager then receives that 0.
        Select(player.GetUnitData(screenParam.selectUserUnitId));
        (PagerCtrl.OnClickIcon, PagerCtrl.OnFillIcon) = (OnClickUnitIcon, icon => OnSetupIconState(icon, icon.UserId));
        PagerCtrl.Setup(player.UnitDataList!, player, screenParam.selectUserUnitId, displayPageNum: 1);
        return Task.Empty();
    }

    public void OnSetupIconState(UnitIconExtension? icon, int userUnitId)
    {
        if (!icon.Exists()) return;
        var step = UserData.Player.GetUnitData(userUnitId) is { } unit ? UnitEnhancement.NextStep(Mode, unit) : null;
        // A null step counts as true for both questions, so an icon without an enhancement to
        // judge is tinted like one that could start.
        icon.ShowAvailability(Enhancement.Availability(step?.HasNextStep ?? true, step?.CanStart() ?? true));
    }

    public void OnClickUnitIcon(UnitIconExtension icon)
    {
        // A click on the unit already chosen does nothing; it does not clear the choice.
        if (icon.Record != selectUserUnit) Select(icon.Record);
    }

    [Callable]
    public void OnClickDecisionButton()
    {
        if (selectUserUnit is not { } unit) return;
        // For the way back.
        (screenParam.isLoadBgTexture, screenParam.isEnableFade, screenParam.isEnableTips) = (false, false, false);
        screenParam.transitionType = ScreenTransitionType.BACK;
        // UNIT_LIST has no case, as SetupAsync hides the decision button in that mode.
        switch (Mode)
        {
            case ScreenType.UNIT_BUILDUP_BASE_SELECT:
                GoTo<UnitBuildupConfirmScreen>(new UnitBuildupConfirmScreenParameter { selectUserUnit = unit });
                break;
            case ScreenType.UNIT_AROUSAL_BASE_SELECT:
                GoTo<UnitArousalMaterialConfirmScreen>(new UnitArousalMaterialConfirmScreenParameter { arousalUnitData = unit });
                break;
            case ScreenType.UNIT_LIMIT_BREAK_BASE_SELECT:
                GoTo<UnitLimitBreakMaterialConfirmScreen>(new UnitLimitBreakMaterialConfirmScreenParameter { userUnitData = unit });
                break;
        }
    }

    [Callable]
    public void OnClickGoBackButton()
    {
        if (!screenParam.TryGoBack()) EnhanceDoors.GoToUnitTop();
    }

    /// <summary>
    /// Leaves the parameter's selectUserUnitId alone, so the choice can be restored when the list
    /// opens again.
    /// </summary>
    public void Release()
    {
        (selectUserUnit, IsSelect) = (null, false);
        StatusDisplay.Release();
        PagerCtrl.Release();
    }

    /// <summary>
    /// Links the next screen back to this one. The parameter still holds the chosen unit's id, so
    /// TryGoBack there reopens the list with that unit selected.
    /// </summary>
    private void GoTo<TScreen>(UnitBuildupScreenParameterBase next) where TScreen : NavigationScreen
    {
        (next.goBackScreenType, next.goBackScreenParam) = (screen.GetType(), screenParam);
        (next.transitionType, next.isEnableTips) = (ScreenTransitionType.FORWARD, false);
        NavigationHelper.GoToScreen<TScreen>(next);
    }

    /// <summary>
    /// Null clears the choice: the id becomes 0, the unselected objects appear and the button is
    /// disabled. StatusDisplay then keeps its old content, because its Setup runs only for a unit.
    /// </summary>
    private void Select(UserUnitData? unit)
    {
        (selectUserUnit, IsSelect, screenParam.selectUserUnitId) = (unit, unit is not null, unit?.user_unit_id ?? 0);
        SetObjListDisplayState(StatusObjArray, IsSelect);
        SetObjListDisplayState(UnselectedObjArray, !IsSelect);
        DecisionButton.SetEnableEx(IsSelect);
        if (IsSelect) StatusDisplay.Setup(unit, UserData.Player);
    }
}
