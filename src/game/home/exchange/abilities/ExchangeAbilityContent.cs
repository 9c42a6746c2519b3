namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>The abilities of one type of weapon: the main ones, a line, and the others. It hangs from its own position.</summary>
public sealed partial class ExchangeAbilityContent : ComponentBase
{
    /// <summary>The heading's height, and the way from the line to the first row under it.</summary>
    public const float WEAPON_TYPE_HEIGHT_OFFSET = 45, SUB_POS_OFFSET = 42;

    /// <summary>A heading for each type.</summary>
    [Authored] private SceneObject[] WeaponTypeObjArray { get; set; } = [];
    [Authored] private Grid MainAbilityGrid { get; set; } = null!;
    [Authored] private Grid SubAbilityGrid { get; set; } = null!;
    [Authored] private SceneObject MainAbilityPosition { get; set; } = null!;
    [Authored] private Sprite LinePosition { get; set; } = null!;
    [Authored] private SceneObject SubAbilityPosition { get; set; } = null!;
    [Authored] private float LinePositionOffset { get; set; }

    /// <summary>Without the first row under the line, which the gap between two sections has room for.</summary>
    public int ContentHeight { get; private set; }

    public void Setup(SceneObject itemPrefab, int weaponType, int[] mainIds, int[] subIds)
    {
        (WeaponTypeObjArray.ElementAtOrDefault(weaponType - 1) is SceneObject heading ? heading : WeaponTypeObjArray[0]).SetActive(true);
        Fill(MainAbilityGrid, itemPrefab, mainIds);
        Fill(SubAbilityGrid, itemPrefab, subIds);
        var (mainHeight, subHeight) =
            (mainIds.Length * MainAbilityGrid.CellHeight, Math.Max(0, subIds.Length - 1) * SubAbilityGrid.CellHeight);
        var line = MainAbilityPosition.Transform.LocalPosition.Y - mainHeight + LinePositionOffset;
        LinePosition.Transform.SetLocalY(line);
        SubAbilityPosition.Transform.SetLocalY(line - SUB_POS_OFFSET);
        ContentHeight = (int)(LinePosition.Height + LinePositionOffset + mainHeight + subHeight + WEAPON_TYPE_HEIGHT_OFFSET);
    }

    private static void Fill(Grid grid, SceneObject itemPrefab, int[] ids)
    {
        foreach (var id in ids)
        {
            var row = Instantiate<ExchangeAbilityItem>(itemPrefab, grid.SceneObject);
            if (MasterData.Ability.TryGetValue(id, out var ability)) row.AbilityLabelText = ability.explanation;
        }
        grid.LayOut();
    }
}
