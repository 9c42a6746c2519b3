namespace ONYR.Battle.Stage;

/// <summary>A message for one gimmick. It is dropped when the id names none of that kind.</summary>
public abstract record GimmickMessage<T> : RpcMessage where T : GimmickControllerBase
{
    public abstract int UniqueId { get; init; }

    public override void Receive(RpcMessageInfo info)
    {
        if (StageSynchroManager.GetGimmickObject<T>(UniqueId) is { } gimmick) Apply(gimmick);
    }

    protected abstract void Apply(T gimmick);

    protected static InstructedGimmickType KindOf(InstructedGimmickControllerBase gimmick) => gimmick switch
    {
        FieldBuffGimmickController => InstructedGimmickType.FIELD_BUFF,
        WallInstructedGimmickController => InstructedGimmickType.WALL_INSTRUCTED,
        FloorInstructedGimmickController => InstructedGimmickType.FLOOR_INSTRUCTED,
        _ => InstructedGimmickType.NONE,
    };
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetBigCannonDamageData(
    [RpcKey(BattleFieldRpcKey.BIG_CANNON_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.DAMAGE)] int Damage) : GimmickMessage<BigCannonGimmickController>
{
    protected override void Apply(BigCannonGimmickController gimmick) => gimmick.ReceiveDamage(Damage);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetActionGimmickDamageData(
    [RpcKey(BattleFieldRpcKey.BIG_CANNON_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.DAMAGE)] int Damage) : GimmickMessage<ActionGimmickController>
{
    protected override void Apply(ActionGimmickController gimmick) => gimmick.ReceiveDamage(Damage);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetInstructedGimmickDamageData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.DAMAGE)] int Damage,
    [RpcKey(BattleFieldRpcKey.GIMMICK_TYPE_ID)] int TypeId) : GimmickMessage<InstructedGimmickControllerBase>
{
    protected override void Apply(InstructedGimmickControllerBase gimmick)
    {
        if (KindOf(gimmick) is InstructedGimmickType.FIELD_BUFF or InstructedGimmickType.WALL_INSTRUCTED && (int)KindOf(gimmick) == TypeId)
            gimmick.ReceiveDamage(Damage);
    }
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetChangeActionGimmickStageData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_STATE_ID)] int StateId) : GimmickMessage<ActionGimmickController>
{
    protected override void Apply(ActionGimmickController gimmick) => gimmick.ChangeState(StateId);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetChangeFanGimmickStageData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_STATE_ID)] int StateId) : GimmickMessage<FanGimmickController>
{
    protected override void Apply(FanGimmickController gimmick) => gimmick.ChangeState(StateId);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetGimmickChangeStateData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_STATE_ID)] int StateId) : GimmickMessage<WallGimmickController>
{
    protected override void Apply(WallGimmickController gimmick) => gimmick.ChangeState(StateId);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetChangeInstructedGimmickStageData(
    [RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_STATE_ID)] int StateId,
    [RpcKey(BattleFieldRpcKey.GIMMICK_TYPE_ID)] int TypeId) : GimmickMessage<InstructedGimmickControllerBase>
{
    protected override void Apply(InstructedGimmickControllerBase gimmick)
    {
        if (TypeId != (int)InstructedGimmickType.NONE && (int)KindOf(gimmick) == TypeId) gimmick.ChangeState(StateId);
    }
}
