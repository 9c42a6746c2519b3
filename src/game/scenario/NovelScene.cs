namespace ONYR.UI.Scenes.Novel;

/// <summary>Plays a story and goes back to where it was opened.</summary>
public sealed class NovelScene : SceneBase
{
    [Authored] public NovelSceneController Controller { get; set; } = null!;

    protected override Task? OnSceneActive(SceneParameter? parameter) => Task.Empty();
    protected override Task? OnSceneActivated(SceneParameter? parameter) => Controller.LoadNovelData(parameter as NovelSceneParameter);

    protected override Task? OnSceneInactive(SceneParameter? parameter)
    {
        // Rain or a voice of a story that was skipped would go on in the menus.
        OnyrSound.Instance.StopAllSE();
        OnyrSound.Instance.StopAllVoice();
        Controller.Release();
        return Task.Empty();
    }
}
