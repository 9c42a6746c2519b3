namespace ONYR.Engine;

public enum TextureFilter { Point, Bilinear }

/// <summary>
/// A picture that can be drawn. A texture is a handle: several may share one set of pixels, which is freed with the last of them.
/// </summary>
public sealed class Texture : Asset
{
    private readonly List<Material> materials = [];
    private readonly Dictionary<Rect, OutlineLine[]> outlines = [];

    public Texture(TextureData data, string name = "")
    {
        Data = data;
        Name = name;
        data.AddUser();
    }

    public TextureData Data { get; }
    public int Width => Data.Width;
    public int Height => Data.Height;

    /// <summary>Its size on the screen when drawn as large as it was made.</summary>
    public Vector2 LayoutSize => new Vector2(Width, Height) / GameScreen.PicturePixelsPerUnit;

    public TextureFilter Filter { get; set; } = TextureFilter.Bilinear;

    /// <summary>Draws the texture as it is; shared by all that ask for no more.</summary>
    public Material PlainMaterial => With(Shader.Plain);

    /// <summary>The shared material that draws the texture through a shader.</summary>
    public Material With(string shader)
    {
        foreach (var known in materials)
            if (known.Shader == shader) return known;
        var material = new Material { Shader = shader, Texture = this, Name = Name };
        materials.Add(material);
        return material;
    }

    /// <summary>The lines, from the lowest one on, between which a part of it shows all that isn't empty.</summary>
    internal OutlineLine[] OutlineOf(Rect part)
    {
        if (outlines.TryGetValue(part, out var known)) return known;
        if (Data.Filled is not { } filled) return Outline.Whole;
        var (x, y) = ((int)MathF.Round(part.X * Width), (int)MathF.Round((1 - part.Top) * Height));
        return outlines[part] = Outline.Of(filled, x, y, (int)MathF.Round(part.Width * Width), (int)MathF.Round(part.Height * Height));
    }

    /// <summary>A new handle on the same pixels, for an owner who will destroy it on its own.</summary>
    public Texture Share() => new(Data, Name) { Filter = Filter };

    /// <summary>
    /// Gives back the memory of a picture that nobody sees for a while. It is unpacked again when it is drawn, or when
    /// <see cref="PicturesAhead.Wake"/> is told of it in time.
    /// </summary>
    public void Rest() => Data.Rest(evenIfSeen: true);

    protected override void Freed()
    {
        Data.RemoveUser();
        GC.SuppressFinalize(this);
    }

    /// <summary>A handle that was forgotten counts no longer either.</summary>
    ~Texture() => Data?.RemoveUser();
}
