/*
 * Puts the record in a slot beside a candidate for it and shows how level, values and abilities
 * would change. Setup must come first: it stores the owner, the kind of slot and the base figures,
 * and fills the base panel. Compare can then run for one candidate after another, measuring each
 * against those figures and rewriting the coloured labels of the base class. Both read a record
 * through the view that Belongings makes of it. Release lets go of both panels and of the
 * remembered abilities.
 */
namespace ONYR.UI.Scenes.Myroom;

public abstract class StatusComparisonDisplay<TRecord, TIcon> : StatusComparisonDisplayBase
    where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
{
    private Player? ownerPlayer;

    [Authored] private StatusDisplay<TRecord, TIcon> BaseStatusDisplay { get; set; } = null!;
    [Authored] protected StatusDisplay<TRecord, TIcon> CompareStatusDisplay { get; private set; } = null!;
    [Authored] private LimitBreakLevelDisplay? LimitBreakLevelDisplay { get; set; }
    [Authored] private UnitStatusTweenManager? StatusTweenManager { get; set; }

    public Action<TIcon>? OnUpdateFavoriteState { get; set; }

    private static Belongings<TRecord> Kind => Belongings<TRecord>.Kind;

    /// <summary>Shows what the slot holds, if anything, and asks for a candidate.</summary>
    public void Setup(TRecord? held, Player ownerPlayer, bool isMainEquip)
    {
        (this.ownerPlayer, this.isMainEquip) = (ownerPlayer, isMainEquip);
        // Handed on before the panels are filled, as a panel gives the callback to its icon while
        // it sets that up. A callback set later reaches the panels only at the next Setup.
        BaseStatusDisplay.OnUpdateFavoriteState = CompareStatusDisplay.OnUpdateFavoriteState = OnUpdateFavoriteState;
        // An empty slot keeps these zeros as its base, so a candidate with 300 HP counts as a rise
        // from 0.
        InitBaseData();
        SetObjectListDisplayState(EquipStateChangeObjectList, held is not null);
        SetActiveEmptyEquip(held is null);
        if (held is not null)
        {
            var view = Kind.ViewOf(held, ownerPlayer);
            (baseLevel, baseLimitBreakLevel, baseStatus) = (view.Level, view.LimitBreakLevel, StatusOf(view));
            beforeAbility = Kind.AbilitiesOf(held, view, isMainEquip);
            BaseStatusDisplay.Setup(held, ownerPlayer);
        }
        foreach (var type in Values) SetBeforeStatusLabel(type, GetStatusValueByType(baseStatus, type), EqualColor);
        SetBeforeStatusLabel(StatusType.LEVEL, baseLevel, EqualColor);
        // This marks the held abilities as lost, so ShowAbilitiesBefore has to follow to put them
        // back in the normal colour.
        CompareWithNothing();
        ShowAbilitiesBefore();
        SetObjectListDisplayState(InitDisableObjectList, false);
        SetActivePromptSelect(true);
        SetActiveRemoveEquip(false);
    }

    /// <summary>Without a candidate: what it would mean to empty the slot.</summary>
    public void Compare(TRecord? candidate)
    {
        SetObjectListDisplayState(InitDisableObjectList, true);
        SetActivePromptSelect(false);
        if (candidate is null)
        {
            CompareWithNothing();
            return;
        }
        var view = Kind.ViewOf(candidate, ownerPlayer);
        CompareStatusDisplay.Setup(candidate, ownerPlayer);
        foreach (var type in Values) SetCompareStatusLabel(type, GetStatusValueByType(StatusOf(view), type));
        SetCompareStatusLabel(StatusType.LEVEL, view.Level);
        SetCompareAbilityDisplay(Kind.AbilitiesOf(candidate, view, isMainEquip));
        if (StatusTweenManager.Exists())
            CompareStatus((type, isEqual) => StatusTweenManager.SetTweenEnableState(!isEqual, type), StatusOf(view));
        if (LimitBreakLevelDisplay.Exists()) LimitBreakLevelDisplay.Setup(baseLimitBreakLevel, view.LimitBreakLevel);
    }

    public void Release()
    {
        BaseStatusDisplay.Release();
        CompareStatusDisplay.Release();
        ReleaseStatusComparisonDisplay();
    }

    /// <summary>
    /// A record counts by its slot: Status in the main one, SubEquipStatus in a sub slot. Both
    /// sides of the comparison go through here, so they are measured alike.
    /// </summary>
    private ClientDeckData.BasicStatus StatusOf(ClientEquipmentData<TRecord> view) => isMainEquip ? view.Status : view.SubEquipStatus;
}
