/*
 * Fills the window's images, a list of shared sprites and its moving objects from a single
 * package. LoadAll starts one routine per asset through Load, which counts them in waiting, and
 * WaitLoadEndForUIAsync yields until the count is back at 0. The last routine to finish closes the
 * package.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>Loads the pictures of the story's window from one package, side by side. A missing one holds nothing up.</summary>
public sealed class NovelOnyrUILoader : ComponentBase
{
    private const string AB_NAME_NOVEL_UI = "novel_ui";

    /// <summary>
    /// Loads begun and not yet ended. With three assets it climbs to 3 and falls by one as each
    /// ends, whether it succeeded or not.
    /// </summary>
    private int waiting;

    [Authored] public List<NovelOnyrUILoadData> UiLoadDataList { get; set; } = [];
    [Authored] public string[] ManyUseSpriteNames { get; set; } = [];
    [Authored] public List<NovelOnyrUIObjectLoadData> UiObjectLoadDataList { get; set; } = [];

    public List<Texture> SpriteList { get; } = [];
    /// <summary>
    /// Also true before LoadAll has started anything, so call LoadAll before waiting.
    /// </summary>
    public bool IsLoadEnd => waiting == 0;

    public void LoadAll()
    {
        foreach (var data in UiLoadDataList) Load<NovelOnyrSpriteAsset>(data.AssetName, "UIの読み込みに失敗しました", holder =>
            data.SetImage(holder.SaveSprite));
        foreach (var name in ManyUseSpriteNames)
            Load<NovelOnyrSpriteAsset>(name, "UIの読み込みに失敗しました", holder =>
            {
                // Sprites are added in the order in which their loads end, which need not be that
                // of ManyUseSpriteNames.
                if (holder.SaveSprite.Exists()) SpriteList.Add(holder.SaveSprite);
            });
        foreach (var data in UiObjectLoadDataList)
            Load<NovelOnyrObjectAsset>(data.AssetName, "UI Object の読み込みに失敗しました", holder =>
            {
                if (holder.SaveSceneObject.Exists()) data.SetAnime(holder.SaveSceneObject);
            });
    }

    protected override void Destroyed()
    {
        // Takes the textures the images hold at this moment, along with the shared sprites.
        foreach (var picture in UiLoadDataList.Select(data => data.Image.Texture).Concat(SpriteList)) picture.DestroyNow();
    }

    public IEnumerator WaitLoadEndForUIAsync()
    {
        while (!IsLoadEnd) yield return null;
    }

    private void Load<T>(string name, string problem, Action<T> use) where T : Asset
    {
        // Counted before the routine starts, so that the decrement in its finally block has its
        // match even if it ends at once.
        waiting++;
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            try
            {
                T? holder = null;
                // The package must stay open after each asset, because the other routines still
                // read from it; the finally block unloads it when the count reaches 0.
                yield return AssetLoader.Instance.LoadAsync<T>(AB_NAME_NOVEL_UI, name, loaded => holder = loaded, isAutoUnload: false);
                if (holder.Exists()) use(holder);
                else Debug.LogWarning($"NovelOnyrUiLoader: {problem}");
            }
            finally
            {
                // The package is opened once for all of them.
                if (--waiting == 0) AssetBundleManager.UnloadAssetBundle(AB_NAME_NOVEL_UI);
            }
        }
    }
}
