using System.Collections.Concurrent;

namespace ONYR.Network.Realtime;

/// <summary>The key texts of a message's payload. The same text means different things in different messages.</summary>
public static partial class RpcKeyData
{
    /// <summary>In every payload: the sender's account.</summary>
    public const string SEND_USER_DATA_KEY = "0";

    private static class Texts<T> where T : notnull
    {
        public static readonly ConcurrentDictionary<T, string> Known = new();
    }

    /// <summary>The decimal text of an enumeration's value; empty for anything else.</summary>
    public static string GetRpcKey<T>(T key) where T : notnull =>
        Texts<T>.Known.GetOrAdd(key, static value => value is Enum member ? member.ToString("D") : "");
}
