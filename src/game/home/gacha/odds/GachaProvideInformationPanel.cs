/*
 * Builds the lines of one odds panel in either its rarity half or its detail half, and ShowHalf
 * makes the chosen one visible. The unit and weapon setups differ only in the headline they write
 * before sharing SetupDetailInformation. Lines are added to those already there, so a second setup
 * without Release in between appends to the first.
 */
using static ONYR.Data.WebAPI.Gacha.Response.GetGachaOddsListResponseData;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A heading over lines of odds: those of the rarities, or of the units or weapons of one rarity.</summary>
public sealed partial class GachaProvideInformationPanel : ComponentBase
{
    [Authored] private SceneObject RarityPanelObject { get; set; } = null!;
    [Authored] private SceneObject DetailPanelObject { get; set; } = null!;
    [Authored] private Table RarityItemRoot { get; set; } = null!;
    [Authored] private Label DetailRarityLabel { get; set; } = null!;
    [Authored] private Label DetailHeadlineLabel { get; set; } = null!;
    [Authored] private Table DetailItemRoot { get; set; } = null!;

    public void SetupRarityInformation(RarityOddsData[] odds)
    {
        ShowHalf(isRarity: true);
        foreach (var each in odds) AddLine(RarityItemRoot).SetupRarityInformation(each);
        // Comes after the loop so that the table places all the new lines.
        RarityItemRoot.LayOut();
    }

    public void SetupUnitInformation(string rarityName, List<OddsData> odds)
    {
        DetailHeadlineLabel.Text = GACHA_PROVISION_INFORMATION_HEADLINE_UNIT;
        SetupDetailInformation(rarityName, odds);
    }

    public void SetupWeaponInformation(string rarityName, List<OddsData> odds)
    {
        DetailHeadlineLabel.Text = GACHA_PROVISION_INFORMATION_HEADLINE_WEAPON;
        SetupDetailInformation(rarityName, odds);
    }

    /// <summary>
    /// Called directly, this leaves the headline as it stands; the unit and weapon setups write it
    /// first.
    /// </summary>
    public void SetupDetailInformation(string rarityName, List<OddsData> odds)
    {
        ShowHalf(isRarity: false);
        DetailRarityLabel.Text = rarityName;
        foreach (var each in odds) AddLine(DetailItemRoot).SetupDetailInformation(each);
        DetailItemRoot.LayOut();
    }

    /// <summary>
    /// One flag drives both halves, so a call can't leave both showing or both hidden.
    /// </summary>
    private void ShowHalf(bool isRarity)
    {
        RarityPanelObject.SetActive(isRarity);
        DetailPanelObject.SetActive(!isRarity);
    }

    private static GachaProvideInformationItem AddLine(Table root) =>
        GachaParts.Make<GachaProvideInformationItem>(
            GACHA_PROVIDE_INFORMATION_PATH + GACHA_PROVIDE_INFORMATION_ITEM_NAME, root.SceneObject);
}
