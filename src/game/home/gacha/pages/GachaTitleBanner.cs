/*
 * Shows a named picture through its texture loader at a fixed depth, and gives it back in Release,
 * which the page calls.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>The picture at the head of a page.</summary>
public sealed class GachaTitleBanner : ComponentBase
{
    [Authored] private TextureLoader BannerLoader { get; set; } = null!;

    public void Setup(string bannerName)
    {
        BannerLoader.Depth = GachaConst.TITLE_BANNER_DEPTH;
        WantedPicture.Show(BannerLoader, bannerName);
    }

    public void Release() => WantedPicture.Release(BannerLoader);
}
