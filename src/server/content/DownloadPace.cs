using System.IO;
using System.Net;
using System.Threading;
using Microsoft.AspNetCore.Http;
using Plovak.Brova.Client.Util.IO;
using CancellationToken = System.Threading.CancellationToken;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Server;

/// <summary>
/// Leaves room for raids on the host's line. Downloads would fill a narrow one, until so many of a raid's few packets are lost that its
/// guests fall silent and are put out. While guests are in rooms, all downloads together go only as fast as the rooms still answer quickly.
/// </summary>
/// <param name="delayOfGuests">By how many seconds answers are late; null while no guest is in a room.</param>
internal sealed class DownloadPace(Func<double?> delayOfGuests)
{
    private const double First = 32 * 1024, Least = 16 * 1024, Late = 0.45, ShortestPause = 0.02;

    private readonly SemaphoreSlim turn = new(1);
    private long looked = TimeProvider.System.GetTimestamp();
    private double rate = double.PositiveInfinity, bearable, sent, owed;
    private int calm;

    public void Apply(HttpContext http) =>
        http.Response.Body = new Body(http.Response.Body, this, IsNear(http.Connection.RemoteIpAddress!));

    /// <summary>What stays in the host's own network takes nothing of its line.</summary>
    internal static bool IsNear(IPAddress address) =>
        IPAddress.IsLoopback(address) || address.IsIPv6LinkLocal || address.IsIPv6UniqueLocal
        || (address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address).GetAddressBytes()
            is [10, _, _, _] or [172, >= 16 and < 32, _, _] or [192, 168, _, _];

    /// <summary>
    /// How many bytes may go in the next second. While answers are late hardly any do, and then half as many as before. The longer none was
    /// late, the faster they grow: a wide line is soon in full use.
    /// </summary>
    internal double Next(double? delay, double sent)
    {
        if (delay is null) return rate = double.PositiveInfinity;
        if (double.IsInfinity(rate)) (bearable, calm) = (First, 36);
        else if (delay > Late)
        {
            if (calm > 0) (bearable, calm) = (Math.Max(bearable / 2, Least), 0);
            return rate = Least;
        }
        else if (calm == 0 || sent > bearable / 2) bearable *= Math.Min(1.4, 1.04 + 0.01 * calm++);
        return rate = bearable;
    }

    private async Job Wait(int bytes, CancellationToken gone)
    {
        await turn.WaitAsync(gone);
        try
        {
            var now = TimeProvider.System.GetTimestamp();
            if (TimeProvider.System.GetElapsedTime(looked, now).TotalSeconds >= 1)
            {
                Next(delayOfGuests(), sent);
                (looked, sent) = (now, 0);
            }
            sent += bytes;
            owed += bytes / rate;
            if (owed < ShortestPause) return;
            await Job.Delay(TimeSpan.FromSeconds(owed), gone);
            // A computer may sleep meanwhile.
            owed = Math.Max(owed - TimeProvider.System.GetElapsedTime(now).TotalSeconds, -ShortestPause);
        }
        finally { turn.Release(); }
    }

    private sealed class Body(Stream line, DownloadPace pace, bool isNear) : WrappingStream(line)
    {
        public override async System.Threading.Tasks.ValueTask WriteAsync(ReadOnlyMemory<byte> chunk, CancellationToken gone = default)
        {
            if (!isNear) await pace.Wait(chunk.Length, gone);
            await WrappedStream.WriteAsync(chunk, gone);
        }

        public override Job FlushAsync(CancellationToken gone) => WrappedStream.FlushAsync(gone);
    }
}
