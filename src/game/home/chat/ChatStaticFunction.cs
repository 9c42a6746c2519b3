namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Rules for the texts and times of chats.</summary>
public static class ChatStaticFunction
{
    /// <summary>Cuts a text behind the last character that a message may have. Line breaks don't count.</summary>
    public static string CutOverflowMessage(string text)
    {
        var most = ChatLimits.Message.message_max;
        if (text.Count(IsPrinted) <= most) return text;
        var end = 0;
        for (var printed = 0; printed < most; end++) if (IsPrinted(text[end])) printed++;
        return text[..end];

        static bool IsPrinted(char character) => character is not ('\r' or '\n');
    }

    /// <summary>Puts asterisks in place of the given words, one word after the other.</summary>
    public static string Mask(string text, IEnumerable<string> words) => words.Where(word => word.Length > 0)
        .Aggregate(text, (masked, word) => masked.Replace(word, new string('*', word.Length)));

    /// <summary>The smallest date stands for a text that is no time.</summary>
    public static DateTime TimeOf(string? text) => DateTimeHelper.TryParse(text) ?? default;

    /// <summary>Month, day, hour and minute; empty for the smallest date.</summary>
    public static string ShortTime(string? text) => TimeOf(text) is { Ticks: > 0 } time
        ? string.Format(ChatConst.DATE_FORMAT, $"{time.Month:D2}", $"{time.Day:D2}", $"{time.Hour:D2}", $"{time.Minute:D2}")
        : "";
}
