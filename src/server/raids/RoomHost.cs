using System.Threading;
using Microsoft.AspNetCore.Http;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Server.Raids;

/// <summary>Runs the room service inside the server, and lets in those whose signed header the server has checked.</summary>
public sealed class RoomHost : IDisposable
{
    public const string Path = "/rooms";

    private readonly ITimer? sweeper;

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

    internal async Job Serve(HttpContext http, (int Account, string Name)? caller)
    {
        if (!http.WebSockets.IsWebSocketRequest) http.Response.StatusCode = StatusCodes.Status400BadRequest;
        else if (caller is not var (account, name)) http.Response.StatusCode = StatusCodes.Status401Unauthorized;
        else
        {
            using var socket = await http.WebSockets.AcceptWebSocketAsync();
            await RoomSocket.Serve(Service, socket, account, name);
        }
    }

    public void Dispose()
    {
        sweeper?.Dispose();
        Service.Stop();
    }
}
