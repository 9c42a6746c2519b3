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
/// When nothing comes by any of them for so long, they are given up together, as after a change of the network. One alone may wait longer
/// on a narrow line, behind what the others carry.
/// </param>
internal sealed class DownloadLine(Func<HttpClient> connect, TimeSpan longestStall) : IDisposable
{
    private const int Connections = 8;

    private readonly HttpClient?[] clients = new HttpClient?[Connections];
    private CancellationTokenSource stalled = new();
    private int next;

    /// <summary>Something has come.</summary>
    public void Hear() => stalled.CancelAfter(longestStall);

    /// <param name="fetch">Is called again when the line has stalled, to go on where it was. Its token ends with the line.</param>
    /// <param name="token">Ends it for good. Until then it tries again: a network may take a while to come back.</param>
    public async Job Carry(Func<HttpClient, CancellationToken, Job> fetch, CancellationToken token)
    {
        for (var isAgain = false; ; isAgain = true)
        {
            var client = Next(out var end);
            using var either = CancellationTokenSource.CreateLinkedTokenSource(token, end);
            try
            {
                await fetch(client, either.Token).ConfigureAwait(false);
                return;
            }
            catch (Exception e) when (e is not InvalidDataException && !token.IsCancellationRequested
                && (isAgain || end.IsCancellationRequested))
            {
                await Job.Delay(TimeSpan.FromSeconds(0.5), token).ConfigureAwait(false);
            }
        }
    }

    private HttpClient Next(out CancellationToken end)
    {
        lock (clients)
        {
            if (stalled.IsCancellationRequested)
            {
                Dispose();
                Array.Clear(clients);
                stalled = new();
            }
            Hear();
            end = stalled.Token;
            return clients[next++ % Connections] ??= connect();
        }
    }

    public void Dispose()
    {
        foreach (var client in clients) client?.Dispose();
    }
}
