namespace ONYR.UI.Common.Interaction;

/// <summary>
/// Sets up a list: a short one has an object for each entry, in a grid; a long one is made of few objects that are filled anew while it
/// scrolls.
/// </summary>
public sealed partial class ScrollViewController : ComponentBase
{
    public enum SetupType { GRID = 0, WRAP_CONTENT = 1 }
    public enum ScrollDirection { HORIZONTAL = 0, VERTICAL = 1 }

    public const int MAX_ITEM_NUM = 9;

    /// <summary>From so many entries on a list counts as long, and is made of so many objects.</summary>
    [Authored] public int MaxItemNum { get; set; } = MAX_ITEM_NUM;
    [Authored] public Grid ItemGrid { get; set; } = null!;
    [Authored] public RecyclingList ItemWrapContent { get; set; } = null!;
    [Authored] public WrapContentScrollbarController? WrapContentScrollBar { get; set; }
    [Authored] public ScrollView ItemScrollView { get; set; } = null!;
    [Authored("scrollDirection")] public ScrollDirection Direction { get; set; }

    public SetupType ScrollSetupType { get; private set; }
    public int DataNum { get; set; }

    /// <param name="dataNum">How many entries there are.</param>
    /// <param name="onCreateItem">Makes so many objects below the parent.</param>
    /// <param name="onInitializeItem">
    /// Fills an object: its number among the objects, and its place in the list: 0, -1, -2 … downwards, 0, 1, 2 … to the right.
    /// </param>
    public void Setup(int dataNum, Action<int, SceneObject>? onCreateItem, Action<SceneObject, int, int>? onInitializeItem)
    {
        DataNum = dataNum;
        ScrollSetupType = dataNum < MaxItemNum ? SetupType.GRID : SetupType.WRAP_CONTENT;
        ItemGrid.Enabled = ScrollSetupType == SetupType.GRID;
        ItemWrapContent.Enabled = ScrollSetupType == SetupType.WRAP_CONTENT;
        if (ItemScrollView.Movement != ScrollMovement.Both)
            Direction = ItemScrollView.Movement == ScrollMovement.Vertical ? ScrollDirection.VERTICAL : ScrollDirection.HORIZONTAL;
        if (ScrollSetupType == SetupType.GRID)
        {
            onCreateItem?.Invoke(dataNum, ItemGrid.SceneObject);
            var items = ItemGrid.SceneObject.GetChildrenOnly();
            for (var i = 0; i < items.Count; i++) onInitializeItem?.Invoke(items[i], 0, Direction == ScrollDirection.VERTICAL ? -i : i);
        }
        else
        {
            onCreateItem?.Invoke(MaxItemNum, ItemWrapContent.SceneObject);
            ItemWrapContent.Fill = onInitializeItem;
        }
        ResetPosition();
    }

    /// <summary>Back to the start of the list.</summary>
    public void ResetPosition()
    {
        if (ScrollSetupType == SetupType.GRID) ResetPositionGrid();
        else ResetPositionWrapContent();
    }

    public void ResetPositionGrid()
    {
        ItemGrid.LayOut();
        ItemScrollView.ResetPosition();
    }

    public void ResetPositionWrapContent()
    {
        if (WrapContentScrollBar.Exists()) WrapContentScrollBar.Setup(DataNum);
        if (Direction == ScrollDirection.VERTICAL) ItemWrapContent.SetVerticalIndex(DataNum);
        // Sideways the last place is asked for, not how many there are.
        else ItemWrapContent.SetHorizontalIndex(DataNum - 1);
        ItemScrollView.ResetPosition();
        ItemWrapContent.SortByMovement();
    }
}
