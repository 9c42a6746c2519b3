using System.IO;
using System.Threading;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Http;
using Plovak.Brova.Client.Util.IO;
using CancellationToken = System.Threading.CancellationToken;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Server;

/// <summary>
/// Leaves room for raids on the host's line. Downloads would fill a narrow one, until so many of a raid's few packets are lost that its
/// guests fall silent and are put out. While distant guests are in rooms, all downloads that leave the host's network go only as fast
/// together as the rooms still answer quickly.
/// </summary>
/// <param name="delayOfGuests">By how many seconds answers are late; null while no distant guest is there.</param>
internal sealed class DownloadPace(Func<double?> delayOfGuests)
{
    /// <summary>Bytes a second: at first, and while answers are late. So few leave room on any line that carries a raid.</summary>
    private const double First = 32 * 1024, Least = 16 * 1024;

    /// <summary>
    /// Seconds. Routers lose packets when about a second's worth waits there, and word of a delay comes late itself.
    /// </summary>
    private const double Late = 0.45;

    /// <summary>When answers are still late after so many seconds in which hardly anything was downloaded, that isn't the reason.</summary>
    private const int Anyway = 20;

    /// <summary>By what the bytes are multiplied each second: after a delay, and when there was none for long.</summary>
    private const double Slowest = 1.04, Fastest = 1.4;

    /// <summary>Seconds. Timers know no shorter ones.</summary>
    private const double ShortestPause = 0.02;

    private readonly SemaphoreSlim turn = new(1);
    private double rate = double.PositiveInfinity, bearable, growth, sent, looked, free;
    private int late;

    /// <param name="share">Lets one of the caller's downloads go on at a time.</param>
    public void Apply(HttpContext http, RateLimiter share) => http.Response.Body = new Body(http.Response.Body, this, share);

    /// <summary>
    /// How many bytes may go in the next second. While answers are late hardly any do, and then half as many as before. The longer none was
    /// late, the faster they grow: a wide line is soon in full use.
    /// </summary>
    internal double Next(double? delay, double sent)
    {
        if (delay is null) return rate = double.PositiveInfinity;
        late = delay > Late ? late + 1 : 0;
        if (double.IsInfinity(rate)) (bearable, growth, late) = (First, Fastest, 0);
        else if (late is > 0 and < Anyway)
        {
            if (late == 1) (bearable, growth) = (Math.Max(bearable / 2, Least), Slowest);
            return rate = Least;
        }
        // Whether the line bears more shows only while it is used.
        else if (sent > rate / 2) (bearable, growth) = (bearable * growth, Math.Min(growth + 0.01, Fastest));
        return rate = bearable;
    }

    private async Job Wait(int bytes, RateLimiter share, CancellationToken gone)
    {
        using var place = await share.AcquireAsync(1, gone);
        await turn.WaitAsync(gone);
        try
        {
            var now = TimeProvider.System.GetElapsedTime(0).TotalSeconds;
            if (now - looked >= 1)
            {
                Next(delayOfGuests(), sent);
                (looked, sent) = (now, 0);
            }
            sent += bytes;
            free = Math.Max(free, now - ShortestPause) + bytes / rate;
            if (free - now >= ShortestPause) await Job.Delay(TimeSpan.FromSeconds(free - now), gone);
        }
        finally { turn.Release(); }
    }

    private sealed class Body(Stream line, DownloadPace pace, RateLimiter share) : WrappingStream(line)
    {
        public override async System.Threading.Tasks.ValueTask WriteAsync(ReadOnlyMemory<byte> chunk, CancellationToken gone = default)
        {
            await pace.Wait(chunk.Length, share, gone);
            await WrappedStream.WriteAsync(chunk, gone);
        }

        public override Job FlushAsync(CancellationToken gone) => WrappedStream.FlushAsync(gone);
    }
}
