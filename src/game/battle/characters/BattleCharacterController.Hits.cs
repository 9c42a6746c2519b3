namespace ONYR.UI.Utility.Battle;

// Guarding against hits, and being staggered, thrown and frozen by them. Units and enemies decide which of these a hit leads to.
public abstract partial class BattleCharacterController
{
    /// <summary>A knock-back that has begun, as the other clients are told of it.</summary>
    public sealed record KnockBackData(Vector3 knockBackAngle, float knockBackSpeed, float currKnockBackTime);

    protected Vector3 knockBackAngle;
    protected float knockBackSpeed = LevelDefine.DEFAULT_KNOCK_BACK_SPEED, currKnockBackTime, currStaggerTime;

    /// <summary>How long its fall takes; 0 for a body that can't be knocked down.</summary>
    protected float downBlowTime;
    protected RigidFromDamageType rigidFromDamageType;
    private float rigidFromDamageTime;

    /// <summary>It is staggered.</summary>
    public bool IsDamage { get; set; }
    public bool IsKnockBack { get; set; }
    public bool IsDown { get; set; }
    public bool IsPlayingDeadAnim { get; set; }
    public bool IsRevivalInvincible { get; set; }

    /// <summary>A hit makes it strike back instead of hurting it. A perfect counter also answers shots that allow no other.</summary>
    public bool IsCounter { get; set; }
    public bool IsPerfectCounter { get; set; }
    public bool IsRigidFromDamage => rigidFromDamageType != RigidFromDamageType.NONE;
    public bool EnableAutoGuard { get; set; }
    public InvincibleKind CurrInvincible { get; set; }

    /// <summary>Those of its shots vanish that need their owner to be able to act.</summary>
    public bool IsCancelOccurObject { get; set; }

    /// <summary>All its shots vanish.</summary>
    public bool IsCancelOccurObjectForDeath { get; set; }

    public string RigidDamageHitEffectName { get; set; } = "";
    public RigidFromDamageData? RigidDamageData { get; set; }

    // Meeting a hit

    /// <summary>A hit volume has met its body. A rigid hit shows its effect later, with its damage.</summary>
    public virtual void HitEnter(BattleHitSender hitSender)
    {
        if (!IsDead && !CheckRigidDamage(hitSender)) PlayHitEffect(hitSender);
    }

    public void PlayHitEffect(BattleHitSender hitSender)
    {
        if (hitSender.attackParameter.hitType is HitType.TRIGGER or HitType.DAMAGE && IsHitThrough) return;
        var attacker = hitSender.CharaController;
        foreach (var name in hitSender.HitEffectNameList)
            ShowEffect(attacker.Exists() && attacker.CheckChangeEffectLightweight() ? attacker.GetSimpleEffectName(name) : name);
    }

    /// <summary>Whether its effects give way to lighter ones.</summary>
    public virtual bool CheckChangeEffectLightweight() => false;

    /// <summary>Empty for an effect that is then left out.</summary>
    public virtual string GetSimpleEffectName(string effectName) => "";

    public bool CheckCounterAttack(BattleHitSender hitSender) => hitSender.attackParameter.hitType == HitType.DAMAGE
        && (IsPerfectCounter || IsCounter && !(hitSender.OccurObject.Exists() && hitSender.OccurObject.invalidCounter));

    public virtual bool CheckAutoGuard(BattleHitSender hitSender) =>
        EnableAutoGuard && !hitSender.attackParameter.disableGuardFlag && (IsWait || IsGuard);

    /// <param name="angle">Where the hit comes from; it doesn't turn there.</param>
    public virtual void Guard(Vector2? angle)
    {
        SkeletalController.SetAnimatorTrigger(ActionTrigger.GUARD);
        isGuard = true;
    }

    public virtual void Guard(Transform? attacker) => Guard(attacker is null ? default(Vector2?) : AngleTo(attacker));

    /// <summary>True for a hit too weak for any reaction.</summary>
    public virtual bool CheckEndure(int stagger) => Parameter.BlowInvalidValue >= stagger;

    /// <summary>Wears its toughness down, unless a barrier protects it. True when that is used up.</summary>
    public virtual bool DamageToughness(int stagger) => !CharacterState.IsBarrierState && (Parameter.BlowDurableValue -= stagger) < 1;

    // Reactions

    public virtual void CancelActionFromDamage()
    {
        ResetAction();
        Parameter.ResetBlowDurableValue();
    }

    /// <summary>Staggers it.</summary>
    public virtual void Blow(float staggerTime, Transform? attacker)
    {
        if (!React(ActionTrigger.DAMAGE, attacker)) return;
        currStaggerTime = staggerTime > 0 ? staggerTime : LevelDefine.DEFAULT_STAGGER_TIME;
        IsDamage = true;
    }

    /// <summary>Knocks it down, until it has got up again.</summary>
    public virtual void Down(Transform? attacker)
    {
        if (React(ActionTrigger.DOWN, attacker)) IsDown = true;
    }

    /// <summary>Pushes it away. One who is falling slides for as long as the fall takes.</summary>
    public virtual KnockBackData KnockBack(float distance, Vector3 angle)
    {
        var way = Math.Max(distance - Parameter.KnockbackRelief, 0);
        (knockBackSpeed, currKnockBackTime) = IsDown && downBlowTime > 0 ? (way / downBlowTime, downBlowTime)
            : (LevelDefine.DEFAULT_KNOCK_BACK_SPEED, way / LevelDefine.DEFAULT_KNOCK_BACK_SPEED);
        knockBackAngle = angle;
        IsKnockBack = true;
        return new(angle, knockBackSpeed, currKnockBackTime);
    }

    public Vector3 GetKnockBackAngle(BattleHitSender hitSender)
    {
        var (shot, attacker) = (hitSender.OccurObject, hitSender.CharaController);
        return hitSender.attackParameter.knockbackAngleType switch
        {
            KnockbackAngleType.ATTACK_ANGLE when shot.Exists() => shot.Transform.Forward with { Y = 0 },
            KnockbackAngleType.ATTACK_ANGLE =>
                attacker.Exists() ? OnGround(attacker.CurrAngle) : hitSender.Transform.Forward with { Y = 0 },
            KnockbackAngleType.DEFAULT => -OnGround(AngleTo(SourceOf(hitSender) ?? hitSender.Transform)),
            _ => Vector3.Zero,
        };
    }

    /// <summary>True for a hit that freezes it: one marked so that would use up its toughness.</summary>
    public virtual bool CheckRigidDamage(BattleHitSender hitSender) =>
        hitSender.attackParameter is { hitType: HitType.DAMAGE, rigidFlag: true, stagger: > 0 and var stagger }
        && !IsRigidFromDamage && !IsDown && !CheckEndure(stagger) && Parameter.BlowDurableValue - stagger < 1;

    /// <summary>Freezes it for a second, and holds the damage back until then.</summary>
    public virtual void RigidDamage(string hitEffectName, RigidFromDamageData? damageData)
    {
        (RigidDamageHitEffectName, RigidDamageData) = (hitEffectName, damageData);
        SetFieldColliderLayerToStaticBody();
        (rigidFromDamageType, rigidFromDamageTime) = (RigidFromDamageType.RIGID_INTERVAL, 0);
    }

    /// <summary>Lets a rigid hit land.</summary>
    public virtual void DelayDamage()
    {
        ShowEffect(RigidDamageHitEffectName);
        ResetFieldColliderLayer();
        if (RigidDamageData is { } held) DamageAction(held.damageData, held.mysteryChangePoint, held.attacker);
    }

    /// <summary>Lets other bodies pass through it.</summary>
    public void SetFieldColliderLayerToStaticBody()
    {
        if (!FieldColliderObject.Exists()) return;
        FieldColliderObject.Layer = LayerValue.ThroughBody;
        if (MovableObjectController.Exists()) MovableObjectController.IsEnable = false;
    }

    /// <summary>Makes it block again.</summary>
    public virtual void ResetFieldColliderLayer()
    {
        if (MovableObjectController.Exists()) MovableObjectController.IsEnable = true;
    }

    /// <summary>Where a hit comes from: its shot, else its character.</summary>
    protected static Transform? SourceOf(BattleHitSender hitSender) =>
        hitSender.OccurObject.Exists() ? hitSender.OccurObject.Transform : hitSender.CharaController.Exists()
            ? hitSender.CharaController.Transform : null;

    /// <summary>Breaks off its action and turns it to the attacker. False when it is dead, and so doesn't react.</summary>
    private bool React(string trigger, Transform? attacker)
    {
        CancelActionFromDamage();
        IsCancelOccurObject = true;
        if (IsDead) return false;
        if (attacker is not null) ChangeAnimationAngle(AngleTo(attacker));
        SkeletalController.SetAnimatorTrigger(trigger);
        return true;
    }

    private void UpdateStaggerTime()
    {
        if (!IsDamage || IsRigidFromDamage) return;
        if (currStaggerTime <= 0) (currStaggerTime, IsDamage) = (0, false);
        else currStaggerTime -= Clock.Step;
    }

    /// <summary>The velocity with which it is pushed in this step.</summary>
    private Vector3 UpdateKnockBack()
    {
        if (!IsKnockBack || IsRigidFromDamage) return Vector3.Zero;
        if (currKnockBackTime <= 0)
        {
            (currKnockBackTime, IsKnockBack) = (0, false);
            return Vector3.Zero;
        }
        currKnockBackTime -= Clock.Step;
        return knockBackAngle * knockBackSpeed;
    }

    private void UpdateRigidFromDamage()
    {
        if (!IsRigidFromDamage) return;
        var isFrozen = rigidFromDamageType == RigidFromDamageType.RIGID;
        if (rigidFromDamageTime < (isFrozen ? LevelDefine.RIGID_FROM_DAMAGE_TIME : LevelDefine.RIGID_FROM_DAMAGE_INTERVAL_TIME))
        {
            rigidFromDamageTime += Clock.Delta;
            return;
        }
        rigidFromDamageTime = 0;
        rigidFromDamageType = isFrozen ? RigidFromDamageType.NONE : RigidFromDamageType.RIGID;
        ChangeAnimationSpeed(isFrozen ? 1 : 0);
        if (isFrozen) DelayDamage();
    }
}
