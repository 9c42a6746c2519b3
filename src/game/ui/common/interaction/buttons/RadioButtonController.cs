namespace ONYR.UI.Common;

/// <summary>Several buttons of which one is chosen: tabs, choices of settings.</summary>
public sealed partial class RadioButtonController : Component
{
    private int current;
    private bool isInit;

    /// <summary>In the order of their numbers; entries may be missing.</summary>
    [Authored] public RadioButton?[] ButtonArray { get; set; } = [];

    /// <summary>Chosen at the start, unless the screen says which.</summary>
    [Authored] public int DefaultSelection { get; set; }

    /// <summary>Raised with the number of the button that was clicked or set.</summary>
    [Authored] public Signal<int> OnChangeSelection { get; set; } = new();

    public void InitButtonSelectState(int selectionIndex) => InitButtonSelectState(selectionIndex, SetSelection);

    /// <summary>Chooses a button without a word; a number that no button has leaves none.</summary>
    public void InitButtonSelectState(int selectionIndex, Action<int> onSelect)
    {
        for (var i = 0; i < ButtonArray.Length; i++)
            if (ButtonArray[i] is RadioButton button) button.Setup(i == selectionIndex, i, onSelect);
        (current, isInit) = (selectionIndex, true);
    }

    public void SetSelection(int selectionIndex)
    {
        if (!Enabled) return;
        SetSelectionButton(selectionIndex);
        OnChangeSelection.Raise(selectionIndex);
    }

    /// <summary>Changes the buttons only.</summary>
    public void SetSelectionButton(int selectionIndex)
    {
        if (selectionIndex == current || ButtonArray.Length == 0) return;
        var (before, after) = (ButtonArray.ElementAtOrDefault(current), ButtonArray[selectionIndex]);
        if (before.Exists()) before.SwitchButtonState(false);
        if (after.Exists()) after.SwitchButtonState(true);
        current = selectionIndex;
    }

    public void SetButtonEnableState(int buttonIndex, bool isEnable)
    {
        if (ButtonArray.ElementAtOrDefault(buttonIndex) is RadioButton button) button.SetButtonEnable(isEnable);
    }

    protected override void Started()
    {
        if (!isInit) InitButtonSelectState(DefaultSelection);
    }
}
