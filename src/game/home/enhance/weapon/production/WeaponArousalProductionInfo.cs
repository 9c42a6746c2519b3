/*
 * Prepares and plays the part of the production that is special to an arousal. SetupProduction
 * sets the status display and loads two star animations, the old weapon's picture and the scroll.
 * The loaded animators land in starProductionArray, which OnResultStart, OnResultLoopStart and
 * Release all read. The result start plays the main stars, and the loop start then hands over to
 * the looping ones.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.Production;

public sealed class WeaponArousalProductionScreenParameter()
    : WeaponProductionScreenParameterBase(WeaponProductionType.AROUSAL, new WeaponArousalProductionInfo())
{
    public int BeforeWeaponId { get; set; }
    public int AfterWeaponId { get; set; }
}

/// <summary>The old form takes in a scroll; the new one comes with its stars.</summary>
public sealed class WeaponArousalProductionInfo : WeaponProductionInfoBase
{
    /// <summary>
    /// The values serve as indexes into starProductionArray, so they must stay below PREFAB_COUNT.
    /// </summary>
    public enum RarityStar { STAR_MAIN = 0, STAR_LOOP = 1 }

    public const int PREFAB_COUNT = 2, AROUSAL_SCROLL_REPRACE_IDX = 1;

    /// <summary>
    /// An entry is null until its load callback has run, and again after Release.
    /// </summary>
    private readonly ProductionAnimator?[] starProductionArray = new ProductionAnimator?[PREFAB_COUNT];

    public override Task SetupProduction(WeaponProductionScreenParameterBase screenParameter, WeaponProductionControler productionCtrl,
        WeaponProductionStatusDisplay statusDisplay, WeaponProductionTextureLoaderControler loaderCtr)
    {
        var own = (WeaponArousalProductionScreenParameter)screenParameter;
        statusDisplay.ArousalSetup(own.userWeaponId, own.BeforeWeaponId, own.AfterWeaponId);
        return new(Load());

        IEnumerator Load()
        {
            // The stars follow the rarity of the new form, while the picture and the scroll follow
            // the old one.
            var (before, rarity) = (MasterData.Weapon[own.BeforeWeaponId], MasterData.Weapon[own.AfterWeaponId].rarity_id);
            yield return productionCtrl.LoadOtherProduction(
            [
                Star(RarityStar.STAR_MAIN, ResourceSetting.Template.Outgame.GetStarProductionName(rarity)),
                Star(RarityStar.STAR_LOOP, ResourceSetting.Template.Outgame.GetStarLoopProductionName(rarity)),
            ]);
            yield return loaderCtr.LoadWeapon(before.weapon_id, IntoMain(productionCtrl, BASE_WEAPON_REPLACE_IDX));
            // The scroll is looked up by the old form's type and rarity, and its picture is loaded
            // only in the callback, once it is found.
            yield return Enhancement.FindScrollAsync(ResourceSetting.SettingData.GetWeaponArousalScrollDataSettingName(),
                before.weapon_type_id, before.rarity_id,
                scroll => loaderCtr.LoadItem(scroll, IntoMain(productionCtrl, AROUSAL_SCROLL_REPRACE_IDX)));
        }
    }

    public override IEnumerator OnResultStart()
    {
        yield return Wait.Seconds(StatusWait);
        // Stars that haven't been loaded are skipped, and the result goes on without them.
        if (starProductionArray[(int)RarityStar.STAR_MAIN] is ProductionAnimator stars) stars.Play();
    }

    public override IEnumerator OnResultLoopStart()
    {
        // Both animators are needed for the handover; if either is missing, this ends at once.
        if (starProductionArray is not [ProductionAnimator stars, ProductionAnimator loop]) yield break;
        while (stars.IsPlaying) yield return null;
        // The loop starts one step before the main stars are switched off, so the two overlap
        // rather than leave a gap.
        loop.Play();
        yield return null;
        stars.SetAnimatorProductActive(false);
    }

    public override void Release()
    {
        // OfType passes over the entries that are still null.
        foreach (var stars in starProductionArray.OfType<ProductionAnimator>()) stars.Release();
        // With the entries cleared, a later result step finds nothing to play and doesn't touch
        // released animators.
        Array.Clear(starProductionArray);
    }

    private WeaponProductionControler.OtherProductionData Star(RarityStar kind, string name) =>
        new(kind, name, loaded => starProductionArray[(int)kind] = loaded);
}
