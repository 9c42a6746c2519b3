namespace ONYR.UI.Common.Base;

/// <summary>Where a window outside the navigator stands. The numbers are those of the navigator's states.</summary>
public enum WindowState
{
    PreviousLoad = 0,
    Loading = 1,
    Loaded = 2,
    FrameIn = 3,
    Active = 4,
    FrameOut = 5,
    Unloading = 6,
    Unloaded = 7,
    Inactive = 8,
}
