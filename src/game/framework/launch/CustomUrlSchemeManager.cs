namespace Engine.Extensions;

/// <summary>Holds the link that opened the game, or brought it back, until someone has acted on it.</summary>
public sealed partial class CustomUrlSchemeManager : SingletonComponentBase<CustomUrlSchemeManager>
{
    private ICustomUrlScheme? scheme;

    /// <summary>Scenes without the manager have no link.</summary>
    private static ICustomUrlScheme Reader => Validation() ? SafeInitialize() : new CustomUrlSchemeForEditor();

    /// <summary>A desktop's links wait where Android's do.</summary>
    public static ICustomUrlScheme SafeInitialize() => Instance.scheme ??= new CustomUrlSchemeForAndroid();

    public static void Load() => Reader.Load();
    public static void Clear() => Reader.Clear();
    public static bool IsSchemeStartup() => Reader.IsSchemeStartup();
    public static string GetUrl() => Reader.GetUrl();
    public static string GetQuery(string key) => Reader.GetQuery(key);
}
