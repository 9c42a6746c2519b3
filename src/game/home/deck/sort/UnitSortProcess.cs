/*
 * Takes a unit list from its sort window to the sorted result. OpenWindow hands the window the
 * current setting and OnUpdateSortSettings as callback, which applies an accepted choice and then
 * calls Conclude either way.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public sealed partial class UnitSortProcess : RosterSortProcess<UserUnitData>
{
    protected override string NothingFoundText => UnitConst.UNIT_SORT_ERROR_TEXT;

    /// <summary>
    /// The unit window reports no attributes, so those already in the setting are carried over.
    /// </summary>
    public void SortProcess(SortWeaponTypeFlag typeFlag, SortKind kind, ArrangementKind arrangementKind) =>
        Apply(new(typeFlag, SortSettingController.GetAttributeFlag(SortSettingData), kind, arrangementKind));

    /// <summary>Refuses only a filter without any type. Another one may leave the list empty, unlike that of weapons.</summary>
    public void OnUpdateSortSettings(SortWeaponTypeFlag typeFlag, SortKind kind, ArrangementKind arrangementKind)
    {
        // Apply must be skipped on refusal, while Conclude still has to learn of it.
        if (typeFlag != SortWeaponTypeFlag.INVALID) SortProcess(typeFlag, kind, arrangementKind);
        Conclude(typeFlag != SortWeaponTypeFlag.INVALID);
    }

    protected override void OpenWindow()
    {
        var parameter = new UnitSortWindowParameterBase
        {
            battleType = BattleType,
            sortSettingData = SortSettingData,
            onUpdateSortSettings = OnUpdateSortSettings,
        };
        // Both sub unit lists share one window; battleType tells it which part to show.
        if (SortPopupType is SortPopupType.SUB_UNIT_CHANGE_ATTACKER_TYPE or SortPopupType.SUB_UNIT_CHANGE_SUPPORTER_TYPE)
            NavigationHelper.GoToWindow<SubUnitChangeSortWindow>(parameter);
        else NavigationHelper.GoToWindow<UnitSortWindow>(parameter);
    }
}
