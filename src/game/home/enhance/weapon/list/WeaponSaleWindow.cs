/*
 * Lets the player pick weapons for a sale by tapping icons or taking a whole page. The choice
 * itself lives in ClientWeaponSaleData; the handlers change it there and then call UpdateUI, which
 * redraws the labels, the button and the icons from it. Activation begins with an empty choice,
 * and the decision button opens the confirmation popup.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The list in which the weapons of a sale are chosen.</summary>
public sealed class WeaponSaleWindow : WeaponListWindowBase<WeaponSaleScreen, WeaponSaleParameter>
{
    [Authored] private Label NowPossessionWeaponLabel { get; set; } = null!;
    [Authored] private Label MaxPossessionWeaponLabel { get; set; } = null!;
    [Authored] private WeaponSelectDisplay WeaponsSelectDisplay { get; set; } = null!;

    /// <summary>How many more can be chosen.</summary>
    [Authored] private Label SelectCountLabel { get; set; } = null!;
    [Authored] private Label SaleMoneyLabel { get; set; } = null!;

    private ClientWeaponSaleData Sale => windowParameter.ClientData;

    /// <summary>Takes the page on show, as far as there is room.</summary>
    [Callable]
    public void OnClickAllSelect()
    {
        WeaponListPagerController.ProcessingItems(icon =>
        {
            // AddWeapon refuses a weapon that is already chosen or that comes when the sale is
            // full, so the loop can run over the whole page. SelectWeapon would instead take
            // chosen ones out again.
            if (icon.IsActive && CanSelectUserWeapon(icon.UserWeaponId)) Sale.AddWeapon(icon.UserWeaponId, isCalculation: true);
        });
        UpdateUI();
    }

    [Callable]
    public void OnClickClearButton()
    {
        Sale.ClearSaleWeapons();
        UpdateUI();
    }

    /// <summary>Lists what is left after a sale.</summary>
    public void WindowInitialize(WindowParameter parameter) => OnWindowActive(parameter);

    public override void OnClickDecisionButton() => PopUp(WeaponSaleScreen.CONFIRMATION_POPUP);

    public override void OnClickBackButton() => NavigationHelper.GoBackScreen(
        new ScreenParameterBase { isEnableTips = false, transitionType = ScreenParameterBase.ScreenTransitionType.BACK });

    public void UpdateUI()
    {
        // Room left, not the number chosen: with 3 weapons chosen it shows the maximum less 3.
        SelectCountLabel.Text = $"{WeaponConst.Sale.SALE_COUNT_MAX - Sale.SelectCount}";
        SaleMoneyLabel.SetMoneyAmount(Sale.SaleMoney);
        weaponBottomButton!.SetDecisionButtonState(Sale.SelectCount > 0);
        UpdateList();
    }

    public void UpdateList()
    {
        // The marks are reset and set again for the whole page, because places shift: when the
        // second of three chosen weapons is taken out, the third moves from place 2 to place 1.
        WeaponsSelectDisplay.ResetDisplay();
        WeaponListPagerController.ClearSelection();
        WeaponListPagerController.ProcessingItems(icon => OnSetupIconState(icon, icon.UserWeaponId));
    }

    protected override UserWeaponData[] RemoveWeaponList() => GetInitialDistributionWeapons();

    /// <summary>
    /// An id the player no longer owns can't be selected either.
    /// </summary>
    protected override bool CanSelectUserWeaponRequirement(int userWeaponId) =>
        Player.GetWeaponData(userWeaponId) is { } weapon && ClientWeaponSaleData.CanSell(weapon);

    protected override Task? OnWeaponListWindowActive()
    {
        WeaponsSelectDisplay.Setup(WeaponConst.Sale.SALE_COUNT_MAX);
        NowPossessionWeaponLabel.Text = $"{Player.WeaponDataList!.Count}";
        // If there is no growth entry for the rank, the label stays empty.
        MaxPossessionWeaponLabel.Text = $"{MasterData.GetUserGrowFromRank(Player.Status!.rank)?.weapon_slot}";
        // Besides dropping the earlier choice, this draws the labels and icons for the first time,
        // so it comes after the display's setup.
        OnClickClearButton();
        return null;
    }

    protected override Task? OnWeaponListWindowInactive()
    {
        WeaponsSelectDisplay.Release();
        return null;
    }

    /// <summary>
    /// A new page brings other icons, so their marks and tints have to be worked out again.
    /// </summary>
    protected override void OnChangePage() => UpdateList();

    protected override void OnSetupIconState(WeaponIconExtension icon, int userWeaponId)
    {
        // Places on the page without a weapon are inactive and get no mark.
        if (!icon.IsActive) return;
        var place = Sale.FindWeaponIndex(userWeaponId);
        // Places count from 0 in the order of choice; -1 means not chosen.
        if (place >= 0) WeaponsSelectDisplay.SetDisplay(place, icon.Transform);
        // The second condition fails for a weapon already chosen, for all when the sale is full,
        // and for one that can't be sold.
        icon.ShowAvailability(Enhancement.Availability(hasNextStep: true, place < 0 && !Sale.IsFull && CanSelectUserWeapon(userWeaponId)));
    }

    protected override void OnClickWeaponIcon(WeaponIconExtension icon)
    {
        // Nothing is chosen before its picture has come.
        if (CanSelectUserWeapon(icon.UserWeaponId) && !icon.Icon!.IsLoading) Sale.SelectWeapon(icon.UserWeaponId, isCalculation: true);
        UpdateUI();
    }

    protected override void OnUpdateFavorite(WeaponIconExtension icon)
    {
        // A chosen weapon that can no longer be selected after the change leaves the sale, and the
        // sum is worked out again.
        if (!CanSelectUserWeapon(icon.UserWeaponId)) Sale.RemoveWeapon(icon.UserWeaponId, isCalculation: true);
        UpdateUI();
    }
}
