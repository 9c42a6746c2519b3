namespace ONYR.Battle.Combat;

/// <summary>Holds a character in ice, where no hit makes it flinch.</summary>
public sealed class Freeze() : RuledState(StateRule.NotWhileActive | StateRule.Roll, StateRule.Endurance)
{
    /// <summary>More than any hit's stagger.</summary>
    public const int EndureAll = 8999;

    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        charaController.Parameter.BlowInvalidValue = EndureAll;
    }

    public override void OnDeactiveStateAction()
    {
        charaController.Parameter.ResetBlowInvalidValue();
        base.OnDeactiveStateAction();
    }
}
