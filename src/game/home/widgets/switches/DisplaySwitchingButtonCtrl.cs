/*
 * Cycles through a list of views with a single button, showing the one whose index is ActiveNum
 * and hiding the others. Enabling it returns to FirstActiveNum, and each click goes one further
 * through OrFirst. SwitchingDisplayItem then changes the views and the button's caption.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>One button that steps through several views, and from the last to the first. At present only a gallery shows it.</summary>
public sealed partial class DisplaySwitchingButtonCtrl : ComponentBase
{
    /// <summary>The number of the last view.</summary>
    [Authored] public int SwitchingItemNum { get; set; } = 1;
    [Authored] public int FirstActiveNum { get; set; }
    [Authored] private List<SceneObject> SwitchingItemList { get; set; } = [];
    [Authored] private List<string> SwitchingItemTextList { get; set; } = [];
    [Authored] private List<string> ButtonTextSpriteNameList { get; set; } = [];
    [Authored] private Label? ButtonLabel { get; set; }
    [Authored] private Sprite? ButtonTextSprite { get; set; }

    public int ActiveNum { get; private set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action<int>? OnClickSwitchingButtonAction { get; set; }

    public void FirstSwitchingItem() => SwitchingDisplayItem(OrFirst(FirstActiveNum));

    public void SwitchingDisplayItem(int itemNumber)
    {
        ActiveNum = itemNumber;
        // A number without a view in the list hides them all.
        foreach (var (index, view) in SwitchingItemList.Index()) view.SetShown(index == itemNumber);
        SetButtonText(itemNumber);
    }

    public void SetButtonText(int itemNumber)
    {
        // Without a text for this number, the label and the sprite both keep what they had.
        if (itemNumber >= SwitchingItemTextList.Count) return;
        ButtonLabel.Write(SwitchingItemTextList[itemNumber]);
        if (ButtonTextSpriteNameList.ElementAtOrDefault(itemNumber) is { } name) ButtonTextSprite.Show(name);
    }

    [Callable]
    public void OnClickSwitchingButton()
    {
        ActiveNum = OrFirst(ActiveNum + 1);
        // ActiveNum is new here, but the old view is still showing.
        OnClickSwitchingButtonAction?.Invoke(ActiveNum);
        SwitchingDisplayItem(ActiveNum);
    }

    protected override void OnEnabled() => FirstSwitchingItem();

    /// <summary>
    /// The limit itself is still valid: with SwitchingItemNum 1 the clicks give 0, 1, 0, and 2 is
    /// never reached.
    /// </summary>
    private int OrFirst(int itemNumber) => itemNumber > SwitchingItemNum ? 0 : itemNumber;
}
