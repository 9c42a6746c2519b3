/*
 * Measures how one player's calls and room link hold up while 400 strangers post sign-ups. Run
 * starts this assembly twice more: as Serve, which hosts the server and prints how to reach it,
 * and as Besiege, which sends until its time is up and then ends. The player signs up and opens
 * the link before the strangers start, and keeps calling until their process has exited. Closing
 * the server's input then tells it to stop.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Net;
using System.Net.Http;
using System.Net.Sockets;
using System.Threading;
using System.Threading.Tasks;
using ONYR.Config;
using ONYR.Data.WebAPI.Maintenance;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Server;
using ONYR.Testing;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Network.WebAPI.Client;
using Plovak.Brova.Client.Runtime;
using Plovak.Brova.Client.Security;

namespace ONYR.Bench;

/// <summary>
/// A player's calls and room link, while others at another address, who have the host's line, sign up without end through the open door.
/// The server and the strangers have a process each.
/// </summary>
internal static class CrowdBench
{
    /// <summary>
    /// First arguments by which Program sends a child process to Serve or Besiege instead of to a
    /// benchmark.
    /// </summary>
    public const string Server = "hosted-server", Crowd = "strangers";

    private const int Strangers = 400;
    private static readonly TimeSpan siege = TimeSpan.FromSeconds(10), rest = TimeSpan.FromSeconds(0.5);

    public static void Run(Bench bench)
    {
        using var caller = new Caller();
        using var server = Start(Server);
        var lines = server.StandardOutput;
        // Read in the order in which Serve prints them. Each read waits for its line, so the
        // server has started once the first is there.
        var (address, door, key) = (lines.ReadLine()!, lines.ReadLine()!, lines.ReadLine()!);
        caller.SignUp(address);
        using var link = new WebSocketLink(new(address.Replace("http", "ws") + "/rooms"), RealtimeNetwork.Session.SignedHeaders());
        link.Send(Packet.Of(Op.Hello, RoomLimits.Version));
        // Beats come from the timer's own threads, at once and then at each interval, so they go
        // on while this thread is busy with calls.
        using var pulse =
            new Timer(_ => link.Send(Packet.Of(Op.Beat, 1.0)), null, TimeSpan.Zero, TimeSpan.FromSeconds(RoomLimits.Usual.BeatSeconds));

        using var crowd = Start(Crowd, door, key);
        var calls = new List<double>();
        // The strangers' process sets the length of the measurement. Max below throws on an empty
        // list, so at least one call has to be made before it exits.
        while (!crowd.HasExited)
        {
            var start = Stopwatch.GetTimestamp();
            caller.Do(MaintenanceApiClient.GetMaintenanceList());
            calls.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        bench.Took($"the slowest call beside {Strangers} strangers", 1000, calls.Max());
        bench.Counts("room links lost beside them", link.EndReason is null ? 0 : 1);
        // Ends the ReadLine that Serve waits in. It then disposes the server and deletes its
        // folder, which the wait below gives it time for.
        server.StandardInput.Close();
        server.WaitForExit();
    }

    private static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(CrowdBench).Assembly.Location, .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;

    /// <summary>Prints its address and the port of its door, and runs until its input ends.</summary>
    public static int Serve()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-crowd-").FullName;
        var door = new OpenDoor(folder, port: 0);
        using (var server = GameServer.Start(folder, Repository.Path("artifacts/content/served"), door: door))
        {
            Console.WriteLine(server.Address);
            Console.WriteLine(door.Port);
            // Only what follows the first Fingerprint.Length characters of the digits is printed;
            // Run hands it to the strangers as their key.
            Console.WriteLine(door.Digits[door.Fingerprint.Length..]);
            Console.ReadLine();
        }
        Directory.Delete(folder, recursive: true);
        return 0;
    }

    public static int Besiege(int door, string key)
    {
        using var world = new World();
        using var entered = world.Enter();
        // The ten seconds start here, so preparing the requests below takes its share of them.
        using var end = new CancellationTokenSource(siege);
        // Each stranger has its own Uuid and vector and posts the same bytes again and again.
        // ToList prepares them all before the first is sent, so that encryption doesn't slow the
        // sending.
        var requests = Enumerable.Range(0, Strangers).Select(_ =>
        {
            // Goes into both the token and the encryption, as the reader of the body needs the
            // same vector to decrypt it.
            var vector = ApiClient.GenerateRandomInitializeVector();
            // The longest text that the server takes.
            var record = new SignupApiRequestData { Uuid = $"{Guid.NewGuid()}", DeviceInfo = new('x', 1000) };
            return (Header: JsonWebToken.Encode(new Dictionary<string, object?> { ["Vector"] = vector },
                OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY),
                Body: AesCrypto.Encrypt(vector, OnyrSetting.COMMON_CRYPTO_KEY, MsgPacker.ObjectPack.Pack(record)));
        }).ToList();
        Task.WhenAll(requests.Select(request => Bother(door, key, request.Header, request.Body, end.Token))).GetAwaiter().GetResult();
        return 0;
    }

    /// <summary>One stranger with a connection of its own, which it opens anew whenever it is thrown out.</summary>
    private static async Task Bother(int door, string key, string header, byte[] body, CancellationToken end)
    {
        using var client = new HttpClient(new SocketsHttpHandler
        {
            SslOptions = { RemoteCertificateValidationCallback = (_, _, _, _) => true },
            ConnectCallback = async (_, stop) =>
            {
                var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
                // Linux takes all of 127.x.x.x as loopback, so the strangers get another address
                // there than the player. On other systems they share the player's. Port 0 lets the
                // system choose a free one.
                if (OperatingSystem.IsLinux()) socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0));
                await socket.ConnectAsync(IPAddress.Loopback, door, stop);
                return new NetworkStream(socket, ownsSocket: true);
            },
        });
        client.DefaultRequestHeaders.Authorization = new(PinnedServer.KeyScheme, key);
        while (!end.IsCancellationRequested)
        {
            using var request =
                new HttpRequestMessage(HttpMethod.Post, $"https://127.0.0.1:{door}/auth/signup") { Content = new ByteArrayContent(body) };
            request.Headers.Add("X-APPLICATION-HEADER", header);
            // An answer of any status is dropped and the next request follows at once; only a
            // failed or cancelled one leads to the pause.
            try { (await client.SendAsync(request, end)).Dispose(); }
            catch (Exception e) when (e is HttpRequestException or SocketException or OperationCanceledException)
            {
                // Not cancelled with the siege, as that would throw out of the catch block. The
                // loop's condition ends the task after at most this pause.
                await Task.Delay(rest, CancellationToken.None);
            }
        }
    }
}
