/*
 * Shows the picture of one banner, loaded in a routine of its own, so that its owner can start
 * several and wait on IsBannerLoading.
 */
namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>One of the home's banners.</summary>
public sealed class HomeBanner : ComponentBase
{
    [Authored] private TextureLoader BannerTextureLoader { get; set; } = null!;

    public bool IsBannerLoading => BannerTextureLoader.IsLoading;

    public void Setup(GetHomeDataResponseData.UserHomeBannerData banner)
    {
        IsActive = true;
        StartRoutine(BannerTextureLoader.LoadAsync(ImageResourceSetting.Home.BannerTextureName(banner.image_id)));
    }

    /// <summary>
    /// Passes no banner along: the screen follows the controller's middle one.
    /// </summary>
    [Callable] public void OnClickBanner() => GetComponentInParent<HomeTopScreen>()!.OnClickTopBanner();

    public void Release() => BannerTextureLoader.Release();
}
