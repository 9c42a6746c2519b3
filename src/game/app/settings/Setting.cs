namespace ONYR.Config;

/// <summary>Values that the environment may set, or the program at its start; the defaults serve the local server.</summary>
public static partial class Setting
{
    [PerWorld] private static partial Dictionary<string, string> Chosen { get; }

    public static string Get(string name, string fallback) =>
        Chosen.TryGetValue(name, out var chosen) ? chosen
        : Environment.GetEnvironmentVariable(name) is { Length: > 0 } set ? set
        : fallback;

    public static void Set(string name, string value) => Chosen[name] = value;

    /// <summary>An address, which must be a secure one unless it is on this machine.</summary>
    public static string Address(string name, string fallback)
    {
        var text = Get(name, fallback);
        if (Uri.TryCreate(text, UriKind.Absolute, out var address)
            && (address.Scheme == Uri.UriSchemeHttps || address.IsLoopback)) return text;
        throw new InvalidOperationException($"{name} must be an https address, or one on this machine.");
    }
}
