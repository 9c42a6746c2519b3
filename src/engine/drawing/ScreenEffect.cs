namespace ONYR.Engine;

/// <summary>
/// On a camera: draws the whole picture again through a shader, once this camera and those before it are done.
/// The alpha of the colour says how much of the effect shows.
/// </summary>
public sealed class ScreenEffect : Component, IDrawn
{
    private Material? material;

    /// <summary>"grey", "sepia", "blur", "fade", or a loaded one.</summary>
    [Authored]
    public string Shader
    {
        get => Material.Shader;
        set => Material.Shader = value;
    }

    /// <summary>What "fade" fades to; for the others only its alpha counts.</summary>
    [Authored]
    public Colour Colour
    {
        get => Material.Colour;
        set => Material.Colour = value;
    }

    /// <summary>How far "blur" spreads, in layout units.</summary>
    [Authored]
    public float Size
    {
        get => Material.GetFloat("_Size");
        set => Material.SetFloat("_Size", value);
    }

    /// <summary>The effect's own material; code may set its shader's values.</summary>
    public Material Material => material ??= new Material { Shader = Engine.Shader.Grey };

    protected internal override void Destroyed() => material.DestroyNow();
}
