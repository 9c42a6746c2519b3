namespace ONYR.Battle.Combat;

/// <summary>Holds a character in ice, where no hit makes it flinch.</summary>
public sealed class Freeze() : RuledState(StateRule.NotWhileActive | StateRule.Roll, StateRule.Endurance)
{
    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        charaController.Parameter.BlowInvalidValue = LevelDefine.STATE_CONTROL_BLOW_INVALID_VALUE;
    }

    public override void OnDeactiveStateAction()
    {
        charaController.Parameter.ResetBlowInvalidValue();
        base.OnDeactiveStateAction();
    }
}
