/*
 * Plays the screen effect's start and end along with the state, on top of what the base class
 * does.
 */
namespace ONYR.Battle.Combat;

/// <summary>Darkens the screen of the player whom it befalls.</summary>
public sealed class Darkness() : RuledState(StateRule.NotWhileActive | StateRule.Roll, StateRule.Never)
{
    /// <summary>
    /// Asked anew at start and end, so Instance is touched only while the manager validates and
    /// never for another player's character.
    /// </summary>
    private bool IsSeen => charaController is BattlePlayerController { isUser: true } && DarknessScreenEffectManager.Validation();

    public override void OnActiveStateAction()
    {
        base.OnActiveStateAction();
        if (IsSeen) DarknessScreenEffectManager.Instance.PlayStart();
    }

    public override void OnDeactiveStateAction()
    {
        base.OnDeactiveStateAction();
        if (IsSeen) DarknessScreenEffectManager.Instance.PlayEnd();
    }
}
