/*
 * Adds the size classes to the effect setting, and gives the generator and its effects entry
 * points that start the loading routines for callers who neither wait nor want the effect back.
 */
namespace ONYR.UI.Utility.Battle;

public partial class BattleEffectCommonSetting
{
    /// <summary>The names of the size classes of status effects.</summary>
    [Authored] public List<string> stateEffectSizeTypeList { get; set; } = [];
}

public partial class EffectGenerator
{
    public bool ExistsCacheRequest() => copies.IsCaching;

    public void GetEffect(string resourceName, Vector3 position, Quaternion rotation) =>
        StartRoutine(GetEffectAsync(resourceName, position, rotation, null));

    /// <summary>
    /// The source's position is read during this call, so a source that moves while the effect
    /// loads doesn't shift where the copy is made.
    /// </summary>
    public void GetEffectToOccurObject(string resourceName, SceneObject sourceObject, SceneObject? targetObject = null) =>
        StartRoutine(GetEffectToOccurObjectAsync(resourceName, sourceObject, targetObject, null));

    public static void SearchAndDestroy(SceneObject? obj) => PooledCopies.DestroyMaterials<ParticleSystem>(obj);
}

public partial class EffectObject
{
    public SceneObject rootObject => root;
}
