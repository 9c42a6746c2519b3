namespace ONYR.Tools;

/// <summary>Reads the numbers that developers type, and steps through the lists from which they can take them.</summary>
public static class ToolInput
{
    /// <summary>A text that is no such number is logged as an error.</summary>
    public static bool TryRead<T>(string text, out T number) where T : struct, INumber<T>
    {
        if (T.TryParse(text, null, out number) && T.IsFinite(number)) return true;
        Debug.LogError($"数値の入力が正しくありません。 入力した文字列: {text}");
        return false;
    }

    public static bool TryRead<T>(this TextInput input, out T number) where T : struct, INumber<T> => TryRead(input.Value, out number);
    public static bool TryRead<T>(this PopupList popup, out T number) where T : struct, INumber<T> => TryRead(popup.Value, out number);

    /// <summary>Moves the index, not beyond the list's ends, and shows the entry there. An empty list changes nothing.</summary>
    public static void Step<T>(this TextInput input, IReadOnlyList<T> list, ref int index, int by)
    {
        if (list.Count > 0) input.Value = $"{list[index = Math.Clamp(index + by, 0, list.Count - 1)]}";
    }

    /// <summary>Replaces its items. It keeps its value if that is among them, else it shows the first.</summary>
    public static void Offer<T>(this PopupList popup, IEnumerable<T> items)
    {
        popup.Clear();
        foreach (var item in items) popup.AddItem($"{item}");
        if (!popup.Items.Contains(popup.Value)) popup.SetSilently(popup.Items.FirstOrDefault(""));
    }
}
