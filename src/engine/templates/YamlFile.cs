/*
 * Turns the events of YamlDotNet's parser into a tree of nodes that remember their file and line.
 * Read steps over the start of stream and document, then Reader.Next takes one value and calls
 * itself for what is inside. A syntax error ends the reading with one problem and null, while a
 * name given twice is only told and reading goes on. A text without a document gives an empty
 * node, not null.
 */
using YamlDotNet.Core;
using YamlDotNet.Core.Events;

namespace ONYR.Engine;

/// <summary>Reads YAML that people write into nodes.</summary>
public static class YamlFile
{
    /// <summary>The file's one document; null when its text is no YAML, which the problems then tell.</summary>
    public static Node? Read(string text, string file, ContentProblems problems)
    {
        // Kept in a variable of its own because the handler below asks for its position.
        var scanner = new Scanner(new System.IO.StringReader(text));
        var parser = new Parser(scanner);
        try
        {
            parser.Consume<StreamStart>();
            if (!parser.TryConsume<DocumentStart>(out _)) return new Node(file, 1);
            return new Reader(parser, file, problems).Next();
        }
        catch (Exception e) when (e is YamlException or InvalidOperationException)
        {
            // Of a tab the exception only knows where the parser began to look, which is mostly the first line.
            var line = e.Message.Contains(" tab ") ? scanner.CurrentPosition.Line
                : (e as YamlException)?.Start.Line ?? parser.Current?.End.Line ?? 1;
            problems.Add(new(file, (int)line, "", Explain(e)));
            return null;
        }
    }

    /// <summary>The parser has no words of its own for most of what stays open.</summary>
    public static string Explain(Exception e) =>
        (e.InnerException ?? e) is var cause and not InvalidOperationException ? cause.Message : "A bracket or a quote isn't closed.";

    private sealed class Reader(Parser parser, string file, ContentProblems problems)
    {
        /// <summary>
        /// An alias yields the very node of its anchor, not a copy, so its line is the one where
        /// the anchor stands.
        /// </summary>
        private readonly Dictionary<AnchorName, Node> anchors = [];

        public Node Next()
        {
            if (parser.TryConsume<AnchorAlias>(out var alias))
                return anchors.GetValueOrDefault(alias.Value)
                    ?? throw new YamlException(alias.Start, alias.End, $"There is no anchor \"{alias.Value}\".");
            var at = parser.Current!;
            var line = (int)at.Start.Line;
            var node = at switch
            {
                Scalar scalar => new Node(file, line) { Text = IsNothing(scalar) ? null : scalar.Value },
                SequenceStart => new Node(file, line) { Items = [] },
                MappingStart => new Node(file, line) { Entries = [] },
                _ => throw new YamlException(at.Start, at.End, "A value is missing."),
            };
            // An anchor name used again replaces the earlier node; an alias gets the latest one.
            if (at is NodeEvent { Anchor.IsEmpty: false } named) anchors[named.Anchor] = node;
            // Steps past the scalar or the start event. Only then do the loops below meet the
            // first child or the end event.
            parser.MoveNext();
            if (node.Items is { } items)
                while (!parser.TryConsume<SequenceEnd>(out _)) items.Add(Next());
            if (node.Entries is { } entries)
                while (!parser.TryConsume<MappingEnd>(out _))
                {
                    // Names must be scalars; for anything else Consume throws, and Read tells it
                    // as a problem.
                    var name = parser.Consume<Scalar>();
                    if (node[name.Value] is not null) problems.Add(new(file, (int)name.Start.Line, name.Value, "is there twice."));
                    entries.Add(new(name.Value, Next()));
                }
            return node;
        }

        /// <summary>
        /// Quotes make the difference: a bare null is nothing, while "null" in quotes is a text of
        /// four letters.
        /// </summary>
        private static bool IsNothing(Scalar scalar) =>
            scalar.Style == ScalarStyle.Plain && scalar.Value is "" or "~" or "null";
    }
}
