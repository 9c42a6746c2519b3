namespace ONYR.UI.Utility.Battle;

/// <summary>Reads the numbers that an animation event packs into its one text, such as "90,10.5".</summary>
public static class EventText
{
    /// <summary>False unless the text holds exactly as many numbers as there is room for.</summary>
    public static bool TryRead(string? text, Span<float> numbers)
    {
        var (all, count) = (text ?? "", 0);
        foreach (var field in all.AsSpan().Split(','))
            if (count == numbers.Length || !float.TryParse(all.AsSpan(field), out numbers[count++]))
                return false;
        return count == numbers.Length;
    }

    /// <summary>Two numbers; the complaint is logged when the text is something else.</summary>
    public static bool TryReadPair(string? text, out float first, out float second, string complaint)
    {
        Span<float> numbers = stackalloc float[2];
        var isRead = TryRead(text, numbers);
        (first, second) = isRead ? (numbers[0], numbers[1]) : (0, 0);
        if (!isRead) Debug.LogError(complaint);
        return isRead;
    }
}
