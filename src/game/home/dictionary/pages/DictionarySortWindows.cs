/*
 * Gives the dictionary's unit and weapon sort windows types of their own, with a parameter to
 * match each, and leaves the work to the shared bases. The controllers add a quit button that
 * closes the window like the close button.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Window.Dictionary;

public sealed class DictionaryUnitSortWindowParameter : UnitSortWindowParameterBase;
public sealed class DictionaryWeaponSortWindowParameter : WeaponSortWindowParameterBase;

public sealed class DictionaryUnitSortWindow : SortWindowBase;
public sealed class DictionaryWeaponSortWindow : SortWindowBase;

public sealed class DictionaryUnitSortWindowController : UnitSortWindowController
{
    [Callable] public void OnClickQuitButton() => OnClickCloseButton();

    /// <summary>
    /// Neither order reads the direction, so choosing an arrangement would change nothing.
    /// </summary>
    protected override bool IgnoresArrangement(SortKind kind) => kind is SortKind.UNREAD or SortKind.SYLLABARY_ORDER;
}

public sealed class DictionaryWeaponSortWindowController : WeaponSortWindowController
{
    [Callable] public void OnClickQuitButton() => OnClickCloseButton();
}
