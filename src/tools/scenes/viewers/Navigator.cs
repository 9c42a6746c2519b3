namespace ONYR.Tools;

/// <summary>Lets a button of a developer's scene replace all scenes with another one, without the game's transitions.</summary>
public sealed class Navigator : Component
{
    /// <summary>By the number of its <see cref="SceneType"/>.</summary>
    [Callable] public void NavigateTo(int level) => World.Current.Scenes.Load(NavigationHelper.ToSceneName((SceneType)level));
}
