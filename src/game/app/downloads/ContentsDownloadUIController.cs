/*
 * Builds one page per row of MasterData.AppVersionUpLoad and leaves the turning to the base class.
 * CreateSetupTask loads the atlas and pictures together with MakePages, which fills
 * unitDataItemList; its count is MaxPage, so the first page comes in only once the list is
 * complete. Release empties the list and the animators for the next setup.
 */
namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>Introduces characters, a page each, while contents are downloaded.</summary>
public sealed class ContentsDownloadUIController : AppDataUpdatePages
{
    private const string PAGE_ITEM_PATH = "Prefabs/Common/AppDataUpdate/ContentsDownloadUnitPageItem";

    private readonly List<ContentsDownloadUnitPageItem> unitDataItemList = [];

    [Authored] public Label ExplanationLabel { get; set; } = null!;
    [Authored] public SceneObject UnitDataRoot { get; set; } = null!;
    [Authored] public TextureLoader BackGround { get; set; } = null!;
    [Authored] public ContentsDownloadUISwitchProduction SwitchProduction { get; set; } = null!;

    protected override int MaxPage => unitDataItemList.Count;

    public override Task CreateSetupTask(WindowParameter? parameter)
    {
        // Has to come before MakePages, as it clears the animator list that the pages are added
        // to.
        SwitchProduction.Setup();
        return WhenAllTask(
            new Task(AtlasLoader.LoadAsync()),
            new Task(BackGround.LoadAsync(ImageResourceSetting.Common.GetContentsDownloadBackGroundName())),
            new Task(Foreground.LoadAsync(ImageResourceSetting.Common.GetContentsDownloadForeGroundName())),
            new Task(MakePages()));
    }

    private IEnumerator MakePages()
    {
        var template = BuiltIn.Load<SceneObject>(PAGE_ITEM_PATH)!;
        foreach (var row in MasterData.AppVersionUpLoad.Values)
        {
            var page = Util.Instantiate<ContentsDownloadUnitPageItem>(template, UnitDataRoot);
            // True for the first page only; animators of hidden pages are neither played nor
            // waited for.
            page.IsActive = unitDataItemList.Count == 0;
            unitDataItemList.Add(page);
            SwitchProduction.AddAnimator(page.SwitchProductionAnimator);
            yield return page.CreateSetupTask(MasterData.Unit![row.unit_id]).OrFail();
        }
        ShowFirstPage();
    }

    [Callable] public void OnClickLeftArrowButton() => GoToPrevPage();
    [Callable] public void OnClickRightArrowButton() => GoToNextPage();

    /// <summary>
    /// The index counts from 0 but CurrentPage from 1, so page 3 arrives here as 2.
    /// </summary>
    protected override void SwitchPageObject(int index)
    {
        for (var i = 0; i < unitDataItemList.Count; i++) unitDataItemList[i].IsActive = i == index;
        ExplanationLabel.Text = unitDataItemList[index].ExplanationText;
    }

    protected override IEnumerator PlaySwitchProduction(bool isFrameIn, bool isForward) =>
        SwitchProduction.PlaySwitchProduction(isFrameIn, isForward);

    public override void Release()
    {
        // Stops a turning page first, so that it can't reach for the pages destroyed below.
        base.Release();
        BackGround.Release();
        SwitchProduction.Release();
        foreach (var page in unitDataItemList)
        {
            page.Release();
            page.SceneObject.Destroy();
        }
        // Pages left in the list would still count in MaxPage, and no new page would start active.
        unitDataItemList.Clear();
    }
}
