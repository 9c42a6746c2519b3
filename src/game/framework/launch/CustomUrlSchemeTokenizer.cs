namespace Engine.Extensions;

/// <summary>The parts of a link such as "plovakonyrapp://onyr/path?roomId=123". Any text gives some; all are empty without one.</summary>
public sealed class CustomUrlSchemeTokenizer
{
    private readonly Dictionary<string, string> query = [];

    public CustomUrlSchemeTokenizer(string url = "")
    {
        Url = url;
        var pieces = url.Split(':');
        Scheme = pieces[0];
        var (place, pairs) = Split(pieces.ElementAtOrDefault(1) ?? "", '?');
        foreach (var pair in pairs.Split('&'))
        {
            var (key, value) = Split(pair, '=');
            if (key.Length > 0) query.TryAdd(key, value);
        }
        place = place.Replace("//", "");
        var slash = place.IndexOf('/');
        (Host, Path) = slash < 0 ? (place, "") : (place[..slash], place[slash..]);
    }

    public string Url { get; }
    public string Scheme { get; }
    public string Host { get; }
    public string Path { get; }
    public IReadOnlyDictionary<string, string> Query => query;

    /// <summary>What stands before the mark and after it; a second mark and what follows it don't count.</summary>
    private static (string, string) Split(string text, char mark)
    {
        var pieces = text.Split(mark);
        return (pieces[0], pieces.ElementAtOrDefault(1) ?? "");
    }
}
