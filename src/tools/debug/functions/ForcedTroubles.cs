using ONYR.Server;
using ONYR.Server.Protocol;

namespace ONYR.AppDebug.Menu;

/// <summary>Brings on the troubles that the debug pages' switches ask for. Those of the service need the program's own server.</summary>
internal static class ForcedTroubles
{
    private static readonly (MaintenanceType Type, string State)[] maintenances =
    [
        (MaintenanceType.NORMAL, "maintenance"), (MaintenanceType.EMERGENCY, "emergency"), (MaintenanceType.BIG_BATTLE, "raid-maintenance"),
        (MaintenanceType.COIN_SHOP, "shop-maintenance"), (MaintenanceType.GACHA, "gacha-maintenance"),
    ];

    public static void Apply()
    {
        Machine.Current.PretendedSpace = ApiDebugMenu.ForceLackOfSpace ? 0 : null;
        if (DeveloperRun.Current.Server is not { } server) return;
        server.To("open");
        foreach (var (type, state) in maintenances)
            if (MaintenanceDebugMenu.MaintenanceFlagTable.GetValueOrDefault(type)
                || type == MaintenanceType.NORMAL && ApiDebugMenu.ForceMaintenance)
                server.To(state);
        if (AppVersionDebugMenu.SkipToTheURL) server.To("new-version");

        var actions =
            ApiDebugMenu.ForceServerErrorApiNames.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var failure = ApiDebugMenu.ForceServerError ? new Developers.Failure(ApiDebugMenu.ForceServerErrorCode, actions) : null;
        int? stage = BigBattleRestartDebugMenu.IsInterruption ? BigBattleRestartDebugMenu.BigBattleStageID : null;
        var status = BigBattleRestartDebugMenu.BattleStartResultStatus;
        server.With(_ => (Developers.ForcedFailure, Developers.InterruptedStage, Developers.RaidStartStatus) = (failure, stage, status));
    }
}
