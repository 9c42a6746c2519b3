using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ErrandTests
{
    /// <summary>Otherwise a run would depend on how busy the machine is.</summary>
    [Fact]
    public void WhatTheInputSendsForComesWithTheNextFrameHoweverFastItIs()
    {
        using var world = new HeadlessWorld();
        var (frame, came) = (0, 0);
        world.World.On(FramePhase.Input, () =>
        {
            if (++frame == 1) new Errand().End(() => came = frame);
        });
        world.Frames(3);
        Assert.Equal(2, came);
    }
}
