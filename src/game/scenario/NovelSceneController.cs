/*
 * Carries a story from loading to leaving. LoadNovelData runs the loaders one after another, and
 * WaitScenarioEnd then starts the engine and a routine that waits for the end, reports the
 * tutorial's progress if need be and goes to the next scene. Skipping only ends the story in the
 * engine, so it leaves by the same way. SetReading shuts off the turning of pages while the skip
 * question or the backlog is open.
 */
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;
using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;

namespace ONYR.UI.Scenes.Novel;

/// <summary>Loads a story with all it needs, starts it, lets the player skip it, and leaves when it is over.</summary>
public sealed partial class NovelSceneController : ComponentBase
{
    public const string SCENARIO_ASSET_NAME = "onyr_novel_engine_scenarios";
    private const string SCENARIO_NAME = "OnyrPlay";
    private const string SKIP_TEXT = "ストーリーをスキップしますか？";
    private const string USER_NAME_KEY = "user_name";

    /// <summary>The name is asked for after this step of the first tutorial.</summary>
    private const int ProgressAfterStory = (int)TutorialConst.TutorialProgress.NAME_INPUT;

    /// <summary>
    /// Made anew by each LoadNovelData and dropped by Release. While it is null, IsAsking is false
    /// and the skip button does nothing.
    /// </summary>
    private CommonWindowHelper? commonWindowHelper;

    [Authored] public StoryPlayer Engine { get; set; } = null!;
    [Authored] public ScenarioLoader ScenarioLoader { get; set; } = null!;
    [Authored] public NovelOnyrAssetFileLoader AssetFileLoader { get; set; } = null!;
    [Authored] public NovelOnyrUILoader UiLoader { get; set; } = null!;
    [Authored] public NovelOnyrShaderLoader ShaderLoader { get; set; } = null!;
    [Authored] public NovelOnyrFadeLoader FadeLoader { get; set; } = null!;
    [Authored] public NovelOnyrTitleSetter TitleSetter { get; set; } = null!;
    [Authored] public SceneObject CommonWindowParent { get; set; } = null!;

    /// <summary>Names and titles are written with the brush, what is said in plain letters.</summary>
    [Authored] public Font NovelFontBrush { get; set; } = null!;
    [Authored] public Font NovelFontGothic { get; set; } = null!;
    [Authored] public Label[] NovelTextBrushArray { get; set; } = [];
    [Authored] public Label[] NovelTextGothicArray { get; set; } = [];

    /// <summary>Takes the taps that turn the pages.</summary>
    [Authored] public SceneObject NovelTouchDetectObj { get; set; } = null!;

    public Task LoadNovelData(NovelSceneParameter? parameter)
    {
        parameter ??= new NovelSceneParameter();
        TitleSetter.Setup(parameter.storyId, parameter.storyType);
        commonWindowHelper = new();
        // The order counts. The settings must be there before the book, which becomes a chapter in
        // them, and both before the engine boots. The story starts only after the shader, the fade
        // picture and the other assets, because its commands may use them from the first row on.
        var story = ScenarioLoader.LoadAsync(SCENARIO_ASSET_NAME)
            .ContinueWithTask(() => ScenarioLoader.LoadBookAsync(parameter.bookName))
            .ContinueWith(BootEngine)
            .ContinueWith(LoadUi)
            .ContinueWithTask(ShaderLoader.LoadShaderAsync)
            .ContinueWithTask(FadeLoader.LoadFadeDataAsync)
            .ContinueWithTask(AssetFileLoader.LoadAsync)
            .OnComplete(_ =>
            {
                foreach (var text in NovelTextBrushArray) text.Font = NovelFontBrush;
                foreach (var text in NovelTextGothicArray) text.Font = NovelFontGothic;
                WaitScenarioEnd(parameter);
            });
        // Covers the loading and the system window, but not the playing, which goes on in a
        // routine of its own.
        return WhenAllTask(story, new Task(commonWindowHelper.CreateSystemWindow(CommonWindowParent)));
    }

    private IEnumerator BootEngine()
    {
        ScenarioLoader.LoadEngine();
        while (Engine.IsBootLoading) yield return null;
    }

    private IEnumerator LoadUi()
    {
        UiLoader.LoadAll();
        yield return UiLoader.WaitLoadEndForUIAsync();
    }

    private void WaitScenarioEnd(NovelSceneParameter parameter)
    {
        // Set before the jump, so that the first page can already use the name. Without a status
        // the name is empty.
        if (!Engine.SetParameter(USER_NAME_KEY, UserData.Player.Status?.name ?? "")) Debug.LogError($"{USER_NAME_KEY} : is not found");
        Engine.PageEnded.Add(OnEndPage);
        Engine.Jump(SCENARIO_NAME);
        // Leaving comes last, so the tutorial's progress is reported while the story's scene is
        // still there.
        StartRoutine(new Task(WaitEnd()).ContinueWithTask(() => TellTutorial(parameter)).OnComplete(_ => Return(parameter)));
    }

    private IEnumerator WaitEnd()
    {
        while (!Engine.IsEnded) yield return null;
        // A story without its book is over before its scene has come.
        yield return NavigationHelper.WaitSceneTransition();
    }

    private static Task? TellTutorial(NovelSceneParameter parameter)
    {
        // Only a story that leads to the name input reports progress. Null means that there is
        // nothing to wait for.
        if (parameter.goBackScreenType != typeof(TutorialNameInputScreen)) return null;
        var tutorial = UserData.TutorialList?.Find(row =>
            MasterData.Tutorial.Get(row.tutorial_id)?.type_id == (int)TutorialConst.TutorialType.INITIAL_TUTORIAL);
        if (tutorial is null) return null;
        // The entry in the player's own list changes first, and the same entry is then handed to
        // the update.
        tutorial.progress_id = ProgressAfterStory;
        return UpdateTutorialProgress(tutorial);
    }

    public static Task UpdateTutorialProgress(UserTutorialData tutorial) => InitialTutorial.UpdateProgress(tutorial);

    private static void Return(NovelSceneParameter parameter)
    {
        // A parameter given by the caller wins. Without one, MYROOM_SCENE gets a new parameter
        // that names the screen to open, and other scenes get the default, so for them
        // goBackScreenType has no say in where the player lands.
        var next = parameter.goBackSceneParameter
            ?? (parameter.goBackSceneType == SceneType.MYROOM_SCENE
                ? new MyroomSceneParameter { isSafeParge = true, bootScreenType = parameter.goBackScreenType }
                : SceneParameterBase.DefaultParam);
        next.isClearScreenStack = false;
        NavigationHelper.GoToScene(parameter.goBackSceneType, next);
    }

    private static void OnEndPage(StoryRow _) => OnyrSound.Instance.PlaySE(OutGameSEKind.NOVEL_END_PAGE);

    /// <summary>The question whether to skip is open.</summary>
    public bool IsAsking => commonWindowHelper?.CommonWindow is CommonWindow { IsActive: true };

    [Callable]
    public void OnTapSkipButton()
    {
        var window = commonWindowHelper?.CommonWindow;
        // A second tap while the question is open must not set it up again.
        if (!window.Exists() || window.IsActive) return;
        OnyrSound.Instance.PlaySE(OutGameSEKind.DECISION);
        window.AutoResize(true);
        commonWindowHelper!.SetButtonsOutFrame(Kind.OK, Kind.QUIT);
        commonWindowHelper.OnActionOutFrameCenter = Engine.EndScenario;
        SetReading(false);
        // Reading comes back when the question closes, whichever button closed it.
        StartRoutine(commonWindowHelper.OpenWindowAsync("", SKIP_TEXT, isAddContextSpace: true).OnEnd(() => SetReading(true)));
    }

    /// <summary>While a question is open nobody turns pages.</summary>
    internal void SetReading(bool isReading)
    {
        // Once the touch object is gone, the engine's window is left alone too.
        if (!NovelTouchDetectObj.Exists()) return;
        NovelTouchDetectObj.SetActive(isReading);
        Engine.Window.Enabled = isReading;
    }

    public void Release()
    {
        commonWindowHelper?.Release();
        commonWindowHelper = null;
    }
}
