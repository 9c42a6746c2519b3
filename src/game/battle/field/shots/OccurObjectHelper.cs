/*
 * Follows each object a gimmick asks for from the request to its death, by resource name.
 * PlayToGimmick lists an entry before the load begins, so that a second call or an early Death
 * finds it, and the generator's callback puts the object in later. Death ends a ready object at
 * once and otherwise leaves a routine waiting for it. The entry goes when the object dies or is
 * ended, or when the load brings none.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Keeps at most one living object of each name for a gimmick, which can start and end it without waiting for its load.</summary>
public sealed class OccurObjectHelper : Component
{
    private sealed class GenerateOccurObjectData(string name)
    {
        public readonly string resourceName = name;
        public BattleOccurObjectController? occurObject;
        /// <summary>
        /// Set in one step with occurObject and not taken back, so it tells a load under way from
        /// an object that was made.
        /// </summary>
        public bool isReady;

        /// <summary>Waits to end the object as soon as it is there.</summary>
        public Routine? deathRoutine;
    }

    private readonly List<GenerateOccurObjectData> generateOccurObjectDataList = [];

    public void PlayToGimmick(string resourceName, GimmickControllerBase gimmick, Vector3 position, Quaternion rotation)
    {
        // Spare also acts: playing a name again while its death is waiting calls that death off,
        // and the object already on its way serves this call.
        if (string.IsNullOrEmpty(resourceName) || Spare(resourceName) is not null || !SceneObject.ActiveInHierarchy) return;
        var entry = new GenerateOccurObjectData(resourceName);
        generateOccurObjectDataList.Add(entry);
        StartRoutine(PlayToGimmickAsync(entry, gimmick, position, rotation));
    }

    public void Death(string resourceName, bool isPlayVanishEffect)
    {
        // Spare stops an earlier waiting death, so of several calls only the last one's vanish
        // setting counts.
        if (Spare(resourceName) is not { } entry) return;
        if (entry.isReady || !SceneObject.ActiveInHierarchy) DeathBase(entry, isPlayVanishEffect);
        else entry.deathRoutine = StartRoutine(DeathAsync(entry, isPlayVanishEffect));
    }

    /// <summary>An object that has died frees its name.</summary>
    public void RemoveGenerateData(BattleOccurObjectController occurObject)
    {
        occurObject.DeathEvent -= RemoveGenerateData;
        generateOccurObjectDataList.RemoveAll(entry => entry.occurObject == occurObject);
    }

    protected override void Destroyed() => generateOccurObjectDataList.Clear();

    /// <summary>The entry of a name, with the death called off that may be waiting for it.</summary>
    private GenerateOccurObjectData? Spare(string resourceName)
    {
        var entry = generateOccurObjectDataList.Find(entry => entry.resourceName == resourceName);
        entry?.deathRoutine?.Stop();
        return entry;
    }

    private IEnumerator PlayToGimmickAsync(GenerateOccurObjectData entry, GimmickControllerBase gimmick, Vector3 position,
        Quaternion rotation)
    {
        try
        {
            yield return OccurObjectGenerator.Instance.GetObjectToGimmickAsync(entry.resourceName, gimmick, position, rotation, made =>
            {
                (entry.occurObject, entry.isReady) = (made, true);
                made.DeathEvent += RemoveGenerateData;
            });
        }
        finally
        {
            // The load gave no object: the name becomes free again, and a waiting DeathAsync stops
            // looping.
            if (!entry.isReady) generateOccurObjectDataList.Remove(entry);
        }
    }

    private IEnumerator DeathAsync(GenerateOccurObjectData entry, bool isPlayVanishEffect)
    {
        while (!entry.isReady && generateOccurObjectDataList.Contains(entry)) yield return null;
        // If the entry left the list before it was ready, there is no object and this does
        // nothing.
        DeathBase(entry, isPlayVanishEffect);
    }

    private void DeathBase(GenerateOccurObjectData entry, bool isPlayVanishEffect)
    {
        // Removed before the object dies, so the name can be played again by the time its death
        // events run.
        generateOccurObjectDataList.Remove(entry);
        if (!entry.occurObject.Exists()) return;
        if (isPlayVanishEffect) entry.occurObject.DeathWithVanishEffect();
        else entry.occurObject.Death();
    }
}
