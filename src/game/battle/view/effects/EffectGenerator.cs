using System.Text.RegularExpressions;

namespace ONYR.UI.Utility.Battle;

/// <summary>Makes the effects of a fight by name, and keeps copies of them ready.</summary>
public sealed partial class EffectGenerator : SingletonComponentBase<EffectGenerator>
{
    public enum InitStatus { STANDBY, RUN, END }

    /// <summary>The package of an effect is called like the first words of its name, in which no "|" ever stands.</summary>
    public const string EFFECT_AB_NAME_REGEX = "ef_[a-z|0-9]*";

    private readonly PooledCopies copies = new();
    private InitStatus initStatus;

    /// <summary>The effects of other players give way to lighter ones, or to none.</summary>
    [PerWorld] public static partial bool IsOtherPlayerLightweight { get; set; }

    /// <summary>Effects on characters are turned with the battle camera.</summary>
    public static bool AdjustedByCameraAngle
    {
        get => IsAdjusted;
        set
        {
            if (value && !BattleMainCameraController.Validation()) Debug.Log("バトル用コントローラーが存在していません．");
            IsAdjusted = value && BattleMainCameraController.Validation();
        }
    }

    public BattleEffectCommonSetting? EffectCommonSetting { get; set; }
    public Dictionary<string, OtherPlayerLightweightData> OtherPlayerLightweightDataDictionary { get; } = [];

    [PerWorld] private static partial bool IsAdjusted { get; set; }

    private static Quaternion CameraTurn => AdjustedByCameraAngle && BattleMainCameraController.Validation()
        ? Maths.Euler(0, BattleMainCameraController.Instance.cameraSettings.AzimuthAngle, 0)
        : Quaternion.Identity;

    public bool hasInitDone() => initStatus == InitStatus.END;

    /// <summary>Ends also when the setting can't be loaded; there are no lighter effects then.</summary>
    public IEnumerator InitAsync()
    {
        if (hasInitDone()) yield break;
        try
        {
            var name = ResourceSetting.Battle.EffectCommonSettingName();
            yield return AssetLoader.Instance.LoadAsync<BattleEffectCommonSetting>(name, loaded => EffectCommonSetting = loaded);
            if (!EffectCommonSetting.Exists()) Debug.LogError($"エフェクト: {name} の取得に失敗しました");
            else
                foreach (var data in EffectCommonSetting.otherPlayerLightweightDataList)
                    OtherPlayerLightweightDataDictionary[data.effectName] = data;
        }
        finally { initStatus = InitStatus.END; }
    }

    public IEnumerator WaitInitAsync()
    {
        if (initStatus == InitStatus.STANDBY)
        {
            initStatus = InitStatus.RUN;
            StartRoutine(InitAsync());
        }
        while (!hasInitDone()) yield return null;
    }

    /// <summary>Loads the template only.</summary>
    public void SetEffectResourceCache(string resourceName)
    {
        if (copies.NeedsCaching(resourceName)) StartRoutine(SetEffectResourceCacheAsync(resourceName));
    }

    /// <summary>Makes a copy that waits for its first use.</summary>
    public void SetEffectInstanceCache(string resourceName)
    {
        if (copies.NeedsCaching(resourceName)) StartRoutine(SetEffectInstanceCacheAsync(resourceName));
    }

    public IEnumerator SetEffectResourceCacheAsync(string resourceName) =>
        copies.Caching(resourceName, WithSimple(resourceName, name => GetResourceAsync(name, null)));

    public IEnumerator SetEffectInstanceCacheAsync(string resourceName) =>
        copies.Caching(resourceName,
            WithSimple(resourceName, name => GetEffectBase(name, Vector3.Zero, Quaternion.Identity, null, isCache: true)));

    /// <summary>Caches what any fight may need: the status effects and the revival.</summary>
    public void PreloadEffect()
    {
        if (BattleCharacterStateSetting.Validation()) BattleCharacterStateSetting.Instance.SetStateEffectInstanceCache();
        SetEffectInstanceCache(ResourceSetting.Animation.Ingame.ContinueRevivalEffectName());
    }

    /// <summary>Ends when none of the names is on its way any more.</summary>
    public IEnumerator WaitCacheAsync(List<string> resourceNameList) => copies.WaitFor(resourceNameList);

    public IEnumerator WaitAllCacheAsync()
    {
        while (copies.IsCaching) yield return null;
    }

    /// <summary>
    /// The effect that another member names, or none: all that a fight's skills need is loaded with it, and nothing on a member's word.
    /// </summary>
    public static string Known(string resourceName) => Pooled(resourceName).Exists() ? resourceName : "";

    /// <summary>Calls back with none when there is no such effect.</summary>
    public IEnumerator GetEffectAsync(string resourceName, Vector3 position, Quaternion rotation, Action<BattleEffectController?>? callBack)
    {
        BattleEffectController? effect = null;
        yield return GetEffectBase(resourceName, position, rotation, made => effect = made);
        if (effect.Exists()) effect.Setup();
        callBack?.Invoke(effect);
    }

    /// <summary>
    /// An effect that is loaded already, at once and without a routine, as every hit and shot needs one. None for any other.
    /// </summary>
    public BattleEffectController? TakeLoaded(string resourceName, Vector3 position, Quaternion rotation) =>
        hasInitDone() && Pooled(resourceName) is BattleEffectController template
            ? copies.Take(template, position, rotation, SceneObject, isParked: false)
            : null;

    public void GetEffectToCharacter(string resourceName, BattleCharacterController chara, bool isCheckLightweight = true,
        BattleObjectAngleType forceAngleType = BattleObjectAngleType.None) =>
        GetEffectToCharacter(resourceName, chara, null, isCheckLightweight, forceAngleType);

    public void GetEffectToCharacter(string resourceName, BattleCharacterController chara, Quaternion? rotate,
        bool isCheckLightweight = true, BattleObjectAngleType forceAngleType = BattleObjectAngleType.None)
    {
        var isPlain = chara.Exists() && !(isCheckLightweight && chara.CheckChangeEffectLightweight());
        if (isPlain && TakeLoaded(resourceName, chara.BodyTransform.Position, rotate ?? CameraTurn) is BattleEffectController effect)
            effect.Setup(chara, forceAngleType != BattleObjectAngleType.None ? forceAngleType : chara.SkeletalController.CurrAngleType);
        else StartRoutine(GetEffectToCharacterAsync(resourceName, chara, rotate, null, isCheckLightweight, forceAngleType));
    }

    /// <summary>An effect that stays with a character. Calls back only when there is one.</summary>
    public IEnumerator GetEffectToCharacterAsync(string resourceName, BattleCharacterController chara, Quaternion? rotate,
        Action<BattleEffectController>? callBack, bool isCheckLightweight = true,
            BattleObjectAngleType forceAngleType = BattleObjectAngleType.None)
    {
        if (!hasInitDone()) yield return WaitInitAsync();
        if (!chara.Exists()) yield break;
        if (isCheckLightweight && chara.CheckChangeEffectLightweight()) resourceName = chara.GetSimpleEffectName(resourceName);
        yield return GetEffectBase(resourceName, chara.BodyTransform.Position, rotate ?? CameraTurn, effect =>
        {
            // The character may have gone during the load.
            if (!chara.Exists())
            {
                effect.StopEffect();
                return;
            }
            effect.Setup(chara, forceAngleType != BattleObjectAngleType.None ? forceAngleType : chara.SkeletalController.CurrAngleType);
            callBack?.Invoke(effect);
        });
    }

    /// <summary>An effect that stays with the target, or without one with the source.</summary>
    public IEnumerator GetEffectToOccurObjectAsync(
        string resourceName, SceneObject sourceObject, SceneObject? targetObject, Action<BattleEffectController>? callBack) =>
        GetEffectBase(resourceName, sourceObject.Transform.Position, Quaternion.Identity, effect =>
        {
            effect.Setup(targetObject.Exists() ? targetObject : sourceObject);
            callBack?.Invoke(effect);
        });

    /// <summary>Hides all effects, when the raid is won or lost.</summary>
    public void NoDisplayAllEffects() => copies.HideAll();

    public void ClearEffects()
    {
        Debug.Log("リストの数" + copies.Count);
        foreach (var copy in copies.Forget())
        {
            Debug.Log("delete!:" + copy);
            if (!AssetBundleSetting.IsAssetBundleDirectAccess) copy.DestroyNow();
        }
    }

    [GeneratedRegex(EFFECT_AB_NAME_REGEX)]
    private static partial Regex PackageName();

    private static BattleEffectController? Pooled(string resourceName) =>
        ObjectPool.Instance.GetPoolingAsset(resourceName) as BattleEffectController;

    private IEnumerator WithSimple(string resourceName, Func<string, IEnumerator> cache)
    {
        yield return cache(resourceName);
        if (OtherPlayerLightweightDataDictionary.GetValueOrDefault(resourceName) is { simpleEffectName: { Length: > 0 } simple }
            && !Pooled(simple).Exists())
            yield return cache(simple);
    }

    /// <summary>Without a callback it only fills the cache, and a missing effect is no error.</summary>
    private static IEnumerator GetResourceAsync(string resourceName, Action<BattleEffectController>? callBack)
    {
        var template = Pooled(resourceName);
        if (!template.Exists())
        {
            var package = PackageName().Match(resourceName) is { Success: true } match ? match.Value : resourceName;
            yield return AssetLoader.Instance.LoadAsync<BattleEffectController>(
                package, resourceName, loaded => template = loaded, isAutoUnload: false, isAutoUnloadDependent: false);
            if (template.Exists()) ObjectPool.Instance.RegisterAsset(resourceName, template);
        }
        if (template.Exists()) callBack?.Invoke(template);
        else if (callBack is not null) Debug.LogError($"エフェクト: {resourceName} の取得に失敗しました");
    }

    private IEnumerator GetEffectBase(string resourceName, Vector3 position, Quaternion rotation,
        Action<BattleEffectController>? callBack, bool isCache = false)
    {
        if (!hasInitDone()) yield return WaitInitAsync();
        if (string.IsNullOrEmpty(resourceName)) yield break;
        var template = Pooled(resourceName);
        if (!template.Exists()) yield return GetResourceAsync(resourceName, loaded => template = loaded);
        if (!template.Exists()) yield break;
        var effect = copies.Take(template, position, rotation, SceneObject, isCache);
        callBack?.Invoke(effect);
    }
}
