namespace ONYR.UI.Scenes.BigBattle;

/// <summary>
/// Tells the other members of a room that the service is closing, before their own calls find it out.
/// It ends everybody's raid, so only the host's counts; the host's next snapshot meets what a guest has met.
/// </summary>
[Rpc(RpcTarget.OTHERS, HostOnly = true)]
public sealed record GetMaintenance(
    [RpcKey("maintenance_status")] MaintenanceStatus Status, [RpcKey("maintenance_id")] int Id, [RpcKey("maintenance_type")] int Type,
    [RpcKey("start_time")] string Start, [RpcKey("end_time")] string End) : RpcMessage
{
    public override void Receive(RpcMessageInfo info)
    {
        Debug.Log("メンテナンス 通知を受け取りました。");
        ServiceHooks.SetRPCMaintenance();
    }
}
