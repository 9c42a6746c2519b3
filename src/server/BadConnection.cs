using System.IO;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Server;

/// <summary>How clients reach the server.</summary>
public enum Connection
{
    Good,
    /// <summary>Each request breaks off without an answer, as if nobody were there.</summary>
    Lost,
    /// <summary>Each request is worked on, and then breaks off without its answer.</summary>
    LostAnswers,
    /// <summary>Content breaks off in the middle of a file.</summary>
    CutDownloads,
    /// <summary>Sounds and films don't come until the connection is another, so that a download stands half-way.</summary>
    StalledDownloads,
    /// <summary>Calls aren't answered until the connection is another.</summary>
    StalledCalls,
}

/// <summary>Breaks exchanges off, so that the troubles of a network can be tried on one machine.</summary>
internal static class BadConnection
{
    private const int BytesBeforeCut = 600;

    public static Job Carry(GameServer server, HttpContext http, RequestDelegate next)
    {
        switch (server.ConnectionOf?.Invoke(http.Request.Path) ?? server.Connection)
        {
            case Connection.Lost:
                http.Abort();
                return Job.CompletedTask;
            case Connection.LostAnswers: return Swallow(http, next);
            case Connection.CutDownloads when http.Request.Path.StartsWithSegments("/static")
                && !http.Request.Path.StartsWithSegments("/static/status"):
                return Cut(http, next);
            case Connection.StalledDownloads when http.Request.Path.Value is { } path && path.EndsWith(".cpk")
                && !path.Contains("cpklist"):
                return Stall(server, http, next, Connection.StalledDownloads);
            case Connection.StalledCalls when !http.Request.Path.StartsWithSegments("/static"):
                return Stall(server, http, next, Connection.StalledCalls);
            default: return next(http);
        }
    }

    private static async Job Stall(GameServer server, HttpContext http, RequestDelegate next, Connection kind)
    {
        using (server.SteppedTime?.Hold(http.Request.Path, IsStalled))
            while (IsStalled()) await Job.Delay(20, http.RequestAborted);
        await Carry(server, http, next);

        bool IsStalled() => server.Connection == kind;
    }

    private static async Job Swallow(HttpContext http, RequestDelegate next)
    {
        http.Response.Body = Stream.Null;
        await next(http);
        http.Abort();
    }

    private static async Job Cut(HttpContext http, RequestDelegate next)
    {
        var line = http.Response.Body;
        using var whole = new MemoryStream();
        http.Response.Body = whole;
        await next(http);
        http.Response.Body = line;
        await line.WriteAsync(whole.GetBuffer().AsMemory(0, Math.Min(BytesBeforeCut, (int)whole.Length / 2)));
        await line.FlushAsync();
        http.Abort();
    }
}
