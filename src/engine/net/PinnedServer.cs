using System.Net.Http;
using System.Security.Cryptography;

namespace ONYR.Engine;

/// <summary>
/// A server that this game knows by its certificate's fingerprint. At that address only that certificate is trusted;
/// everywhere else the system's trust holds.
/// </summary>
public sealed class PinnedServer : IDisposable
{
    private string? authority;
    private HttpClient? following, straight;

    /// <param name="fingerprint">The SHA-256 of the certificate.</param>
    public void Pin(Uri address, byte[] fingerprint)
    {
        Dispose();
        (authority, following, straight) = (address.Authority, Make(followsRedirects: true), Make(followsRedirects: false));

        HttpClient Make(bool followsRedirects) => HttpRequest.MakeClient(followsRedirects, (_, certificate, _, _) =>
            certificate?.GetCertHash(HashAlgorithmName.SHA256).AsSpan().SequenceEqual(fingerprint) ?? false);
    }

    internal HttpClient? ClientFor(Uri? address, bool followsRedirects) =>
        address is { IsAbsoluteUri: true } && address.Authority == authority ? followsRedirects ? following : straight : null;

    public void Dispose()
    {
        following?.Dispose();
        straight?.Dispose();
    }
}
