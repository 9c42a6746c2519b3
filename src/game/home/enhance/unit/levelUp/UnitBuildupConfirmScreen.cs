namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitBuildupConfirmScreenParameter : UnitBuildupScreenParameterBase
{
    public UserUnitData selectUserUnit { get; set; } = null!;

    /// <summary>Set by a level-up, until the screen itself has announced the highest level. Nobody reads it at present.</summary>
    public bool isCheckLevelMax { get; set; }
}

/// <summary>Raises a unit's level for soul.</summary>
public sealed class UnitBuildupConfirmScreen : UnitBuildupScreenBase
{
    [Authored] private UnitBuildupConfirmScreenController ScreenCtrl { get; set; } = null!;

    public override void OnClickReturnButton() => ScreenCtrl.OnClickGoBackButton();

    protected override Task? Setup(UnitBuildupScreenParameterBase parameter)
    {
        ScreenCtrl.Setup(this, (UnitBuildupConfirmScreenParameter)parameter);
        return null;
    }

    protected override void Release() => ScreenCtrl.Release();
}
