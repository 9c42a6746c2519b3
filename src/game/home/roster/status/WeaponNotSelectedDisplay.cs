namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Stands in for a weapon's panel until one is chosen. At present only a gallery shows it.</summary>
public sealed partial class WeaponNotSelectedDisplay : ComponentBase
{
    private bool isDisplay = true;

    [Authored] private Label? NameLabel { get; set; }

    /// <summary>Those of levels and values; those about skills and abilities.</summary>
    [Authored] private List<Label> NumberLabels { get; set; } = [];
    [Authored] private List<Label> TextLabels { get; set; } = [];
    [Authored] private SceneObject? WeaponIconRoot { get; set; }

    /// <summary>The owner makes no difference.</summary>
    public void Setup(Player? ownerPlayer)
    {
        if (!isDisplay) return;
        NameLabel.Write("武具を選択してください");
        foreach (var label in NumberLabels) label.Write("0");
        foreach (var label in TextLabels) label.Write("---");
        WeaponIconRoot.IconOfItsOwn<WeaponIconExtension>();
    }

    protected override void OnDisabled() => isDisplay = true;
}
