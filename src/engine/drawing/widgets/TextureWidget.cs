namespace ONYR.Engine;

/// <summary>Shows a texture, or a part of one, with the shader or the material of one's choice.</summary>
public class TextureWidget : Picture
{
    private Texture? texture;
    private Material? material;
    private Material? own;
    private string shader = Engine.Shader.Plain;
    private Rect part = Rect.Unit;

    [Authored] public Texture? Texture { get => texture; set => Set(ref texture, value); }

    /// <summary>The part of the texture that shows, from the bottom left. Beyond 0 to 1 a material that repeats goes on.</summary>
    [Authored] public Rect Part { get => part; set => Set(ref part, value); }

    /// <summary>The name of a shader.</summary>
    [Authored] public string Shader { get => shader; set => Set(ref shader, value); }

    /// <summary>Draws in place of the plain one; its own texture counts when the widget has none.</summary>
    [Authored] public Material? Material { get => material; set => Set(ref material, value); }

    public override Vector2 NaturalSize => Shown is { } shown ? shown.LayoutSize * Vector2.Abs(part.Size) : Vector2.Zero;

    private Texture? Shown => texture.Exists() ? texture : material.Exists() && material.Texture.Exists() ? material.Texture : null;

    protected internal override void Draw(Geometry geometry)
    {
        if (Shown is { } shown) Draw(geometry, MaterialFor(shown), part, default);
    }

    protected internal override void Destroyed() => own.DestroyNow();

    private Material MaterialFor(Texture shown)
    {
        if (!material.Exists()) return shown.With(shader);
        if (material.Texture == shown) return material;
        own.DestroyNow();
        own = material.Copy();
        own.Texture = shown;
        return own;
    }
}
