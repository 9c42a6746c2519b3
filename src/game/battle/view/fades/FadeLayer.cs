namespace ONYR.UI.Utility.Battle;

/// <summary>Lets a scene's clips and buttons fade its background.</summary>
public sealed class FadeLayer : SingletonComponentBase<FadeLayer>
{
    [Authored] public OnyrTextureFadeController OnyrBackgroundController { get; set; } = null!;

    [Callable] public void FadeOut() => StartRoutine(OnyrBackgroundController.PlayFadeOutAsync());
    [Callable] public void FadeIn() => StartRoutine(OnyrBackgroundController.PlayFadeInAsync());
}
