namespace ONYR.UI.Utility.StampChat;

/// <summary>Turns the stamp window to one of its pages. At present only a gallery shows it.</summary>
public sealed class StampWindowTabButton : ComponentBase
{
    /// <summary>The stamps of this page, and those of the others.</summary>
    [Authored] private SceneObject[] OnStampObjects { get; set; } = [];
    [Authored] private SceneObject[] OffStampObjects { get; set; } = [];

    /// <summary>What the tabs show while another page is open, and while this one is.</summary>
    [Authored] private SceneObject[] OnTab { get; set; } = [];
    [Authored] private SceneObject[] OffTab { get; set; } = [];

    /// <summary>Shown with the page. No template has one at present.</summary>
    [Authored] private SceneObject? OpenButton { get; set; }

    [Callable]
    public void OnOpenButton()
    {
        foreach (var hidden in OnTab.Concat(OffStampObjects)) hidden.SetActive(false);
        foreach (var shown in OffTab.Concat(OnStampObjects)) shown.SetActive(true);
        OpenButton.SetShown(true);
    }
}
