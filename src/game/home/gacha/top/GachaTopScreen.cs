using ONYR.UI.Scenes.Myroom.Home;
using ONYR.UI.Scenes.Myroom.Notice.Const;

namespace ONYR.UI.Scenes.Myroom.Gacha;

public sealed class GachaTopScreenParameter : ScreenParameterBase
{
    /// <summary>The gacha whose page shows first; -1 for the first page, -2 for the tickets.</summary>
    public int DefaultGachaId { get; set; }
}

/// <summary>Where the player chooses a gacha. The list of banners opens over it when there are new ones.</summary>
public sealed partial class GachaTopScreen : MyroomScreenBase, IReturningScreen
{
    /// <summary>Between the screen's entrance and that of the first page.</summary>
    private const float FirstPageDelay = 0.5f;

    private bool isEndFrameIn, isOperationOpenGachaListWindow;

    [Authored] private TextureLoader BgTextureLoader { get; set; } = null!;
    [Authored] private string BgTextureName { get; set; } = "";
    [Authored] private GachaTopScreenController ScreenCtrl { get; set; } = null!;

    /// <summary>The list of banners has opened in this run.</summary>
    [PerWorld] private static partial bool isOpenGachaTopPopup { get; set; }

    /// <summary>Leaves the menu on show for a gacha's page.</summary>
    public static void Open(int gachaId = GachaConst.DEFAULT_PAGE_TOP) => MyroomUI.Footer.GoToGacha(gachaId);

    public static GachaTopScreenParameter At(int gachaId) => new() { isEnableFade = true, isEnableTips = false, DefaultGachaId = gachaId };

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Gacha());
        isEndFrameIn = isOperationOpenGachaListWindow = false;
        var pages = new Task(BgTextureLoader.LoadAsync(BgTextureName)).ContinueWithTask(ScreenCtrl.Setup);
        return WhenAllTask(base.OnScreenActive(parameter)!, pages);
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        StartRoutine(GachaApiClient.GetGachaAppealList(OfferBanners));
        return new Task(WaitForSeconds(FirstPageDelay)).ContinueWithTask(() =>
        {
            ScreenCtrl.DisplayInitialPage((parameter as GachaTopScreenParameter)?.DefaultGachaId ?? GachaConst.DEFAULT_PAGE_TOP);
            return base.OnScreenFrameInEnd(parameter);
        }).OnComplete(_ => isEndFrameIn = true);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        BgTextureLoader.Release();
        ScreenCtrl.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }

    public void OnClickReturnButton()
    {
        if (!isOperationOpenGachaListWindow && !NavigationHelper.IsTransition()) GoToHomeTopScreen();
    }

    private void OfferBanners(GetGachaBannerListResponseData answer)
    {
        List<int> ids = [.. answer.banner_list.Select(banner => banner.gacha_banner_id)];
        var isKnown = isOpenGachaTopPopup && ids.ToHashSet().SetEquals(UserData.LatestGachaBannerIdList);
        UserData.LatestGachaBannerIdList = ids;
        if (ids.Count == 0 || isKnown) return;
        isOpenGachaTopPopup = true;
        StartRoutine(OpenGachaListPopupAsync(new() { appealArray = answer.banner_list, onClosePopup = OnCloseGachaListPopup }));
    }

    public IEnumerator OpenGachaListPopupAsync(GachaListPopupWindowParameter parameter)
    {
        isOperationOpenGachaListWindow = true;
        while (!isEndFrameIn || MyroomUI.TutorialGuideWindow.IsWanted) yield return null;
        yield return MyroomUI.TutorialGuideWindow.WaitCloseAsync();
        // A quick player may be on his way elsewhere by then, and this routine ends with the screen.
        while (NavigationHelper.IsTransition()) yield return null;
        yield return Dialogs.OpenAsync<GachaListPopupWindow>(parameter);
        isOperationOpenGachaListWindow = false;
    }

    public void OnCloseGachaListPopup(int transitionType, int transitionId)
    {
        // The list may have opened just as the player left for another screen.
        if (transitionType == (int)GachaAppealBannerType.NOTIFICATION) MyroomUI.Instance.StartRoutine(GoToInformation($"{transitionId}"));
        if (transitionType != (int)GachaAppealBannerType.GACHA) return;
        if (SceneObject.ActiveInHierarchy) StartRoutine(TurnTo(transitionId));
        else Open(transitionId);
    }

    /// <summary>The gacha may have ended while the list was open. A notice may have the same id as it.</summary>
    private IEnumerator TurnTo(int gachaId)
    {
        var call = GachaApiClient.GetGachaAppealList();
        using (CommonUI.BlockInput()) yield return call;
        if (!call.Succeeded) yield break;
        if (call.Response.banner_list.Any(
            banner => banner.transition_app == (int)GachaAppealBannerType.GACHA && banner.transition_id == gachaId))
        {
            ScreenCtrl.ChangeAnyPage(ScreenCtrl.GetDefaultPageNumber(gachaId));
            yield break;
        }

        yield return Dialogs.TellAsync(GachaConst.GACHA_DISABLED_CAUTION_TEXT, parent: SceneObject);
        var fresh = At(GachaConst.DEFAULT_PAGE_TOP);
        fresh.isEnableLoading = false;
        NavigationHelper.GoToScreenWithCleanCache<GachaTopScreen>(fresh);
    }

    public IEnumerator GoToInformation(string noticeId)
    {
        using var block = CommonUI.BlockInput();
        yield return NavigationHelper.WaitAllTransition();
        yield return OpenWebViewWindowAsync(
            GachaTopListConst.NOTIFICATION_DEFAULT_PAGE_NUMBER, GachaConst.NOTIFICATION_REQUEST_ANNOUNCE_TYPE, noticeId);
    }

    public Task OpenWebViewWindowAsync(int pageNumber, int announceType, string noticeId) =>
        HomeTopScreen.OpenWebViewWindowAsync(pageNumber, (NotificationConst.AnnounceType)announceType, noticeId);
}
