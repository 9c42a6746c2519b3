namespace ONYR.UI.Utility.Battle.AI.Actions;

/// <summary>Offers the owner a status effect; fails only when something blocks that.</summary>
public sealed class AddCharacterState : CharacterTask
{
    [Authored] public StateObject stateObject { get; set; } = new();

    protected override TreeStatus Act()
    {
        if (!Owner.CharacterState.AddState(stateObject, isSyncData: false)) return Failure;
        Controller.SendAIOwnState(stateObject);
        return Success;
    }
}

/// <summary>Ends one of the owner's status effects, a group of them, or all; on this client only.</summary>
public sealed class InactiveCharacterState : CharacterTask<BattleCharacterController>
{
    [Authored] public StateConsts.CharacterState stateType { get; set; }
    [Authored] public bool isInactiveAll { get; set; }

    protected override void Act(BattleCharacterController owner)
    {
        if (isInactiveAll) owner.CharacterState.InactiveAllState();
        else owner.CharacterState.InactiveState(stateType);
    }
}

public sealed class ResetAnger : CharacterTask<BattleEnemyController>
{
    protected override void Act(BattleEnemyController owner) => Controller.ResetAnger();
}

public sealed class SetAngerPoint : CharacterTask<BattleEnemyController>
{
    [Authored] public SharedInt angerPoint { get; set; } = new();

    protected override void Act(BattleEnemyController owner) => Controller.SetAngerPoint(angerPoint.Value);
}

/// <summary>Shows a stamp over an ally's head.</summary>
public sealed class IndicateStamp : CharacterTask
{
    [Authored] public int stampId { get; set; }

    protected override TreeStatus Act()
    {
        if (Owner is not BattlePlayerController ally || !BalloonManager.Validation()) return Failure;
        BalloonManager.Instance.ShowBalloon(ally, stampId);
        return Success;
    }
}
