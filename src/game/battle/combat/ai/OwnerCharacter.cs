/*
 * Keeps the character that a tree steers under one variable name. The owner is stored with
 * SetValue, and CharacterTask.FindOwner looks the variable up by that name and reads Value before
 * a task acts.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>The variable through which a tree's tasks know whom they steer.</summary>
public sealed class OwnerCharacter : SharedVariable
{
    public BattleCharacterController? Value { get; private set; }
    public BattlePlayerController? Player { get; private set; }
    public BattleEnemyController? Enemy { get; private set; }

    public override object? GetValue() => Value;

    public override void SetValue(object? value)
    {
        // A value that is no character leaves Value null, so FindOwner says no and the tasks fail.
        Value = value as BattleCharacterController;
        if (value is BattleEnemyController enemy) Enemy = enemy;
        else if (value is BattlePlayerController player) Player = player;
    }

    public void DeleteData() => (Value, Player, Enemy) = (null, null, null);
}

public static class CustomSharedVariableSetting
{
    public const string OWNER_CHARACTER_VARIABLE = "OwnerCharacter";
}
