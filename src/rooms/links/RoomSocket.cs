/*
 * Ties one accepted peer to one WebSocket, with a loop for each direction. Serve passes incoming
 * packets to the peer, while Write takes the peer's output when the bell rings. Write aborts the
 * socket as it stops, which also breaks a read that is still pending.
 */
using System.Net.WebSockets;
using System.Threading;
using System.Threading.Channels;
using System.Threading.Tasks;

namespace ONYR.Rooms;

/// <summary>The service's side of a WebSocket.</summary>
public static class RoomSocket
{
    /// <summary>Carries one link until either side ends it.</summary>
    public static async Task Serve(RoomService service, WebSocket socket, int account, string name)
    {
        // Holds one ring at most. Another is dropped, since the one still waiting makes the writer
        // look at the peer anyway.
        var bell = Channel.CreateBounded<bool>(
            new BoundedChannelOptions(1) { FullMode = BoundedChannelFullMode.DropWrite, SingleReader = true });
        // Declared ahead because the callback captures it; while it is still null, the check for a
        // closed peer is false.
        RoomPeer? peer = null;
        peer = service.Accept(account, name, () =>
        {
            bell.Writer.TryWrite(true);
            // A write to somebody who doesn't read would never return.
            if (peer is { IsClosed: true }) Task.Run(socket.Abort);
        });
        var writing = Write(peer, socket, bell.Reader);
        try { await SocketReader.Read(socket, service.Limits.PacketBytes, peer.Receive, CancellationToken.None).ConfigureAwait(false); }
        catch (InvalidDataException e) { peer.End(e.Message); }
        catch (Exception e) when (SocketReader.IsBreak(e)) { }
        finally { peer.End(); }
        // Keeps the caller from getting the socket back while a send is still running.
        await writing.ConfigureAwait(false);
    }

    private static async Task Write(RoomPeer peer, WebSocket socket, ChannelReader<bool> bell)
    {
        try
        {
            while (await bell.ReadAsync().ConfigureAwait(false) && !peer.IsClosed)
                if (peer.Take() is { IsEmpty: false } packet)
                    await socket.SendAsync(packet, WebSocketMessageType.Binary, true, CancellationToken.None).ConfigureAwait(false);
        }
        catch (Exception e) when (SocketReader.IsBreak(e)) { }
        socket.Abort();
    }
}
