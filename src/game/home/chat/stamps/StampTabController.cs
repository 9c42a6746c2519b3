namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The palette's two tabs: all stamps, and those that were sent last.</summary>
public sealed partial class StampTabController : ComponentBase
{
    private StampTabType selectTab = StampConst.DEFAULT_SELECT_TAB_TYPE;
    private StampType stampType;
    private Action<int>? onSelectStamp;

    [Authored] private StampPageController PageCtrl { get; set; } = null!;
    /// <summary>Hidden while all stamps fit on one page.</summary>
    [Authored] private RadioButtonController TabButtonCtrl { get; set; } = null!;

    public void Setup(StampType type, Action<int>? onSelect)
    {
        (stampType, onSelectStamp, PageCtrl.OnSelectStamp) = (type, onSelect, OnClickStamp);
        TabButtonCtrl.InitButtonSelectState((int)selectTab);
        OnChangeTab((int)selectTab);
    }

    [Callable]
    public void OnChangeTab(int selectionIndex)
    {
        selectTab = (StampTabType)selectionIndex;
        if (selectTab == StampTabType.HISTORY)
        {
            UpdateStampList();
            return;
        }
        var excluded = (int)(stampType == StampType.BATTLE ? StampActionType.OTHER : StampActionType.BATTLE);
        var stamps = MasterData.Stamp.Values.Where(stamp => stamp.action_type != excluded).OrderBy(stamp => stamp.sort_order).ToList();
        TabButtonCtrl.SceneObject.SetActive(stamps.Count > StampConst.PAGE_STAMP_NUM_MAX);
        PageCtrl.CreateList(stamps);
    }

    /// <summary>Brings the history up to date, when that is what shows.</summary>
    public void UpdateStampList()
    {
        if (selectTab != StampTabType.HISTORY) return;
        var ids = StampLocalHistoryManager.GetLatestHistory(stampType) ?? [];
        PageCtrl.CreateList([.. ids.Where(MasterData.Stamp.ContainsKey).Select(id => MasterData.Stamp[id])]);
    }

    public void SetStampInputEnable(bool isEnable) => PageCtrl.SetStampInputEnable(isEnable);

    private void OnClickStamp(int stampId)
    {
        if (onSelectStamp is null) return;
        onSelectStamp(stampId);
        // Without tabs there is no way to the history.
        if (TabButtonCtrl.SceneObject.ActiveSelf) StampLocalHistoryManager.UpdateHistory(stampId, stampType);
    }
}
