/*
 * Pages through the enemies without a sort process, so Setup shows the first page itself.
 */
using static ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.DictionaryConst;

namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>The tab of enemies, always in the order of their ids.</summary>
public sealed class DictionaryEnemyUnitController() : DictionaryPages<EnemyListData>(LOADER_DICTIONARY_ENEMY_ITEM_NAME)
{
    public void Setup(List<EnemyListData> enemyList)
    {
        // Sorts the caller's own list in place; the pages then get a copy.
        enemyList.Sort((one, other) => one.enemy_id.CompareTo(other.enemy_id));
        Build(enemyList, enemy => enemy.display_flag);
        Show([.. enemyList], PagerController.MIN_PAGE_NUM);
    }

    /// <summary>
    /// Leaves out the base's restart of the animation when a page is turned.
    /// </summary>
    public override void OnSetPageData(int pageNum) => SetImgData(pageNum);

    public void ReloadPage() => SetImgData(Page);

    public void SetImgData(int pageNum)
    {
        foreach (var row in Rows.Cast<DictionaryEnemyItem>()) row.DisableIcons();
        FillRows(pageNum);
    }
}
