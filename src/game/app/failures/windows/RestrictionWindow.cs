using ONYR.UI.Title;

namespace ONYR.UI.Common.Window;

public sealed class RestrictionWindowParameter : WindowParameter
{
    public RestrictionWindow.DisplayType displayType { get; set; } = RestrictionWindow.DisplayType.MYROOM;
}

/// <summary>
/// The service has restricted the player's account. What the window says and where it leads depends on where the player is.
/// </summary>
public sealed class RestrictionWindow : BlockingWindow
{
    public enum DisplayType { TITLE = 0, CHAT = 1, MYROOM = 2 }

    [Authored("titleRestrictionDisplay")] private SceneObject TitleDisplay { get; set; } = null!;
    [Authored("chatRestrictionDisplay")] private SceneObject ChatDisplay { get; set; } = null!;
    [Authored("myroomRestrictionDisplay")] private SceneObject MyroomDisplay { get; set; } = null!;

    public static RestrictionWindow? Instance => ObjectFactory.Window.Single<RestrictionWindow>();

    public void Open(DisplayType displayType) => CommonUI.Instance.StartRoutine(OpenAsync(displayType));

    /// <summary>An open window keeps what it shows.</summary>
    public Task OpenAsync(DisplayType displayType) => OpenAsync(new RestrictionWindowParameter { displayType = displayType });

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var displayType = (parameter as RestrictionWindowParameter ?? new()).displayType;
        TitleDisplay.SetActive(displayType == DisplayType.TITLE);
        ChatDisplay.SetActive(displayType == DisplayType.CHAT);
        MyroomDisplay.SetActive(displayType == DisplayType.MYROOM);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    /// <summary>Back to the title's first screen, from wherever the player is.</summary>
    [Callable]
    public void OnClickMyroomOKButton()
    {
        Close();
        if (!NavigationHelper.CompareScene(SceneType.TITLE_SCENE)) CommonManager.IntrruptGoToScene(SceneType.TITLE_SCENE);
        else if (NavigationHelper.CompareScreen<TitleTopScreen>()) NavigationHelper.AllWindowClose();
        else NavigationHelper.GoToScreenWithCleanCache<TitleTopScreen>(new ScreenParameterBase { isEnableFade = true });
    }

    [Callable]
    public void OnClickChatOKButton()
    {
        Close();
        if (ChatNewWindowController.Current is ChatNewWindowController chat) chat.OnCloseButton();
    }

    [Callable]
    public void OnClickContact()
    {
        // The page opens while this window is still on its way out.
        TitleDisplay.SetActive(false);
        Close();
        CommonUI.Instance.StartRoutine(
            WebviewWindow.OpenAsync(new() { displayTarget = OnyrSetting.WebViewDisplayTarget.CONTACT, disableBackKey = false }));
    }

    /// <summary>Any answer tells whether the restriction still holds; the next try counts on it.</summary>
    [Callable]
    public void OnClickClose()
    {
        Close();
        CommonUI.Instance.StartRoutine(new Task(OtherApiClient.GetConstData(OnyrConst.Setup)));
    }
}
