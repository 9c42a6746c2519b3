namespace ONYR.UI.Scenes.Myroom.GachaProduction.Logic;

/// <summary>Starts the rewards when the presentation's clip shows its object.</summary>
public sealed class GachaLastProductionController : ComponentBase
{
    [Authored] private GachaProductionManager Manager { get; set; } = null!;

    protected override void OnEnabled() => Manager.OnNextProduction();
}
