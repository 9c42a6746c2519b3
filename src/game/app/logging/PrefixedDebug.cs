/// <summary>A log whose messages begin with its name: PurchaseDebug writes "【 Purchase 】" before each.</summary>
public abstract partial class PrefixedDebug<T> where T : PrefixedDebug<T>
{
    private static readonly string prefix = $"【 {typeof(T).Name.Replace(nameof(Debug), "")} 】";

    public static void Log(object? message) => Debug.Log(prefix + message);
}

/// <summary>The log of everything about purchases.</summary>
public sealed class PurchaseDebug : PrefixedDebug<PurchaseDebug>;

public sealed class ServerDebug : PrefixedDebug<ServerDebug>;

public sealed class NotificationDebug : PrefixedDebug<NotificationDebug>;
