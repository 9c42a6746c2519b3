namespace Engine.Extensions;

/// <summary>Where a screen or window stands between closed and open.</summary>
public enum NavigationState
{
    /// <summary>Chosen for opening, nothing has run yet.</summary>
    PREVIOUS_LOAD = 0,
    LOADING = 1,
    LOADED = 2,
    FRAME_IN = 3,
    ACTIVE = 4,
    FRAME_OUT = 5,
    UNLOADING = 6,
    UNLOADED = 7,
    INACTIVE = 8,
}
