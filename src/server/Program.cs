using System.Globalization;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading;
using ONYR.Server;

// Runs the game server alone: dotnet run --project src/server -- --port N --data DIR [--content DIR]
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var options = args.Chunk(2).ToDictionary(pair => pair[0], pair => pair.Length > 1 ? pair[1] : "");
if (options.Keys.Except(["--port", "--data", "--content"]).Any() || !int.TryParse(options.GetValueOrDefault("--port", "5400"), out var port))
{
    Console.Error.WriteLine("usage: --port N (0 takes a free one) --data DIR --content DIR");
    return 2;
}
var folder = options.GetValueOrDefault("--data") ?? Path.Combine("artifacts", "server");
using var ownFolder = FolderLock.Take(folder);
if (ownFolder is null)
{
    Console.Error.WriteLine($"A server is already running with the files in {folder}. Give this one a folder of its own: --data DIR");
    return 1;
}
using var server = GameServer.Start(folder, options.GetValueOrDefault("--content"), port,
    message => Console.Error.WriteLine($"[{message.Level}] {message.Text}"));
Console.WriteLine(server.Address);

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
