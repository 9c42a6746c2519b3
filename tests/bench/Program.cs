/*
 * Starts the benchmarks, and also serves as the child process that some of them need. A single
 * name runs in this process; none or several get a process each, one after another. The exit code
 * is 0 when all limits held, 1 when a benchmark failed and 2 for an unknown name.
 */
using System;
using System.Diagnostics;
using System.Linq;
using ONYR.Bench;

// The roles of child processes come before the check of names, which would refuse them.
if (args is [RoomBenchServer.Service or RoomBenchServer.Relay]) return RoomBenchServer.Run(args[0]);
if (args is [CrowdBench.Server]) return CrowdBench.Serve();
if (args is [CrowdBench.Crowd, var door, var key]) return CrowdBench.Besiege(int.Parse(door), key);

// All of them, or those that are named: ./test bench battle
(string Name, Action<Bench> Run)[] all =
[
    ("start", StartBench.Run), ("download", DownloadBench.Run), ("master", MasterBench.Run), ("routine", RoutineBench.Run),
    ("sprite", SpriteBench.Run), ("figure", FigureBench.Run), ("screen", ScreenBench.Run), ("call", CallBench.Run),
    ("crowd", CrowdBench.Run), ("rooms", RoomBench.Run), ("battle", BattleBench.Run), ("raid", RaidBench.Run),
    ("roster", RosterBench.Run), ("chat", ChatBench.Run), ("frame", FrameBench.Run), ("first", FirstPlayBench.Run),
    ("tour", TourBench.Run),
];
if (args.Except(all.Select(one => one.Name)).Any())
{
    Console.Error.WriteLine("There are: " + string.Join(", ", all.Select(one => one.Name)));
    return 2;
}
// Each measures a process of its own, without what the others have left in memory.
if (args is not [var only]) return all.Where(one => args.Length == 0 || args.Contains(one.Name)).Sum(one => RunAlone(one.Name)) > 0 ? 1 : 0;
var bench = new Bench();
Array.Find(all, one => one.Name == only).Run(bench);
return bench.HasFailed ? 1 : 0;

static int RunAlone(string name)
{
    using var process = Process.Start("dotnet", [typeof(Bench).Assembly.Location, name]);
    process.WaitForExit();
    // Any other code counts as one failure, a crash included, and the rest still run.
    return process.ExitCode == 0 ? 0 : 1;
}
