namespace ONYR.Battle.Field;

/// <summary>A gimmick that stage events switch on and off, heal and restore. While it is switched off it can't start.</summary>
public partial class InstructedGimmickControllerBase
    : GimmickStateMachine<InstructedGimmickDataBase, InstructedAnimGimmickState>, ITargetable
{
    /// <summary>Hit points and strengths come from the record.</summary>
    [Authored] public bool IsUseParameter { get; set; }

    /// <summary>Players can aim at it and hit it, and it shows a board.</summary>
    [Authored] public bool IsTarget { get; set; }
    [Authored] public bool IsFixedAppearanceSize { get; set; }
    [Authored] public float FixedAppearanceSize { get; set; }
    [Authored] public string ActiveEffectName { get; set; } = "";
    [Authored] public string InactiveEffectName { get; set; } = "";

    /// <summary>Holds the colliders that make the gimmick solid or harmful; they follow its phases.</summary>
    [Authored] public SceneObject? ColliderRoot { get; set; }
    [Authored] public BoxCollider? BodyCollider { get; set; }

    /// <summary>Else the hit receiver's own.</summary>
    [Authored] public BoxCollider? HitReceiverCollider { get; set; }

    public InstructedGimmickState CurrentInstructedGimmickState { get; protected set; }

    /// <summary>For each animator, a phase that it isn't told. Nobody sets any at present: a phase asked for again plays again.</summary>
    public InstructedAnimGimmickState[] AnimatorInstructedStateArray
    {
        get => field ??= new InstructedAnimGimmickState[AnimationEvents.Length];
        set;
    }

    public bool IsTargetable { get => SceneObject.ActiveInHierarchy && IsTarget; set => IsTarget = value; }
    public ObjectController ObjectController => this;
    public override float AppearanceSize => IsFixedAppearanceSize ? FixedAppearanceSize : WidthOf(BodyCollider);
    public override bool IsShowInfoBoard => IsTarget;

    public override void Init()
    {
        base.Init();
        InitIndividual();
    }

    public virtual void Activation() => Decide(InstructedAnimGimmickState.Activation);
    public virtual void Halt() => Decide(InstructedAnimGimmickState.Halt);

    public virtual void Activating()
    {
        if (CurrentState == InstructedAnimGimmickState.Activation) Decide(InstructedAnimGimmickState.Activating);
    }

    public virtual void ReplacementState()
    {
        if (CurrentState == InstructedAnimGimmickState.Halt) Activation();
        else if (CurrentState == InstructedAnimGimmickState.Activation) Halt();
    }

    /// <summary>Takes the record, and switches the gimmick off when that says so.</summary>
    public virtual void InitSetupInstructedGimmick(InstructedGimmickDataBase data)
    {
        gimmickData = data;
        Instruct(data.startInstructedGimmickState);
    }

    /// <summary>The callback runs once the effect stands, and not at all when the gimmick was on already.</summary>
    public virtual void InstructedActive(bool playEffect, Action? callback = null) =>
        Switch(InstructedGimmickState.ACTIVE, InstructedActiveAsync(playEffect, callback), callback);

    public virtual void InstructedInactive(bool playEffect, Action? callback = null) =>
        Switch(InstructedGimmickState.INACTIVE, InstructedInactiveAsync(playEffect, callback), callback);

    public IEnumerator InstructedActiveAsync(bool playEffect, Action? callback) =>
        CallAfter(playEffect ? ActiveEffectName : "", InstructedGimmickState.ACTIVE, callback);

    public IEnumerator InstructedInactiveAsync(bool playEffect, Action? callback) =>
        CallAfter(playEffect ? InactiveEffectName : "", InstructedGimmickState.INACTIVE, callback);

    /// <summary>Heals a gimmick that isn't broken.</summary>
    public virtual void InstructedAllHpRecovery(Action? callback = null)
    {
        if (!Parameter.Exists() || Parameter.Hp == 0) return;
        RecoveryHp(Parameter.MaxHp, null, isShowEffect: true);
        callback?.Invoke();
    }

    /// <summary>Gives a broken gimmick its hit points back, and leaves its states alone.</summary>
    public virtual void InstructedRestoration(Action? callback = null)
    {
        if (!Parameter.Exists() || Parameter.Hp != 0) return;
        RecoveryHp(Parameter.MaxHp, null, isShowEffect: false);
        callback?.Invoke();
    }

    protected virtual void InitIndividual()
    {
        if (!IsTarget) return;
        ListenToHits(OnHit);
        if (!HitReceiverCollider.Exists() && HitReceiver.Exists()) HitReceiverCollider = HitReceiver.GetComponent<BoxCollider>();
    }

    protected virtual void OnHit(BattleHitSender hitSender) { }
    protected virtual void ActivationEvent() { }
    protected virtual void ActivatingEvent() { }
    protected virtual void HaltEvent() { }

    protected override bool Allows(InstructedAnimGimmickState state) => state switch
    {
        InstructedAnimGimmickState.Setup => false,
        InstructedAnimGimmickState.Activation => CurrentInstructedGimmickState == InstructedGimmickState.ACTIVE,
        _ => true,
    };

    protected override void Enter(InstructedAnimGimmickState state)
    {
        if (state == InstructedAnimGimmickState.Activation) ActivationEvent();
        else if (state == InstructedAnimGimmickState.Activating) ActivatingEvent();
        else HaltEvent();
    }

    protected override void OnTimeUp() => ReplacementState();

    protected override bool Shows(int animator, InstructedAnimGimmickState state) => AnimatorInstructedStateArray[animator] == state;

    protected void Instruct(InstructedGimmickState state)
    {
        if (state == InstructedGimmickState.INACTIVE) InstructedInactive(playEffect: false);
        else if (state == InstructedGimmickState.ACTIVE) InstructedActive(playEffect: false);
    }

    protected void SwitchColliders(bool isOn) => ColliderRoot.SetShown(isOn);

    /// <summary>Completes the switch after its effect. The stage runs that routine, since those of a hidden field would stop.</summary>
    private void Switch(InstructedGimmickState state, IEnumerator completion, Action? callback)
    {
        if (CurrentInstructedGimmickState == state) return;
        CurrentInstructedGimmickState = state;
        if (IsActiveAndEnabled && StageManager.Validation()) StageManager.Instance.StartRoutine(completion);
        else callback?.Invoke();
    }

    /// <summary>A switch that a later one has overtaken is not completed.</summary>
    private IEnumerator CallAfter(string effectName, InstructedGimmickState state, Action? callback)
    {
        if (PlayEffect(effectName) is { IsRunning: true } effect) yield return effect;
        if (this.Exists() && CurrentInstructedGimmickState == state) callback?.Invoke();
    }
}
