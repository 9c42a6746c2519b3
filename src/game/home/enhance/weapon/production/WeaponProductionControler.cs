/*
 * Holds the animators of the production screen: authored ones, indexed by ProductionIdx, and
 * further ones that are created on demand and found by key. The loading routines fill them first;
 * SetPlayWeaponProduction then plays one authored animator at a time and shows the button that
 * belongs to it. Release stops and empties them but keeps the created holders for the next visit.
 */
using static ONYR.UI.Scenes.Myroom.Weapon.Production.WeaponProductionInfoBase;

namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

/// <summary>Loads the productions of a result, and plays one after the other.</summary>
public sealed class WeaponProductionControler : ComponentBase
{
    public const string PRODUCTION_OBJECT_NAME = "WeaponProduction";

    /// <summary>A production beside the three that every result has.</summary>
    public sealed record OtherProductionData(object key, string assetName, Action<ProductionAnimator>? callBack);

    /// <summary>
    /// Outlives Release, while the key map is cleared there. A holder therefore belongs to no fixed
    /// key: the first key of a visit gets holder 0, the second holder 1.
    /// </summary>
    private readonly List<ProductionAnimator> otherProduction = [];
    private readonly Dictionary<object, int> otherProductionIndexDic = [];
    private ProductionAnimator? playProduction;

    [Authored] private ProductionAnimator[] WeaponProduction { get; set; } = [];
    [Authored] private SceneObject ProductionRoot { get; set; } = null!;
    [Authored] private ObjectLoader ObjectLoader { get; set; } = null!;
    [Authored] private SceneObject SkipButton { get; set; } = null!;
    [Authored] private SceneObject OkButton { get; set; } = null!;
    [Authored] private TweenAlpha WeaponBuildupProductionAlpha { get; set; } = null!;

    /// <summary>One that is missing stays empty, and is over as soon as it is played.</summary>
    public static IEnumerator LoadProduction(ProductionAnimator production, string assetName, Action<ProductionAnimator>? callBack)
    {
        if (Enhancement.HasProduction(assetName)) yield return production.SetupAsync(assetName, null);
        production.ResetAndStop();
        callBack?.Invoke(production);
    }

    public IEnumerator LoadWeaponProduction(string[] assetList)
    {
        // Zip ends with the shorter side, so surplus names or animators are passed over. The order
        // of the names must follow ProductionIdx.
        foreach (var (production, name) in WeaponProduction.Zip(assetList)) yield return LoadProduction(production, name, null);
    }

    public IEnumerator LoadOtherProduction(IEnumerable<OtherProductionData> otherProductionDataList)
    {
        foreach (var (key, name, callBack) in otherProductionDataList) yield return LoadOtherProduction(key, name, callBack);
    }

    /// <summary>The holders of earlier visits are used again.</summary>
    public IEnumerator LoadOtherProduction(object key, string assetName, Action<ProductionAnimator>? callBack)
    {
        otherProductionIndexDic.TryAdd(key, otherProductionIndexDic.Count);
        // Creates a holder only when there are more keys than holders. With two kept from before
        // and one key now, 2 < 1 fails and holder 0 serves again.
        if (otherProduction.Count < otherProductionIndexDic.Count)
            otherProduction.Add(ObjectLoader.Instantiate<ProductionAnimator>(PRODUCTION_OBJECT_NAME, ProductionRoot)!);
        var holder = GetOtherProduction(key)!;
        holder.Release();
        // There is no yield in this method, so the key is registered and the holder emptied at the
        // call; only the loading waits until the result is iterated.
        return LoadProduction(holder, assetName, callBack);
    }

    public ProductionAnimator GetWeaponProduction(int idx) => WeaponProduction[idx];

    public ProductionAnimator? GetOtherProduction(object key) =>
        otherProductionIndexDic.TryGetValue(key, out var index) ? otherProduction[index] : null;

    public void SetPlayWeaponProduction(ProductionIdx productionIdx)
    {
        if (playProduction.Exists())
        {
            playProduction.Stop();
            playProduction.SetAnimatorProductActive(false);
        }
        playProduction = WeaponProduction[(int)productionIdx];
        playProduction.Play();
        // RESULT shows neither button: it can't be skipped, and OK comes only with the loop.
        SkipButton.SetActive(productionIdx == ProductionIdx.MAIN);
        OkButton.SetActive(productionIdx == ProductionIdx.RESULT_LOOP);
    }

    public void WeaponBuildupProductionFade(float from, float to, float delay, float duration) =>
        WeaponBuildupProductionAlpha.Fade(from, to, delay, duration);

    public void Release()
    {
        // Forgotten so that the next visit's first play doesn't stop and hide an animator of this
        // one.
        playProduction = null;
        foreach (var production in WeaponProduction.Concat(otherProduction))
        {
            production.Stop();
            production.Release();
        }
        otherProductionIndexDic.Clear();
        SkipButton.SetActive(false);
        OkButton.SetActive(false);
    }
}
