/*
 * Answers yes-or-no questions about the owner and its target. CharacterTask finds the owner first,
 * and CharacterCondition then turns Holds into success or failure. So Holds can use Owner without
 * a check, but it must allow for a target that is missing or is no character.
 */
namespace ONYR.UI.Utility.Battle.AI.Conditionals;

public sealed class HasTarget : CharacterCondition
{
    protected override bool Holds => Target.Exists();
}

/// <summary>For allies; an enemy's tree stops when it dies.</summary>
public sealed class IsDead : CharacterCondition
{
    protected override bool Holds => Owner is BattlePlayerController { IsDead: true };
}

public sealed class IsMysteryGaugeMax : CharacterCondition
{
    protected override bool Holds => Owner is BattlePlayerController && Owner.IsMysteryGaugeMax();
}

public sealed class IsSelfDizzy : CharacterCondition
{
    protected override bool Holds => Owner is BattleEnemyController { IsDizzy: true };
}

/// <summary>Staggered, down, or held by a status effect.</summary>
public class IsSelfImmobile : CharacterCondition
{
    protected virtual BattleCharacterController? Subject => Owner;
    /// <summary>
    /// One true flag is enough. A property pattern doesn't match null, so a missing subject counts
    /// as not immobile instead of throwing.
    /// </summary>
    protected sealed override bool Holds => Subject is { IsDamage: true } or { IsDown: true } or { CharacterState.IsPlayStateAnim: true };
}

public sealed class IsTargetImmobile : IsSelfImmobile
{
    /// <summary>
    /// Only the subject is swapped; the test stays that of the base class.
    /// </summary>
    protected override BattleCharacterController? Subject => TargetCharacter;
}

public sealed class IsTargetBlow : CharacterCondition
{
    protected override bool Holds => TargetCharacter is { IsDamage: true };
}

public sealed class IsTargetDown : CharacterCondition
{
    protected override bool Holds => TargetCharacter is { IsDown: true };
}

public sealed class CheckSelfCharacterState : CharacterCondition
{
    [Authored] public StateConsts.CharacterState stateType { get; set; }

    protected override bool Holds => Owner.CharacterState.CheckActiveState(stateType);
}

public sealed class CheckTargetCharacterState : CharacterCondition
{
    [Authored] public StateConsts.CharacterState stateType { get; set; }

    /// <summary>
    /// TargetCharacter is null for a target that is no character, so this check must come before
    /// its states are read.
    /// </summary>
    protected override bool Holds => TargetCharacter.Exists() && TargetCharacter.CharacterState.CheckActiveState(stateType);
}
