/*
 * Spreads a slice of a page over a fixed set of cells. The cells are made at the first Setup and
 * only filled again after that, so turning pages creates nothing.
 */
using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Five cells of the dictionary. Those that get no entry hide.</summary>
public abstract class DictionaryRow<TEntry>(string cellTemplate) : ComponentBase where TEntry : class
{
    private readonly List<DictionaryCell<TEntry>> cells = [];

    [Authored] private Grid Grid { get; set; } = null!;

    public void Setup(TEntry?[] entries)
    {
        MakeCells();
        // With three entries, the cells at index 3 and 4 get null and hide.
        foreach (var (index, cell) in cells.Index()) cell.Setup(entries.ElementAtOrDefault(index));
    }

    /// <summary>
    /// Frees what the cells show but keeps the cells themselves; DictionaryPages destroys the row's
    /// object afterwards.
    /// </summary>
    public void Release() => cells.ForEach(cell => cell.Release());

    protected void MakeCells()
    {
        if (cells.Count > 0) return;
        while (cells.Count < HORIZONTAL_ICON_NUM) cells.Add(Create<DictionaryCell<TEntry>>(cellTemplate, Grid.SceneObject));
        Grid.LayOut();
    }
}

/// <summary>
/// These types only bind an entry type to its cell template.
/// </summary>
public sealed class DictionaryUnitItem() : DictionaryRow<BaseUnitListData>(LOADER_DICTIONARY_UNIT_ICON_NAME);
public sealed class DictionaryWeaponItem() : DictionaryRow<BaseWeaponListData>(LOADER_DICTIONARY_WEAPON_ICON_NAME);
public sealed partial class DictionaryEnemyItem() : DictionaryRow<EnemyListData>(LOADER_DICTIONARY_ENEMY_ICON_NAME)
{
    /// <summary>Hides all five cells. The row itself stays.</summary>
    public void DisableIcons() => Setup([]);
}
