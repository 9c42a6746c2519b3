/*
 * Loads one shader and gives it to each effect in the authored list, so that these can be switched
 * on.
 */
namespace ONYR.UI.Scenes.Novel;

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
        // After a failed load this hands on null, which the setter of NovelOnyrShaderBase ignores;
        // such an effect keeps the shader it has, if any.
        foreach (var effect in NovelOnyrShaderMonotones) effect.Shader = shader;
    }
}
