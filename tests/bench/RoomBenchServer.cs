/*
 * Runs one of two WebSocket servers: the room service, or a relay that copies packets between a
 * room's clients. Run takes the client's number from the request's path and keeps the request open
 * as long as Serve or Pass is at work. In the relay, Pass puts each packet into the others'
 * outboxes, and one Write loop per client sends them out.
 */
using System;
using System.Linq;
using System.Net;
using System.Net.WebSockets;
using System.Threading.Channels;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using ONYR.Rooms;

namespace ONYR.Bench;

/// <summary>The two servers of <see cref="RoomBench"/>. Each prints its address and runs until its input ends.</summary>
internal static class RoomBenchServer
{
    public const string Service = "room-service", Relay = "room-relay";

    public static int Run(string kind)
    {
        var service = new RoomService(TimeProvider.System, Console.Error.WriteLine);
        // The clients join by these same names, "0" to "249".
        for (var room = 0; room < RoomBench.Rooms; room++) service.Reserve($"{room}", room * RoomBench.Seats);
        var outboxes = Enumerable.Range(0, RoomBench.Rooms * RoomBench.Seats)
            .Select(_ => Channel.CreateUnbounded<byte[]>(new() { SingleReader = true })).ToArray();
        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 lets the system choose a free port, so the address is known only after
        // StartAsync.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        var host = builder.Build();
        host.UseWebSockets();
        host.Run(async http =>
        {
            var (client, socket) = (int.Parse(http.Request.Path.Value![1..]), await http.WebSockets.AcceptWebSocketAsync());
            await (kind == Service ? RoomSocket.Serve(service, socket, client, "") : Pass(socket, client, outboxes));
        });
        host.StartAsync().GetAwaiter().GetResult();
        Console.WriteLine(host.Urls.First().Replace("http", "ws"));
        Console.ReadLine();
        return 0;
    }

    /// <summary>Hands each packet, unread, to the room's other three.</summary>
    private static async Task Pass(WebSocket socket, int client, Channel<byte[]>[] outboxes)
    {
        _ = Write(socket, outboxes[client].Reader);
        var (buffer, first) = (new byte[4096], client - client % RoomBench.Seats);
        for (var length = 0; ;)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), default);
            length += part.Count;
            if (!part.EndOfMessage) continue;
            // The range makes a copy, which the three outboxes share, so the buffer can take the
            // next packet at once.
            var packet = buffer[..length];
            // For client 6, first is 4, and the packet goes to 4, 5 and 7.
            for (var other = first; other < first + RoomBench.Seats; other++)
                if (other != client) outboxes[other].Writer.TryWrite(packet);
            length = 0;
        }
    }

    /// <summary>
    /// The only sender on its socket, since a WebSocket allows one send at a time.
    /// </summary>
    private static async Task Write(WebSocket socket, ChannelReader<byte[]> outbox)
    {
        while (true) await socket.SendAsync((await outbox.ReadAsync()).AsMemory(), WebSocketMessageType.Binary, true, default);
    }
}
