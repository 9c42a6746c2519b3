using System.Threading;
using Microsoft.AspNetCore.Http;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Server.Raids;

/// <summary>Runs the room service inside the server, and lets in those whose signed header the server has checked.</summary>
public sealed class RoomHost : IDisposable
{
    public const string Path = "/rooms";

    private readonly ITimer? sweeper;
    private int guests;

    public RoomHost()
    {
        var world = World.Current;
        var chance = new Random(RandomRange.Int(0, int.MaxValue));
        Service = new(world.Clock.Source, text => Warned?.Invoke(text), chance: chance);
        Memory = new(Service);
        // On a stepped clock the links in memory do it.
        if (!world.IsStepped) sweeper = Recurring.Every(TimeSpan.FromSeconds(1), Service.Sweep);
    }

    public RoomService Service { get; }

    /// <summary>The way in for games that are stepped in this process.</summary>
    public MemoryNetwork Memory { get; }

    /// <summary>Why a link was ended; on any thread.</summary>
    public event Action<string>? Warned;

    /// <summary>By how many seconds the rooms' answers are late; null while no guest from another machine is there.</summary>
    internal double? DelayOfGuests => Volatile.Read(ref guests) > 0 ? Service.LongestDelay : null;

    internal async Job Serve(HttpContext http, (int Account, string Name)? caller, bool isGuest)
    {
        if (!http.WebSockets.IsWebSocketRequest) http.Response.StatusCode = StatusCodes.Status400BadRequest;
        else if (caller is not var (account, name)) http.Response.StatusCode = StatusCodes.Status401Unauthorized;
        else
        {
            using var socket = await http.WebSockets.AcceptWebSocketAsync();
            if (isGuest) Interlocked.Increment(ref guests);
            try { await RoomSocket.Serve(Service, socket, account, name); }
            finally
            {
                if (isGuest) Interlocked.Decrement(ref guests);
            }
        }
    }

    public void Dispose()
    {
        sweeper?.Dispose();
        Service.Stop();
    }
}
