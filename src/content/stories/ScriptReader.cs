/*
 * Reads a script line by line and gathers the rows of its book. Read chooses by a line's beginning
 * and shape: a capital letter makes a command, a name with brackets a speech, a small letter a
 * change of figure, and anything else narration. All of them end in Add, which writes one row. The
 * rows, the current window and the line number live on in the reader, so each script needs a new
 * one. Faults are noted and reading goes on.
 */
using System.Text.RegularExpressions;
using ONYR.Engine;
using ONYR.UI.Scenes.Novel;

namespace ONYR.Content.Stories;

/// <summary>Turns the script of a story into the rows of its book. <c>content/stories/README.md</c> describes the form.</summary>
public sealed partial class ScriptReader(string file, Cast cast, ContentProblems problems)
{
    /// <summary>What fits on the message window.</summary>
    private const int MostLetters = 22, MostLines = 3, LongestName = 10;

    /// <summary>
    /// Command fills the first six by position from a line's words, so their order is part of the
    /// script's form.
    /// </summary>
    private static readonly string[] Columns =
        ["Command", "Arg1", "Arg2", "Arg3", "Arg4", "Arg5", "Arg6", "Text", "Voice", "SoundVolume", "TalkerNameBackgroundColor"];

    private readonly List<Node> rows = [];
    /// <summary>
    /// The look that the last switch chose. A script that begins with a normal speech therefore
    /// gets no switch row.
    /// </summary>
    private string window = "NORMAL";
    private int line;

    public Node Read(IEnumerable<string> lines)
    {
        rows.Add(List(Columns.Select(Text)));
        foreach (var text in lines.Select(text => text.Trim(' ')))
        {
            // Counted before blank lines and remarks are skipped, so that faults point to the
            // right line of the script.
            line++;
            if (text.Length == 0 || text[0] == '#') continue;
            // The order matters: a speech such as "anna happy「Hi」" also begins with a small
            // letter, and has to be tried before the bare change of figure.
            if (char.IsAsciiLetterUpper(text[0])) Command(Words(text));
            else if (Speech().Match(text) is { Success: true } speech)
                Speak(Words(speech.Groups["who"].Value), speech.Groups["text"].Value, text[^1]);
            else if (char.IsAsciiLetterLower(text[0])) Speak(Words(text), "", ' ');
            else Page("NARRATION", text, []);
        }
        // The heading is the first of the rows, too, so the data begins at index 1.
        var sheet = Record(("name", Text(NovelOnyrAssetFileLoader.SHEET_NAME)), ("columns", rows[0]), ("dataTop", Text("1")),
            ("rows", List(rows)));
        return Record(("record", Text("StoryBook")), ("sheets", List([sheet])));
    }

    private void Command(List<string> words)
    {
        // Taken out before the rest is counted and placed: "Bg sky for 2" leaves Bg and sky for
        // Command and Arg1, and puts 2 into Arg6.
        var cells = new Dictionary<string, string> { ["Arg6"] = Take(words, "for"), ["SoundVolume"] = Take(words, "volume") };
        if (words.Count > 6) Complain("A command has at most five arguments.");
        // A lone "-" keeps an argument's place but leaves it empty. Words beyond the sixth are
        // dropped.
        foreach (var (word, column) in words.Zip(Columns[..6])) cells[column] = word == "-" ? "" : word;
        var label = cells.GetValueOrDefault("Arg1", "");
        var isKnown = words[0] switch
        {
            "Bg" or "Sprite" or "Particle" => cast.HasPicture(label, words[0]),
            "BgEvent" => cast.HasPicture(label, "Event"),
            "CharacterOff" => label is "" || cast.LooksOf(label) is not null,
            "SpriteOff" => label is "" || cast.HasPicture(label, "Sprite"),
            "CameraZoom" or "TweenShowMessageWindow" =>
                label is "" or "BG" || cast.LooksOf(label) is not null || cast.HasPicture(label, "Sprite"),
            _ => true,
        };
        if (!isKnown) Complain($"The settings of stories have no \"{label}\" for {words[0]}.");
        // Page sends its switches through here as well, so this holds for those of the script and
        // its own.
        if (words[0] == "SwitchMessageWindow") window = label;
        Add(cells);
    }

    private void Speak(List<string> words, string text, char bracket)
    {
        // Taken out first, or it would count as look or gesture. A voice that is named here goes
        // before the gesture's sound.
        var voice = Take(words, "voice");
        var (name, look, gesture) = (words[0], words.ElementAtOrDefault(1) ?? "normal", words.ElementAtOrDefault(2) ?? "");
        var looks = cast.LooksOf(name);
        // A name in other letters, such as 店員, may be a stranger: it has no figure, and speaks in
        // the window for other talkers.
        if (looks is null && char.IsAsciiLetter(name[0])) Complain($"Nobody is called \"{name}\".");
        if (looks?.Contains(look) is false) Complain($"{name} has no look \"{look}\".");
        if (gesture.Length > 0 && !Cast.Gestures.Contains(gesture)) Complain($"There is no gesture \"{gesture}\".");
        var cells = new Dictionary<string, string> { ["Arg1"] = name, ["Arg2"] = looks is null ? "" : look, ["Arg3"] = gesture };
        // Without words, only the figure changes: no voice, no plate and no switch of the window.
        if (text.Length == 0)
        {
            Add(cells);
            return;
        }

        // Thoughts stand in round brackets, and make no sound.
        cells["Voice"] = voice.Length > 0 || text[0] is '（' or '…' ? voice : cast.VoiceOf(name, gesture);
        cells["TalkerNameBackgroundColor"] = cast.PlateOf(name);
        Page(bracket == '』' ? "ACCENT" : looks is null ? "OTHER_TALKER" : "NORMAL", text, cells);
    }

    private void Page(string look, string text, Dictionary<string, string> cells)
    {
        // Only for measuring: "{user_name}、行こう" counts as 10 + 4 = 14 letters, while the row keeps
        // the placeholder.
        var lines = text.Replace("{user_name}", new string('名', LongestName)).Split('/');
        if (lines.Length > MostLines || lines.Any(part => part.Length > MostLetters))
            Complain($"A page holds {MostLines} lines of {MostLetters} letters.");
        // Has to come before the page's own row. Two narrations after a speech give one switch and
        // two pages.
        if (look != window) Command(["SwitchMessageWindow", look]);
        cells["Text"] = text.Replace('/', '\n');
        Add(cells);
    }

    /// <summary>Takes a keyword and its value out of a line's words.</summary>
    private static string Take(List<string> words, string keyword)
    {
        // The first word is the command or the name, and never a keyword. A keyword at the very
        // end has no value, and stays an ordinary word.
        var place = words.IndexOf(keyword);
        if (place < 1 || place == words.Count - 1) return "";
        var value = words[place + 1];
        words.RemoveRange(place, 2);
        return value;
    }

    private void Add(Dictionary<string, string> cells) =>
        rows.Add(List(Columns.Select(column => Text(cells.GetValueOrDefault(column, "")))));
    /// <summary>
    /// The empty node only carries the file and the current line to the problem.
    /// </summary>
    private void Complain(string problem) => problems.Add(Text(""), "", problem);
    private Node Text(string text) => new(file, line) { Text = text };
    private Node List(IEnumerable<Node> items) => new(file, line) { Items = [.. items] };

    private Node Record(params (string Name, Node Value)[] entries) =>
        new(file, 1) { Entries = [.. entries.Select(entry => KeyValuePair.Create(entry.Name, entry.Value))] };

    private static List<string> Words(string text) => [.. Word().Matches(text).Select(word => word.Value.Trim('"'))];

    /// <summary>
    /// The quoted form stands first, so that "Day one" in quotes stays one word; Words then strips
    /// the quotes.
    /// </summary>
    [GeneratedRegex("\"[^\"]*\"|[^ ]+")]
    private static partial Regex Word();

    /// <summary>
    /// A stop, comma or slash before the bracket makes the line narration: 彼は言った。「はい」 is no speech.
    /// </summary>
    [GeneratedRegex("^(?<who>[^「『。、/]+)(「(?<text>.*)」|『(?<text>.*)』)$")]
    private static partial Regex Speech();
}
