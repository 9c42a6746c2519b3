namespace Engine.Extensions;

/// <summary>
/// A reader of links that wait in the preference store. The desktop program leaves the one of its command line there too.
/// </summary>
public abstract class CustomUrlSchemeReader : ICustomUrlScheme
{
    private readonly CustomUrlSchemeTokenizer tokenizer = new();

    public string GetUrl() => tokenizer.Url;
    public string GetScheme() => tokenizer.Scheme;
    public string GetHost() => tokenizer.Host;
    public string GetPath() => tokenizer.Path;
    public string GetQuery(string key) => tokenizer.Query.GetValueOrDefault(key, "");
    public Dictionary<string, string> GetQueryDict() => new(tokenizer.Query);

    public void Load() => tokenizer.Parse(GetPlayerPrefsValue(CustomUrlSchemeConst.CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY));
    public void Clear() => tokenizer.Clear();
    public bool IsSchemeStartup() => tokenizer.Url.Length > 0;

    /// <summary>Takes the text out of the store.</summary>
    protected virtual string? GetPlayerPrefsValue(string key)
    {
        var store = PreferenceStore.Current;
        if (!store.Has(key)) return null;
        var text = store.Get(key);
        store.Delete(key);
        store.Save();
        return text;
    }
}

public sealed class CustomUrlSchemeForAndroid : CustomUrlSchemeReader;
public sealed class CustomUrlSchemeForIos : CustomUrlSchemeReader;

/// <summary>Never holds a link.</summary>
public sealed class CustomUrlSchemeForEditor : CustomUrlSchemeReader
{
    protected override string? GetPlayerPrefsValue(string key) => null;
}
