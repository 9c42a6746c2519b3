/*
 * Shows one view out of several and marks its tab. Setup releases the earlier buttons, takes or
 * makes one for each view, puts them in the grid and selects FirstActiveElement. Each button's
 * click action is SwitchingObject, which switches views, frames and captions and then tells
 * SwitchingItem. With IsAutoSetup this is built on enabling and released on disabling, and the
 * choice outlives that.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A row of tabs, one for each view. At present only a gallery shows it.</summary>
public sealed partial class DisplaySwitchingCtr : ComponentBase
{
    /// <summary>
    /// Indexes into the frame name lists, used when IsFlip is set.
    /// </summary>
    private const int EDGE_BUTTON = 0, MIDDLE_BUTTON = 1;

    private readonly List<DisplaySwitchingItem> buttons = [];

    [Authored] public List<SceneObject?> SwitchingItemList { get; set; } = [];

    /// <summary>Buttons that stand in the template already. Without any they are made from the item template.</summary>
    [Authored] public DisplaySwitchingItem[] PreserveSwitchItems { get; set; } = [];
    [Authored] public SceneObject? SwitchingItemTemplate { get; set; }
    [Authored] public Grid ItemGrid { get; set; } = null!;
    [Authored] private List<string> OffTextSpriteNameList { get; set; } = [];
    [Authored] private List<string> OnTextSpriteNameList { get; set; } = [];
    [Authored] private List<string> ButtonTextList { get; set; } = [];
    [Authored]
    private List<string> OffSpriteNameList { get; set; } =
        ["btnbase_off_kyoka_left", "btnbase_off_kyoka_center", "btnbase_off_kyoka_right"];
    [Authored]
    private List<string> OnSpriteNameList { get; set; } =
        ["btnbase_on_kyoka_left", "btnbase_on_kyoka_center", "btnbase_on_kyoka_right"];
    [Authored] private int ButtonWidth { get; set; } = 200;
    [Authored] private int ButtonHeight { get; set; } = 66;

    /// <summary>The last button is the first one's mirror image.</summary>
    [Authored] public bool IsFlip { get; set; }
    [Authored] public bool IsAutoSetup { get; set; } = true;

    /// <summary>Follows every choice, so that the next set-up begins where the player left.</summary>
    [Authored] public int FirstActiveElement { get; set; }

    /// <summary>Nobody reads this or sets the next at present.</summary>
    public int ActiveItemNumber { get; set; }
    public Action<int>? SwitchingItem { get; set; }

    public void Setup()
    {
        // Setup may run again, and the buttons of the last run must not stay beside the new ones.
        Release();
        // Stops without buttons if there is no template; the views can still be switched below.
        for (var i = 0; i < SwitchingItemList.Count && TakeButton(i) is DisplaySwitchingItem button; i++)
        {
            (button.OnClickAction, button.ItemNumber) = (SwitchingObject, i);
            button.SetItemTextLabel(ButtonTextList.ElementAtOrDefault(i));
            // Buttons from the template are moved into the grid as well, so that the layout below
            // covers both kinds.
            button.SceneObject.SetParent(ItemGrid.SceneObject, keepWorld: false);
            buttons.Add(button);
        }
        ItemGrid.LayOut();
        // Comes last because it needs the filled button list. It also calls SwitchingItem, so a
        // listener hears of the first choice without a click.
        SwitchingObject(FirstActiveElement);
    }

    public void Release()
    {
        // Preserved buttons are used again by the next Setup, so they are merely dropped from the
        // list. Made ones are destroyed, unless they are gone already.
        if (PreserveSwitchItems.Length == 0)
            foreach (var button in buttons.Where(button => button.Exists()))
            {
                button.IsActive = false;
                button.SceneObject.Destroy();
            }
        buttons.Clear();
    }

    public void SwitchingObject(int itemNumber)
    {
        FirstActiveElement = ActiveItemNumber = itemNumber;
        // Goes by the views, not the buttons, as there may be fewer buttons. A number outside the
        // list turns everything off.
        for (var i = 0; i < SwitchingItemList.Count; i++)
        {
            Show(i, i == itemNumber);
            var captions = i == itemNumber ? OnTextSpriteNameList : OffTextSpriteNameList;
            if (i < buttons.Count) buttons[i].SetItemTextSprite(captions.ElementAtOrDefault(i));
        }
        SwitchingItem?.Invoke(itemNumber);
    }

    public string GetOnSprite(int itemNumber) => FrameOf(OnSpriteNameList, itemNumber);
    public string GetOffSprite(int itemNumber) => FrameOf(OffSpriteNameList, itemNumber);

    protected override void OnEnabled()
    {
        if (IsAutoSetup && ItemGrid.Exists()) Setup();
    }

    protected override void OnDisabled()
    {
        if (IsAutoSetup) Release();
    }

    /// <summary>
    /// With IsFlip and four views, items 0 and 3 take the first name, and 1 and 2 the second.
    /// Otherwise the item is itself the index, and one past the end of the names gives an empty
    /// string.
    /// </summary>
    private string FrameOf(List<string> names, int item) =>
        names.ElementAtOrDefault(!IsFlip ? item : item == 0 || item == SwitchingItemList.Count - 1 ? EDGE_BUTTON : MIDDLE_BUTTON) ?? "";

    private void Show(int item, bool isOn)
    {
        SwitchingItemList[item].SetShown(isOn);
        if (item >= buttons.Count) return;
        var frame = buttons[item].ButtonSprite;
        frame.SpriteName = isOn ? GetOnSprite(item) : GetOffSprite(item);
        // The height follows the new frame's own picture, while the width stays.
        if (frame.Source is not null) frame.Height = (int)frame.NaturalSize.Y;
    }

    private DisplaySwitchingItem? TakeButton(int item)
    {
        // Preserved buttons take precedence over the template, and there must be at least one for
        // each view, or Setup throws.
        if (PreserveSwitchItems.Length > 0)
            return item < PreserveSwitchItems.Length ? PreserveSwitchItems[item]
                : throw new InvalidOperationException("静的アイテムの数が足りていません。レイアウトを確認してください。");
        if (!SwitchingItemTemplate.Exists()) return null;
        var button = Util.Instantiate<DisplaySwitchingItem>(SwitchingItemTemplate, ItemGrid.SceneObject);
        button.ButtonSprite.SetSize(new(ButtonWidth, ButtonHeight));
        button.SetColliderSize();
        // The last button shares the first one's frame, so it is mirrored to close the row.
        // Preserved buttons don't get here and keep their own mirroring.
        if (IsFlip) button.ButtonSprite.Mirroring = item == SwitchingItemList.Count - 1 ? Mirroring.Horizontal : Mirroring.None;
        return button;
    }
}
