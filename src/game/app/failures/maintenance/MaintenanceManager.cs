using FooterButtonType = ONYR.UI.Common.Window.WebviewWindow.FooterButtonType;

namespace ONYR.UI.Common.Maintenance;

/// <summary>Shows the server's page about a maintenance. Closing it leads to where the player can still be: the title or the home.</summary>
public sealed class MaintenanceManager
{
    public const string PARAMETER_NAME_MAINTENANCE_ID = "maintenance_id";

    /// <summary>A way back waits until the page is closed.</summary>
    private bool isOpenWindow;

    public static MaintenanceManager Instance => World.State<MaintenanceManager>();

    /// <summary>Does nothing while a page is open from which the player finds back.</summary>
    public Task OpenMaintenanceWindowAsync(int maintenanceId, FooterButtonType footerButtonType)
    {
        if (isOpenWindow || NavigationHelper.FindWindow<WebviewWindow>().Exists()) return Task.Empty();
        if (footerButtonType == FooterButtonType.HOME && !UserData.IsEndInitialTutorial()) footerButtonType = FooterButtonType.TITLE;
        isOpenWindow = footerButtonType is FooterButtonType.HOME or FooterButtonType.TITLE;
        return OpenWebViewAsync(maintenanceId, footerButtonType).ContinueWith(() => footerButtonType switch
        {
            FooterButtonType.HOME => LeaveFor(() => NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, new SceneParameterBase { isSafeParge = true, isForceSceneTransition = true })),
            FooterButtonType.TITLE => LeaveFor(() => CommonManager.Instance.RepeatAppInitialize(isSkipPurchaseAlert: true)),
            _ => null,
        });
    }

    public Task OpenWebViewAsync(int maintenanceId, FooterButtonType footerButtonType) => WebviewWindow.OpenAsync(new()
    {
        displayTarget = OnyrSetting.WebViewDisplayTarget.MAINTENANCE,
        queryParameter = new() { [PARAMETER_NAME_MAINTENANCE_ID] = $"{maintenanceId}" },
        onCloseWindow = () => isOpenWindow = false,
        buttonType = footerButtonType,
        isFinishFadeOutClose = footerButtonType is FooterButtonType.HOME or FooterButtonType.TITLE,
    });

    private IEnumerator LeaveFor(Action next)
    {
        CommonUI.DisableInputBlock();
        while (isOpenWindow) yield return null;
        next();
    }
}
