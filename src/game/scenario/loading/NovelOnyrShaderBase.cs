namespace ONYR.UI.Scenes.Novel;

/// <summary>Draws a camera's picture through a shader that is loaded with the story.</summary>
public abstract class NovelOnyrShaderBase : ComponentBase
{
    private Shader? shader;

    [Authored] public ScreenEffect Effect { get; set; } = null!;

    /// <summary>The first one stays.</summary>
    public Shader? Shader
    {
        set
        {
            if (shader.Exists() || !value.Exists()) return;
            shader = value;
            Effect.Shader = value.Name;
        }
    }

    public Material Material => Effect.Material;

    /// <summary>Without its shader the effect stays off.</summary>
    protected override void OnEnabled() => Effect.Enabled = shader.Exists();
    protected override void OnDisabled() => Effect.Enabled = false;
}
