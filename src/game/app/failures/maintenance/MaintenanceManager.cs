using ONYR.UI.Scenes.Myroom.Home;
using FooterButtonType = ONYR.UI.Common.Window.WebviewWindow.FooterButtonType;

namespace ONYR.UI.Common.Maintenance;

/// <summary>
/// Shows the server's page about a maintenance. Closing it leads to where the player can still be: the title or the home.
/// </summary>
public sealed class MaintenanceManager
{
    public const string PARAMETER_NAME_MAINTENANCE_ID = "maintenance_id";

    /// <summary>A way back waits until the page is closed.</summary>
    private bool isOpenWindow;

    public static MaintenanceManager Instance => World.State<MaintenanceManager>();

    /// <summary>Ends when the player sees the page. Does nothing while there is one from which he finds back.</summary>
    public Task OpenMaintenanceWindowAsync(int maintenanceId, FooterButtonType footerButtonType)
    {
        if (isOpenWindow) return Task.Empty();
        if (footerButtonType == FooterButtonType.HOME && !UserData.IsEndInitialTutorial()) footerButtonType = FooterButtonType.TITLE;
        isOpenWindow = footerButtonType is FooterButtonType.HOME or FooterButtonType.TITLE;
        return new(CommonUI.Outlive(new Task(Open(maintenanceId, footerButtonType))));
    }

    private IEnumerator Open(int maintenanceId, FooterButtonType wayOn)
    {
        // Another page makes room, and whatever was under way has covered the screen, or is just about to.
        yield return NavigationHelper.CloseWindowAsync<WebviewWindow>();
        var opening = OpenWebViewAsync(maintenanceId, wayOn);
        yield return opening;
        isOpenWindow &= opening.IsCompleted;
        yield return opening.OrFail();
        if (isOpenWindow) CommonUI.Instance.StartRoutine(wayOn == FooterButtonType.HOME ? GoToHomeTop() : GoToTitleAsync());
        CommonUI.DisableInputBlock();
        yield return CommonUI.WaitFadeProcess();
        yield return CommonUI.PlayFadeInAsync(ScreenFader.FADE_DEFAULT_VALUE);
    }

    public Task OpenWebViewAsync(int maintenanceId, FooterButtonType footerButtonType) => WebviewWindow.OpenAsync(new()
    {
        displayTarget = OnyrSetting.WebViewDisplayTarget.MAINTENANCE,
        queryParameter = new() { [PARAMETER_NAME_MAINTENANCE_ID] = $"{maintenanceId}" },
        onCloseWindow = OnCloseWindow,
        buttonType = footerButtonType,
        isFinishFadeOutClose = footerButtonType is FooterButtonType.HOME or FooterButtonType.TITLE,
    });

    /// <summary>Once the page is closed the game starts over.</summary>
    public Task GoToTitleAsync() => new(Leave(() => CommonManager.Instance.RepeatAppInitialize(isSkipPurchaseAlert: true)));

    /// <summary>Once the page is closed the player is at home.</summary>
    public Task GoToHomeTop() => new(Leave(() =>
        CommonManager.IntrruptGoToScene(SceneType.MYROOM_SCENE,
            new MyroomSceneParameter { isSafeParge = true, isForceSceneTransition = true }, typeof(HomeTopScreen))));

    public void OnCloseWindow() => isOpenWindow = false;

    public IEnumerator WaitCloseWindow()
    {
        while (isOpenWindow && NavigationHelper.FindWindow<WebviewWindow>().Exists()) yield return null;
    }

    private IEnumerator Leave(Action next)
    {
        yield return WaitCloseWindow();
        // A page that went without a word was in the way of something that leads the player elsewhere.
        var isClosed = !isOpenWindow;
        isOpenWindow = false;
        if (isClosed) next();
    }
}
