/*
 * Holds the sprites, caption and touch area of one tab, and turns a press into a call of
 * OnClickAction with the tab's ItemNumber. A press does nothing until both have been set. A null
 * or empty caption hides its widget.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>One tab of a <see cref="DisplaySwitchingCtr"/>. At present only a gallery shows it.</summary>
public sealed class DisplaySwitchingItem : ComponentBase
{
    [Authored] public Sprite ButtonSprite { get; set; } = null!;
    [Authored] private Sprite? TextSprite { get; set; }
    [Authored] private Label? TextLabel { get; set; }
    [Authored] private TouchArea? ButtonCollider { get; set; }

    public int ItemNumber { get; set; } = -1;
    public Action<int>? OnClickAction { get; set; }

    public void SetColliderSize()
    {
        // A touch area that isn't assigned is looked up once and kept. Without one the call
        // changes nothing.
        if (!ButtonCollider.Exists()) ButtonCollider = GetComponent<TouchArea>();
        if (ButtonCollider.Exists()) ButtonCollider.Size = new(ButtonSprite.Width, ButtonSprite.Height);
    }

    public void SetItemTextSprite(string? spriteName)
    {
        if (!string.IsNullOrEmpty(spriteName)) TextSprite.Show(spriteName);
        else TextSprite.SetShown(false);
    }

    public void SetItemTextLabel(string? labelText)
    {
        if (!string.IsNullOrEmpty(labelText)) TextLabel.Write(labelText);
        else TextLabel.SetShown(false);
    }

    [Callable]
    public void OnClickButton()
    {
        if (ItemNumber != -1) OnClickAction?.Invoke(ItemNumber);
    }
}
