using System.Collections.Concurrent;
using System.Globalization;
using System.IO;
using System.Text;
using System.Threading;

namespace ONYR.Engine;

/// <summary>
/// Where a program talks to whoever has started it. A terminal may be closed or held, and a log's disk may be full. The words are lost
/// then, but nobody's game ends or waits for that: they are written on a thread of their own.
/// </summary>
#pragma warning disable RS0030 // the one place that may use the console
public sealed class Terminal : TextWriter
{
    private const int MostWaiting = 10_000, SecondsAtEnd = 1;

    private static readonly BlockingCollection<Action> waiting = new(MostWaiting);

    private readonly Func<TextWriter> place;

    static Terminal()
    {
        // The names of the game are Japanese, and Windows would show question marks.
        Console.InputEncoding = Console.OutputEncoding = Encoding.UTF8;
        new Thread(Write) { IsBackground = true }.Start();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Finish();
    }

    private Terminal(Func<TextWriter> place) => this.place = place;

    public static TextWriter Output { get; } = new Terminal(() => Console.Out);
    public static TextWriter Errors { get; } = new Terminal(() => Console.Error);
    public static TextReader Input => Console.In;

    /// <summary>The output goes into a file or to another program.</summary>
    public static bool IsRedirected => Console.IsOutputRedirected;

    public override Encoding Encoding => Encoding.UTF8;

    public override void Write(char letter) => Write($"{letter}");
    public override void Write(string? text) => waiting.TryAdd(() => place().Write(string.Concat((text ?? "").Where(IsHarmless))));
    public override void WriteLine(string? text) => Write(text + '\n');

    /// <summary>Shows a line in whose place the next one is written.</summary>
    public static void ShowForNow(string line) => waiting.TryAdd(() => Console.Out.Write(line + '\r'));

    /// <summary>
    /// Words may come from a server or another player. Some letters are commands to a terminal, which can wipe what stands there or fill the
    /// clipboard, and others turn a line's direction.
    /// </summary>
    private static bool IsHarmless(char letter) =>
        letter is '\n' or '\t' || char.GetUnicodeCategory(letter) is not (UnicodeCategory.Control or UnicodeCategory.Format);

    private static void Write()
    {
        foreach (var words in waiting.GetConsumingEnumerable())
            try { words(); }
            catch (Exception) { }
    }

    private static void Finish()
    {
        using var end = new ManualResetEventSlim();
        if (waiting.TryAdd(end.Set)) end.Wait(TimeSpan.FromSeconds(SecondsAtEnd));
    }
}
