/*
 * Fills the head of a shop's screen and handles taps on it. SetupAsync stores the shop, makes the
 * icons, waits for their counters, writes the owned amounts and loads the pictures last. The
 * stored shop decides what OnClickBanner does, and the stored icons let UpdateItemAmount run again
 * after an exchange. A big_battle_area_id other than 0 chooses the battle area for hint, tap and
 * pictures alike.
 */
using ONYR.UI.Scenes.Myroom.Home;
using ONYR.UI.Scenes.Myroom.Notice.Const;
using Names = ONYR.Config.ImageResourceSetting.BigBattle.BigBattleAreaSelect;

namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>
/// The head of a shop: its place and keeper, and how much the player owns of what it takes. A tap leads to where that is found.
/// </summary>
public sealed class ExchangeSelectBanner : ExchangeBannerBase
{
    public const int ITEM_LIST_MAX = 6, ANNOUNCE_PAGE_NUMBER = 1;

    private MasterExchangeData? exchangeData;
    private ExchangeItemIcon[] itemIconArray = [];

    [Authored] private Grid ItemGrid { get; set; } = null!;
    [Authored] private int IconDrawSize { get; set; }
    [Authored] private TextureLoader StageNameTextTextureLoader { get; set; } = null!;
    [Authored] private UnitTextureMask UnitTextureMask { get; set; } = null!;

    /// <summary>Says where a tap leads.</summary>
    [Authored] private Label HintLabel { get; set; } = null!;

    public IEnumerator SetupAsync(MasterExchangeData exchangeData, List<ClientExchangeGoodsData.ItemData> materialGoodsList)
    {
        this.exchangeData = exchangeData;
        HintLabel.Text = exchangeData.big_battle_area_id != 0 ? "合戦場へ" : "お知らせ";
        // With neither an area nor a notice a tap does nothing, so the hint is hidden.
        HintLabel.SceneObject.SetActive(exchangeData.big_battle_area_id != 0 || exchangeData.announce_id != 0);
        // The array is filled at once, so the later steps work on the same icons; a lazy query
        // would make new ones each time it is read.
        itemIconArray = [.. materialGoodsList.Take(ITEM_LIST_MAX).Select(material =>
        {
            var icon = Instantiate<ExchangeItemIcon>(ExchangeConst.Template(ExchangeConst.EXCHANGE_ITEM_ICON_NAME), ItemGrid.SceneObject);
            // Set before LoadIcon, which draws at this size, and before the counters are placed,
            // which hang below it.
            icon.IconDrawSize = IconDrawSize;
            icon.LoadIcon(material.goodsType, material.goodsId);
            return icon;
        })];
        // UpdateItemAmount takes the counters without a null check, so they must exist before it
        // runs.
        yield return WhenAll(itemIconArray.Select(icon => new Task(icon.SetupLabelAsync(ExchangeConst.HAVE_TEXT))));
        ItemGrid.LayOut();
        UpdateItemAmount();
        yield return LoadPictures(exchangeData, null);
    }

    public void UpdateItemAmount()
    {
        // Counted anew on each call, so amounts changed by an exchange show up.
        var owned = new ClientGoodsData();
        owned.UpdateMaterialItemList();
        foreach (var icon in itemIconArray)
        {
            var amount = owned.GetGoodsAmount(icon.GoodsType, icon.GoodsId);
            // Owning none shows red, 1 or more black.
            icon.GetCounterLabel(ExchangeConst.HAVE_TEXT)!.Show(amount, isShort: amount < 1);
        }
    }

    /// <summary>
    /// Returns at once; the end of loading is told only through the callback.
    /// </summary>
    public override void LoadBanner(MasterExchangeData exchangeData, Action? onBannerLoadComplete) =>
        StartRoutine(LoadPictures(exchangeData, onBannerLoadComplete));

    [Callable]
    public override void OnClickBanner()
    {
        // The shop is null before SetupAsync and after Release.
        if (exchangeData is null || NavigationHelper.IsTransition()) return;
        // The area goes first when a shop has both ids.
        if (exchangeData.big_battle_area_id != 0)
            NavigationHelper.GoToScreen<BigBattleMenuTopScreen>(BigBattleMenuTopScreenParameter.Enter(exchangeData.big_battle_area_id));
        else if (exchangeData.announce_id != 0) StartRoutine(OpenNotice(exchangeData.announce_id));
    }

    public void Release()
    {
        foreach (var icon in itemIconArray) icon.SceneObject.DestroyNow();
        (itemIconArray, exchangeData) = ([], null);
        ReleaseBanner();
        StageNameTextTextureLoader.Release();
        UnitTextureMask.Release();
    }

    private static IEnumerator OpenNotice(int announceId)
    {
        // Held until the coroutine ends, so input stays blocked while the window opens.
        using var block = CommonUI.BlockInput();
        yield return HomeTopScreen.OpenWebViewWindowAsync(ANNOUNCE_PAGE_NUMBER, NotificationConst.AnnounceType.UPDATE_TAB, $"{announceId}");
    }

    /// <summary>An event's shop has no area and no enemy: it shows its own banner, on which its keepers stand.</summary>
    private IEnumerator LoadPictures(MasterExchangeData shop, Action? onComplete)
    {
        var area = shop.big_battle_area_id;
        var name = area != 0 ? Names.StageTextureName(area) : ImageResourceSetting.Exchange.GetExchangeBannerName(shop);
        // Without a name the banner is skipped, but onComplete still runs.
        if (name.Length > 0) yield return BannerTextureLoader.LoadAsync(name);
        // Both load side by side, and onComplete waits for the two.
        if (area != 0)
            yield return WhenAll(new Task(StageNameTextTextureLoader.LoadAsync(Names.StageTextTextureName(area))),
                UnitTextureMask.SetupTask(ScreenType.EXCHANGE_MENU_ENEMY_UNIT, MasterData.BigBattleArea[area].enemy_id));
        onComplete?.Invoke();
    }
}
