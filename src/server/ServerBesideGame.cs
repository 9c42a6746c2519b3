using System.Net.Sockets;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Server;

/// <summary>
/// A server inside the running game. It starts while the game does: who connects before it is ready is answered a moment later.
/// </summary>
public sealed class ServerBesideGame : IDisposable
{
    private readonly System.Threading.Tasks.Task<GameServer> start;

    private ServerBesideGame(Socket socket, World game, string dataFolder, string? contentFolder, OpenDoor? door, bool isForDevelopers)
    {
        var time = game.Clock.Source as SteppedTime;
        if (time is not null) RealtimeNetwork.Session.Dial = () => Server.DialInMemory();
        else HttpRequest.Rehearse(GameServer.AddressOf(socket) + "/static/Cpk/version");
        start = Job.Run(() =>
        {
            try
            {
                var server = new GameServer(socket, dataFolder, contentFolder, message => game.Post(() => Log.Write(message)), time, door);
                if (isForDevelopers) server.To("developers");
                return server;
            }
            catch (Exception e)
            {
                socket.Dispose();
                game.Post(() =>
                {
                    const string what = "The local server can't start";
                    if (GameServer.IsTroubleOfMachine(e)) Log.Error($"{what}: {e.Message}");
                    else Log.Exception(e, what);
                    // Each call would fail, and blame the connection.
                    HasFailed = true;
                    game.Quit();
                });
                throw;
            }
        });
        // The same game would otherwise meet it some frames sooner or later, and the rooms' clock begins with it.
        if (time is not null) Job.WaitAny(start);
    }

    /// <summary>Waits until it is ready.</summary>
    public GameServer Server => start.GetAwaiter().GetResult();

    /// <summary>The log says why, and the game quits.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>The running game then talks to it.</summary>
    public static ServerBesideGame Start(string dataFolder, string? contentFolder = null, OpenDoor? door = null,
        bool isForDevelopers = false)
    {
        var socket = GameServer.Listen(port: 0);
        Setting.Set(OnyrSetting.GameServerSetting, GameServer.AddressOf(socket));
        return new(socket, World.Current, dataFolder, contentFolder, door, isForDevelopers);
    }

    public void Dispose()
    {
        try { start.GetAwaiter().GetResult().Dispose(); }
        catch (Exception) when (start.IsFaulted) { }
    }
}
