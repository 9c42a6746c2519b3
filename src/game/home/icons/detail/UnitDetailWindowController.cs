/*
 * Adds to the shared detail controller what only units have: stories, a voice button and a
 * full-size view. Both public Setups meet in the private one, which sets the story buttons and
 * translates the options into Wishes for Open. Open calls back into the overrides here for the
 * forms, the dictionary and the panels. Buttons that lead elsewhere go through Close, so that the
 * lock is sent first.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitDetailWindowController : RosterDetailController<UserUnitData, UnitIconExtension>
{
    private UnitDetailWindowOption option = new();

    [Authored] private UnitViewModeController UnitViewModeCtrl { get; set; } = null!;
    [Authored] private UnitVoicePlaybackButton VoiceButton { get; set; } = null!;

    /// <summary>The one opens the episodes over the window, the other in its place.</summary>
    [Authored] private SceneObject UnitStoryButtonObj { get; set; } = null!;
    [Authored] private SceneObject WatchStoryButtonObj { get; set; } = null!;

    /// <summary>On the first of them, as on the unit's picture in the dictionary.</summary>
    [Authored] private SceneObject UnreadStoryObj { get; set; } = null!;

    public bool IsEnableUnitViewMode => UnitViewModeCtrl.IsActive;

    /// <summary>
    /// Follows the data page, so that page must have been filled before this is read.
    /// </summary>
    private int BaseUnitId => MasterData.Unit[DataForm].base_unit_id;

    /// <summary>
    /// Without record and owner the unit counts as nobody's: no lock to set, no way to the
    /// training.
    /// </summary>
    public Task Setup(MasterUnitData masterUnit, UnitDetailWindowOption? option) => Setup(masterUnit.unit_id, null, null, option ?? new());

    public Task Setup(UserUnitData userUnit, Player? ownerPlayer, UnitDetailWindowOption? option) =>
        Setup(userUnit.unit_id, userUnit, ownerPlayer, option ?? new());

    /// <summary>After a story the player is back among the episodes.</summary>
    public void OpenEpisodesIfAsked()
    {
        if (option.setupOpenWindowType == SetupOpenWindowType.EPISODE) OnClickUnitStoryButton();
    }

    [Callable] public void OnClickArousalButtonOnUnitDataPage() => SwitchDataPage();
    [Callable] public void OnClickUnitStoryButton() => UnitEpisodePopupWindow.Open(BaseUnitId, isListFresh: true);

    [Callable]
    public void OnClickWatchStoryButton()
    {
        // Read before closing, since the action runs only after the window has gone back and
        // DataForm could have changed by then.
        var baseUnitId = BaseUnitId;
        Close(() => UnitEpisodePopupWindow.Open(baseUnitId, isListFresh: false));
    }

    [Callable]
    public void OnClickUnitBuildupButton()
    {
        // Does nothing for a unit that isn't the player's own.
        if (Own is { } unit) Close(() => EnhanceDoors.GoToBuildup(unit));
    }

    [Callable]
    public void OnClickExpansionButton()
    {
        // The view has to be switched first: the next line reads the new state to choose between
        // filling and releasing it.
        UnitViewModeCtrl.IsActive = !IsEnableUnitViewMode;
        if (IsEnableUnitViewMode) UnitViewModeCtrl.Setup(DataForm);
        else UnitViewModeCtrl.Release();
    }

    /// <summary>
    /// View and voice are released on each call, even when the base finds nothing open and returns
    /// early.
    /// </summary>
    public override void Release()
    {
        UnitViewModeCtrl.Release();
        VoiceButton.Release();
        base.Release();
    }

    /// <summary>
    /// The full-size view is shut here, so a window that is used again doesn't open with the view
    /// of the last unit.
    /// </summary>
    private Task Setup(int unitId, UserUnitData? record, Player? owner, UnitDetailWindowOption option)
    {
        // Stories and the training hall lead back to the home; a waiting room or a result can't be left for them.
        var isAtHome = NavigationHelper.CompareScene(SceneType.MYROOM_SCENE);
        (this.option, UnitViewModeCtrl.IsActive) = (option, false);
        UnitStoryButtonObj.SetActive(option.isEnableUnitStory);
        var baseUnitId = MasterData.Unit[unitId].base_unit_id;
        // A missing list or a unit without a line gives null, which isn't true, so the mark stays
        // off.
        UnreadStoryObj.SetActive(UserData.DictionaryUnitList?.Find(line => line.base_unit_id == baseUnitId)?.HasUnreadStory() == true);
        WatchStoryButtonObj.SetActive(option.isEnableWatchStory && isAtHome);
        // The page type counts from 0 and Wishes from 1, hence the 1 added: type 0 opens page 1.
        return Open(new(option.baseDepth, option.depthOffset, (int)option.firstViewPageType + 1)
        {
            IsMaxLevel = option.isMaxLevelDisplay,
            IsEndless = option.isEnableLoopScroll,
            HasCloseButton = option.isCloseButtonActive,
            HasBackground = option.isBackgroundWindowActive,
            GreysUnknownForm = option.isUseArousalButtonGrayOutPrecess,
            HasFavorite = true,
            HasBuildup = option.isEnableUnitBuildup && isAtHome,
            HasArousalOnTop = option.isEnableArousalOnTopPage,
            HasDataPage = option.isEnableUnitDataPage,
            HasArousalOnDataPage = option.isEnableArousalOnUnitDataPage,
            OnFavorite = option.onUpdateFavoriteState,
            OnClose = option.onCloseDetailWindow,
        }, unitId, record, owner);
    }

    protected override void ShowOnDataPage(int masterId)
    {
        base.ShowOnDataPage(masterId);
        // Open and the button for forms both come through here, so the voice follows the form on
        // the data page.
        VoiceButton.Setup(MasterData.Unit[masterId].base_unit_id);
    }

    protected override int FirstFormOf(int masterId) => MasterData.Unit[masterId].base_unit_id;
    /// <summary>
    /// No awakening data gives 0, which ends the chain in Open.
    /// </summary>
    protected override int FormAfter(int masterId) => MasterData.GetUnitArousalDataFromUnitId(masterId)?.after_unit_id ?? 0;

    /// <summary>
    /// Fetches when the list has never been loaded or the player's units are marked as changed.
    /// </summary>
    protected override IEnumerator? RefreshDictionary() =>
        UserData.isUpdateUserUnit || UserData.DictionaryUnitList is null ? DictionaryLists.FetchUnits() : null;

    /// <summary>
    /// Without a list there is nothing to judge by, so forms count as known and no button is greyed
    /// for them.
    /// </summary>
    protected override bool IsInDictionary(int masterId) =>
        UserData.DictionaryUnitList is null || UserData.IsVestedUnit(FirstFormOf(masterId), masterId);

    /// <summary>
    /// At the highest level the panel needs a record, so a temporary one is made from the rarity's
    /// top level and the highest limit break, without an owner. Otherwise the master data is shown
    /// through the unit panel's own Setup, which is why the cast is needed: a strength or data
    /// panel of another type would fail here.
    /// </summary>
    protected override void ShowMaster(StatusDisplay<UserUnitData, UnitIconExtension> panel, int masterId, bool isMaxLevel)
    {
        var unit = MasterData.Unit[masterId];
        if (!isMaxLevel) ((UnitStatusDisplay)panel).Setup(unit);
        else panel.Setup(UserUnitData.CreateTemporary(masterId, MasterData.Rarity[unit.rarity_id].unit_max_level,
            OnyrConst.Unit.LimitBreak.MaxLimitBreakLevel), null);
    }
}
