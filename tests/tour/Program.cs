using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using ONYR.Tour;

// Plays the real program in a real window: one line and one picture for each step, and a failure when one is not reached.
var repository = new DirectoryInfo(AppContext.BaseDirectory);
while (!File.Exists(Path.Combine(repository.FullName, "Onyr.slnx"))) repository = repository.Parent ?? throw new DirectoryNotFoundException("The project's folder is not above the program.");
var pictures = Path.Combine(repository.FullName, "artifacts", "tour");
if (Directory.Exists(pictures)) Directory.Delete(pictures, recursive: true);
Directory.CreateDirectory(pictures);
var program = AppContext.BaseDirectory.Replace(Path.Combine("tests", "tour"), Path.Combine("src", "desktop")) + "Onyr.Desktop.dll";

using var screen = new VirtualScreen();
var (number, failed) = (0, false);
foreach (var file in Directory.GetFiles(AppContext.BaseDirectory, "*.steps").Order(StringComparer.Ordinal).Where(IsWanted))
{
    using var game = new Game(program, screen.Surroundings);
    foreach (var step in Step.Read(file))
    {
        number++;
        var watch = Stopwatch.StartNew();
        // What just opened needs a moment to come to rest, but a series shows how it moves.
        var problem = step.Commands.Append(step.Pictures > 1 ? "wait 0" : "wait 0.5").Select(command => game.Do(command) is { } why ? $"{command}: {why}" : null).FirstOrDefault(why => why is not null);
        var picture = $"{number:00}-{step.Name}{(problem is null ? "" : "-failed")}.png";
        problem ??= game.Do("shot " + Path.Combine(pictures, picture));
        for (var next = 2; next <= step.Pictures && problem is null; next++)
            problem = game.Do("wait " + step.Every) ?? game.Do("shot " + Path.Combine(pictures, picture.Replace(".png", $"-{next:00}.png")));
        Console.WriteLine($"{number,3} {step.Name,-32} {watch.Elapsed.TotalSeconds,6:0.0} s  {(problem is null ? "reached" : "NOT REACHED: " + problem)}");
        if (problem is null) continue;
        game.Do("shot " + Path.Combine(pictures, picture));
        failed = true;
        break;
    }
    lock (game.Log)
    {
        var errors = game.Log.Where(line => line.StartsWith("Error")).Distinct().ToList();
        if (failed || errors.Count > 0) Console.WriteLine(string.Join('\n', game.Log.TakeLast(60)));
        foreach (var error in errors) Console.WriteLine("The game's log has an error: " + error);
        failed |= errors.Count > 0;
    }
}
return failed ? 1 : 0;

// Names of files, such as "start", play only those.
bool IsWanted(string file) => args.Length == 0 || args.Contains(Path.GetFileNameWithoutExtension(file));
