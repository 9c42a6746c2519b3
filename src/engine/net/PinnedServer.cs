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
    private HttpClient? client;

    /// <summary>The game plays on another machine's server.</summary>
    public bool IsKnown => authority is not null;

    /// <param name="fingerprint">The SHA-256 of the certificate.</param>
    public void Pin(Uri address, byte[] fingerprint, string key)
    {
        Dispose();
        authority = address.Authority;
        client = HttpRequest.MakeClient(followsRedirects: false, (_, certificate, _, _) =>
            certificate?.GetCertHash(HashAlgorithmName.SHA256).AsSpan().SequenceEqual(fingerprint) ?? false);
        client.DefaultRequestHeaders.Authorization = new(KeyScheme, key);
    }

    /// <summary>None for any other server.</summary>
    internal HttpClient? ClientFor(Uri address) => address.IsAbsoluteUri && address.Authority == authority ? client : null;

    public void Dispose() => client?.Dispose();
}
