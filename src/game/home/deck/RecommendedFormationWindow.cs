namespace ONYR.UI.Scenes.Myroom.Deck;

public sealed class RecommendedFormationWindowParameter : WindowParameterBase
{
    public required UserDeckData userDeck { get; init; }
    public required Player ownerPlayer { get; init; }
    public Action<UserDeckData>? onUpdateDeckData { get; init; }
}

/// <summary>Fills a whole deck with the best that the player has for one weapon type and attribute.</summary>
public sealed class RecommendedFormationWindow : WindowBase
{
    private RecommendedFormationWindowParameter asked = null!;
    private SortWeaponTypeFlag lastSelectTypeFilter;
    private SortAttributeFlag lastSelectAttributeFilter;

    [Authored] private List<WeaponTypeFlagToggle> WeaponTypeToggleList { get; set; } = [];
    [Authored] private List<AttributeFlagToggle> AttributeToggleList { get; set; } = [];

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        asked = (RecommendedFormationWindowParameter)parameter!;
        foreach (var toggle in WeaponTypeToggleList) toggle.OnClickToggle = OnClickWeaponTypeToggle;
        foreach (var toggle in AttributeToggleList) toggle.OnClickToggle = OnClickAttributeToggle;
        OnClickWeaponTypeToggle(SortWeaponTypeFlag.SWORD);
        OnClickAttributeToggle(SortAttributeFlag.ALL);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    public void OnClickWeaponTypeToggle(SortWeaponTypeFlag flag)
    {
        lastSelectTypeFilter = flag;
        foreach (var toggle in WeaponTypeToggleList) toggle.UpdateWeaponTypeFilter(flag);
    }

    public void OnClickAttributeToggle(SortAttributeFlag flag)
    {
        lastSelectAttributeFilter = flag;
        foreach (var toggle in AttributeToggleList) toggle.UpdateAttributeFilter(flag);
    }

    [Callable]
    public void OnClickFormationButton()
    {
        var (owner, deck) = (asked.ownerPlayer, asked.userDeck);
        if (DeckEdits.Recommend(owner, deck.deck_number, lastSelectTypeFilter, lastSelectAttributeFilter) is not { } draft) GoBack();
        else StartRoutine(DeckEdits.SetAsync(owner, deck, draft, () =>
        {
            asked.onUpdateDeckData?.Invoke(deck);
            GoBack();
        }));
    }

    [Callable] public void OnClickQuitButton() => GoBack();
}
