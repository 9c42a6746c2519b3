using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>Assets on their way. It always ends; what is missing or damaged gives none.</summary>
public sealed class AssetLoad<T> : IWait where T : class
{
    public bool IsOver { get; private set; }

    /// <summary>The asset that was asked for, or none.</summary>
    public T? Asset => All.Count > 0 ? All[0] : null;

    /// <summary>All that came: the asset itself first, then the others in the package's order.</summary>
    public IReadOnlyList<T> All { get; private set; } = [];

    internal static AssetLoad<T> Nothing { get; } = new() { IsOver = true };

    /// <summary>Reads on another thread, and finishes the result on the game's.</summary>
    internal static AssetLoad<T> Start<TData>(Func<TData?> read, Func<TData?, T[]> finish)
    {
        var load = new AssetLoad<T>();
        var errand = new Errand();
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
