namespace ONYR.Network.Realtime;

/// <summary>The throttles of one hub, by the name of their message.</summary>
public sealed class RealtimeRpcIntervalGroup
{
    private readonly List<RealtimeRpcInterval> intervalDataList = [];

    /// <summary>Null when the name has a throttle already, which keeps its interval.</summary>
    public RealtimeRpcInterval? Add(string name, float interval)
    {
        if (Exist(name)) return null;
        intervalDataList.Add(new(name, interval));
        return intervalDataList[^1];
    }

    public RealtimeRpcInterval? GetIntervalData(string name) => intervalDataList.Find(entry => entry.RpcName == name);

    public bool Exist(string name) => GetIntervalData(name) is not null;

    /// <summary>Sends through the name's throttle. A name without one gets the usual.</summary>
    public void RPC(RealtimeView? view, string name, RpcTarget target, bool isSecure, RpcPayload payload) =>
        (GetIntervalData(name) ?? Add(name, RealtimeRpcInterval.DEFAULT_INTERVAL_TIME)!).RPC(view, target, isSecure, payload);

    public void UpdateInterval()
    {
        foreach (var entry in intervalDataList) entry.UpdateInterval();
    }
}
