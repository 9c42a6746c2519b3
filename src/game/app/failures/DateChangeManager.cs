namespace ONYR.UI.Common;

/// <summary>Decides when the player may be told that a new day has begun.</summary>
public sealed class DateChangeManager
{
    public static DateChangeManager Instance => World.State<DateChangeManager>();

    /// <summary>The scene on show allows it.</summary>
    public bool IsOpenDateChange { get; set; }

    /// <summary>The next visit of the home receives the day's login bonus.</summary>
    public bool IsLoginBonusRequest { get; set; } = true;

    /// <summary>The player is being told.</summary>
    public bool IsProcessingDateChange { get; set; }

    /// <summary>Called once the player knows.</summary>
    public Action? OnCloseWindowAction { get; set; }
}
