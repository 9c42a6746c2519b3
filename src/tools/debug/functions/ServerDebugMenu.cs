namespace ONYR.AppDebug.Menu;

/// <summary>Shows the server's debug page in the web view, and closes itself with that.</summary>
public sealed class ServerDebugMenu : DebugMenuItem
{
    private WebviewWindow? webview;
    private Routine? opening;

    protected override void OnEnabled()
    {
        SetMenuFlags(false);
        webview = WebviewWindow.Find();
        opening = CommonUI.Instance.StartRoutine(WebviewWindow.OpenAsync(
            new()
            {
                displayTarget = OnyrSetting.WebViewDisplayTarget.SERVER_DEBUG_MENU,
                disableBackKey = false
            }));
    }

    protected override void Frame()
    {
        if (opening is not { IsRunning: true } && (!webview.Exists() || webview.State == NavigationState.INACTIVE)) CloseMenu();
    }

    protected override void OnDisabled() => SetMenuFlags(true);

    public override void OnDebugGUI() { }

    private static void SetMenuFlags(bool isOn)
    {
        if (DebugMenu.Validation()) DebugMenu.Instance.IsEnableGUI = DebugMenu.Instance.IsEnableMenuControl = isOn;
    }
}
