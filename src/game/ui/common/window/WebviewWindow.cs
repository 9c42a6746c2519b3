using ONYR.Libraries.Web;
using Plovak.Brova.Client.Security;
using Target = ONYR.Config.OnyrSetting.WebViewDisplayTarget;

namespace ONYR.UI.Common.Window;

/// <summary>
/// Shows one of the server's pages, with a button below it: notices, contact, help, maintenance. A page that does not come can be tried
/// again.
/// </summary>
public sealed class WebviewWindow : WindowBase
{
    public enum FooterButtonType
    {
        TITLE = 0, HOME = 1, CLOSE = 2, RETRY = 3,
        /// <summary>No button, and the page takes its place.</summary>
        INACTIVE = 4,
    }

    public sealed class FooterButton
    {
        [Authored] public FooterButtonType Type { get; set; } = FooterButtonType.CLOSE;
        [Authored] public SceneObject ButtonObj { get; set; } = null!;
    }

    /// <summary>What phones call their back key. The Escape key of a desktop reaches the navigator by itself.</summary>
    private const int BACK_KEY_ANDROID_KEY_CODE = 4;

    public const int NO_SPECIFIED_MARGIN_VALUE = -1;

    /// <summary>
    /// Seconds for the first page. Until it comes the window has no button, so the player is soon asked to try again instead. On a slow
    /// line each further try takes longer, and so may links from there.
    /// </summary>
    private const int WEB_VIEW_LOAD_DEFAULT_TIMEOUT = 1;
    private const float FadeSeconds = 0.2f;

    /// <summary>Seconds that the screen gets to find its size when the game comes back.</summary>
    private const float RESUME_WAIT_TIME = 0.5f;

    /// <summary>What the address in a page's message lacks. Sites lead on to https by themselves.</summary>
    private const string HTTP_SCHEME = "http://";

    private const string USER_ID_QUERY_PARAM_KEY = "user_id";
    private const string CONTACT_USER_ID_KEY = "CONTACT-USER-ID", CONTACT_VECTOR_KEY = "CONTACT-VECTOR", CONTACT_CODE_KEY = "CONTACT-CODE";
    private const string PageStart = "<html><head><meta name='apple-mobile-web-app-capable' content='no'>"
        + "<meta name='MobileOptimized' content='640'><meta name='viewport' content='width=640,user-scalable=no'>";
    private const string BLANK_HTML_STRING = PageStart + "</head><body style='background-color: #000000;'></body></html>";
    private const string LOAD_FAILED_HTML_STRING = PageStart
        + "<style type='text/css'>.body { background: url('bg_webview_error.png') no-repeat center center fixed; "
        + "width: 100%; height: auto; max-width: 100%; margin: 0; padding: 0; "
        + "background-size: cover; background-attachment: fixed; box-sizing: border-box; }</style></head><body class='body'></body></html>";

    private bool isClosing, isRetryLoading;
    private float patience;

    /// <summary>Where the web view lies, so that it moves with the window.</summary>
    [Authored] private SceneObject PageRoot { get; set; } = null!;

    /// <summary>Layout units between the page and the edges of the screen; at the bottom there is room for the footer.</summary>
    [Authored] private Border Margin { get; set; }
    [Authored] private SceneObject FooterObj { get; set; } = null!;
    [Authored] private FooterButton[] FooterButtonArray { get; set; } = [];

    /// <summary>Set by whoever has opened the window: what a page asks of the game, and how its load ended.</summary>
    public Action<WebMessage>? WebViewMessageCallBack { get; set; }

    /// <summary>Gets whether the page has come, and else the reason. Nobody sets it at present.</summary>
    public Action<bool, string>? WebViewLoadCompleteCallBack { get; set; }

    public WebviewWindowParameter? CurrentParameter { get; private set; }

    private static PlatformWebViewClient Page => PlatformWebViewClient.Instance;

    /// <summary>The one for the whole game. The navigator finds it from now on, also to close it.</summary>
    public static WebviewWindow? Find()
    {
        if (ObjectFactory.Window.Single<WebviewWindow>() is not WebviewWindow window) return null;
        if (!Navigator.Current.SearchSources.Contains(window.SceneObject)) NavigationHelper.AddSearchSource(window.SceneObject);
        return window;
    }

    /// <summary>
    /// Shows a page wherever the player is; the task ends when the window is open. Whoever opens it may listen to the page.
    /// </summary>
    public static Task OpenAsync(WebviewWindowParameter parameter, Action<WebMessage>? received = null)
    {
        if (Find() is not WebviewWindow window || window.IsActive) return Task.Empty();
        window.WebViewMessageCallBack = received;
        return window.GoToAsync(parameter);
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        CurrentParameter = parameter as WebviewWindowParameter ?? new();
        (isRetryLoading, patience) = (false, WEB_VIEW_LOAD_DEFAULT_TIMEOUT);
        TakePage();
        ShowFooterbutton(FooterButtonType.INACTIVE);
        switch (CurrentParameter.displayTarget)
        {
            case Target.SERVER_DEBUG_MENU when !DeveloperSettings.IsDeveloperRun:
                Debug.LogWarning("ServerDebugMenu cannot be opened for product build.");
                return null;
            case var target when !OnyrSetting.displayTargetUrlDict.ContainsKey(target):
                Debug.LogError("displayTarget is required. please specify.");
                return null;
            // The help has a link to the contact page.
            case Target.CONTACT or Target.HELP:
                Identify();
                break;
            case Target.NOTIFICATION:
                (CurrentParameter.queryParameter ??= []).TryAdd(USER_ID_QUERY_PARAM_KEY, UserContext.UserId);
                break;
        }
        return new Task(LoadWebView());
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Page.Close();
        Page.Clean();
        var closed = CurrentParameter?.onCloseWindow;
        CurrentParameter = null;
        closed?.Invoke();
        return null;
    }

    private void TakePage()
    {
        var page = Page;
        page.SceneObject.SetParent(PageRoot, keepWorld: false);
        page.Clean();
        page.UseWideViewPort(true);
        page.VerticalScrollBarShow(true);
        page.OnReceivedKeyCode -= OnReceivedKeyCode;
        page.OnReceivedKeyCode += OnReceivedKeyCode;
        page.OnLoadComplete -= OnLoadComplete;
        page.OnLoadComplete += OnLoadComplete;
        page.OnReceivedMessage -= OnReceivedMessage;
        page.OnReceivedMessage += OnReceivedMessage;
    }

    /// <summary>The contact page knows its player by a number that only the player's own key can have sealed.</summary>
    private static void Identify()
    {
        var (vector, id) = (GetGeneratedRandomInitializeVector(), $"{UserContext.UserId}");
        var code = Convert.ToBase64String(AesCrypto.Encrypt(vector, UserContext.CryptoKey, id));
        Page.SetHeader(new(CONTACT_USER_ID_KEY, id), new(CONTACT_VECTOR_KEY, vector), new(CONTACT_CODE_KEY, code));
    }

    public static string GetGeneratedRandomInitializeVector() => IdHelper.GenerateGUID().Replace("-", "")[..16];

    private IEnumerator LoadWebView()
    {
        var parameter = CurrentParameter!;
        var address = (parameter.isApiServerConnect ? ServerContext.ApiServerUrl : "")
            + OnyrSetting.displayTargetUrlDict[parameter.displayTarget];
        yield return Page.LoadUrl(Util.CreateUrl(address, parameter.queryParameter?.ToArray()), patience);
        isRetryLoading = false;
    }

    private void LoadErrorHtml()
    {
        Page.LoadHTMLString(LOAD_FAILED_HTML_STRING, "");
        ShowFooterbutton(FooterButtonType.RETRY);
    }

    private void OnLoadComplete(WebView view, bool isSuccessful, string? errorMessage)
    {
        if (isClosing || CurrentParameter is null) return;
        if (isSuccessful) ShowFooterbutton(CurrentParameter.buttonType);
        else LoadErrorHtml();
        Page.Show();
        WebViewLoadCompleteCallBack?.Invoke(isSuccessful, errorMessage ?? "");
    }

    /// <summary>
    /// Pages may ask for the outside browser, or tell that something failed on the server. The rest is for those who opened the window.
    /// </summary>
    private void OnReceivedMessage(WebView view, WebMessage message)
    {
        // A link may name an argument twice; the first counts.
        var arguments = message.Arguments.DistinctBy(pair => pair.Key).ToDictionary(pair => pair.Key, pair => (object?)pair.Value);
        if (arguments.GetValueOrDefault(OnyrSetting.EXTERNAL_BROWSER_OPEN_PARAMETER) is string browser
            && bool.TryParse(browser, out var isOutside) && isOutside)
        {
            arguments.Remove(OnyrSetting.EXTERNAL_BROWSER_OPEN_PARAMETER);
            Machine.Current.Open(Util.CreateUrl(HTTP_SCHEME + message.Path, [.. arguments]));
        }
        else if (message.Path == OnyrSetting.WEBVIEW_MESSAGE_TARGET_PATH
            && arguments.GetValueOrDefault(OnyrSetting.WEBVIEW_MESSAGE_STATUS_CODE_KEY) is string code
            && !(int.TryParse(code, out var status) && status == 200)) LoadErrorHtml();
        WebViewMessageCallBack?.Invoke(message);
    }

    private static void OnReceivedKeyCode(WebView view, int keyCode)
    {
        if (keyCode == BACK_KEY_ANDROID_KEY_CODE) NavigationHelper.Instance.OnBackKey();
    }

    private void ShowFooterbutton(FooterButtonType buttonType)
    {
        foreach (var button in FooterButtonArray) button.ButtonObj.SetActive(button.Type == buttonType);
        var hasFooter = CurrentParameter is not { buttonType: FooterButtonType.INACTIVE };
        FooterObj.SetActive(hasFooter);
        PlacePage();
    }

    /// <summary>Without a footer the page takes its room.</summary>
    private void PlacePage() => Page.EdgeInsets = CreatePlatformWebViewEdge(
        marginBottom: CurrentParameter is { buttonType: FooterButtonType.INACTIVE } ? Margin.Top : NO_SPECIFIED_MARGIN_VALUE);

    /// <summary>The page is away as long as the game is.</summary>
    protected override void Paused(bool paused)
    {
        if (CurrentParameter is null) return;
        if (paused) Page.Hide();
        else CommonUI.Instance.StartRoutine(ShowPageAgain());
    }

    private IEnumerator ShowPageAgain()
    {
        yield return Wait.Seconds(RESUME_WAIT_TIME);
        if (!this.Exists() || CurrentParameter is null) yield break;
        PlacePage();
        Page.Show();
    }

    /// <summary>In layout units, like the margins. What is not given is the window's own.</summary>
    public Border CreatePlatformWebViewEdge(int marginTop = NO_SPECIFIED_MARGIN_VALUE, int marginLeft = NO_SPECIFIED_MARGIN_VALUE,
        int marginBottom = NO_SPECIFIED_MARGIN_VALUE, int marginRight = NO_SPECIFIED_MARGIN_VALUE)
    {
        return Margin with
        {
            Top = Or(marginTop, Margin.Top),
            Left = Or(marginLeft, Margin.Left),
            Bottom = Or(marginBottom, Margin.Bottom),
            Right = Or(marginRight, Margin.Right),
        };

        static int Or(int given, int own) => given == NO_SPECIFIED_MARGIN_VALUE ? own : given;
    }

    /// <summary>Closes the window, however long that takes: the common UI outlives it.</summary>
    [Callable]
    public void OnClickFooterButton()
    {
        if (!isClosing) CommonUI.Instance.StartRoutine(CloseWebViewWindowAsync());
    }

    [Callable]
    public void OnClickRetryButton()
    {
        if (isRetryLoading) return;
        (isRetryLoading, patience) = (true, Math.Min(patience * 2, WebView.UsualTimeout));
        StartRoutine(LoadWebView());
    }

    /// <summary>Closes the window and then does something else.</summary>
    public void ForceCloseWindow(Action? callBack) =>
        CommonUI.Instance.StartRoutine(new Task(CloseWebViewWindowAsync()).OnComplete(_ => callBack?.Invoke()));

    public IEnumerator CloseWebViewWindowAsync()
    {
        isClosing = true;
        try
        {
            Page.LoadHTMLString(BLANK_HTML_STRING, "");
            CurrentParameter?.onClickFooterButton?.Invoke();
            foreach (var button in FooterButtonArray) button.ButtonObj.SetActive(false);
            if (CurrentParameter is { isFinishFadeOutClose: true }) yield return CommonUI.PlayFadeOutAsync(FadeSeconds);
            yield return NavigationHelper.CloseWindowAsync<WebviewWindow>();
        }
        finally { isClosing = false; }
    }
}
