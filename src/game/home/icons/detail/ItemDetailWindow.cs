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

/// <summary>Tells what an item is, and in which raids materials are found.</summary>
public sealed class ItemDetailWindow : GoodsDetailWindow
{
    [Authored] private SceneObject DropDisplayObj { get; set; } = null!;

    /// <summary>Says that a material isn't found in raids.</summary>
    [Authored] private SceneObject EmptyDropDisplayObj { get; set; } = null!;

    /// <summary>Each shows the face that waits in one raid.</summary>
    [Authored] private TextureLoader[] DropIcons { get; set; } = [];
    [Authored] private Grid DropGrid { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (ItemDetailWindowParameter)parameter!;
        var typeId = asked.goodsTypeId != 0 ? asked.goodsTypeId : MasterData.GoodsType.Values.First(type => MasterData.GetGoodsTypeDefine(type.goods_type_id)?.Kind == GoodsTypeKind.MATERIAL_ITEM).goods_type_id;
        Display.Setup(typeId, asked.goodsId);
        ShowDrops(MasterData.GetGoodsTypeDefine(typeId)?.Kind == GoodsTypeKind.MATERIAL_ITEM ? asked.goodsId : 0);
        Opened((OnyrPanelDepth)asked.windowPanelDepth, asked.windowPanelDepthOffset, asked.onCloseWindowAction);
        return null;
    }

    private void ShowDrops(int materialItemId)
    {
        var drops = MasterData.MaterialItemDropBigBattleArea.Values.Where(drop => drop.material_item_id == materialItemId).Take(DropIcons.Length).ToList();
        DropDisplayObj.SetActive(drops.Count > 0);
        EmptyDropDisplayObj.SetActive(drops.Count == 0 && materialItemId != 0);
        for (var i = 0; i < DropIcons.Length; i++)
        {
            DropIcons[i].SceneObject.SetActive(i < drops.Count);
            if (i >= drops.Count) continue;
            var enemyId = MasterData.BigBattleArea[drops[i].big_battle_area_id].enemy_id;
            StaticTextureLoader.Instance.LoadTexture(ImageResourceSetting.Unit.GetUnitBattleThumbTextureName(enemyId, FacialExpressionType.NORMAL), DropIcons[i]);
        }
        DropGrid.LayOut();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        base.OnWindowInactive(parameter);
        foreach (var icon in DropIcons)
        {
            StaticTextureLoader.Instance.LoadCancel(icon);
            icon.Release();
        }
        return null;
    }
}
