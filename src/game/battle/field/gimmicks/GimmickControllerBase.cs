namespace ONYR.Battle.Field;

/// <summary>A thing of the stage that acts or can be acted on: its animators, its hit points, and the one road that damage takes.</summary>
public abstract partial class GimmickControllerBase : ObjectController
{
    private GimmickAnimationEvent[]? animationEvents;
    private Animator[]? animators;
    private bool isReceiving;

    /// <summary>Else the first one below the gimmick.</summary>
    [Authored] public GimmickHitReceiver? HitReceiver { get; set; }

    /// <summary>Where numbers rise; else the gimmick's own place.</summary>
    [Authored] public SceneObject? Head { get; set; }

    /// <summary>Else the one on the object called "Collider".</summary>
    [Authored] public Collider? TargetCollider { get; set; }

    /// <summary>Raised when the gimmick is finished for good.</summary>
    public new event Action<GimmickControllerBase>? Destroyed;

    public Action<IObjectParameter>? ChangeHpEvent { get; set; }
    public virtual bool IsDestroyed { get; set; }
    public virtual bool IsShowInfoBoard => false;

    /// <summary>The gimmick is part of the raid's snapshots.</summary>
    public bool IsSyncData { get; set; }

    /// <summary>Missing on a gimmick without hit points.</summary>
    public BattleGimmickParameter GimmickParameter => GetComponent<BattleGimmickParameter>()!;
    public virtual BattleObjectParameter Parameter => GimmickParameter;

    public Transform HeadTransform => Head.Exists() ? Head.Transform : Transform;

    public virtual Animator[] GimmickAnimatorArray => animators ??= Array.ConvertAll(AnimationEvents, receiver => receiver.Animator);

    protected GimmickAnimationEvent[] AnimationEvents =>
        animationEvents ??= [.. GetComponentsInChildren<GimmickAnimationEvent>(includeInactive: true)];

    protected int UniqueId => objectBaseData!.uniqueId;

    /// <summary>What is decided here is told to the room; what follows from a message is not, since everybody gets there alone.</summary>
    protected bool TellsRoom => StageManager.IsMulti && !isReceiving;

    /// <summary>Runs once, when the gimmick has its record and before it is shown.</summary>
    public virtual void Init()
    {
        if (!HitReceiver.Exists()) HitReceiver = GetComponentInChildren<GimmickHitReceiver>(includeInactive: true);
        if (!TargetCollider.Exists())
            TargetCollider = GetComponentsInChildren<Collider>(includeInactive: true).Find(collider => collider.Name == "Collider");
        shakeController = GetComponent<ObjectShakeController>();
        if (shakeController.Exists()) shakeController.Init(null, null);
        if (BigBattleManager.Validation()) BigBattleManager.Instance.BattleFieldGenerateEndEvent += ExitSetup;
    }

    /// <summary>Runs after <see cref="Init"/>, and again whenever the gimmick's field is built.</summary>
    public virtual void Setup() { }

    /// <summary>A new host's own count of the gimmick's time takes the place of the old host's.</summary>
    public virtual void TellCount() { }

    /// <summary>Loads what the gimmicks of this template need beside it. It runs on the template.</summary>
    public virtual IEnumerator LoadResource(string resourceName)
    {
        yield return null;
    }

    /// <summary>Ends the set-up where there is no raid to do so.</summary>
    public virtual void DebugSetActive() => ExitSetup();

    public virtual void Damage(DamageData damageData, ObjectController? attacker = null)
    {
        ChangeHp(-damageData.value);
        if (Parameter.Hp < 1) DeadCameraQuake(attacker);
    }

    public virtual void SelfHarm(int damageValue) => Damage(new DamageData { value = damageValue });

    /// <summary>Applies the damage that another player has told of.</summary>
    public void ReceiveDamage(int damageValue)
    {
        isReceiving = true;
        try { Damage(new DamageData { value = damageValue }); }
        finally { isReceiving = false; }
    }

    /// <summary>Heals it, whoever the healer is.</summary>
    public virtual void RecoveryHp(int recovery, ObjectController? attacker, bool isShowEffect)
    {
        var wasHurt = Parameter.Hp != Parameter.MaxHp;
        ChangeHp(recovery);
        if (!wasHurt || !isShowEffect) return;
        if (HitUIManager.Validation()) HitUIManager.Instance.ShowHealDamagePoint(HeadTransform.Position, ColorType.CustomGreen, recovery);
        PlayEffect(ResourceSetting.Animation.Ingame.ContinueRevivalEffectName());
    }

    public virtual SyncGimmickData GetSyncData() => new();

    public virtual void Restore(SyncGimmickData gimmickData) { }

    public static bool IsInState(Animator animator, string stateName, string baseLayerName, int layerIndex) =>
        animator.Current(layerIndex).Is($"{baseLayerName}.{stateName}");

    public void OnDestroyed() => Destroyed?.Invoke(this);

    /// <summary>Runs when all fields have their gimmicks: the place to find others.</summary>
    protected virtual void ExitSetup() { }

    /// <summary>Tells the room of damage that was dealt here.</summary>
    protected virtual void SendDamage(DamageData damage) { }

    protected void ChangeHp(int change)
    {
        Parameter.Hp += change;
        ChangeHpEvent?.Invoke(Parameter);
    }

    protected void FillHp(int maxHp)
    {
        if (!GimmickParameter.Exists()) AddComponent<BattleGimmickParameter>();
        Parameter.MaxHp = maxHp;
        Parameter.Hp = maxHp;
    }

    protected void ListenToHits(Action<BattleHitSender> onHit)
    {
        if (!HitReceiver.Exists()) return;
        HitReceiver.OnHit = onHit;
        HitReceiver.SetObjectController(this);
    }

    /// <summary>Each client counts its own user's hits. Other members' come as messages, and those of allies count nowhere.</summary>
    protected static bool CountsHere(BattleHitSender hit) => hit.CharaController is not BattlePlayerController { IsUser: false };

    protected void TakeHit(BattleHitSender hit, bool showsNumber = true)
    {
        if (!CountsHere(hit)) return;
        var damage = BattleParameterCalculate.GetGimmickDamage(hit, hit.CharaController!, (GimmickDataBase)objectBaseData!);
        if (TellsRoom) SendDamage(damage);
        if (showsNumber && HitUIManager.Validation())
            HitUIManager.Instance.ShowDamagePointToGimmick(HeadTransform.Position, ColorType.White, damage);
        Damage(damage, hit.CharaController);
        StartObjectShake(hit.Transform);
    }

    /// <summary>Ends when the effect stands; none when there is nothing to play.</summary>
    protected Routine? PlayEffect(string name) => name.Length > 0 && EffectGenerator.Validation()
        ? EffectGenerator.Instance.StartRoutine(EffectGenerator.Instance.GetEffectToOccurObjectAsync(name, SceneObject, null, null))
        : null;

    /// <summary>How wide a box is on the ground; that of the hit receiver when none is given.</summary>
    protected float WidthOf(BoxCollider? box)
    {
        if (!box.Exists() && HitReceiver.Exists()) box = HitReceiver.GetComponent<BoxCollider>();
        return box.Exists() ? Math.Max(box.Size.X, box.Size.Z) : base.AppearanceSize;
    }

    /// <summary>Loads a material or a texture from the package of its name, once for the stage.</summary>
    protected static IEnumerator LoadFromPackage<T>(string name, Action<T?> loaded) where T : Asset
    {
        T? asset = null;
        yield return StageGenerator.Instance.LoadResourceFromAB<T>(name, found => asset = found);
        if (asset.Exists()) StageGenerator.Instance.UpdateResourceLoadProgress(name, LoadProgress.READY);
        else Debug.LogError(name + "が正しくロードされていません");
        loaded(asset);
    }
}

/// <summary>A gimmick that is placed from one type of record, and takes no other.</summary>
public abstract class GimmickControllerBase<TData> : GimmickControllerBase where TData : GimmickDataBase
{
    protected TData gimmickData = null!;

    public override ObjectDataBase? objectBaseData
    {
        get => gimmickData;
        set => gimmickData = (value as TData)!;
    }
}
