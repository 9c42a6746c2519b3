namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A master unit, when one is given, is shown alone; otherwise the owner's unit.</summary>
public sealed class UnitDetailWindowParameter : WindowParameterBase
{
    public MasterUnitData? masterUnit { get; set; }
    public UserUnitData? userUnit { get; set; }
    public Player? ownerPlayer { get; set; }
    public UnitDetailWindowOption option { get; set; } = new();
}

public sealed class UnitDetailWindow : RosterDetailWindow<UserUnitData, UnitIconExtension>
{
    private const string NothingText = "表示対象となる ユーザー or マスターの武将データが指定されていません。";

    [Authored] private UnitViewModeController UnitViewModeCtrl { get; set; } = null!;
    [Authored] private UnitVoicePlaybackButton VoiceButton { get; set; } = null!;
    [Authored] private SceneObject StoryButtonObj { get; set; } = null!;

    public bool IsEnableUnitViewMode => UnitViewModeCtrl.IsActive;

    [Callable] public void OnClickStoryButton() => Close(() => ClosedMenu.Tell());

    [Callable]
    public void OnClickExpansionButton()
    {
        UnitViewModeCtrl.IsActive = !IsEnableUnitViewMode;
        if (IsEnableUnitViewMode) UnitViewModeCtrl.Setup(DataForm);
        else UnitViewModeCtrl.Release();
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (UnitDetailWindowParameter)parameter!;
        var (option, record) = (asked.option, asked.masterUnit is null ? asked.userUnit : null);
        UnitViewModeCtrl.IsActive = false;
        StoryButtonObj.SetActive(option.isEnableUnitStory || option.isEnableWatchStory);
        return Open(new(option.baseDepth, option.depthOffset, (int)option.firstViewPageType + 1)
        {
            IsMaxLevel = option.isMaxLevelDisplay,
            IsEndless = option.isEnableLoopScroll,
            HasCloseButton = option.isCloseButtonActive,
            HasBackground = option.isBackgroundWindowActive,
            GreysUnknownForm = option.isUseArousalButtonGrayOutPrecess,
            HasFavorite = true,
            HasBuildup = option.isEnableUnitBuildup,
            HasArousalOnTop = option.isEnableArousalOnTopPage,
            HasDataPage =
                option.isEnableUnitDataPage,
            HasArousalOnDataPage = option.isEnableArousalOnUnitDataPage,
            OnFavorite = option.onUpdateFavoriteState,
            OnClose =
                option.onCloseDetailWindow,
        }, asked.masterUnit?.unit_id ?? record?.unit_id ?? throw new ArgumentException(NothingText), record, asked.ownerPlayer);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        UnitViewModeCtrl.Release();
        VoiceButton.Release();
        return base.OnWindowInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        if (!IsEnableUnitViewMode) return base.OnBackKey();
        OnClickExpansionButton();
        return false;
    }

    protected override void ShowOnDataPage(int masterId)
    {
        base.ShowOnDataPage(masterId);
        VoiceButton.Setup(MasterData.Unit[masterId].base_unit_id);
    }

    protected override (int Normal, int Aroused)? FormsOf(int masterId) =>
        MasterData.UnitArousal.Values.FirstOrDefault(row => row.before_unit_id == MasterData.Unit[masterId].base_unit_id) is { } row
            ? (row.before_unit_id, row.after_unit_id) : null;

    protected override IEnumerator? RefreshDictionary() => !UserData.isUpdateUserUnit && UserData.DictionaryUnitList is not null ? null
        : DictionaryApiClient.GetUnitList(answer =>
            (UserData.DictionaryUnitList, UserData.isUpdateUserUnit) = ([.. answer.base_unit_list ?? []], false));

    protected override bool IsInDictionary(int normalId) =>
        UserData.DictionaryUnitList?.Find(line => line.base_unit_id == normalId)?.unit_list?.LastOrDefault(form =>
            form.unit_id != normalId)?.display_flag ?? true;

    protected override void ShowMaster(StatusDisplay<UserUnitData, UnitIconExtension> panel, int masterId, bool isMaxLevel)
    {
        var unit = MasterData.Unit[masterId];
        if (!isMaxLevel) ((UnitStatusDisplay)panel).Setup(unit);
        else panel.Setup(UserUnitData.CreateTemporary(masterId, MasterData.Rarity[unit.rarity_id].unit_max_level,
            OnyrConst.Unit.LimitBreak.MaxLimitBreakLevel), null);
    }
}
