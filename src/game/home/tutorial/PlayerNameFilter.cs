using System.Text.RegularExpressions;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// Takes out of a name what other players' screens would show as something else: pictographs, tags and the marks of labels.
/// </summary>
public static partial class PlayerNameFilter
{
    public static string Clean(string text)
    {
        // What is left may form a new mark.
        for (var before = ""; before != text;) text = Refused().Replace(Invisible().Replace(before = text, ""), "");
        return text;
    }

    /// <summary>False for a text of which nothing would show.</summary>
    public static bool IsVisible([NotNullWhen(true)] string? text) => !string.IsNullOrWhiteSpace(Invisible().Replace(text ?? "", ""));

    /// <summary>Control and format characters, marks that only choose a form, and letters that stand for an empty place.</summary>
    [GeneratedRegex(@"[\p{Cc}\p{Cf}\p{Zl}\p{Zp}\u034F\u115F\u1160\u17B4\u17B5\u180B-\u180F\u2800\u3164\uFE00-\uFE0F\uFFA0]|\uDB40.")]
    private static partial Regex Invisible();

    [GeneratedRegex("""
        \p{Cs}                                                  # beyond the basic plane
        | [\u2190-\u21FF\u2300-\u23FF\u25A0-\u27BF\u2900-\u297F\u2B00-\u2BFF\uFE00-\uFE0F\u200D\u20E3]
        | [\u0530-\u058F\u0A00-\u0A7F\u0CA0\u0CA5\u0F3C\u0F3D\u0F0E]   # letters of faces
        | </?[A-Za-z][^<>]*>
        | \[/?(?:b|i|u|s|sub|sup|url(?:=[^\]]*)?)\] | \[-\] | \[[0-9A-Fa-f]{6}(?:[0-9A-Fa-f]{2})?\]
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Refused();
}
