namespace ONYR.Server.Protocol;

/// <summary>A request as it came in.</summary>
/// <param name="Household">Where it came from, as <see cref="CallerLimits"/> sees it.</param>
internal sealed record ApiRequest(string Path, IReadOnlyDictionary<string, string> Headers, byte[] Body, string Household = "")
{
    public PasswordHashes Passwords { get; } = new();

    public bool IsJson => Headers.GetValueOrDefault("CONTENT-TYPE") == WebApiSettings.HTTP_HEADER_JSON;

    /// <summary>Debug clients say so, and their bodies are plain in both directions.</summary>
    public bool IsPlain => Headers.ContainsKey("CRYPT-FLAG");
}

internal sealed record ApiReply(int Status, Dictionary<string, string> Headers, byte[] Body);

/// <summary>What an action answered. It is kept when the action changed something, so that a repeated request gets it again.</summary>
[Stored("ApiOutcome")]
internal sealed record ApiOutcome(long Code, string? Message, byte[] Body)
{
    /// <summary>In seconds since 1970.</summary>
    public long At { get; init; } = Clock.UtcNow.ToUnixTimeSeconds();
}
