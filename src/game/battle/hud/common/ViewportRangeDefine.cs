namespace ONYR.UI.Utility.Battle;

/// <summary>A rectangle of the screen, from 0 to 1 from the bottom left.</summary>
public sealed record ViewportRangeDefine
{
    [Authored] public float xMin { get; set; }
    [Authored] public float xMax { get; set; }
    [Authored] public float yMin { get; set; }
    [Authored] public float yMax { get; set; }

    /// <summary>What counts as being on the screen: also who is half out at a side, but not who is below the bars at its ends.</summary>
    public static ViewportRangeDefine OnScreen => new() { xMin = -0.1f, xMax = 1.1f, yMin = 0.05f, yMax = 0.95f };

    /// <summary>The part of the screen that the HUD's panels leave free.</summary>
    public static ViewportRangeDefine BetweenPanels => new() { xMin = 0.15f, xMax = 0.85f, yMin = 0.14f, yMax = 0.77f };

    public bool Contains(Vector2 point) => point.X >= xMin && point.X <= xMax && point.Y >= yMin && point.Y <= yMax;

    public Vector2 Clamp(Vector2 point) => new(Math.Clamp(point.X, xMin, xMax), Math.Clamp(point.Y, yMin, yMax));
}
