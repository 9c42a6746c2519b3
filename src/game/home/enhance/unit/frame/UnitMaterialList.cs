/*
 * Builds a row of material cells from pairs of id and amount; Show removes the old cells before it
 * creates new ones, so it can be called repeatedly.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A row of the materials of a unit's enhancement.</summary>
public sealed class UnitMaterialList : ComponentBase
{
    [Authored] private Grid Grid { get; set; } = null!;
    [Authored] private ObjectLoader ObjectLoader { get; set; } = null!;

    public void Show(IEnumerable<(int Id, int Amount)> materials)
    {
        Release();
        foreach (var (id, amount) in new Cost().With(materials).Materials)
            ObjectLoader.Instantiate<UnitBuildupMaterialItem>(ResourceSetting.Template.Outgame.GetUnitBuildupMaterialItemName(),
                Grid.SceneObject)!
                .Setup(id, amount);
        Grid.LayOut();
    }

    /// <summary>
    /// Destroys at once and includes inactive cells, so that no old cell is left when Show lays out
    /// the grid.
    /// </summary>
    public void Release() => DestroyImmediateSceneObject(GetComponentsInChildren<UnitBuildupMaterialItem>(includeInactive: true));
}
