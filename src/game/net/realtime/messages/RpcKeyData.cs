using System.Collections.Concurrent;

namespace ONYR.Network.Realtime;

/// <summary>The key texts of a message's payload. The same text means different things in different messages.</summary>
public static partial class RpcKeyData
{
    /// <summary>In every payload: the sender's account.</summary>
    public const string SEND_USER_DATA_KEY = "0";

    public const string MAINTENANCE_STATUS_KEY = "maintenance_status";
    public const string MAINTENANCE_ID_KEY = "maintenance_id";
    public const string MAINTENANCE_TYPE_KEY = "maintenance_type";
    public const string MAINTENANCE_START_TIME_KEY = "start_time";
    public const string MAINTENANCE_END_TIME_KEY = "end_time";

    private static class Texts<T> where T : notnull
    {
        public static readonly ConcurrentDictionary<T, string> Known = new();
    }

    /// <summary>The decimal text of an enumeration's value; empty for anything else.</summary>
    public static string GetRpcKey<T>(T key) where T : notnull =>
        Texts<T>.Known.GetOrAdd(key, static value => value is Enum member ? member.ToString("D") : "");
}
