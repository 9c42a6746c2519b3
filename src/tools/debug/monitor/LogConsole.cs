/*
 * Keeps the newest pieces of log text in a queue and draws them in a scroll view. Add puts the
 * type before the message, colours, shortens and splits it, and drops the oldest pieces when the
 * queue is full. Draw measures a piece when it first meets it and keeps the height in the entry,
 * so that later passes need only place it. Files take the pieces from Lines, with their tags.
 */
using System.Text.RegularExpressions;
using Core.Extensions;

namespace ONYR.AppDebug.Menu;

/// <summary>The kinds of the log's messages, as the console names them. No message is an assertion.</summary>
public enum LogType { Error = 0, Assert = 1, Warning = 2, Log = 3, Exception = 4 }

/// <summary>The last lines of the log, and the scroll view that shows them.</summary>
public sealed partial class LogConsole
{
    /// <param name="Text">With the colour tags of its message, as files have it.</param>
    private sealed record Entry(string Text, LogType Type)
    {
        /// <summary>
        /// Made at first use and then kept. The tags go because Draw colours by type.
        /// </summary>
        public string Shown => field ??= Tags().Replace(Text, "");
        /// <summary>
        /// Zero means not yet measured.
        /// </summary>
        public float Height { get; set; }
    }

    public const int LOG_QUEUE_MAX = 200, LOG_LENGTH_MAX = 1024, LOG_LINE_CODE_MAX = 80;

    private const int CONSOLE_TEXT_SIZE = 14, TextMargin = 12;

    /// <summary>
    /// Both end at 620 across and 935 down; beside the menu only the left and top edges move in.
    /// </summary>
    private static readonly Rect CONSOLE_RECT = new(100, 15, 520, 920), BesideMenu = new(168, 140, 452, 795);
    private static readonly Vector2 CONSOLE_SCROLL_BAR_SIZE = new(25, 920);
    private static readonly Colour ErrorColour = Colour.FromBytes(0xFF, 0x80, 0x70), WarningColour = Colour.FromBytes(0xFF, 0xD2, 0x3E);

    private readonly Queue<Entry> logQueue = [];
    private Vector2 scrollPosition;
    private bool wasBeside;

    /// <summary>Cuts long messages. Nobody switches it off at present.</summary>
    public bool isLongOmitted = true;

    public string[] Lines => [.. logQueue.Select(entry => entry.Text)];

    public void Add(string condition, string? stackTrace, LogType type)
    {
        var text = type switch
        {
            LogType.Log => condition,
            LogType.Error or LogType.Exception => $"{type}:{condition}\n{stackTrace}".Red(),
            LogType.Warning => $"{type}:{condition}".Yellow(),
            _ => $"{type}:{condition}",
        };
        // The colour tags count here too. A cut text is 1027 characters long, which without line
        // breaks makes 13 pieces.
        if (isLongOmitted && text.Length >= LOG_LENGTH_MAX) text = text[..LOG_LENGTH_MAX] + "...";
        // A text under 80 characters stays whole, line breaks included. Longer ones are split at
        // each break, and empty lines vanish because Chunk yields nothing for them.
        var pieces = text.Length < LOG_LINE_CODE_MAX ? [text]
            : text.Split('\r', '\n').SelectMany(line => line.Chunk(LOG_LINE_CODE_MAX)).Select(piece => new string(piece));
        foreach (var piece in pieces)
        {
            // The limit counts pieces, so one long message can push out several short ones.
            if (logQueue.Count == LOG_QUEUE_MAX) logQueue.Dequeue();
            logQueue.Enqueue(new(piece, type));
        }
    }

    public void Draw()
    {
        var isBeside = DebugMenu.Validation() && DebugMenu.Instance.status == DebugMenu.Status.OPENED;
        // The two places differ in width, so text wraps differently and the old heights no longer
        // hold.
        if (isBeside != wasBeside) foreach (var entry in logQueue) entry.Height = 0;
        wasBeside = isBeside;
        var (rect, bar) = (GUIHelper.CalcRect(isBeside ? BesideMenu : CONSOLE_RECT), GUIHelper.CalcSize(CONSOLE_SCROLL_BAR_SIZE).X);
        GUI.Box(rect);
        using var view = GUI.ScrollView(rect, ref scrollPosition, barWidth: bar);
        foreach (var entry in logQueue)
        {
            var style = GUI.Skin.Label with { FontSize = GUIHelper.CalcFontSize(CONSOLE_TEXT_SIZE) };
            if (entry.Type is LogType.Error or LogType.Exception) style = style with { TextColour = ErrorColour };
            if (entry.Type is LogType.Warning) style = style with { TextColour = WarningColour };
            if (entry.Height == 0) entry.Height = MathF.Ceiling(GUI.Measure(entry.Shown, style, rect.Width - bar - TextMargin).Y) + 2;
            // Space is reserved for hidden lines too, or the scroll length would shrink. Only
            // labels touching the view are shown: one 900 high, scrolled to 500, shows lines
            // between 500 and 1400.
            var line = GUI.Next(rect.Width - bar, entry.Height);
            if (line.Y + line.Height >= scrollPosition.Y && line.Y <= scrollPosition.Y + rect.Height) GUI.Label(line, entry.Shown, style);
        }
    }

    [GeneratedRegex(@"</?color(=\w+)?>")]
    private static partial Regex Tags();
}
