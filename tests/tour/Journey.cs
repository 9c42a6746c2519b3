using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;

namespace ONYR.Tour;

/// <summary>
/// One game, played through a file of steps on a screen of its own. Commands after "guest: " go to a second one that joins it.
/// "expect WORDS" declares an error that the steps bring into the game's log on purpose.
/// </summary>
internal sealed class Journey(string file, string program, string pictures)
{
    private const string GuestPrefix = "guest: ", ExpectPrefix = "expect ";

    private readonly string name = Path.GetFileNameWithoutExtension(file);
    private readonly List<string> expected = [];

    /// <summary>False when a step was not reached, or the game's log has an error.</summary>
    public bool Play()
    {
        using var screen = new VirtualScreen();
        var steps = Step.Read(file);
        var isForTwo = steps.Any(step => step.Commands.Any(IsGuests));
        // Two games that keep in step are the last to end, although they begin first.
        using var game = new Game([program], screen.Surroundings) { Yields = !isForTwo };
        foreach (var step in steps)
        {
            expected.AddRange(step.Commands.Where(IsExpectation).Select(command => command[ExpectPrefix.Length..]));
            step.Commands.RemoveAll(IsExpectation);
        }
        using var guestScreen = isForTwo ? new VirtualScreen() : null;
        var guest = new Lazy<Game>(() => game.Invite(guestScreen!.Surroundings));
        var isFine = steps.Select((step, i) => (step, number: i + 1)).All(next => Reach(game, guest, next.step, next.number));
        using var joined = game.Partner;
        return IsClean(game, isFine) & (joined is null || IsClean(joined, isFine));
    }

    private static bool IsGuests(string command) => command.StartsWith(GuestPrefix);
    private static bool IsExpectation(string command) => command.StartsWith(ExpectPrefix);

    private bool IsClean(Game game, bool isFine)
    {
        lock (game.Log)
        {
            var errors = game.Log.Where(line => line.StartsWith("Error") && !expected.Any(line.Contains)).Distinct().ToList();
            if (!isFine || errors.Count > 0)
                Console.WriteLine($"{name}: the end of the game's log\n{string.Join('\n', game.Log.TakeLast(60))}");
            foreach (var error in errors) Console.WriteLine($"{name}: the game's log has an error: {error}");
            return isFine && errors.Count == 0;
        }
    }

    private bool Reach(Game game, Lazy<Game> guest, Step step, int number)
    {
        var watch = Stopwatch.StartNew();
        // What just opened needs a moment to come to rest, but a series shows how it moves.
        var problem = step.Commands.Append(step.Pictures > 1 ? "wait 0" : "wait 0.5")
            .Select(command => (IsGuests(command) ? guest.Value.Do(command[GuestPrefix.Length..]) : game.Do(command)) is { } why
                ? $"{command}: {why}" : null)
            .FirstOrDefault(why => why is not null);
        var picture = Path.Combine(pictures, $"{name}-{number:00}-{step.Name}{(problem is null ? "" : "-failed")}.png");
        problem ??= game.Do("shot " + picture);
        game.Partner?.Do("shot " + picture.Replace(".png", "-guest.png"));
        for (var next = 2; next <= step.Pictures && problem is null; next++)
            problem = game.Do("wait " + step.Every) ?? game.Do("shot " + picture.Replace(".png", $"-{next:00}.png"));
        var end = problem is null ? "reached" : "NOT REACHED: " + problem;
        Console.WriteLine($"{name,-10} {number,3} {step.Name,-32} {watch.Elapsed.TotalSeconds,6:0.0} s  {end}");
        if (problem is not null) game.Do("shot " + picture);
        return problem is null;
    }
}
