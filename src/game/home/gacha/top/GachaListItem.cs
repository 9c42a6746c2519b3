/*
 * Shows one banner in one of three heights and reports a touch on it. Setup stores the banner's
 * data, sizes the parts by it and asks for the picture. The owner sets OnClickBannerAction, and
 * Release drops it together with the picture.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A banner that leads to a gacha or to a notice.</summary>
public sealed class GachaListItem : ComponentBase
{
    public const int BASE_WIDTH = 500, BASE_HEIGHT_SMALL = 174, BASE_HEIGHT_NORMAL = 274, BASE_HEIGHT_LARGE = 374;

    /// <summary>On both sides together.</summary>
    private const int BorderWidth = 16;

    private readonly PooledPictures pictures = new();
    private GetGachaBannerListResponseData.GachaAppealData appealData = new();

    [Authored] private TextureLoader BannerTextureLoader { get; set; } = null!;
    [Authored] private Sprite Border { get; set; } = null!;
    [Authored] private UIWidget BaseWidget { get; set; } = null!;
    [Authored] private TouchArea BannerCollider { get; set; } = null!;

    /// <summary>Gets the kind and the id of what the banner leads to.</summary>
    public Action<int, int>? OnClickBannerAction { get; set; }

    /// <summary>
    /// Read from the stored data, so it is 0 or outdated until Setup has run. The list needs it to
    /// place the banner.
    /// </summary>
    public int Height => HeightOf((AppealBannerSize)appealData.banner_size_type);

    /// <summary>
    /// An unknown size gives 0, and such a banner takes up no height.
    /// </summary>
    public static int HeightOf(AppealBannerSize size) => size switch
    {
        AppealBannerSize.LARGE => BASE_HEIGHT_LARGE,
        AppealBannerSize.NORMAL => BASE_HEIGHT_NORMAL,
        AppealBannerSize.SMALL => BASE_HEIGHT_SMALL,
        _ => 0,
    };

    public void Setup(GetGachaBannerListResponseData.GachaAppealData banner)
    {
        // Has to come first, since Height reads it. A NORMAL banner gets a touch area of 500 by
        // 274 and a border of 516 by 290.
        appealData = banner;
        (BaseWidget.Height, BannerCollider.Size) = (Height, new(BASE_WIDTH, Height));
        (Border.Width, Border.Height) = (BASE_WIDTH + BorderWidth, Height + BorderWidth);
        BannerTextureLoader.IsActive = true;
        pictures.Show(ImageResourceSetting.Gacha.GetTitleBannerName(banner.image_id), BannerTextureLoader, _ => { });
    }

    [Callable]
    public void OnClickBanner()
    {
        // Touches during a change of screen are dropped, so that a second one can't start another.
        if (NavigationHelper.IsTransition()) return;
        // The list is left before the action runs, which may itself lead elsewhere.
        NavigationHelper.GoBackWindow();
        OnClickBannerAction?.Invoke(appealData.transition_app, appealData.transition_id);
    }

    public void Release()
    {
        pictures.Release(BannerTextureLoader);
        OnClickBannerAction = null;
    }
}
