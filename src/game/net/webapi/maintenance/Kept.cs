namespace Plovak.Brova.Client.Network.WebAPI;

public partial class MaintenanceInformation
{
    public bool IsMaintenance => MaintenanceList is { Count: > 0 };

    /// <summary>The whole service is stopped.</summary>
    public bool IsAllMaintenance =>
        GetMaintenanceData(MaintenanceType.NORMAL) is not null || GetMaintenanceData(MaintenanceType.EMERGENCY) is not null;
}
