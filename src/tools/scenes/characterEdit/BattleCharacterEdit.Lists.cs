/*
 * Fills two scroll views with the units and enemies of the master data. Opening a list fills it by
 * its checkboxes, and a search fills it by name instead. Both ways make a filter and end in Fill,
 * which replaces the rows of that view and remembers them in CharacterIDButtonList, shared by both
 * lists.
 */
namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

// The lists from which a unit's or an enemy's id is picked.
public sealed partial class BattleCharacterEdit
{
    [Authored] private SceneObject uiSelectUnitClassIDList { get; set; } = null!;
    [Authored] private SceneObject uiSelectEnemyIDList { get; set; } = null!;
    [Authored] private OnyrScrollView unitClassIDSelectScrollView { get; set; } = null!;
    [Authored] private OnyrScrollView enemyIDSelectScrollView { get; set; } = null!;
    [Authored] private TextInput unitClassNameSearchInput { get; set; } = null!;
    [Authored] private TextInput enemyNameSearchInput { get; set; } = null!;
    [Authored] private CheckBox toggleFlgMen { get; set; } = null!;
    [Authored] private CheckBox toggleFlgWomen { get; set; } = null!;
    [Authored] private CheckBox toggleFlgZako { get; set; } = null!;
    [Authored] private CheckBox toggleFlgMiddleBoss { get; set; } = null!;
    [Authored] private CheckBox toggleFlgBigBoss { get; set; } = null!;
    [Authored] private CheckBox toggleFlgFire { get; set; } = null!;
    [Authored] private CheckBox toggleFlgWater { get; set; } = null!;
    [Authored] private CheckBox toggleFlgWind { get; set; } = null!;
    [Authored] private CheckBox toggleFlgLight { get; set; } = null!;
    [Authored] private CheckBox toggleFlgDark { get; set; } = null!;

    /// <summary>The rows of the list that was filled last.</summary>
    public List<CharaEditCharacterIDButton> CharacterIDButtonList { get; } = [];

    [Callable]
    public void OpenUISelectUnitClassIDList()
    {
        // The list is filled anew at each opening, so it follows the checkboxes and drops an
        // earlier search.
        uiSelectUnitClassIDList.SetActive(true);
        UpdateUnitClassIDList();
    }

    [Callable]
    public void OpenUISelectEnemyIDList()
    {
        uiSelectEnemyIDList.SetActive(true);
        UpdateEnemyIDList();
    }

    [Callable] public void CloseUISelectUnitClassIDList() => uiSelectUnitClassIDList.SetActive(false);
    [Callable] public void CloseUISelectEnemyIDList() => uiSelectEnemyIDList.SetActive(false);

    /// <summary>
    /// Both boxes on list all units, one alone lists those whose sex is 0 or 1, and none leaves the
    /// list empty.
    /// </summary>
    [Callable]
    public void UpdateUnitClassIDList() => ListUnits(unit => (toggleFlgMen.IsChecked, toggleFlgWomen.IsChecked) switch
    {
        (true, true) => true,
        (true, false) => unit.sex == 0,
        (false, true) => unit.sex == 1,
        _ => false,
    });

    /// <summary>The list stays empty unless one type and one attribute are chosen.</summary>
    [Callable]
    public void UpdateEnemyIDList()
    {
        // The place of a box in the call gives the number that is compared with the master data,
        // so the order of the arguments must match its ids. With only toggleFlgMiddleBoss and
        // toggleFlgWind on, type is 2 and attribute is 3.
        var type = OnlyChecked(toggleFlgZako, toggleFlgMiddleBoss, toggleFlgBigBoss);
        var attribute = OnlyChecked(toggleFlgFire, toggleFlgWater, toggleFlgWind, toggleFlgLight, toggleFlgDark);
        // When either is null the comparison fails for each enemy. The two are worked out once,
        // before the filter runs.
        ListEnemies(enemy => enemy.enemy_type == type && enemy.attribute_id == attribute);
    }

    /// <summary>
    /// The checkboxes play no part in a search. Upper and lower case count as different, and a
    /// match anywhere in the name is enough.
    /// </summary>
    [Callable] public void SearchUnitClassIDList() => ListUnits(unit => unit.name.Contains(unitClassNameSearchInput.Value));
    [Callable] public void SearchEnemyIDList() => ListEnemies(enemy => enemy.name.Contains(enemyNameSearchInput.Value));

    /// <summary>The number, from 1, of the one that is on; none unless exactly one is.</summary>
    private static int? OnlyChecked(params CheckBox[] boxes) =>
        boxes.Count(box => box.IsChecked) == 1 ? Array.FindIndex(boxes, box => box.IsChecked) + 1 : null;

    /// <summary>
    /// Where is lazy: the filter runs while Refill goes through the records, so it must not depend
    /// on something that changes meanwhile.
    /// </summary>
    private void ListUnits(Func<MasterUnitData, bool> isListed) => Fill(unitClassIDSelectScrollView, MasterData.Unit.Values.Where(isListed),
        (row, unit) => row.SetupUnitClassInfo(unit.unit_id, unit.name, unit.sex, unit.rarity_id, isUnit: true));

    private void ListEnemies(Func<MasterEnemyData, bool> isListed) => Fill(enemyIDSelectScrollView, MasterData.Enemy.Values.Where(isListed),
        (row, enemy) => row.SetupEnemyInfo(enemy.enemy_id, enemy.name, enemy.attribute_id, isUnit: false));

    /// <summary>
    /// The one place where rows are made, for units and enemies alike. The setup action writes a
    /// record into its row.
    /// </summary>
    private void Fill<T>(OnyrScrollView view, IEnumerable<T> records, Action<CharaEditCharacterIDButton, T> setup)
    {
        // The list object is kept and only its content changes, so whoever holds it sees the new
        // rows. Rows of the other view are forgotten here, though that view is not touched.
        CharacterIDButtonList.Clear();
        CharacterIDButtonList.AddRange(view.Refill(records, setup));
    }
}
