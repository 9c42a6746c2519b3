/*
 * Adds to the area list's items their remaining minutes and banner state, and to its scroll view a
 * choice made by code.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

public partial class BigBattleMenuAreaSelectItem
{
    public int RemainingTime => countdown.Left;

    public bool IsBannerLoading => loadTextureRoutine is { IsRunning: true };
}

public partial class BigBattleMenuAreaSelectScrollView
{
    /// <summary>Centres an entry and chooses it, as a tap would.</summary>
    public IEnumerator SelectArea(int index)
    {
        // Jumping comes first; the choice then waits until no item's banner is loading.
        JumpTo(index);
        while (itemList.Exists(item => item.IsBannerLoading)) yield return null;
        Choose(dataArray[index].big_battle_area_id);
    }
}
