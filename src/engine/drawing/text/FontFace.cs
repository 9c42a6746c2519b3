using System.Collections.Concurrent;
using System.Globalization;
using SkiaSharp;

namespace ONYR.Engine;

/// <summary>The shape of one character: which font has it, and how far it moves the pen for each unit of text size.</summary>
internal readonly record struct Glyph(SKTypeface? Typeface, ushort Id, float Advance, bool IsBlank);

/// <summary>
/// One look of the system's fonts, with other fonts for the characters that the first one lacks. All threads and worlds share it.
/// </summary>
internal sealed class FontFace
{
    private const float MeasuredSize = 256;

    private static readonly ConcurrentDictionary<(FontStyle, bool), FontFace> faces = new();

    private static readonly Dictionary<FontStyle, string[]> families = new()
    {
        [FontStyle.Sans] = ["Noto Sans CJK JP", "Noto Sans JP", "Hiragino Sans", "Yu Gothic", "Meiryo", "IPAexGothic", "IPAGothic"],
        [FontStyle.Serif] = ["Noto Serif CJK JP", "Noto Serif JP", "Hiragino Mincho ProN", "Yu Mincho", "MS Mincho",
            "IPAexMincho", "IPAMincho"],
    };

    private readonly ConcurrentDictionary<int, Glyph> glyphs = new();
    private readonly SKFontStyle style;
    private readonly SKTypeface first;

    private FontFace(FontStyle family, bool isBold)
    {
        style = isBold ? SKFontStyle.Bold : SKFontStyle.Normal;
        var matching = families[family].Select(name => SKFontManager.Default.MatchFamily(name, style)).FirstOrDefault(HasKana);
        IsJapanese = (matching ??= Japanese(style)) is not null;
        first = matching ?? SKTypeface.Default;
    }

    /// <summary>False when the system has no font with Japanese characters.</summary>
    public bool IsJapanese { get; }

    public static FontFace Of(FontStyle style, bool isBold) =>
        faces.GetOrAdd((style, isBold), static key => new FontFace(key.Item1, key.Item2));

    /// <summary>Has the system look for the usual font, which takes long the first time.</summary>
    public static void Prepare() => Of(FontStyle.Sans, isBold: false);

    public Glyph Find(int character)
    {
        if (glyphs.TryGetValue(character, out var known)) return known;
        if (IsUnseen(character)) return glyphs[character] = default;
        var typeface = first;
        if (!Contains(typeface, character) && SKFontManager.Default.MatchCharacter(null, style, ["ja"], character) is { } other)
            typeface = other;
        using var font = new SKFont(typeface, MeasuredSize) { Subpixel = true, Hinting = SKFontHinting.None };
        var id = font.GetGlyph(character);
        var widths = font.GetGlyphWidths([id], out var bounds);
        return glyphs[character] = new Glyph(typeface, id, MathF.Round(widths[0] / MeasuredSize, 4), bounds[0].IsEmpty);
    }

    /// <summary>
    /// What joins characters, directs them or chooses their form, as input methods write it behind some kanji. Many fonts would show a box.
    /// </summary>
    private static bool IsUnseen(int character) => CharUnicodeInfo.GetUnicodeCategory(character) == UnicodeCategory.Format
        || character is 0x34F or (>= 0x180B and <= 0x180F) or (>= 0xFE00 and <= 0xFE0F) or (>= 0xE0100 and <= 0xE01EF);

    private static SKTypeface? Japanese(SKFontStyle style) => SKFontManager.Default.MatchCharacter(null, style, ["ja"], 'あ');

    // Asking for a family that isn't there may give the system's default one.
    private static bool HasKana(SKTypeface? typeface) => typeface is not null && Contains(typeface, 'あ');

    private static bool Contains(SKTypeface typeface, int character)
    {
        using var font = new SKFont(typeface);
        return font.ContainsGlyph(character);
    }
}
