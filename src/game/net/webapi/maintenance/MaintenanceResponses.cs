namespace ONYR.Data.WebAPI.Maintenance.Response;

public sealed class GetMaintenanceListResponseData : ApiResponseDataBase
{
    public MaintenanceData[]? maintenance_list;
}

public sealed class GetJustBeforeMaintenanceResponseData : ApiResponseDataBase
{
    /// <summary>The maintenance about to begin, or none.</summary>
    public MaintenanceData? maintenance_data;
}
