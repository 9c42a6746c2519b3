namespace ONYR.Engine;

/// <summary>
/// How triangles are coloured: a shader by name and what it works with. Renderers share materials, or take copies of their own.
/// </summary>
public sealed class Material : Asset
{
    public const int DefaultQueue = 3000;

    private Dictionary<string, float>? floats;
    private Dictionary<string, Texture?>? textures;

    /// <summary>The name of a shader, one of the engine's or a loaded one.</summary>
    [Authored] public string Shader { get; set; } = Engine.Shader.Plain;
    [Authored] public Texture? Texture { get; set; }
    [Authored] public Colour Colour { get; set; } = Colour.White;

    /// <summary>The render queue: lower values are drawn first.</summary>
    [Authored] public int Queue { get; set; } = DefaultQueue;

    /// <summary>Which part of the texture is drawn: its offset and size within 0 to 1.</summary>
    [Authored] public Rect TexturePlace { get; set; } = Rect.Unit;

    /// <summary>Lays the texture side by side where its coordinates leave 0 to 1. Otherwise its edge goes on there.</summary>
    [Authored] public bool Repeats { get; set; }

    /// <summary>What the shader "masked" leaves to be seen: the opaque parts of this texture.</summary>
    [Authored] public Texture? Mask { get => GetTexture("_Mask"); set => SetTexture("_Mask", value); }

    public float GetFloat(string name) => floats?.GetValueOrDefault(name) ?? 0;
    public void SetFloat(string name, float value) => (floats ??= [])[name] = value;
    public Texture? GetTexture(string name) => textures?.GetValueOrDefault(name);
    public void SetTexture(string name, Texture? value) => (textures ??= [])[name] = value;

    /// <summary>Looks the shader up again by its name. Without one of that name the material draws plainly.</summary>
    public void FindShader()
    {
        if (Engine.Shader.Find(Shader) is null) Shader = Engine.Shader.Plain;
    }

    /// <summary>The lines, from the lowest one on, between which a part of the texture shows all that it can show.</summary>
    internal OutlineLine[] OutlineOf(Rect part) =>
        Texture.Exists() && Engine.Shader.KeepsEmpty(Shader) && TexturePlace == Rect.Unit ? Texture.OutlineOf(part) : Outline.Whole;

    /// <summary>A copy that its owner may change, and destroys. The textures stay shared.</summary>
    public Material Copy() => new()
    {
        Name = Name,
        Shader = Shader,
        Texture = Texture,
        Colour = Colour,
        Queue = Queue,
        TexturePlace = TexturePlace,
        Repeats = Repeats,
        floats = floats is null ? null : new(floats),
        textures = textures is null ? null : new(textures),
    };

    internal Dictionary<string, float>? Floats => floats;
    internal Dictionary<string, Texture?>? Textures => textures;

    /// <summary>Whether triangles of both can be drawn in one call.</summary>
    internal bool LooksLike(Material other) => ReferenceEquals(this, other)
        || floats is null && other.floats is null && textures is null && other.textures is null
        && Shader == other.Shader && Colour.Equals(other.Colour) && TexturePlace == other.TexturePlace && Repeats == other.Repeats
        && ReferenceEquals(Texture?.Data, other.Texture?.Data)
        && Texture?.Filter == other.Texture?.Filter;
}
