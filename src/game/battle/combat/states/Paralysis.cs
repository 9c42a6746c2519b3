/*
 * Interrupts movement, the running skill or attack and action effects as it begins, and overrides
 * the blow threshold until it ends. By the player rule, a running one yields only to a greater
 * PotencyValue: 5 against 5 is refused.
 */
namespace ONYR.Battle.Combat;

/// <summary>Ends what a character is doing and holds it, and no hit makes it flinch meanwhile.</summary>
public sealed class Paralysis() : RuledState(StateRule.ValueStronger | StateRule.Roll, StateRule.Endurance)
{
    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        charaController.MoveStop();
        charaController.Parameter.BlowInvalidValue = LevelDefine.STATE_CONTROL_BLOW_INVALID_VALUE;
        charaController.ResetBodyColor();
        // Players and enemies run their actions through different methods, so each kind is
        // switched off by its own.
        if (charaController is BattlePlayerController player) player.ChangeSkillActive(false, resetHitObject: true);
        else if (charaController is BattleEnemyController enemy) enemy.ChangeAttackActive(false, resetHitObject: true);
        charaController.StopActionEffectAll();
        charaController.SkeletalController.SetAnimatorBool(ActionTrigger.ATTACK, false);
    }

    public override void OnDeactiveStateAction()
    {
        charaController.Parameter.ResetBlowInvalidValue();
        base.OnDeactiveStateAction();
    }
}
