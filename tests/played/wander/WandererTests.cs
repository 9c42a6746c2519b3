using Xunit;

namespace ONYR.Tests.Wander;

/// <summary>
/// A few short ones of the games that "./test wander" plays by the hundred: from the home, a room, a fight and the weapons' workshop.
/// </summary>
public sealed class WandererTests
{
    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    [InlineData(9)]
    [InlineData(32)]
    public void ARandomPlayerIsNeverLockedOut(int seed)
    {
        using var player = new Wanderer(seed);
        player.Wander(seconds: 25);
    }
}
