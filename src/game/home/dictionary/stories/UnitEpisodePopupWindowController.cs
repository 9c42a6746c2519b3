/*
 * Builds the rows of a unit's episodes under its status display, then adds the next locked one if
 * the player owns a form of the unit. The base class keeps the rows.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>A unit's episodes under its icon and name.</summary>
public sealed class UnitEpisodePopupWindowController : EpisodeListController
{
    [Authored] private UnitStatusDisplay UnitStatus { get; set; } = null!;

    public void Setup(UnitEpisodePopupWindowParameter? parameter)
    {
        if (parameter is null) return;
        UnitStatus.Setup(MasterData.Unit[parameter.baseUnitId]);
        // Only a missing list stops here; an empty one goes on and may still show the next
        // episode.
        if (parameter.unitStoryListData is not { } stories)
        {
            Debug.LogWarning("武将ストーリーが設定されておりません");
            return;
        }
        foreach (var story in stories) AddRow().Setup(story, parameter.baseUnitId, parameter.goBackScreenType, OnActiveNewIcon);
        if (GetUnit(parameter.unitListData) is { } unit && NextStory(unit, parameter.baseUnitId, stories) is { } next)
            AddRow().SetupNext(next);
        LayOut();
    }

    public override void Release()
    {
        base.Release();
        UnitStatus.Release();
    }

    /// <summary>
    /// Takes the first listed form that the player owns, or null if there is none.
    /// </summary>
    private static UserUnitData? GetUnit(BaseUnitListData.UnitListData[]? forms) =>
        forms?.Select(form => UserData.Player.UnitDataList?.Find(unit => unit.unit_id == form.unit_id))
            .FirstOrDefault(unit => unit is not null);

    /// <summary>
    /// Takes the lowest sort order that is neither opened by the unit nor released: with 1 released
    /// and 2 and 3 closed, it returns 2.
    /// </summary>
    private static MasterUnitStoryData? NextStory(UserUnitData unit, int baseUnitId, BaseUnitListData.UnitStoryListData[] released) =>
        MasterData.UnitStory.Values.Where(story => story.base_unit_id == baseUnitId).OrderBy(story => story.sort_order)
            .FirstOrDefault(story => !story.IsOpenedBy(unit) && !Array.Exists(released, open => open.unit_story_id == story.unit_story_id));
}
