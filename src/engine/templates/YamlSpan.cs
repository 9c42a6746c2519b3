using YamlDotNet.Core;
using YamlDotNet.Core.Events;

namespace ONYR.Engine;

/// <summary>Where a value stands in the text of a YAML file, and where its entries or items do.</summary>
internal sealed record YamlSpan(int Start, int End, bool IsInline, bool IsList, List<YamlSpan.Part> Parts)
{
    /// <summary>An entry from its name on, or an item from its dash on. On lines of its own it ends with its last line.</summary>
    public sealed record Part(string Name, int Start, int End, YamlSpan Value);

    /// <summary>None for a text without a value. The text must be sound YAML.</summary>
    public static YamlSpan? Read(string text)
    {
        var parser = new Parser(new System.IO.StringReader(text));
        parser.Consume<StreamStart>();
        return parser.TryConsume<DocumentStart>(out _) ? Next(parser, text) : null;
    }

    private static YamlSpan Next(Parser parser, string text)
    {
        var first = parser.Consume<ParsingEvent>();
        var start = (int)first.Start.Index;
        if (first is not (SequenceStart or MappingStart)) return new(start, (int)first.End.Index, IsInline: true, IsList: false, []);
        var isInline = first is SequenceStart { Style: SequenceStyle.Flow } or MappingStart { Style: MappingStyle.Flow };
        var parts = new List<Part>();
        while (parser.Current is not (SequenceEnd or MappingEnd))
        {
            var name = first is MappingStart ? parser.Consume<Scalar>() : null;
            var value = Next(parser, text);
            var from = name is not null ? (int)name.Start.Index : isInline ? value.Start : text.LastIndexOf('-', value.Start - 1);
            parts.Add(new(name?.Value ?? "", from, isInline ? value.End : LineEnd(text, value.End), value));
        }
        var last = parser.Consume<ParsingEvent>();
        return isInline
            ? new(start, (int)last.Start.Index + 1, isInline, first is SequenceStart, parts)
            : new(parts[0].Start, parts[^1].End, isInline, first is SequenceStart, parts);
    }

    private static int LineEnd(string text, int from) => text.IndexOfAny(['\r', '\n'], from) is >= 0 and var end ? end : text.Length;
}
