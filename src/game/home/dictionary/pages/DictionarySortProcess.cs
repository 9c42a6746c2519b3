using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Gives a tab of the dictionary its order and filter: as stored at first, then as the player chooses. Ties go by id.</summary>
public abstract class DictionarySortProcess<TEntry>(SortPopupType sortPopupType, SortKind usualKind) : ComponentBase
{
    private List<TEntry> entries = [];
    private Comparison<TEntry> comparison = null!;

    [Authored] private Label? SortNameLabel { get; set; }

    public Action<List<TEntry>>? OnSortEnd { get; set; }

    protected UserSortSettingData SortSettingData { get; private set; } = new();
    protected SortChoice Choice { get; private set; }
    protected abstract string NothingFoundText { get; }

    /// <summary>1 for ascending, -1 for descending.</summary>
    protected int Direction =>
        Choice.Arrangement switch { ArrangementKind.ASCENDING_ORDER => 1, ArrangementKind.DESCENDING_ORDER => -1, _ => 0 };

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

    /// <summary>The whole order: what passes the filter comes first, then the chosen comparison decides, then the id.</summary>
    public int SortFilter(TEntry one, TEntry other) =>
        Passes(one) != Passes(other) ? Passes(other).CompareTo(Passes(one))
        : comparison(one, other) is not 0 and var order ? order : SortById(one, other);

    protected abstract int SortById(TEntry one, TEntry other);
    protected abstract Traits TraitsOf(TEntry entry);

    /// <summary>None for a kind that the tab doesn't offer: it then sorts by rarity.</summary>
    protected abstract (Comparison<TEntry> Comparison, string Name)? OrderOf(SortKind kind);

    protected bool LeavesAny(SortChoice choice) => entries.Exists(entry => choice.Passes(TraitsOf(entry)));
    protected void Save() => SortSettingController.SaveSortSettingData(sortPopupType, SortSettingData);

    protected void Apply(SortChoice choice)
    {
        Choice = OrderOf(choice.Kind) is null ? choice with { Kind = SortKind.RARITY } : choice;
        (comparison, var name) = OrderOf(Choice.Kind) ?? (SortRarity, SORT_NAME_RARITY);
        SortSettingController.Write(SortSettingData, Choice);
        SortNameLabel.Write(name);
        entries.Sort(SortFilter);
        OnSortEnd?.Invoke([.. entries.TakeWhile(Passes)]);
    }

    private bool Passes(TEntry entry) => Choice.Passes(TraitsOf(entry));
}
