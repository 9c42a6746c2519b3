/*
 * Draws filter choices for weapon type, attribute and rarity. The owner calls an Update method, or
 * OnCandidateUnitRarityFilter, with the whole filter, and each control compares it with its own
 * Flag. A click just hands that Flag to the owner's callback, so the picture stays as it is until
 * the owner calls back with the new filter.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>A button for one bit of a filter, whose sprite tells whether the bit is set.</summary>
public abstract class FilterButton<TFlag> : ComponentBase where TFlag : struct, Enum
{
    [Authored] public TFlag Flag { get; set; }
    [Authored] public Button? Button { get; set; }
    [Authored] private Sprite? ButtonSprite { get; set; }

    public Action<TFlag>? OnClickButton { get; set; }

    protected void Show(TFlag chosen, string name)
    {
        // Without a Button nothing is drawn. The one name goes to both the button's normal state
        // and the sprite, which keeps them alike. HasFlag wants all bits of Flag, so a button for
        // several bits is on only when all of them are set.
        if (Button.Exists()) ButtonSprite.Show(Button.NormalSprite = (chosen.HasFlag(Flag) ? "btn_on_" : "btn_off_") + name);
    }
}

public sealed class WeaponTypeFilterButton : FilterButton<SortWeaponTypeFlag>
{
    public WeaponTypeFilterButton() => Flag = SortWeaponTypeFlag.ALL;

    /// <summary>
    /// LANCE and BOW have sprites under other names: a filter of SWORD alone shows the LANCE button
    /// as "btn_off_spear".
    /// </summary>
    public void UpdateWeaponTypeFilter(SortWeaponTypeFlag flag) => Show(flag, Flag switch
    {
        SortWeaponTypeFlag.SWORD => "sword",
        SortWeaponTypeFlag.LANCE => "spear",
        SortWeaponTypeFlag.BOW => "arrow",
        _ => "",
    });

    [Callable] public void OnClickTypeButton() => OnClickButton?.Invoke(Flag);
}

public sealed class AttributeFilterButton : FilterButton<SortAttributeFlag>
{
    public AttributeFilterButton() => Flag = SortAttributeFlag.ALL;

    /// <summary>
    /// The filter passed in decides on or off, while this button's own Flag picks the picture.
    /// </summary>
    public void UpdateAttributeFilter(SortAttributeFlag flag) => Show(flag, Flag switch
    {
        SortAttributeFlag.FIRE => "fire",
        SortAttributeFlag.WATER => "water",
        SortAttributeFlag.WIND => "wind",
        SortAttributeFlag.LIGHT => "holy",
        SortAttributeFlag.DARK => "dark",
        _ => "",
    });

    [Callable] public void OnClickAttributeButton() => OnClickButton?.Invoke(Flag);
}

/// <summary>
/// Passes RarityFlag.ALL along, so that a full filter is drawn by the IsEnableAll setting and not
/// bit by bit.
/// </summary>
public sealed class UnitRarityFlagToggle : FlagToggle<RarityFlag>
{
    public void OnCandidateUnitRarityFilter(RarityFlag flag) => Show(flag, RarityFlag.ALL);
}
