namespace ONYR.Engine;

/// <summary>
/// Writes a log to the terminal. What a host or a guest brings on again and again is written at the 1st, 2nd, 4th, 8th time and so on:
/// in every frame it would fill the disk of whoever keeps the log.
/// </summary>
public sealed class TerminalLog
{
    /// <summary>So many messages are told apart. All others count as one.</summary>
    private const int Most = 1000;

    private readonly Dictionary<string, int> times = [];

    /// <summary>On any thread.</summary>
    public void Write(LogMessage message)
    {
        var count = message.Level == LogLevel.Info ? 1 : Count(message.Text);
        if (!BitOperations.IsPow2(count)) return;
        Terminal.Errors.WriteLine($"{message.Level}: {message.Text}" + (count > 1 ? $" ({count} times)" : ""));
        if (message is { Exception: not null, Stack: { } stack }) Terminal.Errors.WriteLine(stack);
    }

    private int Count(string text)
    {
        lock (times)
        {
            if (times.Count >= Most && !times.ContainsKey(text)) text = "";
            return times[text] = times.GetValueOrDefault(text) + 1;
        }
    }
}
