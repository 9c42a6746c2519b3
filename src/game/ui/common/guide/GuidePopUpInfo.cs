namespace ONYR.UI.Common.Window;

/// <summary>What a layout of a guide page can show.</summary>
public sealed class GuidePopUpInfo : ComponentBase
{
    [Authored] public TextureWidget? CharImage { get; set; }
    [Authored] public Label? CharMessage { get; set; }
    [Authored] public TextureWidget TopImage { get; set; } = null!;
}
