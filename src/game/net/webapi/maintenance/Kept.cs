namespace Plovak.Brova.Client.Network.WebAPI;

public partial class MaintenanceInformation
{
    public bool IsMaintenance => MaintenanceList is { Count: > 0 };

    /// <summary>The whole service is stopped.</summary>
    public bool IsAllMaintenance =>
        GetMaintenanceData(MaintenanceType.NORMAL) is not null || GetMaintenanceData(MaintenanceType.EMERGENCY) is not null;
}

/// <summary>Calls whose answers may tell of a date change without anything being done about it.</summary>
public static class DateChangeConst
{
    public static readonly string[] IGNORE_DATE_CHANGE_API_ARRAY = [nameof(GetUserDataResponseData), nameof(GetHomeDataResponseData)];
}
