namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Shows what is about to be sold, and warns of valuable weapons and of money that would not fit into the purse.</summary>
public sealed class WeaponSaleConfirmationPopupWindow : WeaponListWindowBase<WeaponSaleScreen, WeaponSaleParameter>
{
    /// <summary>The height of a plain popup. Nobody reads it at present: the template brings its own.</summary>
    public const int POPUP_HEIGHT = 258;

    public const int MONEY_OVER_HEIGHT_MAX = 80, MONEY_OVER_HEIGHT_MIN = 20, WARNING_OBJECT_HEIGHT = 57,
        WEAPON_ICON_HEIGHT = 99, WEAPON_ICON_OFFS = 15, ICON_WIDTH_COUNT = 5;

    [Authored("frame")] private PopupFrame PopupFrame { get; set; } = null!;
    [Authored] private SceneObject MoneyOverObj { get; set; } = null!;

    /// <summary>Holds the warning, above the notice about the money.</summary>
    [Authored] private SceneObject WarningRoot { get; set; } = null!;
    [Authored] private Label NowMoneyLabel { get; set; } = null!;
    [Authored] private Label SaleMoneyLabel { get; set; } = null!;
    [Authored] private ConfirmationPopupButton PopupButton { get; set; } = new();

    private ClientWeaponSaleData Sale => windowParameter.ClientData;

    [Callable] public void OnClickCancel() => OnClickBackButton();

    [Callable] public void OnClickSaleStart() => Owner.StartRoutine(PopupButton.SendAsync(Sale, ShowResult));

    protected override UserWeaponData[] CreateWeaponList() => Sale.SaleWeaponArray;

    protected override Task? OnWeaponListWindowActive()
    {
        var money = Player.Status!.money;
        var isOver = (long)money + Sale.SaleMoney > OnyrConst.MaxValue.goods!.money;
        var overHeight = isOver ? MONEY_OVER_HEIGHT_MAX : MONEY_OVER_HEIGHT_MIN;
        var rows = (Sale.SelectCount + ICON_WIDTH_COUNT - 1) / ICON_WIDTH_COUNT;
        PopupButton.isCollisionCover = false;
        NowMoneyLabel.SetMoneyAmount(money);
        SaleMoneyLabel.SetMoneyAmount(Sale.SaleMoney);
        MoneyOverObj.SetActive(isOver);
        WarningRoot.Transform.SetLocalY(overHeight);
        PopupFrame.ShowWarning(Sale.SaleWeaponArray.Any(WeaponCommonLogic.IsWorthKeeping), WARNING_OBJECT_HEIGHT,
            overHeight + rows * WEAPON_ICON_HEIGHT + WEAPON_ICON_OFFS);
        return null;
    }

    protected override Task? OnWeaponListWindowInactive() => null;

    private void ShowResult()
    {
        Owner.GetWindow<WeaponSaleWindow>()!.WindowInitialize(windowParameter);
        OnClickCancel();
        OnyrSound.Instance.PlaySE(OutGameSEKind.WEAPON_SALE);
        GetScreen().OpenResultPopup();
    }
}
