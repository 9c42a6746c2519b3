using System;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.Deck;
using ONYR.Data.WebAPI.Myroom;
using ONYR.Data.WebAPI.Unit;
using ONYR.Data.WebAPI.Weapon;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Testing;
using ONYR.UI.Scenes.Myroom;
using Plovak.Brova.Client.Network.WebAPI;

namespace ONYR.Tests.Home;

/// <summary>The whole program without a window, from its start to the title, and then with a player who comes home.</summary>
public sealed class HomeGame : IDisposable
{
    private readonly string folder;
    private readonly ServerBesideGame server;
    private readonly RemoteControl player;

    /// <summary>
    /// Ends when the words can be read; without any, before the first frame. Files may be prepared before the program starts, or be those
    /// of a game that was left.
    /// </summary>
    public HomeGame(Action? prepareFiles = null, string? words = "クリックではじめる", string? folder = null, int seed = 1,
        string? served = null, SteppedTime? time = null)
    {
        this.folder = folder ??= Directory.CreateTempSubdirectory("onyr-home-").FullName;
        World = new HeadlessWorld(time, seed);
        (Folders.Current.Data, Folders.Current.Cache) = (Path.Combine(folder, "data"), Path.Combine(folder, "cache"));
        prepareFiles?.Invoke();
        server = ServerBesideGame.Start(Path.Combine(folder, "server"), served ?? Repository.Path("artifacts/content/served"));
        player = new(World.World, null);
        World.World.Scenes.Load(NavigationHelper.ToSceneName(SceneType.ENTRY_POINT_SCENE));
        if (words is not null) player.Do("until text " + words);
    }

    public HeadlessWorld World { get; }
    public GameServer Server => server.Server;

    public string Do(string command) => player.Do(command);

    /// <summary>
    /// Loads what players have, and opens the home as if they had come so far with the initial tutorial. Players who know the home
    /// find it without guides and notices.
    /// </summary>
    public void ComeHome(TutorialConst.TutorialProgress progress = TutorialConst.TutorialProgress.HOME, bool knowsHome = true) =>
        ComeHome(World, progress, knowsHome);

    /// <summary>The same for any game at its title. Its world must be entered.</summary>
    public static void ComeHome(HeadlessWorld world, TutorialConst.TutorialProgress progress, bool knowsHome)
    {
        BuiltSounds.Install();
        Ask(world, UserApiClient.CreateUser(null));
        Ask(world, OtherApiClient.GetConstData(OnyrConst.Setup));
        Ask(world, OtherApiClient.GetNGWordList(answer => UserData.NGWords = answer.ngword_list));
        Ask(world, TutorialApiClient.GetTutorialList(answer => UserData.TutorialList = [.. answer.tutorial_list!]));
        var row = InitialTutorial.Row!;
        (row.progress_id, row.tutorial_play_flag) = ((int)progress, progress != TutorialConst.TutorialProgress.HOME);
        world.Run(InitialTutorial.UpdateProgress(row));
        if (knowsHome)
        {
            CustomPlayerPrefs.SetBool("ForceNoticeDisplay", false);
            foreach (var category in Enum.GetValues<TutorialConst.ScreenTutorialCategory>())
                if (UserData.GetScreenTutorialData(category) is { } due) world.Run(InitialTutorial.Finish(due));
        }
        // The day's login bonuses would cover the home. The switch "gifts-due" brings the next ones.
        Ask(world, MyroomApiClient.GetHomeData(new() { receive_login_bonus_flag = true }, null));
        var own = UserData.Player;
        Ask(world, UserApiClient.GetUserData(answer => own.Status = answer.user_data));
        Ask(world, UnitApiClient.GetUserUnitList(answer => own.UnitDataList = [.. answer.user_unit_list!]));
        Ask(world, WeaponApiClient.GetUserWeaponList(answer => own.WeaponDataList = [.. answer.user_weapon_list!]));
        Ask(world, DeckApiClient.GetDeckList(answer => own.DeckDataList = [.. answer.deck_list!]));
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE);
        world.Frames(2);
        world.Until(() => !NavigationHelper.IsTransition(), "the home", seconds: 30);
    }

    /// <summary>Calls that are answered on this side are none.</summary>
    private static void Ask(HeadlessWorld world, ApiCall? call)
    {
        if (call is null) return;
        world.Run(call);
        if (!call.Succeeded) throw new InvalidOperationException(call.ActionName, call.Error);
    }

    /// <summary>Ends client and server where they stand, and gives the folder with their files.</summary>
    public string Leave()
    {
        try { World.Dispose(); }
        finally { server.Dispose(); }
        return folder;
    }

    public void Dispose()
    {
        try { Leave(); }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
