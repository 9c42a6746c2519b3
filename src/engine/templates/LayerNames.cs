using System.Collections.Concurrent;

namespace ONYR.Engine;

/// <summary>The layers by name, from every enumeration that is marked as such.</summary>
public static class LayerNames
{
    /// <summary>The two that every game has, and those of the enumerations that were asked for.</summary>
    private static readonly ConcurrentDictionary<string, int> found = new(StringComparer.OrdinalIgnoreCase) { ["Default"] = 0, ["UI"] = 5 };

    /// <summary>Reads a layer's name or number. -1 when there is none.</summary>
    public static int Find(string text)
    {
        if (int.TryParse(text, out var number)) return number is >= 0 and < 32 ? number : -1;
        if (found.TryGetValue(text, out var known)) return known;
        foreach (var names in TypeNames.Marked<LayerNamesAttribute>())
            if (Enum.TryParse(names, text, ignoreCase: true, out var layer))
                return found[text] = Convert.ToInt32(layer);
        return -1;
    }
}
