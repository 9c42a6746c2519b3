/*
 * Runs a cannon through its states and answers hits only in Activation or Halt. A hit goes from
 * the receiver through OnHit and TakeHit to Damage, which asks for Breakdown once the hit points
 * fall below 1. Each change first triggers the animators and swaps the particles, then Enter sets
 * IsAttack, which gates both hits and targeting. Init has to come before any hit, since it fills
 * the hit points and attaches the listener.
 */
namespace ONYR.Battle.Field;

/// <summary>A cannon that an event arms and that can then be shot down. The shelling is the event's work.</summary>
public sealed partial class BigCannonGimmickController : GimmickStateMachine<BigCannonGimmickData, BigCannonState>, ITargetable
{
    private static readonly int[] activationParticles = [0, 1, 2, 3];
    /// <summary>
    /// Indices into a receiver's Particles, so one that plays the breakdown needs at least seven
    /// entries.
    /// </summary>
    private static readonly int[] breakdownParticles = [4, 5, 6];

    public BigCannonGimmickController() => CurrentState = BigCannonState.BeforeActivation;

    [Authored] public BoxCollider? BodyCollider { get; set; }

    /// <summary>The cannon can be attacked.</summary>
    public bool IsAttack { get; set; }

    public BigCannonState NowBigCannonState => CurrentState;
    public bool IsTargetable => SceneObject.ActiveInHierarchy && IsAttack;
    public ObjectController ObjectController => this;
    public override float AppearanceSize => WidthOf(BodyCollider);

    public override void Init()
    {
        base.Init();
        ListenToHits(OnHit);
        FillHp(gimmickData.gimmickStatus.gimmickHp);
        IsSyncData = true;
    }

    public void Activation() => Decide(BigCannonState.Activation);
    public void Halt() => Decide(BigCannonState.Halt);
    public void Breakdown() => Decide(BigCannonState.Breakdown);

    public override void Damage(DamageData damageData, ObjectController? attacker = null)
    {
        ChangeHp(-damageData.value);
        if (Parameter.Hp < 1) Breakdown();
    }

    public override SyncGimmickData GetSyncData() => new() { uniqueId = UniqueId, gimmickStatus = (int)CurrentState, hp = Parameter.Hp };

    public override void Restore(SyncGimmickData gimmickData)
    {
        // The difference goes through ChangeHp so that its listeners hear of it: with 300 held and
        // 120 in the snapshot, the change is -180.
        ChangeHp(gimmickData.hp - Parameter.Hp);
        ChangeState(gimmickData.gimmickStatus);
    }

    protected override bool Allows(BigCannonState state) => state != BigCannonState.Setup;

    protected override void Enter(BigCannonState state) => IsAttack = state is BigCannonState.Activation or BigCannonState.Halt;

    protected override void OnTriggered(GimmickAnimationEvent receiver, BigCannonState state)
    {
        foreach (var particle in receiver.Particles) particle.Stop();
        var playing = state switch
        {
            BigCannonState.Activation => activationParticles,
            BigCannonState.Breakdown => breakdownParticles,
            _ => [],
        };
        foreach (var index in playing) receiver.Particles[index].Play();
    }

    protected override void SendDamage(DamageData damage) => StageSynchroManager.Instance.SendBigCannonDamageData(UniqueId, damage);

    private void OnHit(BattleHitSender hit)
    {
        if (IsAttack) TakeHit(hit, showsNumber: false);
    }
}
