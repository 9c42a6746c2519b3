namespace ONYR.Engine;

/// <summary>A picture that stands by itself in a scene, outside of every panel: as large in its own units as a widget would be.</summary>
public sealed class SpriteRenderer : Renderer
{
    private (Texture?, AtlasSprite?, Colour) drawn;

    /// <summary>A whole texture, or the one that <see cref="SpriteName"/> is a part of comes from the atlas.</summary>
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
        OwnMaterial().Texture = texture;
        var size = source?.LayoutSize ?? texture.LayoutSize;
        Geometry.AddQuad(Rect.Around(Vector2.Zero, size), source?.Within(texture) ?? Rect.Unit, Colour.Packed);
    }
}
