/*
 * Runs the game server as a process of its own until the system tells it to end. The arguments are
 * checked first, then Serve opens the optional door, starts the server, prints its address and
 * blocks the main thread until a signal comes. The exit code is 2 for wrong arguments, 1 when the
 * server can't start or has no content, and 0 after a signal.
 */
using System.Globalization;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading;
using ONYR.Server;

// Runs the game server alone: dotnet run --project src/server -- --port N --data DIR [--content DIR] [--host PORT]

// The project sets this, too, but DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=0 would overrule it.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// A name at the very end has no partner and gets "", so "--data d --host" yields "d" and "".
var options = args.Chunk(2).ToLookup(pair => pair[0], pair => pair.Length > 1 ? pair[1] : "");
// With --host the plain port defaults to 0, a free one, because the door takes 5400 unless told
// otherwise. Parsing as ushort refuses anything outside 0 to 65535.
if (options.Any(option => option.Key is not ("--port" or "--data" or "--content" or "--host") || option.Count() > 1)
    || Option("--data") == "" || Option("--content") == ""
    || !ushort.TryParse(Option("--port") ?? (options.Contains("--host") ? "0" : "5400"), out var port)
    || !ushort.TryParse(Option("--host") is { Length: > 0 } asked ? asked : $"{OpenDoor.UsualPort}", out var openPort))
{
    Terminal.Errors.WriteLine(
        "usage: --port N (0 takes a free one) --data DIR --content DIR --host PORT (also serves other machines, over TLS)");
    return 2;
}
try { return Serve(Option("--data") ?? Path.Combine("artifacts", "server")); }
catch (Exception e) when (GameServer.IsTroubleOfMachine(e))
{
    return Fail($"The server can't start: {e.Message}");
}

string? Option(string name) => options[name].FirstOrDefault();

int Serve(string folder)
{
    var door = options.Contains("--host") ? new OpenDoor(folder, openPort) : null;
    using var server = GameServer.Start(folder, Option("--content"), port, new TerminalLog().Write, door: door);
    if (!server.HasContent) return Fail("There is no content for players. ./play makes it, and --content DIR names another folder of it.");
    Terminal.Output.WriteLine(server.Address);
    using var announcement = door?.Announce(Terminal.Output, isLog: Terminal.IsRedirected);

    using var ended = new ManualResetEventSlim();
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
    ended.Wait();
    return 0;

    void End(PosixSignalContext signal)
    {
        // Without this the system would end the process at once, and the using declarations in
        // Serve would not dispose the server.
        signal.Cancel = true;
        ended.Set();
    }
}

int Fail(string why)
{
    Terminal.Errors.WriteLine(why);
    return 1;
}
