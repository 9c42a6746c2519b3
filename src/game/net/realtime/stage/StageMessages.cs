namespace ONYR.Battle.Stage;

[Rpc(RpcTarget.ALL, HostOnly = true)]
public sealed record GetBattleFieldChangeData([RpcKey(BattleFieldRpcKey.BATTLE_FIELD_PLAYER_DICTIONARY)] byte[] Fields)
    : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetBattleFieldChangeData(this);
}

[Rpc(RpcTarget.MASTER_CLIENT)]
public sealed record GetBattleFieldChangeDataToHost([RpcKey(BattleFieldRpcKey.NEXT_BATTLE_FIELD_INDEX)] int NextBattleFieldIndex)
    : RpcMessage<StageSynchroManager>
{
    protected override void Deliver(StageSynchroManager to, RpcMessageInfo info) => to.SetBattleFieldChangeDataToHost(this, info);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetLinkSwitchData(
    [RpcKey(StageRpcKey.LINK_SWITHCH_ID)] int SwitchId,
    [RpcKey(StageRpcKey.LINK_SWITHCH_ON_OFF)] bool IsOn) : RpcMessage<LinkSwitchManager>
{
    protected override void Deliver(LinkSwitchManager to, RpcMessageInfo info)
    {
        if (IsOn) to.On(SwitchId, isSendRPC: false);
        else to.Off(SwitchId, isSendRPC: false);
    }
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetColliderTriggerEnterData(
    [RpcKey(StageRpcKey.COLL_ENTER_OBJ_TYPE)] byte ObjectType,
    [RpcKey(StageRpcKey.COLL_ENTER_OBJ_ID)] int ObjectId,
    [RpcKey(StageRpcKey.COLL_ID)] int ColliderId) : RpcMessage<StageManager>
{
    /// <summary>A member reports only its own steps.</summary>
    protected override void Deliver(StageManager to, RpcMessageInfo info)
    {
        if (ObjectId != info.Sender.ID) return;
        to.ColliderTriggerEnter((TriggerEnterObjectType)ObjectType, ObjectId, ColliderId);
        Debug.Log("他クライアント：トリガーエンター情報を受信しました．");
    }
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetHateResetData([RpcKey(BattleFieldRpcKey.BATTLE_FIELD_INDEX)] int BattleFieldIndex) : RpcMessage<StageManager>
{
    protected override void Deliver(StageManager to, RpcMessageInfo info) => to.ResetHateByBattleFieldIndex(BattleFieldIndex, true);
}

[Rpc(RpcTarget.OTHERS)]
public sealed record GetDropItemObjectData([RpcKey(BattleFieldRpcKey.GIMMICK_ID)] int UniqueId) : RpcMessage<StageManager>
{
    protected override void Deliver(StageManager to, RpcMessageInfo info) => to.SetDropItemObjectUniqueId(UniqueId);
}
