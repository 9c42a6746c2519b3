using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using ONYR.Data.WebAPI.Debug.Room;
using ONYR.Data.WebAPI.Debug.Top;
using ONYR.Server.Protocol;
using ONYR.Testing;
using ONYR.Tools;
using Xunit;
using Path = System.IO.Path;

namespace ONYR.Tests;

/// <summary>What players get holds nothing of the tools, and answers none of their calls.</summary>
public sealed class PlayersProgramTests
{
    [Fact]
    public void NoTypeOfTheToolsIsInIt()
    {
        var tools = typeof(DeveloperRun).Assembly;
        // The desktop program must have been built before, as First throws when no such file is
        // found.
        var program = Path.GetDirectoryName(System.IO.Directory
            .GetFiles(Repository.Path("src/desktop/bin"), "Onyr.Game.dll", System.IO.SearchOption.AllDirectories).First())!;
        var files = System.IO.Directory.GetFiles(program, "*.dll");
        Assert.DoesNotContain(Path.GetFileName(tools.Location), files.Select(Path.GetFileName));
        var theirs = files.Where(file => Path.GetFileName(file).StartsWith("Onyr", StringComparison.OrdinalIgnoreCase))
            .SelectMany(TypesOf).ToHashSet();
        // This one belongs to the game, and shows that its types have been read.
        Assert.Contains(typeof(DebugMenu).FullName!, theirs);
        Assert.Empty(tools.GetExportedTypes().Select(type => type.FullName!).Intersect(theirs));

        static List<string> TypesOf(string file)
        {
            // Reads the metadata without loading the assembly into the test's process.
            using var image = new PEReader(System.IO.File.OpenRead(file));
            var all = image.GetMetadataReader();
            // The list is filled at once, because a lazy query would read the metadata after the
            // image is disposed.
            return [.. all.TypeDefinitions.Select(all.GetTypeDefinition)
                .Select(type => $"{all.GetString(type.Namespace)}.{all.GetString(type.Name)}")];
        }
    }

    [Fact]
    public void NoSceneOfTheToolsIsInIt()
    {
        using var world = new HeadlessWorld();
        Assert.All(DeveloperRun.ToolScenes(DeveloperRun.ProjectContent), scene => Assert.Null(BuiltIn.Load<SceneAsset>("Scenes/" + scene)));
        // Shows that the loader does find scenes, so the nulls above mean absence.
        Assert.NotNull(BuiltIn.Load<SceneAsset>("Scenes/TitleScene"));
    }

    [Fact]
    public void OnlyADevelopersServerAnswersDebugCalls()
    {
        using var game = new ClientAndServer(withBuiltContent: true);
        using var browser = new System.Net.Http.HttpClient();
        game.SignIn();
        game.World.Allow("This server has no debug pages.");
        const int Stage = Raids.RaidGame.BurningStreet;
        string[]? canned = null;
        // Without isMock: false this call gets its canned answer even while the server's switch is
        // off. Ask therefore turns the mock off to reach the server.
        game.World.Run(TopApiClient.CheckMasterData(answer => canned = answer.result));
        Assert.Equal(["test", "test2"], canned!);
        // Ask returns a finished array, so these results are from before the switch although they
        // are compared after it.
        var refused = Ask();
        game.Server.With(_ => { Setting.Set(Developers.Switch, "1"); return 0; });
        Assert.Equal([false, false, false, false], refused);
        Assert.Equal([true, true, true, true], Ask());

        bool[] Ask()
        {
            // The calls are made anew for each round, since each keeps its own Succeeded. The
            // order counts: room 7 has to be opened before JoinRaid can find its stage.
            ApiCall[] calls =
            [
                TopApiClient.CheckMasterData(answer => Assert.Empty(answer.result!), isMock: false),
                RoomApiClient.OpenRoom(new() { room_name = "BigBattleRoom_7", big_battle_room_id = 7, big_battle_stage_id = Stage }),
                RoomApiClient.JoinRaid(7, raid => Assert.Equal(Stage, raid.big_battle_stage_id)),
            ];
            foreach (var call in calls) game.World.Run(call);
            using var page = browser.Send(new(System.Net.Http.HttpMethod.Get,
                $"{game.Server.Address}/{OnyrSetting.WEB_VIEW_SERVER_DEBUG_MENU_URL.TrimStart('/')}"));
            return [.. calls.Select(call => call.Succeeded), page.IsSuccessStatusCode];
        }
    }

    [Fact]
    public void OnlyADevelopersGameLetsItsClockBeSet()
    {
        using var raid = new Raids.RaidGame(Raids.RaidGame.BurningStreet);
        Assert.InRange(SetClock(), 0, 10);
        DeveloperSettings.IsDeveloperRun = true;
        // The clock runs on during the frames after the message, so 31 is accepted beside 30.
        Assert.InRange(SetClock(), 30, 31);

        int SetClock()
        {
            // The message needs some frames to take effect before the time is read.
            RpcManager.Send(new GetDebugElapsedTimeData(30));
            raid.World.Frames(5);
            return BattleTimeManager.Instance.ElapsedTime;
        }
    }

    [Fact]
    public void OnlyADeveloperStandsInForAnotherPlayer()
    {
        using var world = new HeadlessWorld();
        // The dummy id alone changes nothing: the result stays 0 until the run counts as a
        // developer's.
        DeveloperSettings.DummyUserId = 42;
        Assert.Equal(0, Debug.GetUserId());
        DeveloperSettings.IsDeveloperRun = true;
        Assert.Equal(42, Debug.GetUserId());
    }
}
