using System.Linq;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class DebugTests
{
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
    public void ACategoryStampsItsMessages()
    {
        using var world = new HeadlessWorld();
        Debug.IsEnabled = true;
        Debug.Log<LogFormat.System.Sound>("x");
        Assert.Matches(@"^【Sound】x【\d\d日 \d\d:\d\d:\d\d\.\d{3}】【0】$", world.Messages.Single().Text);
    }
}
