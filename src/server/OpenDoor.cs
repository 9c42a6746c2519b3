using System.IO;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace ONYR.Server;

/// <summary>
/// The port at which other machines reach a server, over TLS. Its certificate is made once and signed by nobody:
/// guests know it by the fingerprint in the address that they are given.
/// </summary>
public sealed class OpenDoor
{
    public const int UsualPort = 5400;

    /// <summary>Port 0 takes a free one.</summary>
    /// <exception cref="SocketException">The port is taken.</exception>
    public OpenDoor(string dataFolder, int port)
    {
        Certificate = LoadCertificate(Path.Combine(dataFolder, "certificate.pfx"));
        Socket = GameServer.Listen(port, IPAddress.Any);
    }

    internal Socket Socket { get; }
    internal X509Certificate2 Certificate { get; }

    public int Port => ((IPEndPoint)Socket.LocalEndPoint!).Port;
    public string Fingerprint => Convert.ToHexStringLower(Certificate.GetCertHash(HashAlgorithmName.SHA256));

    /// <summary>What guests give to "--join": this machine's address in its network.</summary>
    public string Invitation => $"https://{OwnAddress()}:{Port}#{Fingerprint}";

    private static IPAddress OwnAddress() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
        .Select(card => card.GetIPProperties())
        .OrderByDescending(card => card.GatewayAddresses.Count)
        .SelectMany(card => card.UnicastAddresses, (_, unicast) => unicast.Address)
        .FirstOrDefault(address => address.AddressFamily == AddressFamily.InterNetwork, IPAddress.Loopback);

    private static X509Certificate2 LoadCertificate(string file)
    {
        if (!File.Exists(file))
        {
            using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
            var now = TimeProvider.System.GetUtcNow();
            using var made = new CertificateRequest("CN=Onyr", key, HashAlgorithmName.SHA256)
                .CreateSelfSigned(now.AddDays(-1), now.AddYears(30));
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            using (var stream = new FileStream(file + ".new", options)) stream.Write(made.Export(X509ContentType.Pkcs12));
            File.Move(file + ".new", file);
        }
        return X509CertificateLoader.LoadPkcs12FromFile(file, password: null);
    }
}
