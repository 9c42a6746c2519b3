/*
 * Opens the item list on the buildup tab with its music, and frees it when the screen goes
 * inactive. The work itself is done by ItemListScreenController. The return button and the back
 * key take the same way out: the previous screen, or the home top screen when there is none to go
 * back to.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

public sealed class ItemListScreenParameter : MyroomScreenParameter;

/// <summary>The player's items on two tabs, with soul, coins and money.</summary>
public sealed class ItemListScreen : MyroomScreenBase, IReturningScreen
{
    public enum DisplayItemType { BUILDUP, EXCHANGE }

    [Authored] private ItemListScreenController ItemListScreenCtrl { get; set; } = null!;

    public void OnClickReturnButton()
    {
        if (!NavigationHelper.CanGoBackScreen()) GoToHomeTopScreen();
        else NavigationHelper.GoBackScreen();
    }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.MyRoom());
        return WhenAllTask(base.OnScreenActive(parameter)!, ItemListScreenCtrl.SetupAsync(DisplayItemType.BUILDUP));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        ItemListScreenCtrl.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }
}
