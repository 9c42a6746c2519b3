namespace ONYR.UI.Common.Window;

/// <summary>Which of the server's pages the web view window shows, and how it ends.</summary>
public sealed class WebviewWindowParameter : WindowParameter
{
    public OnyrSetting.WebViewDisplayTarget displayTarget { get; set; }

    /// <summary>The page's query.</summary>
    public Dictionary<string, object?>? queryParameter { get; set; }

    /// <summary>The page is one of the game server's.</summary>
    public bool isApiServerConnect { get; set; } = true;

    /// <summary>The screen is covered before the window closes.</summary>
    public bool isFinishFadeOutClose { get; set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action? onClickFooterButton { get; set; }
    public Action? onCloseWindow { get; set; }

    /// <summary>The button below the page once it has loaded.</summary>
    public WebviewWindow.FooterButtonType buttonType { get; set; } = WebviewWindow.FooterButtonType.CLOSE;
}
