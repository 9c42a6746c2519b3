/*
 * Sets up the forging screen from a weapon list, a window for level and materials, and a
 * confirmation popup, which work on one WeaponForgingParameter and the data in it.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponForgingParameter : WeaponWindowParameter<ClientWeaponForgingData>;

/// <summary>Raises a weapon's forging level for money and materials.</summary>
public sealed partial class WeaponForgingScreen : WeaponOperationScreen<WeaponScreenParameter>
{
    /// <summary>
    /// These are the positions of the windows in SetUpWindowList, so a new order has to be made in
    /// both.
    /// </summary>
    public const int BASE_SELECT = 0, MATERIAL_CONFIRMATION = 1, CONFIRMATION_POPUP = 2;

    public static readonly IReadOnlyList<string> SCREEN_TITLE_TABLE = ["鍛錬武器選択", "鍛錬素材確認"];

    protected override Window[] SetUpWindowList() =>
    [
        new Window<WeaponForgingBaseSelectWindow>(SCREEN_TITLE_TABLE[0]),
        new Window<WeaponForgingMaterialConfirmationWindow>(SCREEN_TITLE_TABLE[1]),
        new Window<WeaponForgingConfirmationPopupWindow>(),
    ];

    protected override WindowParameterBase CreateWindowParameter() => Bound(new WeaponForgingParameter());
}
