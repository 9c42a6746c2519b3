/*
 * Shows the units in the order and filter that the sort process gives. Setup builds the rows and
 * the count from the whole list; the sort process then calls OnSortEnd, at once and after each new
 * choice, with the units to show.
 */
using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>The tab of units.</summary>
public sealed class DictionaryAllyUnitController() : DictionaryPages<BaseUnitListData>(LOADER_DICTIONARY_UNIT_ITEM_NAME)
{
    private StoryTransitionParameter? saveReplayStoryData;

    [Authored] private DictionaryUnitSortProcess SortProcess { get; set; } = null!;

    /// <param name="replayStoryData">Names the unit whose page comes first.</param>
    public void Setup(List<BaseUnitListData> baseUnitList, StoryTransitionParameter? replayStoryData)
    {
        Build(baseUnitList, line => line.display_flag);
        (saveReplayStoryData, SortProcess.OnSortEnd) = (replayStoryData, OnSortEnd);
        // Calls OnSortEnd before it returns, so the handler and the wanted unit must be set by
        // now.
        SortProcess.Setup(baseUnitList);
    }

    public void OnSortEnd(List<BaseUnitListData> list)
    {
        (var wanted, saveReplayStoryData) = (saveReplayStoryData, null);
        // Only the first sort looks for the wanted unit; later ones keep the present page. If the
        // filter hides the unit, FindIndex gives -1 and PageOf turns that into page 1.
        Show(list, wanted is null ? Page : PageOf(list.FindIndex(line => line.base_unit_id == wanted.BaseUnitID)));
    }

    public override void Release()
    {
        SortProcess.Release();
        base.Release();
    }
}
