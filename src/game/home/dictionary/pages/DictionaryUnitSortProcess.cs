using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Sorts units by rarity, by reading or with unread stories first, and filters them by type of weapon.</summary>
public sealed class DictionaryUnitSortProcess()
    : DictionarySortProcess<BaseUnitListData>(SortPopupType.UNIT_DICTIONARY_TYPE, SortKind.RARITY)
{
    protected override string NothingFoundText => UnitConst.UNIT_SORT_ERROR_TEXT;

    public void SortProcess(SortWeaponTypeFlag weaponTypeFlag, SortKind sortKind) =>
        Apply(Choice with { Types = weaponTypeFlag, Kind = sortKind, Arrangement = SortSettingData.arrangementKind });

    /// <summary>Refuses only a filter without any type. Another one may leave the list empty, unlike that of weapons.</summary>
    public void OnUpdateSortSettings(SortWeaponTypeFlag weaponTypeFlag, SortKind sortKind, ArrangementKind arrangementKind)
    {
        if (weaponTypeFlag == SortWeaponTypeFlag.INVALID)
        {
            OpenErrorWindow();
            return;
        }
        SortSettingData.arrangementKind = arrangementKind;
        SortProcess(weaponTypeFlag, sortKind);
        Save();
    }

    public override void OpenSortWindow() => NavigationHelper.GoToWindow<DictionaryUnitSortWindow>(
        new DictionaryUnitSortWindowParameter { sortSettingData = SortSettingData, onUpdateSortSettings = OnUpdateSortSettings });

    // These two have one arrangement; the window greys the buttons for it.

    public int SortSyllabaryOrder(BaseUnitListData one, BaseUnitListData other) =>
        string.CompareOrdinal(TraitsOf(one).Spell, TraitsOf(other).Spell);
    public static int SortUnread(BaseUnitListData one, BaseUnitListData other) => other.HasUnreadStory().CompareTo(one.HasUnreadStory());

    public static int DefaultSortByBaseUnitId(BaseUnitListData one, BaseUnitListData other) => one.base_unit_id - other.base_unit_id;

    protected override int SortById(BaseUnitListData one, BaseUnitListData other) => DefaultSortByBaseUnitId(one, other);
    protected override Traits TraitsOf(BaseUnitListData entry) => Traits.Of(MasterData.Unit[entry.base_unit_id]);

    protected override (Comparison<BaseUnitListData>, string)? OrderOf(SortKind kind) => kind switch
    {
        SortKind.SYLLABARY_ORDER => (SortSyllabaryOrder, SORT_NAME_SYLLABARY_ORDER),
        SortKind.UNREAD => (SortUnread, SORT_NAME_UNREAD),
        _ => null,
    };
}
