using System.Collections.Concurrent;
using System.Net;
using System.Net.Http;
using System.Net.WebSockets;
using System.Threading;
using System.Threading.Channels;
using System.Threading.Tasks;

namespace ONYR.Rooms;

/// <summary>A client's line over a WebSocket. Other threads write and read it; the game only meets two queues.</summary>
public sealed class WebSocketLink : IRoomLink
{
    private static readonly TimeSpan farewell = TimeSpan.FromSeconds(2);

    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true, SingleWriter = true });
    private readonly ConcurrentQueue<byte[]> incoming = new();
    private readonly CancellationTokenSource stop = new();
    private volatile string? endReason;
    private int waiting;

    /// <param name="headers">Sent with the request that opens it: who calls.</param>
    /// <param name="http">Brings the proxy and the trust of the game's other calls.</param>
    public WebSocketLink(Uri address, IEnumerable<KeyValuePair<string, string>> headers, HttpMessageInvoker? http = null)
    {
        var socket = new ClientWebSocket();
        // The room client sends its own beats.
        socket.Options.KeepAliveInterval = TimeSpan.Zero;
        // Else it keeps to itself why it was refused.
        socket.Options.CollectHttpResponseDetails = true;
        foreach (var (name, value) in headers) socket.Options.SetRequestHeader(name, value);
        _ = Task.Run(() => Carry(socket, address, http));
    }

    public string? EndReason => endReason;
    public bool IsRefused { get; private set; }

    public void Send(byte[] packet) => outgoing.Writer.TryWrite(packet);

    public bool TryReceive([NotNullWhen(true)] out byte[]? packet)
    {
        if (!incoming.TryDequeue(out packet)) return false;
        Interlocked.Add(ref waiting, -MemoryOf(packet.Length));
        return true;
    }

    private static int MemoryOf(int length) => length + RoomLimits.Usual.PacketMemory;

    private void Keep(ReadOnlyMemory<byte> packet)
    {
        if (Interlocked.Add(ref waiting, MemoryOf(packet.Length)) > RoomLimits.Usual.InboxBytes)
            throw new InvalidDataException("the service sends more than can be read");
        incoming.Enqueue(packet.ToArray());
    }

    /// <summary>What was sent before still leaves, if it can within a moment.</summary>
    public void Dispose()
    {
        if (outgoing.Writer.TryComplete()) stop.CancelAfter(farewell);
    }

    private async Task Carry(ClientWebSocket socket, Uri address, HttpMessageInvoker? http)
    {
        using var _ = socket;
        try
        {
            await socket.ConnectAsync(address, http, stop.Token).ConfigureAwait(false);
            var writing = Write(socket);
            await SocketReader.Read(socket, RoomLimits.Usual.OutboxBytes, Keep, stop.Token).ConfigureAwait(false);
            endReason = "the service has closed the link";
        }
        catch (Exception e)
        {
            IsRefused = socket.HttpStatusCode == HttpStatusCode.Unauthorized;
            endReason = (e.InnerException ?? e).Message;
        }
        outgoing.Writer.TryComplete();
    }

    private async Task Write(WebSocket socket)
    {
        try
        {
            await foreach (var packet in outgoing.Reader.ReadAllAsync(stop.Token).ConfigureAwait(false))
                await socket.SendAsync(packet.AsMemory(), WebSocketMessageType.Binary, true, stop.Token).ConfigureAwait(false);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop.Token).ConfigureAwait(false);
        }
        catch (Exception e) when (SocketReader.IsBreak(e)) { socket.Abort(); }
    }
}
