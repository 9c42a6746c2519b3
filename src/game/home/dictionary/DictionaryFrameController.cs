using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Shows one of the dictionary's views, and sets each up when it is first shown.</summary>
public sealed partial class DictionaryFrameController : ComponentBase
{
    [Authored] public DictionaryStoryController StoryController { get; private set; } = null!;
    [Authored] private DictionaryAllyUnitController AllyUnitController { get; set; } = null!;
    [Authored] private DictionaryEnemyUnitController EnemyUnitController { get; set; } = null!;
    [Authored] private DictionaryWeaponController WeaponController { get; set; } = null!;

    public List<BigBattleStoryAreaListData> BigBattleStoryAreaList { get; set; } = [];
    public List<BaseUnitListData> BaseUnitList { get; set; } = [];
    public List<EnemyListData> EnemyList { get; set; } = [];
    public List<BaseWeaponListData> BaseWeaponList { get; set; } = [];

    /// <summary>Where the player was before a story or a detail. Only the first view that is set up hears of it.</summary>
    public StoryTransitionParameter? StoryTransitionParameter { get; set; }

    /// <summary>In the order of the tabs.</summary>
    private DictionaryView[] Views => [StoryController, AllyUnitController, EnemyUnitController, WeaponController];

    public void Setup(TabState tabState)
    {
        SetupActive(tabState);
        if (Views[(int)tabState].IsEndSetup)
        {
            // Enemies' cells are filled anew each time; the other tabs stay as they were left.
            if (tabState == TabState.ENEMY_UNIT) EnemyUnitController.ReloadPage();
            return;
        }
        switch (tabState)
        {
            case TabState.STORY: StoryController.Setup(BigBattleStoryAreaList, StoryTransitionParameter); break;
            case TabState.ALLY_UNIT: AllyUnitController.Setup(BaseUnitList, StoryTransitionParameter); break;
            case TabState.ENEMY_UNIT: EnemyUnitController.Setup(EnemyList); break;
            case TabState.WEAPON: WeaponController.Setup(BaseWeaponList); break;
        }
        StoryTransitionParameter = null;
    }

    public void SetupActive(TabState tabState)
    {
        foreach (var (index, view) in Views.Index()) view.IsActive = index == (int)tabState;
    }

    public InfomationSwitchAnimationController? GetAnimationController(TabState tabState) => Views[(int)tabState].AnimationCtrl;

    public void Release()
    {
        foreach (var view in Views) view.Release();
    }
}
