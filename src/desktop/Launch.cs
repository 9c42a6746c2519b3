using System;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Net.Sockets;
using System.Reflection;
using Engine.Extensions;
using Microsoft.Data.Sqlite;
using ONYR.Common;
using ONYR.Config;
using ONYR.Engine;
using ONYR.Server;

namespace ONYR.Desktop;

/// <summary>Starts the game with its window and its local server, and runs it. The developers' program adds to it.</summary>
public class Launch
{
    protected virtual string Usage => Options.Usage;
    protected virtual string Title => "蒼環 DRENN";
    protected virtual int WindowWidth => 540;
    private const int WindowHeight = 960;

    /// <summary>The folder of the saved data, among those of the user's other programs.</summary>
    protected virtual string FolderName => "Onyr";

    /// <summary>Where the system keeps programs' data. A new user may not have it yet.</summary>
    private static string UserFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>The local server then answers debug calls.</summary>
    protected virtual bool IsForDevelopers => false;

    /// <summary>Returns the program's exit code.</summary>
    public int Run(string[] args)
    {
        // The project sets this, too, but DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=0 would overrule it.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

        if (args is ["--help"])
        {
            Terminal.Output.WriteLine(Usage);
            return 0;
        }
        if (Options.Read(args, out var mistake) is not { } options) return Fail(mistake ?? Usage);

        using var world = new World(options.IsStepped ? new SteppedTime() : null) { WantsFullLog = options.IsControlled };
        world.Logged += new TerminalLog().Write;
        using var entered = world.Enter();
        // Content names the game's classes.
        Assembly.Load("Onyr.Game");
        BuiltIn.Prepare();
        Prepare();
        var home = Path.GetFullPath(options.Data ?? Path.Combine(UserFolder, FolderName));
        var folder = options.Join is { } invitation ? Path.Combine(home, "servers", invitation.FolderName) : home;
        IDisposable? locked;
        try
        {
            if (options.Link is { } invited && FindRunningGame(folder) is { } running)
            {
                LinkBox.Leave(running, invited);
                Terminal.Output.WriteLine("The running game has the invitation now. Its home asks to join the room.");
                return 0;
            }
            OpenCopy(folder);
            locked = FolderLock.Take(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return FailToSave(folder, e);
        }
        using var ownFolder = locked;
        if (ownFolder is null)
            return Fail($"The game is already running with the files in {folder}. A second player needs a folder of their own: --data DIR");
        (Folders.Current.Data, Folders.Current.Cache) = (Path.Combine(folder, "data"), Path.Combine(folder, "cache"));
        Folders.Current.Copies = options.Join is null ? Path.Combine(folder, "server") : folder;
        try
        {
            if (!options.IsControlled) LinkBox.Open(folder);
            // The one around it may be a common one.
            OwnersOnly.MakeFolder(Folders.Current.Data);
            OpenChoices();
            TryDatabase();
            if (options.Join is not null) CustomPlayerPrefs.TakeChoices(Path.Combine(home, "data"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return FailToSave(folder, e); }

        if (options.Link is { } link) PreferenceStore.Current.Set(CustomUrlSchemeConst.CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY, link);

        StartTimes.Ended("process");
        return Play(options, world, home, folder);
    }

    /// <summary>Opens the servers that the game needs, and runs it with them.</summary>
    private int Play(Options options, World world, string home, string folder)
    {
        OpenDoor? door;
        try { door = options.HostPort is { } port ? new(Path.Combine(folder, "server"), port) : null; }
        catch (SocketException e) { return Fail($"{e.Message}. Name another one: --host PORT"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return FailToSave(folder, e); }
        // Guests need one of their own, too: their content comes from there, and only calls and rooms go to their friend's.
        var needsOwn = options.Join is not null || Environment.GetEnvironmentVariable(OnyrSetting.GameServerSetting) is null or "";
        using var beside = needsOwn
            ? ServerBesideGame.Start(Path.Combine(folder, "server"), door: door, isForDevelopers: IsForDevelopers) : null;
        options.Join?.Accept();
        if (options.Join?.FindProblem() is { } reason) return Fail(reason);
        // The one on which this game plays, if it runs here.
        var server = options.Join is null ? beside : null;
        if (door is not null && server is null) return Fail("--host opens the local server, but another server is configured.");
        // A controlled game answers commands on the standard output.
        using var announcement = door?.Announce(options.IsControlled ? Terminal.Errors : Terminal.Output);

        world.Scenes.Load(NavigationHelper.ToSceneName(SceneType.ENTRY_POINT_SCENE));
        Begin(server);
        var code = Show(options, world, home, server);
        return beside is { HasFailed: true } ? 1 : code;
    }

    /// <summary>Opens the window, and steps the game until it ends.</summary>
    private int Show(Options options, World world, string home, ServerBesideGame? server)
    {
        var problem = "";
        var chosen = options.IsControlled ? null : WindowSize.Read(home, WindowWidth, WindowHeight);
        var (width, height) = chosen ?? (WindowWidth, WindowHeight);
        using var window = options.IsHeadless
            ? null
            : GameWindow.Open(world, Title, width, height, out problem, isRunning: !options.IsStepped, isChosenSize: chosen is not null);
        if (window is null && !options.IsHeadless) return Fail(problem);
        if (window is not null && Font.Problem is { } missingFont) return Fail(missingFont);
        StartTimes.Ended("window");

        if (window is not null) window.Surroundings = () => BuiltIn.Load<Texture>("surroundings");
        if (window is not null) Opened(window);
        if (options.IsControlled)
        {
            var control = new RemoteControl(world, window);
            Rehearsal.Prepare(control, server);
            AddCommands(control);
            control.Run(Terminal.Input, Terminal.Output);
        }
        else
        {
            GameLoop.Run(world, window, Complete);
            if (window is not null) WindowSize.Keep(home, window);
        }
        return 0;

        // What can wait until players see something.
        void Complete()
        {
            if (window is null) return;
            if (BuiltIn.Load<Texture>("icon") is { Data: var icon }) window.SetIcon(icon);
            World.State<Sounds>().OpenDevice();
        }
    }

    /// <summary>The world is there, and nothing is loaded yet.</summary>
    protected virtual void Prepare() { }

    /// <summary>The first scene is about to be loaded.</summary>
    protected virtual void Begin(ServerBesideGame? server) { }

    protected virtual void Opened(GameWindow window) { }
    protected virtual void AddCommands(RemoteControl control) { }

    /// <summary>Files that were copied from a disc or out of an archive may be closed to writing. One of them tells it of all.</summary>
    private static void OpenCopy(string folder)
    {
        var data = new DirectoryInfo(Path.Combine(folder, "data"));
        if (!data.Exists || !data.EnumerateFiles("*.json").Any(file => file.IsReadOnly)) return;
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories)) file.IsReadOnly = false;
    }

    /// <summary>
    /// Tries the small files on which the account and the settings hang. When another user has played there, as by "sudo", they may be
    /// closed, and the game would stand still before its first screen.
    /// </summary>
    private static void OpenChoices()
    {
        foreach (var file in Directory.EnumerateFiles(Folders.Current.Data).Where(file => Path.GetExtension(file) is ".json" or ".txt"))
            FolderLock.Await(() => File.OpenRead(file).Dispose());
    }

    /// <summary>
    /// A database's path may be less long than those of other files, and how long, only the system knows. A guest's folder lies deeper, and
    /// where it can't be opened, the game would ask for ever to try again.
    /// </summary>
    private static void TryDatabase()
    {
        var longest = Path.Combine(Folders.Current.Data, "longest-database-name");
        // Each system bears these.
        if (longest.Length < 150) return;
        try
        {
            var form = new SqliteConnectionStringBuilder { DataSource = longest, Pooling = false };
            using var database = new SqliteConnection(form.ToString());
            database.Open();
        }
        catch (SqliteException e) { throw new PathTooLongException($"Its path may be too long. {e.Message}"); }
        finally { File.Delete(longest); }
    }

    /// <summary>The folder of a game that plays on somebody else's server, if there is one, since invitations lead there.</summary>
    private static string? FindRunningGame(string folder)
    {
        var servers = Path.Combine(folder, "servers");
        return (Directory.Exists(servers) ? Directory.GetDirectories(servers) : []).Append(folder).FirstOrDefault(IsRunning);

        static bool IsRunning(string folder)
        {
            using var free = FolderLock.Take(folder);
            return free is null;
        }
    }

    private static int FailToSave(string folder, Exception e) =>
        Fail($"The game can't save in {folder}. Another folder would be --data DIR. {e.Message}");

    private static int Fail(string why)
    {
        Terminal.Errors.WriteLine(why);
        return 1;
    }
}
