/*
 * Prepares a limit break for the chosen unit and has it carried out once it is confirmed.
 * SetupAsync hands a new operation to Begin, and the comparison, the material list and the
 * question are filled from it. The window gets OnClickLimitBreakButton as its callback, and that
 * passes Execute to Agreed.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Shows a unit's values at its next limit-break level, and what is needed for it.</summary>
public sealed class UnitLimitBreakMaterialConfirmScreenController : UnitEnhancementController<UnitLimitBreak, UnitLimitBreakConfirmWindow>
{
    [Authored] private UnitStatusComparisonDisplay StatusComparisonDisplay { get; set; } = null!;
    [Authored] private UnitMaterialList Materials { get; set; } = null!;

    protected override ScreenType Mode => ScreenType.UNIT_LIMIT_BREAK_BASE_SELECT;
    protected override UnitBuildupProductionScreenType ProductionType => UnitBuildupProductionScreenType.LIMIT_BREAK;

    public Task SetupAsync(UnitLimitBreakMaterialConfirmScreenParameter screenParam)
    {
        // This comes first, because the lines below read Operation.
        Begin(new(screenParam.userUnitData), screenParam);
        StatusComparisonDisplay.Setup(Operation.Unit, Player, isMainEquip: true);
        // At the highest limit-break level After is a copy without a change and Items is empty, so
        // nothing differs and nothing is listed.
        StatusComparisonDisplay.SetCompareUnitStatus(Operation.After);
        Materials.Show(Operation.Items.Select(item => (item.material_item_id, item.amount)));
        return Task.Empty();
    }

    public void OnClickLimitBreakButton() => Agreed(Execute);

    public override void Release()
    {
        StatusComparisonDisplay.Release();
        Materials.Release();
    }

    protected override WindowParameterBase CreateQuestion() => new UnitLimitBreakConfirmWindowParameter
    {
        beforeLimitBreakUnit = Operation.Unit,
        afterLimitBreakUnit = Operation.After,
        needItems = Operation.Items,
        needSoul = Operation.Cost.Soul,
        ownerData = Player,
        onClickLimitBreakButton = OnClickLimitBreakButton,
    };
}
