/*
 * Fills the item screen: the amounts of soul, coins and money, and the list of the chosen tab.
 * SetupAsync connects the tab callbacks and selects the first tab, which leads through
 * ItemListTabController to Display. Display picks the items for that tab, shows its list and hides
 * the other. Release drops the callbacks, both lists and the background.
 */
namespace ONYR.UI.Scenes.Myroom.Item;

public enum MaterialItemTypeKind { INVALID, LIMIT_BREAK, AROUSAL, EXCHANGE, FORGING }

/// <summary>Shares the player's items out between the two tabs.</summary>
public sealed class ItemListScreenController : ComponentBase
{
    [Authored] private TextureLoader BackGround { get; set; } = null!;
    [Authored] public ItemListTabController TabController { get; private set; } = null!;
    [Authored] private ItemListBuildupController BuildupController { get; set; } = null!;
    [Authored] private ItemListExchangeController ExchangeController { get; set; } = null!;
    [Authored] private Label SoulLabel { get; set; } = null!;
    [Authored] private Label CoinLabel { get; set; } = null!;
    [Authored] private Label MoneyLabel { get; set; } = null!;
    [Authored] private Label UnpossessedItemUILabel { get; set; } = null!;
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    public Task SetupAsync(ItemListScreen.DisplayItemType displayItemType)
    {
        // The cast works by position: BUILDUP and EXCHANGE must have the same numbers in both
        // enums, 0 and 1.
        var (status, tab) = (UserData.Player.Status!, (ItemListTabController.TabState)displayItemType);
        SoulLabel.SetSoulAmount(status.soul);
        MoneyLabel.SetMoneyAmount(status.money);
        CoinLabel.SetCoinAmount(status.coin_data?.Amount ?? 0);
        // Sets the tab back to NONE; otherwise InvokeCallback would ignore a tab that was still
        // selected from the last visit, and no list would be filled.
        TabController.Init();
        (TabController.OnSelectBuildup, TabController.OnSelectExchange) = (DisplayBuildupItemList, DisplayExchangeItemList);
        TabController.SetTabButtonState(tab);
        TabController.InvokeCallback(tab);
        return new(BackGround.LoadAsync(ItemListConst.BG_TEXTURE_NAME));
    }

    public void DisplayBuildupItemList() => Display(BuildupController, ItemListConst.UNPOSSESSED_BUILDUP_ITEM_TEXT);
    public void DisplayExchangeItemList() => Display(ExchangeController, ItemListConst.UNPOSSESSED_EXCHANGE_ITEM_TEXT);

    public void Release()
    {
        TabController.OnSelectBuildup = TabController.OnSelectExchange = null;
        BuildupController.Release();
        ExchangeController.Release();
        BackGround.Release();
    }

    private void Display(ItemListPagesController list, string emptyText)
    {
        var (stock, isExchange) = (UserData.Player.MaterialItemData, list == ExchangeController);
        // The first comparison asks whether the row is an exchange item, the second whether that
        // fits the tab. A FORGING row gives false, which equals isExchange on the buildup tab, so
        // everything but EXCHANGE is listed there.
        var listed = MasterData.MaterialItem.Values.Where(row => row.item_type == (int)MaterialItemTypeKind.EXCHANGE == isExchange)
            .Select(row => row.material_item_id).ToHashSet();
        // A missing stock or list counts as empty, and items used up are left out.
        var items = (stock?.drenn_item_list ?? []).Concat(stock?.other_item_list ?? [])
            .Where(item => item.amount > 0 && listed.Contains(item.material_item_id)).ToList();
        (BuildupController.IsActive, ExchangeController.IsActive) = (!isExchange, isExchange);
        list.Setup(items);
        UnpossessedItemUILabel.Text = items.Count > 0 ? "" : emptyText;
        AnimationCtrl.GatherAndRestart();
    }
}
