using System.Diagnostics;
using System.IO;
using System.Net.Http;
using System.Threading;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>
/// The connections by which downloads come from a distant server. On one alone, each lost packet would hold up all of them, and the game's
/// calls. A client of its own for each opens them side by side.
/// </summary>
/// <param name="longestStall">
/// When nothing comes by any of them for so long, they are given up together: the network may have changed, also while nobody downloads.
/// One alone may wait longer on a narrow line, behind what the others carry.
/// </param>
internal sealed class DownloadLine(Func<HttpClient> connect, TimeSpan longestStall) : IDisposable
{
    private const int Connections = 8;

    /// <summary>So long after the last that came, a network or a restarted server may still be back. Then players are told.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly HttpClient?[] clients = new HttpClient?[Connections];
    private CancellationTokenSource stalled = new();
    private long heard = Stopwatch.GetTimestamp();
    private int next;

    /// <summary>Something has come.</summary>
    public void Hear()
    {
        Volatile.Write(ref heard, Stopwatch.GetTimestamp());
        stalled.CancelAfter(longestStall);
    }

    /// <param name="fetch">Is called again, to go on where it was, when its connection breaks off or the line has stalled.</param>
    /// <param name="token">Ends it at once.</param>
    public async Job Carry(Func<HttpClient, CancellationToken, Job> fetch, CancellationToken token)
    {
        while (true)
        {
            using var either = CancellationTokenSource.CreateLinkedTokenSource(token, Next(out var client));
            try
            {
                await fetch(client, either.Token).ConfigureAwait(false);
                return;
            }
            catch (Exception e) when (e is not InvalidDataException && !token.IsCancellationRequested
                && Stopwatch.GetElapsedTime(Volatile.Read(ref heard)) < patience)
            {
                await Job.Delay(TimeSpan.FromSeconds(0.5), token).ConfigureAwait(false);
            }
        }
    }

    /// <returns>Ends when the line has stalled.</returns>
    private CancellationToken Next(out HttpClient client)
    {
        lock (clients)
        {
            if (stalled.IsCancellationRequested)
            {
                Dispose();
                Array.Clear(clients);
                stalled = new();
            }
            stalled.CancelAfter(longestStall);
            client = clients[next++ % Connections] ??= connect();
            return stalled.Token;
        }
    }

    public void Dispose()
    {
        foreach (var client in clients) client?.Dispose();
    }
}
