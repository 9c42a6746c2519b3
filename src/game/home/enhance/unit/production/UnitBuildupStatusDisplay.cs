/*
 * Fills the panel that shows what an enhancement has changed. Setup switches the lines by
 * operation, hides the common level part for a limit break, and gives the comparison first the
 * unit before and then the unit after. Release is passed on to the comparison.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A unit's values before and after an enhancement.</summary>
public sealed class UnitBuildupStatusDisplay : ComponentBase
{
    /// <summary>A line that belongs to one operation.</summary>
    public sealed class LevelDisplayObject
    {
        [Authored] public SceneObject DisplayObj { get; set; } = null!;
        /// <summary>
        /// A line with nothing authored here counts as one for the level-up.
        /// </summary>
        [Authored] public UnitBuildupProductionScreenType Screentype { get; set; } = UnitBuildupProductionScreenType.BUILDUP;
    }

    [Authored] private UnitStatusComparisonDisplay ComparisonStatusDisplay { get; set; } = null!;
    [Authored] private LevelDisplayObject[] LevelDisplayObjects { get; set; } = [];
    [Authored] private SceneObject LevelCommonUIObj { get; set; } = null!;

    public void Setup(UserUnitData beforeUnitData, UserUnitData afterUnitData, UnitBuildupProductionScreenType screenType)
    {
        // Set both ways, so that a line left on by an earlier production goes off: for AROUSAL,
        // lines of BUILDUP and LIMIT_BREAK are hidden.
        foreach (var line in LevelDisplayObjects) line.DisplayObj.SetActive(line.Screentype == screenType);
        LevelCommonUIObj.SetActive(screenType != UnitBuildupProductionScreenType.LIMIT_BREAK);
        ComparisonStatusDisplay.Setup(beforeUnitData, UserData.Player, isMainEquip: true);
        ComparisonStatusDisplay.SetCompareUnitStatus(afterUnitData);
    }

    public void Release() => ComparisonStatusDisplay.Release();
}
