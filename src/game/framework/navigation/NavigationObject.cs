namespace Engine.Extensions;

/// <summary>The base of scenes, screens and windows, whose states the navigator changes.</summary>
public abstract partial class NavigationObject : ComponentBase
{
    public NavigationState State { get; internal set; } = NavigationState.INACTIVE;

    /// <summary>Cached instances with a higher priority are evicted last.</summary>
    public int CachePriority { get; internal set; }
    public bool IsOpening() => State is NavigationState.LOADING or NavigationState.LOADED or NavigationState.FRAME_IN;
    public bool IsClosing() => State is NavigationState.FRAME_OUT or NavigationState.UNLOADING or NavigationState.UNLOADED;
    public bool IsLoading() => State is NavigationState.LOADING or NavigationState.UNLOADING;

    /// <summary>Ends when the object has closed; also waits while it is open.</summary>
    public IEnumerator WaitClosing()
    {
        while (this.Exists() && (State == NavigationState.ACTIVE || IsClosing())) yield return null;
    }
}

/// <summary>A screen or window as a scene change sees it, which drives both without parameters.</summary>
internal interface INavigationView
{
    Task LoadAsync();
    Task UnloadAsync();
    Task FrameInAsync();
    Task EndOfFrameInAsync();
}
