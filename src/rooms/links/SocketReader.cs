using System.Net.WebSockets;
using System.Threading;
using System.Threading.Tasks;

namespace ONYR.Rooms;

/// <summary>Reads whole messages from a WebSocket.</summary>
internal static class SocketReader
{
    /// <summary>Until the other side closes. A message is valid only inside the call that takes it.</summary>
    /// <exception cref="InvalidDataException">A message is longer than <paramref name="limit"/>.</exception>
    public static async Task Read(WebSocket socket, int limit, Action<ReadOnlyMemory<byte>> take, CancellationToken stop)
    {
        var (buffer, length) = (new byte[4096], 0);
        while (true)
        {
            if (length == buffer.Length) Array.Resize(ref buffer, Math.Min(length * 2, limit + 1));
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), stop).ConfigureAwait(false);
            if (part.MessageType == WebSocketMessageType.Close) return;
            length += part.Count;
            if (length > limit) throw new InvalidDataException("a packet is too large");
            if (!part.EndOfMessage) continue;
            take(buffer.AsMemory(0, length));
            length = 0;
        }
    }

    public static bool IsBreak(Exception e) =>
        e is WebSocketException or IOException or OperationCanceledException or ObjectDisposedException;
}
