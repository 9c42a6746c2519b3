namespace ONYR.Data.WebAPI.ServiceEnd;

/// <summary>After the service has ended: what is left of the player's coins, and the form to get them back.</summary>
public sealed class ServiceEndApiClient : BaseAPI<ServiceEndApiClient>
{
    public override string ControllerName => "service_end";

    public static ApiCall<GetServiceEndDataResponseData> GetServiceEndData(Action<GetServiceEndDataResponseData>? onCompleted = null) =>
        Post("get_service_end_data", onCompleted);

    public static ApiCall ExecuteSendPaybackForm(ExecuteSendPaybackFormRequestData param) => Post("execute_send_payback_form", param);
}
