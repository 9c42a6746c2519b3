/*
 * Carries the question before a limit break from the caller to the window. The controller's Setup
 * gives Ask the soul owned, the soul needed and the callback, then compares the unit with its
 * state afterwards and lists the materials. The button answers through Agree, and Release lets go
 * of the comparison and the list.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitLimitBreakConfirmWindowParameter : WindowParameterBase
{
    public UserUnitData beforeLimitBreakUnit = null!, afterLimitBreakUnit = null!;
    public MasterUnitLimitBreakItemData[] needItems = [];
    /// <summary>
    /// Its Status must be set, since Setup reads the owned soul from it.
    /// </summary>
    public Player ownerData = null!;
    public int needSoul;
    public Action? onClickLimitBreakButton;
}

public sealed class UnitLimitBreakConfirmWindow : UnitConfirmWindow<UnitLimitBreakConfirmWindowParameter>;

/// <summary>Asks before a unit's limit is broken.</summary>
public sealed class UnitLimitBreakConfirmWindowController : UnitConfirmWindowController<UnitLimitBreakConfirmWindowParameter>
{
    [Authored] private UnitStatusComparisonDisplay StatusComparisonDisplay { get; set; } = null!;
    [Authored] private UnitMaterialList Materials { get; set; } = null!;

    [Callable] public void OnClickLimitBreakButton() => Agree();

    public override void Setup(UnitLimitBreakConfirmWindowParameter windowParam)
    {
        Ask(windowParam.beforeLimitBreakUnit, windowParam.ownerData.Status!.soul, windowParam.needSoul,
            windowParam.onClickLimitBreakButton);
        StatusComparisonDisplay.Setup(windowParam.beforeLimitBreakUnit, windowParam.ownerData, isMainEquip: true);
        StatusComparisonDisplay.SetCompareUnitStatus(windowParam.afterLimitBreakUnit);
        Materials.Show(windowParam.needItems.Select(item => (item.material_item_id, item.amount)));
    }

    public override void Release()
    {
        StatusComparisonDisplay.Release();
        Materials.Release();
    }
}
