/*
 * Fails with whatever the score check reports about the archives, one finding per line.
 */
using ONYR.Content.Sound;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ScoreTests
{
    [Fact]
    public void NoWrongNoteLasts() => Assert.Equal("", string.Join("\n", ScoreCheck.Check(Repository.Path("content/archives"))));
}
