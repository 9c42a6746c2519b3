using ONYR.Presentation;

namespace ONYR.UI.Scenes.Tools.FrontEffectEdit;

/// <summary>Plays the productions that lie in front of a fight, as they are written now.</summary>
public sealed class FrontEffectPlayer : ComponentBase
{
    [Authored] private PopupList Effects { get; set; } = null!;
    [Authored] private SceneObject Root { get; set; } = null!;

    [Callable]
    private void Play()
    {
        StopAllRoutines();
        Destroy(Root.Children);
        StartRoutine(EffectLinkGenerator.Instance.LoadEffect(Effects.Value, _ => { }, Root));
    }
}
