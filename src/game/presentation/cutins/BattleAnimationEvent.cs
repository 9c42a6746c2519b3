/*
 * Relays the calls of a cut-in's clip as signals, so that the clip needs to know neither the
 * director nor the items. Each method raises the signal that bears its name after "Called", and
 * hands on the command text without reading it. BattleAnimationDirector.Init and
 * AnimationItemBase.Init add the handlers, so a call that comes earlier doesn't reach them.
 */
namespace ONYR.Tool.BattleAnimationEditor;

/// <summary>Hands the events of a cut-in's clip to whoever directs it.</summary>
public sealed class BattleAnimationEvent : ComponentBase
{
    /// <summary>
    /// Both the director and its items listen to these two; the items change layers and tidy up on
    /// them.
    /// </summary>
    public readonly Signal CalledAnimationStart = new(), CalledAnimationEnd = new();
    public readonly Signal<string> CalledPlayAnimationItem = new(), CalledStopAnimationItem = new(), CalledSetActiveManagedCamera = new(),
        CalledSetActiveCameraByName = new(),
        CalledPlaySound = new(), CalledStopSound = new(), CalledSetTimeScale = new(), CalledSetLayer = new();

    [Callable] public void AnimationStart() => CalledAnimationStart.Raise();
    [Callable] public void AnimationEnd() => CalledAnimationEnd.Raise();
    [Callable] public void PlayAnimationItem(string command) => CalledPlayAnimationItem.Raise(command);
    [Callable] public void StopAnimationItem(string command) => CalledStopAnimationItem.Raise(command);
    [Callable] public void SetActiveManagedCamera(string command) => CalledSetActiveManagedCamera.Raise(command);
    [Callable] public void SetActiveCameraByName(string command) => CalledSetActiveCameraByName.Raise(command);
    [Callable] public void PlaySound(string command) => CalledPlaySound.Raise(command);
    [Callable] public void StopSound(string command) => CalledStopSound.Raise(command);
    [Callable] public void SetTimeScale(string command) => CalledSetTimeScale.Raise(command);
    [Callable] public void SetLayer(string command) => CalledSetLayer.Raise(command);
}
