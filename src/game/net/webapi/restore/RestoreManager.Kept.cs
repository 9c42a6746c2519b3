/*
 * Shows the server's account pages in a web view inside a linkage panel. ShowRestoreWebView opens
 * the panel, finds or makes the view, sets its headers and loads the first page. The view fades in
 * once OnLoadComplete hears of success, and OnReceivedMessage follows redirects against the same
 * baseUrl. Panel and view are kept in fields and used again until they no longer exist.
 */
namespace Plovak.Brova.Client.Restore;

/// <summary>Opens the server's pages on which a player secures the account, or takes one over to a new device.</summary>
public sealed class RestoreManager : ComponentBase
{
    private const string linkagePanelPath = "ScreenTemplates/Restore/LinkagePanel";
    private const string webViewPanelName = "WebViewPanel";
    private const string webViewName = "WebView";
    private const string backupAPIURL = "/webview/restore/contract";
    private const string restoreAPIURL = "/webview/restore/restore_account_select";
    private const float FadeSeconds = 0.4f;

    private SceneObject? linkagePanel;
    private WebView? webView;
    /// <summary>
    /// Set at each opening and kept for the redirects that follow.
    /// </summary>
    private string baseUrl = "";

    [Callable]
    public void ShowRestoreWebView(string url)
    {
        ShowPanel();
        var view = webView = FindWebView();
        // What told of a device without an account must not go out with the account's own pages.
        view.Clear();
        // Decides headers and page together: with an account, the backup headers and the contract
        // page; without one, the auth headers, the restore info and the account selection.
        var hasAccount = UserContext.IsUserIdCreated;
        foreach (var (name, value) in UserContext.GetHttpRequestHeader(hasAccount ? "backup" : "auth")!) view.SetHeader(url, name, value);
        if (!hasAccount) view.SetHeader(url, "X-Application-Restore-Info", UserContext.CreateXApplicationRestoreInfo());
        baseUrl = url;
        view.Url = baseUrl + (hasAccount ? backupAPIURL : restoreAPIURL);
        Debug.Log("URL : " + view.Url);
        view.Load();
    }

    [Callable]
    public void CloseRestoreWebView()
    {
        // The view is only hidden and stays in its field, so the next opening finds it with its
        // events attached.
        if (webView.Exists()) webView.Hide(FadeSeconds);
        linkagePanel.SetShown(false);
    }

    private void ShowPanel()
    {
        if (!linkagePanel.Exists())
        {
            var template = BuiltIn.Load<SceneObject>(linkagePanelPath);
            if (template.Exists())
            {
                linkagePanel = template.Instantiate(World.Current.Scenes.FindObject("Canvas"));
                // Connected only when the panel is instantiated, so opening it again doesn't add
                // the callback twice.
                if (linkagePanel.Find("Close") is SceneObject close) close.GetComponent<Button>()!.Clicked.Add(CloseRestoreWebView);
            }
            else Debug.Log("Prefab is not linked : LinkagePanelName");
        }
        linkagePanel.SetShown(true);
    }

    private WebView FindWebView()
    {
        // Returning early also skips the subscriptions below, which would otherwise run twice for
        // one view and handle each message twice.
        if (webView.Exists()) return webView;
        var place = World.Current.Scenes.FindObject(webViewName);
        if (!place.Exists()) place = new SceneObject(webViewName, World.Current.Scenes.FindObject(webViewPanelName));
        var found = place.GetComponent<WebView>();
        if (!found.Exists())
        {
            found = place.AddComponent<WebView>();
            // Only a view that is made here gets these insets; one found in the scene keeps its
            // own. A layout height of 1000 leaves 100 free at the bottom.
            found.Insets = InsetsForScreenOreitation();
        }
        found.LoadCompleted += OnLoadComplete;
        found.MessageReceived += OnReceivedMessage;
        return found;
    }

    /// <summary>A page without a panel around it leaves the bottom tenth of the screen free.</summary>
    public static Border InsetsForScreenOreitation() => new() { Bottom = (int)(GameScreen.LayoutHeight * 0.1f) };

    private void OnLoadComplete(WebView view, bool success, string? errorMessage)
    {
        // Pages reached by a redirect come through here too; a failed load is only logged and
        // doesn't show the view.
        if (success) view.Show(FadeSeconds);
        else Debug.Log("Something wrong in webview loading: " + errorMessage);
    }

    /// <summary>A page sends the player on to another page of the same server.</summary>
    private void OnReceivedMessage(WebView view, WebMessage message)
    {
        Debug.Log("OnReceivedMessage start.");
        Debug.Log("message.path : " + message.Path);
        var target = message.Arguments.FirstOrDefault(argument => argument.Key == "url").Value;
        // Messages other than a redirect, or without a url argument, are ignored.
        if (message.Path != "redirect" || target is null) return;
        var rest = string.Join('&',
            message.Arguments.Where(argument => argument.Key != "url").Select(argument => $"{argument.Key}={argument.Value}"));
        // The url argument becomes the path and the others the query: url=page, a=1 and b=2 give
        // baseUrl followed by /page?a=1&b=2. With no others, the question mark is left out.
        view.Url = $"{baseUrl}/{target}{(rest == "" ? "" : "?" + rest)}";
        Debug.Log("access url : " + view.Url);
        view.Load();
    }
}
