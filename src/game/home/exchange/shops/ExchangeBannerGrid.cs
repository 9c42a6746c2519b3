namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>
/// A column of banners of unequal heights that hangs from its own position. Its few children take turns: shop i is shown by child i
/// modulo their number.
/// </summary>
public sealed class ExchangeBannerGrid : ComponentBase
{
    /// <summary>The order in which panels and widgets give their corners.</summary>
    public enum Corner { BOTTOM_LEFT, TOP_LEFT, TOP_RIGHT, BOTTOM_RIGHT }

    /// <summary>A banner's middle, and how far it reaches above and below.</summary>
    public sealed class ItemParameter
    {
        public Vector3 anchor;
        public float top, bottom;
    }

    private ItemParameter[] itemParamArray = [];

    /// <summary>The gap between two banners.</summary>
    [Authored] private float ContentOffset { get; set; }

    /// <summary>Fills a child with the shop of that number.</summary>
    public Action<int, SceneObject>? UpdateItem { get; set; }

    /// <summary>The height of the whole column.</summary>
    public int Height { get; private set; }

    public void Setup(int contentMax, Action<int, ItemParameter> getSizeCallBack)
    {
        itemParamArray = new ItemParameter[contentMax];
        var y = 0f;
        for (var i = 0; i < contentMax; i++)
        {
            var item = itemParamArray[i] = new();
            getSizeCallBack(i, item);
            item.anchor = new(0, y - item.top, 0);
            y -= item.top + item.bottom + (i < contentMax - 1 ? ContentOffset : 0);
        }
        Height = (int)MathF.Ceiling(-y);
    }

    /// <summary>Puts the children on the first shops from the top of the view. Those that stay are filled again only on request.</summary>
    public void UpdateGrid(Panel? panel, bool isItemUpdate)
    {
        var children = SceneObject.Children;
        var viewTop = panel.Exists() ? Transform.ToLocal(panel.WorldCorners[(int)Corner.TOP_RIGHT]).Y : 0;
        for (int i = 0, placed = 0; i < itemParamArray.Length && placed < children.Count; i++)
        {
            var (item, banner) = (itemParamArray[i], children[i % children.Count]);
            if (item.anchor.Y - item.bottom > viewTop) continue;
            placed++;
            if (Maths.Same(banner.Transform.LocalPosition, item.anchor) && !isItemUpdate) continue;
            banner.Transform.LocalPosition = item.anchor;
            UpdateItem?.Invoke(i, banner);
        }
    }

    public void OnClipMove(Panel? panel) => UpdateGrid(panel, isItemUpdate: false);

    public void Release() => (itemParamArray, Height) = ([], 0);
}
