/*
 * Loads the look of the fade and the shader for pictures without colour, and holds the effect that
 * uses this shader. The shader loader hands what it loaded to the effects in its list. An effect
 * looks for its shader at the moment it is enabled, so the loading has to come before the commands
 * that switch colours off. A load that fails is logged, and the widget or effect stays as it was.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>Loads the picture behind which scenes change, and how it is drawn.</summary>
public sealed class NovelOnyrFadeLoader : ComponentBase
{
    private const string AB_FADE_BG_NAME = "fade_bg";
    private const string AB_FADE_MATERIAL_NAME = "fade_material";

    [Authored] public TextureWidget FadePicture { get; set; } = null!;

    /// <summary>
    /// The task covers both loads, and neither needs the other's result.
    /// </summary>
    public Task LoadFadeDataAsync() => WhenAllTask(new Task(LoadPicture()), new Task(LoadMaterial()));

    private IEnumerator LoadPicture()
    {
        NovelOnyrSpriteAsset? holder = null;
        yield return AssetLoader.Instance.LoadAsync<NovelOnyrSpriteAsset>(AB_FADE_BG_NAME, loaded => holder = loaded);
        if (holder.Exists()) FadePicture.Texture = holder.SaveSprite;
        else Debug.LogWarning($"スプライトの読み込みに失敗しました ：{AB_FADE_BG_NAME}");
    }

    private IEnumerator LoadMaterial()
    {
        Material? material = null;
        yield return AssetLoader.Instance.LoadAsync<Material>(AB_FADE_MATERIAL_NAME, loaded => material = loaded);
        if (material.Exists()) FadePicture.Material = material;
        else Debug.LogWarning($"マテリアルの読み込みに失敗しました ：{AB_FADE_MATERIAL_NAME}");
    }
}

/// <summary>Takes the colour out of a camera's picture.</summary>
public sealed class NovelOnyrShaderMonotone : ComponentBase
{
    private const string SHADER_COLOR_TYPE_PARAMETER = "_ColorType";

    /// <summary>
    /// The numbers go to the shader as they are, so changing them changes what is drawn.
    /// </summary>
    public enum MonotoneType { GRAY = 0, SEPIA = 1 }

    private Shader? shader;

    [Authored] public ScreenEffect Effect { get; set; } = null!;

    /// <summary>The first one stays.</summary>
    public Shader? Shader
    {
        set
        {
            // A missing shader is passed over too, so after a failed load a later one can still
            // set it. Setting it does not switch the effect on; only enabling the component does.
            if (shader.Exists() || !value.Exists()) return;
            shader = value;
            Effect.Shader = value.Name;
        }
    }

    public void SwitchMonotoneType(MonotoneType type) => Effect.Material.SetFloat(SHADER_COLOR_TYPE_PARAMETER, (int)type);

    /// <summary>Without its shader the effect stays off.</summary>
    protected override void OnEnabled() => Effect.Enabled = shader.Exists();
    protected override void OnDisabled() => Effect.Enabled = false;
}

/// <summary>Hands the shader for scenes without colour to the effects that need it.</summary>
public sealed class NovelOnyrShaderLoader : ComponentBase
{
    private const string AB_MONOTONE_NAME = "monotone";

    [Authored] public NovelOnyrShaderMonotone[] NovelOnyrShaderMonotones { get; set; } = [];

    public Task LoadShaderAsync() => new(Load());

    private IEnumerator Load()
    {
        Shader? shader = null;
        yield return AssetLoader.Instance.LoadAsync<Shader>(AB_MONOTONE_NAME, loaded => shader = loaded);
        if (!shader.Exists()) Debug.LogWarning($"シェーダーの読み込みに失敗しました ：{AB_MONOTONE_NAME}");
        // After a failed load this hands over null, which the setter ignores.
        foreach (var effect in NovelOnyrShaderMonotones) effect.Shader = shader;
    }
}
