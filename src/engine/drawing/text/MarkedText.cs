using System.Runtime.InteropServices;
using System.Text;

namespace ONYR.Engine;

/// <summary>A character to print, with what the marks around it say.</summary>
internal readonly record struct MarkedCharacter(int Code, Colour? Colour, string? Link)
{
    public bool IsLineBreak => Code == '\n';
}

/// <summary>
/// A text without its marks: "[RRGGBB]" or "[RRGGBBAA]" up to "[-]" colours it, "[url=address]" up to "[/url]" makes it a link.
/// Brackets that are no mark are printed.
/// </summary>
internal sealed class MarkedText
{
    /// <summary>No screen shows more. Names and messages come from others, who may make them as long as they like.</summary>
    private const int MostLetters = 10_000;

    private readonly List<MarkedCharacter> characters = [];
    private readonly Stack<Colour> colours = new();

    public ReadOnlySpan<MarkedCharacter> Characters => CollectionsMarshal.AsSpan(characters);

    public string Part(int first, int end) =>
        string.Concat(characters.Skip(first).Take(end - first).Select(character => char.ConvertFromUtf32(character.Code)));

    public void Read(ReadOnlySpan<char> text, bool hasMarks)
    {
        characters.Clear();
        colours.Clear();
        string? link = null;
        text = text[..Math.Min(text.Length, MostLetters)];
        while (text.Length > 0)
        {
            if (hasMarks && text[0] == '[' && text.IndexOf(']') is > 0 and var end && IsMark(text[1..end], ref link))
            {
                text = text[(end + 1)..];
                continue;
            }
            Rune.DecodeFromUtf16(text, out var rune, out var length);
            text = text[length..];
            if (rune.Value == '\n' || !Rune.IsControl(rune))
                characters.Add(new(rune.Value, colours.TryPeek(out var colour) ? colour : null, link));
        }
    }

    private bool IsMark(ReadOnlySpan<char> mark, ref string? link)
    {
        if (mark is "-") colours.TryPop(out _);
        else if (mark is "/url") link = null;
        else if (mark.StartsWith("url=")) link = mark[4..].ToString();
        else if (mark[0] != '#' && Colour.TryParse(mark, out var colour)) colours.Push(colour);
        else return false;
        return true;
    }
}
