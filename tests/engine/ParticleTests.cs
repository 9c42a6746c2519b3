/*
 * Runs particle systems in a HeadlessWorld for set times and checks how many particles live and
 * which states are reported. Make gives the systems the same rate, duration and life, so the
 * expected counts can be worked out from the clock. The tests cover parents with children, the
 * time scale and systems moved by hand through Advance.
 */
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public class ParticleTests
{
    private static ParticleSystem Make(HeadlessWorld world, SceneObject? parent = null)
    {
        // Sixty particles a second that live a quarter of a second keep about 15 alive. Sending
        // ends after 0.5 seconds, and the last particle is gone by about 0.75.
        var system = parent.Exists() ? new SceneObject("Child", parent).AddComponent<ParticleSystem>() : world.Make<ParticleSystem>();
        (system.Rate, system.Duration, system.Life) = (60, 0.5f, new(0.25f, 0.25f));
        return system;
    }

    [Fact]
    public void ARunSendsOutParticlesForItsDuration_AndIsAliveUntilTheLastHasEnded()
    {
        using var world = new HeadlessWorld();
        var system = Make(world);
        var child = Make(world, system.SceneObject);
        child.Bursts = [new Burst { Time = 0.4f, Count = 30 }];
        world.Seconds(0.3f);
        // The run has not ended and the first particles have already died, hence about 15 and not
        // 18.
        Assert.True(system.IsPlaying && system.Count is > 10 and < 20);
        world.Seconds(0.3f);
        Assert.False(system.IsPlaying);
        // At 0.6 seconds sending is over, but what was born after about 0.35 still lives. The
        // child adds its burst of 30 from 0.4.
        Assert.True(system.Count > 0 && child.Count > 30 && system.IsAlive);
        world.Seconds(0.4f);
        Assert.Equal((0, 0, false), (system.Count, child.Count, system.IsAlive));

        system.Play();
        world.Seconds(0.1f);
        Assert.True(child.IsPlaying && child.Count > 0);
        // Stop reaches the child but leaves living particles alone, whereas Clear empties just the
        // system it is called on.
        system.Stop();
        Assert.True(child.Count > 0 && !child.IsPlaying);
        system.Clear();
        Assert.True(system.Count == 0 && child.Count > 0);
    }

    [Fact]
    public void LivingParticlesCanBeFaded_AndTimeScaleHoldsOnlyScaledSystems()
    {
        using var world = new HeadlessWorld();
        var (held, free) = (Make(world), Make(world));
        free.IsUnscaled = true;
        Clock.Scale = 0;
        world.Seconds(0.2f);
        Assert.Equal(0, held.Count);
        // The ref is needed to change the living particles themselves and not copies. Alpha then
        // shows in the top byte of Colour.
        foreach (ref var particle in free.Particles) particle.Alpha = 10;
        Assert.All(free.Particles.ToArray(), particle => Assert.Equal(10u, particle.Colour >> 24));
    }

    [Fact]
    public void MovedByHandASystemStaysPausedWhereItWasLeft()
    {
        using var world = new HeadlessWorld();
        var system = Make(world);
        // Advance moves the system at once and leaves it paused, so a second of frames changes
        // nothing until Play.
        system.Advance(0.2f);
        var count = system.Count;
        Assert.True(count > 5);
        world.Seconds(1);
        Assert.Equal(count, system.Count);
        system.Play();
        world.Seconds(1);
        Assert.False(system.IsAlive);
    }
}
