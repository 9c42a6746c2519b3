/*
 * Fills a cell of the weapon tab from its list entry and opens that weapon's detail screen. The
 * base cell calls the overrides to learn whether the weapon has been met, to draw it and to open
 * it. Picture and rarity are looked up in the master data by the entry's base weapon.
 */
using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>A weapon in the dictionary.</summary>
public sealed class DictionaryWeaponIcon() : DictionaryCell<BaseWeaponListData>(TabState.WEAPON)
{
    [Authored] private WeaponIcon WeaponIcon { get; set; } = null!;

    public override void Release() => WeaponIcon.Release();
    protected override bool IsMet(BaseWeaponListData entry) => entry.display_flag;

    /// <summary>
    /// The rarity goes back to the base cell, which has no access to the master row.
    /// </summary>
    protected override int Show(BaseWeaponListData entry)
    {
        WeaponIcon.Setup(MasterData.Weapon[entry.base_weapon_id], IconSize, UNIT_ICON_DEPTH);
        return MasterData.Weapon[entry.base_weapon_id].rarity_id;
    }

    protected override void Open(BaseWeaponListData entry) => NavigationHelper.GoToScreen<DictionaryDetailScreen>(
        new DictionaryDetailScreenParameter
        {
            detailType = DictionaryDetailType.WEAPON,
            detailTargetId = entry.base_weapon_id,
            // Unlike a unit, it comes without the loading window.
            isEnableLoading = false,
        });
}
