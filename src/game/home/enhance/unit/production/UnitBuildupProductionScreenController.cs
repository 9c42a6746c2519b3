/*
 * Picks the production whose type matches the operation, and passes play, skip and release on to
 * it. SetupAsync has to run before these, since buildupProduct is null until then; the fade works
 * without it, and the screen calls it first. A click on the screen skips a production that is
 * playing, and OK fades out and goes back with the caller's parameter.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>Plays the production that belongs to the operation, and leads back.</summary>
public sealed class UnitBuildupProductionScreenController : ComponentBase
{
    private UnitBuildupProductionBase buildupProduct = null!;
    private ScreenParameterBase goBackScreenParam = new();

    [Authored] private UnitBuildupProductionBase[] BuildupProducts { get; set; } = [];
    [Authored] private UnitBuildupStatusDisplay BuildupStatusDisplay { get; set; } = null!;
    [Authored] private TweenAlpha UnitBuildupProductionAlpha { get; set; } = null!;

    public Task SetupAsync(UnitBuildupProductionScreenParameter screenParam)
    {
        // First throws if no authored production has this type, so BuildupProducts needs one for
        // any operation that opens the screen.
        var (before, after, type) = (screenParam.beforeUnitData, screenParam.afterUnitData, screenParam.buildupScreenType);
        (goBackScreenParam, buildupProduct) =
            (screenParam.goBackScreenParam, BuildupProducts.First(each => each.ProductScreenType == type));
        BuildupStatusDisplay.Setup(before, after, type);
        // Both are written at each level-up, null included, so that an announcement from an
        // earlier one doesn't come again.
        if (buildupProduct is UnitBuildupProduction levelUp)
            (levelUp.LevelMaxAnnounceWindowParam, levelUp.StoryReleaseWindowParam) =
                (screenParam.levelMaxAnnounceWindowParam, screenParam.storyReleaseWindowParam);
        return buildupProduct.Setup(before, after, type);
    }

    public void PlayProduction() => buildupProduct.Play();

    [Callable]
    public void OnClickScreen()
    {
        if (buildupProduct.IsPlaying) buildupProduct.Skip();
    }

    [Callable]
    public void OnClickOKButton()
    {
        UnitBuildupProductionFade(UnitConst.UNIT_BUILDUP_PRODUCTION_ACTIVE_ALPHA, UnitConst.UNIT_BUILDUP_PRODUCTION_INACTIVE_ALPHA,
            UnitConst.UNIT_BUILDUP_PRODUCTION_FADEOUT_DELAY_TIME, UnitConst.UNIT_BUILDUP_PRODUCTION_FADE_DURATION);
        // The way back starts at once and doesn't wait for the fade to end.
        GoBackScreen();
    }

    /// <summary>
    /// Sets the two flags on the very object that the caller supplied, so whoever still holds it
    /// sees them changed.
    /// </summary>
    public void GoBackScreen()
    {
        (goBackScreenParam.disableBackKey, goBackScreenParam.isPushHistory) = (true, false);
        NavigationHelper.GoBackScreen(goBackScreenParam);
    }

    public void UnitBuildupProductionFade(float from, float to, float delay, float duration) =>
        UnitBuildupProductionAlpha.Fade(from, to, delay, duration);

    public void Release()
    {
        buildupProduct.Release();
        BuildupStatusDisplay.Release();
    }
}
