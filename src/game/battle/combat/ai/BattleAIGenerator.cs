/*
 * Serves behaviour trees by id from the object pool. LoadAIDataAsync must have put a tree there
 * before LoadAIData can return it, since the latter never loads and gives null with an error
 * instead.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Loads behaviour trees, and keeps them in the object pool.</summary>
public sealed class BattleAIGenerator : SingletonComponentBase<BattleAIGenerator>
{
    /// <summary>A tree that was loaded before.</summary>
    public TreeAsset? LoadAIData(int aiId)
    {
        if (aiId < 1) return null;
        var tree = Pooled(aiId);
        if (!tree.Exists()) Debug.LogError("AIデータの取得に失敗しました。 ID: " + aiId);
        return tree;
    }

    public IEnumerator LoadAIDataAsync(int aiId, Action<TreeAsset?>? callback = null)
    {
        // An id below 1 ends here without the callback.
        if (aiId < 1) yield break;
        var (name, tree) = (ResourceSetting.Battle.AIDataName(aiId), Pooled(aiId));
        if (!tree.Exists())
        {
            yield return AssetLoader.Instance.LoadAsync<TreeAsset>(name, loaded => tree = loaded);
            // The pool is asked again because another load of the same tree may have registered it
            // during the wait.
            if (tree.Exists() && !Pooled(aiId).Exists()) ObjectPool.Instance.RegisterAsset(name, tree);
        }
        callback?.Invoke(tree);
    }

    private static TreeAsset? Pooled(int aiId) => ObjectPool.Instance.GetPoolingAsset(ResourceSetting.Battle.AIDataName(aiId)) as TreeAsset;
}
