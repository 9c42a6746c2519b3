/*
 * Scales a character's movement speed while the effect runs and restores the rate when it ends.
 */
namespace ONYR.Battle.Combat;

/// <summary>Makes a character faster or slower.</summary>
public sealed class MoveState() : RuledState(StateRule.Usual, StateRule.Usual)
{
    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        // A potency of 30 gives a share of 0.3, so a rate of 1.3 for MOVE_UP and 0.7 otherwise.
        var share = PotencyPercentage * StateConsts.STATE_PERCENTAGE_COEFFIENT;
        charaController.Parameter.SetAdditionMoveSpeedRate(StateType == StateConsts.CharacterState.MOVE_UP ? 1 + share : 1 - share);
    }

    public override void OnDeactiveStateAction()
    {
        charaController.Parameter.ResetAdditionMoveSpeedRate();
        base.OnDeactiveStateAction();
    }
}
