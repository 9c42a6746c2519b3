/*
 * Runs the bar with a menu's title: its slide, its badge and its two buttons. MyroomScreenBase
 * switches it on and fills it through MyroomUI, and the menu button passes its click to the
 * header, so that both bars react alike.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>The bar with a menu's title.</summary>
public sealed partial class ScreenTitleHeader : ComponentBase
{
    [Authored] public Label ScreenTitleLabel { get; set; } = null!;
    [Authored] public OnyrPanelDepthSetting PanelDepthSetting { get; set; } = null!;
    [Authored] private TweenPosition TitleTweenPosition { get; set; } = null!;
    [Authored] private SceneObject? TitleObj { get; set; }
    [Authored] private SceneObject? MenuButtonObj { get; set; }
    [Authored] private SceneObject? MenuButtonBadge { get; set; }

    public bool IsPlayTitleAnimation => TitleTweenPosition.Enabled;

    public void PlayOpenAnimation() => TitleTweenPosition.PlayForward();
    public void PlayCloseAnimation() => TitleTweenPosition.PlayReverse();

    public void SetActiveMenuButtonBadge(bool isActive) => MenuButtonBadge.SetShown(isActive);

    [Callable] public void OnClickMenuButton() => MyroomUI.Header.OnClickMenuButton();

    /// <summary>Back to the menu before, or to the home top.</summary>
    [Callable]
    public void OnClickBack()
    {
        if (NavigationHelper.IsTransition()) return;
        // The order matters: a screen with its own way back, such as the deck screens, decides
        // before the history does. The home top is the last resort, when there is no history.
        if (NavigationHelper.GetCurrentScreen() is IReturningScreen returning) returning.OnClickReturnButton();
        else if (NavigationHelper.CanGoBackScreen()) NavigationHelper.GoBackScreen();
        else if (NavigationHelper.GetCurrentScreen() is MyroomScreenBase screen) screen.GoToHomeTopScreen();
    }
}
