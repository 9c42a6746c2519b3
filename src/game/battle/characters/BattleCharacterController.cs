namespace ONYR.UI.Utility.Battle;

/// <summary>
/// A character that fights: a unit or an enemy. It ties together the body that is drawn, the one that blocks and is hit, its numbers
/// and its attacks.
/// This file sets it up; the others hold its state, its movement, its life, its reactions to hits and its attacks.
/// Where a call has the argument isSynchro, true says that a message of the room has brought it.
/// </summary>
public abstract partial class BattleCharacterController : ObjectController
{
    /// <summary>A part of a character's unique id. No character is a BASE.</summary>
    public enum CharacterControllerType { BASE, PLAYER, ENEMY, NPC }

    protected BattleAIController? aiController;
    protected bool setupBaseFl;
    protected int currAttackID;
    private FloorGimmickRay? floorGimmickRay;
    private OnyrRealtimeObjectSynchronizer? synchronizer;

    /// <summary>For the developers' scenes: damage and healing leave the hit points alone.</summary>
    public bool testMode;

    /// <summary>Where numbers over its head are shown.</summary>
    [Authored] public SceneObject? HeadObjRoot { get; set; }

    /// <summary>The parent of both its bodies.</summary>
    [Authored] public SceneObject CharaObjRoot { get; set; } = null!;
    [Authored] public BattleMysteryController? MysteryData { get; protected set; }

    public Rigidbody CharaRigidbody { get; private set; } = null!;
    public SkeletalCharacterController SkeletalController { get; set; } = null!;
    public BattleHitReceiver HitReceiver { get; set; } = null!;
    public Transform BodyTransform { get; set; } = null!;
    public Transform HeadTransform { get; set; } = null!;
    public SphereCollider BodyCollider { get; set; } = null!;
    public ColliderToMovableObjectController MovableObjectController { get; set; } = null!;

    /// <summary>What walls and other characters block.</summary>
    public SceneObject? FieldColliderObject { get; set; }

    public List<MasterAbilityData> AbilityDataList { get; set; } = [];
    public BattleTransformationData? TransformationData { get; set; }

    /// <summary>The ally at whom its support is aimed.</summary>
    public ObjectController? TargetFriend { get; set; }
    public bool CanTargetFriend { get; set; }

    /// <summary>A point at which attacks aim; zero for none.</summary>
    public Vector3 TargetPosition { get; set; }

    public Action<IObjectParameter>? ChangeHpEvent { get; set; }
    public Action<BattleObjectParameter>? ChangeMysteryGaugeEvent { get; set; }
    public Action<BattleCharacterController, int>? DamageStartEvent { get; set; }
    public Action<BattleCharacterController, int>? RecoveryHpEvent { get; set; }
    public Action? MysteryAttackStartEvent { get; set; }
    public Action? MysteryAttackEndEvent { get; set; }
    public Action<BattleCharacterController>? DeadStartEvent { get; set; }

    /// <summary>Its fall has played to the end.</summary>
    public Action<BattleCharacterController>? DeadEndEvent { get; set; }
    public Action<BattleCharacterController>? RevivalStartEvent { get; set; }

    /// <summary>Asked whether a dying enemy turns into another character.</summary>
    public Func<BattleCharacterController, EventTable?>? CheckTransformEvent { get; set; }

    public abstract CharacterControllerType ControllerType { get; }

    /// <summary>Unique among the characters of its type.</summary>
    public virtual int TypeUniqueId => 0;
    public long CharacterUniqueId => ToCharacterUniqueId(ControllerType, TypeUniqueId);

    public abstract BattleObjectParameter Parameter { get; }

    /// <summary>The holder of its status effects, which lies on the same object.</summary>
    public virtual BattleCharacterState CharacterState => characterState;

    /// <summary>Whoever stands for it just now: lists of enemies name each by its first form, also while that is hidden.</summary>
    public virtual BattleCharacterController CurrentForm => this;

    /// <summary>None for a character that a player steers.</summary>
    public virtual BattleAIController? AIController =>
        aiController.Exists() ? aiController : aiController = GetComponent<BattleAIController>();
    public virtual IAttackData? CurrAttackData { get; set; }
    public virtual ITargetFinder? Targeting { get; set; }

    /// <summary>The same, whatever an heir may answer there. None does at present.</summary>
    protected BattleCharacterState characterState => field.Exists() ? field : field = GetComponent<BattleCharacterState>()!;

    /// <summary>Where it looks: x and z of the world.</summary>
    public Vector2 CurrAngle
    {
        get => SkeletalController.CurrAngle;
        set => SkeletalController.CurrAngle = value;
    }

    /// <summary>What can't be aimed at is not taken.</summary>
    public ObjectController? TargetChara
    {
        get => Targeting?.Target?.ObjectController;
        set
        {
            if (Targeting is not { } finder) return;
            if (!value.Exists()) finder.Target = null;
            else if (value is ITargetable targetable) finder.Target = targetable;
        }
    }

    /// <summary>Only the units of a room's members have one.</summary>
    public OnyrRealtimeObjectSynchronizer? Synchronizer =>
        synchronizer.Exists() || !StageManager.IsMulti
            ? synchronizer : synchronizer = GetComponentInChildren<OnyrRealtimeObjectSynchronizer>(includeInactive: true);

    public RealtimeView? RealtimeView => Synchronizer is OnyrRealtimeObjectSynchronizer found ? found.RealtimeView : null;

    public static long ToCharacterUniqueId(CharacterControllerType type, int typeUniqueId)
    {
        long widened = typeUniqueId;
        return widened | (long)type << 32;
    }

    /// <summary>Takes both bodies in. From here on it moves.</summary>
    /// <param name="bodyObject">Holds the shapes that are hit and that block.</param>
    public void Setup(SkeletalCharacterController skeletalController, SceneObject bodyObject)
    {
        CharaRigidbody = GetComponent<Rigidbody>()!;
        SkeletalController = skeletalController;
        skeletalController.Transform.ResetFrame(CharaObjRoot);
        skeletalController.SetupCharacterController(this);
        downBlowTime = BodyAnimator.Controller!.FindClip("down_blow") is Clip fall ? fall.Length : 0;
        SetupBody(bodyObject);
        LeanToCamera();

        CurrAngle = SkeletalCharacterController.GetAngleFromAroundType(skeletalController.CurrAngleType);
        FrictionAmount = DEFAULT_FRICTION_AMOUNT;
        CurrAttackData = null;
        IsDamage = IsKnockBack = IsDown = IsCounter = IsPerfectCounter = IsAutoMove = IsCancelOccurObject = IsCancelOccurObjectForDeath =
            false;
        IsMysteryUpdate = true;
        CurrInvincible = InvincibleKind.None;
        TargetChara = null;
        TargetPosition = Vector3.Zero;
        defaultBodyColor = BodyColor = StateColor = SkeletalCharacterGenerator.Instance.SkeletonColor;
        setupBaseFl = true;

        if (!StageManager.Validation()) return;
        if (!floorGimmickRay.Exists()) floorGimmickRay = AddComponent<FloorGimmickRay>();
        floorGimmickRay.Setup(this);
    }

    /// <summary>Makes it a character that a behaviour tree steers.</summary>
    public void AddAI()
    {
        if (AIController.Exists()) return;
        aiController = AddComponent<BattleAIController>();
        if (floorGimmickRay.Exists()) floorGimmickRay.SetupIsStakeholder();
    }

    /// <summary>Makes what finds its targets.</summary>
    public virtual void SetTargeting() { }

    /// <summary>Breaks off whatever it is doing.</summary>
    public virtual void ResetAction()
    {
        SkeletalController.SetAnimatorBool(ActionTrigger.Move, false);
        ResetBodyColor();
        ResetStance();
        IsDodgeMotion = IsAutoMove = false;
        SkeletalController.ChangeCharacterActive(true);
        StopActionEffectAll();
        FieldColliderObject.SetShown(true);
        if (MovableObjectController.Exists()) MovableObjectController.IsEnable = true;
        ResetFieldColliderLayer();
        activeAttackControllerList.Clear();
        SkeletalController.SetAnimatorBool(ActionTrigger.ATTACK, false);
        CharaRigidbody.Velocity = Vector3.Zero;
    }

    // The body's animator calls these when it gets there.

    public virtual void OnWait()
    {
        if (IsDead)
        {
            Dead();
            return;
        }
        if (IsDodge || IsMysteryAttack) return;
        IsCancelOccurObject = IsDown = false;
        CurrInvincible = InvincibleKind.None;
        ResetStance();
        ChangeAnimationAngle();
    }

    public virtual void OnMove()
    {
        if (!IsMoving || IsDodge || IsMysteryAttack) return;
        CurrInvincible = InvincibleKind.None;
        ResetStance();
    }

    public virtual void OnDodgeEnd() => IsDodgeMotion = false;

    public virtual void OnDeadEnd()
    {
        IsDamage = IsPlayingDeadAnim = isGuard = false;
        DeadEndEvent?.Invoke(this);
    }

    protected override void Created()
    {
        CharaRigidbody = GetComponent<Rigidbody>()!;
        aiController = GetComponent<BattleAIController>();
    }

    protected override void Step()
    {
        if (!setupBaseFl) return;
        UpdateRigidFromDamage();
        Friction();
        UpdateStaggerTime();
        var push = UpdateKnockBack();
        UpdateAutoMove();
        push += UpdateGravityMove();
        if (!Maths.Same(push, Vector3.Zero)) CharaRigidbody.MovePosition(CharaRigidbody.Position + push * Clock.Step);
        if (MovableObjectController.Exists()) MovableObjectController.ClearColliderList();
    }

    /// <summary>Lets the body's animator tell it when it waits, runs, and has dodged or fallen.</summary>
    protected void ListenToBody() =>
        (SkeletalController.WaitEvent, SkeletalController.MoveEvent, SkeletalController.DodgeEndEvent, SkeletalController.DeadEndEvent) =
        (OnWait, OnMove, OnDodgeEnd, OnDeadEnd);

    private void SetupBody(SceneObject bodyObject)
    {
        if (!HitReceiver.Exists())
        {
            HitReceiver = bodyObject.GetComponentInChildren<BattleHitReceiver>(includeInactive: true)!;
            HitReceiver.CharaController = this;
            HitReceiver.HitEnterEvent += HitEnter;
            HitReceiver.HitStayEvent += HitStay;
        }
        HitReceiver.SceneObject.SetActive(true);
        BodyTransform = HitReceiver.Transform;
        BodyCollider = HitReceiver.GetComponent<SphereCollider>()!;
        HeadTransform = HeadObjRoot.Exists() ? HeadObjRoot.Transform : Transform;
        MovableObjectController = bodyObject.GetComponentInChildren<ColliderToMovableObjectController>()!;
        FieldColliderObject = bodyObject.FindWithLayers(LayerValue.StaticPlayer, LayerValue.StaticEnemy, LayerValue.StaticBoss);
        ResetFieldColliderLayer();
        if (bodyObject != SceneObject) bodyObject.Transform.ResetFrame(CharaObjRoot);
    }

    /// <summary>A flat figure that stood upright would look squat from above.</summary>
    private void LeanToCamera()
    {
        if (!BattleMainCameraController.Validation()) return;
        var view = BattleMainCameraController.Instance.cameraSettings;
        SkeletalController.SkeletonAnimation.Transform.LocalEuler = new(view.HorizontalAngle, view.AzimuthAngle, 0);
    }

    /// <summary>Takes back what an action has changed about how it stands and moves.</summary>
    private void ResetStance()
    {
        IsCounter = IsPerfectCounter = isGuard = false;
        FrictionAmount = DEFAULT_FRICTION_AMOUNT;
        Parameter.ResetBlowInvalidValue();
        ResetAnimationSpeed();
    }
}
