using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>An asynchronous load of assets. It always ends; a missing or damaged asset gives null.</summary>
public sealed class AssetLoad<T> : IAnswer where T : class
{
    public bool IsOver { get; private set; }

    /// <summary>The requested asset, or null.</summary>
    public T? Asset => All.Count > 0 ? All[0] : null;

    /// <summary>All loaded assets: the requested one first, then the others in the package's order.</summary>
    public IReadOnlyList<T> All { get; private set; } = [];

    internal static AssetLoad<T> Nothing { get; } = new() { IsOver = true };

    /// <summary>Reads on another thread, and finishes the result on the game's.</summary>
    internal static AssetLoad<T> Start<TData>(Func<TData?> read, Func<TData?, T[]> finish)
    {
        var load = new AssetLoad<T>();
        var errand = new Errand { LateFrames = (World.Current.Clock.Source as SteppedTime)?.SlowDisk?.Invoke() ?? 0 };
        Job.Run(() =>
        {
            TData? data = default;
            try { data = read(); }
            catch (Exception e) { Log.Exception(e); }
            errand.End(() =>
            {
                try { load.All = finish(data); }
                finally { load.IsOver = true; }
            });
        });
        return load;
    }
}
