using System.IO;
using System.Net;
using System.Net.Http;
using System.Net.Sockets;
using System.Threading;
using System.Threading.Tasks;

namespace ONYR.Engine;

/// <summary>
/// Opens connections to names. Many have several addresses, and where one leads nowhere, as an IPv6 address behind a router that lets only
/// the other through, the system would try it for minutes before the next.
/// </summary>
public static class Dialling
{
    /// <summary>How much later than the one before it each address is tried, too.</summary>
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(0.3);

    public static async ValueTask<Stream> Connect(SocketsHttpConnectionContext wanted, CancellationToken stop)
    {
        var addresses = await Dns.GetHostAddressesAsync(wanted.DnsEndPoint.Host, stop).ConfigureAwait(false);
        return new NetworkStream(await Connect(addresses, wanted.DnsEndPoint.Port, stop).ConfigureAwait(false), ownsSocket: true);
    }

    /// <summary>The first that answers; when none does, it fails like the last.</summary>
    public static async Task<Socket> Connect(IPAddress[] addresses, int port, CancellationToken stop)
    {
        using var others = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var tries = addresses.Select((address, place) => Try(new(address, port), place * pause, others.Token)).ToList();
        Task<Socket> ended;
        do tries.Remove(ended = await Task.WhenAny(tries).ConfigureAwait(false));
        while (!ended.IsCompletedSuccessfully && tries.Count > 0);
        await others.CancelAsync().ConfigureAwait(false);
        // One may have answered in the same moment.
        foreach (var late in tries)
            _ = late.ContinueWith(late => late.Result.Dispose(), CancellationToken.None, TaskContinuationOptions.OnlyOnRanToCompletion,
                TaskScheduler.Default);
        return await ended.ConfigureAwait(false);
    }

    private static async Task<Socket> Try(IPEndPoint address, TimeSpan after, CancellationToken stop)
    {
        await Task.Delay(after, stop).ConfigureAwait(false);
        var socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(address, stop).ConfigureAwait(false);
            return socket;
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
