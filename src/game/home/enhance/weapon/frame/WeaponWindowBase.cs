using static ONYR.UI.Common.Base.ScreenParameterBase;

namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>A workshop window that knows its screen and its parameter, and finds the way to the windows beside it.</summary>
public abstract partial class WeaponWindowBase<TScreen, TParameter> : WorkshopWindow
    where TScreen : WeaponScreenBase where TParameter : WeaponWindowParameterBase
{
    /// <summary>None in a window that was opened with a parameter of another kind.</summary>
    protected TParameter windowParameter = null!;

    public TScreen GetScreen() => (TScreen)Owner;

    public override void OnClickBackButton() => Owner.GoBackWindow(Heading(ScreenTransitionType.BACK));

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        if (parameter is not null) windowParameter = (parameter as TParameter)!;
        return base.OnWindowActive(parameter);
    }

    protected void GoForward(int windowType) => Owner.GoToWindow(windowType, Heading(ScreenTransitionType.FORWARD), isClose: true);

    protected void PopUp(int windowType) => Owner.GoToWindow(windowType, Heading(ScreenTransitionType.DEFAULT), isClose: false);

    protected void GoBackTo(int windowType) => Owner.GoBackWindow(windowType, Heading(ScreenTransitionType.BACK), isAgainActive: false);

    /// <summary>To the list of weapons, or out of the screen when that was opened for one weapon.</summary>
    protected void GoBackToBaseSelect()
    {
        if (windowParameter.Choices.isBaseSelect) GoBackTo(0);
        else Owner.GoBackWindow(Heading(ScreenTransitionType.BACK));
    }

    private TParameter? Heading(ScreenTransitionType way)
    {
        if (windowParameter is not null) windowParameter.transitionType = way;
        return windowParameter;
    }
}
