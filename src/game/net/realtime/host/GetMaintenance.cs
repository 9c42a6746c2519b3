namespace ONYR.UI.Scenes.BigBattle;

/// <summary>
/// Tells the other members of a room that the service is closing, before their own calls find it out.
/// It ends everybody's raid, so only the host's counts; the host's next snapshot meets what a guest has met.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetMaintenance(
    [RpcKey(RpcKeyData.MAINTENANCE_STATUS_KEY)] MaintenanceStatus Status,
    [RpcKey(RpcKeyData.MAINTENANCE_ID_KEY)] int Id,
    [RpcKey(RpcKeyData.MAINTENANCE_TYPE_KEY)] int Type,
    [RpcKey(RpcKeyData.MAINTENANCE_START_TIME_KEY)] string Start,
    [RpcKey(RpcKeyData.MAINTENANCE_END_TIME_KEY)] string End) : RpcMessage
{
    public override void Receive(RpcMessageInfo info)
    {
        Debug.Log("メンテナンス 通知を受け取りました。");
        CommonManager.SetRPCMaintenance();
    }
}
