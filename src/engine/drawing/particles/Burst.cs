namespace ONYR.Engine;

/// <summary>Particles that come all at once.</summary>
public sealed class Burst
{
    /// <summary>Seconds after the start of each run.</summary>
    [Authored] public float Time { get; set; }
    [Authored] public int Count { get; set; } = 10;
}
