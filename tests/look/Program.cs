/*
 * Puts a named template or scene into an offscreen window, works on it and saves a picture of the
 * result. The world is entered and the window opened before Showing.Enter brings in the content,
 * since the page, calls and commands act on what is on show. These run in that order, and the shot
 * comes last.
 */
using System;
using System.IO;
using ONYR.Engine;
using ONYR.Look;
using ONYR.Testing;

const string usage = $"""
    usage: ./look NAME [OUT.png] [--height PIXELS] [--page FILE.html] [--call "CLASS.METHOD; CLASS.METHOD"] [--do "COMMAND; COMMAND"]
    NAME is a template or scene of content/builtin or content/tools, such as Common/Dialog, or PACKAGE:NAME. A player's commands are:
    {RemoteControl.Help}
    --page shows a page in the web view. --call first does what the game would do, such as SettingController.Setup.
    """;

var (name, file, height, page, calls, commands) = ("", Repository.Path("artifacts/look.png"), 960, "", "", "");
for (var i = 0; i < args.Length; i++)
{
    // A height that is missing, no number or not above zero falls through to the usage text, so
    // "--height 0" ends the program. The other options need a value after them in the same way.
    if (args[i] == "--height" && i + 1 < args.Length && int.TryParse(args[i + 1], out height) && height > 0) i++;
    else if (args[i] == "--page" && i + 1 < args.Length) page = args[++i];
    else if (args[i] == "--call" && i + 1 < args.Length) calls = args[++i];
    else if (args[i] == "--do" && i + 1 < args.Length) commands = args[++i];
    else if (args[i].StartsWith("--")) return Fail(usage);
    else if (name.Length == 0) name = args[i];
    else file = args[i];
}
if (name.Length == 0) return Fail(usage);

using var world = new World(new SteppedTime());
var hasErrors = false;
world.Logged += message =>
{
    Console.Error.WriteLine(message.Text);
    if (message.Exception is not null) Console.Error.WriteLine(message.Stack);
    // One logged error is enough for exit code 1, even when the picture was written.
    hasErrors |= message.Level == LogLevel.Error;
};
using var entered = world.Enter();
// What people wrote is read as it is now; only pictures need the content builder.
World.State<Authoring>().Folder = Repository.Path("content");
if (System.IO.File.Exists(Repository.Path($"content/tools/{name}.yaml")))
{
    World.State<Authoring>().HasTools = true;
    System.Reflection.Assembly.LoadFrom(Repository.Path("src/tools/bin/Release/net10.0/Onyr.Tools.dll"));
}
// The default height of 960 makes the window 540 wide.
if (GameWindow.Open(world, "Look", height * 9 / 16, height, out var problem, isOffscreen: true) is not { } window) return Fail(problem);
if (!Showing.Enter(name)) return Fail($"There is no template or scene \"{name}\".");
var player = new RemoteControl(world, window);
try
{
    if (page.Length > 0) Showing.Open(page, world);
    foreach (var call in Parts(calls)) Showing.Call(call);
    // Without --do this is "wait 0.5; ; shot FILE": Parts drops the blank middle, and two commands
    // run.
    foreach (var command in Parts($"wait 0.5; {commands}; shot {file}"))
        if (player.Do(command) is { Length: > 0 } answer) Console.WriteLine(answer);
}
catch (Exception e) when (e is ArgumentException or IOException or TimeoutException) { return Fail(e.Message); }
return hasErrors ? 1 : 0;

static string[] Parts(string text) => text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

static int Fail(string text)
{
    Console.Error.WriteLine(text);
    return 1;
}
