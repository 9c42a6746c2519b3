using System.Net.Http;
using System.Security.Cryptography;

namespace ONYR.Engine;

/// <summary>
/// A server that this game knows by its certificate's fingerprint. At that address only that certificate is trusted, and each request
/// shows the key that the server wants to see; everywhere else the system's trust holds. It redirects nobody.
/// </summary>
public sealed class PinnedServer : IDisposable
{
    /// <summary>
    /// Downloads are spread over so many connections: on one alone, each lost packet would hold up all of them, and the game's calls.
    /// A client of its own for each opens them side by side.
    /// </summary>
    private const int ForDownloads = 8;

    public const string KeyScheme = "Bearer";

    private readonly HttpClient?[] downloading = new HttpClient?[ForDownloads];
    private string? authority;
    private HttpClient? calling;
    private int downloads;

    /// <summary>The game plays on another machine's server.</summary>
    public bool IsKnown => authority is not null;

    /// <param name="fingerprint">The SHA-256 of the certificate.</param>
    public void Pin(Uri address, byte[] fingerprint, string key)
    {
        Dispose();
        (authority, calling) = (address.Authority, Make(isForDownloads: false));
        for (var i = 0; i < ForDownloads; i++) downloading[i] = Make(isForDownloads: true);

        HttpClient Make(bool isForDownloads)
        {
            var made = HttpRequest.MakeClient(followsRedirects: false, (_, certificate, _, _) =>
                certificate?.GetCertHash(HashAlgorithmName.SHA256).AsSpan().SequenceEqual(fingerprint) ?? false, isForDownloads);
            made.DefaultRequestHeaders.Authorization = new(KeyScheme, key);
            return made;
        }
    }

    /// <summary>Null for any other server.</summary>
    internal HttpClient? ClientFor(Uri? address, bool isDownload = false) =>
        address is not { IsAbsoluteUri: true } || address.Authority != authority ? null
            : isDownload ? downloading[downloads++ % ForDownloads] : calling;

    public void Dispose()
    {
        calling?.Dispose();
        foreach (var client in downloading) client?.Dispose();
    }
}
