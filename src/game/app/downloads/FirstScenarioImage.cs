/*
 * Loads and releases one prologue picture by its page number, and carries the two fade settings
 * that FirstScenarioUIController adds to the shared lists of FirstScenarioSwitchProduction.
 */
namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>A picture of the prologue.</summary>
public sealed class FirstScenarioImage : ComponentBase
{
    [Authored] public TextureLoader Texture { get; set; } = null!;
    [Authored] public FirstScenarioSwitchProduction.ProductionSetting FrameInProductionSetting { get; set; } = null!;
    [Authored] public FirstScenarioSwitchProduction.ProductionSetting FrameOutProductionSetting { get; set; } = null!;

    public IEnumerator SetupAsync(int pageNo) => Texture.LoadAsync(ImageResourceSetting.Common.GetPrologueImageName(pageNo));

    public void Release() => Texture.Release();
}
