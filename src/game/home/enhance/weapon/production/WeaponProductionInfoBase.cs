namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

/// <summary>What one kind of operation adds to the production screen.</summary>
public abstract class WeaponProductionInfoBase
{
    public enum ProductionIdx { MAIN = 0, RESULT = 1, RESULT_LOOP = 2 }

    public const float DEFAULT_STATUS_WAIT = 0.4f;

    /// <summary>How many productions a result has, and which slot of each takes the weapon's picture.</summary>
    public const int PREFAB_MAX = 3, BASE_WEAPON_REPLACE_IDX = 0;
    public const string MAIN_AB_NAME = "buildup_weapon_{0}", RESULT_AB_NAME = "buildup_weapon_last_{0}",
        RESULT_LOOP_AB_NAME = "buildup_weapon_last_{0}_loop";

    /// <summary>Seconds from the start of the result until its values fade in.</summary>
    public float StatusWait => DEFAULT_STATUS_WAIT;

    protected virtual string MainName => MAIN_AB_NAME;

    /// <summary>The slot that takes the weapon's picture, for each production.</summary>
    public static int[] BaseWeaponReplaceIdxArray() => [.. Enumerable.Repeat(BASE_WEAPON_REPLACE_IDX, PREFAB_MAX)];

    public virtual string[] LoadAssetBandleNameArray(WeaponProductionType type) =>
        Array.ConvertAll([MainName, RESULT_AB_NAME, RESULT_LOOP_AB_NAME], name => string.Format(name, (int)type));

    /// <summary>Fills the values in at once; the task loads further pictures and productions.</summary>
    public abstract Task SetupProduction(WeaponProductionScreenParameterBase screenParameter, WeaponProductionControler productionCtrl,
        WeaponProductionStatusDisplay statusDisplay, WeaponProductionTextureLoaderControler loaderCtr);

    public virtual IEnumerator OnResultStart() { yield break; }

    public virtual IEnumerator OnResultLoopStart() { yield break; }

    public virtual void Release() { }

    protected static Action<Texture?> IntoMain(WeaponProductionControler productionCtrl, int slot) =>
        picture => productionCtrl.GetWeaponProduction((int)ProductionIdx.MAIN).ShowPicture(slot, picture);
}
