namespace ONYR.Engine;

/// <summary>Changes a YAML text only where a tree has changed, so that its comments, its order and its spelling stay.</summary>
public sealed class YamlEdit
{
    /// <summary>An entry or item of the new text. One that is new has no place in the old text.</summary>
    private sealed record Piece(string Name, string Text, int? Place);

    private readonly string text;
    private readonly string newLine;

    private YamlEdit(string text) => (this.text, newLine) = (text, text.Contains("\r\n") ? "\r\n" : "\n");

    /// <summary>None when the text can't follow the change.</summary>
    /// <param name="before">What the text says, spelt by the same writer as <paramref name="after"/>.</param>
    public static string? Apply(string text, Node before, Node after) =>
        YamlSpan.Read(text) is { } top && new YamlEdit(text).Rewrite(top, before, after) is { } changed
            ? text[..top.Start] + changed + text[top.End..]
            : null;

    private static bool Same(Node a, Node b) => YamlText.Inline(a) == YamlText.Inline(b);

    private string? Rewrite(YamlSpan span, Node before, Node after)
    {
        if (Same(before, after)) return text[span.Start..span.End];
        if (span.Parts.Count == 0) return after.Text is not null && span.End > span.Start ? YamlText.Inline(after) : null;
        var pieces = span.IsList ? Items(span, before.Items, after.Items) : Entries(span, before, after);
        if (pieces is null or []) return null;
        var usual = span.IsInline ? ", " : newLine + new string(' ', ColumnOf(span));
        var middle = string.Concat(pieces.Select((piece, i) =>
        {
            var lead = piece.Place is > 0 and int place ? text[span.Parts[place - 1].End..span.Parts[place].Start] : usual;
            return (i > 0 ? lead : span.IsInline ? "" : lead.TrimStart()) + piece.Text;
        }));
        return text[span.Start..span.Parts[0].Start] + middle + text[span.Parts[^1].End..span.End];
    }

    private List<Piece>? Entries(YamlSpan span, Node before, Node after)
    {
        if (before.Entries is null || after.Entries is null) return null;
        var written = span.Parts.ConvertAll(part => part.Name);
        // A changed value that the author has written under another name can't be found.
        if (before.Entries.Exists(old => !written.Contains(old.Key) && (after[old.Key] is not { } now || !Same(old.Value, now))))
            return null;
        var added = after.Entries.FindAll(entry => before[entry.Key] is null && !written.Contains(entry.Key));
        var pieces = new List<Piece>();
        foreach (var (place, part) in span.Parts.Index())
        {
            var old = before[part.Name];
            if (after[part.Name] is { } now) pieces.Add(Changed(span, place, old ?? new("", 0), now));
            else if (old is null) pieces.Add(new(part.Name, text[part.Start..part.End], place));
            else if (added.FindIndex(entry => Same(entry.Value, old)) is >= 0 and var renamed)
            {
                pieces.Add(new(added[renamed].Key, added[renamed].Key + text[(part.Start + part.Name.Length)..part.End], place));
                added.RemoveAt(renamed);
            }
        }
        foreach (var (name, value) in added)
        {
            var earlier = after.Entries.Select(entry => entry.Key).TakeWhile(key => key != name).ToList();
            pieces.Insert(pieces.FindLastIndex(piece => earlier.Contains(piece.Name)) + 1, new(name, Spell(span, name, value), null));
        }
        return pieces;
    }

    /// <summary>Items that are the same at both ends stay; those between are paired in their order.</summary>
    private List<Piece>? Items(YamlSpan span, List<Node>? before, List<Node>? after)
    {
        if (before is null || after is null || before.Count != span.Parts.Count) return null;
        var tail = 0;
        while (tail < Math.Min(before.Count, after.Count) && Same(before[^(tail + 1)], after[^(tail + 1)])) tail++;
        return [.. after.Select((item, i) =>
            i >= after.Count - tail ? Changed(span, i + before.Count - after.Count, item, item)
            : i < before.Count - tail ? Changed(span, i, before[i], item)
            : new Piece("", Spell(span, "", item), null))];
    }

    private Piece Changed(YamlSpan span, int place, Node before, Node after)
    {
        var part = span.Parts[place];
        var body = Rewrite(part.Value, before, after) is { } value
            ? text[part.Start..part.Value.Start] + value
            : Spell(span, part.Name, after);
        return new(part.Name, body + text[part.Value.End..part.End], place);
    }

    /// <summary>An entry or item as the writer spells it inside the span.</summary>
    private string Spell(YamlSpan span, string name, Node value)
    {
        if (span.IsInline) return (span.IsList ? "" : name + ": ") + YamlText.Inline(value);
        var alone = span.IsList ? new Node("", 0) { Items = [value] } : new Node("", 0) { Entries = [new(name, value)] };
        return string.Join(newLine + new string(' ', ColumnOf(span)), YamlText.Lines(alone, ColumnOf(span)));
    }

    private int ColumnOf(YamlSpan span) => span.Start == 0 ? 0 : span.Start - text.LastIndexOf('\n', span.Start - 1) - 1;
}
