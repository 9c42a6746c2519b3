namespace ONYR.UI.Common;

/// <summary>Decides when the player may be told that a new day has begun.</summary>
public sealed class DateChangeManager
{
    public static DateChangeManager Instance => World.State<DateChangeManager>();

    /// <summary>The scene on show allows it.</summary>
    public bool IsOpenDateChange { get; set; }
}
