/*
 * Presents a finished enhancement from two copies of the unit. On activation the alpha is set
 * back, the music starts, and the controller's setup is returned as one task with that of the
 * base. Playing is left until the frame-in, when WhenUncovered gets it as a callback, and leaving
 * the screen releases the production and the status display.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>
/// The numbers go into the animation names that SetupProductionData builds: LIMIT_BREAK asks for a
/// name made with 2. A changed number would look for other clips.
/// </summary>
public enum UnitBuildupProductionScreenType { BUILDUP = 1, LIMIT_BREAK = 2, AROUSAL = 3 }

public sealed class UnitBuildupProductionScreenParameter : MyroomScreenParameter
{
    /// <summary>Copies: the player's own record has changed already.</summary>
    public UserUnitData beforeUnitData = null!, afterUnitData = null!;
    public UnitBuildupProductionScreenType buildupScreenType;
    public ScreenParameterBase goBackScreenParam = new();

    /// <summary>What a level-up announces afterwards, if anything.</summary>
    public UnitBuildupLevelMaxAnnounceWindowParameter? levelMaxAnnounceWindowParam;
    public UnitStoryReleaseWindowParameter? storyReleaseWindowParam;
}

/// <summary>Shows a unit's enhancement that has succeeded.</summary>
public sealed class UnitBuildupProductionScreen : EnhanceScreenBase
{
    [Authored] private UnitBuildupProductionScreenController ScreenCtrl { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // Nothing fades here, but the last production may have left everything faded out.
        ScreenCtrl.UnitBuildupProductionFade(UnitConst.UNIT_BUILDUP_PRODUCTION_ACTIVE_ALPHA,
            UnitConst.UNIT_BUILDUP_PRODUCTION_ACTIVE_ALPHA,
            UnitConst.UNIT_BUILDUP_PRODUCTION_FADEIN_DELAY_TIME, UnitConst.UNIT_BUILDUP_PRODUCTION_FADE_DURATION);
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.UnitBuildup());
        return WhenAllTask(ScreenCtrl.SetupAsync((UnitBuildupProductionScreenParameter)parameter!), base.OnScreenActive(parameter)!);
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        // Handed over as a callback and not called here, so that the opening doesn't play while
        // the screen is still covered.
        WhenUncovered(ScreenCtrl.PlayProduction);
        return base.OnScreenFrameIn(parameter);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        ScreenCtrl.Release();
        return base.OnScreenInactive(parameter);
    }
}
