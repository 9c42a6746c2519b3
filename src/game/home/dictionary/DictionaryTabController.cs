/*
 * Turns a selected tab into a call of its handler. TabInit sets the badges and the selected button
 * and then runs the handler itself, so the four handlers must be assigned before it is called.
 */
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>The dictionary's four tabs, with marks for stories that are unread.</summary>
public sealed class DictionaryTabController : ComponentBase
{
    [Authored] private SceneObject StoryBadgeObj { get; set; } = null!;
    [Authored] private SceneObject AllyUnitBadgeObj { get; set; } = null!;
    [Authored] private RadioButtonController TabButton { get; set; } = null!;

    public Action? OnTabStory { get; set; }
    public Action? OnTabAllyUnit { get; set; }
    public Action? OnTabEnemyUnit { get; set; }
    public Action? OnTabWeapon { get; set; }

    public void TabInit(TabState state, bool isStoryBadge, bool isAllyUnitBadge)
    {
        StoryBadgeObj.SetActive(isStoryBadge);
        AllyUnitBadgeObj.SetActive(isAllyUnitBadge);
        TabButton.InitButtonSelectState((int)state);
        OnChangeSelection((int)state);
    }

    /// <summary>
    /// The handlers stand in the order of TabState, whose value serves as the index. An index
    /// outside the four, or a handler that isn't set, does nothing.
    /// </summary>
    [Callable]
    public void OnChangeSelection(int selectionIndex) =>
        ((Action?[])[OnTabStory, OnTabAllyUnit, OnTabEnemyUnit, OnTabWeapon]).ElementAtOrDefault(selectionIndex)?.Invoke();
}
