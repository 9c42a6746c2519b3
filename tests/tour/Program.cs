using System;
using System.Collections.Concurrent;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using ONYR.Tour;

// Plays the real program in a real window: one line and one picture for each step, and a failure when one is not reached.
var repository = new DirectoryInfo(AppContext.BaseDirectory);
while (!File.Exists(Path.Combine(repository.FullName, "Onyr.slnx")))
    repository = repository.Parent ?? throw new DirectoryNotFoundException("The project's folder is not above the program.");
var pictures = Path.Combine(repository.FullName, "artifacts", "tour");
if (args.Length == 0 && Directory.Exists(pictures)) Directory.Delete(pictures, recursive: true);
Directory.CreateDirectory(pictures);
var program = AppContext.BaseDirectory.Replace(Path.Combine("tests", "tour"), Path.Combine("src", "desktop")) + "Onyr.Desktop.dll";

// Two games that keep in step take longest, so they begin first. At the end short files share the processors that come free.
var files = Directory.GetFiles(AppContext.BaseDirectory, "*.steps").Where(IsWanted)
    .OrderByDescending(file => File.ReadAllText(file).Contains("\nguest: ")).ThenByDescending(file => new FileInfo(file).Length).ToArray();
// Side by side, but for those who play on a real screen: there the windows would take the focus from each other.
var atOnce = OperatingSystem.IsLinux() ? Environment.ProcessorCount : 1;
var failures = 0;
Parallel.ForEach(Partitioner.Create(files, EnumerablePartitionerOptions.NoBuffering), new() { MaxDegreeOfParallelism = atOnce }, file =>
{
    if (!new Journey(file, program, pictures).Play()) Interlocked.Increment(ref failures);
});
return failures > 0 ? 1 : 0;

// Names of files, such as "start", play only those.
bool IsWanted(string file) => args.Length == 0 || args.Contains(Path.GetFileNameWithoutExtension(file));
