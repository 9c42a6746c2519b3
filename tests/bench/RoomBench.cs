/*
 * Compares the room service with a bare relay in CPU time and delay, and counts what the service
 * loses or disorders. Run makes one Crowd for each server; a Crowd starts the server process,
 * reads the address it prints, and connects 1,000 sockets, each with a Listen loop of its own.
 * Play then sends a round from one thread, while the loops check the arrivals in Hear. The two
 * sides meet in the delays and the counters: the counters run on over all rounds, the delays start
 * afresh in each.
 */
using System;
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Linq;
using System.Net.WebSockets;
using System.Threading;
using System.Threading.Tasks;
using ONYR.Rooms;

namespace ONYR.Bench;

/// <summary>
/// 250 rooms of four at a raid's rate of messages, through the room service and through a bare relay of the same bytes.
/// Each server runs in a process of its own, so that its CPU can be told from the clients'. They take turns, and the medians are compared.
/// </summary>
internal static class RoomBench
{
    public const int Rooms = 250, Seats = 4;

    /// <summary>
    /// An odd number of rounds has one in the middle: Median sorts 21 figures and takes the one at
    /// index 10, with ten on either side.
    /// </summary>
    private const int PacketsPerSecond = 10, Rounds = 21, WarmRounds = 4, RoundSeconds = 1;

    /// <summary>
    /// In one packet, as counted in a raid of four: a host's are mostly the enemies' places, a guest's its own place and what it does.
    /// </summary>
    private const int HostMessages = 6, GuestMessages = 2, PayloadBytes = 64;

    public static void Run(Bench bench)
    {
        using Crowd ours = new(RoomBenchServer.Service), bare = new(RoomBenchServer.Relay);
        // The first rounds run the code in.
        var rounds = Enumerable.Range(0, WarmRounds + Rounds).Select(_ => (Ours: ours.Play(), Bare: bare.Play())).ToList()[WarmRounds..];
        bench.Ratio("room service: CPU of a second, 250 rooms of 4", 1.3, Median(round => round.Ours.Cpu), Median(round => round.Bare.Cpu));
        bench.Ratio("room service: delay, 99th percentile", 1.3, Median(round => round.Ours.Delay), Median(round => round.Bare.Delay));
        bench.Counts("room service: messages lost or out of order", ours.Faults);

        double Median(Func<((double Cpu, double Delay) Ours, (double Cpu, double Delay) Bare), double> of) =>
            rounds.Select(of).Order().ElementAt(Rounds / 2);
    }

    /// <summary>One server and all its clients.</summary>
    private sealed class Crowd : IDisposable
    {
        private readonly Process server;
        private readonly ClientWebSocket[] sockets = new ClientWebSocket[Rooms * Seats];
        private readonly int[] sent = new int[Rooms * Seats];
        private readonly ConcurrentQueue<double> delays = new();
        /// <summary>
        /// Arrivals expected, arrivals counted, and arrivals with an unexpected number. Only the
        /// sending thread writes due; the loops of all sockets raise the other two at the same
        /// time, hence Interlocked.
        /// </summary>
        private long due, heard, disorders;

        public Crowd(string kind)
        {
            // The redirected input keeps the server running: the pipe closes with this process,
            // and the server then reads its end and leaves.
            server = Process.Start(new ProcessStartInfo("dotnet", [typeof(Crowd).Assembly.Location, kind])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            })!;
            var address = server.StandardOutput.ReadLine()!;
            Task.WhenAll(Enumerable.Range(0, Rooms).Select(room => Gather(address, room, kind == RoomBenchServer.Service))).GetAwaiter()
                .GetResult();
        }

        public long Faults => due - heard + disorders;

        /// <summary>
        /// Rooms gather at once, but the seats of a room one after the other. At the service each
        /// seat waits for its Joined; the relay knows no joining, so there a client is ready once
        /// connected.
        /// </summary>
        private async Task Gather(string address, int room, bool joins)
        {
            for (var client = room * Seats; client < (room + 1) * Seats; client++)
            {
                var socket = sockets[client] = new();
                socket.Options.Proxy = null;
                await socket.ConnectAsync(new($"{address}/{client}"), default);
                var joined = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
                _ = Listen(socket, joined);
                if (!joins) continue;
                object[] settings = ["", (byte)Seats, true, true, new RealtimeTable(), Array.Empty<string>(), new RealtimeTable()];
                byte[] hello =
                    [.. Packet.Of(Op.Hello, RoomLimits.Version), .. Packet.Of(Op.JoinOrCreate, new RealtimeTable(), $"{room}", settings)];
                await socket.SendAsync(hello, WebSocketMessageType.Binary, true, default);
                await joined.Task;
            }
        }

        /// <summary>
        /// Parts are appended to the buffer until one ends the message; only then is the packet
        /// taken apart, entry by entry. The relay passes on the sender's own bytes, so its entries
        /// still read Op.Send.
        /// </summary>
        private async Task Listen(WebSocket socket, TaskCompletionSource joined)
        {
            var (buffer, next) = (new byte[64 * 1024], new int[Seats]);
            for (var length = 0; ;)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), default);
                length += part.Count;
                if (!part.EndOfMessage) continue;
                for (ReadOnlyMemory<byte> packet = buffer.AsMemory(0, length); !packet.IsEmpty;)
                {
                    var entry = Packet.Take(ref packet);
                    if (entry[0] is Op.Joined) joined.SetResult();
                    else if (entry is [Op.Message or Op.Send, .., byte[] payload]) Hear(payload, next);
                }
                length = 0;
            }
        }

        /// <summary>
        /// Reads the layout that Send writes: the timestamp in bytes 0 to 7, the sender's running
        /// number in 8 to 11, its seat in 12. The expected number rises by one per arrival, so
        /// after 0, 1, 3 the 3 counts as disorder, and so does a 4 behind it.
        /// </summary>
        private void Hear(byte[] payload, int[] next)
        {
            delays.Enqueue(Stopwatch.GetElapsedTime(BinaryPrimitives.ReadInt64BigEndian(payload)).TotalMilliseconds);
            if (BinaryPrimitives.ReadInt32BigEndian(payload.AsSpan(8)) != next[payload[12]]++) Interlocked.Increment(ref disorders);
            Interlocked.Increment(ref heard);
        }

        /// <summary>The server's milliseconds of CPU in a second, and the delay that one message in a hundred exceeds.</summary>
        public (double Cpu, double Delay) Play()
        {
            delays.Clear();
            // Process keeps the figures it has read, so each reading of the CPU time needs a
            // Refresh before it.
            server.Refresh();
            var (cpu, watch) = (server.TotalProcessorTime, Stopwatch.StartNew());
            using var pause = new ManualResetEventSlim();
            // 10,000 packets, one every 0.1 ms. Packets 0, 1 and 2 come from clients 0, 4 and 8,
            // and packet 250 from client 1, so each client sends every 100 ms.
            for (var packet = 0; packet < sockets.Length * PacketsPerSecond * RoundSeconds; packet++)
            {
                while (watch.Elapsed.TotalSeconds * PacketsPerSecond * sockets.Length < packet) pause.Wait(1);
                // A room's members send at different moments.
                Send(packet % Rooms * Seats + packet / Rooms % Seats);
            }
            SpinWait.SpinUntil(() => Interlocked.Read(ref heard) >= due, TimeSpan.FromSeconds(5));
            server.Refresh();
            return ((server.TotalProcessorTime - cpu).TotalMilliseconds / RoundSeconds, delays.Order().ElementAt(delays.Count * 99 / 100));
        }

        private void Send(int client)
        {
            var (packet, payload) = (new System.Buffers.ArrayBufferWriter<byte>(1024), new byte[PayloadBytes]);
            BinaryPrimitives.WriteInt64BigEndian(payload, Stopwatch.GetTimestamp());
            payload[12] = (byte)(client % Seats);
            // Each message is due at the three other seats. In a round, 2,500 host packets of 6
            // and 7,500 guest packets of 2 make 30,000 messages and 90,000 arrivals. The sum rises
            // before the packet leaves, so heard can't overtake it.
            for (var left = client % Seats == 0 ? HostMessages : GuestMessages; left > 0; left--, due += Seats - 1)
            {
                BinaryPrimitives.WriteInt32BigEndian(payload.AsSpan(8), sent[client]++);
                packet.Add(Op.Send, (byte)RpcTarget.OTHERS, "GetEnemyPositionData", payload);
            }
            sockets[client].SendAsync(packet.WrittenMemory, WebSocketMessageType.Binary, true, default).AsTask().GetAwaiter().GetResult();
        }

        public void Dispose()
        {
            foreach (var socket in sockets) socket.Dispose();
            server.Kill();
            server.Dispose();
        }
    }
}
