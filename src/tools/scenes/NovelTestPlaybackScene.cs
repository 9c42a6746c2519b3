using ONYR.UI.Scenes.Novel;

namespace ONYR.UI.Scenes.Tools.NovelTestPlayback;

public sealed class NovelTestPlaybackSceneParameter : SceneParameterBase
{
    /// <summary>Off for the way back from a story, which has played in a game that was set up.</summary>
    public bool isExecuteAppInitializeAsync { get; set; }
}

/// <summary>Plays any book in the story scene, which returns here.</summary>
public sealed class NovelTestPlaybackScene : SceneBase, IGUIRenderer
{
    private const string BookEnding = "_book";

    private NovelTestPlaybackDebugMenu? debugMenu;

    [Authored] public Vector2 categoryButtonSize { get; set; } = new(500, 64);
    [Authored] public bool isExecuteAppInitializeAsync { get; set; } = true;
    [Authored] private ToolStartup Startup { get; set; } = null!;

    // Not at the start: the activation may come before that, and writes into the page.
    protected override void Created()
    {
        GUICanvas.Add(this);
        debugMenu = Util.CreateObject<NovelTestPlaybackDebugMenu>("Menu", SceneObject);
        debugMenu.IsExecuteAppInitializeAsync = isExecuteAppInitializeAsync;
    }

    protected override void Started() => DebugMenu.Instance.IsEnableMenuControl = false;

    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        if (parameter is NovelTestPlaybackSceneParameter back && debugMenu.Exists())
            debugMenu.IsExecuteAppInitializeAsync = back.isExecuteAppInitializeAsync;
        return Task.Empty();
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter) => Task.Empty();

    public void OnGUI()
    {
        if (!debugMenu.Exists() || !debugMenu.IsActive) return;
        GUI.Enabled = !NavigationHelper.IsSceneTransition();
        if (GUIHelper.Button("シナリオの再生", categoryButtonSize, DebugMenuItem.TEXT_FIELD_FONT_SIZE)) StartRoutine(Play(debugMenu));
    }

    private IEnumerator Play(NovelTestPlaybackDebugMenu page)
    {
        var (book, setsUp) = (page.BookName, page.IsExecuteAppInitializeAsync);
        page.SceneObject.Destroy();
        debugMenu = null;
        yield return null;
        ToolScenes.BlackenCameras();
        ToolScenes.GiveMenuBack();
        if (setsUp) yield return Startup.RunAgain();
        NavigationHelper.GoToScene<NovelScene>(new NovelSceneParameter
        {
            bookName = book.EndsWith(BookEnding) ? book : book + BookEnding,
            // Only the title that is shown goes by it: no story need have this book.
            storyId = 1,
            storyType = StoryType.BIG_BATTLE,
            goBackSceneType = SceneType.NOVEL_TEST_PLAYBACK_SCENE,
            goBackSceneParameter = new NovelTestPlaybackSceneParameter(),
        });
    }
}
