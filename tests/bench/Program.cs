using ONYR.Bench;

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
return bench.HasFailed ? 1 : 0;
