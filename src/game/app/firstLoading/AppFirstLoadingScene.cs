namespace ONYR.UI.FirstLoading;

/// <summary>Between the title and the game: its screen decides what a player needs first.</summary>
public sealed class AppFirstLoadingScene : SceneBase
{
    protected override Task? OnSceneActive(SceneParameter? parameter) => null;
    protected override Task? OnSceneInactive(SceneParameter? parameter) => null;
}
