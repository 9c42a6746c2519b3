namespace ONYR.AppDebug.Menu;

/// <summary>Shows the program's version, and has the server ask for a newer one.</summary>
public sealed partial class AppVersionDebugMenu : DebugMenuItem
{
    private static readonly Vector2 VERSION_LABEL_SIZE = new(GUI.ScreenSize.X, 40);

    private string appVer = "";

    /// <summary>The server says that there is a newer version, and the game leads to its page.</summary>
    [PerWorld] public static partial bool SkipToTheURL { get; set; }

    protected override void OnEnabled() => appVer = AppVersionCheck.GetAppVersion();

    public override void OnDebugGUI()
    {
        // A fixed text: what the server is told is DeviceInfo.PlatformType.
        GUIHelper.Label("Device Type： " + "Android", VERSION_LABEL_SIZE);
        GUIHelper.Label("App Ver. " + appVer, VERSION_LABEL_SIZE);
        SkipToTheURL ^= GUIHelper.Button($"アプリアップデート [ {SkipToTheURL} ]", BUTTON_SIZE_L);
        if (GUI.Changed) ForcedTroubles.Apply();
    }
}
