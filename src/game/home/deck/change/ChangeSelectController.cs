/*
 * Holds what changing a unit and changing a weapon have in common; subclasses supply the sort
 * processes, the rule for the main slot, and what a tap and the decision do. Setup stores the
 * slot, fills the pager with candidates and shows the held record in the comparison. Choose
 * records a candidate, or null for emptying the slot, and only then can the decision button be
 * pressed. Decide is left to the subclass, which can send its call through Send. Setup must run
 * before the rest, since nearly everything reads Slot.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

public sealed class ExecuteUnitSortData : ExecuteSortData<UserUnitData>;
public sealed class ExecuteWeaponSortData : ExecuteSortData<UserWeaponData>;

/// <summary>Changes one slot of a deck: lists what could go in, compares the choice with what is there, and sends it.</summary>
public abstract class ChangeSelectController<TRecord, TIcon> : ComponentBase where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
{
    [Authored] private ListPagerController<TRecord, TIcon> PagerCtrl { get; set; } = null!;
    [Authored] private StatusComparisonDisplay<TRecord, TIcon> StatusCompare { get; set; } = null!;

    /// <summary>The first cell of the list, while the slot is a sub slot with something in it.</summary>
    [Authored] private SceneObject RemoveIconObj { get; set; } = null!;
    [Authored] private Button DecisionButton { get; set; } = null!;

    protected ChangeSelectScreenParameter<TRecord> Slot { get; private set; } = null!;
    protected TRecord? Chosen { get; private set; }
    /// <summary>
    /// 0 means no choice yet as well as a slot to be emptied; the decision button keeps them apart,
    /// as only Choose enables it.
    /// </summary>
    protected int ChosenId => Chosen is null ? 0 : Kind.IdOf(Chosen);
    protected bool IsMain => Slot.IsMain;
    /// <summary>
    /// Looked up anew at each read, so it follows the deck's main unit, which has to be among the
    /// owner's units.
    /// </summary>
    protected Traits MainUnit => Belongings<UserUnitData>.Kind.TraitsOf(Slot.ownerPlayer.GetUnitData(Slot.userDeck.main_user_unit_id)!);
    protected abstract IEnumerable<ExecuteSortData<TRecord>> Sorts { get; }

    private static Belongings<TRecord> Kind => Belongings<TRecord>.Kind;

    [Callable] public void OnClickRemoveButton() => Choose(null);
    [Callable] public void OnClickSortButton() => PagerCtrl.SortProcess!.OnClickCurrentSortTypeButton();
    [Callable] public void OnClickDecisionButton() => Decide();
    [Callable] public void OnClickGoBackButton() => GoBackScreen();

    public void GoBackScreen() => GetComponent<DeckFormationScreenBase>()!.OnClickReturnButton();

    protected abstract bool FitsMainSlot(Traits candidate);
    protected abstract void Tapped(TIcon icon);

    protected abstract void Decide();

    /// <summary>
    /// The change is the edit of the local deck that belongs to the call.
    /// </summary>
    protected IEnumerator Send(ApiCall call, Action change) =>
        DeckEdits.SendAsync(Slot.ownerPlayer, Slot.userDeck, call, GoBackScreen, change);

    public void Setup(ChangeSelectScreenParameter<TRecord> parameter, SortSettingScreenType screenType)
    {
        (Slot, Chosen) = (parameter, null);
        // A main slot asks the subclass what fits; a sub slot takes only what shares the main
        // unit's battle type.
        var candidates = Kind.FitForDecks(Slot.ownerPlayer)
            .Where(record => IsMain ? FitsMainSlot(Kind.TraitsOf(record)) : Kind.TraitsOf(record).BattleType == MainUnit.BattleType);
        // A main slot can't be emptied, so it never offers the removal.
        RemoveIconObj.SetActive(!IsMain && Slot.held is not null);
        // Throws if no entry serves the screen type, so the scene needs one for each type that can
        // arrive here.
        PagerCtrl.SortProcess = Sorts.First(sort => sort.ScreenType == screenType).Sort;
        PagerCtrl.IconSettingData.isMainEquipStatus = IsMain;
        // The remove cell takes up a place in the list, so the pager has to count it; read after
        // SetActive above has settled it.
        PagerCtrl.OtherDisplayObjNum = RemoveIconObj.ActiveSelf ? 1 : 0;
        (PagerCtrl.OnClickIcon, PagerCtrl.OnChangePage) = (Tapped, OnChangePage);
        // One handler serves both sides, so a favorite changed in the list also shows in the
        // comparison, and the other way round.
        StatusCompare.OnUpdateFavoriteState = PagerCtrl.OnUpdateFavorite = OnUpdateFavoriteState;
        PagerCtrl.Setup(candidates, Slot.ownerPlayer, selectId: 0, displayPageNum: 1);
        StatusCompare.Setup(Slot.held, Slot.ownerPlayer, IsMain);
        PagerCtrl.AnimationCtrl.GatherAndRestart();
        // Stays off until something is chosen, because the list starts without a selection.
        DecisionButton.SetEnableEx(false);
    }

    public void SetupAnimation()
    {
        if (PagerCtrl.AnimationCtrl.Exists()) PagerCtrl.AnimationCtrl.ResetAnimation(isObjectInActive: true);
    }

    public void StartAnimation()
    {
        if (PagerCtrl.AnimationCtrl.Exists()) PagerCtrl.AnimationCtrl.StartAnimation(isWait: true);
    }

    public void Release()
    {
        PagerCtrl.Release();
        StatusCompare.Release();
    }

    /// <summary>The same unit or weapon may stand in the list and in the comparison.</summary>
    public void OnUpdateFavoriteState(TIcon changed)
    {
        // Goes through all icons below this component and reads each one's own record, so the
        // changed icon itself isn't needed. An icon without a record shows no favorite mark.
        foreach (var icon in GetComponentsInChildren<TIcon>()) icon.SwitchFavoriteIconState(icon.Record is { } own && Kind.Favorite(own));
    }

    public void OnChangePage() => PagerCtrl.ProcessingItems(MarkIfUsed);

    /// <summary>What the deck holds can't be chosen.</summary>
    protected void MarkIfUsed(TIcon icon)
    {
        var isUsed = Kind.IsIn(Slot.userDeck, icon.UserId);
        icon.SwitchEquipIconState(isUsed);
        icon.IsEnableClick = icon.IsEnableInteractAnim = !isUsed;
    }

    protected void Choose(TRecord? candidate)
    {
        Chosen = candidate;
        StatusCompare.Compare(candidate);
        StatusCompare.EquipRemove(candidate is null);
        // Removal is not one of the pager's records, so an earlier selection there has to go.
        if (candidate is null) PagerCtrl.ClearSelection();
        PagerCtrl.AnimationCtrl.GatherAndRestart();
        // Also after null: emptying the slot is a decision that can be sent.
        DecisionButton.SetEnableEx(true);
    }
}
