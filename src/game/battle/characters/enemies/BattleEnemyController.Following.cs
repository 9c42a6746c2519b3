namespace ONYR.UI.Utility.Battle;

// How a copy plays back the attacks that the deciding client has begun.
public sealed partial class BattleEnemyController
{
    /// <summary>A copy may be so much later than the deciding client with what holds it back. After that, the two have crossed.</summary>
    private const float LongestLag = 0.5f;

    private (int Attack, Vector2 Angle, BattleCharacterController? Target, float TimeLeft)? told;

    /// <summary>Each client times by itself what holds an enemy back. One that is told of an attack has been slow.</summary>
    public void FollowAttack(int attackId, Vector2 angle, BattleCharacterController? target)
    {
        if (IsDizzy) FinishDizzy();
        CharacterState.Release();
        IsDamage = IsDown = false;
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
