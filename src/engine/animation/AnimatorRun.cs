namespace ONYR.Engine;

/// <summary>What one layer of an animator is doing.</summary>
public readonly record struct AnimatorStateInfo(AnimatorLayer Layer, string Name, float Length, double NormalisedTime, bool IsLooping)
{
    /// <summary>Whether the state has this name, with or without its layer's prefix.</summary>
    public bool Is(string name) => Layer.Is(Name, name);
}

/// <summary>One layer of an animator at work.</summary>
internal sealed class AnimatorRun(Animator animator, AnimatorLayer layer, ClipBindings bindings)
{
    private readonly ClipPlayback playback = new(animator.SceneObject, bindings);
    private AnimatorState? state;
    private string? name;
    private (string Name, float Time)? wanted;

    /// <summary>The current state; the layer's default until the animator's first update.</summary>
    public AnimatorStateInfo Info => name is null && layer.States is [var first, ..]
        ? new(layer, first.Name, first.Clip?.Length ?? 0, 0, first.Clip?.IsLooping ?? false)
        : new(layer, name ?? "", playback.Length, playback.NormalisedTime, playback.Clip?.IsLooping ?? false);

    public Clip? Clip => name is null ? layer.States.FirstOrDefault()?.Clip : playback.Clip;
    public bool IsChanging => wanted is not null;

    public void Want(string state, float normalisedTime) => wanted = (state, normalisedTime);

    /// <summary>Resets the layer: the next update enters the default state, unless another is requested before.</summary>
    public void Forget() => (name, state, wanted) = (null, null, null);

    public void Advance(float seconds)
    {
        if (wanted is { } want) Enter(want.Name, want.Time);
        else if (name is null) Enter(layer.States.FirstOrDefault()?.Name ?? "", 0);
        else if (Next() is { } transition)
        {
            animator.UseTriggers(transition);
            Enter(transition.To, 0);
        }
        if (animator.IsActiveAndEnabled) playback.Advance(seconds * (state?.Speed ?? 1));
    }

    private void Enter(string next, float normalisedTime)
    {
        wanted = null;
        state = layer.Find(next);
        name = state?.Name ?? next;
        if (state is null) Log.Warning($"{animator} has no state \"{next}\".");
        playback.Start(state?.Clip, normalisedTime);
        foreach (var call in state?.Entering ?? []) animator.SceneObject.Send(call.Method, call.Argument);
    }

    /// <summary>Sums of frame times fall a hair short of round numbers, which a float doesn't see.</summary>
    private bool IsDue(AnimatorTransition transition) =>
        (float)playback.NormalisedTime >= transition.After && animator.Allows(transition);

    private AnimatorTransition? Next()
    {
        foreach (var transition in layer.FromAny)
            if ((transition.To != name || animator.HasTrigger(transition)) && IsDue(transition)) return transition;
        foreach (var transition in state?.Transitions ?? [])
            if (IsDue(transition)) return transition;
        return null;
    }
}
