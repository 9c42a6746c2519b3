namespace ONYR.Engine;

/// <summary>What a report to support says about the window and the card that draws it. Without a window all is empty.</summary>
public sealed record GraphicsFacts
{
    public string Name { get; init; } = "";
    public string Vendor { get; init; } = "";
    public string Version { get; init; } = "";
    public int MaxTextureSize { get; init; }
    public int MaxTargets { get; init; }
    public int Width { get; init; }
    public int Height { get; init; }
    public float Dpi { get; init; }
    public bool IsFullscreen { get; init; }
}
