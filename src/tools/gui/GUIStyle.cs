namespace Engine.Extensions;

/// <summary>How a widget of the immediate-mode GUI looks. A fixed size of 0 leaves the size to the caller.</summary>
public readonly record struct GUIStyle(Colour Background, Colour TextColour, Pivot Alignment = Pivot.Center, int FontSize = 15)
{
    public float FixedWidth { get; init; }
    public float FixedHeight { get; init; }
}
