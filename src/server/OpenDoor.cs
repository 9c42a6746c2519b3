using System.IO;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using System.Threading;

namespace ONYR.Server;

/// <summary>
/// The port at which other machines reach a server, over TLS. Its certificate is made once and signed by nobody:
/// guests know it by the fingerprint in the line that they are given. The door knows them by the key in the same line.
/// </summary>
public sealed class OpenDoor
{
    public const int UsualPort = 5400;

    private readonly string keyFile, key;
    private readonly byte[] shownKey;

    /// <summary>Port 0 takes a free one.</summary>
    /// <exception cref="SocketException">The port is taken.</exception>
    public OpenDoor(string dataFolder, int port)
    {
        Certificate = LoadCertificate(Path.Combine(dataFolder, "certificate.pfx"));
        key = LoadKey(keyFile = Path.Combine(Path.GetFullPath(dataFolder), "door.key"));
        shownKey = Encoding.ASCII.GetBytes($"{PinnedServer.KeyScheme} {key}");
        Socket = GameServer.Listen(port, Socket.OSSupportsIPv6 ? IPAddress.IPv6Any : IPAddress.Any);
        Port = ((IPEndPoint)Socket.LocalEndPoint!).Port;
    }

    internal Socket Socket { get; }
    internal X509Certificate2 Certificate { get; }

    public int Port { get; }
    public string Fingerprint => Convert.ToHexStringLower(Certificate.GetCertHash(HashAlgorithmName.SHA256));

    /// <summary>What a guest's line has behind its #.</summary>
    public string Digits => Fingerprint + key;

    internal bool LetsIn(string? authorization) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(authorization ?? ""), shownKey);

    /// <summary>Says how others join, and again whenever this machine's addresses have changed, until it is disposed.</summary>
    /// <param name="isLog">Others may read it: then it only tells where the key lies.</param>
    public IDisposable Announce(TextWriter output, bool isLog = false) => new Announcement(this, output, isLog);

    /// <summary>What guests type. Cards with a way out of their network come first; the others may belong to this machine alone.</summary>
    private string Invitations(bool isLog)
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

        // Without the quotes some shells, that of macOS among them, take an IPv6 address for a pattern of file names.
        string LineFor(IPAddress address) => $"./play --join \"https://{new IPEndPoint(address, Port)}#{Fingerprint}"
            + (isLog ? $"\", with the digits in {keyFile} right before the last quote" : key + '"');
    }

    /// <summary>Addresses that a card gives itself hold only on its own cable.</summary>
    private static bool IsReachable(IPAddress address) => !IPAddress.IsLoopback(address) && !address.IsIPv6LinkLocal
        && address.GetAddressBytes() is not [169, 254, _, _];

    private static string LoadKey(string file)
    {
        if (File.Exists(file))
        {
            if (File.ReadAllText(file).Trim() is { Length: Invitation.KeyLength } kept && kept.All(char.IsAsciiHexDigitLower)) return kept;
            Log.Warning($"{file} is damaged, and a new key takes its place. Guests need the new line.");
        }
        var made = RandomNumberGenerator.GetHexString(Invitation.KeyLength, lowercase: true);
        OwnersOnly.WriteFile(file, Encoding.ASCII.GetBytes(made));
        return made;
    }

    /// <summary>It lies there twice: guests have their accounts by its fingerprint, and with a new one all would begin anew.</summary>
    private static X509Certificate2 LoadCertificate(string file)
    {
        var copy = file + ".copy";
        var own = Read(file);
        var certificate = own ?? Read(copy) ?? MakeCertificate();
        if (own is null) OwnersOnly.WriteFile(file, certificate);
        OwnersOnly.WriteFile(copy, certificate);
        return X509CertificateLoader.LoadPkcs12(certificate, password: null);

        static byte[]? Read(string file)
        {
            if (!File.Exists(file)) return null;
            var bytes = File.ReadAllBytes(file);
            try
            {
                X509CertificateLoader.LoadPkcs12(bytes, password: null).Dispose();
                return bytes;
            }
            catch (CryptographicException e)
            {
                Log.Warning($"{file} is damaged, and kept as {file}.damaged: {e.Message}");
                SafeFile.Replace(file, file + ".damaged");
                return null;
            }
        }
    }

    private static byte[] MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var now = TimeProvider.System.GetUtcNow();
        using var made = new CertificateRequest("CN=Onyr", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(now.AddDays(-1), now.AddYears(30));
        return made.Export(X509ContentType.Pkcs12);
    }

    /// <summary>It looks again and again: not every system tells of a new IPv6 address.</summary>
    private sealed class Announcement : IDisposable
    {
        private static readonly TimeSpan pause = TimeSpan.FromSeconds(10);

        private readonly OpenDoor door;
        private readonly TextWriter output;
        private readonly bool isLog;
        private readonly ITimer timer;
        private string said = "";

        public Announcement(OpenDoor door, TextWriter output, bool isLog)
        {
            (this.door, this.output, this.isLog) = (door, output, isLog);
            Tell();
            timer = Recurring.Every(pause, Tell);
        }

        public void Dispose() => timer.Dispose();

        private void Tell()
        {
            lock (output)
            {
                try
                {
                    if (door.Invitations(isLog) is var now && now != said) output.WriteLine(said = now);
                }
                // The system stumbles over a network card that goes while it is asked. The next look is soon.
                catch (Exception e) when (e is ArgumentException or NetworkInformationException) { }
            }
        }
    }
}
