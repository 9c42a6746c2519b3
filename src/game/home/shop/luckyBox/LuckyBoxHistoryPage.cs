/*
 * Shows one lucky box in whichever of the authored widget sets fits its banner size. Setup picks
 * that set, makes a limited number of rows, and lets the recycling list call Fill whenever a row
 * is to show another gift. Fill reads the stored parameter, so this has to be in place before the
 * list runs. Dragging on the page is linked to the pager around it, and Release undoes the banner
 * and the rows.
 */
using static ONYR.UI.Scenes.Myroom.LuckyBox.Const.LuckyBoxConst;

namespace ONYR.UI.Scenes.Myroom.LuckyBox;

public sealed class LuckyBoxHistoryPageParameter
{
    public string title = "", bannerName = "", receiveLimitTime = "", explanation = "";
    public BannerType bannerType;
    public int expire, maxTimes;
    /// <summary>
    /// In display order: a gift's place here is the index by which Fill finds it.
    /// </summary>
    public List<RewardInfo> rewardList = [];
}

/// <summary>One running box: its banner, its end, and all its gifts, with a mark on those that have come.</summary>
public sealed class LuckyBoxHistoryPage : ComponentBase
{
    /// <summary>The page's widgets for one size of banner.</summary>
    public sealed class UIField
    {
        [Authored] public BannerType BannerType { get; set; }
        [Authored] public SceneObject FieldRoot { get; set; } = null!;
        [Authored] public TextureLoader BannerTextureLoader { get; set; } = null!;
        [Authored] public DragScrollView BannerDragView { get; set; } = null!;
        [Authored] public PagerDragScrollView PagerDragView { get; set; } = null!;
        [Authored] public RecyclingList ItemRoot { get; set; } = null!;
        [Authored] public ScrollView ScrollView { get; set; } = null!;
        [Authored] public WrapContentScrollbarController WrapContentScrollBar { get; set; } = null!;
        [Authored] public Label ExpireMessageLabel { get; set; } = null!;
    }

    private LuckyBoxHistoryPageParameter historyParameter = new();
    /// <summary>
    /// The set in use, or null before Setup and when no set matches; the other methods then leave
    /// the widgets alone.
    /// </summary>
    private UIField? activeField;

    [Authored] private List<UIField> FieldList { get; set; } = [];

    /// <summary>How many rows are made; they serve any number of gifts.</summary>
    [Authored] private int MaxItemNum { get; set; }

    public void Setup(LuckyBoxHistoryPageParameter parameter, ScrollView pagerScrollView)
    {
        // Must come before the field is replaced, since Release clears the rows and the banner of
        // the set that was active until now.
        Release();
        historyParameter = parameter;
        // With no set for this size the page stays unfilled, and the set is not looked for again
        // until the next Setup.
        if ((activeField = FieldList.Find(each => each.BannerType == parameter.bannerType)) is not { } field) return;
        field.FieldRoot.SetActive(true);
        SetupBanner(parameter.bannerName);
        field.ExpireMessageLabel.Text = DateTimeHelper.Parse(parameter.receiveLimitTime).ToString(HISTORY_EXPIRE_LABEL_FORMAT);
        // Drags that begin on the banner or on a row are passed to the pager, so a swipe can still
        // turn the page there.
        field.PagerDragView.PagerScrollView = field.BannerDragView.ScrollView = pagerScrollView;

        var count = parameter.rewardList.Count;
        // With 30 gifts and a maximum of 8, eight rows are made and reused while scrolling; with 3
        // gifts, three are enough.
        for (var i = 0; i < Math.Min(count, MaxItemNum); i++)
            LuckyBoxRewardItem.Make(field.ItemRoot.SceneObject).GetComponent<PagerButtonDragScrollView>()!.PagerDragView =
                field.PagerDragView;
        // The list counts downwards from 0, so its index -3 means gift 3. The handler is set
        // before the list is given its range and sorted, as that may already ask for rows.
        field.ItemRoot.Fill = (row, _, index) => Fill(row, -index);
        field.WrapContentScrollBar.Setup(count);
        field.ItemRoot.SetVerticalIndex(count);
        field.ItemRoot.SortByMovement();
        PageActive();
    }

    private void Fill(SceneObject row, int index)
    {
        // An index outside the list, negative ones included, gives null and hides the row. A later
        // call with a valid index shows it again.
        var gift = historyParameter.rewardList.ElementAtOrDefault(index);
        row.SetActive(gift is not null);
        if (gift is not null && row.GetComponent<LuckyBoxRewardItem>() is LuckyBoxRewardItem item)
            item.Setup(RewardItemType.TIMES, gift.times, gift.goodsTypeId, gift.goodsId, gift.amount, gift.isAcquired);
    }

    public void SetupBanner(string bannerName) => activeField?.BannerTextureLoader.Show(bannerName);
    public void PageActive() => activeField?.ScrollView.ResetPosition();

    [Callable]
    public void OnClickBanner() => StartRoutine(Dialogs.OpenAsync<LuckyBoxDetailWindow>(new LuckyBoxDetailWindowParameter
    {
        title = historyParameter.title,
        explanation = historyParameter.explanation,
        maxTimes = historyParameter.maxTimes,
        expire = historyParameter.expire,
    }));

    /// <summary>
    /// Runs at the start of Setup as well as at the end of the screen, so it must bear being called
    /// with nothing set up.
    /// </summary>
    public void Release()
    {
        WantedPicture.Release(activeField?.BannerTextureLoader);
        activeField?.ItemRoot.SceneObject.DestroyChildren();
    }
}
