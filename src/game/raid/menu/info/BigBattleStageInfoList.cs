namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>A page of a stage's information. A few lines share it evenly, and more scroll.</summary>
public abstract class BigBattleStageInfoList<TItem> : ComponentBase where TItem : Component
{
    private readonly List<TItem> itemList = [];
    private float? leastCellHeight;

    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private Grid Grid { get; set; } = null!;
    [Authored] private SceneObject ItemBase { get; set; } = null!;

    public void ReleaseList()
    {
        foreach (var item in itemList) item.SceneObject.Destroy();
        itemList.Clear();
    }

    protected void Fill<TData>(IEnumerable<TData> entries, Action<TItem, TData> setup)
    {
        foreach (var entry in entries)
        {
            itemList.Add(Util.Instantiate<TItem>(ItemBase, Grid.SceneObject));
            setup(itemList[^1], entry);
        }
        var (least, lines) = (leastCellHeight ??= Grid.CellHeight, (itemList.Count + Grid.PerLine - 1) / Grid.PerLine);
        Grid.CellHeight = least + Math.Max(0, (ScrollView.Panel.ClipSize.Y - lines * least) / (lines + 1));
        Grid.LayOut();
        ScrollView.ResetPosition();
    }
}

/// <summary>A stage's missions, one for each field.</summary>
public sealed class BigBattleStageInfoMissionScrollView : BigBattleStageInfoList<BigBattleStageInfoMission>
{
    public void CreateList(GetBigBattleStageInfoResponseData.UserBigBattleMissionData[] missionDatas) =>
        Fill(missionDatas, (row, mission) => row.Setup(mission));
}

/// <summary>All that can drop on the stage whose tables are loaded, each thing once.</summary>
public sealed class BigBattleStageInfoDropItemScrollView : BigBattleStageInfoList<BigBattleStageInfoDropItem>
{
    /// <summary>The stage whose pop-up comes back after a thing's window; 0 on a screen.</summary>
    public int StageId { get; set; }

    public void CreateList() =>
        Fill(MasterData.DropItem!.Values.DistinctBy(row => (row.goods_type_id, row.goods_id)), (icon, drop) => icon.Setup(drop, StageId));
}
