using System.Runtime.InteropServices;

namespace ONYR.Engine;

public enum TextAlignment
{
    /// <summary>As the pivot of the label says.</summary>
    Pivot,
    Left, Center, Right,
}

/// <summary>A character in its place: the pen's position on the base line, right and down from the top left of the text.</summary>
internal readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Pen, Colour? Colour, string? Link);

/// <summary>How a text is laid out, in layout units.</summary>
internal readonly record struct TextStyle(FontFace Face, float Size, float MostWidth, Vector2 Spacing, TextAlignment Alignment);

/// <summary>Breaks a text into lines, and places and measures its characters.</summary>
internal sealed class TextLayout
{
    /// <summary>Height of a line for each unit of text size.</summary>
    public const float LineHeight = 1.25f;

    /// <summary>From the middle of a line down to its base line; puts Japanese characters into the middle.</summary>
    private const float BaseLine = 0.38f;

    // Japanese text may break between any two characters, but no line starts or ends with these.
    private const string NeverFirst = "、。，．・：；？！゛゜ヽヾゝゞ々ー）〕］｝〉》」』】’”ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ…‥〜～,.:;?!)]}%";
    private const string NeverLast = "（〔［｛〈《「『【‘“([{";

    private readonly List<PlacedGlyph> glyphs = [];
    private readonly List<(int First, int End, float Width)> lines = [];
    private TextStyle style;

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    /// <summary>The characters of each line, and how wide they are.</summary>
    public IReadOnlyList<(int First, int End, float Width)> Lines => lines;

    /// <summary>What the printed text covers.</summary>
    public Vector2 Size { get; private set; }

    public void Run(MarkedText text, in TextStyle wanted)
    {
        style = wanted;
        glyphs.Clear();
        lines.Clear();
        BreakLines(text.Characters, isTyped: !text.HasMarks);
        PlaceLines();
    }

    /// <summary>Leaves out the lines that end below the height.</summary>
    public void Clip(float height)
    {
        var pitch = style.Size * LineHeight + style.Spacing.Y;
        var room = Math.Max(0, (int)((height + style.Spacing.Y + 0.5f) / pitch));
        if (room >= lines.Count) return;
        glyphs.RemoveRange(lines[room].First, glyphs.Count - lines[room].First);
        lines.RemoveRange(room, lines.Count - room);
        Size = new Vector2(Size.X, Math.Max(0, room * pitch - style.Spacing.Y));
    }

    private void BreakLines(ReadOnlySpan<MarkedCharacter> characters, bool isTyped)
    {
        var (lineStart, breakAt, pen) = (0, 0, 0f);
        for (var i = 0; i < characters.Length; i++)
        {
            var character = characters[i];
            var glyph = character.IsLineBreak ? default : style.Face.Find(character.Code);
            if (i > lineStart && MayBreak(characters[i - 1].Code, character.Code)) breakAt = i;
            var end = pen + glyph.Advance * style.Size;
            if (end > style.MostWidth && i > lineStart && character.Code != ' ' && !character.IsLineBreak)
            {
                // The line is full: it ends at the last place that allows it, and what follows is set again in the next one.
                if (breakAt == lineStart) breakAt = i;
                // Where somebody types, words must not jump.
                else if (!isTyped) breakAt = WithCompany(characters, lineStart, breakAt);
                EndLine(lineStart, breakAt);
                glyphs.RemoveRange(breakAt, glyphs.Count - breakAt);
                (lineStart, pen, i) = (breakAt, 0, breakAt - 1);
                continue;
            }
            glyphs.Add(new PlacedGlyph(glyph, new Vector2(pen, 0), character.Colour, character.Link));
            pen = end + style.Spacing.X;
            if (!character.IsLineBreak) continue;
            EndLine(lineStart, i + 1);
            (lineStart, breakAt, pen) = (i + 1, i + 1, 0);
        }
        EndLine(lineStart, characters.Length);
    }

    /// <summary>One or two letters alone in a last line look forgotten: some of the line before joins them.</summary>
    private static int WithCompany(ReadOnlySpan<MarkedCharacter> characters, int lineStart, int breakAt)
    {
        const int Fewest = 4;
        var end = breakAt;
        while (end < characters.Length && !characters[end].IsLineBreak)
            if (++end - breakAt >= Fewest) return breakAt;
        for (var at = end - Fewest; at > (lineStart + breakAt) / 2; at--)
            if (MayBreak(characters[at - 1].Code, characters[at].Code)) return at;
        return breakAt;
    }

    /// <summary>A line is as wide as what is seen of it: spaces and the break at its end don't count.</summary>
    private void EndLine(int first, int end)
    {
        var last = end - 1;
        while (last >= first && glyphs[last].Glyph is { Typeface: null } or { IsBlank: true }) last--;
        lines.Add((first, end, last < first ? 0 : glyphs[last].Pen.X + glyphs[last].Glyph.Advance * style.Size));
    }

    private void PlaceLines()
    {
        var width = 0f;
        foreach (var line in lines) width = Math.Max(width, line.Width);
        var pitch = style.Size * LineHeight + style.Spacing.Y;
        Size = new Vector2(width, lines.Count * pitch - style.Spacing.Y);
        for (var number = 0; number < lines.Count; number++)
        {
            var (first, end, lineWidth) = lines[number];
            var shift = new Vector2(
                style.Alignment switch
                {
                    TextAlignment.Right => width - lineWidth,
                    TextAlignment.Center =>
                    (width - lineWidth) / 2,
                    _ => 0
                },
                number * pitch + style.Size * (LineHeight / 2 + BaseLine));
            for (var i = first; i < end; i++) glyphs[i] = glyphs[i] with { Pen = glyphs[i].Pen + shift };
        }
    }

    private static bool MayBreak(int before, int after) => after != ' '
        && (before == ' ' || (IsWide(before) || IsWide(after)) && !NeverFirst.Contains((char)after) && !NeverLast.Contains((char)before));

    private static bool IsWide(int character) => character >= 0x2E80;
}
