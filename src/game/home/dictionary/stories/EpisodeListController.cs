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
        storyItemList.Add(DictionaryConst.Create<DictionaryStoryListItem>(DictionaryConst.LOADER_DICTIONARY_STORY_LIST_ITEM_NAME, Grid.SceneObject));
        return storyItemList[^1];
    }

    protected void LayOut()
    {
        Grid.LayOut();
        ScrollView.ResetPosition();
    }
}

public sealed class BigBattleEpisodePopupWindowController : EpisodeListController
{
    [Authored] private TextureLoader BannerTextureLoader { get; set; } = null!;

    public Task SetupAsync(BigBattleEpisodePopupWindowParameter parameter)
    {
        if (parameter.bigBattleStoryAreaListData is not { } area) return Task.Empty();
        if (area.big_battle_story_list is not [.., var last] stories)
        {
            Debug.LogWarning("ストーリーが１つも解放されておりません");
            return Task.Empty();
        }
        foreach (var story in stories) AddRow().Setup(area.big_battle_area_id, story, OnActiveNewIcon);
        if (MasterData.BigBattleStory.Values.FirstOrDefault(story => story.before_big_battle_story_id == last.big_battle_story_id) is { } next)
            AddRow().SetupNext(next);
        LayOut();
        return new(BannerTextureLoader.LoadAsync(BannerOf(area.big_battle_area_id)));
    }

    public override void Release()
    {
        base.Release();
        BannerTextureLoader.Release();
    }
}

public sealed class UnitEpisodePopupWindowController : EpisodeListController
{
    [Authored] private UnitStatusDisplay UnitStatus { get; set; } = null!;

    public void Setup(UnitEpisodePopupWindowParameter? parameter)
    {
        if (parameter is null) return;
        UnitStatus.Setup(MasterData.Unit[parameter.baseUnitId]);
        if (parameter.unitStoryListData is not { } stories)
        {
            Debug.LogWarning("武将ストーリーが設定されておりません");
            return;
        }
        foreach (var story in stories) AddRow().Setup(story, parameter.baseUnitId, parameter.goBackScreenType, OnActiveNewIcon);
        if (GetUnit(parameter.unitListData) is { } unit && NextStory(unit, parameter.baseUnitId, stories) is { } next) AddRow().SetupNext(next);
        LayOut();
    }

    public override void Release()
    {
        base.Release();
        UnitStatus.Release();
    }

    private static UserUnitData? GetUnit(BaseUnitListData.UnitListData[]? forms) =>
        forms?.Select(form => UserData.Player.UnitDataList?.Find(unit => unit.unit_id == form.unit_id)).FirstOrDefault(unit => unit is not null);

    private static MasterUnitStoryData? NextStory(UserUnitData unit, int baseUnitId, BaseUnitListData.UnitStoryListData[] released) =>
        MasterData.UnitStory.Values.Where(story => story.base_unit_id == baseUnitId).OrderBy(story => story.sort_order)
            .FirstOrDefault(story => !story.IsOpenedBy(unit) && !Array.Exists(released, open => open.unit_story_id == story.unit_story_id));
}

public static class UnitStoryRules
{
    /// <summary>The first episode comes with the unit, others at a level, the last ones by its arousal. The server goes by this too.</summary>
    public static bool IsOpenedBy(this MasterUnitStoryData story, UserUnitData unit) => (StoryTypeUnit)story.type switch
    {
        StoryTypeUnit.BUILD_UP => unit.level >= story.level,
        StoryTypeUnit.AROUSAL => unit.unit_id != story.base_unit_id,
        _ => true,
    };
}
