/*
 * Shows the raid areas as a vertical wheel built from a pool of recycled rows. CreateList stores
 * the data, tops up the pool and jumps to entry 0; after that, movement runs OnScroll, which
 * shapes the rows and keeps centerIndex at the nearest one. When the wheel rests,
 * OnCenterFinishedCallback reports that entry's area and brings the arrows back. A tap goes
 * through OnClickBanner, which either centres the row or stores the area in UserData and calls
 * OnSelectAreaAction. Set OnCenterAreaAction before CreateList, because its jump already reports
 * an area.
 */
using static ONYR.Data.Const.BigBattleMenuConst;
using Area = ONYR.Data.WebAPI.BigBattleMenu.Response.TopResponseData.UserBigBattleAreaData;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The wheel of areas. The row in the middle is large, bright and in front, and only that one can be chosen.</summary>
public sealed partial class BigBattleMenuAreaSelectScrollView : ComponentBase
{
    private readonly List<BigBattleMenuAreaSelectItem> itemList = [];
    private Area[] dataArray = [];
    private int centerIndex;

    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private RecyclingList WrapContent { get; set; } = null!;
    [Authored] private CentreOnChild ScrollCenterOnChild { get; set; } = null!;
    [Authored] private SceneObject AreaSelectItemBase { get; set; } = null!;
    [Authored] private PagePositionAnnounce PagePositionAnnounce { get; set; } = null!;
    [Authored] private Sprite PageAnnounceBaseSprite { get; set; } = null!;
    [Authored] private SceneObject ArrowUpButton { get; set; } = null!;
    [Authored] private SceneObject ArrowDownButton { get; set; } = null!;
    [Authored] private Animator NewIconBaseAnimator { get; set; } = null!;
    [Authored] public Tween PositionAnimation { get; private set; } = null!;

    /// <summary>The chosen area is <see cref="UserData.SelectMasterBigBattleAreaData"/>.</summary>
    public Action? OnSelectAreaAction { get; set; }

    /// <summary>Hears the id of the area that has come to rest in the middle.</summary>
    public Action<int>? OnCenterAreaAction { get; set; }

    protected override void Created()
    {
        ScrollView.Moved.Add(OnScroll);
        ScrollCenterOnChild.Finished.Add(OnCenterFinishedCallback);
        WrapContent.Fill = OnInitializeItem;
    }

    /// <summary>
    /// dataArray has to be in place before rows are filled, since OnInitializeItem reads it.
    /// centerIndex starts at 0 like the pager below, because OnScroll switches the pager only on a
    /// change.
    /// </summary>
    public void CreateList(Area[] dataList)
    {
        (dataArray, centerIndex) = (dataList, 0);
        // Rows left from an earlier call are kept. With a limit of 7, 3 entries make 3 rows and 20
        // entries make 7.
        while (itemList.Count < Math.Min(dataList.Length, AREA_SELECT_CREATE_ITEM_COUNT))
        {
            itemList.Add(Util.Instantiate<BigBattleMenuAreaSelectItem>(AreaSelectItemBase, WrapContent.SceneObject));
            itemList[^1].OnClickAction = OnClickBanner;
        }
        WrapContent.SetVerticalIndex(dataList.Length);
        WrapContent.SortByMovement();
        PagePositionAnnounce.SetupPagerIcon(dataList.Length, 0);
        PageAnnounceBaseSprite.Height = Math.Max(PAGE_ANNOUNCE_BASE_HEIGHT, dataList.Length * PAGE_ANNOUNCE_BASE_ADD_SIZE);
        JumpTo(0);
    }

    public void ReleaseList()
    {
        foreach (var item in itemList) item.SceneObject.DestroyNow();
        itemList.Clear();
        PagePositionAnnounce.Release();
    }

    /// <summary>Puts an entry into the middle at once.</summary>
    public void JumpTo(int index)
    {
        ScrollView.StopMoving();
        // Move is given a difference, not a target: with rows of 100, entry 3 and the list at Y
        // 100, it gets 300 - 100 = 200.
        ScrollView.Move(new(0, index * WrapContent.ItemSize - ScrollView.Transform.LocalPosition.Y));
        WrapContent.Wrap();
        OnScroll();
        OnCenterFinishedCallback();
    }

    public IEnumerator PlayOpenAnimationAsync(bool isOpen)
    {
        PositionAnimation.Play(isOpen);
        while (PositionAnimation.IsActiveAndEnabled) yield return null;
    }

    [Callable] public void OnClickArrowUpButton() => Centre(centerIndex - 1);
    [Callable] public void OnClickArrowDownButton() => Centre(centerIndex + 1);

    public void OnInitializeItem(SceneObject row, int wrapIndex, int realIndex)
    {
        var item = row.GetComponent<BigBattleMenuAreaSelectItem>()!;
        // The list counts downwards, so realIndex 0, -1, -2 stands for entries 0, 1, 2.
        item.Setup(dataArray[-realIndex], OnActiveNewIcon);
        item.Index = -realIndex;
    }

    /// <summary>The marks of all new areas beat together.</summary>
    public Animator OnActiveNewIcon(Animator animator)
    {
        animator.Skip(NewIconBaseAnimator.Current().NormalisedTime);
        return animator;
    }

    /// <summary>A row beside the middle is brought there first.</summary>
    public void OnClickBanner(BigBattleMenuAreaSelectItem row)
    {
        if (row.Index != centerIndex) Centre(row.Index);
        else if (!row.IsRestrictionBanner) Choose(row.AreaId);
    }

    /// <summary>Nothing while another area is on its way to the middle.</summary>
    public void ChooseCentred(int areaId)
    {
        // During a movement centerIndex may already stand for another row than the area asked for;
        // then no row meets both conditions and nothing happens. A match takes the normal tap
        // path, including its restriction check.
        if (itemList.Find(row => row.Index == centerIndex && row.AreaId == areaId) is BigBattleMenuAreaSelectItem row) OnClickBanner(row);
    }

    public void OnScroll()
    {
        ArrowUpButton.SetActive(false);
        ArrowDownButton.SetActive(false);
        var centre = Transform.Position;
        foreach (var item in itemList)
        {
            // Half the screen's height is 1 in the world.
            var place = item.Transform.Position;
            var distance = item.CenterBannerDistance = MathF.Abs(centre.Y - place.Y);
            // The sine takes the distance as radians, so the curve is flat near the middle: 0.1
            // gives about 0.01, 0.5 about 0.24. The row moves left and shrinks by this amount.
            var bend = distance * MathF.Sin(distance);
            item.Transform.Position = place with { X = centre.X - bend };
            item.Transform.LocalScale = new(Math.Max(AREA_SELECT_ITEM_SCALE_MIN_VALUE, AREA_SELECT_ITEM_SCALE_MAX_VALUE - bend));
            var light = AREA_SELECT_ITEM_COLOR_MAX_VALUE - distance;
            item.SetColor(new(light, light, light));
        }
        var order = itemList.OrderBy(item => item.CenterBannerDistance).ToList();
        for (var i = 0; i < order.Count; i++)
        {
            // The nearest row gets the greatest factor: with 5 rows the factors are 4, 3, 2, 1, 0.
            order[i].CalculateAllDepth((order.Count - 1 - i) * CALCULATE_DEPTH_VALUE);
            order[i].SetCentred(i == 0);
        }
        if (order.Count == 0 || order[0].Index == centerIndex) return;
        centerIndex = order[0].Index;
        PagePositionAnnounce.SwitchPageIconState(centerIndex);
    }

    public void OnCenterFinishedCallback()
    {
        // An empty list leaves centerIndex at 0, which is not below length 0, so no area is
        // reported and both arrows stay hidden.
        if (centerIndex < dataArray.Length) OnCenterAreaAction?.Invoke(dataArray[centerIndex].big_battle_area_id);
        ArrowUpButton.SetActive(centerIndex > 0);
        ArrowDownButton.SetActive(centerIndex < dataArray.Length - 1);
    }

    private void Centre(int index)
    {
        // Finds only entries that a row holds at the moment. A step to -1 from the first entry
        // finds no row and does nothing.
        if (itemList.Find(item => item.Index == index) is BigBattleMenuAreaSelectItem row) ScrollCenterOnChild.CentreOn(row.SceneObject);
    }

    private void Choose(int areaId)
    {
        // Stored before the call, because the listener reads the area from UserData.
        UserData.SelectMasterBigBattleAreaData = BigBattleMenuAreaSelectItem.MasterOf(areaId);
        OnSelectAreaAction?.Invoke();
    }
}
