/*
 * Runs the setup of the whole dictionary as one chain. SetupAsync wires the tab handlers, then
 * Fill fetches the lists into UserData, hands them to the frame and calls TabInit, which runs the
 * handler of the first tab and so makes the frame set up that view. Later clicks take the same
 * handlers. The handlers and the frame's lists must therefore be in place before TabInit.
 */
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Fetches the dictionary's lists, and opens the tab that the player came for.</summary>
public sealed class DictionaryScreenController : ComponentBase
{
    [Authored] private TextureLoader BackGround { get; set; } = null!;
    [Authored] private DictionaryTabController TabController { get; set; } = null!;
    [Authored] public DictionaryFrameController FrameController { get; private set; } = null!;

    /// <summary>That of the first tab shown.</summary>
    public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    /// <param name="parameter">Says nothing at present: what the player came for stands in <see cref="UserData"/>.</param>
    public Task SetupAsync(DictionaryScreenParameter? parameter)
    {
        (TabController.OnTabStory, TabController.OnTabAllyUnit) = (OnClickStory, OnClickAllyUnit);
        (TabController.OnTabEnemyUnit, TabController.OnTabWeapon, AnimationCtrl) = (OnClickEnemyUnit, OnClickWeapon, null);
        // The background loads alongside the lists, and the task ends when both are done.
        return WhenAllTask(new Task(Fill()),
            new Task(BackGround.LoadAsync(ImageResourceSetting.DictionaryResource.GetBackgroundImageName())));
    }

    public void OnClickStory() => FrameController.Setup(TabState.STORY);
    public void OnClickAllyUnit() => FrameController.Setup(TabState.ALLY_UNIT);
    public void OnClickEnemyUnit() => FrameController.Setup(TabState.ENEMY_UNIT);
    public void OnClickWeapon() => FrameController.Setup(TabState.WEAPON);

    public void Release()
    {
        // Views clear their IsEndSetup here, so the next visit sets them up again with the newly
        // fetched lists.
        FrameController.Release();
        BackGround.Release();
    }

    private IEnumerator Fill()
    {
        yield return DictionaryLists.FetchStories();
        yield return DictionaryLists.FetchUnits();
        // Raids keep this list up to date.
        if (UserData.DictionaryEnemyList is null) yield return DictionaryLists.FetchEnemies();
        yield return DictionaryLists.FetchWeapons();

        // The frame takes over the transition parameter and UserData loses it, so a later visit
        // doesn't jump to the same place again.
        var frame = FrameController;
        (frame.BigBattleStoryAreaList, frame.BaseUnitList) = (UserData.BigBattleStoryAreaList ?? [], UserData.DictionaryUnitList ?? []);
        (frame.EnemyList, frame.BaseWeaponList) = (UserData.DictionaryEnemyList ?? [], UserData.DictionaryWeaponList ?? []);
        (frame.StoryTransitionParameter, UserData.StoryTransitionParameter) = (UserData.StoryTransitionParameter, null);

        // Read before TabInit, because the frame drops the parameter as soon as it has set up a
        // view. Without one, the story tab opens.
        var tab = frame.StoryTransitionParameter?.TabState ?? TabState.STORY;
        TabController.TabInit(tab,
            frame.BigBattleStoryAreaList.Exists(area => !area.read_flag), frame.BaseUnitList.Exists(line => line.new_flag));
        AnimationCtrl = frame.GetAnimationController(tab);
    }
}
