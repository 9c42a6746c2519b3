namespace ONYR.Engine;

/// <summary>
/// A line beside the edges of a target: a part of its size, counted from the left or the bottom, and layout units from there.
/// Written as "12", from the same edge, "50%" or "50% - 12".
/// </summary>
public readonly record struct Anchor(float Offset, float? Part = null) : IParsable<Anchor>
{
    public static Anchor Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var anchor) ? anchor : throw new FormatException($"\"{text}\" is no anchor.");

    public static bool TryParse(string? text, IFormatProvider? provider, out Anchor anchor)
    {
        anchor = default;
        var parts = (text ?? "").Replace(" ", "").Split('%');
        if (parts.Length > 2) return false;
        float? part = null;
        if (parts.Length == 2)
        {
            if (!float.TryParse(parts[0], out var percent)) return false;
            part = percent / 100;
        }
        var offset = 0f;
        if (parts[^1].Length > 0 && !float.TryParse(parts[^1], out offset)) return false;
        anchor = new(offset, part);
        return parts.Length == 2 || parts[0].Length > 0;
    }
}
