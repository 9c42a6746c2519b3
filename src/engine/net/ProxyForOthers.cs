using System.Net;
using System.Net.Http;
using System.Net.NetworkInformation;
using System.Threading;

namespace ONYR.Engine;

/// <summary>The system's proxy, but only for machines out in the internet: it leads neither here nor to a friend next door.</summary>
public sealed class ProxyForOthers : IWebProxy
{
    /// <summary>This machine's networks, and all addresses that the internet doesn't know: those of homes, offices and tunnels.</summary>
    private readonly Lazy<IPNetwork[]> near = new(() =>
    [
        .. "10.0.0.0/8 172.16.0.0/12 192.168.0.0/16 169.254.0.0/16 100.64.0.0/10 fc00::/7 fe80::/10".Split(' ').Select(IPNetwork.Parse),
        .. NetworkInterface.GetAllNetworkInterfaces().SelectMany(card => card.GetIPProperties().UnicastAddresses)
            .Select(own => new IPNetwork(own.Address, own.PrefixLength)),
    ], LazyThreadSafetyMode.PublicationOnly); // The system may stumble over a card that goes just then, and is asked again.

    public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => HttpClient.DefaultProxy.Credentials = value; }

    public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host) || IsNameNextDoor(host)
        || (IPAddress.TryParse(host.DnsSafeHost, out var address) && Array.Exists(near.Value, network => network.Contains(address)));

    /// <summary>Computers find each other by such names without asking anybody in the internet.</summary>
    private static bool IsNameNextDoor(Uri host) =>
        host.HostNameType == UriHostNameType.Dns && (!host.Host.Contains('.') || host.Host.EndsWith(".local"));
}
