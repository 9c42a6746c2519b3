/*
 * Forwards HTTP requests from a loopback port to a target server and brings the answers back, with
 * troubles put in where a test asks for them. The client is pointed at Address instead of the
 * server. Next queues troubles from the test while Carry, which runs for each request, takes them
 * on the web server's threads, hence the concurrent queue.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace ONYR.Tests;

/// <summary>What happens to one exchange on its way.</summary>
public enum Trouble { None, LoseRequest, LoseAnswer, HoldAnswer }

/// <summary>The network between a client and a server. A test tells what happens to the next exchanges.</summary>
public sealed class Wire : IDisposable
{
    /// <summary>Stands in the error that the game logs for every failed web call.</summary>
    public const string FailedCall = "アクション名:";

    private static readonly HttpClient client = new();

    private readonly Engine.SteppedTime? time;
    private readonly WebApplication application;
    private readonly ConcurrentQueue<Trouble> troubles = new();

    public Wire(string target, Engine.SteppedTime? time = null)
    {
        this.time = time;
        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 lets the system choose a free one, so Address can be read only after the start.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(System.Net.IPAddress.Loopback, 0));
        application = builder.Build();
        application.Run(http => Carry(http, target));
        application.StartAsync().GetAwaiter().GetResult();
        Address = application.Urls.First();
    }

    public string Address { get; }

    /// <summary>Requests that have left the client.</summary>
    public ConcurrentQueue<string> Paths { get; } = new();

    /// <summary>The names of the latest request's headers.</summary>
    public string[] Headers { get; private set; } = [];

    /// <summary>Changes each answer before the client gets it.</summary>
    public Action<Answer>? Tamper { get; set; }

    /// <summary>
    /// Tamper gets the very object that is sent afterwards. It can set Status and change headers or
    /// bytes in place, but not put another array in Body.
    /// </summary>
    public sealed record Answer(Dictionary<string, string> Headers, byte[] Body)
    {
        public int Status { get; set; } = 200;
    }

    public void Next(params Trouble[] next)
    {
        foreach (var trouble in next) troubles.Enqueue(trouble);
    }

    public void Dispose()
    {
        // A token that is already cancelled keeps the stop from waiting for open requests, such as
        // a held answer.
        application.StopAsync(new CancellationToken(canceled: true)).GetAwaiter().GetResult();
        ((IDisposable)application).Dispose();
    }

    private async Task Carry(HttpContext http, string target)
    {
        // Noted before any trouble, so lost requests count too.
        Headers = [.. http.Request.Headers.Keys];
        Paths.Enqueue(http.Request.Path);
        // Each request uses up one trouble, and None lets one pass: after Next(None, LoseAnswer)
        // the second request loses its answer.
        if (!troubles.TryDequeue(out var trouble)) trouble = Trouble.None;
        if (trouble == Trouble.LoseRequest)
        {
            http.Abort();
            return;
        }
        using var request = new HttpRequestMessage(new HttpMethod(http.Request.Method),
            target + http.Request.Path)
        { Content = new StreamContent(http.Request.Body) };
        // HttpClient sets host and length anew for the target. Headers that belong to the body,
        // such as Content-Type, are refused by the request and go to its content instead.
        foreach (var (name, value) in http.Request.Headers)
            if (name is not ("Host" or "Content-Length" or "Transfer-Encoding")
                && !request.Headers.TryAddWithoutValidation(name, value.ToString()))
                request.Content.Headers.TryAddWithoutValidation(name, value.ToString());
        using var response = await client.SendAsync(request);
        var answer = new Answer(
            response.Headers.Concat(response.Content.Headers).Where(header => header.Key is not ("Transfer-Encoding" or "Content-Length"))
                .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase),
            await response.Content.ReadAsByteArrayAsync())
        { Status = (int)response.StatusCode };
        // By now the server has answered, unlike with LoseRequest, so a retry reaches it as a
        // second request.
        if (trouble == Trouble.LoseAnswer)
        {
            http.Abort();
            return;
        }
        if (trouble == Trouble.HoldAnswer)
        {
            using var held = time?.Hold(http.Request.Path);
            // Waits until the client gives up or the connection is cut. The empty continuation
            // swallows the cancellation, so Carry ends normally.
            await Task.Delay(Timeout.Infinite, http.RequestAborted).ContinueWith(_ => { });
            return;
        }
        Tamper?.Invoke(answer);
        http.Response.StatusCode = answer.Status;
        foreach (var (name, value) in answer.Headers) http.Response.Headers[name] = value;
        await http.Response.Body.WriteAsync(answer.Body);
    }
}
