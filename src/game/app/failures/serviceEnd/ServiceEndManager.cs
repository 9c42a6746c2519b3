namespace ONYR.UI.Common.ServiceEnd;

/// <summary>What still works after the service has ended: the way to the title and the players' money.</summary>
public static class ServiceEndManager
{
    public static readonly string[] EXCLUDE_SERVICE_END_PROCESS_API_ARRAY =
        ["signup", "signin", "version", "create_user", "get_const_data", "get_service_end_data", "execute_send_payback_form",
            "set_device_token"];

    public static bool IsExcludeServiceEndProcess(string? actionName) => EXCLUDE_SERVICE_END_PROCESS_API_ARRAY.Contains(actionName);
}
