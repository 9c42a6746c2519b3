/*
 * Plays the production of a finished weapon operation. OnScreenActive keeps the parameter and
 * chains the loading, and OnScreenFrameInEnd starts MAIN once the screen is uncovered. The
 * callbacks set in Load lead from MAIN to RESULT and on to RESULT_LOOP, where the OK button goes
 * back. What differs between operations comes from the parameter's ProductionInfo.
 * OnScreenInactive releases the animators, the pictures and the info.
 */
using static ONYR.Data.Const.WeaponConst;
using static ONYR.UI.Scenes.Myroom.Weapon.Production.WeaponProductionInfoBase;

namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>
/// Shows an operation on a weapon that has succeeded: its work, its result, and the result at rest until the player has seen enough.
/// </summary>
public sealed class WeaponProductionScreen : EnhanceScreenBase
{
    private WeaponProductionScreenParameterBase? screenParameter;

    [Authored] private WeaponProductionStatusDisplay StatusDisplay { get; set; } = null!;
    [Authored] private WeaponProductionTextureLoaderControler TextureLoaderCtrl { get; set; } = null!;
    [Authored] private WeaponProductionControler ProductionCtrl { get; set; } = null!;

    /// <summary>
    /// Usable only while a production parameter is held; with screenParameter null it throws.
    /// </summary>
    private WeaponProductionInfoBase Info => screenParameter!.ProductionInfo;

    /// <summary>
    /// Leaves RESULT out altogether: the values stand there at once, and OnResultStart isn't run.
    /// </summary>
    [Callable] public void ProductionSkip() => PlayResultLoop();

    [Callable]
    public void OnClickOKButton()
    {
        ProductionCtrl.WeaponBuildupProductionFade(WEAPON_BUILDUP_PRODUCTION_ACTIVE_ALPHA, WEAPON_BUILDUP_PRODUCTION_INACTIVE_ALPHA,
            WEAPON_BUILDUP_PRODUCTION_FADEOUT_DELAY_TIME, WEAPON_BUILDUP_PRODUCTION_FADE_DURATION);
        GoBackScreen();
    }

    public void GoBackScreen() => NavigationHelper.GoBackScreen(screenParameter!.BackScreenParamer());

    public void PlayResult()
    {
        ProductionCtrl.SetPlayWeaponProduction(ProductionIdx.RESULT);
        StatusDisplay.Play(Info.StatusWait, isAtOnce: false);
        StartRoutine(Info.OnResultStart());
    }

    public void PlayResultLoop()
    {
        ProductionCtrl.SetPlayWeaponProduction(ProductionIdx.RESULT_LOOP);
        StatusDisplay.Play(0, isAtOnce: true);
        StartRoutine(Info.OnResultLoopStart());
    }

    public void SetBaseWeaponTexture(Texture? texture)
    {
        // The index picks the production and the value its slot, here (0, 0), (1, 0) and (2, 0),
        // so the weapon is seen in all three.
        foreach (var (index, slot) in BaseWeaponReplaceIdxArray().Index())
            ProductionCtrl.GetWeaponProduction(index).ShowPicture(slot, texture);
    }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // The last visit has faded it out.
        ProductionCtrl.WeaponBuildupProductionFade(WEAPON_BUILDUP_PRODUCTION_ACTIVE_ALPHA, WEAPON_BUILDUP_PRODUCTION_ACTIVE_ALPHA,
            WEAPON_BUILDUP_PRODUCTION_FADEIN_DELAY_TIME, WEAPON_BUILDUP_PRODUCTION_FADE_DURATION);
        StatusDisplay.DisplayReset();
        // A parameter of another type becomes null; then nothing is loaded, and OnScreenFrameInEnd
        // leads the player back.
        screenParameter = parameter as WeaponProductionScreenParameterBase;
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.WeaponBuildup());
        return Lifecycle.Chain(base.OnScreenActive(parameter), screenParameter is null ? null : new Task(Load(screenParameter)));
    }

    /// <summary>Without anything to show, the player is led back.</summary>
    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        WhenUncovered(screenParameter is null ? () => NavigationHelper.GoBackScreen(parameter)
            : () => ProductionCtrl.SetPlayWeaponProduction(ProductionIdx.MAIN));
        return base.OnScreenFrameInEnd(parameter);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        ProductionCtrl.Release();
        TextureLoaderCtrl.Release();
        screenParameter?.ProductionInfo.Release();
        return base.OnScreenInactive(parameter);
    }

    private IEnumerator Load(WeaponProductionScreenParameterBase shown)
    {
        // Comes first because LoadProduction resets each animator; callbacks and pictures are put
        // on them only afterwards.
        yield return ProductionCtrl.LoadWeaponProduction(Info.LoadAssetBandleNameArray(shown.ProductionType));
        // The end of one production starts the next. RESULT_LOOP gets no such callback here and
        // stays until the player presses OK.
        ProductionCtrl.GetWeaponProduction((int)ProductionIdx.MAIN).OnFinishProduct = PlayResult;
        ProductionCtrl.GetWeaponProduction((int)ProductionIdx.RESULT).OnFinishProduct = PlayResultLoop;
        yield return TextureLoaderCtrl.LoadUserWeapon(shown.userWeaponId, SetBaseWeaponTexture);
        // Waits for the weapon's picture above, since the material's picture can go through the
        // same texture loader.
        yield return Info.SetupProduction(shown, ProductionCtrl, StatusDisplay, TextureLoaderCtrl);
    }
}
