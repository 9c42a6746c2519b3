using ONYR.Bench;

var bench = new Bench();
StartBench.Run(bench);
DownloadBench.Run(bench);
MasterBench.Run(bench);
RoutineBench.Run(bench);
SpriteBench.Run(bench);
FigureBench.Run(bench);
ScreenBench.Run(bench);
CallBench.Run(bench);
return bench.HasFailed ? 1 : 0;
