/*
 * Hosts the list from which a unit is picked for an enhancement or just viewed. The parameter's
 * screenType selects the mode, which decides the title and the tutorial here and the behaviour of
 * the controller. OnScreenActive settles the parameter first; the base class then loads what is
 * needed and calls Setup, which passes it on.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitBuildupBaseSelectScreenParameter : UnitBuildupScreenParameterBase
{
    /// <summary>0 for none.</summary>
    public int selectUserUnitId { get; set; }

    /// <summary>What the unit is chosen for.</summary>
    public ScreenType screenType { get; set; } = ScreenType.UNIT_BUILDUP_BASE_SELECT;
}

/// <summary>The list of the player's units: for each of the three enhancements, and by itself.</summary>
public sealed class UnitBuildupBaseSelectScreen : UnitBuildupScreenBase
{
    [Authored] private UnitBuildupBaseSelectScreenController ScreenCtrl { get; set; } = null!;

    public override void OnClickReturnButton() => ScreenCtrl.OnClickGoBackButton();

    /// <summary>
    /// A null parameter, one of another type and the plain list mode all give the default category.
    /// </summary>
    public override TutorialConst.ScreenTutorialCategory GetScreenTutorial(ScreenParameter? parameter) =>
        (parameter as UnitBuildupBaseSelectScreenParameter)?.screenType switch
        {
            ScreenType.UNIT_BUILDUP_BASE_SELECT => TutorialConst.ScreenTutorialCategory.UNIT_BUILDUP,
            ScreenType.UNIT_AROUSAL_BASE_SELECT => TutorialConst.ScreenTutorialCategory.UNIT_AROUSAL,
            ScreenType.UNIT_LIMIT_BREAK_BASE_SELECT => TutorialConst.ScreenTutorialCategory.UNIT_LIMIT_BREAK,
            _ => default,
        };

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // The cast gives null for a missing parameter or one of another type. The new one then
        // starts in level-up mode with no unit chosen, and loads the background.
        var own = UserData.GetUseScreenParameter(parameter, isUpdateCache: false) as UnitBuildupBaseSelectScreenParameter
            ?? new() { isLoadBgTexture = true };
        ScreenTitleSetter = ResourceSetting.Text.GetScreenTitleNameText(own.screenType);
        return base.OnScreenActive(own);
    }

    protected override Task? Setup(UnitBuildupScreenParameterBase parameter) =>
        ScreenCtrl.SetupAsync(this, (UnitBuildupBaseSelectScreenParameter)parameter);

    protected override void Release() => ScreenCtrl.Release();
}
