/*
 * Posts two calls that need no request record and hands each typed answer to an optional callback.
 */
namespace ONYR.Data.WebAPI.Maintenance;

/// <summary>What is or will soon be under maintenance.</summary>
public sealed class MaintenanceApiClient : BaseAPI<MaintenanceApiClient>
{
    /// <summary>
    /// Canned answers are filed under this name, so it must match the attribute of
    /// MaintenanceApiClientDebug.
    /// </summary>
    public override string ControllerName => "maintenance";

    public static ApiCall<GetMaintenanceListResponseData> GetMaintenanceList(Action<GetMaintenanceListResponseData>? onComplete = null) =>
        Post("get_maintenance_list", onComplete);

    public static ApiCall<GetJustBeforeMaintenanceResponseData> GetJustBeforeMaintenance(
        Action<GetJustBeforeMaintenanceResponseData>? onComplete = null) =>
        Post("get_just_before_maintenance", onComplete);
}
