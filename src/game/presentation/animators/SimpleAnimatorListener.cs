namespace ONYR.Presentation;

/// <summary>
/// Tells when the current state of an animator changes. One remembered state serves all layers. At present only a gallery has one.
/// </summary>
public sealed class SimpleAnimatorListener : ComponentBase
{
    public Action<Animator, AnimatorStateInfo, int>? StateEnter, StateExit;

    private Animator? animator;
    private AnimatorStateInfo currentState;

    public bool observeState;

    protected override void Started() => animator = GetComponent<Animator>();

    protected override void Frame()
    {
        if (!observeState || !animator.Exists()) return;
        for (var layer = 0; layer < animator.LayerCount; layer++)
        {
            var state = animator.Current(layer);
            if (state.Name == currentState.Name && ReferenceEquals(state.Layer, currentState.Layer)) continue;
            StateExit?.Invoke(animator, currentState, layer);
            currentState = state;
            StateEnter?.Invoke(animator, state, layer);
        }
    }
}
