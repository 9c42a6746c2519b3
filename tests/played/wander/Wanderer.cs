using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Server;
using ONYR.Tests.Home;
using ONYR.Tests.Rooms;
using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.Tests.Wander;

/// <summary>
/// A player without a plan and without patience, who prefers what he has touched least. His disk may be slow, and his server near.
/// With an odd seed he also meets bad connections, new days, new content, maintenances. His game fails at an error in the log, at what
/// <see cref="Watch"/> finds, and when he can't come home at its end.
/// </summary>
public sealed class Wanderer : IDisposable
{
    private const int TrailLength = 40, TriesToComeHome = 300;

    private const double LongestLoad = 1.0 / 3;

    private static readonly string[] troubles =
    [
        "unreachable", "unreachable", "lost-answers", "stalled-calls", "stalled-calls", "stalled-downloads", "cut-downloads", "new-content",
        "new-content", "new-day", "new-day", "gifts-due", "maintenance", "maintenance-soon", "raid-maintenance", "gacha-maintenance",
        "shop-maintenance",
    ];

    /// <summary>A number, marks of labels and formats, characters of several parts, and some of which nothing is seen.</summary>
    private static readonly string[] texts = ["12345", "あ[b]1", "{0}[ff0000<b>%s", "👨‍👩‍👧‍👦葛\U000E0100か\u3099", "\u200B\u3164", "　\u2028 "];

    /// <summary>What the log rightly says of those.</summary>
    private static readonly string[] told =
    [
        Wire.FailedCall, "[ActionName:", "_CallErrorCallback", "auto retry", "Connection reset", "contents download failed",
        "failed content download", "ファイルに整合性エラー", "データの読み込みに失敗しました", "メンテナンスが行われています",
        "ポーリングAPI通信に失敗", "の取得に失敗", "が正しくロードされていません", "user_name : is not found", "SoundArchive例外発生",
        "without its template", .. Member.LinkErrors,
    ];

    /// <summary>Frames between two deeds.</summary>
    private static readonly int[] pauses = [0, 0, 1, 2, 4, 8, 15, 25, 25, 40, 60];

    private readonly int seed;
    private readonly HomeGame game;
    private readonly RemoteControl hand;
    private readonly Random chance;
    private readonly Watch watch;
    private readonly Dictionary<string, int> touched = [];
    private readonly Queue<string> trail = [];
    private readonly bool isUnlucky;
    private double troubleEnds = double.PositiveInfinity;
    private bool isComingHome, hasFailed;

    public Wanderer(int seed)
    {
        this.seed = seed;
        (game, chance, isUnlucky) = (new(seed: seed, time: new(SomeMoment(new(~seed)))), new(seed), seed % 2 == 1);
        // His machine makes sixty frames a second, or down to ten.
        (game.World.FrameSeconds, hand) = (new Random(seed).Next(1, 7) / 60.0, game.World.NewPlayer());
        watch = new(game.Server);
        if (isUnlucky) game.World.Allow(told);
        LinkBox.Open(Folders.Current.Data);
    }

    /// <summary>The screens and windows that he has seen.</summary>
    public SortedSet<string> Seen { get; } = [];

    private World World => game.World.World;

    /// <summary>
    /// In a year that the computer's clock may show, with an empty battery too. The first days of a year have a greeting of their own. A
    /// new day begins at five, but never within the half minute that the way to his beginning takes.
    /// </summary>
    private static DateTime SomeMoment(Random chance)
    {
        var year = new DateTime(chance.Next(1970, 2120), 1, 1);
        var day = year.AddDays(chance.Next(3) == 0 ? chance.Next(3) : chance.Next(365));
        return chance.Next(3) == 0 ? day.AddHours(5).AddSeconds(-chance.Next(30, 110)) : day.AddMinutes(chance.Next(24 * 60));
    }

    public void Wander(float seconds)
    {
        Note("begins at " + Beginning.Reach(game, seed / 2));
        var longest = chance.Next(4) == 0 ? 0 : (int)(LongestLoad / game.World.FrameSeconds);
        game.World.Time.AnswersSoon = chance.Next(2) == 0;
        game.World.Time.SlowDisk = () => chance.Next(longest + 1);
        for (var end = World.Clock.UnscaledTime + seconds; World.Clock.UnscaledTime < end && !World.IsQuitting;)
        {
            if (isUnlucky) MeetTrouble();
            var targets = Look();
            // Behind a curtain little happens: he waits, and tries something now and then. With nothing there at all, any place may do.
            if (targets.Count == 0 || targets.Exists(target => !target.IsCurtain) || chance.Next(4) == 0) Act(targets);
            game.World.Frames(pauses[chance.Next(pauses.Length)]);
        }
        ComeHome();
    }

    private List<Touchable> Look()
    {
        var targets = Touchable.All();
        if (watch.Look(targets) is { } fault) Fail(fault);
        if (game.World.Messages.FirstOrDefault(IsFault) is { } error) Fail($"{error.Text}\n{error.Stack}");
        Seen.UnionWith(World.Scenes.Find<NavigationObject>().Select(view => view.GetType().Name));
        return targets;
    }

    private bool IsFault(LogMessage message) => message.Level == LogLevel.Error && !(isUnlucky && told.Any(message.Text.Contains));

    private void MeetTrouble()
    {
        var isOver = World.Clock.UnscaledTime > troubleEnds;
        if (!isOver && chance.Next(25) > 0) return;
        var state = isOver ? "open" : troubles[chance.Next(troubles.Length)];
        troubleEnds = isOver ? double.PositiveInfinity : World.Clock.UnscaledTime + chance.NextDouble() * 8;
        game.Server.To(state);
        Note("service " + state);
    }

    private void Act(List<Touchable> targets)
    {
        if (Touchable.OnlyButton(targets) is { } only && !NavigationHelper.IsTransition() && chance.Next(8) == 0)
        {
            PressEscape(only);
            return;
        }
        if (targets.Count == 0) targets = [new("anywhere", new(chance.Next(-300, 300), chance.Next(-500, 500)), null!)];
        // The ways to other menus are the same everywhere, so that he would soon have touched them often.
        var ways = targets.FindAll(target => target.Name.Contains("Footer") || target.Name.Contains("Menu"));
        var (name, place, _) = Choose(ways.Count > 0 && chance.Next(3) == 0 ? ways : targets);
        var tap = $"tap {place.X:0} {place.Y:0}";
        string[] commands = chance.Next(24) switch
        {
            _ when targets.Exists(target => target.Name.Contains("AppQuit")) => ["key escape"],
            0 or 1 => ["key escape"],
            2 => ["key escape", "key escape"],
            3 => ["key enter"],
            4 => ["type " + texts[chance.Next(texts.Length)], "key enter", "key enter"],
            5 => [tap.Replace("tap", "drag") + $" to {chance.Next(-310, 310)} {chance.Next(-560, 560)}"],
            6 => [tap.Replace("tap", "hold")],
            7 => ["link"],
            8 or 9 or 10 => [tap, tap],
            // He changes his mind at once.
            11 => [tap, "key escape"],
            12 or 13 or 14 when Choose(ways.Count > 0 ? ways : targets) is var other => [tap, $"tap {other.Place.X:0} {other.Place.Y:0}"],
            _ => [tap],
        };
        touched[name] = touched.GetValueOrDefault(name) + 1;
        Do(commands, name);
    }

    /// <summary>Where a single button is all there is, Escape must press it or lead back. Either is heard.</summary>
    private void PressEscape(string only)
    {
        var before = OnyrSound.Instance.EffectTally.Asked;
        // In the very frame in which a question comes to rest nobody waits for its answer yet. A player presses again.
        for (var tries = 0; tries < 2; tries++)
        {
            Do(["key escape"], only);
            if (World.IsQuitting || OnyrSound.Instance.EffectTally.Asked > before) return;
        }
        Fail($"Escape is dead at {only}.");
    }

    private Touchable Choose(List<Touchable> targets) =>
        targets.MinBy(target => touched.GetValueOrDefault(target.Name) + chance.NextDouble() * 2)!;

    private void Do(string[] commands, string about)
    {
        if (!isComingHome) Note($"{string.Join(", ", commands)} ({about})");
        foreach (var command in commands)
        {
            if (World.IsQuitting) return;
            if (command == "link")
            {
                LinkBox.Leave(Folders.Current.Data, "plovakonyrapp://onyr?roomId=12345");
                World.Focus(true);
                continue;
            }
            // A button that he has just touched may end the game meanwhile.
            try { hand.Do(command); }
            catch (InvalidOperationException) when (World.IsQuitting) { }
        }
    }

    /// <summary>
    /// All troubles are over. Whoever closes what is open, gives up a fight, and goes back where nothing else helps must come home.
    /// </summary>
    private void ComeHome()
    {
        game.Server.To("open");
        Note("comes home");
        touched.Clear();
        for (var tries = 0; !World.IsQuitting && !IsHome(); tries++)
        {
            // What led there tells more than what doesn't lead away.
            isComingHome = tries > 10;
            if (tries > TriesToComeHome) Fail("There is no way home.");
            var targets = Look().FindAll(target => !target.IsCurtain && !target.Name.EndsWith("AppQuitWindow/Ok"));
            if (chance.Next(3) == 0) Do(["key escape"], "back");
            else if (targets.Count == 0) Do(["tap 0 0"], "anywhere");
            else
            {
                var (name, place, _) = targets.MinBy(target => touched.GetValueOrDefault(target.Name) * 4 + Detour(target.Name))!;
                touched[name] = touched.GetValueOrDefault(name) + 1;
                Do([$"tap {place.X:0} {place.Y:0}"], name);
            }
            game.World.Frames(40);
        }
    }

    private static int Detour(string name) =>
        ((string[])["Close", "Quit", "Cancel", "Back", "TapArea", "/Retire"]).Any(name.Contains) ? 0
        : name.Contains("ToHome") ? 1 : name.Contains("Ok") ? 2 : 3;

    private static bool IsHome() => !NavigationHelper.IsTransition() && (NavigationHelper.CompareScene(SceneType.TITLE_SCENE)
        || NavigationHelper.CompareScreen<HomeTopScreen>() && RemoteControl.CanTouch("text プレゼント") && RemoteControl.CanTouch("text 出陣"));

    private void Note(string step)
    {
        trail.Enqueue($"{World.Clock.UnscaledTime:0.00} {step}");
        if (trail.Count > TrailLength) trail.Dequeue();
    }

    private void Fail(string why)
    {
        hasFailed = true;
        throw new InvalidOperationException($"{why}\nThere is: {game.Do("show")}\n{string.Join('\n', trail)}");
    }

    public void Dispose()
    {
        // The failure has told of the errors already.
        if (hasFailed) game.World.Allow("");
        game.Dispose();
    }
}
