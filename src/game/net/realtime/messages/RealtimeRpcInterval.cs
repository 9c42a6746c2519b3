namespace ONYR.Network.Realtime;

/// <summary>Lets one message through, and drops those of the same name that follow too soon.</summary>
public sealed class RealtimeRpcInterval(string rpcName, float intervalTime)
{
    public const float DEFAULT_INTERVAL_TIME = 1;

    private bool isInterval;
    private float countTimer;

    public string RpcName => rpcName;

    public void RPC(RealtimeView? view, RpcTarget target, bool isSecure, RpcPayload payload)
    {
        if (isInterval) return;
        RealtimeRoom.RpcCall(view, rpcName, target, isSecure, payload);
        (isInterval, countTimer) = (true, intervalTime);
    }

    public void UpdateInterval()
    {
        if (countTimer <= 0) (isInterval, countTimer) = (false, 0);
        else countTimer -= Clock.Delta;
    }
}
