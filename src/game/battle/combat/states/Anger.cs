/*
 * Swaps an enemy's basic speed and facial expression when the state starts and puts them back when
 * it ends; the extra damage is applied by BattleParameterCalculate, which reads IsAnger.
 */
namespace ONYR.Battle.Combat;

/// <summary>An enemy's rage: it runs at another speed, and deals and takes more damage.</summary>
public sealed class Anger() : RuledState(StateRule.Never, StateRule.Always)
{
    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        if (charaController is not BattleEnemyController enemy) return;
        enemy.Parameter.SetMoveSpeedBasic(enemy.EnemyParameter.MoveSpeedAnger);
        if (FacialExpressionChangeManager.Validation())
            FacialExpressionChangeManager.Instance.ChangeIconFacialExpression(enemy, FacialExpressionType.ANGER);
    }

    public override void OnDeactiveStateAction()
    {
        // Returns to MoveSpeedBase, not to a remembered speed, so whatever was set meanwhile is
        // overwritten.
        charaController.Parameter.SetMoveSpeedBasic(charaController.Parameter.MoveSpeedBase);
        if (FacialExpressionChangeManager.Validation()) FacialExpressionChangeManager.Instance.FinishFacialExpression(charaController);
        base.OnDeactiveStateAction();
    }
}
