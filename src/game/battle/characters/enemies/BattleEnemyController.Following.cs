namespace ONYR.UI.Utility.Battle;

// How a copy plays back the attacks that the deciding client has begun.
public sealed partial class BattleEnemyController
{
    /// <summary>A copy may be so much later than the deciding client with what holds it back. After that, the two have crossed.</summary>
    private const float LongestLag = 0.5f;

    /// <summary>The deciding client has heard of a stagger that is older than this, and has attacked all the same.</summary>
    private const float RoundTrip = 0.3f;

    /// <summary>
    /// The same for a status effect, also over a slow line: one that an attack on its way ended by mistake would be missing for seconds.
    /// </summary>
    private const float SlowRoundTrip = 1;

    private double brokenOffAt;
    private (int Attack, Vector2 Angle, BattleCharacterController? Target, float TimeLeft)? told;

    /// <summary>
    /// Another client has told of the stagger, so this copy began it late, and an attack that it hears of now came after it.
    /// </summary>
    public bool HasHeardOfStagger { get; set; }

    /// <summary>Each client times by itself what holds an enemy back. One that is told of an attack has been slow.</summary>
    public void FollowAttack(int attackId, Vector2 angle, BattleCharacterController? target)
    {
        if (IsDizzy) FinishDizzy();
        CharacterState.Release(SlowRoundTrip);
        if (HasHeardOfStagger || Clock.SinceStart - brokenOffAt > RoundTrip) IsDamage = IsDown = false;
        told = (attackId, angle, target, LongestLag);
        FollowOn();
    }

    /// <summary>
    /// The attack before may end first, and so may a status effect. To who returns, the field may still have to be shown.
    /// </summary>
    private void FollowOn()
    {
        if (told is not { } next || !SceneObject.ActiveInHierarchy) return;
        if (next.TimeLeft > 0 && (IsAttack || IsRigidFromDamage || CharacterState.IsPlayStateAnim))
        {
            told = next with { TimeLeft = next.TimeLeft - Clock.Delta };
            return;
        }
        told = null;
        if (IsAttack) CancelActionFromDamage();
        CurrAngle = next.Angle;
        TargetChara = next.Target;
        // It may never have waited since it has changed its form.
        CurrInvincible = InvincibleKind.None;
        // From the end of a stagger the body would go through its wait, whose movement covers that of the attack.
        if (Attack(next.Attack)) BodyAnimator.Play("attack");
    }
}
