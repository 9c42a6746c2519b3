using System.Net.Http;
using System.Security.Cryptography;

namespace ONYR.Engine;

/// <summary>
/// A server that this game knows by its certificate's fingerprint. At that address only that certificate is trusted, and each request
/// shows the key that the server wants to see; everywhere else the system's trust holds. It redirects nobody.
/// </summary>
public sealed class PinnedServer : IDisposable
{
    public const string KeyScheme = "Bearer";

    private string? authority;
    private HttpClient? calling;
    private DownloadLine? downloading;

    /// <summary>The game plays on another machine's server.</summary>
    public bool IsKnown => authority is not null;

    /// <summary>When nothing has come for any download for so long, all go on by new connections. Set before <see cref="Pin"/>.</summary>
    public TimeSpan LongestStall { get; set; } = TimeSpan.FromSeconds(10);

    /// <param name="fingerprint">The SHA-256 of the certificate.</param>
    public void Pin(Uri address, byte[] fingerprint, string key)
    {
        Dispose();
        (authority, calling) = (address.Authority, Make(isForDownloads: false));
        downloading = new(() => Make(isForDownloads: true), LongestStall);

        HttpClient Make(bool isForDownloads)
        {
            var made = HttpRequest.MakeClient(followsRedirects: false, (_, certificate, _, _) =>
                certificate?.GetCertHash(HashAlgorithmName.SHA256).AsSpan().SequenceEqual(fingerprint) ?? false, isForDownloads);
            made.DefaultRequestHeaders.Authorization = new(KeyScheme, key);
            return made;
        }
    }

    // Both are null for any other server.
    internal HttpClient? ClientFor(Uri? address) => IsAt(address) ? calling : null;
    internal DownloadLine? LineFor(Uri? address) => IsAt(address) ? downloading : null;

    private bool IsAt(Uri? address) => address is { IsAbsoluteUri: true } && address.Authority == authority;

    public void Dispose()
    {
        calling?.Dispose();
        downloading?.Dispose();
    }
}
