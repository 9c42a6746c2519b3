namespace ONYR.UI.Scenes.Myroom.Item;

public enum MaterialItemTypeKind { INVALID, LIMIT_BREAK, AROUSAL, EXCHANGE, FORGING }

public sealed class ItemListScreenParameter : MyroomScreenParameter;

/// <summary>The player's items on two tabs, with soul, coins and money.</summary>
public sealed class ItemListScreen : MyroomScreenBase, IReturningScreen
{
    public enum DisplayItemType { BUILDUP, EXCHANGE }

    public const int DISPLAY_ONE_PAGE_ICON_NUM = 25;
    public const string UNPOSSESSED_BUILDUP_ITEM_TEXT = "強化用アイテムを所持していません", UNPOSSESSED_EXCHANGE_ITEM_TEXT = "交換用アイテムを所持していません";

    private readonly List<ItemListIcon> icons = [];
    private List<UserMaterialItemListData.ItemData> displayItemList = [];

    [Authored] private TextureLoader BackGround { get; set; } = null!;
    [Authored] private RadioButtonController TabController { get; set; } = null!;
    [Authored] private PagerController PagerController { get; set; } = null!;
    [Authored] private Grid ItemParentGrid { get; set; } = null!;
    [Authored] private SceneObject IconBase { get; set; } = null!;
    [Authored] private Label SoulLabel { get; set; } = null!;
    [Authored] private Label CoinLabel { get; set; } = null!;
    [Authored] private Label MoneyLabel { get; set; } = null!;
    [Authored] private Label UnpossessedItemUILabel { get; set; } = null!;

    public void OnClickReturnButton()
    {
        if (NavigationHelper.CanGoBackScreen()) NavigationHelper.GoBackScreen(new MyroomScreenParameter { isEnableFade = true, isEnableTips = false });
        else GoToHomeTopScreen();
    }

    [Callable]
    public void OnSelectionChange(int index)
    {
        var (stock, isExchange) = (UserData.Player.MaterialItemData, index == (int)DisplayItemType.EXCHANGE);
        var kinds = MasterData.MaterialItem.Values.ToDictionary(row => row.material_item_id, row => (MaterialItemTypeKind)row.item_type);
        displayItemList = [.. (stock?.drenn_item_list ?? []).Concat(stock?.other_item_list ?? [])
            .Where(item => item.amount > 0 && kinds.TryGetValue(item.material_item_id, out var kind) && kind == MaterialItemTypeKind.EXCHANGE == isExchange)];
        UnpossessedItemUILabel.Text = displayItemList.Count > 0 ? "" : isExchange ? UNPOSSESSED_EXCHANGE_ITEM_TEXT : UNPOSSESSED_BUILDUP_ITEM_TEXT;
        PagerController.SetPageNum(displayItemList.Count, DISPLAY_ONE_PAGE_ICON_NUM);
        PagerController.SetFirstPageData(1);
    }

    public void OnSetPageData(int page)
    {
        foreach (var (index, icon) in icons.Index()) icon.Setup(displayItemList.ElementAtOrDefault((page - 1) * DISPLAY_ONE_PAGE_ICON_NUM + index));
    }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        var status = UserData.Player.Status!;
        OnyrSound.Instance.PlayBGM("drn_top_long_looped");
        SoulLabel.SetSoulAmount(status.soul);
        MoneyLabel.SetMoneyAmount(status.money);
        CoinLabel.SetCoinAmount(status.coin_data?.Amount ?? 0);
        while (icons.Count < DISPLAY_ONE_PAGE_ICON_NUM) icons.Add(Util.Instantiate<ItemListIcon>(IconBase, ItemParentGrid.SceneObject));
        ItemParentGrid.LayOut();
        PagerController.SetFlickEvent(OnSetPageData);
        TabController.InitButtonSelectState((int)DisplayItemType.BUILDUP);
        OnSelectionChange((int)DisplayItemType.BUILDUP);
        return WhenAllTask(base.OnScreenActive(parameter)!, new Task(BackGround.LoadAsync(ImageResourceSetting.Other.Deck.GetBgName())));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        PagerController.Release();
        BackGround.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }
}

/// <summary>An item and how many the player has. A tap tells about it.</summary>
public sealed class ItemListIcon : ComponentBase
{
    private const int IconSize = 88, IconDepth = 3;

    [Authored] private GoodsIcon Icon { get; set; } = null!;
    [Authored] private Label HaveNumLabel { get; set; } = null!;

    public int ItemId => Icon.GoodsId;

    public void Setup(UserMaterialItemListData.ItemData? itemData)
    {
        Icon.IsActive = itemData is not null;
        HaveNumLabel.Text = itemData is null ? "" : $"×{itemData.amount}";
        if (itemData is null) return;
        var type = GoodsDetail.TypeIdOf(GoodsTypeKind.MATERIAL_ITEM);
        Icon.Setup(type, itemData.material_item_id, IconSize, IconDepth, OnyrPanelDepth.FrontWindow, isEnableInteract: true, null);
    }
}
