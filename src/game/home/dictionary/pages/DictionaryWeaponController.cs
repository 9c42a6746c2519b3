/*
 * Builds the weapon tab's pages and redraws them whenever the sort process reports a new order.
 * Setup must run first, since it connects the two.
 */
using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>The tab of weapons.</summary>
public sealed class DictionaryWeaponController() : DictionaryPages<BaseWeaponListData>(LOADER_DICTIONARY_WEAPON_ITEM_NAME)
{
    [Authored] private DictionaryWeaponSortProcess SortProcess { get; set; } = null!;

    public void Setup(List<BaseWeaponListData> weaponList)
    {
        Build(weaponList, line => line.display_flag);
        // Connected before Setup, so that a sort run there is already heard.
        SortProcess.OnSortEnd = OnSortEnd;
        SortProcess.Setup(weaponList);
    }

    /// <summary>
    /// Stays on the current page.
    /// </summary>
    public void OnSortEnd(List<BaseWeaponListData> list) => Show(list, Page);

    public override void Release()
    {
        SortProcess.Release();
        base.Release();
    }
}
