/*
 * A press only reports this button's own kind through OnClickButton; the mark moves when the
 * listener calls UpdateSortKind on the buttons of the group.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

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
    /// The kind is the index into Names, so a new kind needs its name at the same place. A kind
    /// outside the array gives an empty string, not an exception.
    /// </summary>
    public static string NameOf(SortKind kind) => Names.ElementAtOrDefault((int)kind) ?? "";

    /// <summary>The chosen one can't be pressed.</summary>
    public void UpdateSortKind(SortKind kind)
    {
        Show(NameOf(SortKind), kind == SortKind);
        GetComponent<TouchArea>()!.Enabled = kind != SortKind;
    }

    [Callable] public void OnClickSortButton() => OnClickButton?.Invoke(SortKind);
}
