namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>A shop in the list of shops. A tap enters it.</summary>
public sealed class ExchangeBanner : ExchangeBannerBase
{
    private ClientExchangeData? exchangeData;

    /// <summary>Marks a shop that belongs to an event.</summary>
    [Authored] private SceneObject HoldingIcon { get; set; } = null!;

    /// <summary>The player can pay for an article that the shop recommends.</summary>
    [Authored] private SceneObject Badge { get; set; } = null!;
    [Authored] private SceneObject LimitedItemInfo { get; set; } = null!;
    [Authored] private UIWidget BannerFrameWidget { get; set; } = null!;
    [Authored] private int DefaultFrameHeight { get; set; }
    [Authored] private int AddFrameHeight { get; set; }

    /// <summary>What the list of shops was opened with; the shop hands it back.</summary>
    public MyroomScreenParameter? BackScreenParam { get; set; }

    public void SetExchangeData(ClientExchangeData? exchangeData)
    {
        if (exchangeData is null)
        {
            Release();
            return;
        }
        Show(exchangeData);
        LoadBanner(exchangeData.Master, null);
    }

    public void Release()
    {
        ReleaseBanner();
        Show(null);
        BackScreenParam = null;
    }

    [Callable]
    public override void OnClickBanner()
    {
        if (exchangeData is null || NavigationHelper.IsTransition()) return;
        NavigationHelper.GoToScreen<ExchangeSelectScreen>(new ExchangeSelectScreenParameter
        {
            exchangeData = exchangeData.Master,
            backScreenParameter = BackScreenParam,
            isEnableTips = false,
        });
    }

    private void Show(ClientExchangeData? shop)
    {
        var user = shop?.User ?? new();
        (exchangeData, IsActive) = (shop, shop is not null);
        HoldingIcon.SetActive(user.open_flag);
        Badge.SetActive(user.push_flag);
        LimitedItemInfo.SetActive(user.limited_item_flag);
        BannerFrameWidget.Height = DefaultFrameHeight + (user.limited_item_flag ? AddFrameHeight : 0);
    }
}
