namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Tells the other members of a room that the service is closing, before their own calls find it out.</summary>
[Rpc(RpcTarget.OTHERS)]
public sealed record GetMaintenance(
    [RpcKey("maintenance_status")] MaintenanceStatus Status, [RpcKey("maintenance_id")] int Id, [RpcKey("maintenance_type")] int Type,
    [RpcKey("start_time")] string Start, [RpcKey("end_time")] string End) : RpcMessage
{
    public override void Receive(RpcMessageInfo info) => ServiceHooks.SetRPCMaintenance(this);
}
