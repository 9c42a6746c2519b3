using System;
using System.Globalization;
using System.IO;
using ONYR.Engine;
using ONYR.Look;

const string usage = """
    usage: dotnet run --project tests/look -- NAME [OUT.png] [--height PIXELS] [--do "COMMANDS"]
      NAME      a template or scene of content/builtin, such as Common/Dialog, or PACKAGE:NAME
      COMMANDS  what a player does first, with places in layout units from the middle of the screen:
                tap X Y; press X Y; release X Y; drag X Y X Y; wheel X Y STEPS; key NAME; type TEXT; compose TEXT; wait SECONDS; shot FILE.png
    """;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var (name, file, height, commands) = ("", "look.png", 960, "");
for (var i = 0; i < args.Length; i++)
{
    if (args[i] == "--height" && i + 1 < args.Length) height = int.Parse(args[++i]);
    else if (args[i] == "--do" && i + 1 < args.Length) commands = args[++i];
    else if (name.Length == 0) name = args[i];
    else file = args[i];
}
if (name.Length == 0) return Fail(usage);

using var world = new World();
var hasErrors = false;
world.Logged += message =>
{
    Console.Error.WriteLine(message.Text);
    if (message.Exception is not null) Console.Error.WriteLine(message.Stack);
    hasErrors |= message.Level == LogLevel.Error;
};
using var entered = world.Enter();
// What people wrote is read as it is now; only pictures need the content builder.
World.State<Authoring>().Folder = "content";
if (GameWindow.Open(world, "Look", height * 9 / 16, height, out var problem, isOffscreen: true) is not { } window) return Fail(problem);
if (!Showing.Enter(name)) return Fail($"There is no template or scene \"{name}\".");
var player = new Player(window);
player.Wait(0.5f);
player.Do(commands);
player.Save(file);
return hasErrors ? 1 : 0;

static int Fail(string text)
{
    Console.Error.WriteLine(text);
    return 1;
}
