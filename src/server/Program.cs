using System.Globalization;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading;
using ONYR.Server;

// Runs the game server alone: dotnet run --project src/server -- --port N --data DIR [--content DIR] [--host PORT]

// The project sets this, too, but DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=0 would overrule it.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var options = args.Chunk(2).ToDictionary(pair => pair[0], pair => pair.Length > 1 ? pair[1] : "");
if (options.Keys.Except(["--port", "--data", "--content", "--host"]).Any()
    || !ushort.TryParse(options.GetValueOrDefault("--port", options.ContainsKey("--host") ? "0" : "5400"), out var port)
    || !ushort.TryParse(options.GetValueOrDefault("--host") is { Length: > 0 } asked ? asked : $"{OpenDoor.UsualPort}", out var openPort))
{
    Console.Error.WriteLine(
        "usage: --port N (0 takes a free one) --data DIR --content DIR --host PORT (also serves other machines, over TLS)");
    return 2;
}
var folder = options.GetValueOrDefault("--data") ?? Path.Combine("artifacts", "server");
using var ownFolder = FolderLock.Take(folder);
if (ownFolder is null)
{
    Console.Error.WriteLine($"A server is already running with the files in {folder}. Give this one a folder of its own: --data DIR");
    return 1;
}
var door = options.ContainsKey("--host") ? new OpenDoor(folder, openPort) : null;
using var server = GameServer.Start(folder, options.GetValueOrDefault("--content"), port,
    message => Console.Error.WriteLine($"[{message.Level}] {message.Text}"), door: door);
Console.WriteLine(server.Address);
using var announcement = door?.Announce(Console.Out);

using var ended = new ManualResetEventSlim();
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
ended.Wait();
return 0;

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    ended.Set();
}
