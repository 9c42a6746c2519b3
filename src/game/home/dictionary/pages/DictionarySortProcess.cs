using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Gives a tab of the dictionary its order and filter: as stored at first, then as the player chooses. Ties go by id.</summary>
public abstract class DictionarySortProcess<TEntry>(SortPopupType sortPopupType, SortKind usualKind) : ComponentBase
{
    private List<TEntry> entries = [];

    [Authored] private Label? SortNameLabel { get; set; }

    public Action<List<TEntry>>? OnSortEnd { get; set; }

    protected UserSortSettingData SortSettingData { get; private set; } = new();
    protected SortChoice Choice { get; private set; }
    protected abstract string NothingFoundText { get; }

    /// <summary>1 for ascending, -1 for descending.</summary>
    protected int Direction => Choice.Arrangement switch { ArrangementKind.ASCENDING_ORDER => 1, ArrangementKind.DESCENDING_ORDER => -1, _ => 0 };

    public void Setup(List<TEntry> entries)
    {
        var usual = SortSettingController.Unfiltered(usualKind, ArrangementKind.ASCENDING_ORDER);
        (this.entries, SortSettingData) = ([.. entries], SortSettingController.GetSortSettingData(sortPopupType, usual));
        Apply(SortSettingController.ChoiceOf(SortSettingData));
    }

    public void Release() => (entries, OnSortEnd) = ([], null);

    [Callable]
    public void OnClickSortButton()
    {
        if (!NavigationHelper.IsExistTransitionObject()) OpenSortWindow();
    }

    public abstract void OpenSortWindow();
    public void OpenErrorWindow() => StartRoutine(SortWindowBase.AskAgain(NothingFoundText, OpenSortWindow));
    public int SortRarity(TEntry one, TEntry other) => Direction * TraitsOf(one).Rarity.CompareTo(TraitsOf(other).Rarity);

    protected abstract int IdOf(TEntry entry);
    protected abstract Traits TraitsOf(TEntry entry);

    /// <summary>None for a kind that the tab doesn't offer: it then sorts by rarity.</summary>
    protected abstract (Comparison<TEntry> Comparison, string Name)? OrderOf(SortKind kind);

    protected bool LeavesAny(SortChoice choice) => entries.Exists(entry => choice.Passes(TraitsOf(entry)));
    protected void Save() => SortSettingController.SaveSortSettingData(sortPopupType, SortSettingData);

    protected void Apply(SortChoice choice)
    {
        Choice = OrderOf(choice.Kind) is null ? choice with { Kind = SortKind.RARITY } : choice;
        var (comparison, name) = OrderOf(Choice.Kind) ?? (SortRarity, SORT_NAME_RARITY);
        SortSettingController.Write(SortSettingData, Choice);
        SortNameLabel.Show(name);
        OnSortEnd?.Invoke([.. entries.Where(entry => Choice.Passes(TraitsOf(entry))).Order(Comparer<TEntry>.Create(comparison)).ThenBy(IdOf)]);
    }
}

public sealed class DictionaryUnitSortProcess() : DictionarySortProcess<BaseUnitListData>(SortPopupType.UNIT_DICTIONARY_TYPE, SortKind.RARITY)
{
    protected override string NothingFoundText => "該当する武将がいません\n\nソート条件を選び直してください";

    public void SortProcess(SortWeaponTypeFlag weaponTypeFlag, SortKind sortKind) =>
        Apply(Choice with { Types = weaponTypeFlag, Kind = sortKind, Arrangement = SortSettingData.arrangementKind });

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

    public int SortSyllabaryOrder(BaseUnitListData one, BaseUnitListData other) => string.CompareOrdinal(TraitsOf(one).Spell, TraitsOf(other).Spell);
    public static int SortUnread(BaseUnitListData one, BaseUnitListData other) => other.HasUnreadStory().CompareTo(one.HasUnreadStory());

    protected override int IdOf(BaseUnitListData entry) => entry.base_unit_id;
    protected override Traits TraitsOf(BaseUnitListData entry) => Traits.Of(MasterData.Unit[entry.base_unit_id]);

    protected override (Comparison<BaseUnitListData>, string)? OrderOf(SortKind kind) => kind switch
    {
        SortKind.SYLLABARY_ORDER => (SortSyllabaryOrder, SORT_NAME_SYLLABARY_ORDER),
        SortKind.UNREAD => (SortUnread, SORT_NAME_UNREAD),
        _ => null,
    };
}

public sealed class DictionaryWeaponSortProcess() : DictionarySortProcess<BaseWeaponListData>(SortPopupType.WEAPON_DICTIONARY_TYPE, SortKind.NEW)
{
    protected override string NothingFoundText => "該当する武器がありません\n\nソート条件を選び直してください";

    /// <summary>False, and nothing changes, when the check is asked for and no weapon would be left.</summary>
    public bool TrySortProcess(SortAttributeFlag attributeFlag, SortWeaponTypeFlag weaponTypeFlag, SortKind sortKind,
        ArrangementKind arrangementKind, bool isErrorCheck)
    {
        var choice = new SortChoice(weaponTypeFlag, attributeFlag, sortKind, arrangementKind);
        if (isErrorCheck && !LeavesAny(choice)) return false;
        Apply(choice);
        return true;
    }

    public void OnUpdateSortSettings(SortWeaponTypeFlag weaponTypeFlag, SortAttributeFlag attributeFlag, SortKind sortKind,
        ArrangementKind arrangementKind)
    {
        if (TrySortProcess(attributeFlag, weaponTypeFlag, sortKind, arrangementKind, isErrorCheck: true)) Save();
        else OpenErrorWindow();
    }

    public override void OpenSortWindow() => NavigationHelper.GoToWindow<DictionaryWeaponSortWindow>(
        new DictionaryWeaponSortWindowParameter { sortSettingData = SortSettingData, onUpdateSortSettings = OnUpdateSortSettings });

    /// <summary>Fire leads the descending arrangement, as in the player's own lists.</summary>
    public int SortAttribute(BaseWeaponListData one, BaseWeaponListData other) =>
        Direction * Nullable.Compare(TraitsOf(other).Attribute, TraitsOf(one).Attribute);

    /// <summary>What the player hasn't met comes last in both arrangements.</summary>
    public int SortNew(BaseWeaponListData one, BaseWeaponListData other) =>
        Direction > 0 && one.display_flag != other.display_flag ? other.display_flag.CompareTo(one.display_flag)
            : Direction * string.CompareOrdinal(one.register_time ?? "", other.register_time ?? "");

    protected override int IdOf(BaseWeaponListData entry) => entry.base_weapon_id;
    protected override Traits TraitsOf(BaseWeaponListData entry) => Traits.Of(MasterData.Weapon[entry.base_weapon_id]);

    protected override (Comparison<BaseWeaponListData>, string)? OrderOf(SortKind kind) => kind switch
    {
        SortKind.ATTRIBUTE => (SortAttribute, SORT_NAME_ATTRIBUTE),
        SortKind.NEW => (SortNew, SORT_NAME_NEW),
        _ => null,
    };
}
