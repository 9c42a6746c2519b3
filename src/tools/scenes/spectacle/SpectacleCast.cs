using ONYR.Presentation;

namespace ONYR.Tool.SpectacleEditor;

/// <summary>Gives the editor what lies in packages: the display, its settings, and the list of all units.</summary>
public sealed class SpectacleCast : ContentViewer
{
    [Authored] private SceneObject Root { get; set; } = null!;

    /// <summary>Switched on when all is there.</summary>
    [Authored] private SpectacleEdit Editor { get; set; } = null!;

    protected override void Opened() => StartRoutine(Load());

    private IEnumerator Load()
    {
        yield return ToolAssets.Load<SpectacleSetting>(ResourceSetting.Skeletal.SpectacleSettingDataName(), loaded =>
            Editor.spectacleSetting = loaded);
        yield return ToolAssets.Load<SpectacleController>(ResourceSetting.Template.Outgame.SpectacleControllerName(),
            template => Editor.spectacleController = Util.Instantiate(template!, Root));
        Editor.CharacterSettingList.AddRange(MasterData.Unit.Keys.Select(id => new SpectacleEdit.CharacterSetting { charaId = id }));
        Editor.Enabled = true;
    }
}
