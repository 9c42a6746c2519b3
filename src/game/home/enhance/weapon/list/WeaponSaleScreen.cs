/*
 * Runs the sale of weapons with a selection window and a confirmation popup, which share one
 * WeaponSaleParameter. The screen itself owns the popup that reports the result: it is created on
 * activation and released on deactivation, so it can be opened only in between.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

public sealed class WeaponSaleScreenParameter : WeaponScreenParameter
{
    public WeaponSaleScreenParameter() => isEnableFade = isEnableTips = false;
}

public sealed class WeaponSaleParameter : WeaponWindowParameter<ClientWeaponSaleData>;

/// <summary>Turns weapons into money.</summary>
public sealed partial class WeaponSaleScreen : WeaponOperationScreen<WeaponSaleScreenParameter>
{
    /// <summary>
    /// Positions in SetUpWindowList, whose order they must follow.
    /// </summary>
    public const int SALE_WINDOW = 0, CONFIRMATION_POPUP = 1;
    public const string SALE_WINDOW_TITLE = WeaponListScreen.LIST_WINDOW_TITLE, RESULT_TEXT = "売却しました";

    /// <summary>
    /// The back key closes the popup with the same result as its button ONE.
    /// </summary>
    public CommonWindowHelper ResultPopup { get; } = new() { BackkeyActionResult = CommonWindow.ButtonActionResult.ONE };

    public void OpenResultPopup() =>
        StartRoutine(ResultPopup.OpenWindowAsync("", RESULT_TEXT, isAddContextSpace: false, CommonWindowButtonSetting.Kind.OK));

    protected override Window[] SetUpWindowList() =>
        [new Window<WeaponSaleWindow>(SALE_WINDOW_TITLE), new Window<WeaponSaleConfirmationPopupWindow>()];

    protected override WindowParameterBase CreateWindowParameter() => new WeaponSaleParameter();

    /// <summary>
    /// The base activation waits until the result popup has been created.
    /// </summary>
    protected override Task OnWeaponScreenActive(ScreenParameter? parameter) =>
        new Task(ResultPopup.CreateSystemWindow(SceneObject)).ContinueWithTask(() => base.OnWeaponScreenActive(parameter));

    protected override Task OnWeaponScreenInactive(ScreenParameter? parameter)
    {
        ResultPopup.Release();
        return base.OnWeaponScreenInactive(parameter);
    }
}
