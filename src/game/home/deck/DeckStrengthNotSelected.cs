namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>Asks for a unit and a weapon to work on, each until it is chosen. At present only a gallery shows it.</summary>
public sealed partial class DeckStrengthNotSelected : ComponentBase
{
    public sealed class DeckStrengthDisplayStatus
    {
        [Authored] public Label? NameLabel { get; set; }

        /// <summary>Those of levels and values, which stay empty meanwhile.</summary>
        [Authored] public List<Label> ValueLabels { get; set; } = [];

        internal void Ask(string text)
        {
            NameLabel.Write(text);
            foreach (var label in ValueLabels) label.Write("");
        }
    }

    private bool isUnitChosen, isWeaponChosen;

    [Authored] private DeckStrengthDisplayStatus UnitStatus { get; set; } = new();
    [Authored] private DeckStrengthDisplayStatus WeaponStatus { get; set; } = new();
    [Authored] private SceneObject? UnitIconRoot { get; set; }
    [Authored] private SceneObject? WeaponIconRoot { get; set; }

    /// <param name="owner">Makes no difference: the questions are the same for everybody.</param>
    public void Setup(Player? owner)
    {
        if (!isUnitChosen)
        {
            if (UnitIconRoot.IconOfItsOwn<UnitIconExtension>() is UnitIconExtension icon) icon.IsEnableClick = false;
            UnitStatus.Ask("ベース武将を選択してください");
        }
        if (isWeaponChosen) return;
        WeaponIconRoot.IconOfItsOwn<WeaponIconExtension>();
        WeaponStatus.Ask("ベース武具を選択してください");
    }

    /// <summary>Only the unit has to be chosen anew.</summary>
    protected override void OnDisabled() => isUnitChosen = false;
}
