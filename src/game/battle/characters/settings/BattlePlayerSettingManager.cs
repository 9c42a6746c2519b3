/*
 * Fetches three shared assets one after the other and holds them for whoever sets up player
 * characters. WaitInitAsync is the way in for callers that need the result: the first one starts
 * InitAsync, and the rest wait until the status reaches END. Load takes an asset from the object
 * pool if it is there, and otherwise loads and registers it. AllDataReset returns to STANDBY, so
 * that the next wait starts over.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Loads the settings that all player characters share, once for each raid.</summary>
public sealed partial class BattlePlayerSettingManager : SingletonComponentBase<BattlePlayerSettingManager>
{
    public enum InitStatus { STANDBY, RUN, END }

    private InitStatus initStatus;

    public PlayerSkeletalCommonSetting? PlayerCommonSetting { get; set; }
    public SkeletalAnimationMixSetting? MixSetting { get; set; }
    public PlayerFluidSetting? PlayerFluidSetting { get; set; }

    public bool IsInit => initStatus == InitStatus.END;

    public IEnumerator InitAsync()
    {
        if (IsInit) yield break;
        yield return Load<PlayerSkeletalCommonSetting>(ResourceSetting.Skeletal.PlayerCommonSettingName(),
            setting => PlayerCommonSetting = setting);
        yield return Load<SkeletalAnimationMixSetting>(ResourceSetting.Skeletal.AnimationMixSettingName(), setting => MixSetting = setting);
        yield return Load<PlayerFluidSetting>(ResourceSetting.Skeletal.PlayerFluidSettingName(), setting => PlayerFluidSetting = setting);
        // Set last, so that IsInit can't be true while a load is still pending.
        initStatus = InitStatus.END;
    }

    /// <summary>Starts the load if nobody has, and ends with it.</summary>
    public IEnumerator WaitInitAsync()
    {
        if (initStatus == InitStatus.STANDBY)
        {
            // Set before the routine starts, so that a second caller finds RUN and only waits.
            initStatus = InitStatus.RUN;
            StartRoutine(InitAsync());
        }
        while (!IsInit) yield return null;
    }

    /// <summary>Forgets the settings; the pool may still hold them.</summary>
    public void AllDataReset()
    {
        (PlayerCommonSetting, MixSetting, PlayerFluidSetting) = (null, null, null);
        initStatus = InitStatus.STANDBY;
    }

    private static IEnumerator Load<T>(string name, Action<T?> store) where T : Asset
    {
        if (ObjectPool.Instance.HasPooledAsset(name))
        {
            // A pooled asset of another type is stored as null.
            store(ObjectPool.Instance.GetPoolingAsset(name) as T);
            yield break;
        }
        yield return AssetLoader.Instance.LoadAsync<T>(name, loaded =>
        {
            ObjectPool.Instance.RegisterAsset(name, loaded);
            store(loaded);
        });
    }
}
