namespace ONYR.Battle.Combat;

/// <summary>Takes a share of the full HP again and again.</summary>
public sealed class Poison() : RuledState(StateRule.Usual, StateRule.Endurance)
{
    public override void OnIntervalAction()
    {
        base.OnIntervalAction();
        charaController.SlipDamage(BattleParameterCalculate.GetPoisonSlipDamage(charaController, PotencyPercentage),
            ColorType.CustomPurple);
    }
}
