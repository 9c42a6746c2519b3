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
    private const string NeverLast = "（〔［｛〈《「『【‘“([{っッ";

    private readonly List<PlacedGlyph> glyphs = [];
    private readonly List<(int First, int End, float Width)> lines = [];
    private TextStyle style;

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    /// <summary>The characters of each line, and how wide they are.</summary>
    public IReadOnlyList<(int First, int End, float Width)> Lines => lines;

    /// <summary>What the printed text covers.</summary>
    public Vector2 Size { get; private set; }

    public void Run(MarkedText text, in TextStyle wanted, bool isTyped)
    {
        style = wanted;
        glyphs.Clear();
        lines.Clear();
        BreakLines(text.Characters, isTyped);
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
        for (int start = 0, end; ; start = end)
        {
            end = EndOfLine(characters, start);
            var isBroken = end > start && characters[end - 1].IsLineBreak;
            // While a text is written, its words must not jump.
            if (end < characters.Length && !isBroken && !isTyped) end = EndOfPhrase(characters, start, end);
            var pen = 0f;
            foreach (var character in characters[start..end])
            {
                var glyph = character.IsLineBreak ? default : style.Face.Find(character.Code);
                glyphs.Add(new PlacedGlyph(glyph, new Vector2(pen, 0), character.Colour, character.Link));
                pen += glyph.Advance * style.Size + style.Spacing.X;
            }
            EndLine(start, end);
            if (end == characters.Length && !isBroken) return;
        }
    }

    /// <summary>A line ends at its break, or when it is full at the last place that allows it.</summary>
    private int EndOfLine(ReadOnlySpan<MarkedCharacter> characters, int start)
    {
        var (breakAt, pen) = (start, 0f);
        for (var i = start; i < characters.Length; i++)
        {
            var character = characters[i];
            if (character.IsLineBreak) return i + 1;
            if (i > start && MayBreak(characters[i - 1].Code, character.Code)) breakAt = i;
            pen += style.Face.Find(character.Code).Advance * style.Size;
            if (pen > style.MostWidth && i > start && !IsSpace(character.Code)) return breakAt == start ? i : breakAt;
            pen += style.Spacing.X;
        }
        return characters.Length;
    }

    /// <summary>
    /// A line had better end with a sentence, or else a phrase, than within a word, and one or two letters alone in a last line look
    /// forgotten: some of a full line joins the next one, unless that would add a line.
    /// </summary>
    private int EndOfPhrase(ReadOnlySpan<MarkedCharacter> characters, int start, int full)
    {
        const int Fewest = 4, Reach = 6, Sight = 300;
        var end = full;
        while (end < characters.Length && end < full + Sight && !characters[end].IsLineBreak) end++;
        var last = Math.Min(full, end - Fewest);
        var lines = LinesOf(characters[full..end]);
        var (phrase, withinWord) = (0, 0);
        for (var at = last; at > Math.Max(start + (full - start) * 2 / 3, full - Reach); at--)
            if (EndsPhrase(characters[at - 1].Code, characters[at].Code) && LinesOf(characters[at..end]) <= lines)
            {
                if ("。！？".Contains((char)characters[at - 1].Code)) return at;
                if (IsWithinWord(characters, at)) withinWord = Math.Max(withinWord, at);
                else phrase = Math.Max(phrase, at);
            }
        if (phrase + withinWord > 0) return phrase > 0 ? phrase : withinWord;
        for (var at = last; at < full && at > (start + full) / 2; at--)
            if (MayBreak(characters[at - 1].Code, characters[at].Code)) return at;
        return full;
    }

    private int LinesOf(ReadOnlySpan<MarkedCharacter> characters)
    {
        var lines = 0;
        for (var start = 0; start < characters.Length; lines++) start = EndOfLine(characters, start);
        return lines;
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
            var indent = style.Alignment switch
            {
                TextAlignment.Right => width - lineWidth,
                TextAlignment.Center => (width - lineWidth) / 2,
                _ => 0,
            };
            var shift = new Vector2(indent, number * pitch + style.Size * (LineHeight / 2 + BaseLine));
            for (var i = first; i < end; i++) glyphs[i] = glyphs[i] with { Pen = glyphs[i].Pen + shift };
        }
    }

    private static bool MayBreak(int before, int after) => !IsSpace(after)
        && (IsSpace(before) || (IsWide(before) || IsWide(after)) && !NeverFirst.Contains((char)after) && !NeverLast.Contains((char)before));

    /// <summary>A phrase ends with a mark or を, or where hiragana gives way to another script. お and ご belong to the next word.</summary>
    private static bool EndsPhrase(int before, int after) => MayBreak(before, after)
        && (IsSpace(before) || "、。，．！？…」』）】を".Contains((char)before)
            || IsHiragana(before) && !IsHiragana(after) && before is not ('お' or 'ご'));

    /// <summary>Such a letter between two kanji mostly makes them one word: 斬り抜ける, 贈り物.</summary>
    private static bool IsWithinWord(ReadOnlySpan<MarkedCharacter> characters, int at) => at > 1 && IsKanji(characters[at - 2].Code)
        && "きぎちびみりえけげせべめれ".Contains((char)characters[at - 1].Code) && IsKanji(characters[at].Code);

    private static bool IsSpace(int character) => character is ' ' or '　';
    private static bool IsHiragana(int character) => character is >= 'ぁ' and <= 'ゖ';
    private static bool IsKanji(int character) => character is >= 0x4E00 and <= 0x9FFF;
    private static bool IsWide(int character) => character >= 0x2E80;
}
