namespace Engine.Extensions;

/// <summary>The parts of a link such as "plovakonyrapp://onyr/path?roomId=123". Any text gives some; all are empty without one.</summary>
public sealed class CustomUrlSchemeTokenizer
{
    private readonly Dictionary<string, string> query = [];

    public string Url { get; private set; } = "";
    public string Scheme { get; private set; } = "";
    public string Host { get; private set; } = "";
    public string Path { get; private set; } = "";
    public IReadOnlyDictionary<string, string> Query => query;

    public void Clear()
    {
        Url = Scheme = Host = Path = "";
        query.Clear();
    }

    /// <summary>Holds this link instead of the last one.</summary>
    public void Parse(string? url)
    {
        Clear();
        if (string.IsNullOrEmpty(url)) return;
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
        CustomUrlSchemeDebug.Log("URL: " + Url);
        CustomUrlSchemeDebug.Log("スキーム名: " + Scheme);
        CustomUrlSchemeDebug.Log("ホスト名: " + Host);
        CustomUrlSchemeDebug.Log("パス: " + Path);
    }

    /// <summary>What stands before the mark and after it; a second mark and what follows it don't count.</summary>
    private static (string, string) Split(string text, char mark)
    {
        var pieces = text.Split(mark);
        return (pieces[0], pieces.ElementAtOrDefault(1) ?? "");
    }
}
