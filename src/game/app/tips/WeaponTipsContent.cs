/*
 * Fills the card by looking up the weapon under the tip's masterId and handing it to
 * StatusDisplay.
 */
namespace ONYR.UI.Utility.Load;

/// <summary>A card about a weapon.</summary>
public sealed class WeaponTipsContent : MasterTipsContent
{
    [Authored] private WeaponStatusDisplay StatusDisplay { get; set; } = null!;

    protected override void Show(TipsContentParameter parameter) => StatusDisplay.Setup(MasterData.Weapon.Get(parameter.masterId));
}
