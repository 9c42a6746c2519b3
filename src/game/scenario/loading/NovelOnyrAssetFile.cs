/*
 * Loads one file of a story according to its type and holds the result until Unload. CoLoadAsync
 * chooses between texture and object, and each path stores what AssetLoader delivers or logs a
 * warning if nothing came. NovelOnyrAssetFileLoader polls IsLoadEndOriginal to learn when the
 * routine is over; a failed load counts as ended too, so it does not hold up the story.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>A story's picture, or object, from the package of its own name.</summary>
public sealed class NovelOnyrAssetFile(string filePath, StoryFileType type, string[] rowData) : StoryFile(filePath, type, rowData)
{
    /// <summary>False only while it loads.</summary>
    public bool IsLoadEndOriginal { get; private set; } = true;

    public IEnumerator CoLoadAsync()
    {
        // Runs at the first step of the routine, not at the call of CoLoadAsync, since an
        // iterator's body starts only when it is stepped.
        IsLoadEndOriginal = false;
        try
        {
            if (FileType == StoryFileType.Texture) yield return LoadTextureAsync();
            else if (FileType == StoryFileType.EngineObject) yield return LoadEngineObjectAsync();
            else Debug.LogWarning($"NovelOnyrAssetFile: 意図しないFileTypeが設定されています {FileName}");
        }
        finally { IsLoadEndOriginal = true; }
    }

    public IEnumerator LoadTextureAsync()
    {
        yield return AssetLoader.Instance.LoadAsync<Texture>(FileName, loaded => Texture = loaded);
        if (!Texture.Exists()) Debug.LogWarning($"NovelOnyrAssetFile: テクスチャの読み込みに失敗しました。 {FileName}");
    }

    public IEnumerator LoadEngineObjectAsync()
    {
        yield return AssetLoader.Instance.LoadAsync<SceneObject>(FileName, loaded => EngineObject = loaded);
        if (!EngineObject.Exists())
        {
            Debug.LogWarning($"NovelOnyrAssetFile: オブジェクトの読み込みに失敗しました。 {FileName}");
            yield break;
        }
        // Reached only with an object that exists, because the failed case has left the routine
        // above.
        EngineObject.ResetMeshRendererShaders();
        EngineObject.ResetParticleShaders();
    }

    /// <summary>
    /// Null until a texture is there, so callers must expect that before loading, after a failure
    /// and after Unload. Without a pivot the centre is used.
    /// </summary>
    public override StorySprite? GetSprite(Pivot? pivot, float pixelsToUnits) =>
        Texture.Exists() ? new(Texture, pivot ?? Pivot.Center, pixelsToUnits) : null;

    /// <summary>Frees the pictures.</summary>
    public void Unload()
    {
        Texture.DestroyNow();
        // Inactive figures are included, or the atlases of hidden ones would stay behind. This has
        // to come before EngineObject is set to null, as the figures are reached through it.
        if (EngineObject.Exists())
            foreach (var figure in EngineObject.GetComponentsInChildren<SkeletonFigure>(includeInactive: true))
                if (figure.Data.Exists()) foreach (var atlas in figure.Data.Atlases) atlas.DestroyNow();
        (Texture, EngineObject, IsLoadEndOriginal) = (null, null, true);
    }
}
