namespace ONYR.UI.Utility.Battle;

/// <summary>Lets a scene's clips and buttons fade its background. At present only a gallery shows it.</summary>
public sealed class FadeLayer : SingletonComponentBase<FadeLayer>
{
    [Authored] public OnyrTextureFadeController OnyrBackgroundController { get; set; } = null!;

    [Callable] public void FadeOut() => StartRoutine(OnyrBackgroundController.PlayFadeOutAsync());
    [Callable] public void FadeIn() => StartRoutine(OnyrBackgroundController.PlayFadeInAsync());
}
