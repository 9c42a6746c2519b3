/*
 * Fetches the shops and shows them through a limited set of banners that the grid reuses while the
 * view scrolls. Created links the grid to UpdateBanner and to the scrolling, and Fill makes the
 * banners and measures the column. The grid numbers its items like exchangeArray, so its index
 * serves both callbacks.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>Fetches the open shops and fills the column of banners with them.</summary>
public sealed class ExchangeTopScreenController : ComponentBase
{
    private ClientExchangeData[] exchangeArray = [];
    private ExchangeBanner[] bannerArray = [];

    [Authored] private ObjectLoader ObjectLoader { get; set; } = null!;
    [Authored] private ExchangeBannerGrid ExchangeGrid { get; set; } = null!;

    /// <summary>Spans the column, so that the view knows how far it scrolls.</summary>
    [Authored] private UIWidget GridWidget { get; set; } = null!;
    [Authored] private int HeightOffset { get; set; }
    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private int BannerCountMax { get; set; }
    [Authored] private int BannerHeight { get; set; }

    /// <summary>The room for the note under the banner of a shop with limited articles.</summary>
    [Authored] private int AddBannerBottomHeight { get; set; }

    public Task Setup(ExchangeTopScreenParameter screenParam) => new(Fill(screenParam));

    public Task Release()
    {
        foreach (var banner in bannerArray)
        {
            banner.Release();
            // The grid takes turns among all its children, so old banners that stayed would be
            // counted with those of the next Fill.
            banner.SceneObject.DestroyNow();
        }
        (bannerArray, exchangeArray) = ([], []);
        ExchangeGrid.Release();
        return Task.Empty();
    }

    public void CalculateBannerSize(int index, ExchangeBannerGrid.ItemParameter itemParam)
    {
        // With a BannerHeight of 100 and 30 for the note, top is 50 and bottom 80.
        itemParam.top = itemParam.bottom = BannerHeight / 2f;
        if (exchangeArray[index].User.limited_item_flag) itemParam.bottom += AddBannerBottomHeight;
    }

    public void UpdateBanner(int index, SceneObject obj) => obj.GetComponent<ExchangeBanner>()!.SetExchangeData(exchangeArray[index]);

    protected override void Created()
    {
        ExchangeGrid.UpdateItem = UpdateBanner;
        ScrollView.Moved.Add(() => ExchangeGrid.OnClipMove(ScrollView.Panel));
    }

    private IEnumerator Fill(ExchangeTopScreenParameter screenParam)
    {
        yield return ExchangeApiClient.GetExchangeList(answer =>
            exchangeArray = [.. (answer.exchange_list ?? []).Select(shop => new ClientExchangeData(shop))]);
        // With a maximum of 6, 20 shops get 6 banners and 4 shops get 4.
        bannerArray = [.. exchangeArray.Take(BannerCountMax).Select(_ =>
            ObjectLoader.Instantiate<ExchangeBanner>(ResourceSetting.Template.Outgame.ExchangeBannerName(), ExchangeGrid.SceneObject)!)];
        foreach (var banner in bannerArray)
        {
            // Has to come before the next line, because it sets BackScreenParam to null. It also
            // hides the banner until the grid fills it.
            banner.Release();
            banner.BackScreenParam = screenParam;
        }
        // Needs the fetched shops, whose flags decide the sizes, and sets the Height that the next
        // line reads.
        ExchangeGrid.Setup(exchangeArray.Length, CalculateBannerSize);
        GridWidget.Height = ExchangeGrid.Height + HeightOffset;
        ScrollView.ResetPosition();
        // Comes after the view is reset, since the grid looks for the first visible shop from the
        // view's top. The request fills even banners that already stand in place.
        ExchangeGrid.UpdateGrid(ScrollView.Panel, isItemUpdate: true);
    }
}
