namespace ONYR.Server.Controllers;

/// <summary>Whether the player wants to be warned when a month becomes expensive.</summary>
public sealed class PaymentSettingController : Controller
{
    public GetAlertFlagResponseData GetAlertFlag() => new() { alert_flag = Player.WantsSpendingAlert };

    public void SetAlertFlag(SetAlertFlagRequestData request)
    {
        Player.WantsSpendingAlert = request.alert_flag;
        SavePlayer();
    }
}
