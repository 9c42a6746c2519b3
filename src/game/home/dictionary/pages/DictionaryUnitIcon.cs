/*
 * Fills a cell of the unit tab from its list entry and opens that unit's detail screen. The base
 * cell calls the overrides: one tells whether the unit has been met, one draws it, one reacts to a
 * choice. Icon and rarity both come from the master row of the entry's base unit.
 */
using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>A unit in the dictionary, marked while one of its stories is unread.</summary>
public sealed class DictionaryUnitIcon() : DictionaryCell<BaseUnitListData>(TabState.ALLY_UNIT)
{
    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    [Authored] private SceneObject BadgeIcon { get; set; } = null!;

    public override void Release() => UnitIcon.Release();
    protected override bool IsMet(BaseUnitListData entry) => entry.display_flag;

    /// <summary>
    /// Draws the entry and hands its rarity back to the base cell.
    /// </summary>
    protected override int Show(BaseUnitListData entry)
    {
        BadgeIcon.SetActive(entry.HasUnreadStory());
        UnitIcon.Setup(MasterData.Unit[entry.base_unit_id], IconSize, UNIT_ICON_DEPTH);
        return MasterData.Unit[entry.base_unit_id].rarity_id;
    }

    protected override void Open(BaseUnitListData entry) => NavigationHelper.GoToScreen<DictionaryDetailScreen>(
        new DictionaryDetailScreenParameter { detailType = DictionaryDetailType.UNIT, detailTargetId = entry.base_unit_id });
}
