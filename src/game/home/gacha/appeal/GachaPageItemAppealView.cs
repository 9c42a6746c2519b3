/*
 * Cycles through a gacha's featured units and weapon pairs in an endless routine. Setup stores the
 * list and StartAnimation starts the routine, which takes each item through setup, entrance,
 * waiting, exit and release. A tap doesn't switch items itself: it shortens the wait through
 * nextTime, which the routine checks in each frame. Release stops the routine but keeps the list,
 * so the animation can be started again.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.GachaAppealItem;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Shows what a gacha features, one item after the other, for as long as its page is in the middle.</summary>
public sealed class GachaPageItemAppealView : ComponentBase
{
    private List<GachaAppealItem> appealItemList = [];
    private PagerDragScrollView pagerDragView = null!;
    private Action<bool>? onEnablePager;
    private GachaAppealItemViewBase? currentView;
    private Routine? rotation;
    private PicturesAhead? nextPictures;
    /// <summary>
    /// Measured in unscaled time, the earliest moment at which the present item may leave.
    /// </summary>
    private double nextTime;
    /// <summary>
    /// True only while an item is waiting on show, the one phase in which a tap counts.
    /// </summary>
    private bool isUpdateActive;

    [Authored] private GachaAppealUnitViewController UnitViewCtrl { get; set; } = null!;
    [Authored] private GachaAppealWeaponViewController WeaponViewCtrl { get; set; } = null!;
    [Authored] private PagerButtonDragScrollView PagerButtonDragView { get; set; } = null!;

    public void Setup(GetGachaListResponseData.GachaData gachaData, PagerDragScrollView dragView, Action<bool>? onEnablePager,
        SceneObject? weaponEffectResource)
    {
        PagerButtonDragView.PagerDragView = pagerDragView = dragView;
        (this.onEnablePager, WeaponViewCtrl.EffectResource) = (onEnablePager, weaponEffectResource);
        appealItemList = ItemsOf(gachaData.push_list);
    }

    /// <summary>Units alone, then weapons in pairs. A weapon that is left over isn't shown.</summary>
    public static List<GachaAppealItem> ItemsOf(GetGachaListResponseData.PushData[] featured) =>
    [
        .. featured.Where(each => each.unit_id != 0).Select(each => new GachaAppealItem(AppealItemType.UNIT, each.unit_id, 0)),
        .. featured.Where(each => each is { unit_id: 0, weapon_id: not 0 }).Chunk(2).Where(pair => pair.Length == 2)
            .Select(pair => new GachaAppealItem(AppealItemType.WEAPON, pair[0].weapon_id, pair[1].weapon_id)),
    ];

    public void InitializeActive()
    {
        UnitViewCtrl.InitializeActive();
        WeaponViewCtrl.InitializeActive();
    }

    public void StartAnimation()
    {
        // A second start replaces the running rotation, as two would fight over the same views.
        rotation?.Stop();
        if (appealItemList.Count > 0) rotation = StartRoutine(Rotate());
    }

    private IEnumerator Rotate()
    {
        // Has no end of its own and runs until it is stopped. Three items go 0, 1, 2, 0, and a
        // single one follows itself, since (0 + 1) % 1 is 0.
        for (var index = 0; ; index = (index + 1) % appealItemList.Count)
        {
            var item = appealItemList[index];
            var view = currentView = ViewOf(item);
            // Shown before its setup, because a beast's mask puts off its loading while it is
            // hidden.
            view.IsActive = true;
            // Paging is held off while the item loads, and is allowed again before the entrance.
            onEnablePager?.Invoke(false);
            yield return Until(done => view.Setup(item, pagerDragView, done));
            onEnablePager?.Invoke(true);
            yield return Until(view.ViewIn);
            Expect(appealItemList[(index + 1) % appealItemList.Count]);

            (isUpdateActive, nextTime) = (true, Clock.UnscaledTime + GachaConst.GACHA_APPEAL_VIEW_UPDATE_INTERVAL_TIME);
            while (Clock.UnscaledTime < nextTime || view.IsAction() || IsInUse()) yield return null;
            // From here on taps are ignored, so none can reach an item that is already leaving.
            isUpdateActive = false;
            yield return Until(view.ViewOut);
            while (IsInUse()) yield return null;
            // Units share one view and weapon pairs another, so a view has to be empty before its
            // next setup.
            view.Release();
        }
    }

    private GachaAppealItemViewBase ViewOf(GachaAppealItem item) => item.ItemType == AppealItemType.UNIT ? UnitViewCtrl : WeaponViewCtrl;

    /// <summary>Has an item's pictures unpacked while the one before is on show, so that there is no gap between them.</summary>
    private void Expect(GachaAppealItem item)
    {
        // What was unpacked last time belongs to the item that has just come in. It is let go only
        // now, when that item has loaded its pictures.
        nextPictures?.Dispose();
        nextPictures = AssetBundleManager.Instance.UnpackAhead(ViewOf(item).PackagesOf(item));
    }

    /// <summary>The next item would speak into a window, or load in the middle of a swipe.</summary>
    private bool IsInUse() => pagerDragView.IsDragging() || NavigationHelper.CanGoBackWindow() || NavigationHelper.IsTransition();

    /// <summary>
    /// Turns a method with a callback into a wait. A callback that comes at once costs no frame,
    /// and one that never comes holds the rotation here.
    /// </summary>
    private static IEnumerator Until(Action<Action> start)
    {
        var isDone = false;
        start(() => isDone = true);
        while (!isDone) yield return null;
    }

    /// <summary>Moves on to the next item.</summary>
    [Callable]
    public void OnClickView()
    {
        if (!isUpdateActive || pagerDragView.IsDragging()) return;
        // Ends the timed part of the wait. An open window or a transition still holds the item
        // back.
        nextTime = Clock.UnscaledTime;
        // There is a view by now, since isUpdateActive is set only after currentView.
        currentView!.CancelAction();
    }

    public void Release()
    {
        // Has to come first, or the rotation could set up another item while the views are being
        // emptied.
        rotation?.Stop();
        nextPictures?.Dispose();
        isUpdateActive = false;
        UnitViewCtrl.Release();
        WeaponViewCtrl.Release();
        InitializeActive();
    }
}
