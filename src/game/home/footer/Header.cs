using ONYR.Libraries.Purchase;
using ONYR.UI.Scenes.Myroom.MenuTop;

namespace ONYR.UI.Common.Window;

/// <summary>The bar at the top of the home: who the player is, what he owns, and the way to the menu.</summary>
public sealed partial class Header : SlidingBar
{
    [Authored] private PlayerStatusDisplay PlayerStatus { get; set; } = null!;

    /// <summary>Nobody reads it at present.</summary>
    [Authored] private Button PurchaseButton { get; set; } = null!;
    [Authored("firstProduction")] private HeaderFirstProduction Production { get; set; } = null!;
    [Authored] private SceneObject? MenuButtonBadge { get; set; }

    public PlayerStatusDisplay StatusDisplay => PlayerStatus;
    public FirstProductionBase FirstProduction => Production;

    public void SetupPlayerInfo() => PlayerStatus.Setup(UserData.Player, PlayerStatusDisplay.LoginDisplayType.ELAPSED_TIME);

    public void PlayFirstProduction(float wait, Action? finishEvent) => Production.PlayFirstProduction(wait, finishEvent);

    public void SetActiveMenuButtonBadge(bool isActive) => MenuButtonBadge.SetShown(isActive);

    [Callable] public void OnClickPurchaseButton() => PurchaseController.Instance.OpenCoinShopWindow(null);
    [Callable] public void OnClickMenuButton() => TransitWindow<MenuTopWindow>(new() { disableBackKey = false });

    /// <summary>False when the window is on show already.</summary>
    public static bool TransitWindow<T>(WindowParameterBase parameter) where T : NavigationWindow
    {
        if (NavigationHelper.CompareWindow<T>()) return false;
        NavigationHelper.GoToWindow<T>(parameter);
        return true;
    }

    protected override void OnEnabled() => SetupPlayerInfo();
    protected override void OnDisabled() => Slide.Enabled = false;
}
