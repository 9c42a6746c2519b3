namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The materials of an operation, each once with the sum of what it needs.</summary>
public sealed class MaterialItemGrid : ComponentBase
{
    /// <summary>The list is made for so many kinds, and grows with more.</summary>
    public const int MATERIAL_TYPE_MAX = 5;

    private readonly List<MaterialItem> materialItemList = new(MATERIAL_TYPE_MAX);

    [Authored] private Grid Grid { get; set; } = null!;
    [Authored] private ObjectLoader ObjectLoader { get; set; } = null!;
    [Authored] private float IconScale { get; set; } = MaterialItem.ICON_DEFAULT_SCALE;

    /// <summary>Whether cells show how much is needed, and how much the player has. No template does without at present.</summary>
    [Authored] private bool IsNeedEnable { get; set; } = true;
    [Authored] private bool IsPossessionEnable { get; set; } = true;

    /// <summary>The player has all that is needed. Nobody reads it at present.</summary>
    public bool IsMaterialBeEnough { get; private set; }

    public void SetUnitArousalMaterial(IEnumerable<MasterUnitArousalItemData> rows) =>
        SetMaterialItem(rows, row => row.material_item_id, row => row.amount);

    public void SetWeaponArousalMaterial(IEnumerable<MasterWeaponArousalItemData> rows) =>
        SetMaterialItem(rows, row => row.material_item_id, row => row.amount);

    public void SetWeaponForgingMaterial(IEnumerable<MasterWeaponForgingMaterialData> rows) =>
        SetMaterialItem(rows, row => row.material_item_id, row => row.amount);

    /// <summary>Cells that are left over hide until they are needed again.</summary>
    public void SetMaterialItem<T>(IEnumerable<T> rows, Func<T, int> itemIdOf, Func<T, int> amountOf)
    {
        var needs = new Cost().With(rows.Select(row => (itemIdOf(row), amountOf(row)))).Materials;
        IsMaterialBeEnough = needs.All(need => MaterialItem.IsItemBeEnough(need.Key, need.Value));
        while (materialItemList.Count < needs.Count)
            materialItemList.Add(ObjectLoader.Instantiate<MaterialItem>(nameof(MaterialItem), Grid.SceneObject)!);
        foreach (var (index, cell) in materialItemList.Index()) cell.IsActive = index < needs.Count;
        foreach (var (cell, need) in materialItemList.Zip(needs))
        {
            cell.SetItem(need.Key, need.Value);
            cell.SetNeedEnable(IsNeedEnable);
            cell.SetPossessionEnable(IsPossessionEnable);
            cell.SetIconScale(IconScale);
        }
        Grid.LayOut();
    }

    public void Release()
    {
        DestroyImmediateSceneObject(materialItemList);
        materialItemList.Clear();
    }
}
