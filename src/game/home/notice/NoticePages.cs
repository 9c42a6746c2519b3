using static ONYR.UI.Scenes.Myroom.Notice.Const.NotificationConst;

namespace ONYR.UI.Scenes.Myroom.Notice;

/// <summary>The server's notices over the home. Their links may lead to other menus.</summary>
public static class NoticePages
{
    /// <summary>Notices open by themselves, unless a developer has had enough of them.</summary>
    public static bool IsForceNoticeDisplay => AppDebug.Menu.DeveloperSettings.IsForceNoticeDisplay;

    /// <summary>Opens one notice, or with an empty id the list of them. The player has heard of the news then.</summary>
    public static IEnumerator GoToInformation(string noticeId)
    {
        using var block = CommonUI.BlockInput();
        if (UserData.GetHomeDataResponseData is { } home) home.announce_notice_flag = false;
        yield return OpenWebViewWindowAsync(1, AnnounceType.UPDATE_TAB, noticeId);
    }

    public static Task OpenWebViewWindowAsync(int pageNumber, AnnounceType announceType, string noticeId) => WebviewWindow.OpenAsync(new()
    {
        displayTarget = OnyrSetting.WebViewDisplayTarget.NOTIFICATION,
        queryParameter = new()
        {
            [NOTIFICATION_REQUEST_PAGE_NO] = pageNumber,
            [NOTIFICATION_REQUEST_ANNOUNCE_TYPE] = (int)announceType,
            [NOTIFICATION_REQUEST_ANNOUNCE_ID] = noticeId,
        },
        disableBackKey = false,
    }, ReceiveWebViewCallBack);

    /// <summary>Takes what a page asks for. Words of another meaning carry arguments.</summary>
    public static void ReceiveWebViewCallBack(WebMessage message)
    {
        Debug.Log("WebViewからのコールバック文字列を受け取る");
        Debug.Log("rawMessage=" + message.Text);
        Debug.Log("path=" + message.Path);
        if (message.Arguments.Count > 0) return;
        if (message.Path is TRANSITION_BIGBATTLE_STRING) BigBattleMenuTopScreen.Open();
        else if (message.Path is TRANSITION_GACHA_STRING) WebviewWindow.Find()!.ForceCloseWindow(() => GachaTopScreen.Open(1));
        else if (message.Path is TRANSITION_SHOP_STRING)
            WebviewWindow.Find()!.ForceCloseWindow(() => Libraries.Purchase.PurchaseController.Instance.OpenCoinShopWindow(null));
    }
}
