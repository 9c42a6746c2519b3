/*
 * Builds the rows of a raid area's episodes, adds the locked one that follows, and loads the
 * area's banner. The base class owns the rows, and Release drops both rows and banner.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>A raid area's episodes under its banner.</summary>
public sealed class BigBattleEpisodePopupWindowController : EpisodeListController
{
    [Authored] private TextureLoader BannerTextureLoader { get; set; } = null!;

    public Task SetupAsync(BigBattleEpisodePopupWindowParameter parameter)
    {
        if (parameter.bigBattleStoryAreaListData is not { } area) return Task.Empty();
        // A missing list and an empty one both fail this pattern; otherwise last is the final
        // episode.
        if (area.big_battle_story_list is not [.., var last] stories)
        {
            Debug.LogWarning("ストーリーが１つも解放されておりません");
            return Task.Empty();
        }
        foreach (var story in stories) AddRow().Setup(area.big_battle_area_id, story, OnActiveNewIcon);
        // If the list ends with episode 12, this finds the one that names 12 as its predecessor.
        var next = MasterData.BigBattleStory.Values.FirstOrDefault(story => story.before_big_battle_story_id == last.big_battle_story_id);
        if (next is not null) AddRow().SetupNext(next);
        LayOut();
        return new(BannerTextureLoader.LoadAsync(BannerOf(area.big_battle_area_id)));
    }

    public override void Release()
    {
        base.Release();
        BannerTextureLoader.Release();
    }
}
