using System;
using System.Linq;
using ONYR.Bench;

<<<<<<< HEAD
// All of them, or those that are named: ./test bench battle
(string Name, Action<Bench> Run)[] all =
[
    ("start", StartBench.Run), ("download", DownloadBench.Run), ("master", MasterBench.Run), ("routine", RoutineBench.Run), ("sprite", SpriteBench.Run),
    ("figure", FigureBench.Run), ("screen", ScreenBench.Run), ("call", CallBench.Run), ("battle", BattleBench.Run),
];
if (args.Except(all.Select(one => one.Name)).Any())
{
    Console.Error.WriteLine("There are: " + string.Join(", ", all.Select(one => one.Name)));
    return 2;
}
var bench = new Bench();
foreach (var (name, run) in all)
    if (args.Length == 0 || args.Contains(name)) run(bench);
=======
if (args is [RoomBenchServer.Service or RoomBenchServer.Relay]) return RoomBenchServer.Run(args[0]);

var bench = new Bench();
if (args is ["rooms"])
{
    RoomBench.Run(bench);
    return bench.HasFailed ? 1 : 0;
}
StartBench.Run(bench);
DownloadBench.Run(bench);
MasterBench.Run(bench);
RoutineBench.Run(bench);
SpriteBench.Run(bench);
FigureBench.Run(bench);
ScreenBench.Run(bench);
CallBench.Run(bench);
RoomBench.Run(bench);
>>>>>>> trunk
return bench.HasFailed ? 1 : 0;
