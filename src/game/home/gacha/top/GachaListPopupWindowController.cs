/*
 * Fills the scroll view with one GachaListItem per banner, from the top down. Setup computes each
 * position from the heights of those before, and Release empties the list and the parent for the
 * next opening.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Stacks the banners, which come in three heights.</summary>
public sealed class GachaListPopupWindowController : ComponentBase
{
    public const int ITEM_SPACE = 20;

    private readonly List<GachaListItem> itemArray = [];

    [Authored] private SceneObject ItemParent { get; set; } = null!;
    [Authored] private ScrollView ScrollView { get; set; } = null!;

    public void Setup(GachaListPopupWindowParameter parameter)
    {
        // The parent stands in the middle of a first banner of normal height.
        var top = GachaListItem.BASE_HEIGHT_NORMAL / 2;
        foreach (var banner in parameter.appealArray)
        {
            var item = ObjectLoader.Instantiate<GachaListItem>(
                GachaTopListConst.LOADER_NAME, GachaTopListConst.RESOURCE_GAHCA_LIST_ITEM_NAME, ItemParent)!;
            item.OnClickBannerAction = parameter.onClosePopup;
            item.Setup(banner);
            // An item is placed by its middle. With top at 137, a normal banner stands at 0 and
            // moves top to -157, and a small one after it stands at -244.
            item.Transform.SetLocalY(top - item.Height / 2);
            top -= item.Height + ITEM_SPACE;
            itemArray.Add(item);
        }

        // Done last, when the content has its full height.
        ScrollView.ResetPosition();
    }

    [Callable] public void OnClickCloseButton() => NavigationHelper.CloseWindow<GachaListPopupWindow>();

    public void Release()
    {
        itemArray.ForEach(item => item.Release());
        itemArray.Clear();
        ItemParent.DestroyChildren();
    }
}
