namespace ONYR.Engine;

/// <summary>A texture as a story shows it: with the point by which it is placed, and how many of its pixels make one unit.</summary>
public sealed record StorySprite(Texture Texture, Pivot Pivot, float PixelsToUnits)
{
    public Vector2 Size => Texture.LayoutSize / PixelsToUnits;
}
