/*
 * Sets up the buildup screen from a weapon list, a level window and a confirmation popup, which
 * work on one WeaponBuildupParameter and the data in it. When the screen opens, its background
 * picture is loaded before the base activation runs.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponBuildupParameter : WeaponWindowParameter<ClientWeaponBuildupData>;

/// <summary>Raises a weapon's level for money.</summary>
public sealed partial class WeaponBuildUpScreen : WeaponOperationScreen<WeaponScreenParameter>
{
    /// <summary>
    /// These are the positions of the windows in SetUpWindowList, so the two have to change
    /// together.
    /// </summary>
    public const int BASE_SELECT = 0, MATERIAL_SELECT = 1, CONFIRMATION_POPUP = 2;

    /// <summary>
    /// Has no entry for the popup, which is made without a title.
    /// </summary>
    public static readonly IReadOnlyList<string> SCREEN_TITLE_TABLE = ["強化武器選択", "強化素材確認"];

    protected override Window[] SetUpWindowList() =>
    [
        new Window<WeaponBuildUpBaseSelectWindow>(SCREEN_TITLE_TABLE[0]),
        new Window<WeaponBuildUpMaterialSelectWindow>(SCREEN_TITLE_TABLE[1]),
        new Window<WeaponBuildUpConfirmationPopupWindow>(),
    ];

    protected override WindowParameterBase CreateWindowParameter() => Bound(new WeaponBuildupParameter());

    /// <summary>Detail windows lead here from any menu, with whatever picture that had.</summary>
    protected override Task OnWeaponScreenActive(ScreenParameter? parameter) =>
        MyroomUI.CreateLoadBgTextureTask(ImageResourceSetting.Weapon.GetWeaponBuildupMenuBackGroundTextureName())
            .ContinueWithTask(() => base.OnWeaponScreenActive(parameter));
}
