/*
 * Turns lists of new units and weapons into a series of windows. Setup stores the lists and the
 * finishing callback, and the base class takes Windows when play starts and runs its entries in
 * turn.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Presents the units and then the weapons that the player has for the first time.</summary>
public sealed class NewItemGetProduction : WindowSeriesProduction
{
    private List<MasterUnitData> units = [];
    private List<MasterWeaponData> weapons = [];

    [Authored] private OnyrPanelDepth WindowPanelDepth { get; set; } = OnyrPanelDepth.FrontWindow;
    [Authored] private int WindowPanelDepthOffset { get; set; }

    /// <summary>
    /// Null lists become empty ones. If both are empty, the series finishes at once without a
    /// window.
    /// </summary>
    public void Setup(List<MasterUnitData>? newGetUnitList, List<MasterWeaponData>? newGetWeaponList, Action? onFinishAllProduct) =>
        (units, weapons, OnFinishProduct) = (newGetUnitList ?? [], newGetWeaponList ?? [], onFinishAllProduct);

    public override void Release() => (units, weapons) = ([], []);

    /// <summary>
    /// Show is an iterator, so building the list opens nothing yet. Two units and one weapon give
    /// three entries, the weapon at index 2.
    /// </summary>
    protected override IEnumerable<IEnumerator> Windows() =>
    [
        .. units.Select(unit => Show<NewUnitGetWindow>(new NewUnitGetWindowParameter
        {
            masterUnit = unit,
            windowPanelDepth = WindowPanelDepth,
            windowPanelDepthOffset = WindowPanelDepthOffset,
        })),
        .. weapons.Select(weapon => Show<NewWeaponGetWindow>(new NewWeaponGetWindowParameter
        {
            masterWeapon = weapon,
            windowPanelDepth = WindowPanelDepth,
            windowPanelDepthOffset = WindowPanelDepthOffset,
        })),
    ];
}
