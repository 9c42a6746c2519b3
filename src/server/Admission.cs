using System.Net;
using System.Threading;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;

namespace ONYR.Server;

/// <summary>Who comes in by the open door. An address has only a few places for connections that haven't shown the key yet.</summary>
internal sealed class Admission(OpenDoor door, CallerLimits limits, Action<string> warn)
{
    public ConnectionDelegate Admit(ConnectionDelegate next) => async connection =>
    {
        var who = CallerLimits.Household((connection.RemoteEndPoint as IPEndPoint)?.Address);
        using var place = limits.Links(who).AttemptAcquire();
        using var stranger = place.IsAcquired && limits.Unproven(who).AttemptAcquire() is { IsAcquired: true } free ? new Stranger(free) : null;
        if (stranger is null)
        {
            if (limits.IsNews(nameof(Admission))) warn($"Connections are refused for a while: too many have come from {who}. "
                + "If that is a proxy or a tunnel, all who come through it count as one.");
            connection.Abort();
            return;
        }
        connection.Features.Set(stranger);
        await next(connection);
    };

    /// <summary>Who shows the key makes room for the next.</summary>
    public bool LetsIn(HttpContext http)
    {
        if (!door.LetsIn(http.Request.Headers.Authorization)) return false;
        http.Features.Get<Stranger>()?.Dispose();
        return true;
    }

    /// <summary>A guest whose game is another can't join, and maybe only the host can change that.</summary>
    public void HearVersion(HttpContext knock, string own)
    {
        if (knock.Request.QueryString.Value != "?" + own && limits.IsNews(WireVersion.Path))
            warn($"A guest plays another version of the game. {WireVersion.Advise(knock.Request.Headers[WireVersion.Header])}");
    }

    /// <summary>The place of a connection that may be anybody's. Several of its requests can end it at once.</summary>
    private sealed class Stranger(RateLimitLease place) : IDisposable
    {
        private int isKnown;

        public void Dispose()
        {
            if (Interlocked.Exchange(ref isKnown, 1) == 0) place.Dispose();
        }
    }
}
