/*
 * Lists raid areas as banners and opens an area's episodes on a tap. After a story, SetupAsync
 * finds the area it belongs to, and OpenStoryRewardWindowAsync shows the reward, whose closing
 * opens the episodes. Both ways share replayAreaData, which must last until the episode window has
 * come in; its callback then clears it.
 */
using ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>A banner for each area with stories. After a story it shows its reward, and then its area's episodes again.</summary>
public sealed class DictionaryStoryScrollViewController : ComponentBase
{
    private readonly List<DictionaryStoryBattleItem> banners = [];
    private BigBattleStoryAreaListData[] areas = [];
    private BigBattleStoryAreaListData? replayAreaData;
    private MasterStoryRewardData? reward;
    /// <summary>
    /// True from the opening of a window until the episode window has come in, so taps on banners
    /// are ignored all through the reward window too.
    /// </summary>
    private bool isOpeningWindow;

    [Authored] private ScrollViewController ScrollViewController { get; set; } = null!;

    public Task SetupAsync(List<BigBattleStoryAreaListData> areaList, StoryTransitionParameter? transition)
    {
        areas = [.. areaList];
        ScrollViewController.Setup(areas.Length, CreateItemList, OnInitializeItem);
        // Stays null when the story is unknown or its area isn't listed; the reward is then
        // dropped as well.
        if (transition is not null && MasterData.BigBattleStory.TryGetValue(transition.StoryID, out var story))
            replayAreaData = Array.Find(areas, area => area.big_battle_area_id == story.big_battle_area_id);
        reward = replayAreaData is null ? null : transition!.StoryRewardData;
        return Task.Empty();
    }

    /// <summary>Called when the screen has come in.</summary>
    public void OpenStoryRewardWindowAsync()
    {
        if (reward is null) OpenBigBattleStoryWindowAsync();
        else Open<EpisodeRewardGetWindow>(
            new EpisodeRewardGetWindowParameter { storyRewardData = reward, onCloseWindow = OnCloseRewardWindow });
        // Cleared so that a second call doesn't show the reward again.
        reward = null;
    }

    public void OnClickBanner(BigBattleStoryAreaListData area)
    {
        if (isOpeningWindow) return;
        replayAreaData = area;
        OpenBigBattleStoryWindowAsync();
    }

    public void OnCloseRewardWindow() => OpenBigBattleStoryWindowAsync();

    public void OnEndOfFrameInEpisodeWindow() => (replayAreaData, isOpeningWindow) = (null, false);

    public void Release()
    {
        foreach (var banner in banners)
        {
            banner.Release();
            banner.SceneObject.DestroyNow();
        }
        banners.Clear();
        (areas, replayAreaData, reward, isOpeningWindow) = ([], null, null, false);
    }

    private void OpenBigBattleStoryWindowAsync()
    {
        if (replayAreaData is null) return;
        Open<BigBattleEpisodePopupWindow>(new BigBattleEpisodePopupWindowParameter
        {
            bigBattleStoryAreaListData = replayAreaData,
            OnEndOfFramIn = OnEndOfFrameInEpisodeWindow,
        });
    }

    private void Open<T>(WindowParameter parameter) where T : NavigationWindow
    {
        // A hidden tab opens nothing, and the flag must not be set then, or banners would stay
        // deaf to taps.
        if (!SceneObject.ActiveInHierarchy) return;
        isOpeningWindow = true;
        StartRoutine(Dialogs.OpenAsync<T>(parameter));
    }

    private void CreateItemList(int count, SceneObject parent)
    {
        // Makes only the banners still lacking: with 4 present and 6 wanted, it adds 2.
        while (banners.Count < count)
        {
            banners.Add(DictionaryConst.Create<DictionaryStoryBattleItem>(
                DictionaryConst.LOADER_DICTIONARY_STORY_BATTLE_ITEM_NAME, parent));
            banners[^1].OnClickBanner = OnClickBanner;
        }
    }

    /// <summary>
    /// Real indices run downwards from zero, so -3 gives areas[3]. An index outside the list gives
    /// null, which hides the banner.
    /// </summary>
    private void OnInitializeItem(SceneObject item, int wrapIndex, int realIndex) =>
        item.GetComponent<DictionaryStoryBattleItem>()!.Setup(areas.ElementAtOrDefault(-realIndex));
}
