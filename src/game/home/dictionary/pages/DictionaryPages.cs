using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Entries as pages of four rows. The rows are made once, and filled anew for every page.</summary>
public abstract class DictionaryPages<TEntry>(string rowTemplate) : DictionaryView where TEntry : class
{
    private readonly List<DictionaryRow<TEntry>> rows = [];
    private List<TEntry> shown = [];

    [Authored] private Grid ItemParentGrid { get; set; } = null!;
    [Authored] private PagerController PagerController { get; set; } = null!;

    /// <summary>How many of all entries the player has met.</summary>
    [Authored] private Label? CountLabel { get; set; }

    protected int Page => PagerController.NowPageNum;

    public void OnSetPageData(int pageNum)
    {
        var first = (pageNum - 1) * ITEM_OBJECT_MAX_NUM_ALLY_UNIT;
        foreach (var (index, row) in rows.Index()) row.Setup([.. shown.Skip(first + index * HORIZONTAL_ICON_NUM).Take(HORIZONTAL_ICON_NUM)]);
        if (AnimationCtrl.Exists()) AnimationCtrl.RestartAnimation();
    }

    public override void Release()
    {
        base.Release();
        foreach (var row in rows)
        {
            row.Release();
            row.SceneObject.DestroyNow();
        }
        rows.Clear();
        PagerController.Release();
        if (AnimationCtrl.Exists()) AnimationCtrl.Release();
    }

    protected void Build(List<TEntry> entries, Func<TEntry, bool> isMet)
    {
        while (rows.Count < VERTICAL_ITEM_NUM) rows.Add(Create<DictionaryRow<TEntry>>(rowTemplate, ItemParentGrid.SceneObject));
        ItemParentGrid.LayOut();
        CountLabel.Show($"{entries.Count(isMet)} / {entries.Count}");
        PagerController.SetFlickEvent(OnSetPageData);
        PagerController.SetPageNum(entries.Count, ITEM_OBJECT_MAX_NUM_ALLY_UNIT);
        if (AnimationCtrl.Exists()) AnimationCtrl.Setup(null);
        IsEndSetup = true;
    }

    /// <summary>Shows the page, or the last one when the list is too short for it.</summary>
    protected void Show(List<TEntry> entries, int page)
    {
        shown = entries;
        PagerController.SetPageNum(entries.Count, ITEM_OBJECT_MAX_NUM_ALLY_UNIT);
        PagerController.SetFirstPageData(Math.Min(page, PageOf(entries.Count - 1)));
    }

    /// <summary>The first page for an entry that isn't there.</summary>
    protected static int PageOf(int index) => Math.Max(0, index) / ITEM_OBJECT_MAX_NUM_ALLY_UNIT + 1;
}

public sealed class DictionaryAllyUnitController() : DictionaryPages<BaseUnitListData>(LOADER_DICTIONARY_UNIT_ITEM_NAME)
{
    private StoryTransitionParameter? saveReplayStoryData;

    [Authored] private DictionaryUnitSortProcess SortProcess { get; set; } = null!;

    /// <param name="replayStoryData">Names the unit whose page comes first.</param>
    public void Setup(List<BaseUnitListData> baseUnitList, StoryTransitionParameter? replayStoryData)
    {
        Build(baseUnitList, line => line.display_flag);
        (saveReplayStoryData, SortProcess.OnSortEnd) = (replayStoryData, OnSortEnd);
        SortProcess.Setup(baseUnitList);
    }

    public void OnSortEnd(List<BaseUnitListData> list)
    {
        (var wanted, saveReplayStoryData) = (saveReplayStoryData, null);
        Show(list, wanted is null ? Page : PageOf(list.FindIndex(line => line.base_unit_id == wanted.BaseUnitID)));
    }

    public override void Release()
    {
        SortProcess.Release();
        base.Release();
    }
}

public sealed class DictionaryWeaponController() : DictionaryPages<BaseWeaponListData>(LOADER_DICTIONARY_WEAPON_ITEM_NAME)
{
    [Authored] private DictionaryWeaponSortProcess SortProcess { get; set; } = null!;

    public void Setup(List<BaseWeaponListData> weaponList)
    {
        Build(weaponList, line => line.display_flag);
        SortProcess.OnSortEnd = OnSortEnd;
        SortProcess.Setup(weaponList);
    }

    public void OnSortEnd(List<BaseWeaponListData> list) => Show(list, Page);

    public override void Release()
    {
        SortProcess.Release();
        base.Release();
    }
}

public sealed class DictionaryEnemyUnitController() : DictionaryPages<EnemyListData>(LOADER_DICTIONARY_ENEMY_ITEM_NAME)
{
    public void Setup(List<EnemyListData> enemyList)
    {
        enemyList.Sort((one, other) => one.enemy_id.CompareTo(other.enemy_id));
        Build(enemyList, enemy => enemy.display_flag);
        Show([.. enemyList], PagerController.MIN_PAGE_NUM);
    }

    public void ReloadPage() => OnSetPageData(Page);
}
