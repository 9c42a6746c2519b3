namespace ONYR.UI.Scenes.Myroom.Deck;

public abstract class ChangeSelectScreenParameter<T> : OneDeckScreenParameter where T : class
{
    /// <summary>What the slot holds now.</summary>
    public T? held { get; set; }
    public SortSettingScreenType screenType { get; set; }
}

/// <summary>Changes one slot of a deck: lists what could go in, compares the choice with what is there, and sends it.</summary>
public abstract class ChangeSelectScreen<TRecord, TIcon> : DeckFormationScreenBase where TRecord : class where TIcon
    : RosterIcon<TRecord, TIcon>
{
    public const string SUB_CHANGE_SCREEN_TITLE = "サブスロット変更";

    [Authored] private ListPagerController<TRecord, TIcon> PagerCtrl { get; set; } = null!;
    [Authored] private StatusComparisonDisplay<TRecord, TIcon> StatusCompare { get; set; } = null!;

    /// <summary>The first cell of the list, while the slot is a sub slot with something in it.</summary>
    [Authored] private SceneObject RemoveIconObj { get; set; } = null!;
    [Authored] private SceneObject NoCandidatesObj { get; set; } = null!;
    [Authored] private Button DecisionButton { get; set; } = null!;

    protected ChangeSelectScreenParameter<TRecord> Slot { get; private set; } = null!;
    protected TRecord? Chosen { get; private set; }
    protected int ChosenId => Chosen is null ? 0 : Kind.IdOf(Chosen);
    protected bool IsMain => Slot.screenType is SortSettingScreenType.UNIT_CHANGE or SortSettingScreenType.WEAPON_CHANGE;
    protected Traits MainUnit => Belongings<UserUnitData>.Kind.TraitsOf(Slot.ownerPlayer.GetUnitData(Slot.userDeck.main_user_unit_id)!);
    protected abstract string MainTitle { get; }

    private static Belongings<TRecord> Kind => Belongings<TRecord>.Kind;

    private SortPopupType PopupType => Slot.screenType switch
    {
        SortSettingScreenType.UNIT_CHANGE => SortPopupType.UNIT_DEFAULT_TYPE,
        SortSettingScreenType.SUB_SLOT_UNIT_CHANGE_ATTACK_TYPE => SortPopupType.SUB_UNIT_CHANGE_ATTACKER_TYPE,
        SortSettingScreenType.SUB_SLOT_UNIT_CHANGE_SUPPORTER_TYPE => SortPopupType.SUB_UNIT_CHANGE_SUPPORTER_TYPE,
        SortSettingScreenType.SUB_SLOT_WEAPON_CHANGE_ATTACK_TYPE => SortPopupType.SUB_WEAPON_CHANGE_ATTACKER_TYPE,
        SortSettingScreenType.SUB_SLOT_WEAPON_CHANGE_SUPPORTER_TYPE => SortPopupType.SUB_WEAPON_CHANGE_SUPPORTER_TYPE,
        _ => SortPopupType.MAIN_WEAPON_CHANGE_TYPE,
    };

    [Callable] public void OnClickRemoveButton() => Choose(null);
    [Callable] public void OnClickSortButton() => PagerCtrl.SortProcess!.OnClickCurrentSortTypeButton();
    [Callable] public void OnClickDecisionButton() => StartRoutine(Decide());

    protected abstract bool FitsMainSlot(Traits candidate);
    protected abstract IEnumerator Decide();

    protected IEnumerator Send(ApiCall call, Action change) =>
        DeckEdits.SendAsync(Slot.ownerPlayer, Slot.userDeck, call, OnClickReturnButton, change);

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        (Slot, Chosen) = ((ChangeSelectScreenParameter<TRecord>)UserData.GetUseScreenParameter(parameter, isUpdateCache: true)!, null);
        ScreenTitleSetter = IsMain ? MainTitle : SUB_CHANGE_SCREEN_TITLE;
        var candidates = Kind.Of(Slot.ownerPlayer)
            .Where(record => IsMain ? FitsMainSlot(Kind.TraitsOf(record)) : Kind.TraitsOf(record).BattleType == MainUnit.BattleType);
        RemoveIconObj.SetActive(!IsMain && Slot.held is not null);
        (PagerCtrl.SortProcess!.SortPopupType, PagerCtrl.IconSettingData.isMainEquipStatus) = (PopupType, IsMain);
        (PagerCtrl.OtherDisplayObjNum, PagerCtrl.OnClickIcon, PagerCtrl.OnFillIcon) =
            (RemoveIconObj.ActiveSelf ? 1 : 0, icon => Choose(icon.Record), Mark);
        PagerCtrl.OnChangePage = () => NoCandidatesObj.SetActive(PagerCtrl.Count == 0);
        StatusCompare.OnUpdateFavoriteState = PagerCtrl.OnUpdateFavorite = _ => ShowLocks();
        PagerCtrl.Setup(candidates, Slot.ownerPlayer, 0, 1);
        StatusCompare.Setup(Slot.held, Slot.ownerPlayer, IsMain);
        DecisionButton.SetEnableEx(false);
        return base.OnScreenActive(Slot);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        PagerCtrl.Release();
        StatusCompare.Release();
        return base.OnScreenInactive(parameter);
    }

    /// <summary>The same unit or weapon may stand in the list and in the comparison.</summary>
    private void ShowLocks()
    {
        foreach (var icon in GetComponentsInChildren<TIcon>()) icon.SwitchFavoriteIconState(icon.Record is { } own && Kind.Favorite(own));
    }

    private void Mark(TIcon icon)
    {
        var isUsed = Kind.IsIn(Slot.userDeck, icon.UserId);
        icon.SwitchEquipIconState(isUsed);
        icon.IsEnableClick = icon.IsEnableInteractAnim = !isUsed;
    }

    private void Choose(TRecord? candidate)
    {
        Chosen = candidate;
        StatusCompare.Compare(candidate);
        StatusCompare.EquipRemove(candidate is null);
        if (candidate is null) PagerCtrl.ClearSelection();
        DecisionButton.SetEnableEx(true);
    }
}
