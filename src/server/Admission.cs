using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http;

namespace ONYR.Server;

/// <summary>Who comes in by the open door. An address has only so many places.</summary>
internal sealed class Admission(CallerLimits limits, Action<string> warn)
{
    public ConnectionDelegate Admit(ConnectionDelegate next) => async connection =>
    {
        var who = CallerLimits.Household((connection.RemoteEndPoint as IPEndPoint)?.Address);
        using var place = limits.Links(who).AttemptAcquire();
        if (!place.IsAcquired)
        {
            if (limits.IsNews(nameof(Admission))) warn($"Connections are refused for a while: too many have come from {who}. "
                + "If that is a proxy or a tunnel, all who come through it count as one.");
            connection.Abort();
            return;
        }
        await next(connection);
    };

    /// <summary>A guest whose game is another can't join, and maybe only the host can change that.</summary>
    public void HearVersion(HttpContext knock, string own)
    {
        if (knock.Request.QueryString.Value != "?" + own && limits.IsNews(WireVersion.Path))
            warn($"A guest plays another version of the game. {WireVersion.Advise(knock.Request.Headers[WireVersion.Header])}");
    }
}
