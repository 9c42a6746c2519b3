using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>One page of the gacha screen: a banner over a column of buttons.</summary>
public abstract class GachaPageViewBase : ComponentBase
{
    [Authored] public PagerDragScrollView PagerDragView { get; set; } = null!;
    [Authored] public ScrollView ScrollView { get; set; } = null!;
    [Authored] protected GachaTitleBanner TitleBanner { get; set; } = null!;
    [Authored] private Table ItemRoot { get; set; } = null!;
    [Authored] private TweenAlpha PanelAlpha { get; set; } = null!;

    /// <summary>Empty room below the last item, so that it can be scrolled clear of the footer.</summary>
    [Authored] private SceneObject End { get; set; } = null!;

    public int GachaId { get; protected set; }

    /// <summary>From the first item to the last.</summary>
    public int PageTableHeight { get; private set; }

    protected SceneObject ItemParent => ItemRoot.SceneObject;

    public virtual void Release()
    {
        TitleBanner.Release();
        ItemParent.DestroyChildren();
    }

    /// <summary>The page is on its way to the middle.</summary>
    public abstract void InitializeBeforeActive();

    public abstract void ChangeActive();
    public abstract void ChangeInactive();

    public void InitializeViewPanel() => ScrollView.Panel.Alpha = PAGE_PANEL_DEFAULT_ALPHA;

    public void FadeinPage() =>
        PanelAlpha.Run(PAGE_PANEL_DEFAULT_ALPHA, PAGE_PANEL_TARGET_ALPHA, PAGE_PANEL_FADEIN_DELAY, PAGE_PANEL_FADEIN_DURATION);

    public void SetPagerScrollView(ScrollView pager) => PagerDragView.PagerScrollView = pager;

    public void RepositionItem()
    {
        ItemRoot.LayOut();
        End.Transform.SetLocalY(WidgetBounds.Of(ItemParent, ScrollView.Transform)?.Y ?? 0);
        ResetScrollPosition();
        if (ItemParent.Children is [var first, ..] items)
            PageTableHeight = (int)(MathF.Abs(items[^1].Transform.LocalPosition.Y) - MathF.Abs(first.Transform.LocalPosition.Y));
    }

    public void ResetScrollPosition() => ScrollView.ResetPosition();

    /// <summary>The gacha's first setting of a kind, with the draws that are left of it: -1 without a limit.</summary>
    public static MasterGachaSettingData? GetSettingData(GetGachaListResponseData.GachaData gachaData, int executeType, out int useCount)
    {
        var entry = Array.Find(gachaData.gacha_setting_list,
            each => MasterData.GachaSetting.GetSpecifiedMaster(each.gacha_setting_id)?.execute_type == executeType);
        useCount = entry is { use_limit_flag: true } ? entry.use_count : GACHA_USE_NO_LIMIT;
        return entry is null ? null : MasterData.GachaSetting[entry.gacha_setting_id];
    }
}
