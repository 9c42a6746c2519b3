namespace ONYR.UI.Utility.Battle;

/// <summary>
/// A unit in a fight: the user's own, another member's, or an ally without a player. The user's acts here and tells the others;
/// a member's only plays back what arrives; an ally follows its behaviour tree and tells nobody.
/// </summary>
public sealed partial class BattlePlayerController : BattleCharacterController, ITargetable
{
    public const int STANDARD_ATTACK_ID = 0;

    /// <summary>Stands for nobody where a message names a member.</summary>
    public const int NoMember = -1;

    private PlayerTargeting? targeting;
    private Routine? targetSearch;

    /// <summary>The unit of whoever plays this game.</summary>
    public bool isUser;

    /// <summary>Raised whenever the enemies that aim at it change.</summary>
    public event Action<List<BattleEnemyController>>? EnemyWatcherUpdated;

    [Authored] public BattlePlayerParameter PlayerParameter { get; set; } = null!;
    [Authored] public SceneObject WeaponPartObjRoot { get; set; } = null!;
    [Authored] public SceneObject WeaponControllerRoot { get; set; } = null!;
    [Authored] public SceneObject MysteryControllerRoot { get; set; } = null!;
    [Authored] public RescueZoneController RescueZone { get; set; } = null!;
    [Authored] public PlayerTargetingSetting TargetingSetting { get; set; } = new();

    /// <summary>The enemies that aim at it.</summary>
    public List<BattleEnemyController> EnemyWatcherList { get; } = [];

    /// <summary>How often it has been brought back.</summary>
    public int RescueContinueCount { get; set => field = Math.Max(value, 0); }

    public bool IsUser => isUser;
    public bool IsNpc => aiController.Exists();
    public override bool Decides => isUser || !IsNetworked;
    public override bool Announces => isUser && IsNetworked;
    public override CharacterControllerType ControllerType => IsNpc ? CharacterControllerType.NPC : CharacterControllerType.PLAYER;

    /// <summary>An ally's setting, else its player's number in the room; 0 without a room.</summary>
    public override int TypeUniqueId => IsNpc ? PlayerParameter.NpcSettingId : IsNetworked ? RealtimeView!.OwnerId : 0;
    public override BattleObjectParameter Parameter => PlayerParameter;
    public ObjectController ObjectController => this;

    public override ITargetFinder? Targeting
    {
        get => targeting;
        set => targeting = value as PlayerTargeting;
    }

    /// <summary>While the party changes fields, enemies don't lose sight of those who are hidden or have fallen.</summary>
    public bool IsTargetable => (!StageManager.IsMulti || IsNpc || IsOwnerInBattle) && (SceneObject.ActiveInHierarchy && !IsDead
        || BigBattleManager.Validation()
            && BigBattleManager.Instance.bigBattleStatus == BigBattleManager.BigBattleStatus.BATTLEFIELD_TRANSITION);

    /// <summary>The member whose unit it is takes part in the fight: not loading, not on the way back and not gone.</summary>
    public bool IsOwnerInBattle => IsOwnerIn(PlayerPropertiesData.UserStatus.BATTLE);

    private bool IsNetworked => Synchronizer.Exists();
    private static BattlePlayerSynchroManager Room => BattlePlayerSynchroManager.Instance;

    public bool IsOwnerIn(PlayerPropertiesData.UserStatus status) =>
        IsNetworked && RealtimeView!.Owner is { } owner && PlayerPropertiesData.GetUserStatus(owner.CustomProperties) == status;

    /// <param name="abilityDataList">When there are none, those of the deck; else those of the unit and its weapon.</param>
    public void Setup(SkeletalCharacterController skeletalController, SceneObject bodyObject, List<BattleSkillData> skillDataList,
        BattleMysteryController? mysteryController, ClientDeckData? clientDeck, List<MasterAbilityData>? abilityDataList)
    {
        if (mysteryController.Exists())
        {
            MysteryData = mysteryController;
            mysteryController.Transform.ResetFrame(MysteryControllerRoot);
            mysteryController.Setup(this);
            CanTargetFriend |= mysteryController.IsTargetFriend;
        }
        Setup(skeletalController, bodyObject);
        ListenToBody();
        SetupSkills(skillDataList);
        if (SkeletalCharacterController.AdjustedByCameraAngle)
            foreach (var root in new[] { WeaponControllerRoot.Transform, MysteryControllerRoot.Transform })
                root.LocalEuler = root.LocalEuler with { Y = BattleMainCameraController.Instance.cameraSettings.AzimuthAngle };
        if (CanTargetFriend) TargetFriend = this;

        PlayerParameter.Setup(clientDeck);
        AbilityDataList = abilityDataList is { Count: > 0 } ? abilityDataList
            : clientDeck?.AbilityDataList is { Count: > 0 } ofDeck ? ofDeck
            : MasterData.CreateAbilityList(PlayerParameter.UnitID, PlayerParameter.WeaponId);
        CharacterState.Setup(new EnduranceObject(), this);
        MovableObjectController.SceneObject.Tag = nameof(TagName.Player);
        MovableObjectController.AddAcceptTagList(TagName.Boss);
        RescueZone.Setup(this);
        if (BigBattleManager.Validation())
        {
            BigBattleManager.Instance.BattlefieldTransitionFadeOutBeginningEvent -= ClearEnemyWatcherList;
            BigBattleManager.Instance.BattlefieldTransitionFadeOutBeginningEvent += ClearEnemyWatcherList;
        }
        EnableAutoGuard = AbilityDataList.Exists(ability => ability.type == (int)AbilityTypeKind.AUTO_GUARD);
    }

    public void SetupTargeting() => targeting ??= new(this, TargetingSetting);

    /// <summary>From now on it looks for targets by itself, whenever it is shown.</summary>
    public override void SetTargeting()
    {
        SetupTargeting();
        targetSearch?.Stop();
        targetSearch = StartRoutine(targeting!.Activate(this));
    }

    // Moving

    public override bool MoveForward(float speed, float accelerate)
    {
        if (!base.MoveForward(speed, accelerate)) return false;
        NoteProgress();
        if (Announces) Room.SendAngleData(CurrAngle);
        return true;
    }

    public override void MoveStop()
    {
        base.MoveStop();
        heldUpTime = 0;
        if (Announces) Room.SendWaitData();
    }

    public override bool Dodge(Vector2 angle, float speed, float friction)
    {
        if (!CheckCancelAction() || !base.Dodge(angle, speed, friction)) return false;
        StopAiming();
        BreakOffSkills();
        if (Announces) Room.SendDodgeData(angle);
        return true;
    }

    public override void ResetAction()
    {
        base.ResetAction();
        BreakOffSkills();
        if (IsWait) ChangeSkillActive(true, resetHitObject: false);
    }

    /// <summary>
    /// Runs off as soon as the combo's step allows it. Until then the next one that a click has asked for is called off: it would follow
    /// between two frames, before anybody could run.
    /// </summary>
    public void LeaveCombo()
    {
        if (EnableCombo) ResetActionFromMove();
        else if (CurrSkillData?.SkillController is BattleSkillController attack) attack.ResetAnimationTrigger(ActionTrigger.ATTACK);
    }

    /// <summary>Leaves an attack by running away from it.</summary>
    public void ResetActionFromMove()
    {
        ResetAction();
        SkeletalController.SetAnimatorBool(ActionTrigger.Move, true);
    }

    public override void OnWait()
    {
        base.OnWait();
        targeting?.Enabled = true;
        ReadySkills();
    }

    public override void OnMove()
    {
        base.OnMove();
        ReadySkills();
    }

    public override void OnDodgeEnd()
    {
        base.OnDodgeEnd();
        targeting?.Enabled = true;
        CurrInvincible = InvincibleKind.None;
    }

    // The enemies that aim at it

    public void AddWatcher(BattleEnemyController enemy)
    {
        if (EnemyWatcherList.Contains(enemy)) return;
        EnemyWatcherList.Add(enemy);
        ExecuteEnemyWatcherUpdated();
    }

    public void RemoveWatcher(BattleEnemyController enemy)
    {
        if (EnemyWatcherList.Remove(enemy)) ExecuteEnemyWatcherUpdated();
    }

    public void ClearEnemyWatcherList()
    {
        EnemyWatcherList.Clear();
        ExecuteEnemyWatcherUpdated();
    }

    /// <summary>Asks every living enemy whether it aims at it.</summary>
    public void UpdateAllEnemyWatcherList()
    {
        if (StageManager.Validation())
            foreach (var living in StageManager.Instance.LivingEnemyList)
                if (living.CurrentForm is BattleEnemyController enemy && enemy.TargetChara == this && !EnemyWatcherList.Contains(enemy))
                    EnemyWatcherList.Add(enemy);
        ExecuteEnemyWatcherUpdated();
    }

    public void ExecuteEnemyWatcherUpdated() => EnemyWatcherUpdated?.Invoke(EnemyWatcherList);

    protected override void OnEnabled()
    {
        // Hiding it has ended the search.
        if (targetSearch is { IsRunning: false }) SetTargeting();
    }

    protected override void Frame()
    {
        if (!setupBaseFl) return;
        if (CharacterState.IsStateActionRestriction) StopAiming();
        UpdateRevivalInvincible();
        UpdateSlip();
    }

    protected override void Destroyed()
    {
        if (BigBattleManager.Validation()) BigBattleManager.Instance.BattlefieldTransitionFadeOutBeginningEvent -= ClearEnemyWatcherList;
        if (StageManager.Validation()) StageManager.Instance.RemovePlayer(this);
    }

    /// <summary>Its number in the room for the unit of a member, the user's own too.</summary>
    private static int MemberOf(ObjectController? character) =>
        character is BattlePlayerController unit && unit.Exists() && unit.IsNetworked ? unit.TypeUniqueId : NoMember;

    private void StopAiming()
    {
        TargetChara = null;
        targeting?.Enabled = false;
    }

    private void Speak(string voiceCategory)
    {
        if (isUser) BattleUserCharacterVoice.Play(PlayerParameter.UnitID, voiceCategory);
        else OnyrSound.Instance.PlayBattleVoice(SoundResourceSetting.VOICE.GetBattleVoiceDataName(PlayerParameter.UnitID, voiceCategory));
    }
}
