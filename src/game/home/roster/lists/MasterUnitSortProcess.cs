namespace ONYR.UI.Scenes.Myroom.Unit;

[Flags] public enum UnitAttributeFlag { INVALID = 0, FIRE = 1, WATER = 2, WIND = 4, LIGHT = 8, DARK = 16, NONE = 32, ALL = 63 }

[Flags] public enum UnitWeaponTypeFlag { INVALID = 0, SWORD = 1, LANCE = 2, BOW = 4, GUN = 8, ALL = 15 }

/// <summary>
/// Keeps a list of all units in the order of their table. No filter takes a unit out of that list. At present only a gallery shows it.
/// </summary>
public sealed partial class MasterUnitSortProcess : ComponentBase
{
    [Authored] public MasterUnitListScrollView MasterUnitListScrollView { get; set; } = null!;

    /// <summary>Nobody sets or reads it at present.</summary>
    public Action? sortEndAction { get; set; }

    public void Setup()
    {
        MasterUnitListScrollView.Sort([.. MasterData.Unit.Values]);
        MasterUnitListScrollView.ProcessingItems(icon => icon.IsActive = FilterTest(icon));
    }

    public static bool FilterTest(UnitIconExtension icon) => true;
}
