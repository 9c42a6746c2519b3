namespace ONYR.Presentation;

/// <summary>Places production templates below objects of a scene.</summary>
public sealed class EffectLinkGenerator : SingletonComponentBase<EffectLinkGenerator>
{
    /// <summary>One copy for each root; none of a template that can't be had.</summary>
    public IEnumerator LoadEffect(string effectName, Action<EffectLinkController>? callback, params SceneObject[]? effectRoots)
    {
        EffectLinkController? template = null;
        yield return AssetLoader.Instance.LoadAsync<EffectLinkController>(effectName, loaded => template = loaded);
        if (!template.Exists()) yield break;
        foreach (var root in effectRoots ?? [])
        {
            var effect = Util.Instantiate(template, root);
            effect.SceneObject.Name = effectName;
            effect.Transform.Reset();
            callback?.Invoke(effect);
        }
    }
}
