using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Sorts weapons by rarity, attribute or when they were first met, and filters them by type and attribute.</summary>
public sealed class DictionaryWeaponSortProcess()
    : DictionarySortProcess<BaseWeaponListData>(SortPopupType.WEAPON_DICTIONARY_TYPE, SortKind.NEW)
{
    protected override string NothingFoundText => WeaponConst.WEAPON_SORT_ERROR_TEXT;

    /// <summary>False, and nothing changes, when the check is asked for and no weapon would be left.</summary>
    public bool TrySortProcess(SortAttributeFlag attributeFlag, SortWeaponTypeFlag weaponTypeFlag, SortKind sortKind,
        bool isErrorCheck, ArrangementKind? arrangementKind = null)
    {
        var choice = new SortChoice(weaponTypeFlag, attributeFlag, sortKind, arrangementKind ?? Choice.Arrangement);
        if (isErrorCheck && !LeavesAny(choice)) return false;
        Apply(choice);
        return true;
    }

    public void OnUpdateSortSettings(SortWeaponTypeFlag weaponTypeFlag, SortAttributeFlag attributeFlag, SortKind sortKind,
        ArrangementKind arrangementKind)
    {
        if (TrySortProcess(attributeFlag, weaponTypeFlag, sortKind, isErrorCheck: true, arrangementKind)) Save();
        else OpenErrorWindow();
    }

    public override void OpenSortWindow() => NavigationHelper.GoToWindow<DictionaryWeaponSortWindow>(
        new DictionaryWeaponSortWindowParameter { sortSettingData = SortSettingData, onUpdateSortSettings = OnUpdateSortSettings });

    /// <summary>Fire leads the descending arrangement, as in the player's own lists.</summary>
    public int SortAttribute(BaseWeaponListData one, BaseWeaponListData other) =>
        Direction * Nullable.Compare(TraitsOf(other).Attribute, TraitsOf(one).Attribute);

    /// <summary>What the player hasn't met comes last: it has no time, which only the ascending arrangement would put first.</summary>
    public int SortNew(BaseWeaponListData one, BaseWeaponListData other) =>
        Direction > 0 ? SortNewAscFilter(one, other) : Direction * SortNewAscProcess(one, other);

    public static int SortNewAscFilter(BaseWeaponListData one, BaseWeaponListData other) =>
        one.display_flag != other.display_flag ? other.display_flag.CompareTo(one.display_flag) : SortNewAscProcess(one, other);

    public static int SortNewAscProcess(BaseWeaponListData one, BaseWeaponListData other) =>
        string.CompareOrdinal(one.register_time ?? "", other.register_time ?? "");

    public static int DefaultSortByBaseWeaponId(BaseWeaponListData one, BaseWeaponListData other) =>
        one.base_weapon_id - other.base_weapon_id;

    protected override int SortById(BaseWeaponListData one, BaseWeaponListData other) => DefaultSortByBaseWeaponId(one, other);
    protected override Traits TraitsOf(BaseWeaponListData entry) => Traits.Of(MasterData.Weapon[entry.base_weapon_id]);

    protected override (Comparison<BaseWeaponListData>, string)? OrderOf(SortKind kind) => kind switch
    {
        SortKind.ATTRIBUTE => (SortAttribute, SORT_NAME_ATTRIBUTE),
        SortKind.NEW => (SortNew, SORT_NAME_NEW),
        _ => null,
    };
}
