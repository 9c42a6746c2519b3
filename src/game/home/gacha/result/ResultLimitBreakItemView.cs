/*
 * Shows which item a repeated unit has turned into, together with the unit's picture. Setup finds
 * the item through the unit's rarity and loads both pictures side by side. A touch opens the
 * details of the drawn unit, since that is what Item holds.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>The limit-break item that the player gets for a unit who has joined before.</summary>
public sealed class ResultLimitBreakItemView : ResultViewBase
{
    [Authored] private Label ItemNameLabel { get; set; } = null!;
    [Authored] private TextureLoader ItemIconLoader { get; set; } = null!;
    [Authored] private TextureLoader UnitIconLoader { get; set; } = null!;

    public override Task Setup(
        ExecuteGachaResponseData.ReceiveData receiveData, SceneObject? newIconResource, SceneObject? rarityEffectResource)
    {
        // It shows an item: the marks would be the unit's.
        Take(receiveData, newIconResource: null, rarityEffectResource: null);
        if (GachaParts.UnitOf(receiveData.unit_id) is not { } unit) return Task.Empty();
        // The steps of the unit's rarity are expanded into their items, and the first one stands
        // for the draw. Rarity 4, for example, looks only at steps whose rarity_id is 4.
        var item = MasterData.UnitLimitBreak.Values.Where(step => step.rarity_id == unit.rarity_id)
            .SelectMany(step => MasterData.CreateUnitLimitBreakItems(step.unit_limit_break_id))
            .Select(row => MasterData.MaterialItem.Get(row.material_item_id)).FirstOrDefault();
        ItemNameLabel.Text = item?.name ?? "";
        var face = new Task(UnitIconLoader.LoadAsync(ImageResourceSetting.Unit.GetUnitThumbTextureName(unit.unit_id)));
        // Without an item the name stays empty and only the unit's picture is awaited.
        return item is null ? face
            : WhenAllTask(
                face, new(ItemIconLoader.LoadAsync(ImageResourceSetting.Gacha.GetLimitBreakItemImageName(item.material_item_id))));
    }

    [Callable] public void OnClickIcon() => OpenDetail();

    public override void Release()
    {
        // No effects need releasing, because Take got no templates to copy.
        ItemIconLoader.Release();
        UnitIconLoader.Release();
    }
}
