namespace ONYR.UI.Common;

/// <summary>Opens the links in a label in the system's browser.</summary>
public sealed class UILabelURLController : ComponentBase
{
    [Authored] public Label Label { get; set; } = null!;

    /// <summary>Otherwise whoever writes the text calls <see cref="Setup"/>.</summary>
    [Authored] public bool IsAutoSetup { get; set; }

    /// <summary>Makes the text touchable.</summary>
    public void Setup()
    {
        if (!GetComponent<TouchArea>().Exists()) AddComponent<TouchArea>();
    }

    public override void OnClick()
    {
        if (Press.Current?.Hit is { } hit && Label.LinkAt(hit.WorldPoint) is { Length: > 0 } address) Machine.Current.Open(address);
    }

    protected override void OnEnabled()
    {
        if (IsAutoSetup) Setup();
    }
}
