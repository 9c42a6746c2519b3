namespace ONYR.Engine;

/// <summary>
/// Counts the changes after which every widget has to be drawn anew: a replaced atlas or font, another size of the window.
/// </summary>
internal sealed class Looks
{
    public int Version { get; private set; }

    public void Changed() => Version++;
}
