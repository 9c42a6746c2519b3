/*
 * Drives the tap effect with simulated fingers and checks where its two particle systems are and
 * whether they play. The constructor hands the effect an orthographic camera and both systems. The
 * tests press, move and release through the world's InputState, then let frames pass before they
 * look.
 */
using System;
using System.Numerics;
using ONYR.Engine;
using ONYR.Presentation;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class TapEffectTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    private readonly OutgameTapEffectManager effect;

    public TapEffectTests()
    {
        var camera = world.Make<Camera>();
        camera.IsOrthographic = true;
        effect = world.Make<OutgameTapEffectManager>();
        (effect.MainCamera, effect.TapParticle, effect.SwipeParticle) = (camera, Particles(), Particles());
    }

    public void Dispose() => world.Dispose();

    private ParticleSystem Particles()
    {
        var particles = world.Make<ParticleSystem>();
        // A looping system does not run out by itself, so when it stops playing, the effect has
        // stopped it.
        particles.Loops = true;
        particles.SceneObject.SetActive(false);
        return particles;
    }

    [Fact]
    public void PetalsSpringUpUnderAFinger_FollowItAndStayBehindWhenItLifts()
    {
        var input = World.State<InputState>();
        var (tap, swipe) = (effect.TapParticle, effect.SwipeParticle);
        input.Press(new(540, 960));
        world.Frames();
        Assert.Equal((true, false), (tap.IsPlaying, swipe.IsPlaying));
        var start = tap.Transform.Position;
        input.Move(new(800, 960));
        // The swipe system follows the finger to the right while the tap system stays where the
        // press was.
        world.Frames(2);
        Assert.True(swipe.IsPlaying && swipe.Transform.Position.X > start.X + 0.1f);
        Assert.Equal(start, tap.Transform.Position);
        input.Release(new(800, 960));
        world.Frames(2);
        Assert.False(swipe.IsPlaying);

        // While hidden, the tap system is parked far to the right; the next press at the old spot
        // brings it back to exactly where it was.
        effect.SetDisplay(false);
        Assert.True(tap.Transform.Position.X > 1000 && !effect.IsActive);
        effect.SetDisplay(true);
        input.Press(new(540, 960));
        world.Frames();
        Assert.Equal(start, tap.Transform.Position);
    }

    [Fact]
    public void ASecondFingerBeginsNothingUntilAllAreUp()
    {
        var input = World.State<InputState>();
        input.Press(new(540, 960));
        world.Frames(3);
        var place = effect.SwipeParticle.Transform.Position;
        input.Press(new(100, 100), 1);
        world.Frames(2);
        Assert.Equal(place, effect.SwipeParticle.Transform.Position);
        // The first finger lifts while the second is still down: the swipe ends, and the second
        // finger does not take it over.
        input.Release(new(540, 960));
        world.Frames(4);
        Assert.False(effect.SwipeParticle.IsPlaying);
        input.Release(new(100, 100), 1);
        world.Frames(2);
        // With both fingers up, a press counts again and moves the tap system away from the first
        // finger's place.
        input.Press(new(900, 900));
        world.Frames();
        Assert.NotEqual(place, effect.TapParticle.Transform.Position);
    }
}
