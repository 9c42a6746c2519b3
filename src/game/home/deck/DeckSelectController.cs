/*
 * Builds one page for each deck, shows the details of the deck in the centre, and opens the
 * screens that change it. Setup must come first: it makes the pages, shows the chosen deck and
 * opens the selector to input once everything has loaded. From then on a swipe runs through
 * OnChangePage to Show, which sets displayDeckData, and the buttons read that and go through
 * Change. When the holding screen goes, CallUpdateMainDeckNumberApiTask reports the deck shown
 * last, and Release clears the state.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>Lets the player look through the decks and change them. The one that is shown last becomes the main deck.</summary>
public sealed class DeckSelectController : ComponentBase
{
    private readonly List<DeckPagerItem> pageItemList = [];
    private Player ownerPlayer = null!;
    /// <summary>
    /// Null before Setup and after Release; the buttons' handlers rely on it being set.
    /// </summary>
    private UserDeckData? displayDeckData;
    private ScreenParameterBase? screenParam;
    private Type? activeScreen;
    /// <summary>
    /// False while the pages load, so that page changes and moves to other screens are ignored
    /// until then.
    /// </summary>
    private bool isInit;

    [Authored] private DeckStatusDisplay DeckStatusDisplay { get; set; } = null!;
    [Authored] private SceneObject PageItemBase { get; set; } = null!;
    [Authored] private SwipePagerController SwipePagerCtrl { get; set; } = null!;
    [Authored] private TabDisplayController DeckInformationDisplayCtrl { get; set; } = null!;
    [Authored] private RadioButtonController TabButtonCtrl { get; set; } = null!;
    [Authored] private SceneObject? OperationRestrictionObj { get; set; }
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    /// <summary>
    /// 0 means that no deck is shown, and keeps CallUpdateMainDeckNumberApiTask from sending.
    /// </summary>
    public int SelectDeckNumber => displayDeckData?.deck_number ?? 0;

    private UserUnitData MainUnit => ownerPlayer.GetUnitData(displayDeckData!.main_user_unit_id)!;
    private bool IsAttacker => MasterData.Unit[MainUnit.unit_id].battle_type_id == (int)BattleType.ATTACKER;

    /// <param name="userDeckList">The decks.</param>
    /// <param name="ownerPlayer">Whose they are.</param>
    /// <param name="screenParam">With what the screen that holds it is opened again, after a change.</param>
    /// <param name="selectDeckNumber">The one to begin with.</param>
    public Task Setup(List<UserDeckData> userDeckList, Player ownerPlayer, ScreenParameterBase? screenParam, int selectDeckNumber)
    {
        // Clears the pages of an earlier Setup, which would otherwise stay beside the new ones.
        Release();
        // The selector must sit below a NavigationScreen, whose type becomes the place to come
        // back to.
        var screen = GetComponentInParent<NavigationScreen>()!;
        (this.ownerPlayer, this.screenParam, activeScreen) = (ownerPlayer, screenParam, screen.GetType());
        // A curtain lifts from what stands there; without one the screen waits out of sight, and slides in.
        if (screenParam is { isEnableFade: true }) screen.GetComponent<Animator>()!.Play("Active");
        SetOperationRestrictionObjState(false);
        List<Task> loading = [];
        foreach (var deck in userDeckList)
        {
            pageItemList.Add(Util.Instantiate<DeckPagerItem>(PageItemBase, SwipePagerCtrl.PageItemsRoot));
            loading.Add(pageItemList[^1].Setup(ownerPlayer.GetUnitData(deck.main_user_unit_id)!.unit_id, deck.deck_number));
        }
        (DeckStatusDisplay.OnClickWeaponIcon, DeckStatusDisplay.OnClickSubUnitSlot) = (OnClickWeaponIcon, OnClickSubUnitIcon);
        DeckStatusDisplay.OnClickSubWeaponSlot = OnClickSubWeaponIcon;
        // FindIndex gives -1 for an unknown number, which Max turns into the first deck. With
        // decks 1, 2 and 3, number 3 gives place 2, and number 9 gives place 0. The list must hold
        // at least one deck.
        var place = Math.Max(0, userDeckList.FindIndex(deck => deck.deck_number == selectDeckNumber));
        // Called directly, because OnChangePage does nothing before isInit is set.
        Show(userDeckList[place]);
        TabButtonCtrl.InitButtonSelectState(0);
        DeckInformationDisplayCtrl.Setup(-1);
        // The pager is given a page counted from 1, the list is counted from 0: place 2 is page 3.
        loading.Add(SwipePagerCtrl.SetupAsync(OnChangePage, place + 1, isChangeFinished: false));
        return WhenAllTask([.. loading]).OnEnd(() =>
        {
            isInit = true;
            SwipePagerCtrl.ShowAllPages();
        });
    }

    /// <summary>Once the screen has come in. After a fade the icons wait a moment before they begin to switch.</summary>
    public void StartAnimation(ScreenParameter? parameter)
    {
        var isWait = parameter is DeckFormationTopScreenParameter { isEnableFade: true };
        if (AnimationCtrl.Exists()) AnimationCtrl.StartAnimation(isWait);
    }

    public void SetOperationRestrictionObjState(bool isActive) => OperationRestrictionObj.SetShown(isActive);

    /// <summary>Tells the server of the shown deck, unless that is the main deck already.</summary>
    public Task CallUpdateMainDeckNumberApiTask()
    {
        // Read now and not inside Send, so that a later Release can't change what is sent.
        var number = SelectDeckNumber;
        return number == 0 || number == ownerPlayer.Status!.current_deck_number ? Task.Empty() : new Task(Send());

        IEnumerator Send()
        {
            var call = DeckApiClient.SetMainDeckNumber(new() { deck_number = number });
            yield return call;
            // The player's data follow only a success. After a failure the numbers still differ,
            // so the next call sends again.
            if (call.Succeeded) ownerPlayer.Status!.current_deck_number = number;
        }
    }

    /// <summary>
    /// Setup calls this too, so it must also work on a selector that has never been filled.
    /// </summary>
    public void Release()
    {
        (isInit, displayDeckData) = (false, null);
        DeckStatusDisplay.Release();
        SwipePagerCtrl.Release();
        foreach (var page in pageItemList) page.SceneObject.DestroyNow();
        pageItemList.Clear();
    }

    public void OnChangePage(SceneObject centerObj)
    {
        // The deck is looked up by the page's number and not by its position, so the numbers may
        // have gaps.
        if (isInit && centerObj.GetComponent<DeckPagerItem>() is DeckPagerItem page) Show(ownerPlayer.GetDeckData(page.DeckNumber)!);
    }

    [Callable] public void OnChangeTabSelection(int selectionIndex) => DeckInformationDisplayCtrl.SelectDisplay(selectionIndex);

    [Callable]
    public void OnClickChangeUnitButton() =>
        Change<UnitChangeSelectScreen>(new UnitChangeSelectScreenParameter
        {
            userUnit = MainUnit,
            screenType = SortSettingScreenType.UNIT_CHANGE,
        }, 1);

    [Callable]
    public void OnClickWeaponChangeButton() => Change<WeaponChangeSelectScreen>(new WeaponChangeSelectScreenParameter
    {
        userWeapon = ownerPlayer.GetWeaponData(displayDeckData!.main_user_weapon_id),
        screenType = SortSettingScreenType.WEAPON_CHANGE,
    }, 1);

    public void OnClickWeaponIcon(WeaponIconExtension icon) => OnClickWeaponChangeButton();

    /// <summary>
    /// The sort setting follows the type of the deck's main unit, not that of the unit in the sub
    /// slot.
    /// </summary>
    public void OnClickSubUnitIcon(int userUnitId, int slotNumber) => Change<UnitChangeSelectScreen>(new UnitChangeSelectScreenParameter
    {
        userUnit = ownerPlayer.GetUnitData(userUnitId),
        screenType = IsAttacker ? SortSettingScreenType.SUB_SLOT_UNIT_CHANGE_ATTACK_TYPE
            : SortSettingScreenType.SUB_SLOT_UNIT_CHANGE_SUPPORTER_TYPE,
    }, slotNumber);

    public void OnClickSubWeaponIcon(int userWeaponId, int slotNumber) =>
        Change<WeaponChangeSelectScreen>(new WeaponChangeSelectScreenParameter
        {
            userWeapon = ownerPlayer.GetWeaponData(userWeaponId),
            screenType = IsAttacker ? SortSettingScreenType.SUB_SLOT_WEAPON_CHANGE_ATTACK_TYPE
            : SortSettingScreenType.SUB_SLOT_WEAPON_CHANGE_SUPPORTER_TYPE,
        }, slotNumber);

    [Callable] public void OnClickDeckDetailButton() => Change<DeckDetailScreen>(new DeckDetailScreenParameter(), 1);

    [Callable]
    public void OnClickRecommendedFormationButton() =>
        NavigationHelper.GoToWindow<RecommendedFormationWindow>(new RecommendedFormationWindowParameter
        {
            userDeck = displayDeckData!,
            ownerPlayer = ownerPlayer,
            onUpdateDeckData = OnCompleteRecommendedFormation,
            disableBackKey = false,
        });

    public void OnCompleteRecommendedFormation(UserDeckData deck)
    {
        // Show comes first because MainUnit reads the shown deck. The page's portrait is then set
        // up again for a main unit that may have changed, and the restriction object stays on
        // until that has ended.
        Show(deck);
        SetOperationRestrictionObjState(true);
        StartRoutine(pageItemList.Find(page => page.DeckNumber == deck.deck_number)!.Setup(MainUnit.unit_id, deck.deck_number)
            .OnEnd(() => SetOperationRestrictionObjState(false)));
    }

    private void Show(UserDeckData deck)
    {
        // The field is set before the display's Setup runs, so SelectDeckNumber and MainUnit
        // already speak of the new deck by then.
        DeckStatusDisplay.Setup(displayDeckData = deck, ownerPlayer);
        AnimationCtrl.GatherAndRestart();
    }

    /// <summary>
    /// Hands the shown deck and the way back to the screen that opens. The slot counts from 1; the
    /// main unit, the main weapon and the detail screen pass 1 as well.
    /// </summary>
    private void Change<T>(OneDeckScreenParameter parameter, int slotNumber) where T : NavigationScreen
    {
        if (!isInit || NavigationHelper.IsTransition()) return;
        // This changes the holding screen's own parameter, since the same object is used to open
        // it again. If it is null, the deck screens return to the deck top instead.
        if (screenParam is not null) screenParam.isEnableLoading = screenParam.isPushHistory = false;
        (parameter.userDeck, parameter.ownerPlayer, parameter.slotNumber) = (displayDeckData!, ownerPlayer, slotNumber);
        (parameter.goBackScreenType, parameter.goBackScreenParam) = (activeScreen, screenParam);
        (parameter.isEnableLoading, parameter.isPushHistory) = (false, false);
        parameter.transitionType = ScreenParameterBase.ScreenTransitionType.FORWARD;
        NavigationHelper.GoToScreen<T>(parameter);
    }
}
