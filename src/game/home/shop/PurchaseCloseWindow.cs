/*
 * Closing this notice closes all windows, and going inactive lets the day change open again, which
 * CoinShopController holds back once sales have ended.
 */
namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>Says that coins are no longer sold.</summary>
public sealed class PurchaseCloseWindow : CoinShopWindowBase
{
    protected override Task? OnWindowActive(WindowParameter? parameter) => null;

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        DateChangeManager.Instance.IsOpenDateChange = true;
        return null;
    }

    protected override void Close() => NavigationHelper.AllWindowClose();
}
