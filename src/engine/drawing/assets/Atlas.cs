namespace ONYR.Engine;

/// <summary>Many small pictures, found by name. They lie on one sheet or several, each of which is a texture.</summary>
public sealed class Atlas : Asset
{
    private readonly Dictionary<string, AtlasSprite> sprites = [];
    private readonly IReadOnlyList<Texture> sheets;

    public Atlas(Texture? texture = null, params IEnumerable<AtlasSprite> sprites) : this(texture is null ? [] : [texture], sprites) { }

    public Atlas(IReadOnlyList<Texture> sheets, IEnumerable<AtlasSprite> sprites)
    {
        this.sheets = sheets;
        foreach (var sprite in sprites) this.sprites[sprite.Name] = sprite;
    }

    /// <summary>Another atlas that is drawn in place of this one: scenes name a stand-in, and the loaded atlas is put here.</summary>
    [Authored]
    public Atlas? Replacement
    {
        get;
        set
        {
            for (var at = value; at.Exists(); at = at.Replacement)
                if (at == this) throw new InvalidOperationException($"{this} can't replace itself.");
            field = value;
            World.State<Looks>().Changed();
        }
    }

    public IReadOnlyList<Texture> Sheets => Replacement.Exists() ? Replacement.Sheets : sheets;

    /// <summary>The first sheet; most atlases have no other.</summary>
    public Texture? Texture => Sheets is [var first, ..] ? first : null;

    /// <summary>Draws the skeletons whose pictures lie here; shared by them. Such an atlas has one sheet and no replacement.</summary>
    public Material? FigureMaterial
    {
        get
        {
            if (field.Exists() || !Texture.Exists()) return field;
            return field = new Material { Name = Name, Shader = Shader.Figure, Texture = Texture };
        }
    }

    public IEnumerable<AtlasSprite> Sprites => Replacement.Exists() ? Replacement.Sprites : sprites.Values;

    /// <summary>Null when there is no such sprite.</summary>
    public AtlasSprite? Find(string? name) =>
        Replacement.Exists() ? Replacement.Find(name) : name is not null && sprites.TryGetValue(name, out var sprite) ? sprite : null;

    /// <summary>The sheet that a sprite of this atlas lies on.</summary>
    public Texture TextureOf(AtlasSprite sprite) => Sheets[sprite.Sheet];

    protected override void Freed()
    {
        foreach (var sheet in sheets) sheet.DestroyNow();
    }
}
