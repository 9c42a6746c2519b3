using ONYR.Desktop;
using ONYR.Server;

namespace ONYR.Tools;

/// <summary>The developers' program: the game with its debug menu, on content as it is written, beginning in a tool scene.</summary>
internal sealed class DeveloperLaunch(string scene, string content) : Launch
{
    protected override string Usage => $"""
        usage: play --dev [SCENE] [--content DIR] [the options of play]
          SCENE is one of {string.Join(", ", DeveloperRun.ToolScenes(content))}; or EntryPointScene, where players begin.
          --content DIR read and save authored content in DIR, not in the project's own folder
        The right mouse button opens the debug menu.
        """;

    protected override string Title => "蒼環 DRENN (開発用)";
    protected override string FolderName => "Onyr-dev";
    protected override bool IsForDevelopers => true;

    public static int Start(string[] arguments)
    {
        var words = arguments.ToList();
        var scene = NavigationHelper.ToSceneName(SceneType.BOOT_STRAP_SCENE);
        if (words is [[not '-', ..] named, ..]) (scene, words) = (named, words[1..]);
        var content = DeveloperRun.ProjectContent;
        if (words.IndexOf("--content") is >= 0 and var at && at + 1 < words.Count)
        {
            content = System.IO.Path.GetFullPath(words[at + 1]);
            words.RemoveRange(at, 2);
        }
        var isKnown = scene == NavigationHelper.ToSceneName(SceneType.ENTRY_POINT_SCENE)
            || DeveloperRun.ToolScenes(content).Contains(scene);
        // An empty word is no option, so that the program says how it is used.
        return new DeveloperLaunch(scene, content).Run(isKnown ? [.. words] : [""]);
    }

    protected override void Prepare() => DeveloperRun.Prepare(content);
    protected override void Begin(ServerBesideGame? server) => DeveloperRun.Begin(scene, server is null ? null : () => server.Server);
    protected override void Opened(GameWindow window) => DeveloperRun.Current.Window = window;

    protected override void AddCommands(RemoteControl control)
    {
        control.Add("rightclick", _ =>
        {
            World.State<InputState>().RightButton.IsHeld = true;
            control.Do("wait 0.05");
            World.State<InputState>().RightButton.IsHeld = false;
            control.Do("wait 0.5");
        });
        // The right button stays down, or a key, for the command that follows: "with right move 0 0", "with Control key Z".
        control.Add("with (right | KEY) COMMAND", words =>
        {
            if (words.Split(' ', 2) is not [var held, var command]) throw new FormatException();
            var input = World.State<InputState>();
            if (held == "right") input.RightButton.IsHeld = true;
            else input.KeyDown(Enum.Parse<Key>(held));
            control.Do(command);
            control.Do("wait 0.1");
            if (held == "right") input.RightButton.IsHeld = false;
            else input.KeyUp(Enum.Parse<Key>(held));
        });
        // As the window's close button does.
        control.Add("close", _ =>
        {
            if (World.Current.MayQuit?.Invoke() ?? true) World.Current.Quit();
        });
        control.Add("placed NAME [X Z]", words => Tool.LevelEditor.EditorRehearsal.CheckPlaced(control, words));
    }
}
