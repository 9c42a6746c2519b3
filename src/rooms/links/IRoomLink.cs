namespace ONYR.Rooms;

/// <summary>A client's line to the service, reliable and in order. Used by one thread; nothing in it waits. Disposing hangs up.</summary>
public interface IRoomLink : IDisposable
{
    /// <summary>Why it has ended; null while it is being made or stands. What came before the end can still be taken.</summary>
    string? EndReason { get; }

    /// <summary>It has ended because the service doesn't know who calls, or no longer.</summary>
    bool IsRefused => false;

    /// <summary>What is sent before the line stands leaves as soon as it does.</summary>
    void Send(byte[] packet);

    bool TryReceive([NotNullWhen(true)] out byte[]? packet);
}
