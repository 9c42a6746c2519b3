namespace ONYR.Server.Controllers;

/// <summary>Pays back what players still own when the service has ended.</summary>
public sealed class ServiceEndController : Controller
{
    public GetServiceEndDataResponseData GetServiceEndData() => new()
    {
        user_id = (int)Player.Id,
        payment_coin_amount = Status.coin_data!.payment,
        service_end_date = $"{Service.EndedAt:yyyy-MM-dd HH:mm:ss}",
        payback_end_date = $"{Service.PaybackUntil:yyyy-MM-dd HH:mm:ss}",
    };

    /// <summary>The last form that a player sends counts.</summary>
    public void ExecuteSendPaybackForm(ExecuteSendPaybackFormRequestData request)
    {
        Refusal.Unless(Service.HasEnded && Clock.Now <= Service.PaybackUntil, "Nothing is paid back now.");
        Store.Save(request, Player.Id);
    }
}
