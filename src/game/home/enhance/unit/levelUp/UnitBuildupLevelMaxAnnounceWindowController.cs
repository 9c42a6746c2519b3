namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>The two answers to the offer of an arousal.</summary>
public sealed class UnitBuildupLevelMaxAnnounceWindowController : ComponentBase
{
    private UnitBuildupLevelMaxAnnounceWindowParameter windowParam = new();

    public void Setup(UnitBuildupLevelMaxAnnounceWindowParameter windowParam) => this.windowParam = windowParam;

    [Callable]
    public void OnClickCloseButton()
    {
        NavigationHelper.GoBackWindow();
        windowParam.onClickCloseButton?.Invoke();
    }

    [Callable]
    public void OnClickGoToUnitArousalButton()
    {
        NavigationHelper.GoBackWindow();
        // It comes in like the screen to which the production would have led back.
        NavigationHelper.GoToScreen<UnitArousalMaterialConfirmScreen>(new UnitArousalMaterialConfirmScreenParameter
        {
            arousalUnitData = windowParam.userUnitData,
            goBackScreenType = windowParam.goBackScreen.GetType(),
            goBackScreenParam = windowParam.goBackScreenParam,
            isEnableTips = false,
            isPushHistory = false,
            transitionType = ScreenParameterBase.ScreenTransitionType.BACK,
        });
    }
}
