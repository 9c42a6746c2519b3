using ONYR.Server;
using Path = System.IO.Path;

namespace ONYR.Tools;

/// <summary>Makes a world a developer's, and knows what its tools may reach outside of it.</summary>
public sealed class DeveloperRun
{
    private Func<GameServer>? server;

    public static DeveloperRun Current => World.State<DeveloperRun>();

    /// <summary>The authored content of the project that this program was built in.</summary>
    public static string ProjectContent
    {
        get
        {
            for (var above = new System.IO.DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
                if (System.IO.File.Exists(Path.Combine(above.FullName, "Onyr.slnx"))) return Path.Combine(above.FullName, "content");
            return Path.GetFullPath("content");
        }
    }

    /// <summary>None while the game plays on somebody else's server.</summary>
    public GameServer? Server => server?.Invoke();

    /// <summary>The server that the program was started with, whatever has been chosen since.</summary>
    public string OwnServerUrl { get; private set; } = "";

    /// <summary>None in a headless run.</summary>
    public GameWindow? Window { get; set; }

    /// <summary>A tool scene has fetched all packages and sounds in this run.</summary>
    internal bool HasContents { get; set; }

    public static IEnumerable<string> ToolScenes(string content) => new SourceFolder(Path.Combine(content, "tools", "Scenes")).Names;

    /// <summary>Call it before anything is loaded.</summary>
    public static void Prepare(string content)
    {
        var authoring = World.State<Authoring>();
        (authoring.Folder, authoring.HasTools) = (content, true);
        DeveloperSettings.IsDeveloperRun = true;
        Debug.IsEnabled = true;
    }

    /// <summary>
    /// Call it once the entry scene is on its way. A tool scene replaces that within the same frame, and inherits what it keeps.
    /// </summary>
    public static void Begin(string scene, Func<GameServer>? server)
    {
        (Current.server, Current.OwnServerUrl) = (server, OnyrSetting.GetGameServerURL());
        WebApiSettings.DebugDataClasses = [typeof(UnitApiClientDebug), typeof(WeaponApiClientDebug)];
        var scenes = World.Current.Scenes;
        scenes.SceneLoaded += AddTools;
        if (scene != NavigationHelper.ToSceneName(SceneType.ENTRY_POINT_SCENE)) scenes.Load(scene);

        void AddTools(Scene _)
        {
            scenes.SceneLoaded -= AddTools;
            BuiltIn.Load<SceneObject>("Tools/Developer")!.Instantiate();
            GlobalHooks.RegisterDebugMenu();
        }
    }
}
