namespace ONYR.UI.Scenes.Myroom.Item;

/// <summary>A raid in which an item is found, shown by its boss's face.</summary>
public sealed class DropInfoIcon : ComponentBase
{
    [Authored] private TextureLoader IconTexture { get; set; } = null!;

    public void Setup(MasterMaterialItemDropBigBattleAreaData? dropData)
    {
        IsActive = dropData is not null;
        if (dropData is not null)
            IconTexture.Show(ImageResourceSetting.Unit.GetUnitFacialExpressionThumbTextureName(
                MasterData.BigBattleArea[dropData.big_battle_area_id].enemy_id, (int)FacialExpressionType.NORMAL));
    }

    public void Release() => WantedPicture.Release(IconTexture);
}
