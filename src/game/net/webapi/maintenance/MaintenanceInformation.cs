namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>The maintenance state that the last answers told.</summary>
public sealed partial class MaintenanceInformation
{
    public static MaintenanceInformation Instance => World.State<MaintenanceInformation>();

    /// <summary>None before the first update.</summary>
    public List<MaintenanceData?>? MaintenanceList { get; private set; }

    public MaintenanceStatus MaintenanceStatus { get; set; }

    public void UpdateMaintenanceList(GetMaintenanceListResponseData? maintenanceListResponse) =>
        MaintenanceList = [.. maintenanceListResponse?.maintenance_list ?? []];

    public MaintenanceData? GetMaintenanceData(MaintenanceType maintenanceType) =>
        MaintenanceList?.Find(data => data?.maintenance_type == (int)maintenanceType);

    /// <summary>
    /// The maintenance that stops a call with this response record: an urgent one of the whole service first, then a planned one, then one
    /// of a part.
    /// </summary>
    public MaintenanceData? Stops(Type responseType) =>
        GetMaintenanceData(MaintenanceType.EMERGENCY) ?? GetMaintenanceData(MaintenanceType.NORMAL)
        ?? (TryGetPartialMaintenanceData(MaintenanceConst.PARTIAL_MAINTENANCE_API_TABLE, responseType, out var data) ? data : null);

    /// <summary>The maintenance of a part of the service that stops the calls with this response record.</summary>
    public static bool TryGetPartialMaintenanceData(
        IReadOnlyDictionary<MaintenanceType, string[]> targetDic, Type type, [NotNullWhen(true)] out MaintenanceData? maintensData)
    {
        maintensData = targetDic.Where(entry => entry.Value.Contains(type.Name))
            .Select(entry => Instance.GetMaintenanceData(entry.Key)).FirstOrDefault(data => data is not null);
        return maintensData is not null;
    }
}
