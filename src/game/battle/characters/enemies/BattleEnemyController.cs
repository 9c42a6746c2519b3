/*
 * Runs one enemy's set-up, targeting, movement and attacks, alone or in a room. Setup loads the
 * enemy's parameters first, because attacks, status limits, targeting and collisions read them.
 * Overrides such as MoveForward, MoveStop and Attack call the base method, then send a message
 * only if Announces holds, so copies that play an action back don't send it again. In a room,
 * Frame records the position in synchroPosition on the deciding client and draws the copies
 * towards it elsewhere. Hate doesn't depend on who decides: each client reports its own unit's.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>
/// An enemy in a fight. One client decides what it does and tells the others, whose copies play that back.
/// This file has its set-up, targets, moves and attacks; the others have hits, death and changes of form.
/// </summary>
public sealed partial class BattleEnemyController : BattleCharacterController, ITargetable
{
    /// <summary>Seconds from one message about hate to the next, at least.</summary>
    private const float HATE_UPDATE_FREQUENCY = 0.2f;
    /// <summary>
    /// Multiplied by the frame time, this is the share of the remaining gap closed in a frame. At
    /// 0.02 seconds a frame it is 0.2, so a gap of 5 shrinks to 4, then to 3.2.
    /// </summary>
    private const float SYNCHRO_POSITION_COMPLEMENT_SPEED = 10;

    /// <summary>
    /// From action group to attack id, filled by SetupAttack. If two attacks share a group, the one
    /// set up later wins.
    /// </summary>
    private readonly Dictionary<int, int> attackIdDictionary = [];
    private float hateUpdateTime;
    /// <summary>
    /// Starts at 0, so a hate of 0 isn't sent until another value has been.
    /// </summary>
    private int lastUpdateHate;

    /// <summary>What the stage says about it.</summary>
    public EnemyData enemyData = new();

    /// <summary>Where the deciding client has it. None until that client has said so: till then it stays where the stage put it.</summary>
    public Vector3? synchroPosition;

    /// <summary>Tells which unit the enemy is after now, or none.</summary>
    public event Action<BattlePlayerController?>? PlayerWatcherUpdated;

    /// <summary>
    /// The order matters: the first attack gives ConvertAttackId its fallback, and Setup turns that
    /// attack's parent to the camera.
    /// </summary>
    [Authored] public List<BattleAttackData> AttackDataList { get; set; } = [];
    [Authored, EnemyTargetingSettingPatternType] private int targetingSettingPatternTypeIndex { get; set; }

    /// <summary>
    /// Looked up once and kept; if the kept component no longer exists, the next read looks it up
    /// again.
    /// </summary>
    public BattleEnemyParameter EnemyParameter => field.Exists() ? field : field = GetComponent<BattleEnemyParameter>()!;
    public EnemyTargeting? EnemyTargeting { get; private set; }
    public EnemyTargetingSetting TargetingSetting { get; private set; } = new();

    public override CharacterControllerType ControllerType => CharacterControllerType.ENEMY;
    public override int TypeUniqueId => enemyData.uniqueId;
    public override BattleObjectParameter Parameter => EnemyParameter;
    public override ITargetFinder? Targeting { get => EnemyTargeting; set => EnemyTargeting = value as EnemyTargeting; }
    /// <summary>
    /// Null or data of another kind becomes an empty EnemyData, so TypeUniqueId can still be read
    /// through this object.
    /// </summary>
    public override ObjectDataBase? objectBaseData { get => enemyData; set => enemyData = value as EnemyData ?? new(); }
    public override float AppearanceSize => BodyCollider.Exists() ? BodyCollider.Radius : DEFAULT_APPEARANCE_SIZE;

    public bool IsTargetable => SceneObject.ActiveInHierarchy && !IsDead;
    public ObjectController ObjectController => this;

    public override bool Announces => InRoom && Decides;

    private static bool InRoom => BattleEnemySynchroManager.InRoom;
    private static BattleEnemySynchroManager Room => BattleEnemySynchroManager.Instance;

    public void Setup(SkeletalCharacterController skeletalController, int enemyId, int enemyStatusId, EnemyClass enemyClass)
    {
        // Must come before the rest: SetupAttack needs EnemyId, the abilities need EnemyStatusId,
        // and the durable values and UnitPushFlag are read further down.
        EnemyParameter.Setup(enemyId, enemyStatusId, enemyClass);
        Setup(skeletalController, SceneObject);
        // An enemy whose animator has no clip named "dizzy" can't become dizzy.
        CanDizzy = BodyAnimator.Controller!.FindClip("dizzy").Exists();
        ListenToBody();
        AttackDataList.ForEach(SetupAttack);
        // Only the yaw changes, and only on the parent of the first attack's controller. With no
        // attacks, or no controller or parent on the first, the pattern doesn't match and nothing
        // turns.
        if (SkeletalCharacterController.AdjustedByCameraAngle
            && AttackDataList is [{ AttackController.SceneObject.Parent.Transform: { } attacks }, ..])
            attacks.LocalEuler = attacks.LocalEuler with { Y = BattleMainCameraController.Instance.cameraSettings.AzimuthAngle };
        currAttackID = 0;
        AbilityDataList = MasterData.GetEnemyStatusAbilityListByEnemyStatusId(EnemyParameter.EnemyStatusId);
        CharacterState.Setup(new EnduranceObject
        {
            EndurancePoison = Parameter.PoisonDurableValue,
            EnduranceBurn = Parameter.BurnDurableValue,
            EnduranceParalysis = Parameter.ParalysisDurableValue,
            EnduranceStun = Parameter.StunDurableValue,
            EnduranceFreeze = Parameter.FreezDurableValue,
            EnduranceCoercion = Parameter.CoercionDurableValue,
        }, this);
        SetTargeting();
        SetupColliderToMovableObjectController();
        // Setup may run again on the same object; the check keeps it from adding a second shaker.
        if (!shakeController.Exists()) shakeController = AddComponent<ObjectShakeController>();
        shakeController.Init(skeletalController.SkeletonAnimation.Transform, ObjectShakeSetting.DEFAULT_SETTING);
        transformationEnemyID = NoForm;
        // Large ones would hide their own warnings from who stands behind them.
        if (EnemyParameter.UnitPushFlag) skeletalController.SkeletonAnimation.SceneObject.AddComponent<LetsThrough>();
    }

    public void SetupColliderToMovableObjectController()
    {
        // With UnitPushFlag it is tagged Boss and accepts Player and Boss; without it, it is
        // tagged Enemy and accepts Boss alone.
        var pushes = EnemyParameter.UnitPushFlag;
        MovableObjectController.SceneObject.Tag = (pushes ? TagName.Boss : TagName.Enemy).ToString();
        MovableObjectController.AddAcceptTagList(pushes ? [TagName.Player, TagName.Boss] : [TagName.Boss]);
    }

    public override void ResetFieldColliderLayer()
    {
        base.ResetFieldColliderLayer();
        // Set after the base call, so that the enemy's own layer is the one that remains.
        if (FieldColliderObject.Exists())
            FieldColliderObject.Layer = (int)(EnemyParameter.UnitPushFlag ? LayerName.StaticBoss : LayerName.StaticEnemy);
    }

    /// <summary>
    /// While it waits for the word that it falls, which may never come, it has a last hit point. A host that has given the word may still
    /// wait for it, but all who get its snapshot have heard it before. A first form stands until its second is there: should all lose the
    /// room between the two, nobody would bring that.
    /// </summary>
    public SyncEnemyData GetSyncData()
    {
        // Its own fall, a form marked as dead once, or the room's record each count as death, but
        // none does while a change of form has yet to occur.
        var isDead = TransformationData is not { battleEventData.isOccured: false }
            && (HasFallen || TransformationData is { isDeadOnce: true } || Room.GetEnemySynchroData(TypeUniqueId) is { isDead: true });
        // A dead enemy goes out with 0 whatever its form still has. One not yet declared dead goes
        // out with at least 1: 350 stays 350, 0 becomes 1.
        var hp = isDead ? 0 : Math.Max(CurrentForm.Parameter.Hp, 1);
        return new(TypeUniqueId, hp, isDead, CharacterState.GetSyncData(), transformationEnemyID)
        {
            formStatusData = CanTransformation ? [.. Forms.Select(form => form.CharacterState.GetSyncData())] : null,
        };
    }

    protected override void Frame()
    {
        if (InRoom)
        {
            UpdateSynchroPosition();
            UpdateSynchroHate();
        }
        UpdateDizzy();
        EndAppearance();
        FollowOn();
    }

    // Targets

    public override void SetTargeting()
    {
        // Without a generator, or without a setting for this index, the present setting stays.
        if (BattleCharacterGenerator.Validation())
            TargetingSetting = BattleCharacterGenerator.Instance.GetEnemyTargetingSetting(targetingSettingPatternTypeIndex)
                ?? TargetingSetting;
        // The old targeting drops its events before it is replaced, since this method can be
        // called repeatedly.
        EnemyTargeting?.DeregisterEvent();
        EnemyTargeting = new(this, TargetingSetting);
        EnemyTargeting.TargetChanged += OnTargetChanged;
    }

    public void OnTargetChanged(object? sender, TargetChangedEventArgs e)
    {
        // A target that isn't a player counts as none for the watchers, while the message below
        // carries it as it is.
        ChangeTargetUI(e.Target as BattlePlayerController, e.PrevTarget as BattlePlayerController);
        if (Announces) Room.SendEnemyChangeTargetData(TypeUniqueId, e.Target);
    }

    /// <summary>
    /// The old target is released before the new one is taken, so a change from A to B raises the
    /// event with null, then with B.
    /// </summary>
    public void ChangeTargetUI(BattlePlayerController? target, BattlePlayerController? prevTarget)
    {
        if (prevTarget.Exists())
        {
            prevTarget.RemoveWatcher(this);
            ExecutePlayerWatcherUpdated(null);
        }
        if (!target.Exists()) return;
        target.AddWatcher(this);
        ExecutePlayerWatcherUpdated(target);
    }

    public void ExecutePlayerWatcherUpdated(BattlePlayerController? target) => PlayerWatcherUpdated?.Invoke(target);

    // Moves and attacks

    public override bool MoveForward(float speed, float accelerate)
    {
        if (!base.MoveForward(speed, accelerate)) return false;
        // Sent after the base call has accepted the move; a refused move returns above and sends
        // nothing.
        if (Announces) Room.SendEnemyAngleData(TypeUniqueId, CurrAngle);
        return true;
    }

    public override void MoveStop()
    {
        base.MoveStop();
        if (Announces) Room.SendEnemyWaitData(TypeUniqueId);
    }

    /// <summary>Trees name attacks by their action group, so that one tree fits several enemies.</summary>
    public override int ConvertAttackId(int id)
    {
        // An unknown group falls back to the first attack's id, or to the given id if there are no
        // attacks. If only group 3 is known, as attack 301, then 7 also gives 301.
        if (attackIdDictionary.TryGetValue(id, out var attackId)) return attackId;
        Debug.LogWarning("技グループIdと攻撃Idの変換ができませんでした,マスタ(enemy_skill_parameter)もしくはAI不備の可能性があります.Id:" + id);
        return AttackDataList is [var first, ..] ? first.AttackId : id;
    }

    public override IAttackData? GetAttackData(int attackId)
    {
        foreach (var attack in AttackDataList)
            if (attack.AttackId == attackId) return attack;
        return null;
    }

    public override bool Attack(int attackID)
    {
        // Dizziness is tested first, so that a dizzy enemy never reaches the base attack.
        if (IsDizzy || !base.Attack(attackID)) return false;
        CurrAttackData = GetAttackData(attackID);
        if (CurrAttackData is null) Debug.LogError($"attackID: {attackID}が存在しません。 name: {Name}");
        // Without data for this id, or with a controller of another kind, the attack counts as
        // refused and no message goes out.
        if (CurrAttackData?.AttackController is not BattleAttackController attack) return false;
        if (IsMoving) StopRunning();
        SkeletalController.SetAnimatorBool(ActionTrigger.ATTACK, true);
        // A stagger has put the attacks away, and its end may not have been shown yet.
        ChangeAttackActive(true, resetHitObject: false);
        attack.SetAnimatorTrigger(ActionTrigger.ATTACK);
        currAttackID = attackID;
        if (!Announces) return true;
        var target = TargetChara as BattleCharacterController;
        // With no target, or one that isn't a battle character, both values are their defaults.
        var (targetId, targetType) = target.Exists() ? (target.TypeUniqueId, target.ControllerType) : default;
        Room.SendEnemyActionData(TypeUniqueId, attackID, CurrAngle, targetId, targetType);
        return true;
    }

    public override bool SetCustomAttackSetting(
        int attackId, OccurObjectAdditionSetting? occurObjectAdditionSetting, bool isSynchro = false)
    {
        if (!base.SetCustomAttackSetting(attackId, occurObjectAdditionSetting, isSynchro)) return false;
        // isSynchro holds the message back even on the deciding client.
        if (Announces && !isSynchro) Room.SendEnemyCustomAttackSettingData(TypeUniqueId, attackId, occurObjectAdditionSetting);
        return true;
    }

    /// <summary>Strikes back, if it was waiting to be hit.</summary>
    public void ActionCounter(BattleCharacterController? controller)
    {
        if (!IsCounter && !IsPerfectCounter) return;
        if (CurrAttackData?.AttackController is BattleAttackController attack) attack.SetAnimatorTrigger(ActionTrigger.ATTACK);
        // Both flags are cleared, so one wait gives one counter. This happens even without an
        // attacker; then it strikes with its target and direction unchanged.
        IsCounter = IsPerfectCounter = false;
        if (!controller.Exists()) return;
        TargetChara = controller;
        ChangeAnimationAngle(AngleTo(controller.Transform));
        // Goes by whose unit was involved, not by who decides: the client whose user controls that
        // unit sends it.
        if (InRoom && controller is BattlePlayerController { isUser: true }) Room.SendEnemyCounterAttack(TypeUniqueId);
    }

    public void ChangeAttackActive(bool active, bool resetHitObject)
    {
        foreach (var attack in AttackDataList)
        {
            if (!attack.AttackController.Exists()) continue;
            if (resetHitObject) attack.AttackController.InactiveHitObject();
            attack.AttackController.SceneObject.SetActive(active);
        }
    }

    public override void ResetAction()
    {
        base.ResetAction();
        IsUnguard = false;
        // Clears the hit objects too, whereas OnWait and OnMove only switch the attacks back on.
        ChangeAttackActive(true, resetHitObject: true);
        StopObjectShake();
    }

    public override void OnWait()
    {
        base.OnWait();
        ChangeAttackActive(true, resetHitObject: false);
        // If it is already dead when it starts to wait, the deciding client reports the death
        // here.
        if (IsDead && Announces) Room.SendEnemyDeadData(this, StageManager.OwnActorId);
    }

    public override void OnMove()
    {
        base.OnMove();
        ChangeAttackActive(true, resetHitObject: false);
    }

    private void SetupAttack(BattleAttackData attack)
    {
        // Without the table the attack keeps its authored numbers and gets no group entry, but its
        // controller is still set up below.
        if (MasterData.EnemySkillParameter is not null)
        {
            var row = MasterData.GetMasterEnemySkillParameter(EnemyParameter.EnemyId, attack.AttackId);
            (attack.Power, attack.CriticalProbability, attack.MagicFlag) = (row.power, row.critical_probability, row.magic_flag);
            (attack.LimitDamageMin, attack.LimitDamageMax) = (row.limit_damage_min, row.limit_damage_max);
            (attack.DizzyDurableValue, attack.DizzyTime) = (row.dizzy_durable_value, row.dizzy_time);
            attackIdDictionary[row.ai_action_group_id] = row.attack_id;
        }
        if (!attack.AttackController.Exists()) return;
        attack.AttackController.Setup(this, attack);
        attack.AttackController.animationType = BattleAttackController.AnimationType.ENEMY_ATTACK;
    }

    /// <summary>Without a word to the others: the attack that follows tells them.</summary>
    private void StopRunning() => base.MoveStop();

    private void UpdateSynchroPosition()
    {
        // The deciding client overwrites the goal each frame, so if it stops deciding, its copy
        // holds the last own position until another is set.
        if (Decides) synchroPosition = Transform.Position;
        else if (synchroPosition is { } goal)
            Transform.Position = Maths.Lerp(Transform.Position, goal, Clock.Delta * SYNCHRO_POSITION_COMPLEMENT_SPEED);
    }

    /// <summary>Each client knows best how much its own unit is hated.</summary>
    private void UpdateSynchroHate()
    {
        if (!StageManager.Validation() || !StageManager.Instance.UserPlayerChara.Exists()) return;
        hateUpdateTime += Clock.Delta;
        if (hateUpdateTime < HATE_UPDATE_FREQUENCY) return;
        var hate = EnemyParameter.GetHate(StageManager.Instance.UserPlayerChara);
        // Returns without resetting the timer. After a quiet spell a change therefore goes out in
        // the next frame, while one that comes 0.05 seconds after a message waits for the
        // remaining 0.15.
        if (hate == lastUpdateHate) return;
        (hateUpdateTime, lastUpdateHate) = (0, hate);
        Room.SendHateData(TypeUniqueId, StageManager.OwnActorId, hate);
    }
}
