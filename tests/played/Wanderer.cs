using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Tests.Home;
using ONYR.UI.Scenes.Myroom.Present;

namespace ONYR.Tests;

/// <summary>
/// A rich player without a plan and without patience, who prefers what he has touched least. An error in the log ends his game,
/// and so does a long time without anything to touch. With an odd seed he also meets bad connections, new days, new content, maintenances.
/// </summary>
public sealed class Wanderer(int seed) : IDisposable
{
    private const int LongestWait = 40, LongestDifference = 20, TrailLength = 14;

    private static readonly string[] troubles =
    [
        "unreachable", "unreachable", "stalled-downloads", "cut-downloads", "new-content", "new-content", "new-day", "new-day", "gifts-due",
        "maintenance", "raid-maintenance", "gacha-maintenance", "shop-maintenance",
    ];

    /// <summary>What the log rightly says of those.</summary>
    private static readonly string[] told =
    [
        Wire.FailedCall, "[ActionName:", "_CallErrorCallback", "auto retry", "Connection reset", "contents download failed",
        "failed content download", "ファイルに整合性エラー", "データの読み込みに失敗しました", "メンテナンスが行われています",
    ];

    private readonly HomeGame game = new(seed: seed);
    private readonly Random chance = new(seed);
    private readonly Dictionary<string, int> touched = [];
    private readonly Queue<string> trail = [];
    private readonly bool isUnlucky = seed % 2 == 1;
    private double troubleEnds = double.PositiveInfinity;
    private bool hasFailed;
    private string difference = "";
    private double differsSince;

    /// <summary>The screens and windows that he has seen.</summary>
    public SortedSet<string> Seen { get; } = [];

    private World World => game.World.World;

    public void Wander(float seconds)
    {
        game.Server.To("no-tutorial");
        foreach (var service in (string[])["veterans", "wealthy", "sociable", "victors"]) game.Server.To(service);
        if (isUnlucky) game.World.Allow(told);
        game.Do("tap object TapArea");
        var lastChoice = World.Clock.UnscaledTime;
        while (World.Clock.UnscaledTime < seconds && !World.IsQuitting)
        {
            var targets = Targets();
            // A curtain is the only thing to touch; a fight needs none.
            if (targets.Exists(target => !IsCurtain(target.Name)) || NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE))
                lastChoice = World.Clock.UnscaledTime;
            if (World.Clock.UnscaledTime - lastChoice > LongestWait) Fail("Nothing can be touched.");
            if (isUnlucky) MeetTrouble();
            Act(targets.Count > 0 ? targets : [("anywhere", new(chance.Next(-300, 300), chance.Next(-500, 500)))]);
            game.World.Frames(chance.Next(3) == 0 ? chance.Next(8) : 25);
            if (World.Scenes.Find<NavigationScreen>().Count > 1) Fail("There are two screens at once.");
            Seen.UnionWith(World.Scenes.Find<NavigationObject>().Select(view => view.GetType().Name));
            CheckBelongings();
            if (game.World.Messages.FirstOrDefault(IsFault) is { } error) Fail($"{error.Text}\n{error.Stack}");
        }
    }

    /// <summary>A call or a presentation may be under way. What still differs after that has been lost or doubled.</summary>
    private void CheckBelongings()
    {
        // The way from the title to the home loads all anew, and so does the way out of the present box.
        var isShown = NavigationHelper.CompareScene(SceneType.MYROOM_SCENE) && !NavigationHelper.CompareScreen<PresentScreen>();
        var now = isShown ? Ledger.Difference(game.Server) : "";
        if (now != difference || now.Length == 0) (difference, differsSince) = (now, World.Clock.UnscaledTime);
        else if (World.Clock.UnscaledTime - differsSince > LongestDifference) Fail("Client and server disagree. " + now);
    }

    private bool IsFault(LogMessage message) => message.Level == LogLevel.Error && !(isUnlucky && told.Any(message.Text.Contains));

    private void MeetTrouble()
    {
        var isOver = World.Clock.UnscaledTime > troubleEnds;
        if (!isOver && chance.Next(60) > 0) return;
        var state = isOver ? "open" : troubles[chance.Next(troubles.Length)];
        troubleEnds = isOver ? double.PositiveInfinity : World.Clock.UnscaledTime + chance.Next(1, 8);
        game.Server.To(state);
        Note("service " + state);
    }

    private void Note(string step)
    {
        trail.Enqueue($"{World.Clock.UnscaledTime:0.00} {step}");
        if (trail.Count > TrailLength) trail.Dequeue();
    }

    private void Act(List<(string Name, Vector2 Place)> targets)
    {
        var (name, place) = targets.MinBy(target => touched.GetValueOrDefault(target.Name) + chance.NextDouble() * 2);
        var at = $"{place.X:0} {place.Y:0}";
        string[] commands = chance.Next(24) switch
        {
            _ when targets.Exists(target => target.Name.Contains("AppQuit")) => ["key escape"],
            0 or 1 => ["key escape"],
            2 => [$"drag {at} to {chance.Next(-310, 310)} {chance.Next(-560, 560)}"],
            3 => ["hold " + at],
            4 => ["type あ[b]1", "key enter"],
            5 or 6 or 7 => ["tap " + at, "tap " + at],
            _ => ["tap " + at],
        };
        touched[name] = touched.GetValueOrDefault(name) + 1;
        Note($"{string.Join(", ", commands)} ({name})");
        foreach (var command in commands) if (!World.IsQuitting) game.Do(command);
    }

    /// <summary>All that a touch would reach now, with its place in layout units. Rows of one list share a name.</summary>
    private List<(string Name, Vector2 Place)> Targets()
    {
        var found = new List<(string, Vector2)>();
        foreach (var area in World.Scenes.Find<TouchArea>())
        {
            if (Camera.All.Where(camera => camera.Shows(area.SceneObject.Layer)).MaxBy(camera => camera.Order) is not Camera camera)
                continue;
            var middle = camera.WorldToScreen(area.Transform.FromLocal(new(area.Box.Centre, 0)));
            var point = new Vector2(middle.X, middle.Y);
            if (TouchTest.At(point)?.Area != area || !new Rect(0, 0, GameScreen.Width, GameScreen.Height).Contains(point)) continue;
            // An error's dialog lies in front of the block.
            if (area.GetComponent<InputBlock>().Exists()) continue;
            var name = string.Concat(area.SceneObject.FullName().Where(letter => !char.IsDigit(letter)));
            found.Add((name, (point - GameScreen.Size / 2) * GameScreen.LayoutWidth / GameScreen.Width));
        }
        return found;
    }

    private static bool IsCurtain(string name) => name.Contains("LoadingWindow") || name.Contains("Fader") || name.Contains("Block");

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
