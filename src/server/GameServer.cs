using System.Data.Common;
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.FileProviders;
using Microsoft.Extensions.Hosting;
using ONYR.Server.Reports;

namespace ONYR.Server;

/// <summary>
/// The game server: the web API, the content files and the rooms, on this machine only unless it is given an open door.
/// It has a world of its own, which it enters for the part of a request that is worked on at once.
/// </summary>
public sealed class GameServer : IDisposable
{
    private static readonly LimitedAttribute reports = new(atOnce: 300, anHour: 60);

    private readonly World world;
    private readonly IDisposable ownFolder;
    private readonly Store store;
    private readonly ApiProtocol protocol;
    private readonly ServerPages pages;
    private readonly WebApplication application;
    private readonly CallerLimits limits;
    private readonly OpenDoor? door;
    private readonly Admission? admission;

    /// <summary>
    /// Requests wait here without a thread, so that those of the rooms' links are always free. The first has its turn when all is read.
    /// </summary>
    private readonly SemaphoreSlim turn = new(0);

    /// <summary>Hashes of passwords take long. They are worked out outside of the turns, and leave processors for the rest.</summary>
    private readonly SemaphoreSlim hashing = new(2);

    /// <summary>A server may run for months, and no more than a day must hang on one disk.</summary>
    private readonly ITimer? copying;

    /// <summary>Serves those who connect to the socket, from the end of this call on.</summary>
    internal GameServer(Socket socket, string dataFolder, string? contentFolder, Action<LogMessage>? log, SteppedTime? time, OpenDoor? door)
    {
        (world, SteppedTime, this.door) = (new(time), time, door);
        using var _ = world.Enter();
        world.Logged += log;
        ownFolder = FolderLock.Take(dataFolder) ?? throw new IOException(
            $"A server is already running with the files in {dataFolder}. Give this one a folder of its own: --data DIR");
        // Without another folder the server hands out what came with the game.
        contentFolder ??= ServedContent.OwnFolder;
        limits = World.State<CallerLimits>();
        Rooms = World.State<RoomHost>();
        // A stepped clock says nothing about how long a guest's link has been silent.
        if (time is not null && door is not null) Rooms.Service.Limits = new() { SilenceSeconds = double.PositiveInfinity };
        Rooms.Warned += Warn;
        admission = door is null ? null : new(limits, Warn);
        // A player waits for the web host, the store and the tables, so that they are made ready side by side.
        var host = System.Threading.Tasks.Task.Run(() => StartHost(socket, contentFolder));
        var opening = System.Threading.Tasks.Task.Run(() => OpenStore(dataFolder, contentFolder));
        try
        {
            HasContent = ServedContent.ReadMaster(contentFolder, dataFolder);
            store = opening.GetAwaiter().GetResult();
            protocol = new ApiProtocol(store);
            pages = new ServerPages(store);
        }
        catch (Exception e)
        {
            // Who is connected already hears at once that there is no server.
            ((IDisposable)host.GetAwaiter().GetResult()).Dispose();
            if (e is SqliteException broken) throw new IOException(Explain(broken, dataFolder), e);
            throw;
        }
        application = host.GetAwaiter().GetResult();
        Address = AddressOf(socket);
        turn.Release();
        if (time is null) copying = Recurring.Every(TimeSpan.FromDays(1), () => Alone(() =>
        {
            store.KeepCopy();
            return true;
        }));

        // Of any thread: the world's own log is only for those who have entered it.
        void Warn(string text) => log?.Invoke(new(LogLevel.Warning, text));
    }

    /// <summary>Whether a start failed because of files or ports. The message then says enough.</summary>
    public static bool IsTroubleOfMachine(Exception e) =>
        e is IOException or UnauthorizedAccessException or InvalidDataException or SocketException or DbException;

    /// <summary>Of the world it uses the clock and the log.</summary>
    private Store OpenStore(string folder, string contentFolder)
    {
        using var _ = world.Enter();
        var store = new Store(folder);
        ServedContent.Announce(store, contentFolder);
        return store;
    }

    /// <summary>The library names no folder, and calls a disk broken that can't lock files.</summary>
    private static string Explain(SqliteException e, string folder) => $"{folder} can't be used. {e.Message}"
        + (e.SqliteErrorCode is not (SQLitePCL.raw.SQLITE_BUSY or SQLitePCL.raw.SQLITE_IOERR) ? ""
            : " Another program may hold its files, or its disk can't lock them, as some in networks can't. Another would be --data DIR.");

    private WebApplication StartHost(Socket socket, string contentFolder)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore()
            .UseSockets(sockets => sockets.CreateBoundListenSocket = at => at.Equals(socket.LocalEndPoint) ? socket : door!.Socket)
            .ConfigureKestrel(kestrel =>
            {
                CallerLimits.Apply(kestrel.Limits);
                kestrel.Listen((IPEndPoint)socket.LocalEndPoint!);
                if (door is not null) kestrel.Listen((IPEndPoint)door.Socket.LocalEndPoint!, listen =>
                {
                    listen.Use(admission!.Admit);
                    listen.UseHttps(door.Certificate);
                });
            });
        builder.Services.AddSingleton<IHostLifetime, Lifetime>();
        var application = builder.Build();
        application.Use(next => http =>
        {
            if (CameByDoor(http) && !door!.LetsIn(http.Request.Headers.Authorization))
            {
                http.Response.StatusCode = StatusCodes.Status401Unauthorized;
                return System.Threading.Tasks.Task.CompletedTask;
            }
            Asked?.Invoke(http.Request.Path);
            return BadConnection.Carry(this, http, next);
        });
        application.Map("/static/status", files => files.Run(async http => http.Response.StatusCode =
            await InTurn(http, () => HasStatusFile(http.Request.Path)) ? StatusCodes.Status200OK : StatusCodes.Status404NotFound));
        application.Map("/static", files =>
        {
            if (!Directory.Exists(contentFolder)) return;
            files.UseStaticFiles(new StaticFileOptions
            {
                FileProvider = new PhysicalFileProvider(Path.GetFullPath(contentFolder)),
                ServeUnknownFileTypes = true,
            });
        });
        application.Map(WireVersion.Path, version => version.Run(http =>
        {
            var own = WireVersion.With(contentFolder);
            admission?.HearVersion(http, own);
            http.Response.Headers[WireVersion.Header] = WireVersion.Number;
            return http.Response.WriteAsync(own);
        }));
        application.Map(RoomHost.Path, rooms => rooms.UseWebSockets(new() { KeepAliveInterval = TimeSpan.Zero })
            .Run(async http => await Rooms.Serve(http, await InTurn(http, () => Identify(HeadersOf(http))))));
        application.Run(Answer);
        application.StartAsync().GetAwaiter().GetResult();
        return application;
    }

    /// <summary>The clock that it shares with stepped games; none when it runs on the real time.</summary>
    public SteppedTime? SteppedTime { get; }

    public RoomHost Rooms { get; }

    /// <summary>How clients reach the server.</summary>
    public Connection Connection { get; set; }

    /// <summary>May give a single request, by its path, another connection. It is asked on the request's thread.</summary>
    public Func<string, Connection?>? ConnectionOf { get; set; }

    /// <summary>
    /// Tells the path of each request before it is answered, on the request's thread: a trouble can begin at an exact moment.
    /// </summary>
    public event Action<string>? Asked;

    /// <summary>Without any, players can make an account, but nothing else.</summary>
    public bool HasContent { get; }

    /// <summary>Scheme, host and port, without a slash at the end.</summary>
    public string Address { get; }

    /// <summary>
    /// Starts a server that is ready when the call returns. Port 0 takes a free one; messages come on the thread of a request.
    /// </summary>
    public static GameServer Start(string dataFolder, string? contentFolder = null, int port = 0, Action<LogMessage>? log = null,
        SteppedTime? time = null, OpenDoor? door = null) => new(Listen(port), dataFolder, contentFolder, log, time, door);

    /// <summary>Works with the server's records between two requests.</summary>
    public T With<T>(Func<Store, T> work) => Alone(() => store.Together(() => work(store)));

    private T Alone<T>(Func<T> work)
    {
        lock (store)
        {
            using var _ = world.Enter();
            return work();
        }
    }

    /// <summary>Works for a request when its turn has come. However many an address has sent, another one waits only for one.</summary>
    private async System.Threading.Tasks.Task<T> InTurn<T>(HttpContext http, Func<T> work)
    {
        using var place = await Share(limits.Turns, http, 1);
        await turn.WaitAsync(http.RequestAborted);
        try { return Alone(work); }
        finally { turn.Release(); }
    }

    private async System.Threading.Tasks.Task<RateLimitLease> Share(Func<string, RateLimiter> shareOf, HttpContext http, int amount)
    {
        var place = await shareOf(HouseholdOf(http)).AcquireAsync(amount, http.RequestAborted);
        return place.IsAcquired ? place
            : throw new BadHttpRequestException("Too many requests at once.", StatusCodes.Status503ServiceUnavailable);
    }

    private bool CameByDoor(HttpContext http) => http.Connection.LocalPort == door?.Port;

    /// <summary>
    /// Only a proxy on this machine can speak for others, and only in the last address, which it has added itself: those before it are the
    /// caller's own words.
    /// </summary>
    private string HouseholdOf(HttpContext http) => CallerLimits.Household(!CameByDoor(http)
        && IPEndPoint.TryParse($"{http.Request.Headers["X-Forwarded-For"]}".Split(',')[^1].Trim(), out var guest)
            ? guest.Address : http.Connection.RemoteIpAddress);

    /// <summary>Has the running game, which is stepped on this server's clock, reach the room service without a socket.</summary>
    /// <param name="delay">Seconds that each packet takes.</param>
    public MemoryLink DialInMemory(Func<double>? delay = null)
    {
        var caller = Identify(RealtimeNetwork.Session.SignedHeaders());
        var link = Rooms.Memory.Dial(caller?.Account ?? 0, caller?.Name ?? "", delay);
        if (Connection == Connection.Lost) link.Cut();
        else if (caller is null) link.Refuse();
        return link;
    }

    private (int Account, string Name)? Identify(Dictionary<string, string> headers) => With<(int, string)?>(_ =>
        protocol.Identify(new(RoomHost.Path, headers, [])) is { Id: var id }
            ? ((int)id, store.Find<UserPlayerStatus>(id)?.name ?? "") : null);

    private static Dictionary<string, string> HeadersOf(HttpContext http) =>
        http.Request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase);

    public void Dispose()
    {
        // The web host would wait half a minute for open links.
        Rooms.Service.Stop();
        application.StopAsync().GetAwaiter().GetResult();
        ((IDisposable)application).Dispose();
        copying?.DisposeAsync().AsTask().GetAwaiter().GetResult();
        lock (store) store.Dispose();
        ownFolder.Dispose();
        world.Dispose();
    }

    internal static Socket Listen(int port, IPAddress? address = null)
    {
        address ??= IPAddress.Loopback;
        var socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        if (address.AddressFamily == AddressFamily.InterNetworkV6) socket.DualMode = true;
        try { socket.Bind(new IPEndPoint(address, port)); }
        catch (SocketException e) { throw new SocketException(e.ErrorCode, $"Port {port} can't be opened: {e.Message}"); }
        socket.Listen();
        return socket;
    }

    internal static string AddressOf(Socket socket) => $"http://{socket.LocalEndPoint}";

    private async System.Threading.Tasks.Task Answer(HttpContext http)
    {
        if (http.Request.Method is not ("POST" or "GET"))
        {
            http.Response.StatusCode = StatusCodes.Status405MethodNotAllowed;
            return;
        }
        using var room = await Share(limits.Bodies, http,
            (int)Math.Clamp(http.Request.ContentLength ?? long.MaxValue, 1, RequestRecords.MostBytes));
        using var body = new MemoryStream();
        await http.Request.Body.CopyToAsync(body, http.RequestAborted);
        var headers = HeadersOf(http);
        var query = http.Request.Method == "GET" ? http.Request.Query.ToDictionary(pair => pair.Key, pair => pair.Value.ToString()) : null;
        var request = new ApiRequest(http.Request.Path.Value ?? "", headers, body.ToArray(), HouseholdOf(http));
        ApiReply? reply;
        while ((reply = await InTurn(http, () => Reply(request, query))) is null)
        {
            await hashing.WaitAsync(http.RequestAborted);
            try { request.Passwords.WorkOutWanted(); }
            finally { hashing.Release(); }
        }
        http.Response.StatusCode = reply.Status;
        foreach (var (name, value) in reply.Headers) http.Response.Headers[name] = value;
        http.Response.ContentLength = reply.Body.Length;
        await http.Response.Body.WriteAsync(reply.Body, http.RequestAborted);
    }

    /// <summary>Files whose being there tells something, as a storage outside of the server has them.</summary>
    private bool HasStatusFile(string path) => With(store => store.Find<ServiceState>(0)) is { } service
        && (path == "/emergency_maintenance" ? service.HasEmergency : path == "/store_review/" + service.ReviewedVersion);

    /// <summary>Only pages are asked for with a query. None while a password's hash is missing.</summary>
    private ApiReply? Reply(ApiRequest request, Dictionary<string, string>? query)
    {
        if (request.Path.TrimEnd('/') == "/log/api")
            return new(!limits.Allow(nameof(StartReport), request.Household, reports) ? 429
                : store.Together(() => StartReport.Take(store, request.Body)) ? 200 : 400, [], []);
        return query is not null && pages.Find(request.Path, query, request.Headers) is { } page
            ? new(200, new() { ["Content-Type"] = "text/html; charset=utf-8" }, Encoding.UTF8.GetBytes(page))
            : protocol.Answer(request);
    }

    /// <summary>Whoever runs the server also ends it: signals to the process are not the web host's to take.</summary>
    private sealed class Lifetime : IHostLifetime
    {
        public System.Threading.Tasks.Task WaitForStartAsync(System.Threading.CancellationToken cancellation) =>
            System.Threading.Tasks.Task.CompletedTask;
        public System.Threading.Tasks.Task StopAsync(System.Threading.CancellationToken cancellation) =>
            System.Threading.Tasks.Task.CompletedTask;
    }
}
