namespace ONYR.UI.Scenes.Tools.BootStrap;

/// <summary>Holds the start-up back until the developer has made the settings, and then opens the chosen scene.</summary>
public sealed class BootButton : ComponentBase, IGUIRenderer
{
    [Authored] private ToolStartup Startup { get; set; } = null!;
    [Authored] private BootStrapDebugMenu Settings { get; set; } = null!;

    protected override void Created() => GUICanvas.Add(this);

    public void OnGUI()
    {
        if (DebugMenu.Instance.status != DebugMenu.Status.CLOSED) return;
        GUIHelper.Label("蒼環 DRENN 開発用", new Rect(8, 16, 390, 60), 32);
        GUIHelper.Label("起動後は、右クリックでデバッグメニューが開きます。", new Rect(8, 76, 390, 32));
        if (!GUI.Button(new(410, 24, 200, 88), "起動", GUI.Skin.Button with { Background = Palette.Lacquer, FontSize = 28 })) return;
        // The start-up may have to ask something, and the page would lie over that.
        Enabled = Settings.Enabled = false;
        // A tool scene sets the game up as far as it needs.
        if (Settings.StartScene == NavigationHelper.ToSceneName(SceneType.TITLE_SCENE)) Startup.Begin();
        else World.Current.Scenes.Load(Settings.StartScene);
    }
}
