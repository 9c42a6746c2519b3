namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>What a maintenance stops: the first two the whole service, the others one feature.</summary>
public enum MaintenanceType { NONE, NORMAL, EMERGENCY, BIG_BATTLE, COIN_SHOP, GACHA }

public enum MaintenanceStatus { NONE, ALL, PARTIAL }

/// <summary>One maintenance, its times as the server writes them.</summary>
public sealed class MaintenanceData
{
    public int maintenance_id;
    public int maintenance_type;
    public string? start_time;
    public string? end_time;
}
