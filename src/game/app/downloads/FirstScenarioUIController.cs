/*
 * Builds the prologue's picture pages and holds the player there until the start button is
 * pressed. CreateSetupTask hides the button and loads the atlas, the foreground and the pages;
 * MakePages registers each picture's fades and then shows the first page. OnEndProcess swaps the
 * progress bar for the button, whose press sets the flag that ends WaitForPushStartButton.
 */
namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>Tells new players the prologue while the game's first contents are downloaded. They begin when they press the button.</summary>
public sealed class FirstScenarioUIController : AppDataUpdatePages
{
    public const int PAGE_AMOUNT = 4;

    private const string IMAGE_OBJECT_RESOURCE_PATH = "Prefabs/Common/AppDataUpdate/PrologueImage";

    private readonly List<FirstScenarioImage> scenarioImages = [];
    private bool isPushStartButton;

    /// <summary>The words of each page.</summary>
    [Authored("flavorText")] public string[] FravorText { get; set; } = [];
    [Authored("flavorLabel")] public Label FravorLabel { get; set; } = null!;
    [Authored] public Button StartButton { get; set; } = null!;
    [Authored] public SceneObject ImageRoot { get; set; } = null!;
    [Authored] public FirstScenarioSwitchProduction SwitchProduction { get; set; } = null!;

    protected override int MaxPage => PAGE_AMOUNT;

    public override Task CreateSetupTask(WindowParameter? parameter)
    {
        // A press left from an earlier run would end WaitForPushStartButton at once.
        isPushStartButton = false;
        StartButton.SceneObject.SetActive(false);
        return WhenAllTask(
            new Task(AtlasLoader.LoadAsync()),
            new Task(Foreground.LoadAsync(ImageResourceSetting.Common.GetContentsDownloadForeGroundName())),
            new Task(MakePages()));
    }

    private IEnumerator MakePages()
    {
        var template = BuiltIn.Load<SceneObject>(IMAGE_OBJECT_RESOURCE_PATH)!;
        for (var page = MIN_PAGE_NUM; page <= PAGE_AMOUNT; page++)
        {
            var image = Util.Instantiate<FirstScenarioImage>(template, ImageRoot);
            scenarioImages.Add(image);
            yield return image.SetupAsync(page);
        }
        // Setup empties both fade lists before adding the defaults, so it has to run before the
        // pictures add theirs.
        SwitchProduction.Setup();
        // New pictures come before the words, and go after them.
        foreach (var image in scenarioImages)
        {
            // Inserting at 0 puts the last page first in the fade-in list, with the defaults after
            // all pictures; fade-outs run defaults first, then pages in order. PlayProduction
            // skips hidden pictures, so just the current page's fade plays.
            SwitchProduction.AddToFrameInProduction(image.FrameInProductionSetting, 0);
            SwitchProduction.AddToFrameOutProduction(image.FrameOutProductionSetting, SwitchProduction.FrameOutProductionCount);
        }
        ShowFirstPage();
    }

    protected override void SwitchPageObject(int index)
    {
        // The index counts from zero, so index 0 shows the picture made for MIN_PAGE_NUM.
        // FravorText needs an entry for each page, or the lookup below throws.
        for (var i = 0; i < scenarioImages.Count; i++) scenarioImages[i].IsActive = i == index;
        FravorLabel.Text = FravorText[index];
    }

    /// <summary>
    /// The direction makes no difference here: turning back plays the same fades as turning
    /// forward.
    /// </summary>
    protected override IEnumerator PlaySwitchProduction(bool isFrameIn, bool isForward) => SwitchProduction.PlayProduction(isFrameIn);

    /// <summary>All is here: the button takes the place of the progress.</summary>
    public override void OnEndProcess() => SwitchProgressBarToStartButton();

    public void SwitchProgressBarToStartButton()
    {
        AppDataUpdateWindow.Instance!.SetProgressBarState(false);
        StartButton.SceneObject.SetActive(true);
    }

    [Callable] public void OnClickLeftArrow() => GoToPrevPage();
    [Callable] public void OnClickRightArrow() => GoToNextPage();
    [Callable] public void OnPushStartButton() => isPushStartButton = true;

    public override IEnumerator WaitForUIUniqueProcess() => WaitForPushStartButton();

    public IEnumerator WaitForPushStartButton()
    {
        while (!isPushStartButton) yield return null;
    }

    public override void Release()
    {
        base.Release();
        // The fade lists hold the pictures' settings, so they are emptied before the pictures are
        // destroyed.
        SwitchProduction.Release();
        FravorLabel.Text = "";
        foreach (var image in scenarioImages)
        {
            image.Release();
            image.SceneObject.Destroy();
        }
        scenarioImages.Clear();
    }
}
