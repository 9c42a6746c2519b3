/*
 * Gives the menus of the home one shared set of bars, chat window, cameras and background picture,
 * reached through static accessors that lead to the single Instance. MyroomScreenBase drives it:
 * when a screen becomes active it sets the title and its depth here and, if its template asks for
 * it, calls SetupMyroomCommonUIAsync. The answer to that call goes through Show to the badges and
 * the chat window, and sets the time before which unforced calls are skipped.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>What all menus of the home share: bars, chat, cameras, the picture behind them and the fader.</summary>
public sealed partial class MyroomUI : SingletonComponentBase<MyroomUI>
{
    /// <summary>
    /// MinValue lies before any real time, so the first unforced call goes through. Only an answer
    /// moves it on, so after a failed call the next screen that asks tries again.
    /// </summary>
    private DateTime nextHomeApiCallTime = DateTime.MinValue;

    [Authored("header")] private Header HeaderBar { get; set; } = null!;
    [Authored("screenTitleHeader")] private ScreenTitleHeader TitleBar { get; set; } = null!;
    [Authored("footer")] private Footer FooterBar { get; set; } = null!;
    [Authored("chat")] private ChatNewWindowController ChatWindow { get; set; } = null!;
    [Authored("commonWindow")] private CommonWindow? Dialog { get; set; }
    [Authored("frontWindow")] private BackgroundWindow? Curtain { get; set; }
    [Authored("myroomCamera")] private Camera HomeCamera { get; set; } = null!;
    [Authored("myroomUICamera")] private Camera UICamera { get; set; } = null!;
    [Authored("backCamera")] private BackgroundCamera BlurCamera { get; set; } = null!;
    [Authored] private TextureLoader BackTextureLoader { get; set; } = null!;
    [Authored("tutorialGuideWindow")] private TutorialGuideWindow Guide { get; set; } = null!;
    [Authored("screenFader")] private ScreenFader Fader { get; set; } = null!;

    /// <summary>
    /// These accessors need a living home. Code that may run without one asks Validation first, as
    /// LoadBgTextureAsync and MyroomScreenBase.UnloadScreenAsync do.
    /// </summary>
    public static Header Header => Instance.HeaderBar;
    public static ScreenTitleHeader ScreenTitleHeader => Instance.TitleBar;
    public static Footer Footer => Instance.FooterBar;
    public static ChatNewWindowController Chat => Instance.ChatWindow;
    public static Camera MyroomUICamera => Instance.UICamera;
    public static TextureLoader BackTexture => Instance.BackTextureLoader;
    public static TutorialGuideWindow TutorialGuideWindow => Instance.Guide;
    public static ScreenFader MyroomFader => Instance.Fader;

    /// <summary>
    /// Fetches what the bars show of the player's day, at most one answer a minute unless it is forced.
    /// The callback hears of every call that was made, also of one without an answer.
    /// </summary>
    public Task SetupMyroomCommonUIAsync(bool isForceApiCall, Action<GetCommonDataResponseData?>? onCompleteApiCall)
    {
        // Taken before the call goes out, so the span counts from the question and not from the
        // answer. With a span of 60 seconds, a call made at 12:00:00 and answered at 12:00:05 lets
        // the next one through at 12:01:00.
        var now = Clock.Now;
        // A skipped call doesn't run the callback, so a caller that depends on the data has to
        // force it.
        if (!isForceApiCall && now < nextHomeApiCallTime) return Task.Empty();
        // Stays null if no answer comes, which is how the callback can tell.
        GetCommonDataResponseData? data = null;
        return new Task(MyroomApiClient.GetCommonData(answer =>
        {
            data = answer;
            nextHomeApiCallTime = now + OnyrSetting.HOME_API_CALL_TIME_SPAN;
            Show(answer);
        })).OnComplete(_ => onCompleteApiCall?.Invoke(data));
    }

    private void Show(GetCommonDataResponseData data)
    {
        SetActiveMenuButtonBadge(data.friend_request_flag);
        if (data.chat_notice_flag) ChatWindow.SetAttention();
        else ChatWindow.HideBadge();
        ChatWindow.ClearTopMessageString();
        ChatWindow.SetTopMessageString(data.system_message_list);
    }

    public void SetScreenTitleName(string text) => TitleBar.ScreenTitleLabel.Text = text;

    public void SetScreenTitleHeaderDepth(int baseDepth, int offsetDepth)
    {
        // Setup runs only on a real change. Two screens in a row with FrontUI and offset 0 leave
        // the panel as it is.
        var setting = TitleBar.PanelDepthSetting;
        if ((int)setting.BaseDepth != baseDepth || setting.OffsetDepth != offsetDepth)
            setting.Setup((OnyrPanelDepth)baseDepth, offsetDepth, isImmediate: true);
    }

    public void SetActiveMenuButtonBadge(bool isActive)
    {
        // Both bars have a menu button and a screen may show either, so the two badges are kept
        // alike.
        HeaderBar.SetActiveMenuButtonBadge(isActive);
        TitleBar.SetActiveMenuButtonBadge(isActive);
    }

    /// <summary>Shows a picture behind the menus. Nothing happens without a home.</summary>
    public static IEnumerator LoadBgTextureAsync(string textureName)
    {
        if (!Validation()) yield break;
        var loader = BackTexture;
        // Turned on even when the right picture is loaded already, because an earlier screen may
        // have switched it off.
        loader.IsActive = true;
        if (!loader.IsUsed || loader.TextureName != textureName) yield return loader.LoadAsync(textureName);
    }

    public static Task CreateLoadBgTextureTask(string textureName) => new(LoadBgTextureAsync(textureName));
}
