/*
 * Fills three labels from the master data, by the kind of story and its id. Setup replaces all
 * three at once, so a kind without titles or an id that is not found empties them, and no earlier
 * title stays.
 */
using ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

namespace ONYR.UI.Scenes.Novel;

/// <summary>Writes the title of the episode that plays.</summary>
public sealed class NovelOnyrTitleSetter : ComponentBase
{
    [Authored] public Label EpisodeTitle { get; set; } = null!;
    [Authored] public Label EpisodeNo { get; set; } = null!;
    [Authored] public Label EponymName { get; set; } = null!;

    public void Setup(long storyId, StoryType storyType) => (EpisodeTitle.Text, EpisodeNo.Text, EponymName.Text) = storyType switch
    {
        StoryType.UNIT => OfUnit(storyId),
        StoryType.BIG_BATTLE => OfRaid(storyId),
        _ => ("", "", ""),
    };

    private static (string, string, string) OfRaid(long storyId)
    {
        if (MasterData.BigBattleStory.Get(storyId) is not { } story) return ("", "", "");
        // A missing area empties only the first label; the name of the episode still shows.
        return (MasterData.BigBattleArea.Get(story.big_battle_area_id)?.name ?? "", story.scenario_name, "");
    }

    /// <summary>The last episodes are about the unit after its awakening.</summary>
    private static (string, string, string) OfUnit(long storyId)
    {
        if (MasterData.UnitStory.Get(storyId) is not { } story) return ("", "", "");
        var arousal = MasterData.UnitArousal.Values.FirstOrDefault(row => row.before_unit_id == story.base_unit_id);
        // If unit 10 awakens into unit 20, a story of type AROUSAL shows 20 and the other stories
        // show 10. A unit without an awakening shows as itself.
        var unit = MasterData.Unit.Get(arousal is null ? story.base_unit_id : story.type == (int)StoryTypeUnit.AROUSAL
            ? arousal.after_unit_id : arousal.before_unit_id);
        return unit is null ? ("", "", "") : (unit.name, story.scenario_name, $"[{unit.eponym}]");
    }
}
