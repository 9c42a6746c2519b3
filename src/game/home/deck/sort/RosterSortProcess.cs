namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Gives one list its order and filter: from the stored setting at first, then as the player chooses in the sort window.</summary>
public abstract class RosterSortProcess<T> : ComponentBase where T : class
{
    private List<T> records = [];
    private Action<T[], SortKind>? show;

    [Authored] public SortPopupType SortPopupType { get; set; } = SortPopupType.INVALID;
    [Authored] private Label? SortTypeLabel { get; set; }

    public UserSortSettingData SortSettingData { get; private set; } = Usual;
    public Action? OnSortEnd { get; set; }

    protected int ActiveNum { get; private set; }
    protected abstract string NothingFoundText { get; }

    private static UserSortSettingData Usual => new()
    {
        fire = true,
        water = true,
        wind = true,
        light = true,
        dark = true,
        none = true,
        sword = true,
        lance = true,
        bow = true,
        sortKind = SortKind.NEW,
        arrangementKind = ArrangementKind.DESCENDING_ORDER,
    };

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
        var isSupporter = SortPopupType is SortPopupType.SUB_UNIT_CHANGE_SUPPORTER_TYPE or SortPopupType.SUB_WEAPON_CHANGE_SUPPORTER_TYPE;
        if (!NavigationHelper.IsExistTransitionObject()) OpenWindow(new()
        {
            battleType = isSupporter ? BattleType.SUPPOTER : BattleType.ATTACKER,
            sortSettingData = SortSettingData,
            onUpdateSortSettings = OnUpdateSortSettings,
            disableBackKey = false,
        });
    }

    public void OnUpdateSortSettings(SortChoice choice)
    {
        if (IsRefused(choice, records.Count(record => choice.Passes(Belongings<T>.Kind.TraitsOf(record)))))
        {
            StartRoutine(AskAgain());
            return;
        }
        Apply(choice);
        if (IsStored) SortSettingController.SaveSortSettingData(SortPopupType, SortSettingData);
    }

    protected abstract void OpenWindow(SortWindowParameter parameter);
    protected abstract bool IsRefused(SortChoice choice, int passing);

    private void Apply(SortChoice choice)
    {
        List<T> sorted = [.. records];
        ActiveNum = RosterOrder<T>.Sort(UserData.Player, sorted, choice);
        (SortSettingData.sortKind, SortSettingData.arrangementKind) = (choice.Kind, choice.Arrangement);
        SortSettingController.SetAttributeFilter(SortSettingController.SetWeaponTypeFilter(SortSettingData, choice.Types),
            choice.Attributes);
        show?.Invoke([.. sorted.Take(ActiveNum)], choice.Kind);
        SortTypeLabel.Show(ResourceSetting.Text.GetSortTypeText(choice.Kind));
        OnSortEnd?.Invoke();
    }

    private IEnumerator AskAgain()
    {
        yield return null;
        yield return NavigationHelper.WaitAllTransition();
        yield return Dialogs.TellAsync(NothingFoundText);
        yield return NavigationHelper.WaitAllTransition();
        OnClickCurrentSortTypeButton();
    }
}

public sealed class UnitSortProcess : RosterSortProcess<UserUnitData>
{
    public int ActiveUnitNum => ActiveNum;

    protected override string NothingFoundText => "該当する武将がいません\n\nソート条件を選び直してください";

    protected override bool IsRefused(SortChoice choice, int passing) => choice.Types == SortWeaponTypeFlag.INVALID;

    protected override void OpenWindow(SortWindowParameter parameter)
    {
        if (SortPopupType is SortPopupType.SUB_UNIT_CHANGE_ATTACKER_TYPE or SortPopupType.SUB_UNIT_CHANGE_SUPPORTER_TYPE)
            NavigationHelper.GoToWindow<SubUnitChangeSortWindow>(parameter);
        else NavigationHelper.GoToWindow<UnitSortWindow>(parameter);
    }
}

public sealed class WeaponSortProcess : RosterSortProcess<UserWeaponData>
{
    public int ActiveWeaponNum => ActiveNum;

    protected override string NothingFoundText => "該当する武器がありません\n\nソート条件を選び直してください";

    protected override bool IsRefused(SortChoice choice, int passing) => passing == 0;

    protected override void OpenWindow(SortWindowParameter parameter)
    {
        if (SortPopupType is SortPopupType.SUB_WEAPON_CHANGE_ATTACKER_TYPE or SortPopupType.SUB_WEAPON_CHANGE_SUPPORTER_TYPE)
            NavigationHelper.GoToWindow<SubWeaponChangeSortWindow>(parameter);
        else if (SortPopupType == SortPopupType.MAIN_WEAPON_CHANGE_TYPE) NavigationHelper.GoToWindow<MainWeaponChangeSortWindow>(parameter);
        else NavigationHelper.GoToWindow<WeaponSortWindow>(parameter);
    }
}
