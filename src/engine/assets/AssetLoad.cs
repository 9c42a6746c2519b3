namespace ONYR.Engine;

/// <summary>Assets on their way. It always ends; what is missing or damaged gives none.</summary>
public sealed class AssetLoad<T> : IWait where T : class
{
    public bool IsOver { get; private set; }

    /// <summary>The asset that was asked for, or none.</summary>
    public T? Asset => All.Count > 0 ? All[0] : null;

    /// <summary>All that came: the asset itself first, then the others in the package's order.</summary>
    public IReadOnlyList<T> All { get; private set; } = [];

    internal void End(IEnumerable<T> assets)
    {
        All = [.. assets];
        IsOver = true;
    }
}
