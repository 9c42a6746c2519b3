/*
 * Spells a node tree as YAML lines. Lines walks the tree, asks Fits for each value whether it can
 * stand on one line, and uses Inline for those that can and itself for the rest. YamlEdit uses the
 * same spelling to write changed parts and to compare nodes, so a change here also alters what
 * counts as equal there.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace ONYR.Engine;

/// <summary>Writes a tree as YAML for people: on one line whatever fits there, the rest indented.</summary>
public static partial class YamlText
{
    /// <summary>
    /// Indent is also the length of "- ", which keeps an item's further lines under its first; the
    /// two must stay equal.
    /// </summary>
    private const int Width = 140, Indent = 2;

    public static string Write(Node tree)
    {
        var text = new StringBuilder();
        foreach (var line in Lines(tree, 0)) text.Append(line).Append('\n');
        return text.ToString();
    }

    /// <summary>
    /// The column only serves to measure the width. Lines come back without the caller's indent,
    /// and each level adds its own.
    /// </summary>
    internal static IEnumerable<string> Lines(Node node, int column)
    {
        var space = new string(' ', Indent);
        foreach (var (name, value) in node.Entries ?? [])
        {
            var head = Word(name) + ":";
            // The 1 is the space after the colon: "size:" at column 0 puts its value at column 6.
            if (Fits(value, column + head.Length + 1)) yield return $"{head} {Inline(value)}";
            else
            {
                yield return head;
                foreach (var line in Lines(value, column + Indent)) yield return space + line;
            }
        }
        foreach (var item in node.Items ?? [])
        {
            var lines = Fits(item, column + Indent) ? [Inline(item)] : Lines(item, column + Indent);
            foreach (var (i, line) in lines.Index()) yield return (i == 0 ? "- " : space) + line;
        }
    }

    /// <summary>
    /// Texts and empty nodes always fit, however long, since they have no parts to spread over
    /// lines.
    /// </summary>
    private static bool Fits(Node node, int column) =>
        node is not ({ Items.Count: > 0 } or { Entries.Count: > 0 }) || !HoldsSections(node) && column + Inline(node).Length <= Width;

    /// <summary>What is made of named records grows by further ones, which would all have to join its one line.</summary>
    private static bool HoldsSections(Node node) => node.Entries is { Count: > 0 } entries
        ? entries.TrueForAll(entry => entry.Value.Entries is not null)
        : node.Items?.Exists(HoldsSections) == true;

    /// <summary>
    /// A node without text, items or entries becomes "~", which YamlFile reads as nothing again.
    /// </summary>
    internal static string Inline(Node node) => node switch
    {
        { Text: { } text } => Word(text),
        { Items: { } items } => $"[{string.Join(", ", items.Select(Inline))}]",
        { Entries: { } entries } => $"{{ {string.Join(", ", entries.Select(entry => $"{Word(entry.Key)}: {Inline(entry.Value)}"))} }}",
        _ => "~",
    };

    /// <summary>In quotes where it would be read as something else.</summary>
    private static string Word(string text) => Plain().IsMatch(text) && text != "null"
        ? text
        : '"' + Special().Replace(text, sign => sign.Value is "\"" or "\\" ? "\\" + sign.Value
            : sign.Value == "\n" ? "\\n" : $"\\u{(int)sign.Value[0]:X4}") + '"';

    /// <summary>
    /// Lets "-5", "1.5" and "a b" stand bare, but not "a: b" or a text that ends in a space. The
    /// end is \z because $ would also accept a final line break.
    /// </summary>
    [GeneratedRegex(@"^-?\w([\w.+<=%/ -]*[\w%])?\z")]
    private static partial Regex Plain();

    [GeneratedRegex(@"[""\\\p{Cc}\u2028\u2029]")]
    private static partial Regex Special();
}
