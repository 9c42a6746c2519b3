using ONYR.Server;
using ONYR.Tests.Home;
using ONYR.Tools;

namespace ONYR.Tests;

/// <summary>The developers' program without a window.</summary>
internal static class DeveloperGame
{
    /// <summary>Ends before the first frame. The folder may be that of a game that was left.</summary>
    public static HomeGame Start(string scene = "BootStrapScene", string? folder = null)
    {
        var game = new HomeGame(() => DeveloperRun.Prepare(DeveloperRun.ProjectContent), words: null, folder);
        game.Server.To("developers");
        DeveloperRun.Begin(scene, () => game.Server);
        return game;
    }

    /// <summary>Taps the objects one after the other.</summary>
    public static void Tap(this HomeGame game, params string[] names) => Array.ForEach(names, name => game.Do("tap object " + name));

    /// <summary>From the page of settings to the title.</summary>
    public static void Boot(this HomeGame game)
    {
        game.Tap("起動");
        game.Do("until text クリックではじめる");
    }
}
