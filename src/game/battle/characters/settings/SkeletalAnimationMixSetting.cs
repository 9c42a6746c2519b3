namespace ONYR.UI.Utility.Battle;

/// <summary>The package that holds each animation of player characters.</summary>
public sealed class SkeletalAnimationMixSetting : Asset
{
    [Authored] public List<AnimationMix> animationMix { get; set; } = [];

    public sealed class AnimationMix
    {
        [Authored] public string animationName { get; set; } = "";
        [Authored] public string mixTag { get; set; } = "";
    }
}
