/*
 * Shows one choice of a group as chosen or free, and reports a click with the number it was given.
 * Setup stores the number and the callback, then sets the state; RadioButtonController does this
 * for its buttons and later switches only the two that change. A click alters nothing here: it
 * only calls back, and the look follows when the owner calls SwitchButtonState. Until Setup has
 * run, a click has no callback to reach.
 */
namespace ONYR.UI.Common;

/// <summary>One of several choices. While it is the chosen one it can't be clicked.</summary>
public sealed class RadioButton : ComponentBase
{
    /// <summary>The names of a sprite in its three states. Empty ones change nothing.</summary>
    public sealed class SpriteNameData
    {
        [Authored] public string OnName { get; set; } = "";
        [Authored] public string OffName { get; set; } = "";
        [Authored] public string GrayOutName { get; set; } = "";

        public string GetSpriteName(bool isActive) => isActive ? OnName : OffName;
    }

    private int buttonNumber;
    private bool isSelected;
    private Action<int>? onClickButton;

    [Authored] public Button SelfButton { get; set; } = null!;
    [Authored] public ButtonInteractAnimation? InteractAnimation { get; set; }
    [Authored] public Sprite? ButtonBaseSprite { get; set; }
    [Authored] public Sprite? ButtonTextSprite { get; set; }
    [Authored] public SpriteNameData ButtonBaseName { get; set; } = new();
    [Authored] public SpriteNameData ButtonTextName { get; set; } = new();

    /// <summary>A caption that is text, and its colours.</summary>
    [Authored] public Label? Caption { get; set; }
    [Authored] public Colour OnCaption { get; set; } = Palette.Ink;
    [Authored] public Colour OffCaption { get; set; } = Palette.Paper;

    public void Setup(bool isActive, int buttonNumber, Action<int>? onClickButton)
    {
        (this.buttonNumber, this.onClickButton) = (buttonNumber, onClickButton);
        SwitchButtonState(isActive);
    }

    /// <summary>
    /// Sets the state, the look and the clickability together, so it also replaces a grey-out made
    /// by SetButtonEnable.
    /// </summary>
    public void SwitchButtonState(bool isActive)
    {
        // Kept so that SetButtonEnable can later tell which look to bring back.
        isSelected = isActive;
        SetButtonSprite(isActive);
        SetClickable(!isActive);
    }

    /// <summary>
    /// Changes the look alone; what is chosen and whether it can be clicked stay as they are.
    /// </summary>
    public void SetButtonSprite(bool isEnable)
    {
        SetButtonSprite(ButtonBaseName.GetSpriteName(isEnable), ButtonTextName.GetSpriteName(isEnable));
        if (Caption.Exists()) Caption.Colour = isEnable ? OnCaption : OffCaption;
    }

    public void SetButtonSprite(string baseSpriteName, string textSpriteName)
    {
        if (ButtonBaseSprite.Exists() && baseSpriteName.Length > 0) ButtonBaseSprite.SpriteName = baseSpriteName;
        if (ButtonTextSprite.Exists() && textSpriteName.Length > 0) ButtonTextSprite.SetSpriteName(textSpriteName);
    }

    /// <summary>Greys it out, or gives it back the look of its state. What is chosen stays.</summary>
    public void SetButtonEnable(bool isEnable)
    {
        if (isEnable) SetButtonSprite(isSelected);
        else
        {
            // With an empty grey name the sprite keeps its present look, and only the caption and
            // the clickability show the change.
            SetButtonSprite(ButtonBaseName.GrayOutName, ButtonTextName.GrayOutName);
            if (Caption.Exists()) Caption.Colour = Palette.SoftInk;
        }
        // Enabling the chosen button must not make it clickable: with isEnable and isSelected both
        // true this gives false.
        SetClickable(isEnable && !isSelected);
    }

    private void SetClickable(bool isOn)
    {
        SelfButton.Enabled = isOn;
        if (InteractAnimation.Exists()) InteractAnimation.Enabled = isOn;
    }

    [Callable] public void OnClickButton() => onClickButton?.Invoke(buttonNumber);
}
