/*
 * Runs a trap through its start state, Activation, Halt and Breakdown on top of
 * GimmickStateMachine. Events, timer, catches and damage call Activation, Halt or Breakdown, which
 * pass the wish to Decide, while ChangeState sets a state and hands it to the sub gimmick too.
 * Allows holds the rules for a change, and Enter its effects: the hit type, the delayed shot and
 * the breaking. ExitSetup must have read the shot's name from the record before Attack can use it.
 */
namespace ONYR.Battle.Field;

/// <summary>A trap that is switched by its timer, by events or by catching somebody. It may shoot, hurt by touch, and be broken.</summary>
public sealed class ActionGimmickController : GimmickStateMachine<ActionGimmickData, GimmickState>, ITargetable
{
    /// <summary>
    /// Set and read only for a trap that isn't reversible.
    /// </summary>
    private GimmickState gimmickStartState;
    private string occurObjectName = "";
    private OccurObjectHelper? occurObjectHelper;
    /// <summary>
    /// The delay before a shot. Enter stops it, so a trap that halts within that delay doesn't
    /// shoot.
    /// </summary>
    private Routine? attackWait;

    [Authored] public ActionGimmickType GimmickType { get; set; }
    [Authored] public bool IsTarget { get; set; }

    /// <summary>It hurts through its hit sender while it is active.</summary>
    [Authored] public bool IsDamage { get; set; }
    [Authored] public BattleHitSender? BattleHitSender { get; set; }
    [Authored] public BoxCollider? HitReceiverCollider { get; set; }
    [Authored] public BoxCollider? BodyCollider { get; set; }

    /// <summary>Without it the trap leaves its start state once and stays as it then is.</summary>
    [Authored] public bool IsReversibleState { get; set; }

    /// <summary>It fires its record's shot each time it becomes active.</summary>
    [Authored] public bool IsOccurAttack { get; set; }

    /// <summary>Where the shot starts; the record places it.</summary>
    [Authored] public SceneObject? AttackSetting { get; set; }
    [Authored] public bool UseTimer { get; set; }

    /// <summary>The shot ends when the trap halts.</summary>
    [Authored] public bool IsSetActivationTime { get; set; }

    /// <summary>A second trap that follows this one's changes. Only a trap that shoots has one.</summary>
    public ActionGimmickController? SubGimmickController { get; set; }

    public GimmickState NowActionGimmickState => CurrentState;
    public bool IsTargetable { get => SceneObject.ActiveInHierarchy && IsTarget; set => IsTarget = value; }
    public ObjectController ObjectController => this;
    public override float AppearanceSize => WidthOf(BodyCollider);
    public override bool IsShowInfoBoard => true;

    public override void Init()
    {
        base.Init();
        occurObjectHelper = GetComponent<OccurObjectHelper>();
        if (!occurObjectHelper.Exists()) occurObjectHelper = AddComponent<OccurObjectHelper>();
        // A sub gimmick only follows, so it can't be aimed at, hurt or shoot. This has to come
        // before the lines below, which read these flags.
        if (gimmickData.isSubGimmick) IsTarget = IsDamage = IsOccurAttack = false;
        if (IsTarget) ListenToHits(OnHit);
        if (!HitReceiverCollider.Exists() && HitReceiver.Exists()) HitReceiverCollider = HitReceiver.GetComponent<BoxCollider>();
        // A trap that is no target still gets 1 hit point, which keeps it above the limit that
        // Damage tests.
        FillHp(IsTarget ? gimmickData.gimmickStatus.gimmickHp : 1);
        if (IsDamage && BattleHitSender.Exists()) BattleHitSender.SetupGimmickController(this);
        IsSyncData = true;
    }

    public void Activation() => Decide(GimmickState.Activation);
    public void Halt() => Decide(GimmickState.Halt);
    public void Breakdown() => Decide(GimmickState.Breakdown);

    /// <summary>
    /// Toggles between Halt and Activation. In Setup or Breakdown it does nothing.
    /// </summary>
    public void ReplacementState()
    {
        if (CurrentState == GimmickState.Halt) Activation();
        else if (CurrentState == GimmickState.Activation) Halt();
    }

    public override void ChangeState(GimmickState state)
    {
        // The sub gimmick is told first, even if this trap refuses the change, and goes by its own
        // rules.
        if (SubGimmickController.Exists()) SubGimmickController.ChangeState(state);
        // A trap that stays as it is still moves; a wreck doesn't.
        if (!Allows(state) && CurrentState != GimmickState.Breakdown) PlayAnimation(state);
        base.ChangeState(state);
    }

    public override void ChangeState(int stateId)
    {
        if (StateOf(stateId) is { } state) ChangeState(state);
    }

    public void Attack()
    {
        // Tested again because WaitAndAttack calls this after a delay, in which the trap may have
        // been hidden.
        if (!SceneObject.ActiveInHierarchy || CurrentState != GimmickState.Activation || !occurObjectHelper.Exists()) return;
        var muzzle = AttackSetting.Exists() ? AttackSetting.Transform : Transform;
        occurObjectHelper.PlayToGimmick(occurObjectName, this, muzzle.Position, muzzle.Rotation);
    }

    /// <summary>A trap has hit a player; the flag is 1 when that hurt.</summary>
    public void DamageReplacementTypeEvent(int damageFlag, int uniqueId, BattleCharacterController character)
    {
        // Hits reported for another trap and hits that did no harm are ignored. A harmful one
        // toggles the trap, so an active reversible trap halts once it has caught somebody.
        if (uniqueId != UniqueId || damageFlag != 1) return;
        if (GimmickType == ActionGimmickType.PUTTING_SCISSORS) character.Down(Transform);
        ReplacementState();
    }

    public override void Damage(DamageData damageData, ObjectController? attacker = null)
    {
        base.Damage(damageData, attacker);
        // Tested after the base has dealt with the damage, so it sees the hit points that are
        // left.
        if (Parameter.Hp < 1) Breakdown();
    }

    public override SyncGimmickData GetSyncData() => new() { uniqueId = UniqueId, gimmickStatus = (int)CurrentState, hp = Parameter.Hp };

    /// <summary>
    /// The parameter hides the field of the same name: in here gimmickData is the snapshot, not the
    /// trap's record.
    /// </summary>
    public override void Restore(SyncGimmickData gimmickData)
    {
        // A wreck is never mended by a snapshot. If the others still see the trap with 40 hit
        // points, the damage sent to them is 40, just enough to break it.
        if (CurrentState == GimmickState.Breakdown)
        {
            // Broken while nobody heard this client. It breaks for them now.
            if (gimmickData.gimmickStatus != (int)GimmickState.Breakdown) SendDamage(new() { value = gimmickData.hp });
            return;
        }
        // ChangeHp takes a difference: with 100 here and 40 in the snapshot it gets -60. The state
        // comes after and still has to pass Allows.
        ChangeHp(gimmickData.hp - Parameter.Hp);
        ChangeState(gimmickData.gimmickStatus);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Only the first enabling with a record gets past this. A trap that is hidden and shown
        // again keeps its state.
        if (CurrentState != GimmickState.Setup || gimmickData is null) return;
        CurrentState = gimmickData.startState;
        // A sub gimmick just shows its start state, without the effects of entering it.
        if (gimmickData.isSubGimmick) PlayAnimation(CurrentState);
        else ChangeState(CurrentState);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        RemoveShot();
    }

    protected override void ExitSetup()
    {
        if (!IsReversibleState) gimmickStartState = gimmickData.startState;
        // A name that is already filled marks the shot as set up, so a second call changes
        // nothing. Traps that don't shoot leave here and so never look for a sub gimmick.
        if (!IsOccurAttack || occurObjectName.Length > 0) return;
        if (AttackSetting.Exists())
        {
            AttackSetting.Transform.Position = gimmickData.occurPosition;
            AttackSetting.Transform.Euler = new(0, gimmickData.occurAngle, 0);
        }
        occurObjectName = gimmickData.occurObjectName;
        // A record may name the trap itself. Taking it as its own sub gimmick would make
        // ChangeState call itself without end.
        if (gimmickData.subGimmickUniqueID != UniqueId)
            SubGimmickController = StageObjects.Find<ActionGimmickController>(gimmickData.subGimmickUniqueID);
    }

    /// <summary>
    /// Setup can't be entered again and Breakdown is final. A trap that isn't reversible and starts
    /// in Halt may go to Activation but not back, though it can still break from either state.
    /// </summary>
    protected override bool Allows(GimmickState state) => state != GimmickState.Setup && CurrentState != GimmickState.Breakdown
        && (IsReversibleState || CurrentState == gimmickStartState || state == GimmickState.Breakdown);

    /// <summary>
    /// Only the client that manages the AI counts the time, and a sub gimmick leaves it to the trap
    /// it follows.
    /// </summary>
    protected override bool RunsTimer => StageManager.IsAIManageOwner && !gimmickData.isSubGimmick;

    protected override float? DurationOf(GimmickState state) => state switch
    {
        GimmickState.Activation when UseTimer => UnlessZero(gimmickData.activationTime),
        GimmickState.Halt when UseTimer => UnlessZero(gimmickData.haltTime),
        _ => null,
    };

    protected override void Enter(GimmickState state)
    {
        // Stopped before a new wait may begin, so entering Activation twice doesn't give two
        // shots.
        attackWait?.Stop();
        // The hit sender stays on in every state; outside Activation its hits have the type NONE.
        if (IsDamage && BattleHitSender.Exists())
            BattleHitSender.attackParameter.hitType = state == GimmickState.Activation ? HitType.DAMAGE : HitType.NONE;
        // The wait runs on the stage manager, not on the trap, which may vanish meanwhile. Hence
        // the checks in WaitAndAttack and Attack.
        if (state == GimmickState.Activation && IsOccurAttack) attackWait = StageManager.Instance.StartRoutine(WaitAndAttack());
        // Without this flag a shot outlasts the halt and is removed only when the trap breaks or
        // is disabled.
        if (state == GimmickState.Halt && IsSetActivationTime) RemoveShot();
        if (state == GimmickState.Breakdown) Break();
    }

    /// <summary>
    /// A reversible trap with both times set goes round: with 3 for activation and 5 for halt it is
    /// active for 3 seconds, halted for 5, and so on.
    /// </summary>
    protected override void OnTimeUp() => ReplacementState();

    protected override void SendState(int stateId) => StageSynchroManager.Instance.SendChangeActionGimmickStageData(UniqueId, stateId);

    protected override void SendDamage(DamageData damage) => StageSynchroManager.Instance.SendActionGimmickDamageData(UniqueId, damage);

    private void OnHit(BattleHitSender hit)
    {
        // IsTarget can be cleared after Init has subscribed this, by Break or through
        // IsTargetable, so it is read at each hit.
        if (IsTarget) TakeHit(hit);
    }

    private IEnumerator WaitAndAttack()
    {
        yield return Wait.Seconds(gimmickData.occurWaitTime);
        if (this.Exists()) Attack();
    }

    /// <summary>
    /// Takes the trap out of aim and turns its colliders off before OnDestroyed is called, so
    /// whatever that sets off finds IsDestroyed true and no shot left.
    /// </summary>
    private void Break()
    {
        IsTarget = false;
        RemoveShot();
        if (BodyCollider.Exists()) BodyCollider.Enabled = false;
        if (HitReceiverCollider.Exists()) HitReceiverCollider.Enabled = false;
        IsDestroyed = true;
        OnDestroyed();
    }

    private void RemoveShot()
    {
        if (occurObjectHelper.Exists()) occurObjectHelper.Death(occurObjectName, isPlayVanishEffect: true);
    }
}
