using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Data.Const;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Scenes.BigBattleRoom;
using ONYR.UI.Utility.Battle;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>
/// The person before one game of a <see cref="FaultyRaid"/>, who gets ready, fights, and takes the way on that each window offers.
/// It acts between two frames and never waits, so that all four go on side by side whatever happens to one of them.
/// </summary>
public sealed class Partner(FaultyRaid raid, Member game)
{
    public enum FallChoice { Wait, Pay, Retire }

    private const double LookEvery = 0.3, WaitForOthers = 8, WaitForRescue = 40, QuietForRest = 1;

    private Vector2? finger;
    private Button? answered;
    private World? heard;
    private RpcManager? hub;
    private double nextLook, busyAt, awayAt, outOfRoomAt, standingAt;

    public Member Game => game;
    public Fighter Fighter { get; } = new(raid);
    public Purse Before { get; } = Purse.Of(raid.All.Server, game.UserId);

    /// <summary>The words of each window that it has answered.</summary>
    public List<string> Told { get; } = [];

    /// <summary>Seconds for which it was longest back in the room before it could fight.</summary>
    public double LongestReturn { get; private set; }

    /// <summary>Some fault has been aimed at this player.</summary>
    public bool IsVictim { get; set; }

    public bool GivesUp { get; set; }

    /// <summary>Touches nothing until the server has ended the raid, or nobody is left to end it.</summary>
    public bool Dawdles { get; set; }

    public FallChoice WhenFallen { get; set; }
    public bool HasEntered { get; private set; }

    /// <summary>At home or before a result, out of every room, and with a button within reach.</summary>
    public bool IsAtRest => raid.Now - busyAt > QuietForRest;

    public bool IsFighting => game.Status == BigBattleStatus.BATTLE && game.Ask(() => RealtimeNetwork.InRoom);

    public void Enter(RoomEntryParameter entry)
    {
        (HasEntered, busyAt) = (true, raid.Now);
        game.Enter(entry);
    }

    public void Act()
    {
        game.World.With(Fighter.NoteWin);
        if (raid.All.Worlds.Frozen.Contains(game.World)) busyAt = raid.Now;
        else game.World.With(Play);
    }

    private void Play()
    {
        if (heard != World.Current) (heard = World.Current).Logged += Hear;
        if (RpcManager.Validation() && hub != RpcManager.Instance) (hub = RpcManager.Instance).Received += Hear;
        Fighter.Play();
        if (!NavigationHelper.CompareScene(SceneType.BIG_BATTLE_ROOM_SCENE)) outOfRoomAt = raid.Now;
        if (!Fighter.IsDown) standingAt = raid.Now;
        if (game.Status != BigBattleStatus.RETRY_BATTLE || !RealtimeNetwork.InRoom) awayAt = raid.Now;
        LongestReturn = Math.Max(LongestReturn, raid.Now - awayAt);
        if (finger is { } place) World.State<InputState>().Release(place);
        finger = null;
        if (raid.Now < nextLook) return;
        nextLook = raid.Now + LookEvery;

        var buttons = World.Current.Scenes.Find<Button>();
        var answer = Answers().SelectMany(method => buttons.Where(button => Calls(button, method))).FirstOrDefault(IsInReach);
        if (answer.Exists() || !IsOut || !buttons.Exists(IsInReach)) busyAt = raid.Now;
        if (Dawdles && !raid.HasEnded && raid.Party.Any(one => !one.Dawdles && !one.IsAtRest)) return;
        if (answer.Exists() && answer != answered) Read(answer.Clicked.Bindings.First());
        answered = answer;
        if ((finger = ButtonPlaces.Of(answer)) is { } point) World.State<InputState>().Press(point);
    }

    private void Hear(LogMessage message)
    {
        raid.Note(this, $"{message.Level}: {message.Text}");
        // Who comes back as the host, or drops once more on the way, has nobody to catch up with. That has no error of its own.
        if (message is { Level: LogLevel.Error, Text: "例外発生" } && IsVictim && game.Status == BigBattleStatus.RETRY_BATTLE
            && RealtimeNetwork.MasterClient is null or { IsLocal: true })
            game.World.Forgive(message);
    }

    /// <summary>All but what comes again and again.</summary>
    private void Hear(RpcMessage message, RpcMessageInfo info)
    {
        if (message is GetEnemyPositionData or GetEnemyAngleData or GetAngleData or GetHateData) return;
        raid.Note(this, $"hears from {info.Sender.UserId}: {(message is GetBattleSynchroData ? "a snapshot" : message)}");
    }

    private void Read(Binding call)
    {
        if (call.Method == "SelectReady") raid.NoteReady(this);
        Told.Add(string.Join(" / ", call.Target.GetComponentsInChildren<Label>().Select(label => label.Text.ReplaceLineEndings(""))));
        raid.Note(this, $"answers {call.Method}: {Told[^1]}");
    }

    private static bool IsOut => !RealtimeNetwork.Connected && !NavigationHelper.IsTransition() && !CommonUI.IsInputBlocked
        && (NavigationHelper.CompareScene(SceneType.MYROOM_SCENE) || NavigationHelper.CompareScene(SceneType.BIG_BATTLE_RESULT_SCENE));

    private static bool IsInReach(Button button) => ButtonPlaces.Of(button) is not null;

    private static bool Calls(Button button, string method) =>
        button.Clicked.Bindings.Any(call => method.EndsWith(call.Method) && method == $"{call.Target.GetType().Name}.{call.Method}");

    /// <summary>The buttons that it would press now, the dearest first.</summary>
    private IEnumerable<string> Answers()
    {
        yield return "ErrorWindow.OnClickRetryButton";
        yield return "ErrorWindow.OnClickOKButton";
        yield return "ResourceUpdateWindow.OnClickUpdateButton";
        yield return "WebviewWindow.OnClickFooterButton";
        yield return "CommonWindow.OnClickButtonTwo";
        yield return "CommonWindow.OnClickButtonOne";
        yield return "CommonWindow.OnClickOutButtonCenter";
        yield return "TitleTopController.OnClickStartButton";
        yield return "BigBattleInterruptionWindowController." + (GivesUp ? "OnClickRetireButton" : "OnClickReturnButton");
        yield return "BigBattleInterruptionRetireConfirmWindowController.OnClickOKButton";
        yield return "BigBattleRoomFirstInformationWindow.OnClickCloseButoon";
        yield return "BigBattleContinueConfirmationWindow.OnClickBillingCurrencyButton";
        yield return "BigBattleRetireWindow.OnClickRetireEnter";
        if (WhenFallen == FallChoice.Pay) yield return "BigBattleContinueWindow.OnClickContinueEnterButton";
        if (WhenFallen == FallChoice.Retire || raid.Now - standingAt > WaitForRescue)
            yield return "BigBattleContinueWindow.OnClickRetireButton";
        if (raid.Now - outOfRoomAt > (RealtimeNetwork.PlayerList.Count == FaultyRaid.Size ? 1 : WaitForOthers) && !raid.LingersInRoom)
            yield return "BigBattleRoomDefaultScreen.SelectReady";
    }

    public override string ToString() => game.Ask(() =>
        $"{World.Current.Scenes.Active?.Name} {game.Status} "
        + $"{(RealtimeNetwork.IsMasterClient ? "host" : RealtimeNetwork.InRoom ? "guest" : "out")}"
        + $" {Fighter}{(CommonUI.IsInputBlocked ? " blocked" : "")}: {game.Screen}");
}
