namespace ONYR.Engine;

/// <summary>A picture that stands by itself in a scene, outside of every panel. One layout unit is one of its object's.</summary>
public sealed class SpriteRenderer : Renderer
{
    private (Texture?, AtlasSprite?, Colour) drawn;

    /// <summary>Shown whole, unless the atlas has a sprite of the name.</summary>
    [Authored] public Texture? Texture { get; set; }
    [Authored] public Atlas? Atlas { get; set; }
    [Authored] public string SpriteName { get; set; } = "";

    /// <summary>Multiplied with the material's.</summary>
    [Authored] public Colour Colour { get; set; } = Colour.White;

    protected internal override void Prepare(Camera camera)
    {
        var source = Atlas.Exists() ? Atlas.Find(SpriteName) : null;
        var texture = source is null ? Texture : Atlas!.TextureOf(source);
        if (drawn == (texture, source, Colour)) return;
        drawn = (texture, source, Colour);
        Geometry.Clear();
        if (!texture.Exists()) return;
        if (!Material.Exists()) Material = new Material();
        var material = OwnMaterial();
        material.Texture = texture;
        var size = source?.LayoutSize ?? texture.LayoutSize;
        Geometry.AddPicture(Rect.Around(Vector2.Zero, size), material, source?.Within(texture) ?? Rect.Unit, Colour.Packed);
    }
}
