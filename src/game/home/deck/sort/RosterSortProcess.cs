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
        SortTypeLabel.Show(ResourceSetting.Text.GetSortTypeText(choice.Kind));
        OnSortEnd?.Invoke();
    }
}

public sealed class UnitSortProcess : RosterSortProcess<UserUnitData>
{
    public int ActiveUnitNum => ActiveNum;

    protected override string NothingFoundText => "該当する武将がいません\n\nソート条件を選び直してください";


    public void SortProcess(SortWeaponTypeFlag typeFlag, SortKind kind, ArrangementKind arrangementKind) =>
        Apply(new(typeFlag, SortSettingController.GetAttributeFlag(SortSettingData), kind, arrangementKind));

    public void OnUpdateSortSettings(SortWeaponTypeFlag typeFlag, SortKind kind, ArrangementKind arrangementKind)
    {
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
        if (SortPopupType is SortPopupType.SUB_UNIT_CHANGE_ATTACKER_TYPE or SortPopupType.SUB_UNIT_CHANGE_SUPPORTER_TYPE)
            NavigationHelper.GoToWindow<SubUnitChangeSortWindow>(parameter);
        else NavigationHelper.GoToWindow<UnitSortWindow>(parameter);
    }
}

public sealed class WeaponSortProcess : RosterSortProcess<UserWeaponData>
{
    public int ActiveWeaponNum => ActiveNum;

    protected override string NothingFoundText => "該当する武器がありません\n\nソート条件を選び直してください";


    /// <summary>False, and nothing changes, when the check is asked for and no weapon would pass.</summary>
    public bool TrySortProcess(SortAttributeFlag attributeFlag, SortWeaponTypeFlag typeFlag, SortKind sortKind,
        ArrangementKind arrangementKind, bool isErrorCheck)
    {
        var choice = new SortChoice(typeFlag, attributeFlag, sortKind, arrangementKind);
        if (isErrorCheck && CountPassing(choice) == 0) return false;
        Apply(choice);
        return true;
    }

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
        if (SortPopupType is SortPopupType.SUB_WEAPON_CHANGE_ATTACKER_TYPE or SortPopupType.SUB_WEAPON_CHANGE_SUPPORTER_TYPE)
            NavigationHelper.GoToWindow<SubWeaponChangeSortWindow>(parameter);
        else if (SortPopupType == SortPopupType.MAIN_WEAPON_CHANGE_TYPE) NavigationHelper.GoToWindow<MainWeaponChangeSortWindow>(parameter);
        else NavigationHelper.GoToWindow<WeaponSortWindow>(parameter);
    }
}
