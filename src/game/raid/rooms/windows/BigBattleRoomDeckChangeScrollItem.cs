namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>One deck on a page: its unit and weapon, what they come to, and the unit's skills.</summary>
public sealed class BigBattleRoomDeckChangeScrollItem : ComponentBase
{
    private const int IconSize = 112, DECK_CHANGE_WEAPON_ICON_DEPTH = 3;

    [Authored] private Sprite NumberSprite { get; set; } = null!;
    [Authored] private UnitStatusDisplay UnitStatusDisplay { get; set; } = null!;
    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    [Authored] private WeaponIcon WeaponIcon { get; set; } = null!;
    [Authored] private RarityFrame UnitFrame { get; set; } = null!;
    [Authored] private RarityFrame WeaponFrame { get; set; } = null!;
    [Authored] private Label UnitLevelLabel { get; set; } = null!;
    [Authored] private Label WeaponNameLabel { get; set; } = null!;
    [Authored] private Label WeaponLevelLabel { get; set; } = null!;
    [Authored] private StatusLabel DeckStatusLabel { get; set; } = new();

    public int DeckNumber { get; private set; }

    public void Setup(UserDeckData deckData, Player ownerData)
    {
        DeckNumber = deckData.deck_number;
        var (unit, weapon) = (ownerData.GetUnitData(deckData.main_user_unit_id)!, ownerData.GetWeaponData(deckData.main_user_weapon_id)!);
        var (deckView, unitView, weaponView) =
            (ownerData.GetClientDeckData(DeckNumber), ownerData.GetClientUnitData(unit.user_unit_id),
                ownerData.GetClientWeaponData(weapon));
        unitView.CalculateParameter(isSafe: true);
        weaponView.CalculateParameter(isSafe: true);
        deckView.CalculateParameter(isSafe: false);

        NumberSprite.SetSpriteName($"txt_set{DeckNumber}");
        UnitStatusDisplay.Setup(MasterData.Unit[unit.unit_id]);
        UnitIcon.Setup(unit, ownerData, IconSize, DECK_CHANGE_WEAPON_ICON_DEPTH);
        WeaponIcon.Setup(weapon, ownerData, IconSize, DECK_CHANGE_WEAPON_ICON_DEPTH);
        UnitFrame.Show(MasterData.Unit[unit.unit_id].rarity_id, IconSize, DECK_CHANGE_WEAPON_ICON_DEPTH);
        WeaponFrame.Show(MasterData.Weapon[weapon.weapon_id].rarity_id, IconSize, DECK_CHANGE_WEAPON_ICON_DEPTH);
        (UnitLevelLabel.Text, WeaponLevelLabel.Text) = ($"Lv.{unitView.Level}", $"Lv.{weaponView.Level}");
        WeaponNameLabel.Text = MasterData.Weapon[weapon.weapon_id].name;
        DeckStatusLabel.SetStatus(deckView.DeckStatusWithoutAbility);
    }

    protected override void OnDisabled()
    {
        UnitIcon.Release();
        WeaponIcon.Release();
    }
}
