namespace Engine.Extensions;

/// <summary>Holds the link that opened the game, or brought it back, until someone has acted on it.</summary>
public sealed class CustomUrlSchemeManager : SingletonComponentBase<CustomUrlSchemeManager>
{
    /// <summary>Where the system leaves the link.</summary>
    public const string CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY = "CustomUrlFull";

    private static readonly CustomUrlSchemeTokenizer none = new();

    private CustomUrlSchemeTokenizer link = none;

    private static CustomUrlSchemeTokenizer Link => Validation() ? Instance.link : none;

    /// <summary>Takes the link that waits, once. Without one, an earlier link is forgotten.</summary>
    public static void Load()
    {
        var store = PreferenceStore.Current;
        Instance.link = new(store.Get(CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY));
        if (!store.Has(CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY)) return;
        store.Delete(CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY);
        store.Save();
    }

    public static void Clear()
    {
        if (Validation()) Instance.link = none;
    }

    /// <summary>Whether a link is held.</summary>
    public static bool IsSchemeStartup() => Link.Url.Length > 0;

    public static string GetUrl() => Link.Url;
    public static string GetScheme() => Link.Scheme;
    public static string GetHost() => Link.Host;
    public static string GetPath() => Link.Path;

    /// <summary>"" for a key that the link does not have.</summary>
    public static string GetQuery(string key) => Link.Query.TryGetValue(key, out var value) ? value : "";

    public static Dictionary<string, string> GetQueryList() => new(Link.Query);
}
