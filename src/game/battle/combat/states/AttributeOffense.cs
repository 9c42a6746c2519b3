using static ONYR.Battle.Combat.StateConsts;

namespace ONYR.Battle.Combat;

/// <summary>Raises or lowers the offence of attacks of one attribute.</summary>
public sealed partial class AttributeOffense() : RuledState(StateRule.Usual, StateRule.Usual)
{
    /// <summary>Opposites; see <see cref="CheckOppositeState"/>.</summary>
    private CharacterState upStateType, downStateType;

    public void SetUp(CharacterState stateType, int enduranceValue, BattleCharacterController controller, CharacterState upStateType,
        CharacterState downStateType)
    {
        SetUp(stateType, enduranceValue, controller);
        (this.upStateType, this.downStateType) = (upStateType, downStateType);
    }
}
