namespace ONYR.Tool.LevelEditor;

/// <summary>The scene of the level editor. It has nothing to set up: its window waits for the game's start-up by itself.</summary>
public sealed class LevelEditorScene : NavigationScene
{
    public override Task LoadSceneAsync(SceneParameter? parameter) => Task.Empty();
    public override Task UnloadSceneAsync(SceneParameter? parameter) => Task.Empty();
}
