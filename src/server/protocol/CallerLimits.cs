using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace ONYR.Server.Protocol;

/// <summary>What one caller may take of that which all others need too. Many players can live at one address.</summary>
internal sealed class CallerLimits : IDisposable
{
    private const int Connections = 120, StreamsOfConnection = 40, UnreadBytes = 128 * 1024, WaitingCalls = 200;

    /// <summary>A body takes memory from its first byte until its call is answered. Those that have no room yet are not read.</summary>
    private const int BodyBytes = 16 * RequestRecords.MostBytes, WaitingBytes = 4 * BodyBytes;

    private readonly PartitionedRateLimiter<(string What, string Who, LimitedAttribute Limit)> calls =
        PartitionedRateLimiter.Create<(string What, string Who, LimitedAttribute Limit), (string, string)>(call =>
            RateLimitPartition.GetTokenBucketLimiter((call.What, call.Who), _ => new()
            {
                TokenLimit = call.Limit.AtOnce,
                TokensPerPeriod = 1,
                ReplenishmentPeriod = TimeSpan.FromHours(1) / call.Limit.AnHour,
            }));

    /// <summary>One at a time and in their order, so that the store's lock goes round among the addresses.</summary>
    public PartitionedRateLimiter<string> Turns { get; } = AtOnce(1, WaitingCalls);

    public PartitionedRateLimiter<string> Links { get; } = AtOnce(Connections, waiting: 0);

    /// <summary>By their length.</summary>
    public PartitionedRateLimiter<string> Bodies { get; } = AtOnce(BodyBytes, WaitingBytes);

    /// <summary>Whoever runs the server has read once that an address brings too many new players.</summary>
    public bool HasToldOfCrowd { get; set; }

    /// <summary>What a connection alone may hold before anybody asks whose it is.</summary>
    public static void Apply(KestrelServerLimits limits)
    {
        limits.MaxRequestBodySize = RequestRecords.MostBytes;
        limits.MaxRequestBufferSize = limits.Http2.InitialConnectionWindowSize = limits.Http2.InitialStreamWindowSize = UnreadBytes;
        limits.Http2.MaxStreamsPerConnection = StreamsOfConnection;
    }

    /// <summary>A household's addresses count as one.</summary>
    public static string Household(IPAddress? address) => address switch
    {
        null => "",
        { IsIPv4MappedToIPv6: true } => address.MapToIPv4().ToString(),
        { AddressFamily: AddressFamily.InterNetworkV6 } => Convert.ToHexString(address.GetAddressBytes(), 0, 8),
        _ => address.ToString(),
    };

    /// <summary>False when the caller has done it too often.</summary>
    public bool Allow(string what, string who, LimitedAttribute limit)
    {
        using var lease = calls.AttemptAcquire((what, who, limit));
        return lease.IsAcquired;
    }

    public void Dispose()
    {
        calls.Dispose();
        Turns.Dispose();
        Links.Dispose();
        Bodies.Dispose();
    }

    private static PartitionedRateLimiter<string> AtOnce(int permits, int waiting) => PartitionedRateLimiter.Create<string, string>(who =>
        RateLimitPartition.GetConcurrencyLimiter(who, _ => new() { PermitLimit = permits, QueueLimit = waiting }));
}
