/*
 * Ties the limit-break screen to its controller: Setup casts the general parameter to the
 * limit-break kind, so another kind fails there, and the return button and the release are passed
 * on in the same way.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitLimitBreakMaterialConfirmScreenParameter : UnitBuildupScreenParameterBase
{
    public UserUnitData userUnitData { get; set; } = null!;
}

/// <summary>Raises a unit's limit-break level by one, for soul and materials.</summary>
public sealed class UnitLimitBreakMaterialConfirmScreen : UnitBuildupScreenBase
{
    [Authored] private UnitLimitBreakMaterialConfirmScreenController ScreenCtrl { get; set; } = null!;

    public override void OnClickReturnButton() => ScreenCtrl.OnClickGoBackButton();

    protected override Task? Setup(UnitBuildupScreenParameterBase parameter) =>
        ScreenCtrl.SetupAsync((UnitLimitBreakMaterialConfirmScreenParameter)parameter);

    protected override void Release() => ScreenCtrl.Release();
}
