namespace ONYR.UI.Scenes.Myroom.Item;

public sealed class ItemDetailWindowParameter : WindowParameterBase
{
    public int goodsId { get; set; }

    /// <summary>0 stands for material items.</summary>
    public int goodsTypeId { get; set; }
    public int windowPanelDepth { get; set; } = (int)OnyrPanelDepth.FrontWindow;
    public int windowPanelDepthOffset { get; set; }
    public Action? onCloseWindowAction { get; set; }
}

/// <summary>What an item is, and the raids in which it is found.</summary>
public sealed class ItemDetailWindow : WindowBase
{
    private const int PictureSize = 144, PictureDepth = 2;
    private Action? onCloseWindowAction;

    [Authored] private TextureLoader IconTexture { get; set; } = null!;
    [Authored("frame")] private RarityFrame RarityFrame { get; set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;
    [Authored] private SceneObject DropDisplayObj { get; set; } = null!;
    [Authored] private SceneObject EmptyDropDisplayObj { get; set; } = null!;
    [Authored] private EnemyIcon[] DropIcons { get; set; } = [];

    [Callable] public void OnClickClose() => GoBack();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (ItemDetailWindowParameter)parameter!;
        var material = GoodsDetail.TypeIdOf(GoodsTypeKind.MATERIAL_ITEM);
        var (type, id) = (asked.goodsTypeId != 0 ? asked.goodsTypeId : material, asked.goodsId);
        onCloseWindowAction = asked.onCloseWindowAction;
        (IconTexture.DrawSize, IconTexture.Depth) = (new(PictureSize), PictureDepth);
        IconTexture.Show(ImageResourceSetting.Goods.GetGoodsThumbName(type, id));
        RarityFrame.Show(GoodsDetail.RarityOf(type, id), PictureSize, PictureDepth);
        (NameLabel.Text, ExplanationLabel.Text) =
            (ResourceSetting.Text.GetGoodsName(type, id), ResourceSetting.Text.GetGoodsExplanation(type, id));
        ShowDrops(type == material ? id : 0);
        PanelDepthSetting!.Setup((OnyrPanelDepth)asked.windowPanelDepth, asked.windowPanelDepthOffset, isImmediate: true);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        (var told, onCloseWindowAction) = (onCloseWindowAction, null);
        told?.Invoke();
        WantedPicture.Release(IconTexture);
        foreach (var icon in DropIcons) icon.Release();
        return null;
    }

    private void ShowDrops(int materialItemId)
    {
        const int FaceSize = 76, FaceDepth = 3;
        var drops = MasterData.MaterialItemDropBigBattleArea.Values.Where(drop => drop.material_item_id == materialItemId).ToList();
        DropDisplayObj.SetActive(drops.Count > 0);
        EmptyDropDisplayObj.SetActive(drops.Count == 0 && materialItemId != 0);
        foreach (var (index, icon) in DropIcons.Index())
        {
            icon.IsActive = index < drops.Count;
            if (icon.IsActive) icon.Setup(MasterData.Enemy[MasterData.BigBattleArea[drops[index].big_battle_area_id].enemy_id], FaceSize,
                FaceDepth);
        }
    }
}
