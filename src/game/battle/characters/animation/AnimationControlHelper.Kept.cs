namespace ONYR.UI.Utility.Battle;

/// <summary>Tells when the animator on its object enters, stays in and leaves a state, and lets content drive that animator.</summary>
public sealed class AnimationControlHelper : Component
{
    private const string PlayTrigger = "play", StopTrigger = "stop";

    /// <summary>Each is given the animator, the state and its layer.</summary>
    public Action<Animator, AnimatorStateInfo, int>? StateEnter, StateExit, StateUpdate;

    private Animator? targetAnimator;

    /// <summary>As it was when it was entered; one for all layers.</summary>
    private AnimatorStateInfo seen;

    public Clip? CurrentClip { get; private set; }

    [Callable]
    public void SendTrigger(string triggerName)
    {
        if (targetAnimator.Exists()) targetAnimator.SetTrigger(triggerName);
    }

    [Callable] public void Play() => SendOnly(PlayTrigger);
    [Callable] public void Stop() => SendOnly(StopTrigger);

    [Callable]
    public void ResetTrigger()
    {
        if (!targetAnimator.Exists()) return;
        targetAnimator.ResetTrigger(PlayTrigger);
        targetAnimator.ResetTrigger(StopTrigger);
    }

    public void SetBool(string parameterName, bool value)
    {
        if (targetAnimator.Exists()) targetAnimator.SetBool(parameterName, value);
    }

    protected override void Created() => targetAnimator = GetComponent<Animator>();

    protected override void Frame()
    {
        for (var layer = 0; targetAnimator.Exists() && layer < targetAnimator.LayerCount; layer++)
        {
            var state = targetAnimator.Current(layer);
            CurrentClip = targetAnimator.CurrentClip(layer);
            if (ReferenceEquals(state.Layer, seen.Layer) && state.Name == seen.Name)
            {
                StateUpdate?.Invoke(targetAnimator, seen, layer);
                continue;
            }
            StateExit?.Invoke(targetAnimator, seen, layer);
            seen = state;
            StateEnter?.Invoke(targetAnimator, seen, layer);
        }
    }

    private void SendOnly(string trigger)
    {
        ResetTrigger();
        SendTrigger(trigger);
    }
}
