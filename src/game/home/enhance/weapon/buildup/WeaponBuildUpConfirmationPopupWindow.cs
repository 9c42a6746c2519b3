/*
 * Shows the present and the chosen level, both read from the buildup data that the level window
 * has set, and sends the request when the player agrees.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Asks before a weapon's level is raised.</summary>
public sealed class WeaponBuildUpConfirmationPopupWindow : WeaponConfirmationWindow<WeaponBuildUpScreen, WeaponBuildupParameter>
{
    [Authored] private Label BaseLevelLabel { get; set; } = null!;
    [Authored] private Label BuildupLevelLabel { get; set; } = null!;

    [Callable] public void OnClickBuildUpStart() => Send();

    protected override void ShowDetails() =>
        (BaseLevelLabel.Text, BuildupLevelLabel.Text) =
            ($"{windowParameter.ClientData.BaseLevel}", $"{windowParameter.ClientData.BuildupLevel}");
}
