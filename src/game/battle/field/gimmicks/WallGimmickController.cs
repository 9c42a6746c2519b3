namespace ONYR.Battle.Field;

/// <summary>A wall that comes and goes by its own timer. While it rises it pushes out whoever stands in its place.</summary>
public sealed partial class WallGimmickController : GimmickStateMachine<WallGimmickData, WallGimmickState>
{
    private Routine? hardening;

    /// <summary>Else the first box below the wall.</summary>
    [Authored] public BoxCollider? BodyCollider { get; set; }

    /// <summary>Seconds for which a rising wall pushes before it is solid.</summary>
    [Authored] public float IsTriggerChangeTime { get; set; }

    /// <summary>Metres a second with which it pushes characters out meanwhile.</summary>
    [Authored] public float MoveSpeed { get; set; }

    /// <summary>Holds the particles that play while the wall stands.</summary>
    [Authored] public GimmickAnimationEvent? WallGimmickAnimationEvent { get; set; }
    [Authored] public int WallParticleID { get; set; }

    public override void Setup()
    {
        if (!BodyCollider.Exists()) BodyCollider = GetComponentInChildren<BoxCollider>(includeInactive: true);
        if (HitReceiver.Exists()) HitReceiver.OnStay = PushOut;
    }

    public void Activation() => Decide(WallGimmickState.Activation);
    public void Halt() => Decide(WallGimmickState.Halt);

    public void ReplacementState()
    {
        if (CurrentState == WallGimmickState.Halt) Activation();
        else if (CurrentState == WallGimmickState.Activation) Halt();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (CurrentState == WallGimmickState.Activation && WallGimmickAnimationEvent.Exists())
            WallGimmickAnimationEvent.PlayParticle(WallParticleID);
    }

    /// <summary>Everybody knows the start state, and a player who returns must not set the others' walls back to it.</summary>
    protected override void ExitSetup() =>
        ChangeState(gimmickData.startStateId == (int)WallGimmickState.Halt ? WallGimmickState.Halt : WallGimmickState.Activation);

    protected override bool Allows(WallGimmickState state) => state != WallGimmickState.Setup;

    /// <summary>The record says after how long the wall appears again, and disappears.</summary>
    protected override float? DurationOf(WallGimmickState state) =>
        UnlessZero(state == WallGimmickState.Halt ? gimmickData.appearanceTime : gimmickData.disappearanceTime);

    protected override void Enter(WallGimmickState state)
    {
        if (!BodyCollider.Exists()) return;
        hardening?.Stop();
        BodyCollider.Enabled = state == WallGimmickState.Activation;
        if (BodyCollider.Enabled) hardening = StageManager.Instance.StartRoutine(Harden(BodyCollider));
        else BodyCollider.IsTrigger = true;
    }

    protected override void OnTimeUp() => ReplacementState();

    protected override bool IsCountedByAll => true;
    protected override void SendState(int stateId) => StageSynchroManager.Instance.SendGimmickChangeStateData(UniqueId, stateId);

    private IEnumerator Harden(BoxCollider body)
    {
        yield return Wait.Seconds(IsTriggerChangeTime);
        body.IsTrigger = false;
    }

    private void PushOut(BattleCharacterController character)
    {
        if (BodyCollider is { IsTrigger: false }) return;
        var body = character.CharaRigidbody;
        var away = Maths.Normalized((body.Position - Transform.Position) with { Y = 0 });
        body.MovePosition(body.Position + away * Clock.Delta * MoveSpeed);
    }
}
