namespace Engine.Extensions;

/// <summary>Reads the link that opened the game from where a system leaves it, and holds it.</summary>
public interface ICustomUrlScheme
{
    string GetUrl();
    string GetScheme();
    string GetHost();
    string GetPath();

    /// <summary>"" for a key that the link does not have.</summary>
    string GetQuery(string key);
    Dictionary<string, string> GetQueryDict();

    /// <summary>Takes the link that waits, once. Without one, an earlier link is forgotten.</summary>
    void Load();
    void Clear();

    /// <summary>Whether a link is held.</summary>
    bool IsSchemeStartup();
}

public static class CustomUrlSchemeConst
{
    /// <summary>Where the link waits in the preference store.</summary>
    public const string CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY = "CustomUrlFull";
}
