namespace ONYR.UI.Scenes.Myroom;

/// <summary>A banner of the exchange shop.</summary>
public class ExchangeBannerBase : ComponentBase
{
    [Authored] public TextureLoader BannerTextureLoader { get; set; } = null!;

    public virtual void LoadBanner(MasterExchangeData exchangeData, Action? onBannerLoadComplete) =>
        StartRoutine(Load(exchangeData, onBannerLoadComplete));

    [Callable] public virtual void OnClickBanner() { }

    public void ReleaseBanner() => BannerTextureLoader.Release();

    private IEnumerator Load(MasterExchangeData exchangeData, Action? onComplete)
    {
        var name = ImageResourceSetting.Exchange.GetExchangeBannerName(exchangeData);
        if (name.Length > 0) yield return BannerTextureLoader.LoadAsync(name);
        onComplete?.Invoke();
    }
}
