/*
 * Shows one episode as a row and plays it on a tap. Both kinds of story, and the locked next one,
 * go through the private Show, which stores the episode that taps and the reward lookup rely on.
 * Play reports a first reading to the server, marks the cached list, leaves a parameter for the
 * screen to return to, and only then changes to the novel scene.
 */
using ONYR.UI.Scenes.Novel;
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>An episode of a raid or a unit. A tap plays it; the next one to come is locked.</summary>
public sealed class DictionaryStoryListItem : ComponentBase
{
    /// <param name="OwnerId">The area, or the unit's first form.</param>
    private sealed record Episode(StoryType Type, long Id, int OwnerId, bool IsRead, Type GoBackScreenType);

    /// <summary>
    /// Null on a locked row, which therefore has no reward and ignores taps.
    /// </summary>
    private Episode? episode;
    private Func<Animator, Animator>? onActiveNewIcon;

    [Authored] private Animator NewIconAnimator { get; set; } = null!;
    [Authored] private SceneObject UnreleasedObj { get; set; } = null!;
    [Authored] private Label NumberLabel { get; set; } = null!;
    [Authored] private Label StoryNameLabel { get; set; } = null!;
    [Authored] private Label ReleaseTextLabel { get; set; } = null!;
    [Authored] private Sprite LockIconSprite { get; set; } = null!;
    [Authored] private SceneObject AlreadyIconObj { get; set; } = null!;
    [Authored] private SceneObject StoryRewardTextObject { get; set; } = null!;
    [Authored] private TextureLoader RewardTextreLoader { get; set; } = null!;
    [Authored] private Button ItemButton { get; set; } = null!;

    /// <summary>A unit's stories bring rewards too, but only the rows of raids show them, as well as the mark of what was read.</summary>
    private MasterStoryRewardData? Reward => episode is { Type: StoryType.BIG_BATTLE }
        ? MasterData.StoryReward.Values.FirstOrDefault(row => row.story_id == episode.Id && row.story_type == (int)episode.Type) : null;

    /// <param name="entry">None, which nobody gives at present, hides the row.</param>
    public void Setup(int areaId, BigBattleStoryAreaListData.BigBattleStoryListData? entry, Func<Animator, Animator>? onActiveNewIcon)
    {
        (IsActive, this.onActiveNewIcon) = (entry is not null, onActiveNewIcon);
        // The row is already hidden here, and its earlier texts stay as they were.
        if (entry is null) return;
        var story = MasterData.BigBattleStory[entry.big_battle_story_id];
        Show(new(StoryType.BIG_BATTLE, entry.big_battle_story_id, areaId, entry.read_flag, typeof(DictionaryScreen)),
            story.scenario_name, story.name);
    }

    /// <param name="entry">None, which nobody gives at present, hides the row.</param>
    public void Setup(BaseUnitListData.UnitStoryListData? entry, int baseUnitId, Type goBackScreenType,
        Func<Animator, Animator>? onActiveNewIcon)
    {
        (IsActive, this.onActiveNewIcon) = (entry is not null, onActiveNewIcon);
        if (entry is null) return;
        var story = MasterData.UnitStory[entry.unit_story_id];
        Show(new(StoryType.UNIT, entry.unit_story_id, baseUnitId, entry.read_flag, goBackScreenType), story.scenario_name, story.name);
    }

    /// <summary>
    /// Without an episode, Show locks the row and prints the explanation as the condition for
    /// opening it.
    /// </summary>
    public void SetupNext(MasterBigBattleStoryData story) => Show(null, story.scenario_name, story.name, story.explanation);
    public void SetupNext(MasterUnitStoryData story) => Show(null, story.scenario_name, story.name, story.explanation);

    public void SetActiveNewIcon(bool isActive)
    {
        // Shown before the callback, which moves the animator to the point the shared beat has
        // reached.
        NewIconAnimator.SceneObject.SetActive(isActive);
        if (isActive) onActiveNewIcon?.Invoke(NewIconAnimator);
    }

    [Callable]
    public void OnClickButton()
    {
        // During a transition the tap is dropped, so one story can't start on top of another
        // change of scene.
        if (episode is not null && !NavigationHelper.IsTransition()) StartRoutine(Play(episode));
    }

    private void Show(Episode? released, string number, string name, string condition = "")
    {
        (episode, IsActive, ItemButton.Enabled) = (released, true, released is not null);
        (NumberLabel.Text, StoryNameLabel.Text, ReleaseTextLabel.Text) = (number, name, condition);
        UnreleasedObj.SetActive(released is null);
        // The condition ends at the row's edge, and the lock stands before it.
        LockIconSprite.Transform.LocalPosition = new(-(LockIconSprite.Width + ReleaseTextLabel.PrintedSize.X), 0, 0);
        // A locked row matches neither this pattern nor the next, so it bears no mark at all.
        SetActiveNewIcon(released is { IsRead: false });
        AlreadyIconObj.SetActive(released is { IsRead: true, Type: StoryType.BIG_BATTLE });
        // Reward looks at the stored episode, so this works only after the assignment at the top
        // of the method.
        StoryRewardTextObject.SetActive(Reward is not null);
        if (Reward is { } reward)
            RewardTextreLoader.Show(ImageResourceSetting.Goods.GetGoodsThumbName(reward.goods_type_id, reward.goods_id));
    }

    /// <summary>A first reading brings a reward, so the story begins only when the server knows of it.</summary>
    private IEnumerator Play(Episode played)
    {
        var isRaid = played.Type == StoryType.BIG_BATTLE;
        // An episode that was read before skips the server and starts at once.
        if (!played.IsRead)
        {
            var report = StoryApiClient.PlayStory(new() { story_id = played.Id, story_type = (int)played.Type });
            // Input is blocked only while the report is under way; the block ends with this
            // statement, whether or not the report succeeded.
            using (CommonUI.BlockInput()) yield return report;
            // On failure nothing is marked and the player stays on the list.
            if (!report.Succeeded) yield break;
            // Brings the cached list in line with the server without fetching it again. The record
            // in hand doesn't change: its IsRead stays false, which the next step needs to tell a
            // first reading.
            if (isRaid) DictionaryLists.MarkRaidStoryRead(played.OwnerId, played.Id);
            else DictionaryLists.MarkUnitStoryRead(played.OwnerId, played.Id);
        }
        // Must come before the change of scene, since the returning screen looks for what is
        // stored here.
        CreateStoryTransitionParameter(played);
        OnyrSound.Instance.SavePlayingBGM();
        NavigationHelper.GoToScene(SceneType.NOVEL_SCENE, new NovelSceneParameter
        {
            isResetSceneHistories = false,
            isClearScreenStack = false,
            storyId = played.Id,
            storyType = played.Type,
            goBackScreenType = played.GoBackScreenType,
            bookName = isRaid ? ImageResourceSetting.Other.Story.GetBigBattleStoryName(played.Id)
                : ImageResourceSetting.Other.Story.GetUnitStoryName(played.Id),
        });
    }

    /// <summary>Leaves word for the screen that the story returns to.</summary>
    private void CreateStoryTransitionParameter(Episode played)
    {
        if (played.Type == StoryType.BIG_BATTLE)
        {
            // The reward is passed on only after a first reading. For an episode read earlier it
            // is null, and the screen goes straight to the area's episodes.
            UserData.StoryTransitionParameter =
                new() { StoryID = played.Id, TabState = TabState.STORY, StoryRewardData = played.IsRead ? null : Reward };
            return;
        }
        // UnitEpisodePopupWindow.ReopenAfterStory takes this value, clears it, and opens the
        // episodes of the unit named by detailTargetId.
        UserData.DictionaryDetailTransitionParameter =
            new() { detailTargetId = played.OwnerId, unitWindowOption = UnitDetailWindowOption.CreateDictionaryCustomize() };
        // Keeps the parameter the present screen was opened with; a screen without one leaves the
        // cached value alone.
        if (NavigationHelper.GetCurrentScreen() is ScreenBase { ScreenParameter: { } opened }) UserData.CacheScreenParam = opened;
    }
}
