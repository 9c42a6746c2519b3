/*
 * Deals slip damage at each interval, scaled by PotencyPercentage; without an interval for BURN in
 * the settings it deals none.
 */
namespace ONYR.Battle.Combat;

/// <summary>Like poison, and can run beside it.</summary>
public sealed class Burn() : RuledState(StateRule.Usual, StateRule.Endurance)
{
    public override void OnIntervalAction()
    {
        base.OnIntervalAction();
        charaController.SlipDamage(BattleParameterCalculate.GetBurnSlipDamage(charaController, PotencyPercentage), ColorType.CustomRed);
    }
}
