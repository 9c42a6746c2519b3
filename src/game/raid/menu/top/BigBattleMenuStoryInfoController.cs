namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>How far the player is in an area's story, and what opens the next episode.</summary>
public sealed class BigBattleMenuStoryInfoController : ComponentBase
{
    private long storyId;

    /// <summary>The line with the wins that are missing; its child tells which episode they open.</summary>
    [Authored] private Label CountLabel { get; set; } = null!;
    [Authored] private Label ExplainLabel { get; set; } = null!;
    [Authored] private Label CompleteLabel { get; set; } = null!;
    [Authored] private Label StoryNumberLabel { get; set; } = null!;
    [Authored] private SceneObject UnReadStoryInfo { get; set; } = null!;
    [Authored] private BigBattleConditionIconDisplay ConditionIconDisplay { get; set; } = null!;

    public int StoryMasterDataCount { get; private set; }

    public void Setup(TopResponseData.UserBigBattleAreaData? area)
    {
        if (area is null) return;
        ConditionIconDisplay.Setup(area, isLarge: true);
        StoryMasterDataCount = RaidLists.Episodes(area.big_battle_area_id).Count;
        var (story, current) = (area.big_battle_story_data, RaidLists.CurrentEpisode(area));
        UnReadStoryInfo.SetActive(story is { read_flag: false });
        CompleteLabel.SceneObject.SetActive(story is { read_flag: true, story_complete_flag: true });
        CountLabel.SceneObject.SetActive(story is { read_flag: true, story_complete_flag: false });
        if (story is null) return;
        storyId = story.current_release_big_battle_story_id;
        CompleteLabel.Text = $"～　{MasterData.BigBattleArea[area.big_battle_area_id].name}　完結　～";
        (CountLabel.Text, ExplainLabel.Text) = ($"{story.next_release_clear_amount}回", $"クリアで{current + 1}話開放！");
        // A server may name no current episode when all are open.
        StoryNumberLabel.Text = $"{(current == 0 && story.story_complete_flag ? StoryMasterDataCount : current)}/{StoryMasterDataCount}";
    }

    [Callable] public void OnClickReadStoryButton() => DictionaryScreen.OpenAtStory(storyId);

    protected override void OnEnabled() => ConditionIconDisplay.StartFlashAnimation();
}
