/*
 * Fills one line in one of two forms, a rarity with its rate, or a unit or weapon with icon, name
 * and rate, and switches on the panel for that form. The detail form goes through
 * SetupUnitInformation or SetupWeaponInformation, which look up the row and meet again in Show. An
 * id without a row leaves the texts as they were.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>One line of the odds.</summary>
public sealed class GachaProvideInformationItem : ComponentBase
{
    [Authored] private SceneObject RarityPanelObject { get; set; } = null!;
    [Authored] private SceneObject DetailPanelObject { get; set; } = null!;
    [Authored] private Label RarityLabel { get; set; } = null!;
    [Authored] private Label RarityRateLabel { get; set; } = null!;
    [Authored] private Sprite UnitWeaponTypeIconSprite { get; set; } = null!;
    [Authored] private Sprite WeaponTypeIconSprite { get; set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label DetailRateLabel { get; set; } = null!;

    public void SetupRarityInformation(GetGachaOddsListResponseData.RarityOddsData odds)
    {
        // Returns before touching either panel, so a rarity missing from the master data changes
        // nothing.
        if (MasterData.Rarity.GetSpecifiedMaster(odds.rarity) is not { } row) return;
        RarityPanelObject.SetActive(true);
        DetailPanelObject.SetActive(false);
        RarityLabel.Text = string.Format(GachaConst.PROVIDE_INFORMATION_RARITY_TEXT_FORMAT, row.rarity_id);
        RarityRateLabel.Text = Percent(odds.rate);
    }

    public void SetupDetailInformation(GetGachaOddsListResponseData.OddsData odds)
    {
        RarityPanelObject.SetActive(false);
        DetailPanelObject.SetActive(true);
        // A unit_id of 0 marks the entry as a weapon, and the weapon id is read only then.
        if (odds.unit_id != 0) SetupUnitInformation(odds.unit_id, odds.rate);
        else SetupWeaponInformation(odds.weapon_id, odds.rate);
    }

    public void SetupUnitInformation(int unitId, double rate)
    {
        if (GachaParts.UnitOf(unitId) is { } unit)
            Show(UnitWeaponTypeIconSprite, ImageResourceSetting.Unit.GetUnitWeaponTypeIconSpriteName(unit.weapon_type_id), unit.name, rate);
    }

    public void SetupWeaponInformation(int weaponId, double rate)
    {
        if (GachaParts.WeaponOf(weaponId) is { } weapon) Show(WeaponTypeIconSprite, GachaParts.TypeIconOf(weapon), weapon.name, rate);
    }

    /// <summary>
    /// The caller passes one of the two icon sprites. Comparing it with both shows that one and
    /// hides the other, so a line that is set up again keeps no icon from before.
    /// </summary>
    private void Show(Sprite icon, string spriteName, string name, double rate)
    {
        UnitWeaponTypeIconSprite.SceneObject.SetActive(icon == UnitWeaponTypeIconSprite);
        WeaponTypeIconSprite.SceneObject.SetActive(icon == WeaponTypeIconSprite);
        (icon.SpriteName, NameLabel.Text, DetailRateLabel.Text) = (spriteName, name, Percent(rate));
    }

    /// <summary>Fifteen digits are few enough to hide a sum's rounding errors.</summary>
    private static string Percent(double rate) => rate.ToString("G15") + "%";
}
