/*
 * Builds target rings on request and, in a separate endless routine, watches whom the user's
 * character has as its friendly target. CreateRing runs through GetRing, which fetches the texture
 * for the type, instantiates the template and hands the ring to a callback that sets it up and
 * lists it. The ring stays listed until RemoveRing destroys it.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Makes the rings that lie under targets, and marks the user's own status panel while the user aims at it.</summary>
public sealed partial class TargetRingManager : SingletonComponentBase<TargetRingManager>
{
    private readonly List<TargetRingController> createdTargetRingList = [];
    private readonly Dictionary<TargetRingType, Texture> ringTextureCacheDictionary = [];
    private ObjectController? prevTarget;

    [Authored] private TargetRingController targetRingTemplate { get; set; } = null!;

    protected override void Created() => StartRoutine(CheckPlayerTarget());

    /// <summary>
    /// Has to be run as a routine: the ring exists only once the returned enumerator has been run
    /// through.
    /// </summary>
    public IEnumerator CreateRing(BattleCharacterController owner, TargetRingType type) => GetRing(ring =>
    {
        ring.Setup(owner, type);
        createdTargetRingList.Add(ring);
    }, type);

    public IEnumerator GetRing(Action<TargetRingController> callback, TargetRingType type)
    {
        var name = ImageResourceSetting.Battle.GetTargetRingTextureName(type);
        // An empty name skips the load, and the ring is then made with a null texture. A failed
        // load isn't cached, so the next ring of that type tries again.
        if (!ringTextureCacheDictionary.TryGetValue(type, out var texture) && name.Length > 0)
        {
            yield return AssetLoader.Instance.LoadAsync<Texture>(name, loaded => texture = loaded);
            if (texture.Exists()) ringTextureCacheDictionary[type] = texture;
        }
        var ring = Util.Instantiate(targetRingTemplate, SceneObject);
        if (ring.GetComponentInChildren<MeshRenderer>(includeInactive: true) is MeshRenderer mesh) mesh.OwnMaterial().Texture = texture;
        callback(ring);
    }

    public void RemoveRing(TargetRingController ring)
    {
        // Only a listed ring is destroyed, so a second call for the same ring does nothing.
        if (createdTargetRingList.Remove(ring)) ring.SceneObject.Destroy();
    }

    public IEnumerator CheckPlayerTarget()
    {
        while (true)
        {
            // Waiting comes first so that a pass cut short by continue still gives up the frame;
            // otherwise the loop would spin without end while there is no user.
            yield return Wait.EndOfFrame;
            if (!StageManager.Validation() || StageManager.Instance.UserPlayerChara is not BattleCharacterController user
                || !user.Exists()) continue;
            if (!user.TargetFriend.Exists()) ShowCircle(false);
            else if (user.TargetFriend != prevTarget)
            {
                prevTarget = user.TargetFriend;
                // The circle belongs to the user's own panel, so a different friend as target
                // turns it off.
                ShowCircle(prevTarget == user);
            }
        }
    }

    private static void ShowCircle(bool isShown)
    {
        if (BattleStatusUIManager.Validation()) BattleStatusUIManager.Instance.ChangeDisplayPlayerStatusTargetCircle(isShown);
    }
}
