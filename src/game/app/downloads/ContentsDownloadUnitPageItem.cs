/*
 * Fills one page with a unit's weapon icon, explanation and two textures. CreateSetupTask sets the
 * icon and the text at once and returns a task for the texture loads; Release lets go of the
 * textures only, so the text and the icon stay until the next setup.
 */
namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>Introduces a character: portrait, name and weapon.</summary>
public sealed class ContentsDownloadUnitPageItem : ComponentBase
{
    [Authored] public TextureLoader UnitTexture { get; set; } = null!;
    [Authored] public TextureLoader UnitNameTexture { get; set; } = null!;
    [Authored] public Sprite UnitTypeSprite { get; set; } = null!;

    /// <summary>Moves the page when it turns.</summary>
    [Authored("switchProduction")] public Animator SwitchProductionAnimator { get; set; } = null!;

    public string ExplanationText { get; private set; } = "";

    public Task CreateSetupTask(MasterUnitData? unitData)
    {
        // Without data nothing is touched: a page filled earlier keeps its icon, text and
        // textures, and there is nothing to wait for.
        if (unitData is null) return Task.Empty();
        UnitTypeSprite.SetSpriteName(ImageResourceSetting.Unit.GetUnitWeaponTypeIconNameForContentsDLScreen(unitData.weapon_type_id));
        ExplanationText = unitData.explanation;
        // Pages are filled before they are shown.
        return CommonUI.Instance.WhenAllTask(
            new Task(UnitTexture.LoadAsync(ImageResourceSetting.Unit.GetUnitTextureNameForContentsDLScreen(unitData.unit_id))),
            new Task(UnitNameTexture.LoadAsync(ImageResourceSetting.Unit.GetUnitNameTextureNameForContentsDLScreen(unitData.unit_id))));
    }

    public void Release()
    {
        UnitTexture.Release();
        UnitNameTexture.Release();
    }
}
