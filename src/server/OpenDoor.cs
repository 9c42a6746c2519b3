using System.IO;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Threading;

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
        Socket = GameServer.Listen(port, Socket.OSSupportsIPv6 ? IPAddress.IPv6Any : IPAddress.Any);
        Port = ((IPEndPoint)Socket.LocalEndPoint!).Port;
    }

    internal Socket Socket { get; }
    internal X509Certificate2 Certificate { get; }

    public int Port { get; }
    public string Fingerprint => Convert.ToHexStringLower(Certificate.GetCertHash(HashAlgorithmName.SHA256));

    /// <summary>Says how others join, and again whenever this machine's addresses have changed, until it is disposed.</summary>
    public IDisposable Announce(TextWriter output) => new Announcement(this, output);

    /// <summary>What guests type. Cards with a way out of their network come first; the others may belong to this machine alone.</summary>
    private string Invitations()
    {
        var addresses = NetworkInterface.GetAllNetworkInterfaces()
            .Where(card => card.OperationalStatus == OperationalStatus.Up)
            .Select(card => card.GetIPProperties())
            .OrderByDescending(card => card.GatewayAddresses.Count > 0)
            .SelectMany(card => card.UnicastAddresses.Select(unicast => unicast.Address).Where(IsReachable)
                .DistinctBy(address => address.AddressFamily))
            .OrderBy(address => address.AddressFamily).ToList();
        return addresses.Count == 0
            ? $"This computer is in no network, so that only players on it can join:\n{LineFor(IPAddress.Loopback)}"
            : string.Join("\nor, where that leads nowhere:\n", addresses.Select(LineFor))
                + $"\nThis computer's firewall has to let them in at port {Port}. Where the system asks about it, allow it.";
    }

    private string LineFor(IPAddress address) => $"./play --join https://{new IPEndPoint(address, Port)}#{Fingerprint}";

    /// <summary>Addresses that a card gives itself hold only on its own cable.</summary>
    private static bool IsReachable(IPAddress address) => !IPAddress.IsLoopback(address) && !address.IsIPv6LinkLocal
        && address.GetAddressBytes() is not [169, 254, _, _];

    private static X509Certificate2 LoadCertificate(string file)
    {
        if (File.Exists(file))
        {
            try { return X509CertificateLoader.LoadPkcs12FromFile(file, password: null); }
            catch (CryptographicException e)
            {
                Log.Warning($"{file} is damaged. Guests need the new address: {e.Message}");
                File.Move(file, file + ".damaged", overwrite: true);
            }
        }
        MakeCertificate(file);
        return X509CertificateLoader.LoadPkcs12FromFile(file, password: null);
    }

    private static void MakeCertificate(string file)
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

    /// <summary>It looks again and again: not every system tells of a new IPv6 address.</summary>
    private sealed class Announcement : IDisposable
    {
        private static readonly TimeSpan pause = TimeSpan.FromSeconds(10);

        private readonly OpenDoor door;
        private readonly TextWriter output;
        private readonly ITimer timer;
        private string said = "";

        public Announcement(OpenDoor door, TextWriter output)
        {
            (this.door, this.output) = (door, output);
            Tell();
            timer = TimeProvider.System.CreateTimer(_ => Tell(), null, pause, pause);
        }

        public void Dispose() => timer.Dispose();

        private void Tell()
        {
            lock (output)
            {
                if (door.Invitations() is var now && now == said) return;
                output.WriteLine(said = now);
            }
        }
    }
}
