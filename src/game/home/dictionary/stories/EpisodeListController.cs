using ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>The episodes that are open, and below them the next one with what opens it.</summary>
public abstract class EpisodeListController : ComponentBase
{
    private readonly List<DictionaryStoryListItem> storyItemList = [];

    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private Grid Grid { get; set; } = null!;

    /// <summary>All marks for new beat in time with it.</summary>
    [Authored] private Animator NewIconBaseAnimator { get; set; } = null!;

    public static string BannerOf(int areaId) => ImageResourceSetting.BigBattle.BigBattleAreaSelect.BannerTextureNameFromAreaId(areaId);

    /// <summary>Puts a mark in step, and hands it back.</summary>
    public Animator OnActiveNewIcon(Animator animator)
    {
        animator.Skip(NewIconBaseAnimator.Current().NormalisedTime);
        return animator;
    }

    public virtual void Release()
    {
        foreach (var row in storyItemList) row.SceneObject.DestroyNow();
        storyItemList.Clear();
    }

    [Callable] public void OnClickCloseButton() => NavigationHelper.GoBackWindow();

    protected DictionaryStoryListItem AddRow()
    {
        storyItemList.Add(DictionaryConst.Create<DictionaryStoryListItem>(
            DictionaryConst.LOADER_DICTIONARY_STORY_LIST_ITEM_NAME, Grid.SceneObject));
        return storyItemList[^1];
    }

    protected void LayOut()
    {
        Grid.LayOut();
        ScrollView.ResetPosition();
    }
}
