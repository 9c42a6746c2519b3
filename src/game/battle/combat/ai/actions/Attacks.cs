namespace ONYR.UI.Utility.Battle.AI.Actions;

/// <summary>Starts the attack of an action group, without options. It doesn't wait for the attack's end.</summary>
public class Attack : CharacterTask
{
    [Authored] public int actionGroupId { get; set; }

    protected sealed override TreeStatus Act()
    {
        var attackId = Owner.ConvertAttackId(actionGroupId);
        Controller.ResetAttackSetting(attackId);
        Prepare(attackId);
        return StatusOf(Owner.Attack(attackId));
    }

    protected virtual void Prepare(int attackId) { }
}

/// <summary>An attack whose shots are faster or slower, or come from places of the stage.</summary>
public sealed class ShotAttack : Attack
{
    [Authored] public OccurObjectAdditionSetting? additionSetting { get; set; }

    protected override void Prepare(int attackId) => Controller.SetShotAttackSetting(attackId, additionSetting);
}

/// <summary>An attack whose custom step goes as the tree says.</summary>
public sealed class StepMoveAction : Attack
{
    [Authored] public StepMoveSetting? stepMoveSetting { get; set; }

    protected override void Prepare(int attackId) => Controller.SetStepMoveSetting(attackId, stepMoveSetting);
}

/// <summary>An attack that calls events of the stage: all that are listed, or some of them by lot.</summary>
public sealed class CallEventAction : Attack
{
    [Authored] public CallEventSetting? callEventSetting { get; set; }
    [Authored] public bool isCallRandom { get; set; }
    [Authored] public int callRandomNum { get; set; }

    protected override void Prepare(int attackId) => Controller.SetCallEventSetting(attackId, Draw());

    private CallEventSetting? Draw()
    {
        if (!isCallRandom || callEventSetting?.eventIdArray is not { } all || callRandomNum >= all.Length) return callEventSetting;
        var (left, drawn) = (all.ToList(), new int[Math.Max(0, callRandomNum)]);
        for (var i = 0; i < drawn.Length; i++)
        {
            var place = RandomRange.Int(0, left.Count);
            drawn[i] = left[place];
            left.RemoveAt(place);
        }
        return new() { eventIdArray = drawn };
    }
}

/// <summary>An ally's special move, for its whole gauge.</summary>
public sealed class MysteryAttack : CharacterTask
{
    protected override TreeStatus Act() => StatusOf(Owner is BattlePlayerController && Owner.MysteryAttack(-1, isSynchro: false));
}

public sealed class WaitActionEnd : CharacterTask
{
    protected override TreeStatus Act() => Owner.IsWait ? Success : Running;
}

public sealed class WaitSelfDizzyEnd : CharacterTask
{
    protected override TreeStatus Act() => Owner is not BattleEnemyController enemy ? Failure : enemy.IsDizzy ? Running : Success;
}
