/*
 * Checks what the Debug switch and level let through, how long drawn lines last, how categories
 * stamp a message and what the developer console shows. Messages are read back from the
 * HeadlessWorld, lines from the geometry of DebugLines and the console from its label. Each test
 * sets the switches it depends on after making its world.
 */
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Libraries.Logging;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class DebugTests
{
    /// <summary>
    /// The level is the least weight that gets through: Warning lets warnings and exceptions pass
    /// but not plain logs. With the switch off, even All writes nothing.
    /// </summary>
    [Theory]
    [InlineData(false, DebugLogLevel.All, "")]
    [InlineData(true, DebugLogLevel.Off, "")]
    [InlineData(true, DebugLogLevel.Exception, "x")]
    [InlineData(true, DebugLogLevel.Warning, "w x")]
    [InlineData(true, DebugLogLevel.All, "l w x")]
    public void TheSwitchAndTheLevelDecide(bool isEnabled, DebugLogLevel level, string written)
    {
        using var world = new HeadlessWorld();
        (Debug.IsEnabled, Debug.LogLevel) = (isEnabled, level);
        if (written.Contains('x')) world.Expect("x");
        Debug.Log("l");
        Debug.LogWarning("w");
        Debug.LogException(new("x"));
        Assert.Equal(written, string.Join(' ', world.Messages.Select(m => m.Text)));
    }

    [Fact]
    public void LinesAreDrawnWhileTheSwitchIsOn_ForAsLongAsAsked()
    {
        using var world = new HeadlessWorld();
        _ = new HeadlessScreen(world);
        Debug.IsEnabled = false;
        Debug.DrawRay(default, Vector3.UnitX);
        Assert.Empty(world.World.Scenes.Find<DebugLines>());
        (Debug.IsEnabled, Debug.LogLevel) = (true, DebugLogLevel.Off);
        Debug.DrawRay(default, Vector3.UnitX, duration: 1);
        Debug.DrawLine(default, Vector3.UnitY, duration: 2);
        world.Seconds(1.5f);
        World.State<DrawList>().Build();
        // After 1.5 seconds the ray of one second has gone and the line of two seconds is left,
        // with four vertices. Build has to run first to bring the geometry up to date.
        Assert.Equal(4, world.World.Scenes.Find<DebugLines>().Single().Geometry.VertexCount);
    }

    [Fact]
    public void ACategoryStampsItsMessages()
    {
        using var world = new HeadlessWorld();
        Debug.Log<LogFormat.System.Sound>("x");
        Assert.Matches(@"^【Sound】x【\d\d日 \d\d:\d\d:\d\d\.\d{3}】【0】$", world.Messages.Single().Text);
    }

    [Fact]
    public void TheConsoleShowsTheErrorsThatComeWhileItIsOpen()
    {
        using var game = new GameScreens();
        foreach (var text in new[] { "hidden", "shown", "gone" }) game.World.Expect(text);
        Log.Error("hidden");
        Debug.developerConsoleVisible = true;
        // The console is found only after it was made visible, and its label is kept to be read
        // after closing.
        var label = Assert.Single(game.World.World.Scenes.Find<DeveloperConsole>()).Text;
        Log.Error("shown");
        Log.Warning("a warning");
        // Neither the error from before the opening nor the warning appears.
        Assert.Equal("shown", label.Text);
        Debug.ClearDeveloperConsole();
        Assert.Equal("", label.Text);
        Debug.developerConsoleVisible = false;
        Log.Error("gone");
        Assert.Equal("", label.Text);
    }
}
