namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>The root of a sheet's scenery. Each of its animators is played as a production of its own.</summary>
public sealed class LoginBonusBackground : Component
{
    [Authored] public Animator[] BackgroundAnimators { get; set; } = [];
}
