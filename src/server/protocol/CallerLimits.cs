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

    /// <summary>One for all, since each such object looks after its callers ten times a second.</summary>
    private readonly PartitionedRateLimiter<Share> shares = PartitionedRateLimiter.Create<Share, (string, string)>(share =>
        share.Often is { } often
            ? RateLimitPartition.GetTokenBucketLimiter((share.Of, share.Who), _ => new()
            {
                TokenLimit = often.AtOnce,
                TokensPerPeriod = 1,
                ReplenishmentPeriod = TimeSpan.FromHours(1) / often.AnHour,
            })
            : RateLimitPartition.GetConcurrencyLimiter((share.Of, share.Who), _ => new()
            {
                PermitLimit = share.AtOnce,
                QueueLimit = share.Waiting,
            }));

    public CallerLimits()
    {
        Turns = shares.WithTranslatedKey<string>(who => new("turns", who, AtOnce: 1, WaitingCalls), leaveOpen: true);
        Links = shares.WithTranslatedKey<string>(who => new("links", who, Connections), leaveOpen: true);
        Bodies = shares.WithTranslatedKey<string>(who => new("bodies", who, BodyBytes, WaitingBytes), leaveOpen: true);
    }

    private readonly record struct Share(string Of, string Who, int AtOnce = 0, int Waiting = 0, LimitedAttribute? Often = null);

    /// <summary>One at a time and in their order, so that the store's lock goes round among the addresses.</summary>
    public PartitionedRateLimiter<string> Turns { get; }

    public PartitionedRateLimiter<string> Links { get; }

    /// <summary>By their length.</summary>
    public PartitionedRateLimiter<string> Bodies { get; }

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
        using var lease = shares.AttemptAcquire(new(what, who, Often: limit));
        return lease.IsAcquired;
    }

    public void Dispose() => shares.Dispose();
}
