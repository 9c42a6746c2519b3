/*
 * Loads a texture and a material by name and puts them on FadePicture. LoadFadeDataAsync runs both
 * loads as tasks and returns one that covers the pair. Each load keeps its result in a local that
 * the loader's callback fills, and applies it only once the loading has been yielded on.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>Loads the picture behind which scenes change, and how it is drawn.</summary>
public sealed class NovelOnyrFadeLoader : ComponentBase
{
    private const string AB_FADE_BG_NAME = "fade_bg";
    private const string AB_FADE_MATERIAL_NAME = "fade_material";

    [Authored] public TextureWidget FadePicture { get; set; } = null!;

    public Task LoadFadeDataAsync() => WhenAllTask(new Task(LoadPicture()), new Task(LoadMaterial()));

    private IEnumerator LoadPicture()
    {
        NovelOnyrSpriteAsset? holder = null;
        yield return AssetLoader.Instance.LoadAsync<NovelOnyrSpriteAsset>(AB_FADE_BG_NAME, loaded => holder = loaded);
        // If nothing came, FadePicture keeps the texture it had and a warning is logged; the
        // material is loaded regardless.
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
