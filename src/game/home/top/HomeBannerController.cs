using UserHomeBannerData = ONYR.Data.WebAPI.Myroom.Response.GetHomeDataResponseData.UserHomeBannerData;

namespace ONYR.UI.Scenes.Myroom.Home;

/// <summary>The banners of the home in an endless row, of which one is in the middle. It goes on to the next by itself.</summary>
public sealed class HomeBannerController : ComponentBase
{
    public const int BANNER_INIT_NUMBER = 1;

    private UserHomeBannerData[] bannerDatas = [];
    private List<HomeBanner>? bannerList, beingBuilt;
    private float pauseCount;

    [Authored] private PagePositionAnnounce PagePositionAnnounce { get; set; } = null!;
    [Authored] private FlickRecogniser FlickCtrl { get; set; } = null!;

    /// <summary>Copied for each banner.</summary>
    [Authored] private HomeBanner BannerBase { get; set; } = null!;
    [Authored] private float BannerDisplaySeconds { get; set; } = 5;
    [Authored] private SceneObject ArrowButtons { get; set; } = null!;
    [Authored] public TweenPosition BannerTween { get; set; } = null!;
    [Authored] private RecyclingList WrapContent { get; set; } = null!;
    [Authored] private CentreOnChild BannerCenterOnChild { get; set; } = null!;
    [Authored] private HomeBannerFirstProduction HomeBannerFirstProduction { get; set; } = null!;

    public bool IsPlaying { get; private set; }

    /// <summary>The one in the middle, counted from 1.</summary>
    public int BannerNumber { get; private set; } = BANNER_INIT_NUMBER;
    public UserHomeBannerData? BannerData => bannerDatas.ElementAtOrDefault(BannerNumber - 1);

    /// <summary>The banners are being built.</summary>
    public bool IsSetup => beingBuilt is not null;
    public FirstProductionBase FirstProduction => HomeBannerFirstProduction;

    /// <summary>Builds the row, unless all banners are there already.</summary>
    public IEnumerator SetupAsync(UserHomeBannerData[] banners)
    {
        if (bannerList is not null)
        {
            if (banners.All(banner => Array.Exists(bannerDatas, shown => shown.home_banner_id == banner.home_banner_id))) yield break;
            Release();
        }
        var list = bannerList = beingBuilt = [];
        try
        {
            FlickCtrl.Flicked += OnFlickBanner;
            (BannerNumber, bannerDatas) = (BANNER_INIT_NUMBER, banners);
            foreach (var data in banners)
            {
                var banner = Util.Instantiate(BannerBase, WrapContent.SceneObject);
                // Rows are put in order by their names, in which the tenth must come after the ninth.
                banner.SceneObject.Name = $"{list.Count:D3}";
                banner.Setup(data);
                list.Add(banner);
            }
            // Their pictures load side by side.
            while (list.Exists(banner => banner.Exists() && banner.IsBannerLoading)) yield return Wait.EndOfFrame;
            if (bannerList != list) yield break;
            WrapContent.SortByName();
            Centre();
            PagePositionAnnounce.Setup([.. list.Select(banner => banner.SceneObject)], BannerNumber - 1);
            ArrowButtons.SetActive(list.Count > 1);
        }
        finally
        {
            // Newer banners may be under way.
            if (beingBuilt == list) (beingBuilt, pauseCount) = (null, 0);
        }
    }

    /// <summary>Shows the current banner for its time.</summary>
    public void Play()
    {
        if (bannerList is not { Count: > 0 }) return;
        IsPlaying = true;
        Centre();
        pauseCount = 0;
    }

    public void Stop() => IsPlaying = false;

    public void PlayFirstProduction(float wait)
    {
        IsActive = false;
        HomeBannerFirstProduction.PlayFirstProduction(wait, () =>
        {
            Play();
            HomeBannerFirstProduction.IsActive = false;
        });
    }

    /// <summary>The stroke that uncovers the banners is over them.</summary>
    [Callable] public void BrushPruductionMiddle() => IsActive = true;

    [Callable] public void OnClickArrowLeftButton() => Move(-1);
    [Callable] public void OnClickArrowRightButton() => Move(1);

    public void OnFlickBanner(FlickRecogniser flick)
    {
        if (CommonUI.CanCollidedObject(SceneObject)) Move(-Math.Sign(flick.ScreenFlickVector.X));
    }

    public void Release()
    {
        FlickCtrl.Flicked -= OnFlickBanner;
        PagePositionAnnounce.Release();
        foreach (var banner in bannerList ?? [])
        {
            if (!banner.Exists()) continue;
            banner.Release();
            banner.SceneObject.DestroyNow();
        }
        bannerList = null;
    }

    protected override void Frame()
    {
        if (!IsPlaying || IsSetup) return;
        pauseCount += Clock.Delta;
        if (pauseCount > BannerDisplaySeconds) Move(1);
    }

    private void Move(int by)
    {
        if (bannerList is not { Count: > 0 and var count }) return;
        Stop();
        BannerNumber = (BannerNumber - 1 + by + count) % count + 1;
        Play();
        PagePositionAnnounce.SwitchPageIconState(BannerNumber - 1);
    }

    private void Centre()
    {
        if (bannerList?.ElementAtOrDefault(BannerNumber - 1) is HomeBanner banner) BannerCenterOnChild.CentreOn(banner.SceneObject);
    }
}
