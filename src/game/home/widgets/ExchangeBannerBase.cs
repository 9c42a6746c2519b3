namespace ONYR.UI.Scenes.Myroom;

/// <summary>A banner of the exchange shop.</summary>
public class ExchangeBannerBase : ComponentBase
{
    [Authored] public TextureLoader BannerTextureLoader { get; set; } = null!;

    /// <summary>Banners are used again for other shops; the picture that was asked for last stays.</summary>
    public virtual void LoadBanner(MasterExchangeData exchangeData, Action? onBannerLoadComplete)
    {
        var name = ImageResourceSetting.Exchange.GetExchangeBannerName(exchangeData);
        if (name.Length > 0) WantedPicture.Show(BannerTextureLoader, name, onBannerLoadComplete);
        else onBannerLoadComplete?.Invoke();
    }

    [Callable] public virtual void OnClickBanner() { }

    public void ReleaseBanner() => WantedPicture.Release(BannerTextureLoader);
}
