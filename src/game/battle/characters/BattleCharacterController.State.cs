namespace ONYR.UI.Utility.Battle;

// What it is doing just now, most of it read from the animator of its body.
public abstract partial class BattleCharacterController
{
    private bool isGuard;

    public bool IsDead => Parameter.Hp < 1;
    public bool IsHpLow => (float)Parameter.Hp / Parameter.MaxHp < LevelDefine.HP_LOW_PERCENTAGE;
    public bool IsWait =>
        IsIn("wait") && !BodyAnimator.IsChanging && !Wants(ActionTrigger.Move) && !Wants(ActionTrigger.ATTACK) && !Wants(DodgeFlag);
    public bool IsMoving => Wants(ActionTrigger.Move) && IsOnItsFeet;
    public bool IsAttack => Wants(ActionTrigger.ATTACK) && IsOnItsFeet;
    public bool IsDodge => Wants(DodgeFlag) && IsOnItsFeet;
    public bool IsMysteryAttack => IsIn("mystery_attack");
    public bool IsRevival => IsIn("revival");
    public bool IsInvincible => CurrInvincible != InvincibleKind.None || IsMysteryAttack || IsRevival || IsRevivalInvincible;
    public bool IsHitThrough => CurrInvincible == InvincibleKind.EscapeHit || CharacterState.IsSafety || IsRevival || IsRevivalInvincible;

    public bool IsGuard
    {
        get => isGuard || IsIn("guard");
        set => isGuard = value;
    }

    /// <summary>It can't act: staggered, down, dead, frozen by a rigid hit or held by a status effect.</summary>
    public bool IsHelpless => !IsOnItsFeet || IsRigidFromDamage || CharacterState.IsPlayStateAnim;

    /// <summary>It can't begin an attack.</summary>
    public bool IsBusy => IsHelpless || IsCounter || IsPerfectCounter || IsMysteryAttack || IsDodge || IsAutoMove;

    protected Animator BodyAnimator => SkeletalController.Animator!;
    private bool IsOnItsFeet => !IsDamage && !IsDown && !IsDead;

    private bool IsIn(string state) => BodyAnimator.Current().Name == state;
    private bool Wants(string flag) => BodyAnimator.GetBool(flag);
}
