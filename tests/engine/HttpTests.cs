/*
 * Runs HttpRequest, ProxyForOthers and Dialling against plain sockets on the loopback address, so
 * that answers can be malformed, endless or cut short at will. A test usually calls Answer first,
 * which starts the listener and serves one connection on a background task, then sends a request
 * to Url and waits for it inside a HeadlessWorld. The task reports back through two shared fields,
 * heard with the request as text and isClosed once the client has let go.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Net;
using System.Net.Http;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class HttpTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, so tests do not collide over a fixed one.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    /// <summary>
    /// Written by the background task and read by the test's thread, as is isClosed, hence
    /// volatile.
    /// </summary>
    private volatile string? heard;
    private volatile bool isClosed;

    /// <summary>
    /// The real port is known only while the listener runs, so this has to be read after Answer.
    /// </summary>
    private string Url => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/x?y=1";

    public void Dispose() => listener.Stop();

    /// <summary>Answers one connection with raw text, and then holds it open until the other side closes it.</summary>
    private void Answer(string head, byte[]? body = null)
    {
        listener.Start();
        Task.Run(async () =>
        {
            using var client = await listener.AcceptTcpClientAsync();
            var stream = client.GetStream();
            var buffer = new byte[65536];
            // Set before a byte is answered, so a test whose request has got its answer can rely
            // on it.
            heard = Encoding.ASCII.GetString(buffer, 0, await stream.ReadAsync(buffer));
            try
            {
                // Heads are written in the tests with plain line feeds, while HTTP wants a
                // carriage return before each.
                await stream.WriteAsync(Encoding.ASCII.GetBytes(head.Replace("\n", "\r\n")));
                await stream.WriteAsync(body ?? []);
                // A read of 0 bytes means that the client closed its side. A reset connection
                // throws instead, and both lead to isClosed.
                while (await stream.ReadAsync(buffer) > 0) { }
            }
            catch (System.IO.IOException) { }
            isClosed = true;
        });
    }

    /// <summary>
    /// Collects a body through a buffer of 1000 bytes and refuses more once it holds over
    /// mostBytes.
    /// </summary>
    private sealed class Chunks(int mostBytes = int.MaxValue) : HttpReceiver(new byte[1000])
    {
        public List<byte> Bytes { get; } = [];
        public List<int> Lengths { get; } = [];
        public bool IsComplete { get; private set; }

        /// <summary>
        /// Only the first dataLength bytes of the buffer count. They are added before the limit is
        /// checked, so the piece that breaks the limit is still in Bytes.
        /// </summary>
        protected override bool ReceiveData(byte[] data, int dataLength)
        {
            Bytes.AddRange(data.Take(dataLength));
            Lengths.Add(dataLength);
            return Bytes.Count <= mostBytes;
        }

        protected override void CompleteContent() => IsComplete = true;
    }

    [Fact]
    public void AStatusIsAnAnswer_NotATransportError()
    {
        using var world = new HeadlessWorld();
        Answer("HTTP/1.1 503 Busy\nX-Note: one\nContent-Length: 4\n\nwait");
        using var request = new HttpRequest("POST", Url) { Body = [65, 66], TimeoutSeconds = 5 };
        request.Headers.Add(new("X-Mine", "a b"));
        request.Headers.Add(new("Content-Type", "application/x-msgpack"));
        world.Run(Waiting(request.Send()));

        // A 503 leaves TransportError null and its text readable. The header is sent as X-Note and
        // asked for as x-note, so the lookup must ignore case.
        Assert.Equal((503, null, "wait", "one"),
            (request.StatusCode, request.TransportError, request.Text, request.ResponseHeaders!["x-note"]));
        Assert.StartsWith("POST /x?y=1 HTTP/1.1", heard);
        Assert.Contains("X-Mine: a b\r\n", heard);
        Assert.Contains("Content-Type: application/x-msgpack\r\n", heard);
        Assert.EndsWith("\r\n\r\nAB", heard);
    }

    [Fact]
    public void NobodyThere_AndNoAnswerInTime_AreTransportErrors()
    {
        using var world = HeadlessWorld.OnRealTime();
        // Nothing is expected to listen on port 1, so the connection is refused and the status
        // stays 0.
        using var refused = new HttpRequest("GET", "http://127.0.0.1:1/");
        world.Run(Waiting(refused.Send()));
        Assert.Equal(0, refused.StatusCode);
        Assert.NotNull(refused.TransportError);

        // The answer begins in time, but its body never ends.
        Answer("HTTP/1.1 200 OK\nContent-Length: 10\n\nhalf");
        using var slow = new HttpRequest("GET", Url) { TimeoutSeconds = 1 };
        world.Run(Waiting(slow.Send()));
        Assert.Equal("The request timed out.", slow.TransportError);
    }

    [Theory]
    [InlineData("127.0.0.1", false)]
    [InlineData("192.168.1.20", false)]
    [InlineData("172.31.0.5", false)]
    [InlineData("[fd12::5]", false)]
    [InlineData("friends-pc", false)]
    [InlineData("Friends-PC.local", false)]
    [InlineData("172.32.0.5", true)]
    [InlineData("[2001:db8::5]", true)]
    [InlineData("example.org", true)]
    public void AProxyIsOnlyAskedForMachinesOutInTheInternet(string host, bool isAsked)
    {
        // The default proxy belongs to the whole process, so the usual one is kept and put back
        // even when the assertion fails.
        var (usual, proxy) = (HttpClient.DefaultProxy, new Uri("http://127.0.0.1:9/"));
        HttpClient.DefaultProxy = new WebProxy(proxy);
        try { Assert.Equal(isAsked ? proxy : null, new ProxyForOthers().GetProxy(new($"https://{host}:5400/"))); }
        finally { HttpClient.DefaultProxy = usual; }
    }

    [Fact]
    public async Task OfANamesAddressesOneThatSwallowsAllHoldsUpNone()
    {
        if (!Socket.OSSupportsIPv6) return;
        listener.Start();
        var port = ((IPEndPoint)listener.LocalEndpoint).Port;
        // Who comes to a full queue hears nothing.
        using var silent = NewSocket();
        // The same port on both loopback addresses lets one call to Connect try a silent machine
        // and a listening one.
        silent.Bind(new IPEndPoint(IPAddress.IPv6Loopback, port));
        silent.Listen(0);
        var queue = Enumerable.Range(0, 6).Select(_ => NewSocket()).ToList();
        // These attempts fill the queue and are not awaited, since those that find no room may
        // hang until their sockets are disposed.
        foreach (var waiting in queue) _ = waiting.ConnectAsync(silent.LocalEndPoint!);

        using var found = await Dialling.Connect([IPAddress.IPv6Loopback, IPAddress.Loopback], port, default);

        // The IPv6 address comes first in the list but never answers, so the IPv4 connection has
        // to win.
        Assert.Equal(AddressFamily.InterNetwork, found.AddressFamily);
        queue.ForEach(waiting => waiting.Dispose());
        // With the listener gone the only address refuses, and that failure must reach the caller
        // as a SocketException.
        listener.Stop();
        await Assert.ThrowsAsync<SocketException>(() => Dialling.Connect([IPAddress.Loopback], port, default));

        static Socket NewSocket() => new(AddressFamily.InterNetworkV6, SocketType.Stream, ProtocolType.Tcp);
    }

    [Fact]
    public void ALongBodyArrivesInOrderThroughOneBuffer()
    {
        using var world = new HeadlessWorld();
        // 50,500 bytes make fifty full buffers of 1000 and a last piece of 500, as the lengths
        // below demand. The fixed seed gives the same bytes on every run.
        var body = new byte[50_500];
        new Random(1).NextBytes(body);
        Answer($"HTTP/1.1 200 OK\nContent-Length: {body.Length}\n\n", body);
        var chunks = new Chunks();
        using var request = new HttpRequest("GET", Url) { Receiver = chunks };
        world.Run(Waiting(request.Send()));
        Assert.Null(request.TransportError);
        Assert.True(chunks.IsComplete);
        Assert.Equal(body, chunks.Bytes);
        Assert.Equal([.. Enumerable.Repeat(1000, 50), 500], chunks.Lengths);
    }

    [Fact]
    public void AnAnswerWithoutEndIsNone()
    {
        using var world = HeadlessWorld.OnRealTime();
        // Without a Content-Length the body lasts until the connection closes, and Answer holds it
        // open. The request must therefore give up by itself, keep none of the bytes and close the
        // connection.
        Answer("HTTP/1.1 200 OK\n\n", new byte[5_000_000]);
        using var request = new HttpRequest("GET", Url);
        world.Run(Waiting(request.Send()));
        Assert.NotNull(request.TransportError);
        Assert.Empty(request.Data);
        world.Until(() => isClosed, "the end of the connection");
    }

    [Fact]
    public void ARefusalAndAStoppedRoutineCloseTheConnection()
    {
        using var world = HeadlessWorld.OnRealTime();
        Answer("HTTP/1.1 200 OK\nContent-Length: 100000\n\n", new byte[9000]);
        // Pieces of 1000 pass the limit of 2500 with the third, so 3000 bytes arrive and
        // CompleteContent is never called.
        var chunks = new Chunks(mostBytes: 2500);
        using var refused = new HttpRequest("GET", Url) { Receiver = chunks };
        world.Run(Waiting(refused.Send()));
        Assert.NotNull(refused.TransportError);
        Assert.Equal((3000, false), (chunks.Bytes.Count, chunks.IsComplete));
        world.Until(() => isClosed, "the end of the connection");

        listener.Stop();
        // The flags of this instance are already set by the first connection, so the second part
        // needs a listener and flags of its own.
        using var other = new HttpTests();
        other.Answer("HTTP/1.1 200 OK\nContent-Length: 100000\n\n", new byte[9000]);
        var routine = world.Make<Owner>().StartRoutine(Get(other.Url));
        // Stopping sooner could end the routine before there was any connection to close.
        world.Until(() => other.heard is not null, "the request");
        routine.Stop();
        world.Until(() => other.isClosed, "the end of the connection");
    }

    private sealed class Owner : Component;

    /// <summary>
    /// Turns a single wait into a routine, the form that HeadlessWorld.Run takes.
    /// </summary>
    private static System.Collections.IEnumerator Waiting(IWait wait)
    {
        yield return wait;
    }

    /// <summary>
    /// The request is disposed when the routine ends or is itself disposed, and this is how
    /// stopping it can close the connection.
    /// </summary>
    private static System.Collections.IEnumerator Get(string url)
    {
        using var request = new HttpRequest("GET", url);
        yield return request.Send();
    }
}
