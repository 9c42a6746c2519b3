/*
 * Asks the player to confirm a level-up at a soul price. The controller passes the unit, the
 * prices and the callback to Ask and then writes both levels; its button answers through Agree,
 * which ignores further presses.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public sealed class UnitBuildupConfirmWindowParameter : WindowParameterBase
{
    /// <summary>
    /// CreateQuestion fills this with the unit as it would be after the level-up. The window takes
    /// only the name from it; the levels shown come from the separate fields.
    /// </summary>
    public UserUnitData buildupUserUnit = null!;
    public int beforeLevel, afterLevel, possessionSoul, needSoul;
    public Action? onClickBuildupStartButton;
}

public sealed class UnitBuildupConfirmWindow : UnitConfirmWindow<UnitBuildupConfirmWindowParameter>;

/// <summary>Asks before a unit's level is raised.</summary>
public sealed class UnitBuildupConfirmWindowController : UnitConfirmWindowController<UnitBuildupConfirmWindowParameter>
{
    [Authored] private Label BeforeLevelLabel { get; set; } = null!;
    [Authored] private Label AfterLevelLabel { get; set; } = null!;

    [Callable] public void OnClickBuildupStartButton() => Agree();

    public override void Setup(UnitBuildupConfirmWindowParameter windowParam)
    {
        Ask(windowParam.buildupUserUnit, windowParam.possessionSoul, windowParam.needSoul, windowParam.onClickBuildupStartButton);
        (BeforeLevelLabel.Text, AfterLevelLabel.Text) = ($"{windowParam.beforeLevel}", $"{windowParam.afterLevel}");
    }
}
