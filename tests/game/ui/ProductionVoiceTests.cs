/*
 * Checks that an animation production plays the voice it was set up with when its clip raises the
 * voice event, and that the voice is gone after the animation. The animated object carries the
 * sound controller, the effect link and the particles beside its animator, and set-up has to find
 * the link there.
 */
using ONYR.Engine;
using ONYR.Presentation;
using ONYR.UI.Common;
using Xunit;

namespace ONYR.Tests;

public sealed class ProductionVoiceTests
{
    [Fact]
    public void AnAnimationSpeaksWithTheVoiceItWasGiven()
    {
        using var world = new SoundWorld();
        var production = world.Game.Make<ProductionAnimator>();
        var animated = new SceneObject("Animated", production.SceneObject);
        animated.AddComponent<AnimatorSoundController>();
        var (animator, link, sparks) =
            (animated.AddComponent<Animator>(), animated.AddComponent<EffectLinkController>(), animated.AddComponent<ParticleSystem>());
        animator.Controller = new()
        {
            Layers = [new(AnimatorController.BaseLayer,
            [new("Play", new Clip { Length = 1, Events = [new(0.2f, nameof(AnimatorSoundController.PlayVoice))] })])]
        };
        (link.Animator, link.ParticleArray, production.Animator) = (animator, [sparks], animator);
        // The sparks already emit before set-up, so the later check shows that they were stopped.
        sparks.Play();

        world.Game.Run(production.SetupAsync("", null, "103"));
        Assert.Same(link, production.EffectLinkController);
        production.Play();
        Assert.False(sparks.IsEmitting);
        // The event lies at 0.2 s of the clip: silent right after Play, audible at 0.4 s.
        Assert.Empty(world.Playing("Voice"));
        world.Game.Seconds(0.4f);
        Assert.Equal(["103"], world.Playing("Voice"));
        world.Game.Until(() => !production.IsPlaying, "the end of the animation");
        world.Game.Seconds(0.2f);
        Assert.Empty(world.Playing("Voice"));
    }
}
