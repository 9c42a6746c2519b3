/*
 * Turns a resource name into a shot in the scene that is bound to its owner. Requests look in
 * ObjectPool for the template first; a missing one is loaded, registered there, and held back
 * until its effects and follow-up shots are cached as well. PooledCopies then hands out a copy,
 * and Setup or SetupGimmick runs on it before a caller's callback sees it. ShotFromOccurOption
 * builds on this: it plans the places of a volley and requests one shot for each.
 */
using AngleLockType = ONYR.UI.Utility.Battle.OccurObjectOption.AngleLockType;

namespace ONYR.UI.Utility.Battle;

/// <summary>Makes the shots of a fight by name, and keeps them, their follow-ups and their effects ready.</summary>
public sealed partial class OccurObjectGenerator : SingletonComponentBase<OccurObjectGenerator>
{
    /// <summary>
    /// Holds the copies only; the templates they are made from lie in ObjectPool, so a request asks
    /// both in turn.
    /// </summary>
    private readonly PooledCopies copies = new();

    /// <summary>Off lets a shot live that is nobody's, as the load test fires them.</summary>
    public bool NeedsOwners { get; set; } = true;

    /// <summary>
    /// Loads a template with all that it needs. Calls back only when there is one. Without a callback it only fills the cache, and a
    /// missing one is no error.
    /// </summary>
    public IEnumerator GetResourceAsync(string resourceName, Action<BattleOccurObjectController>? callBack)
    {
        var template = Pooled(resourceName);
        if (!template.Exists())
        {
            yield return AssetLoader.Instance.LoadAsync<BattleOccurObjectController>(resourceName, loaded => template = loaded);
            // Waits for the dependents too, so the callback below gets a template whose effects
            // and follow-ups had their chance to load.
            if (template.Exists()) yield return CacheWithDependents(resourceName, template);
        }
        if (template.Exists()) callBack?.Invoke(template);
        else if (callBack is not null) Debug.LogError($"発生オブジェクト: {resourceName} の取得に失敗しました");
    }

    /// <summary>Takes a copy; one for the cache waits hidden for its first use.</summary>
    public IEnumerator GetObjectAsync(
        string resourceName, Vector3 position, Quaternion rotation, Action<BattleOccurObjectController>? callBack, bool isCache = false)
    {
        var template = Pooled(resourceName);
        // The lambda is never null, so a missing template is logged as an error even if the caller
        // passed no callback. The routine then ends without a copy and without calling back.
        if (!template.Exists()) yield return GetResourceAsync(resourceName, loaded => template = loaded);
        if (!template.Exists()) yield break;
        var made = copies.Take(template, position, rotation, SceneObject, isCache);
        callBack?.Invoke(made);
    }

    public void SetObjectInstanceCache(string resourceName)
    {
        // NeedsCaching keeps a second request for a name from starting another routine. Caching
        // wraps the routine that makes the copy, and WaitCacheAsync waits on the same names.
        if (copies.NeedsCaching(resourceName))
            StartRoutine(
                copies.Caching(resourceName, GetObjectAsync(resourceName, Vector3.Zero, Quaternion.Identity, null, isCache: true)));
    }

    /// <summary>Ends when none of the names is on its way any more.</summary>
    public IEnumerator WaitCacheAsync(List<string> resourceNameList) => copies.WaitFor(resourceNameList);

    /// <summary>One that is loaded already comes at once, without a routine.</summary>
    public void GetObjectToCharacter(string resourceName, BattleCharacterController? charaController, OccurAttackStatus? occurAttackStatus,
        Vector3 position, Quaternion rotation, ObjectController? target, OccurObjectAdditionSetting? additionSetting)
    {
        // With the template in the pool, the shot is made and set up before this method returns.
        // Otherwise a routine loads it first, and the shot appears only when that is done.
        if (Pooled(resourceName) is BattleOccurObjectController template)
            copies.Take(template, position, rotation, SceneObject, isParked: false)
                .Setup(charaController, occurAttackStatus, target, additionSetting);
        else
            StartRoutine(GetObjectToCharacterAsync(
                resourceName, charaController, occurAttackStatus, position, rotation, target, additionSetting, null));
    }

    public IEnumerator GetObjectToCharacterAsync(string resourceName, BattleCharacterController? charaController,
        OccurAttackStatus? occurAttackStatus,
        Vector3 position, Quaternion rotation, ObjectController? target, OccurObjectAdditionSetting? additionSetting,
        Action<BattleOccurObjectController>? callBack) =>
        GetObjectAsync(resourceName, position, rotation, made =>
        {
            // Setup comes before the callback, so the receiver gets a shot that already knows its
            // owner and target. If the template can't be loaded, neither runs.
            made.Setup(charaController, occurAttackStatus, target, additionSetting);
            callBack?.Invoke(made);
        });

    /// <summary>The distance has no effect: a shot's own clip says how far it flies.</summary>
    public void GetObjectToGimmick(string resourceName, GimmickControllerBase gimmickController, Vector3 position, Quaternion rotation,
        float attackDistance = 0, Action<BattleOccurObjectController>? callBack = null) =>
        StartRoutine(GetObjectToGimmickAsync(resourceName, gimmickController, position, rotation, callBack));

    public IEnumerator GetObjectToGimmickAsync(string resourceName, GimmickControllerBase gimmickController, Vector3 position,
        Quaternion rotation,
        Action<BattleOccurObjectController>? callBack) =>
        GetObjectAsync(resourceName, position, rotation, made =>
        {
            // Binds the shot to its gimmick first; OccurObjectHelper relies on the callback after
            // it to record the finished object.
            made.SetupGimmick(gimmickController);
            callBack?.Invoke(made);
        });

    public void ShotFromOccurOption(OccurObjectOption option, BattleCharacterController? charaController,
        OccurAttackStatus? occurAttackStatus,
        Vector3 createPos, Quaternion createQuaternion, ObjectController? target)
    {
        // The shots of a volley share one owner, status, target and addition setting, and differ
        // only in place and rotation. A num of 0 or less gives an empty list and fires nothing.
        foreach (var (position, rotation) in GetForcastTransformListFromOccurOption(option, createPos, createQuaternion))
            GetObjectToCharacter(option.objectName, charaController, occurAttackStatus, position, rotation, target, option.AdditionSetting);
    }

    public void ShotFromOccurOption(OccurObjectOption option, GimmickControllerBase gimmickController, Vector3 createPos,
        Quaternion createQuaternion)
    {
        // Gimmick volleys carry no target and no addition setting, and each shot goes through a
        // routine of its own, even if its template is pooled.
        foreach (var (position, rotation) in GetForcastTransformListFromOccurOption(option, createPos, createQuaternion))
            GetObjectToGimmick(option.objectName, gimmickController, position, rotation);
    }

    /// <summary>The places of a volley's shots: a row or fan with its middle at the given place.</summary>
    public static List<OccurForcastTransform> GetForcastTransformListFromOccurOption(OccurObjectOption option, Vector3 createPos,
        Quaternion createQuaternion)
    {
        // This one rotation, rounded or not, decides both how the row lies and where its shots
        // point.
        var rotation = option.angleLockType == AngleLockType.NONE ? createQuaternion : Snapped(createQuaternion, option.angleLockType);
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        // Forward turned a quarter around the vertical axis: (0, 0, 1) becomes (1, 0, 0), so
        // positive spaceX runs to the right of a volley that looks along Z.
        var side = new Vector3(forward.Z, forward.Y, -forward.X);
        // A negative capacity would throw, while the loop below simply makes nothing for it.
        var planned = new List<OccurForcastTransform>(Math.Max(option.num, 0));
        for (var i = 0; i < option.num; i++)
        {
            // Counts steps from the middle of the volley: 3 shots get -1, 0 and 1, and 4 get -1.5,
            // -0.5, 0.5 and 1.5. With 3 shots, a spaceX of 2 and a diffusion of 10, they stand at
            // -2, 0 and 2 sideways and turn by -10, 0 and 10 degrees.
            var fromMiddle = i - (option.num - 1) / 2f;
            var position = createPos + forward * (option.spaceY * fromMiddle + Scatter(option.randomPositionY));
            position += side * (option.spaceX * fromMiddle + Scatter(option.randomPositionX));
            // The fan's turn is multiplied on the right, so it goes around the volley's own up
            // axis and not the world's.
            planned.Add(new(position, rotation * Maths.Euler(0, option.diffusion * fromMiddle, 0)));
        }
        return planned;
    }

    /// <summary>Hides all shots without their dying, when the raid is won or lost.</summary>
    public void NoDisplayAllOccurObject() => copies.HideAll();

    public void ClearObjects()
    {
        foreach (var copy in copies.Forget())
        {
            Debug.Log("delete!:" + copy.Name);
            // Materials go before the copy itself, while its renderers can still be searched.
            SearchAndDestroy(copy);
            copy.DestroyNow();
        }
    }

    public static void SearchAndDestroy(SceneObject? obj) => PooledCopies.DestroyMaterials<MeshRenderer>(obj);

    private IEnumerator CacheWithDependents(string resourceName, BattleOccurObjectController template)
    {
        // Gathers what the shot will need later: its own effects, its vanish effects, the hit
        // effects of its sender, even an inactive one, and the shots it fires in turn.
        List<string> effects = [.. template.EffectNames, .. template.VanishEffectNames];
        if (template.GetComponentInChildren<BattleHitSender>(includeInactive: true) is BattleHitSender sender)
            effects.AddRange(sender.HitEffectNameList);
        List<string> followUps = [.. template.OtherOccurObjects.Where(option => option.Exists()).Select(option => option!.objectName)];
        // Asked again because another request for the same name may have registered its template
        // while this one was loading.
        if (!Pooled(resourceName).Exists())
        {
            // Registering comes before the follow-ups start. If A fires B and B fires A, B finds A
            // in the pool already, and the chain of loads ends.
            ObjectPool.Instance.RegisterAsset(resourceName, template);
            if (EffectGenerator.Validation()) effects.ForEach(EffectGenerator.Instance.SetEffectInstanceCache);
            followUps.ForEach(SetObjectInstanceCache);
        }
        // Outside the check above, so a request that came second also waits for the effects.
        if (EffectGenerator.Validation()) yield return EffectGenerator.Instance.WaitCacheAsync(effects);
        // One that is loaded already may be waiting for this one: shots can be each other's follow-ups.
        followUps.RemoveAll(name => Pooled(name).Exists());
        yield return WaitCacheAsync(followUps);
    }

    /// <summary>
    /// An asset of another type under this name counts as not loaded, as the cast gives null.
    /// </summary>
    private static BattleOccurObjectController? Pooled(string resourceName) =>
        ObjectPool.Instance.GetPoolingAsset(resourceName) as BattleOccurObjectController;

    /// <summary>
    /// The width is the whole range: 3 gives an offset between -1.5 and 1.5.
    /// </summary>
    private static float Scatter(float width) => RandomRange.Float(-width / 2, width / 2);

    private static Quaternion Snapped(Quaternion rotation, AngleLockType lockType)
    {
        // Changes yaw, which is 0 along Z, into an angle counted from the X axis: yaw 0 becomes 90
        // and yaw 90 becomes 0. The last case below takes 12 directions; NONE doesn't get here,
        // since the caller sorts it out.
        var direction = MathHelper.GetAngleFromRotate(90 - Maths.ToEuler(rotation).Y);
        var snapped = SkeletalCharacterController.GetAngleFromAroundType(lockType switch
        {
            AngleLockType.DIRECTION_2 => SkeletalCharacterController.GetAngleFromRotate2(direction),
            AngleLockType.DIRECTION_4 => SkeletalCharacterController.GetAngleFromRotate(direction),
            AngleLockType.DIRECTION_8 => SkeletalCharacterController.GetAngleFromRotate8(direction),
            _ => SkeletalCharacterController.GetAngleFromRotate12(direction),
        });
        // The flat direction's Y becomes the world's Z and the height is 0, so a rounded volley
        // flies level whatever pitch it was given.
        return Maths.LookRotation(new Vector3(snapped.X, 0, snapped.Y));
    }
}
