/*
 * Compares the maintenance windows of the service state with the clock: StatusOf sums up those in
 * force as one status, while Check throws a Refusal if one of them stops the action.
 */
namespace ONYR.Server.Protocol;

/// <summary>Which calls a maintenance stops.</summary>
internal static class Maintenance
{
    public static IEnumerable<MaintenanceData> InForce(ServiceState service)
    {
        var now = Clock.Now;
        // The start belongs to the window and the end doesn't: from 10:00 to 12:00, it holds at
        // 10:00 but no longer at 12:00.
        return service.Maintenance.Where(data => DateTime.Parse(data.start_time!) <= now && now < DateTime.Parse(data.end_time!));
    }

    public static MaintenanceStatus StatusOf(ServiceState service)
    {
        var types = InForce(service).Select(data => (MaintenanceType)data.maintenance_type).ToList();
        // A single window that stops all outweighs any number of partial ones.
        return types.Count == 0 ? MaintenanceStatus.NONE : types.Exists(StopsAll) ? MaintenanceStatus.ALL : MaintenanceStatus.PARTIAL;
    }

    /// <summary>Refuses what is stopped now. What is under maintenance can always be asked.</summary>
    public static void Check(ApiAction action, ServiceState service)
    {
        if (action.Controller == typeof(Controllers.MaintenanceController)) return;
        foreach (var data in InForce(service))
            if (Stops((MaintenanceType)data.maintenance_type, action.Method.ReturnType.Name))
                throw new Refusal(Refusal.Maintenance, "This is under maintenance.");
    }

    private static bool StopsAll(MaintenanceType type) => type is MaintenanceType.NORMAL or MaintenanceType.EMERGENCY;

    private static bool Stops(MaintenanceType type, string response)
    {
        // For other types the response's name decides: the pass table wins over the first, and a
        // type without an entry there stops nothing.
        return StopsAll(type) || (IsIn(MaintenanceConst.PARTIAL_MAINTENANCE_API_TABLE)
            && !IsIn(MaintenanceConst.PARTIAL_MAINTENANCE_PASS_API_TABLE));
        bool IsIn(IReadOnlyDictionary<MaintenanceType, string[]> table) =>
            table.TryGetValue(type, out var names) && names.Contains(response);
    }
}
