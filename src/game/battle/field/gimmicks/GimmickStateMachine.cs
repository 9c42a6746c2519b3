namespace ONYR.Battle.Field;

/// <summary>
/// The state machine of all gimmicks. A change sets the trigger of the state's name on the animators, starts the state's timer
/// and runs its enter action. A kind only says which changes it allows, how long its states last and what they do.
/// </summary>
public abstract class GimmickStateMachine<TData, TState> : GimmickControllerBase<TData>
    where TData : GimmickDataBase where TState : struct, Enum
{
    private const string BeforeTheFirst = "Setup";

    private TState?[]? finished;
    private string? lastTrigger;
    private float? timeLeft;

    protected TState CurrentState { get; set; }

    /// <summary>For each animator, the state whose animation it has played to the end and still shows.</summary>
    private TState?[] Finished => finished ??= new TState?[AnimationEvents.Length];

    /// <summary>Changes here, and tells nobody.</summary>
    public virtual void ChangeState(TState state)
    {
        if (!Allows(state)) return;
        PlayAnimation(state);
        CurrentState = state;
        timeLeft = DurationOf(state);
        Enter(state);
    }

    /// <summary>Applies a state that a message or a snapshot names. A gimmick that isn't set up yet ignores it.</summary>
    public virtual void ChangeState(int stateId)
    {
        if (TriggerOf(CurrentState) != BeforeTheFirst && StateOf(stateId) is { } state) ChangeState(state);
    }

    /// <summary>Sets the state's trigger on the animators that don't show it yet.</summary>
    public void PlayAnimation(TState state)
    {
        var trigger = TriggerOf(state);
        if (trigger == BeforeTheFirst) return;
        for (var i = 0; i < AnimationEvents.Length; i++)
        {
            if (Shows(i, state)) continue;
            Finished[i] = null;
            // Of two changes in one frame the animator must follow the last.
            if (lastTrigger is not null) GimmickAnimatorArray[i].ResetTrigger(lastTrigger);
            GimmickAnimatorArray[i].SetTrigger(trigger);
            OnTriggered(AnimationEvents[i], state);
        }
        lastTrigger = trigger;
    }

    /// <summary>Counts one frame off the state's time. A time that has run out waits for the next change.</summary>
    public void UpdateTimer()
    {
        if (timeLeft is null || !RunsTimer) return;
        timeLeft -= Clock.Delta;
        if (timeLeft > 0) return;
        timeLeft = null;
        OnTimeUp();
    }

    public override void TellCount()
    {
        if (IsCountedByAll && TriggerOf(CurrentState) != BeforeTheFirst) SendState(Convert.ToInt32(CurrentState, null));
    }

    public override void Init()
    {
        base.Init();
        foreach (var receiver in AnimationEvents) receiver.OnAnimationEnd = OnAnimationEnd;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // A hidden animator forgets its state.
        Array.Clear(Finished);
        PlayAnimation(CurrentState);
    }

    public override string ToString() => $"{base.ToString()} in {CurrentState}";

    protected override void Frame() => UpdateTimer();

    /// <summary>A change that is decided here: the room is told first. Nothing happens when the gimmick is in that state.</summary>
    protected void Decide(TState state)
    {
        if (state.Equals(CurrentState)) return;
        if (TellsRoom && Allows(state) && (!IsCountedByAll || StageManager.IsAIManageOwner)) SendState(Convert.ToInt32(state, null));
        ChangeState(state);
    }

    protected virtual bool Allows(TState state) => true;

    /// <summary>Whether an animator needs no trigger, since it shows the state already.</summary>
    protected virtual bool Shows(int animator, TState state) => state.Equals(Finished[animator]);

    /// <summary>Seconds until <see cref="OnTimeUp"/>; none for a state that lasts.</summary>
    protected virtual float? DurationOf(TState state) => null;

    /// <summary>Whether this client counts the time.</summary>
    protected virtual bool RunsTimer => true;

    /// <summary>Everybody counts, and the host's count holds: two whose messages cross would swap their states for ever.</summary>
    protected virtual bool IsCountedByAll => false;

    protected virtual void Enter(TState state) { }
    protected virtual void OnTimeUp() { }
    protected virtual void SendState(int stateId) { }
    protected virtual void OnTriggered(GimmickAnimationEvent receiver, TState state) { }
    protected virtual string TriggerOf(TState state) => state.ToString();

    protected virtual void OnAnimationEnd(Animator animator)
    {
        // The end of the state before may come between a change and the animator's next update.
        if (lastTrigger is null || !animator.GetBool(lastTrigger)) Finished[Array.IndexOf(GimmickAnimatorArray, animator)] = CurrentState;
    }

    protected static TState? StateOf(int stateId) => Enum.IsDefined(typeof(TState), stateId) ? (TState)(object)stateId : null;

    /// <summary>For the kinds in whose records a time of 0 means for good.</summary>
    protected static float? UnlessZero(float seconds) => seconds > 0 ? seconds : null;
}
