namespace ONYR.AppDebug.Menu;

/// <summary>Shows the program's version, and has the server ask for a newer one.</summary>
public sealed partial class AppVersionDebugMenu : DebugMenuItem
{
    private static readonly Vector2 VERSION_LABEL_SIZE = new(GUI.ScreenSize.X, 40);

    private string appVer = "";

    [PerWorld] public static partial bool SkipToTheURL { get; set; }

    protected override void OnEnabled() => appVer = AppVersionCheck.GetAppVersion();

    public override void OnDebugGUI()
    {
        GUIHelper.Label("Device Type： " + "Android", VERSION_LABEL_SIZE);
        GUIHelper.Label("App Ver. " + appVer, VERSION_LABEL_SIZE);
        SkipToTheURL ^= GUIHelper.Button($"アプリアップデート [ {SkipToTheURL} ]", BUTTON_SIZE_L);
        if (GUI.Changed) ForcedTroubles.Apply();
    }
}
