using System;
using System.Linq;
using ONYR.Bench;

if (args is [RoomBenchServer.Service or RoomBenchServer.Relay]) return RoomBenchServer.Run(args[0]);

// All of them, or those that are named: ./test bench battle
(string Name, Action<Bench> Run)[] all =
[
    ("start", StartBench.Run), ("download", DownloadBench.Run), ("master", MasterBench.Run), ("routine", RoutineBench.Run),
    ("sprite", SpriteBench.Run), ("figure", FigureBench.Run), ("screen", ScreenBench.Run), ("call", CallBench.Run),
    ("rooms", RoomBench.Run), ("battle", BattleBench.Run), ("raid", RaidBench.Run), ("roster", RosterBench.Run), ("chat", ChatBench.Run),
];
if (args.Except(all.Select(one => one.Name)).Any())
{
    Console.Error.WriteLine("There are: " + string.Join(", ", all.Select(one => one.Name)));
    return 2;
}
var bench = new Bench();
foreach (var (name, run) in all)
    if (args.Length == 0 || args.Contains(name)) run(bench);
return bench.HasFailed ? 1 : 0;
