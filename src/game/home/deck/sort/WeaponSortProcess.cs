/*
 * Takes a weapon list from its sort window to the sorted result. OpenWindow passes the current
 * setting and a callback; the callback tries the choice, and Conclude is told whether it was
 * applied.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public sealed partial class WeaponSortProcess : RosterSortProcess<UserWeaponData>
{
    protected override string NothingFoundText => WeaponConst.WEAPON_SORT_ERROR_TEXT;

    /// <summary>False, and nothing changes, when the check is asked for and no weapon would pass.</summary>
    public bool TrySortProcess(SortAttributeFlag attributeFlag, SortWeaponTypeFlag typeFlag, SortKind sortKind,
        ArrangementKind arrangementKind, bool isErrorCheck)
    {
        var choice = new SortChoice(typeFlag, attributeFlag, sortKind, arrangementKind);
        // Counts before Apply, so a refused choice leaves the list as it was. Without the check, a
        // filter that no weapon passes is applied too.
        if (isErrorCheck && CountPassing(choice) == 0) return false;
        Apply(choice);
        return true;
    }

    /// <summary>
    /// The window gives types first, TrySortProcess takes attributes first; keep the swap.
    /// </summary>
    public void OnUpdateSortSettings(SortWeaponTypeFlag weaponTypeFlag, SortAttributeFlag attributeFlag, SortKind sortKind,
        ArrangementKind arrangementKind) =>
        Conclude(TrySortProcess(attributeFlag, weaponTypeFlag, sortKind, arrangementKind, isErrorCheck: true));

    protected override void OpenWindow()
    {
        var parameter = new WeaponSortWindowParameterBase
        {
            battleType = BattleType,
            sortSettingData = SortSettingData,
            onUpdateSortSettings = OnUpdateSortSettings,
        };
        // The main weapon and sub weapon lists have windows of their own, and every other list
        // shares WeaponSortWindow.
        if (SortPopupType is SortPopupType.SUB_WEAPON_CHANGE_ATTACKER_TYPE or SortPopupType.SUB_WEAPON_CHANGE_SUPPORTER_TYPE)
            NavigationHelper.GoToWindow<SubWeaponChangeSortWindow>(parameter);
        else if (SortPopupType == SortPopupType.MAIN_WEAPON_CHANGE_TYPE) NavigationHelper.GoToWindow<MainWeaponChangeSortWindow>(parameter);
        else NavigationHelper.GoToWindow<WeaponSortWindow>(parameter);
    }
}
