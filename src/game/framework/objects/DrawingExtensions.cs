namespace Engine.Extensions;

public static class UITextureExtensions
{
    /// <summary>Shows that many pixels from the middle of the texture.</summary>
    public static void SetUVRect(this TextureWidget self, Vector2 drawSize)
    {
        if (self.Texture is Texture texture) self.Part = Rect.Around(new(0.5f), drawSize / new Vector2(texture.Width, texture.Height));
    }
}

public static class Vector2Extension
{
    /// <summary>Turns it counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 self, float deg)
    {
        var (sin, cos) = MathF.SinCos(Maths.Radians(deg));
        return new(self.X * cos - self.Y * sin, self.X * sin + self.Y * cos);
    }
}
