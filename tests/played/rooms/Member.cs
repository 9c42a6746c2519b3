using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Config;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.WebAPI.Deck;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Testing;
using ONYR.Tests.Home;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Scenes.BigBattleRoom;
using ONYR.UI.Scenes.Matching;

namespace ONYR.Tests.Rooms;

/// <summary>One whole game of a <see cref="Gathering"/>.</summary>
public sealed class Member
{
    /// <summary>What the log says when a link breaks or a room turns a player away.</summary>
    public static readonly string[] LinkErrors =
    [
        "ConnectionLost", "ConnectFailed", "ルームサービス接続失敗", "ルームサービスとの接続が切れました", "JoinRoomFailed", "ルーム参加失敗",
        "Only the host of a waiting room sets out.",
    ];

    /// <summary>The starting decks of the members in turn, so that four of them make the party that a room wants.</summary>
    private static readonly int[] roles = [RoleCount.Attacker, RoleCount.Tanker, RoleCount.Healer, RoleCount.Attacker];

    private readonly Gathering gathering;
    private readonly string folder;
    private readonly int roundsAFrame;
    private readonly List<string> allowed = [];
    private RemoteControl player = null!;

    public Member(Gathering gathering, string folder, int roundsAFrame)
    {
        (this.gathering, this.folder, this.roundsAFrame) = (gathering, folder, roundsAFrame);
        Start();
    }

    public HeadlessWorld World { get; private set; } = null!;

    /// <summary>Its latest line to the room service.</summary>
    public MemoryLink Link { get; private set; } = null!;

    /// <summary>Seconds for which each twentieth packet holds up those behind it.</summary>
    public double Jitter { get; set; }

    public int UserId => Ask(() => UserData.Player.Status!.user_id);

    /// <summary>Whom its waiting room shows, in the order of the seats.</summary>
    public int[] Seats =>
        Ask(() => ComponentBase.FindObjects<BigBattleRoomJoinUserCtrl>().Select(seat => seat.UserId).Where(id => id != 0).ToArray());

    public int RoomNumber => Ask(() => RealtimeRoom.GetRoomId(RealtimeRoom.RoomIdPrefix.BigBattleRoom));

    public BigBattleManager.BigBattleStatus? Status =>
        Ask<BigBattleManager.BigBattleStatus?>(() => BigBattleManager.Validation() ? BigBattleManager.Instance.bigBattleStatus : null);

    private void Start()
    {
        World = gathering.Worlds.Add(roundsAFrame).Allow([.. allowed]);
        World.FrameSeconds = (double)roundsAFrame / gathering.FrameRate;
        World.With(() =>
        {
            (Folders.Current.Data, Folders.Current.Cache) = (Path.Combine(folder, "data"), Path.Combine(folder, "cache"));
            BuiltPackages.Install();
            Setting.Set(OnyrSetting.GameServerSetting, gathering.Server.Address);
            var steady = gathering.Chance.NextDouble() * 0.05;
            RealtimeNetwork.Session.Dial = () => Link = gathering.Server.DialInMemory(() => steady + gathering.Chance.NextDouble() * 0.1
                + (Jitter > 0 && gathering.Chance.Next(20) == 0 ? Jitter : 0));
            World.World.On(FramePhase.Input, () => gathering.Server.Rooms.Memory.Pump());
            World.World.Scenes.Load(NavigationHelper.ToSceneName(SceneType.ENTRY_POINT_SCENE));
        });
        player = World.NewPlayer();
    }

    /// <summary>Errors that its log may have from now on, also after a restart.</summary>
    public void Allow(params string[] errors)
    {
        allowed.AddRange(errors);
        World.Allow(errors);
    }

    /// <summary>Its link breaks, and both sides know at once.</summary>
    public void Cut()
    {
        Allow(LinkErrors);
        Link.Cut();
    }

    /// <summary>Its program dies without a word to anybody. It is started anew with its files.</summary>
    public void Kill()
    {
        // A line that is silent already stays so: the service finds it out by itself.
        if (Link is { IsStalled: false }) Link.Cut();
        StartAnew();
    }

    /// <summary>Its player closes the window, and the line takes the last words along. It is started anew.</summary>
    public void Close()
    {
        World.World.Quit();
        StartAnew();
    }

    private void StartAnew()
    {
        gathering.Worlds.Frozen.Remove(World);
        World.Dispose();
        Start();
    }

    /// <summary>It is killed, and its player goes on past the title.</summary>
    public void Restart()
    {
        Kill();
        Do("until text クリックではじめる", "tap object TapArea");
    }

    public void ComeHome(int place)
    {
        Do("until text クリックではじめる");
        World.WithSounds().With(() =>
        {
            HomeGame.ComeHome(World, TutorialConst.TutorialProgress.HOME, knowsHome: true);
            var own = UserData.Player;
            UserData.CurrentDeckNumber = own.DeckDataList!
                .First(deck => RoleCount.RoleOf(own.GetUnitData(deck.main_user_unit_id)!.unit_id) == roles[place % roles.Length])
                    .deck_number;
            World.Run(DeckApiClient.SetMainDeckNumber(new() { deck_number = UserData.CurrentDeckNumber }));
        });
    }

    public T Ask<T>(Func<T> question) => World.With(question);

    /// <summary>Commands of the remote control, one after the other. All games run meanwhile.</summary>
    public void Do(params string[] commands) => Array.ForEach(commands, command => player.Do(command));

    public bool CanTouch(string target) => Ask(() => RemoteControl.CanTouch(target));

    public string Screen => player.Do("show");

    public bool Reads(string words) => Screen.Contains(words);

    public bool IsIn(SceneType scene) => Ask(() => NavigationHelper.CompareScene(scene) && !NavigationHelper.IsSceneTransition());

    /// <summary>Begins an entry, as a menu would.</summary>
    public void Enter(RoomEntryParameter entry) =>
        Ask(() => CommonUI.Instance.StartRoutine(RoomEntryTask.Create(entry, CommonUI.Instance.SceneObject)));

    public int CreateRoom(int stage = Gathering.Stage)
    {
        Enter(new() { EntryStatus = RoomEntryStatus.CREATE, StageId = stage });
        Do("until text 仲間を集めよう", "tap text 閉じる");
        return RoomNumber;
    }

    public void UntilHome() => gathering.Until(() => IsIn(SceneType.MYROOM_SCENE) && !Ask(() => RealtimeNetwork.Connected), "the home", 30);
}
