using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Server.Kestrel.Core;

namespace ONYR.Server.Protocol;

/// <summary>What one caller may take of that which all others need too. Many players can live at one address.</summary>
internal sealed class CallerLimits
{
    private const int Connections = 200, StreamsOfConnection = 40, UnreadBytes = 128 * 1024, WaitingCalls = 200;

    /// <summary>A body takes memory from its first byte until its call is answered. Those that have no room yet are not read.</summary>
    private const int BodyBytes = 16 * RequestRecords.MostBytes, WaitingBytes = 4 * BodyBytes;

    private static readonly TimeSpan restBeforeForgotten = TimeSpan.FromMinutes(1);

    /// <summary>The library's own collection would look after its callers ten times a second, also when nobody calls.</summary>
    private readonly ConcurrentDictionary<(string Of, string Who), RateLimiter> shares = [];
    private long tidiedAt = Environment.TickCount64;

    private readonly ConcurrentDictionary<string, bool> told = [];

    /// <summary>Whoever runs the server reads once of each kind of crowd, however often it comes.</summary>
    public bool IsNews(string crowd) => told.TryAdd(crowd, true);

    /// <summary>One at a time and in their order, so that the store's lock goes round among the addresses.</summary>
    public RateLimiter Turns(string who) => AtOnce("turns", who, 1, WaitingCalls);

    /// <summary>All friends behind one router have the same address, and each needs two, or four after a change of the network.</summary>
    public RateLimiter Links(string who) => AtOnce("links", who, Connections, waiting: 0);

    /// <summary>By their length.</summary>
    public RateLimiter Bodies(string who) => AtOnce("bodies", who, BodyBytes, WaitingBytes);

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
        var often = Share(what, who, () => new TokenBucketRateLimiter(new()
        {
            TokenLimit = limit.AtOnce,
            TokensPerPeriod = 1,
            ReplenishmentPeriod = TimeSpan.FromHours(1) / limit.AnHour,
            AutoReplenishment = false,
        }));
        often.TryReplenish();
        using var lease = often.AttemptAcquire();
        return lease.IsAcquired;
    }

    private ConcurrencyLimiter AtOnce(string of, string who, int most, int waiting) =>
        Share(of, who, () => new ConcurrencyLimiter(new() { PermitLimit = most, QueueLimit = waiting }));

    private T Share<T>(string of, string who, Func<T> make) where T : RateLimiter
    {
        if (Environment.TickCount64 - tidiedAt > restBeforeForgotten.TotalMilliseconds) ForgetResting();
        return (T)shares.GetOrAdd((of, who), _ => make());
    }

    /// <summary>Who has called rarely enough gets the same share anew.</summary>
    private void ForgetResting()
    {
        tidiedAt = Environment.TickCount64;
        foreach (var (key, share) in shares)
        {
            (share as ReplenishingRateLimiter)?.TryReplenish();
            if (share.IdleDuration > restBeforeForgotten) shares.TryRemove(key, out _);
        }
    }
}
