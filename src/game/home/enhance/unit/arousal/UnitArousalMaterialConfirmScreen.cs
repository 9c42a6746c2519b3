namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitArousalMaterialConfirmScreenParameter : UnitBuildupScreenParameterBase
{
    public UserUnitData arousalUnitData { get; set; } = null!;

    /// <summary>The story that the last arousal opened, until it has been announced.</summary>
    public long releaseUnitStoryId { get; set; }
}

/// <summary>Turns a unit at its highest level into its next form.</summary>
public sealed class UnitArousalMaterialConfirmScreen : UnitBuildupScreenBase
{
    [Authored] private UnitArousalMaterialConfirmScreenController ScreenCtrl { get; set; } = null!;

    public override void OnClickReturnButton() => ScreenCtrl.OnClickGoBackButton();

    protected override Task? Setup(UnitBuildupScreenParameterBase parameter) =>
        ScreenCtrl.SetupAsync((UnitArousalMaterialConfirmScreenParameter)parameter);

    protected override void Release() => ScreenCtrl.Release();

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        ScreenCtrl.OpenUnitStoryReleaseConfirmWindow();
        return base.OnScreenFrameInEnd(parameter);
    }
}
