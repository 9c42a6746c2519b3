namespace ONYR.Server.Controllers;

/// <summary>What is under maintenance, and what will be within the next half hour.</summary>
public sealed class MaintenanceController : Controller
{
    public GetMaintenanceListResponseData GetMaintenanceList() => new() { maintenance_list = [.. Maintenance.InForce(Service)] };

    public GetJustBeforeMaintenanceResponseData GetJustBeforeMaintenance()
    {
        var now = Clock.Now;
        return new()
        {
            maintenance_data = Service.Maintenance.Find(
                data => DateTime.Parse(data.start_time!) is var start && start > now && start <= now.AddMinutes(30)),
        };
    }
}
