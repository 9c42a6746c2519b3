namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Stands in for a unit's panel while none is chosen. At present only a gallery shows it.</summary>
public sealed class UnitNotSelectStatusDisplay : ComponentBase
{
    public sealed class DisplayStatus
    {
        [Authored] public Label? StatusLabel { get; set; }
        [Authored] public string StatusText { get; set; } = "";
    }

    [Authored] private bool IsAutoSetting { get; set; } = true;

    /// <summary>The panel's labels, each with what it says meanwhile.</summary>
    [Authored] private List<DisplayStatus> Texts { get; set; } = [];
    [Authored] private SceneObject? UnitIconAnchor { get; set; }

    public void Setup()
    {
        foreach (var text in Texts) text.StatusLabel.Write(text.StatusText);
        if (UnitIconAnchor.IconOfItsOwn<UnitIconExtension>() is UnitIconExtension icon) icon.IsEnableClick = false;
    }

    protected override void OnEnabled()
    {
        if (IsAutoSetting) Setup();
    }
}
