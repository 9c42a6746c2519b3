/*
 * Shows the caps and the registered birth date, and lets the player change the alert flag that the
 * server keeps. Opening fills the caps at once and then loads the date and the flag, one after the
 * other, with input blocked. Deciding sends the checkbox's state and closes the window only if the
 * call succeeded.
 */
using ONYR.Libraries.Purchase;
using Plovak.Brova.Client.Purchase;

namespace ONYR.UI.Scenes.Myroom.Shop;

public sealed class CoinShopSettingsWindowParameter : CoinShopWindowParameterBase
{
    /// <summary>Closing leads back to the products, from which all players come at present.</summary>
    public bool isBackCoinShopTop { get; set; }
}

/// <summary>The caps, the registered birth date, and the switch for the warning of an expensive month.</summary>
public sealed class CoinShopSettingsWindow : CoinShopWindowBase
{
    /// <summary>
    /// Null if the window was opened with another kind of parameter; closing then takes the plain
    /// way back.
    /// </summary>
    private CoinShopSettingsWindowParameter? windowParam;

    [Authored] private UICheckBox PurchaseAlertChcekBox { get; set; } = null!;
    [Authored] private Label InputtedBirthYearMonth { get; set; } = null!;
    [Authored] private Label LowAgeLabel { get; set; } = null!;
    [Authored] private Label MiddleAgeLabel { get; set; } = null!;
    [Authored] private Label MaxAgeLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        windowParam = parameter as CoinShopSettingsWindowParameter;
        AgeBands.Show(LowAgeLabel, MiddleAgeLabel, MaxAgeLabel, CoinShopConst.INDEX_SQUARE);
        return new(Load());
    }

    private IEnumerator Load()
    {
        // The block lasts to the end of the routine and so covers both requests; the player can't
        // change the box before the stored flag has arrived.
        using var block = CommonUI.BlockInput();
        yield return PurchaseController.CheckAgeAuth(birth => InputtedBirthYearMonth.Text = $"登録された生年月日：{birth.year}年{birth.month}月",
            error => !PurchaseController.Instance.TakeClosing(error));
        yield return PurchaseAlertApiClient.GetAlertFlag(
            answer => PurchaseAlertChcekBox.SetCheckStatus(answer.alert_flag, isNotify: true), Note("現在のアラート状態の取得失敗"));
    }

    /// <summary>
    /// Builds an error handler that writes the text to the log and returns true; the player is
    /// shown nothing from here.
    /// </summary>
    private static ApiError Note(string text) => _ =>
    {
        Debug.Log(text);
        return true;
    };

    [Callable]
    public void OnClickDecide()
    {
        if (IsReady) StartRoutine(Save());
    }

    private IEnumerator Save()
    {
        var call = PurchaseAlertApiClient.SetAlertFlag(new() { alert_flag = PurchaseAlertChcekBox.CheckStatus }, Note("課金アラートの登録失敗"));
        // The block ends with the request, before the window closes. After a failure the window
        // stays open with the box as the player set it, ready for another try.
        using (CommonUI.BlockInput()) yield return call;
        if (call.Succeeded) Close();
    }

    protected override void Close()
    {
        if (windowParam is { isBackCoinShopTop: true }) ChangeTo<CoinShopTopWindow>(new CoinShopTopWindowParameter());
        else NavigationHelper.GoBackWindow();
    }
}
