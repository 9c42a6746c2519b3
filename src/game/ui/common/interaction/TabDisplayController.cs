namespace ONYR.UI.Common;

/// <summary>Shows one of several contents at a time.</summary>
public sealed class TabDisplayController : Component
{
    private int current;

    [Authored] public SceneObject[] DisplayList { get; set; } = [];
    [Authored] public int DefaultSelection { get; set; }

    /// <summary>A negative number stands for the default.</summary>
    public void Setup(int selection)
    {
        current = selection < 0 ? DefaultSelection : selection;
        for (var i = 0; i < DisplayList.Length; i++) DisplayList[i].SetActive(i == current);
    }

    public void SelectDisplay(int selectionIndex)
    {
        if (selectionIndex != current) SetupDisplay(selectionIndex);
    }

    public void SetupDisplay(int selectionIndex) => Setup(selectionIndex);
}
