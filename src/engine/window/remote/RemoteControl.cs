using System.Diagnostics;
using System.IO;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>
/// Plays the game by commands, as tests and tools do. In a stepped world time passes only while a command runs, a sixtieth of a second in
/// each frame, so that every machine sees the same.
/// </summary>
public sealed class RemoteControl
{
    public const string Help = """
        tap, hold, press, move, release TARGET     drag TARGET to TARGET     wheel TARGET STEPS
        key NAME     type TEXT     wait SECONDS     until TARGET     until no TARGET     reach TARGET (wait until nothing covers it)
        scene NAME     size WIDTH HEIGHT (of the window)     shot FILE.png     show (what can be read)     quit
        until sound CUE     until no sound CUE     answers soon (loads and calls take no frame, as for players)
        TARGET is "text WORDS", "object NAME", or "X Y" in layout units from the middle of the screen.
        """;

    private const double Patience = 60;

    /// <summary>Most pictures are only on their way to the next one. Each so many frames one is drawn, as proof that it can be.</summary>
    private const int FramesPerPicture = 120;

    private readonly World world;
    private readonly GameWindow? window;
    private readonly Dictionary<string, Action<string>> commands;

    /// <summary>What the further commands take, by their names.</summary>
    private readonly Dictionary<string, string> forms = [];

    private readonly List<string> errors = [];
    private readonly RemoteFinger finger;
    private string answer = "";
    private Action? afterFrame;

    /// <summary>Where time passes by itself.</summary>
    private readonly FramePacer? pacer;

    private string AllCommands => $"{Help}\n{string.Join("     ", forms.Values)}";

    public RemoteControl(World world, GameWindow? window)
    {
        (this.world, this.window) = (world, window);
        if (!world.IsStepped) pacer = new(world, window);
        world.Logged += message =>
        {
            if (message.Level == LogLevel.Error) errors.Add(message.Text);
        };
        finger = new(world, window, Frames);
        commands = new()
        {
            ["tap"] = target => finger.Tap(Reachable(target), frames: 2),
            ["hold"] = target => finger.Tap(Reachable(target), frames: 60),
            ["press"] = target => finger.Press(Reachable(target)),
            ["move"] = target => finger.Move(Resting(target)),
            ["release"] = target => finger.Release(Resting(target)),
            ["drag"] = way => Halve(way, " to ", (from, to) => finger.Drag(Reachable(from), Resting(to))),
            ["wheel"] = turn => Halve(turn, " ", (target, steps) => finger.TurnWheel(Resting(target), Number(steps))),
            ["key"] = key => finger.Strike(Enum.TryParse<Key>(key, true, out var named) ? named : throw new FormatException()),
            ["type"] = finger.Type,
            ["wait"] = seconds => Wait(Number(seconds)),
            ["reach"] = target => Reachable(target),
            ["until"] = condition => Until(condition, () => RemoteView.Holds(condition)),
            ["shot"] = TakePicture,
            ["size"] = size => window?.Resize((int)Number(size.Split(' ')[0]), (int)Number(size.Split(' ')[^1])),
            ["scene"] = LoadScene,
            ["show"] = _ => answer = RemoteView.Describe(),
            ["help"] = _ => answer = AllCommands.ReplaceLineEndings(" | "),
            ["quit"] = _ => world.Quit(),
        };
        if (world.Clock.Source is SteppedTime time) Add("answers soon", when => time.AnswersSoon = when == "soon");
    }

    /// <summary>Steps one frame in place of the world's own loop, where several worlds take turns.</summary>
    public Action? StepFrame { get; init; }

    /// <summary>Registers a further command, for what the engine doesn't know. Behind its name the form says what it takes.</summary>
    public void Add(string form, Action<string> command)
    {
        var name = form.Split(' ')[0];
        commands.Add(name, command);
        forms.Add(name, form);
    }

    /// <summary>Takes a command from each line, and answers with "ok", or with "no" and the reason.</summary>
    public void Run(TextReader lines, TextWriter answers)
    {
        using var _ = world.Enter();
        // "pace N": each N frames it says "frame" and waits for a line, so that whoever drives two games can keep them in step.
        if (pacer is null) Add("pace FRAMES", frames => afterFrame = () =>
        {
            if (world.Clock.Frame % (int)Number(frames) != 0) return;
            answers.WriteLine("frame");
            answers.Flush();
            lines.ReadLine();
        });
        while (!world.IsQuitting && Next(lines) is { } line)
        {
            try
            {
                answers.WriteLine($"ok {Do(line)}");
            }
            catch (Exception e) { answers.WriteLine("no " + e.Message.ReplaceLineEndings(" | ")); }
            answers.Flush();
        }
    }

    /// <summary>The next command. In real time the game goes on until it comes.</summary>
    private string? Next(TextReader lines)
    {
        if (pacer is null) return lines.ReadLine();
        var line = Job.Run(lines.ReadLine);
        while (!line.IsCompleted && !world.IsQuitting) Frames(1);
        return line.IsCompleted ? line.Result : null;
    }

    /// <summary>Carries one command out and gives its answer, if it has one. What goes wrong is thrown.</summary>
    public string Do(string line)
    {
        var (name, argument) = line.IndexOf(' ') is > 0 and var space ? (line[..space], line[(space + 1)..].Trim()) : (line, "");
        if (!commands.TryGetValue(name, out var command))
            throw new ArgumentException($"There is no command \"{name}\". There are:\n{AllCommands}");
        using var _ = world.Enter();
        answer = "";
        try { command(argument); }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            throw new ArgumentException($"\"{line}\" can't be read. It must be:\n{forms.GetValueOrDefault(name, Help)}", e);
        }
        return answer;
    }

    /// <summary>Whether a touch would reach the target now, for those who don't know what comes next.</summary>
    public static bool CanTouch(string target) => RemoteView.ReachablePlaceOf(target) is not null;

    /// <summary>A tap that doesn't wait: what could be touched a moment ago may be gone for good.</summary>
    public void TapNow(string target)
    {
        if (RemoteView.ReachablePlaceOf(target) is { } place) finger.Tap(place, frames: 2);
    }

    private static float Number(string text) => float.Parse(text);

    private static void Halve(string text, string by, Action<string, string> take)
    {
        if (text.LastIndexOf(by) is not (>= 0 and var at)) throw new FormatException();
        take(text[..at], text[(at + by.Length)..]);
    }

    private void Frames(int count)
    {
        for (; count > 0; count--)
        {
            if (StepFrame is not null) StepFrame();
            else if (pacer is not null) GameLoop.Step(world, window, pacer.Wait());
            else GameLoop.Step(world, window, Clock.Step, isSeen: world.Clock.Frame % FramesPerPicture == 0);
            afterFrame?.Invoke();
        }
    }

    /// <summary>In real time frames may be longer than a sixtieth of a second.</summary>
    private void Wait(float seconds)
    {
        if (pacer is null) Frames((int)MathF.Round(seconds * 60));
        else for (var end = world.Clock.SinceStart + seconds; world.Clock.SinceStart < end;) Frames(1);
    }

    /// <summary>Steps until the condition holds. A failure tells what can be read, and the last errors of the log.</summary>
    public void Until(string what, Func<bool> isTrue)
    {
        var start = Stopwatch.StartNew();
        for (var frames = 0; !isTrue(); frames++)
        {
            if (frames > Patience * 60 && (world.IsStepped || start.Elapsed.TotalSeconds > Patience))
                throw new TimeoutException($"Waited {Patience} s for: {what}. There is: {RemoteView.Describe()}\n"
                    + $"Errors: {string.Join(" | ", errors.TakeLast(8))}");
            if (world.IsQuitting) throw new InvalidOperationException($"The game quit before: {what}");
            Frames(1);
        }
    }

    /// <summary>Where a target is once it stands still.</summary>
    private Vector2 Resting(string target) => Settled(target, RemoteView.PlaceOf);

    /// <summary>Where a target is once it stands still and nothing covers it.</summary>
    private Vector2 Reachable(string target) => Settled(target, RemoteView.ReachablePlaceOf);

    private Vector2 Settled(string target, Func<string, Vector2?> find)
    {
        Vector2? before = null;
        Until(target, () =>
        {
            var now = find(target);
            var rests = now is { } here && before is { } there && Maths.Same(here, there);
            before = now;
            return rests;
        });
        return before!.Value;
    }

    private void LoadScene(string name)
    {
        var load = world.Scenes.Load(name);
        Until(name, () => load.IsOver);
        if (load.Scene is null) throw new ArgumentException($"There is no scene \"{name}\".");
    }

    private void TakePicture(string file)
    {
        if (window is null) return;
        GameLoop.Step(world, window, Clock.Step);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, window.Capture().Encode());
    }
}
