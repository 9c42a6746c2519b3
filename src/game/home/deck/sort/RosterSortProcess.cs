namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Gives one list its order and filter: from the stored setting at first, then as the player chooses in the sort window.</summary>
public abstract class RosterSortProcess<T> : ComponentBase where T : class
{
    private List<T> records = [];
    private Action<T[], SortKind>? show;

    [Authored] public SortPopupType SortPopupType { get; set; } = SortPopupType.INVALID;
    [Authored] private Label? SortTypeLabel { get; set; }

    /// <summary>Says that the filter lets nothing through: it may have been chosen for another list.</summary>
    [Authored] private Label? NothingFoundLabel { get; set; }

    public UserSortSettingData SortSettingData { get; private set; } = Usual;

    /// <summary>Nobody asks for it at present.</summary>
    public Action? OnSortEnd { get; set; }

    protected int ActiveNum { get; private set; }
    protected abstract string NothingFoundText { get; }

    protected BattleType BattleType =>
        SortPopupType is SortPopupType.SUB_UNIT_CHANGE_SUPPORTER_TYPE or SortPopupType.SUB_WEAPON_CHANGE_SUPPORTER_TYPE
            ? BattleType.SUPPOTER : BattleType.ATTACKER;

    private static UserSortSettingData Usual => SortSettingController.Unfiltered(SortKind.NEW, ArrangementKind.DESCENDING_ORDER);

    private bool IsStored => SortSettingController.GetFilePath(SortPopupType).Length > 0;

    /// <param name="records">What the list has.</param>
    /// <param name="show">Gets those that pass the filter, in their order.</param>
    public void Setup(List<T> records, Action<T[], SortKind> show)
    {
        (this.records, this.show) = (records, show);
        SortSettingData = IsStored ? SortSettingController.GetSortSettingData(SortPopupType, Usual) : Usual;
        Apply(SortSettingController.ChoiceOf(SortSettingData));
    }

    [Callable]
    public void OnClickCurrentSortTypeButton()
    {
        if (!NavigationHelper.IsExistTransitionObject()) OpenWindow();
    }

    protected abstract void OpenWindow();

    protected int CountPassing(SortChoice choice) => records.Count(record => choice.Passes(Belongings<T>.Kind.TraitsOf(record)));

    /// <summary>Stores what the player has chosen, or says why not and asks again.</summary>
    protected void Conclude(bool isAccepted)
    {
        if (!isAccepted) StartRoutine(SortWindowBase.AskAgain(NothingFoundText, OnClickCurrentSortTypeButton));
        else if (IsStored) SortSettingController.SaveSortSettingData(SortPopupType, SortSettingData);
    }

    protected void Apply(SortChoice choice)
    {
        List<T> sorted = [.. records];
        ActiveNum = RosterOrder<T>.Sort(UserData.Player, sorted, choice);
        SortSettingController.Write(SortSettingData, choice);
        show?.Invoke([.. sorted.Take(ActiveNum)], choice.Kind);
        SortTypeLabel.Write(ResourceSetting.Text.GetSortTypeText(choice.Kind));
        NothingFoundLabel.Write(ActiveNum == 0 && records.Count > 0 ? NothingFoundText : "");
        OnSortEnd?.Invoke();
    }
}
