using ONYR.UI.Scenes.Myroom.Home;
using static ONYR.UI.Scenes.Myroom.Notice.Const.NotificationConst;

namespace ONYR.UI.Scenes.Myroom.Notice;

/// <summary>The server's notices over the home. Their links may lead to other menus.</summary>
public static partial class NoticePages
{
    /// <summary>The gacha that a link means, which names none.</summary>
    private const int LinkedGacha = 1;

    /// <summary>A link has been followed; a second click on it counts no more.</summary>
    [PerWorld] private static partial bool HasDestination { get; set; }

    /// <summary>Notices open by themselves, unless a developer has had enough of them.</summary>
    public static bool IsForceNoticeDisplay => AppDebug.Menu.DeveloperSettings.IsForceNoticeDisplay;

    /// <summary>Opens one notice, or with an empty id the list of them. The player has heard of the news then.</summary>
    public static IEnumerator GoToInformation(string noticeId)
    {
        using var block = CommonUI.BlockInput();
        if (UserData.GetHomeDataResponseData is { } home) home.announce_notice_flag = false;
        yield return HomeTopScreen.OpenWebViewWindowAsync(pageNumber: 1, AnnounceType.UPDATE_TAB, noticeId);
    }

    public static Task OpenAsync(int pageNumber, AnnounceType announceType, string noticeId, Action<WebMessage> onMessage)
    {
        HasDestination = false;
        return WebviewWindow.OpenAsync(new()
        {
            displayTarget = OnyrSetting.WebViewDisplayTarget.NOTIFICATION,
            queryParameter = new()
            {
                [NOTIFICATION_REQUEST_PAGE_NO] = pageNumber,
                [NOTIFICATION_REQUEST_ANNOUNCE_TYPE] = (int)announceType,
                [NOTIFICATION_REQUEST_ANNOUNCE_ID] = noticeId,
            },
            disableBackKey = false,
        }, onMessage);
    }

    /// <summary>Follows the first link to a menu since the pages were opened. A message with arguments is no such link.</summary>
    public static void Follow(WebMessage message)
    {
        Debug.Log("WebViewからのコールバック文字列を受け取る");
        Debug.Log("rawMessage=" + message.Text);
        Debug.Log("path=" + message.Path);
        if (HasDestination)
        {
            Debug.LogWarning("すでにWebViewから次の遷移先を取得済みです。");
            return;
        }
        Action? go = message.Arguments.Count > 0 ? null : message.Path switch
        {
            TRANSITION_BIGBATTLE_STRING => HomeTopScreen.GoToBigbattle,
            TRANSITION_GACHA_STRING => () => GachaTopScreen.Open(LinkedGacha),
            TRANSITION_SHOP_STRING => () => Libraries.Purchase.PurchaseController.Instance.OpenCoinShopWindow(null),
            _ => null,
        };
        HasDestination = go is not null;
        if (HasDestination) WebviewWindow.Find()!.ForceCloseWindow(go);
    }
}
