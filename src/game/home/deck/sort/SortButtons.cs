/*
 * Draws the choices of a sort and filter setting and reports clicks on them. An owner sets the
 * callbacks, works out the new setting when one is called, and passes it to the Update methods,
 * which redraw. SortChoiceButton and FlagToggle do the drawing, and the sealed classes add the
 * value compared with the setting. A click alone changes no look.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>A button of a group in which one is chosen. Its caption is a sprite.</summary>
public abstract class SortChoiceButton : ComponentBase
{
    [Authored] protected Button SortButton { get; private set; } = null!;
    [Authored] private Sprite ButtonTextSprite { get; set; } = null!;

    /// <summary>
    /// Grey wins over chosen. For "hp", a chosen button gets "btnbase1_m_gn" with "btntxt_on_hp",
    /// and a grey one "btnbase1_m_wh" with "btntxt_hp_g", chosen or not.
    /// </summary>
    protected void Show(string name, bool isChosen, bool isGrey = false)
    {
        SortButton.NormalSprite = isChosen && !isGrey ? "btnbase1_m_gn" : "btnbase1_m_wh";
        ButtonTextSprite.SetSpriteName(isGrey ? $"btntxt_{name}_g" : $"btntxt_{(isChosen ? "on" : "off")}_{name}");
    }
}

/// <summary>
/// Stands for one SortKind. The numeric value of the kind is the index into Names, so a change to
/// the enum's order needs the same change there.
/// </summary>
public sealed class SortKindButton : SortChoiceButton
{
    /// <summary>In the order of the kinds.</summary>
    private static readonly string[] Names =
    [
        "rarity", "unitlevel", "get_order", "hp", "atk", "def", "spi", "weapontype_order", "syllabaryorder",
        "attribute_order", "favorite", "sellamount", "rank", "lastlogin", "totalpower", "role", "weaponlevel", "unread",
    ];

    [Authored] private SortKind SortKind { get; set; }

    public Action<SortKind>? OnClickButton { get; set; }

    /// <summary>
    /// A value outside the table, negative ones included, gives an empty name instead of an
    /// exception.
    /// </summary>
    public static string NameOf(SortKind kind) => Names.ElementAtOrDefault((int)kind) ?? "";

    public void UpdateSortKind(SortKind kind) => Show(NameOf(SortKind), kind == SortKind);

    [Callable] public void OnClickSortButton() => OnClickButton?.Invoke(SortKind);
}

public sealed class ArrangementKindButton : SortChoiceButton
{
    /// <summary>
    /// Remembered so that SetButtonEnable can redraw without being told the direction again.
    /// </summary>
    private bool isButtonSelect;

    [Authored] private ArrangementKind ArrangementKind { get; set; } = ArrangementKind.DESCENDING_ORDER;

    public Action<ArrangementKind>? OnClickButton { get; set; }

    public void UpdateArrangementKindButton(ArrangementKind kind)
    {
        isButtonSelect = kind == ArrangementKind;
        // Hands back the present enabled state, which leaves it as it is and redraws with the new
        // choice.
        SetButtonEnable(SortButton.Enabled);
    }

    public void SetButtonEnable(bool isEnable)
    {
        SortButton.Enabled = isEnable;
        // DESCENDING_ORDER while disabled gives "btntxt_descending_order_g"; enabled and not
        // chosen, it gives "btntxt_off_descending_order".
        Show($"{ArrangementKind}".ToLowerInvariant(), isButtonSelect, isGrey: !isEnable);
    }

    [Callable] public void OnClickArrangementKindButton() => OnClickButton?.Invoke(ArrangementKind);
}

/// <summary>A check box for one bit of a filter, or for all of them. It only reports the click; its owner says what is ticked.</summary>
public abstract class FlagToggle<TFlag> : ComponentBase where TFlag : struct, Enum
{
    [Authored] protected TFlag Flag { get; private set; }
    [Authored] private SceneObject Mark { get; set; } = null!;

    /// <summary>Whether it is ticked while everything is chosen.</summary>
    [Authored] private bool IsEnableAll { get; set; } = true;

    /// <summary>
    /// Read from the mark itself, so it tells what was last drawn, not what has just been clicked.
    /// </summary>
    public bool IsEnableCheckStatus => Mark.ActiveSelf;
    public Action<TFlag>? OnClickToggle { get; set; }

    [Callable] public void OnClickBox() => OnClickToggle?.Invoke(Flag);

    /// <summary>
    /// Blocks or allows touches without altering the tick. The object needs a TouchArea, or this
    /// throws.
    /// </summary>
    public void SetColliderEnable(bool isEnable) => GetComponent<TouchArea>()!.Enabled = isEnable;

    /// <summary>
    /// A full filter contains every bit, so HasFlag would tick all boxes; IsEnableAll decides
    /// instead. With it off, the FIRE box is clear while all is chosen and ticked for FIRE and
    /// WATER. A box whose Flag is ALL is clear for that partial filter, because HasFlag needs every
    /// bit.
    /// </summary>
    protected void Show(TFlag chosen, TFlag all) => Mark.SetActive(chosen.Equals(all) ? IsEnableAll : chosen.HasFlag(Flag));
}

/// <summary>
/// Supplies the weapon type value that counts as a full filter.
/// </summary>
public sealed class WeaponTypeFlagToggle : FlagToggle<SortWeaponTypeFlag>
{
    public void UpdateWeaponTypeFilter(SortWeaponTypeFlag flag) => Show(flag, SortWeaponTypeFlag.ALL);
}

public sealed class AttributeFlagToggle : FlagToggle<SortAttributeFlag>
{
    public void UpdateAttributeFilter(SortAttributeFlag flag) => Show(flag, SortAttributeFlag.ALL);
}
