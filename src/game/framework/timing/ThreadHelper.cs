using System.Threading;

namespace Plovak.Brova.Client.Util.Helper;

/// <summary>
/// Runs one job at a time on a thread of its own, so that no frame waits for it. The job touches nothing of the running game;
/// read its results when the routine that waits for it goes on.
/// </summary>
public sealed partial class ThreadHelper : IDisposable
{
    private Thread? thread;

    /// <summary>What the job threw.</summary>
    public Exception? ProcessException { get; private set; }

    /// <summary>Waits for an earlier job before it starts.</summary>
    public void Start(Action? action)
    {
        Release();
        if (action is null)
        {
            Debug.LogError("アクションが指定されていません。");
            return;
        }
        thread = new Thread(() =>
        {
            try { action(); }
            catch (Exception e) { ProcessException = e; }
        })
        { IsBackground = true };
        thread.Start();
    }

    public IEnumerator StartAsync(Action? action)
    {
        Start(action);
        yield return WaitAsync();
    }

    public IEnumerator WaitAsync()
    {
        if (thread is null) yield break;
        // A stepped world's time stands while it waits for another thread.
        if (World.Current.IsStepped) thread.Join();
        do yield return null;
        while (thread is { IsAlive: true });
    }

    /// <summary>Blocks until the job has ended, then forgets it.</summary>
    public void Release()
    {
        thread?.Join();
        thread = null;
        ProcessException = null;
    }

    void IDisposable.Dispose() => Release();
}
