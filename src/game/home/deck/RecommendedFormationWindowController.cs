/*
 * Proposes a whole deck from the player's belongings and sends it. Two groups of toggles hold one
 * weapon type and one attribute; the formation button then runs SetMainEquip, which puts the main
 * pair into Draft, and SetSubEquip, which rebuilds Draft with sub units and sub weapons around
 * that pair. The order matters, because SetSubEquip reads the main ids from Draft. If Draft is
 * still null at the end, a message appears and nothing is sent. Setup has to come first, since it
 * stores the player and the deck.
 */
namespace ONYR.UI.Scenes.Myroom.Deck;

/// <summary>Fills a whole deck with the best that the player has for one weapon type and attribute.</summary>
public sealed class RecommendedFormationWindowController : ComponentBase
{
    /// <summary>Also what has no attribute, which ALL leaves out.</summary>
    private const SortAttributeFlag AnyAttribute = (SortAttributeFlag)~0;
    private const string NoWeaponText = "この武将に合う武器を所持していないため\n\nおすすめ編成を完了できませんでした";

    private Player ownerPlayer = null!;
    private UserDeckData userDeck = null!;
    private Action<UserDeckData>? onFinishRecommendedFormation;
    private SortWeaponTypeFlag lastSelectTypeFilter;
    private SortAttributeFlag lastSelectAttributeFilter;

    [Authored] private List<WeaponTypeFlagToggle> WeaponTypeToggleList { get; set; } = [];
    [Authored] private List<AttributeFlagToggle> AttributeToggleList { get; set; } = [];

    /// <summary>What would be sent. None when the player has nothing that the best unit could carry.</summary>
    public UserDeckData? Draft { get; private set; }

    /// <summary>
    /// Turns the id into one bit. The subtraction binds tighter than the shift, so 1 gives 1, 2
    /// gives 2 and 3 gives 4; ids outside 1 to 3 give INVALID.
    /// </summary>
    public static SortWeaponTypeFlag GetWeaponTypeFlagFromWeaponTypeId(int weaponTypeId) =>
        weaponTypeId is >= 1 and <= 3 ? (SortWeaponTypeFlag)(1 << weaponTypeId - 1) : SortWeaponTypeFlag.INVALID;

    public void Setup(UserDeckData userDeck, Player ownerPlayer, Action<UserDeckData>? onUpdateDeckData)
    {
        (this.userDeck, this.ownerPlayer, onFinishRecommendedFormation) = (userDeck, ownerPlayer, onUpdateDeckData);
        foreach (var toggle in WeaponTypeToggleList) toggle.OnClickToggle = OnClickWeaponTypeToggle;
        foreach (var toggle in AttributeToggleList) toggle.OnClickToggle = OnClickAttributeToggle;
        // Called as if tapped, so that both filters and the looks of the toggles agree before the
        // player touches anything.
        OnClickWeaponTypeToggle(SortWeaponTypeFlag.SWORD);
        OnClickAttributeToggle(SortAttributeFlag.ALL);
    }

    public void OnClickWeaponTypeToggle(SortWeaponTypeFlag flag)
    {
        lastSelectTypeFilter = flag;
        foreach (var toggle in WeaponTypeToggleList)
        {
            toggle.UpdateWeaponTypeFilter(flag);
            // A toggle that is on takes no taps, so the current choice can only be replaced by
            // another. The filter is updated first because the check status is read here.
            toggle.SetColliderEnable(!toggle.IsEnableCheckStatus);
        }
    }

    public void OnClickAttributeToggle(SortAttributeFlag flag)
    {
        lastSelectAttributeFilter = flag;
        foreach (var toggle in AttributeToggleList)
        {
            toggle.UpdateAttributeFilter(flag);
            toggle.SetColliderEnable(!toggle.IsEnableCheckStatus);
        }
    }

    [Callable]
    public void OnClickFormationButton()
    {
        SetMainEquip(lastSelectTypeFilter, lastSelectAttributeFilter);
        SetSubEquip();
        if (Draft is null) StartRoutine(Dialogs.TellAsync(NoWeaponText));
        else StartRoutine(DeckEdits.SetAsync(ownerPlayer, userDeck, Draft, () =>
        {
            // The listener gets the deck object that Setup was given, not Draft.
            onFinishRecommendedFormation?.Invoke(userDeck);
            OnClickQuitButton();
        }));
    }

    [Callable] public void OnClickQuitButton() => NavigationHelper.GoBackWindow();

    /// <summary>The best unit, of the weapon type if there is one; then its best weapon, of the attributes if there is one.</summary>
    public void SetMainEquip(SortWeaponTypeFlag sortWeaponTypeFlag, SortAttributeFlag sortAttributeFlag)
    {
        const SortKind Score = SortKind.RECOMMENDED_FORMATION;
        // Cleared first, so that both ways out without a result leave null and not the draft of an
        // earlier press.
        Draft = null;
        // Falls back by joining two sorted lists: if no unit has the wanted type, the first list
        // is empty and the best of all types comes first. Only a player without any fitting unit
        // gets no further.
        if (Best<UserUnitData>(Score, sortWeaponTypeFlag).Concat(Best<UserUnitData>(Score)).FirstOrDefault() is not { } unit) return;
        // Taken from the unit and not from the toggle, since a unit found by the fallback may
        // carry another type.
        var carried = GetWeaponTypeFlagFromWeaponTypeId(MasterData.Unit[unit.unit_id].weapon_type_id);
        // The fallback here gives up the attributes but never the weapon type. With no weapon of
        // that type Draft stays null.
        var weapons = Best<UserWeaponData>(Score, carried, sortAttributeFlag).Concat(Best<UserWeaponData>(Score, carried));
        if (weapons.FirstOrDefault() is { } weapon)
            Draft = DeckEdits.Draft(userDeck.deck_number, unit.user_unit_id, weapon.user_weapon_id, ownerPlayer.Status!.rank);
    }

    /// <summary>The strongest others of the main unit's battle type.</summary>
    public void SetSubEquip()
    {
        if (Draft is not { main_user_unit_id: var unit, main_user_weapon_id: var weapon }) return;
        var battleType = MasterData.Unit[ownerPlayer.GetUnitData(unit)!.unit_id].battle_type_id;
        // Keeps the main pair and passes on all fitting ids, strongest first; they are not cut to
        // the number of slots here.
        Draft = DeckEdits.Draft(userDeck.deck_number, unit, weapon, ownerPlayer.Status!.rank,
            Subs<UserUnitData>(unit), Subs<UserWeaponData>(weapon));

        int[] Subs<T>(int main) where T : class =>
        [
            .. Best<T>(SortKind.TOTAL_POWER).Where(other => Belongings<T>.Kind.TraitsOf(other).BattleType == battleType)
                .Select(Belongings<T>.Kind.IdOf).Where(id => id != main),
        ];
    }

    private List<T> Best<T>(SortKind kind, SortWeaponTypeFlag types = SortWeaponTypeFlag.ALL, SortAttributeFlag attributes = AnyAttribute)
        where T : class
    {
        // Sort works on this new list, so the collection that FitForDecks returns keeps its own
        // order.
        List<T> all = [.. Belongings<T>.Kind.FitForDecks(ownerPlayer)];
        // What Sort returns is the length of the front part to keep: if it returns 4 for 10
        // records, positions 0 to 3 remain, best first.
        return all[..RosterOrder<T>.Sort(ownerPlayer, all, new(types, attributes, kind, ArrangementKind.DESCENDING_ORDER))];
    }
}
