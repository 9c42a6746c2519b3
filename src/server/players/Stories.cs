using System.Text.Json.Serialization;
using ONYR.UI.Scenes.Novel;
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.Server.Players;

/// <summary>Which stories are open to a player, and which of them were read.</summary>
public sealed class Stories(Store store, long player)
{
    /// <summary>Earlier versions have saved when that was, which nobody misses.</summary>
    [Stored("SeenStory")]
    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
    private sealed class SeenStory;

    /// <summary>
    /// The raid menu plays an area's first story before any win there: it is listed once it was read, or from a win on. How it all began is
    /// told by no tutorial, and waits here for who has finished the first.
    /// </summary>
    public IEnumerable<MasterBigBattleStoryData> OfRaids => MasterData.BigBattleStory.Values.OrderBy(story => story.sort_order)
        .Where(story => WasRead(StoryType.BIG_BATTLE, story.big_battle_story_id)
            || (IsOfTutorials(story) ? TellerOf(story) is null && IsOver(TutorialConst.INITIAL_TUTORIAL_ID)
                : Clears(story) >= Math.Max(1, story.big_battle_clear_amount)));

    public IEnumerable<MasterUnitStoryData> OfUnits =>
        from unit in new Possessions(store, player).Units
        join story in MasterData.UnitStory.Values on MasterData.Unit[unit.unit_id].base_unit_id equals story.base_unit_id
        where story.IsOpenedBy(unit) || WasRead(StoryType.UNIT, story.unit_story_id)
        orderby story.sort_order
        select story;

    public bool HasUnread => OfRaids.Any(story => !WasRead(StoryType.BIG_BATTLE, story.big_battle_story_id))
        || OfUnits.Any(story => !WasRead(StoryType.UNIT, story.unit_story_id));

    /// <summary>Each that is read is remembered, so there must be an end to them.</summary>
    public bool IsOpen(StoryType type, long id) => type switch
    {
        StoryType.BIG_BATTLE => MasterData.BigBattleStory.TryGetValue(id, out var story) && Clears(story) >= story.big_battle_clear_amount,
        StoryType.UNIT => OfUnits.Any(story => story.unit_story_id == id),
        _ => type == StoryType.OTHER && MasterData.Tutorial.Values.Any(row => row.tutorial_story_id == id),
    };

    public bool WasRead(StoryType type, long id) => store.Find<SeenStory>(player, Key(type, id)) is not null
        || type == StoryType.BIG_BATTLE && MasterData.BigBattleStory.GetSpecifiedMaster(id) is { } story && IsOfTutorials(story)
            && TellerOf(story) is { } teller && IsOver(teller);

    public void MarkRead(StoryType type, long id) => store.Save(new SeenStory(), player, Key(type, id));

    /// <summary>No win opens what the tutorials tell.</summary>
    private int Clears(MasterBigBattleStoryData story) =>
        IsOfTutorials(story) ? 0 : StageProgress.ClearsIn(store, player, story.big_battle_area_id);

    private static bool IsOfTutorials(MasterBigBattleStoryData story) =>
        MasterData.BigBattleArea[story.big_battle_area_id].type == (int)BigBattleMenuConst.AreaType.TUTORIAL;

    /// <summary>The tutorial that tells it. Their area keeps the tutorials' stories in the order of their numbers.</summary>
    private static int? TellerOf(MasterBigBattleStoryData story) =>
        MasterData.Tutorial.Values.FirstOrDefault(row => row.tutorial_story_id == story.sort_order)?.tutorial_id;

    private bool IsOver(int tutorial) => store.Find<UserTutorialData>(player, tutorial) is { tutorial_play_flag: false };

    private static string Key(StoryType type, long id) => $"{(int)type} {id}";
}
