using Category = LogFormat.System.WebView;

namespace ONYR.Libraries.Web;

/// <summary>A request header. Two are the same only when they are the same record.</summary>
public sealed class WebViewHeader(string key, string value)
{
    public readonly string key = key, value = value;
}

/// <summary>The game's one view of web pages: what it sends along, what it shows, and who hears of it.</summary>
public sealed partial class PlatformWebViewClient : Component
{
    public const string DEFAULT_OBJ_NAME = "WebViewObject";
    public static readonly Border DEFAULT_EDGE_INSETS = default;

    private readonly List<WebViewHeader> headerList = [];

    /// <summary>None once it is released.</summary>
    [Authored] private WebView? PlatformWebView { get; set; }

    [PerWorld] private static partial PlatformWebViewClient? instance { get; set; }

    /// <summary>Made when it is needed, and again after its release. Whoever shows it puts it where it belongs.</summary>
    public static PlatformWebViewClient Instance
    {
        get
        {
            if (!instance.Exists() || !instance.PlatformWebView.Exists()) (instance = CreateInstance()).Init();
            return instance;
        }
    }

    public event Action<WebView, WebMessage>? OnReceivedMessage;

    /// <summary>Only tests listen at present.</summary>
    public event Action<WebView, string>? OnLoadBegin;

    /// <summary>Whether the page came, and what was wrong when it did not.</summary>
    public event Action<WebView, bool, string?>? OnLoadComplete;

    /// <summary>
    /// Whether the page may close itself. The client is gone by then; the next use makes a new one. Only tests answer at present.
    /// </summary>
    public event Func<WebView, bool>? OnWebViewShouldClose;

    /// <summary>Nobody listens at present.</summary>
    public event Action<WebView, string>? OnEvalJavaScriptFinished;
    public event Action<WebView, int>? OnReceivedKeyCode;

    /// <summary>Answers with other insets than <see cref="EdgeInsets"/>. Nobody does at present.</summary>
    public event Func<WebView, ScreenOrientation, Border>? OnInsetsForScreenOrientation;

    /// <summary>Layout units between the page and the edges of the screen.</summary>
    public Border? EdgeInsets
    {
        get => PlatformWebView.Exists() ? PlatformWebView.Insets : DEFAULT_EDGE_INSETS;
        set => Tell(view => view.Insets = value ?? DEFAULT_EDGE_INSETS);
    }

    public static PlatformWebViewClient CreateInstance()
    {
        var all = World.Current.Scenes.Find<PlatformWebViewClient>(includeInactive: true)
            .FindAll(client => client.PlatformWebView.Exists());
        if (all.Count > 1) Debug.LogWarning($"シングルトンのコンポーネント<{nameof(PlatformWebViewClient)}>が複数存在します。");
        return all.Count > 0 ? all[0]
            : BuiltIn.Load<SceneObject>("Web/" + DEFAULT_OBJ_NAME)!.Instantiate().GetComponent<PlatformWebViewClient>()!;
    }

    public void Init() => Tell(view =>
    {
        view.UserAgent = $"{DeviceInfo.OsInfo} {DeviceInfo.DeviceModel}";
        view.PictureSource = (name, show) => StartRoutine(AssetLoader.Instance.LoadAsync<Texture>(name, picture =>
        {
            if (picture.Exists()) show(picture);
        }));
        view.HasBackKey = false;
        foreach (var header in headerList) Apply(view, header);
        Unregister(view);
        view.MessageReceived += ReceivedMessage;
        view.LoadBegun += LoadBegun;
        view.LoadCompleted += LoadCompleted;
        view.ScriptEnded += ScriptEnded;
        view.KeyPressed += KeyPressed;
        view.MayClose = MayClose;
        view.InsetsSource = InsetsFor;
    });

    protected override void Started() => Init();
    protected override void Destroyed() => Release();

    public void Release()
    {
        Clean();
        if (!PlatformWebView.Exists()) return;
        Unregister(PlatformWebView);
        PlatformWebView = null;
        SceneObject.Destroy();
    }

    /// <summary>The routine ends when the page has come or failed.</summary>
    public IEnumerator LoadUrl(string url, float timeoutSeconds = WebView.UsualTimeout)
    {
        if (!PlatformWebView.Exists()) yield break;
        PlatformWebView.Url = url;
        yield return PlatformWebView.Load(timeoutSeconds);
    }

    public void LoadHTMLString(string htmlString, string baseUrl) => Tell(view => view.Load(htmlString, baseUrl));

    /// <summary>They may tell who the player is, and so go to the game server alone.</summary>
    public void SetHeader(params IEnumerable<WebViewHeader> headers)
    {
        foreach (var header in headers.Except(headerList).ToList())
        {
            headerList.Add(header);
            Tell(view => Apply(view, header));
        }
    }

    public void Show() => Tell(view => view.Show(0));
    public void Hide() => Tell(view => view.Hide(0));
    public void Stop() => Tell(view => view.Stop());
    public void VerticalScrollBarShow(bool isShown) => Tell(view => view.HasScrollBar = isShown);

    // A desktop shows pages in one width: this concerns phones alone.
    public void UseWideViewPort(bool isWide) => DeviceServices.Current.CallStatic(nameof(WebView), nameof(UseWideViewPort), isWide);

    public void Close()
    {
        Stop();
        Hide();
    }

    /// <summary>Forgets the page with its pictures, and whose it was.</summary>
    public void Clean()
    {
        headerList.Clear();
        Tell(view => view.Clear());
    }

    private static void Apply(WebView view, WebViewHeader header) =>
        view.SetHeader(ServerContext.ApiServerUrl, header.key, header.value);

    private void Tell(Action<WebView> what)
    {
        if (PlatformWebView.Exists()) what(PlatformWebView);
    }

    private void Unregister(WebView view)
    {
        view.MessageReceived -= ReceivedMessage;
        view.LoadBegun -= LoadBegun;
        view.LoadCompleted -= LoadCompleted;
        view.ScriptEnded -= ScriptEnded;
        view.KeyPressed -= KeyPressed;
        (view.MayClose, view.InsetsSource) = (null, null);
    }

    private void ReceivedMessage(WebView view, WebMessage message)
    {
        Debug.Log<Category>("OnReceivedMessage message: " + message.Text);
        OnReceivedMessage?.Invoke(view, message);
    }

    private void LoadBegun(WebView view, string url)
    {
        Debug.Log<Category>("OnLoadBegin loadingUrl: " + url);
        OnLoadBegin?.Invoke(view, url);
    }

    private void LoadCompleted(WebView view, bool isSuccessful, string? errorMessage)
    {
        Debug.Log<Category>("OnLoadComplete isSuccessful: " + isSuccessful);
        if (!isSuccessful || !string.IsNullOrEmpty(errorMessage))
            Debug.LogWarning<Category>("url load failed. errorMessage: " + errorMessage);
        OnLoadComplete?.Invoke(view, isSuccessful, errorMessage);
    }

    private void ScriptEnded(WebView view, string result)
    {
        Debug.Log<Category>("OnEvalJavaScriptFinished result: " + result);
        OnEvalJavaScriptFinished?.Invoke(view, result);
    }

    private void KeyPressed(WebView view, Key key)
    {
        Debug.Log<Category>("OnReceivedKeyCode keyCode: " + (int)key);
        OnReceivedKeyCode?.Invoke(view, (int)key);
    }

    private bool MayClose(WebView view)
    {
        Debug.Log<Category>("OnWebViewShouldClose");
        if (view != PlatformWebView) return false;
        Release();
        return OnWebViewShouldClose?.Invoke(view) ?? true;
    }

    private Border InsetsFor(WebView view)
    {
        Debug.Log<Category>("OnInsetsForScreenOrientation orientation: " + GameScreen.Orientation);
        return OnInsetsForScreenOrientation?.Invoke(view, GameScreen.Orientation) ?? view.Insets;
    }
}
