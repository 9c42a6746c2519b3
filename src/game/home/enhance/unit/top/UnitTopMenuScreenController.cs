/*
 * Routes the buttons of the unit enhancement menu to their screens. Setup stores the screen and
 * its parameter, and the unit buttons then go through GoToBaseSelectScreen, which opens one shared
 * selection screen told apart by its ScreenType. Setup has to run before a button is pressed,
 * because the jump reads the stored screen for the way back.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>The buttons of the entrance of unit enhancement.</summary>
public sealed class UnitTopMenuScreenController : EnhanceTopController
{
    private UnitTopMenuScreen screen = null!;
    private UnitTopMenuScreenParameter parameter = new();

    [Authored] private SoulDisplay SoulDisplay { get; set; } = null!;

    [Callable] public void OnClickBuildupButton() => GoToBaseSelectScreen(ScreenType.UNIT_BUILDUP_BASE_SELECT);
    [Callable] public void OnClickArousalButton() => GoToBaseSelectScreen(ScreenType.UNIT_AROUSAL_BASE_SELECT);
    [Callable] public void OnClickLimitBreakButton() => GoToBaseSelectScreen(ScreenType.UNIT_LIMIT_BREAK_BASE_SELECT);
    [Callable] public void OnClickUnitListButton() => GoToBaseSelectScreen(ScreenType.UNIT_LIST);
    [Callable] public void OnClickWeaponBuildupButton() => EnhanceDoors.GoToWeaponTop();

    /// <summary>
    /// Without a parameter a new one is made with the tips off.
    /// </summary>
    public Task Setup(UnitTopMenuScreen screen, UnitTopMenuScreenParameter? param, Func<string> onGetVoiceName)
    {
        (this.screen, parameter) = (screen, param ?? new() { isEnableTips = false });
        SoulDisplay.Setup(UserData.Player);
        return Setup(ImageResourceSetting.Unit.GetUnitBuildupMenuBackGroundTextureName(),
            ResourceSetting.Animation.Outgame.UnitTopBgParticleName(), UnitConst.NAVI_CHARACTER_ID, onGetVoiceName);
    }

    public void GoToBaseSelectScreen(ScreenType screenType)
    {
        (parameter.isEnableFade, parameter.transitionType) = (false, ScreenParameterBase.ScreenTransitionType.BACK);
        Enter<UnitBuildupBaseSelectScreen>(new UnitBuildupBaseSelectScreenParameter
        {
            screenType = screenType,
            goBackScreenType = screen.GetType(),
            goBackScreenParam = parameter,
            isLoadBgTexture = true,
        });
    }
}
