/*
 * Tests how fast downloads may go and which callers count as near. The pace is fed with a
 * simulated line, second by second: what is sent joins a queue, the line carries off its share,
 * and the delay of that queue goes back into the next step. No time passes and nothing is sent.
 */
using System;
using System.Net;
using ONYR.Server;
using ONYR.Server.Protocol;
using Xunit;

namespace ONYR.Tests;

public sealed class DownloadPaceTests
{
    /// <summary>A router loses packets when a second's worth waits there. After eight such seconds a raid's guests may be out.</summary>
    [Theory]
    [InlineData(62_500)]
    [InlineData(250_000)]
    [InlineData(12_500_000)]
    public void DownloadsLeaveRoomForARaid_ButUseMostOfTheLine(double line)
    {
        var pace = new DownloadPace(() => null);
        // Amounts are in bytes and the delay in seconds. With 31,250 bytes waiting on a line of
        // 62,500 the delay is 0.5. The variable full counts the seconds in a row that end with
        // more than a second's worth waiting.
        var (waiting, delay, sent, carried, full, longest) = (0.0, 0.0, line, 0.0, 0, 0);
        // Without a known delay there is no guest to protect, and so no limit.
        Assert.Equal(double.PositiveInfinity, pace.Next(null, sent));
        for (var second = 0; second < 300; second++)
        {
            // Word of a delay comes late itself.
            sent = Math.Min(pace.Next(delay, sent), 2 * line);
            delay = waiting / line;
            waiting += sent;
            // The first 60 of the 300 seconds are left for settling, hence the division by 240
            // below.
            if (second >= 60) carried += Math.Min(line, waiting);
            waiting = Math.Max(0, waiting - line);
            longest = Math.Max(longest, full = waiting > line ? full + 1 : 0);
        }
        Assert.InRange(longest, 0, 4);
        Assert.InRange(carried / line / 240, 0.6, 1);
        Assert.Equal(double.PositiveInfinity, pace.Next(null, sent));
    }

    [Fact]
    public void AGuestWhoseAnswersAreAlwaysLateHoldsNobodyUpForGood()
    {
        var pace = new DownloadPace(() => null);
        var sent = 0.0;
        for (var second = 0; second < 60; second++) sent = pace.Next(delay: 5, sent);
        // The delay never improves however little is sent, so the pace has to stop falling at some
        // point. The upper bound excludes infinity: there is still a limit.
        Assert.InRange(sent, 1_000_000, double.MaxValue);
    }

    [Theory]
    [InlineData("::ffff:192.168.1.7", true)]
    [InlineData("172.31.0.1", true)]
    [InlineData("fd00::1", true)]
    [InlineData("172.32.0.1", false)]
    [InlineData("a00::1", false)]
    public void TheOwnNetworkIsNotHeldBack(string address, bool isNear) =>
        Assert.Equal(isNear, CallerLimits.IsNear(IPAddress.Parse(address)));
}
