using System.Diagnostics;
using System.Globalization;
using System.IO;

namespace ONYR.Engine;

/// <summary>
/// Plays the game by lines of text, as a test does: each line is a command, and is answered by "ok" or by "no" and the reason.
/// Time passes only while a command runs, a sixtieth of a second in each frame, so that every machine sees the same.
/// </summary>
public sealed class RemoteControl
{
    private const double Patience = 20;

    private readonly World world;
    private readonly GameWindow? window;
    private readonly RemoteFinger finger;
    private readonly Dictionary<string, Action<string>> commands;

    public RemoteControl(World world, GameWindow? window)
    {
        (this.world, this.window) = (world, window);
        finger = new RemoteFinger(world, window, Frames);
        commands = new()
        {
            ["until"] = condition => Until(condition, () => RemoteView.Holds(condition)),
            ["frames"] = count => Frames(int.Parse(count, CultureInfo.InvariantCulture)),
            ["tap"] = target => finger.Tap(Resting(target)),
            ["hold"] = target => finger.Tap(Resting(target), frames: 60),
            ["drag"] = target => finger.Drag(Resting(target.Split(" to ")[0]), Resting(target.Split(" to ")[1])),
            ["key"] = key => finger.Strike(Enum.Parse<Key>(key)),
            ["type"] = finger.Type,
            ["picture"] = TakePicture,
            ["show"] = _ => throw new InvalidOperationException(RemoteView.Describe()),
            ["quit"] = _ => world.Quit(),
        };
    }

    public void Run(TextReader lines, TextWriter answers)
    {
        using var _ = world.Enter();
        while (!world.IsQuitting && lines.ReadLine() is { } line)
        {
            try
            {
                Do(line);
                answers.WriteLine("ok");
            }
            catch (Exception e) { answers.WriteLine("no " + e.Message.ReplaceLineEndings(" | ")); }
            answers.Flush();
        }
    }

    /// <summary>Carries one command out. What goes wrong is thrown.</summary>
    public void Do(string line)
    {
        var (name, argument) = line.IndexOf(' ') is > 0 and var space ? (line[..space], line[(space + 1)..]) : (line, "");
        if (!commands.TryGetValue(name, out var command)) throw new ArgumentException($"There is no command \"{name}\".");
        command(argument);
    }

    private void Frames(int count)
    {
        for (; count > 0; count--) GameLoop.Step(world, window, Clock.Step);
    }

    /// <summary>Steps until the condition holds. Work on other threads needs real time, so both times have to run out.</summary>
    private void Until(string what, Func<bool> isTrue)
    {
        var start = Stopwatch.StartNew();
        for (var frames = 0; !isTrue(); frames++)
        {
            if (frames > Patience * 60 && start.Elapsed.TotalSeconds > Patience)
                throw new TimeoutException($"Waited {Patience} s for: {what}. There is: {RemoteView.Describe()}");
            if (world.IsQuitting) throw new InvalidOperationException($"The game quit before: {what}");
            Frames(1);
        }
    }

    /// <summary>Where a target is on the screen once it is there and stands still.</summary>
    private Vector2 Resting(string target)
    {
        Vector2? before = null;
        Until(target, () =>
        {
            var now = RemoteView.PlaceOf(target);
            var rests = now is { } here && before is { } there && Maths.Same(here, there);
            before = now;
            return rests;
        });
        return before!.Value;
    }

    private void TakePicture(string file)
    {
        if (window is null) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, window.Capture().Encode());
    }
}
