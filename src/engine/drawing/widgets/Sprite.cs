namespace ONYR.Engine;

/// <summary>Shows a picture of an atlas.</summary>
public class Sprite : Picture
{
    private Atlas? atlas;
    private string spriteName = "";

    [Authored] public Atlas? Atlas { get => atlas; set => Set(ref atlas, value); }

    /// <summary>Nothing shows while the atlas has no sprite of this name.</summary>
    [Authored] public string SpriteName { get => spriteName; set => Set(ref spriteName, value); }

    /// <summary>None while the atlas has no such sprite.</summary>
    public AtlasSprite? Source => atlas.Exists() ? atlas.Find(spriteName) : null;

    public override Vector2 NaturalSize => Source?.LayoutSize ?? Vector2.Zero;

    protected internal override void Draw(Geometry geometry)
    {
        if (Source is not { } source || atlas!.Texture is not { } texture || !texture.Exists()) return;
        var texel = new Vector2(1f / texture.Width, 1f / texture.Height);
        var uv = new Rect(source.X * texel.X, 1 - (source.Y + source.Height) * texel.Y, source.Width * texel.X, source.Height * texel.Y);
        Draw(geometry, texture.PlainMaterial, uv, source.Border);
    }
}
