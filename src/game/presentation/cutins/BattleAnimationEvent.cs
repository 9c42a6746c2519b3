namespace ONYR.Tool.BattleAnimationEditor;

/// <summary>Hands the events of a cut-in's clip to whoever directs it.</summary>
public sealed class BattleAnimationEvent : ComponentBase
{
    public event Action? CalledAnimationStart, CalledAnimationEnd;
    public event Action<string>? CalledPlayAnimationItem, CalledStopAnimationItem, CalledSetActiveManagedCamera, CalledSetActiveCameraByName,
        CalledPlaySound, CalledStopSound, CalledSetTimeScale, CalledSetLayer;

    [Callable] public void AnimationStart() => CalledAnimationStart?.Invoke();
    [Callable] public void AnimationEnd() => CalledAnimationEnd?.Invoke();
    [Callable] public void PlayAnimationItem(string command) => CalledPlayAnimationItem?.Invoke(command);
    [Callable] public void StopAnimationItem(string command) => CalledStopAnimationItem?.Invoke(command);
    [Callable] public void SetActiveManagedCamera(string command) => CalledSetActiveManagedCamera?.Invoke(command);
    [Callable] public void SetActiveCameraByName(string command) => CalledSetActiveCameraByName?.Invoke(command);
    [Callable] public void PlaySound(string command) => CalledPlaySound?.Invoke(command);
    [Callable] public void StopSound(string command) => CalledStopSound?.Invoke(command);
    [Callable] public void SetTimeScale(string command) => CalledSetTimeScale?.Invoke(command);
    [Callable] public void SetLayer(string command) => CalledSetLayer?.Invoke(command);
}
