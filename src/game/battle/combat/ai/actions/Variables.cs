/*
 * Writes whole numbers into a tree's variables and shares them with the other clients. Both tasks
 * store the result in their own variable first and then hand that variable to the controller, so
 * the store has to stay before the send.
 */
namespace ONYR.UI.Utility.Battle.AI.Actions;

public enum CalculateOperationType { ADD, SUBTRACT, MULTIPLY, DIVIDE, MIN, MAX, MODULO }

/// <summary>Sets a variable on all clients.</summary>
public sealed class SetIntMultiSync : CharacterTask<BattleCharacterController>
{
    [Authored] public SharedInt intValue { get; set; } = new();
    [Authored] public SharedInt storeResult { get; set; } = new();

    protected override void Act(BattleCharacterController owner)
    {
        storeResult.Value = intValue.Value;
        Controller.SendMultiSyncData(storeResult);
    }
}

/// <summary>Works a variable out, and sets it on all clients. A division that has no answer leaves it as it was.</summary>
public sealed class IntOperatorMultiSync : CharacterTask<BattleCharacterController>
{
    [Authored] public CalculateOperationType operationType { get; set; }
    [Authored] public SharedInt integer1 { get; set; } = new();
    [Authored] public SharedInt integer2 { get; set; } = new();
    [Authored] public SharedInt storeResult { get; set; } = new();

    protected override void Act(BattleCharacterController owner)
    {
        var (a, b) = (integer1.Value, integer2.Value);
        // The pattern binds tighter than &&, so the test covers both operations. Besides zero it
        // catches int.MinValue by -1, whose quotient 2147483648 doesn't fit an int and would
        // throw. Other divisions cut toward zero: 7 by 2 gives 3, and -7 modulo 3 gives -1.
        if (operationType is CalculateOperationType.DIVIDE or CalculateOperationType.MODULO && (b == 0 || a == int.MinValue && b == -1))
            Debug.LogError($"The tree of {owner.Name} divides {a} by {b}.");
        else
            storeResult.Value = operationType switch
            {
                CalculateOperationType.ADD => a + b,
                CalculateOperationType.SUBTRACT => a - b,
                CalculateOperationType.MULTIPLY => a * b,
                CalculateOperationType.DIVIDE => a / b,
                CalculateOperationType.MIN => Math.Min(a, b),
                CalculateOperationType.MAX => Math.Max(a, b),
                CalculateOperationType.MODULO => a % b,
                _ => storeResult.Value,
            };
        // Runs after a refused division too; the unchanged value is sent then.
        Controller.SendMultiSyncData(storeResult);
    }
}
