namespace ONYR.UI.Utility.Battle;

/// <summary>Plays the short flash on an enemy's board when it takes the user as its target.</summary>
public sealed class EnemyTargetIconEffectLoder : ComponentBase
{
    private ParticleSystem? impactEffectResource;

    public IEnumerator LoadEffectResource()
    {
        yield return AssetLoader.Instance.LoadAsync<ParticleSystem>(
            ResourceSetting.Animation.Ingame.GetIconTargetEnemyEffectABName(),
                ResourceSetting.Animation.Ingame.GetIconTargetEnemyImpactEffectName(),
            loaded => impactEffectResource = loaded);
        SetEffectInstanceCache();
    }

    /// <summary>Leaves one copy in the pool, so that the first flash costs nothing.</summary>
    public void SetEffectInstanceCache()
    {
        if (GetImpactEffect(Transform, Vector3.Zero) is ParticleSystem effect) effect.SceneObject.SetActive(false);
    }

    /// <param name="position">Only where the copy is made: it moves to the root before anybody sees it.</param>
    public ParticleSystem? GetImpactEffect(Transform root, Vector3 position)
    {
        if (!impactEffectResource.Exists()) return null;
        var effect = ObjectPool.Instance.GetComponentFromPool(impactEffectResource, position, impactEffectResource.Transform.LocalRotation);
        if (!effect.Exists()) return null;
        effect.SceneObject.SetParent(root.SceneObject, keepWorld: false);
        effect.SceneObject.SetLayer(root.SceneObject.Layer, isRecursion: true);
        effect.Transform.LocalPosition = Vector3.Zero;
        return effect;
    }

    public IEnumerator PlayImpactEffectAsync(Transform root, Vector3 position)
    {
        var effect = GetImpactEffect(root, position);
        try
        {
            while (effect.Exists() && effect.IsAlive) yield return null;
        }
        finally
        {
            effect.SetShown(false);
        }
    }
}
