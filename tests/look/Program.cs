using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Reflection;
using ONYR.Engine;
using ONYR.Look;

const string Usage = """
    Draws templates and scenes to PNG files, as they are written now.
    usage: dotnet run --project tests/look -- [options] NAME...
      NAME           built-in "Common/Dialog", or "package:name" of a package
      --out DIR      where the pictures go; artifacts/look when not given
      --large        1080 x 1920 pixels instead of 540 x 960
      --seconds N    how long it plays before the picture is taken; 1 when not given
      --at X,Y       touches this place of the game's screen (1080 x 1920, from the bottom left) before the picture; may be repeated
    """;

var repository = new DirectoryInfo(AppContext.BaseDirectory);
while (!File.Exists(Path.Combine(repository.FullName, "Onyr.slnx"))) repository = repository.Parent ?? throw new DirectoryNotFoundException("The project's folder is not above the program.");
var (folder, scale, seconds, touches, names) = (Path.Combine(repository.FullName, "artifacts", "look"), 1, 1f, new List<Vector2>(), new List<string>());
for (var i = 0; i < args.Length; i++)
{
    switch (args[i])
    {
        case "--out": folder = args[++i]; break;
        case "--large": scale = 2; break;
        case "--seconds": seconds = float.Parse(args[++i]); break;
        case "--at": touches.Add(args[++i].Split(',') is [var x, var y] ? new(float.Parse(x), float.Parse(y)) : throw new FormatException(args[i])); break;
        case var name when name.StartsWith('-'): return Fail(Usage);
        case var name: names.Add(name); break;
    }
}
if (names.Count == 0) return Fail(Usage);

// Templates name the game's classes.
Assembly.Load("Onyr.Game");
Directory.CreateDirectory(folder);
var hasFailed = false;
foreach (var name in names)
{
    using var world = new World();
    world.Logged += message =>
    {
        hasFailed |= message.Level == LogLevel.Error;
        Console.Error.WriteLine($"{message.Level}: {message.Text}\n{message.Stack}".TrimEnd());
    };
    using var entered = world.Enter();
    World.State<Authoring>().Folder = Path.Combine(repository.FullName, "content");
    using var window = GameWindow.Open(world, "Look", 540 * scale, 960 * scale, out var problem, isOffscreen: true);
    if (window is null) return Fail(problem);
    if (!Stage.Show(name)) return Fail($"There is no template or scene \"{name}\".");

    var remote = new RemoteControl(world, window);
    remote.Do($"frames {seconds * 60:0}");
    foreach (var touch in touches) remote.Do($"tap {touch.X} {touch.Y}");
    if (touches.Count > 0) remote.Do("frames 30");
    var file = Path.Combine(folder, name.Replace('/', '-').Replace(':', '-') + ".png");
    remote.Do($"picture {file}");
    Console.WriteLine(file);
}
return hasFailed ? 1 : 0;

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}
