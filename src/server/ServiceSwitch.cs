/*
 * Switches a server into a named state through two tables: one of actions on stored data and
 * settings, one of connection qualities. To looks a name up in both, so a name may stand in either
 * or in both. Actions get the store and the single service record, which To loads before them and
 * saves after them; changes to accounts go through ChangePlayers, which saves each account itself.
 * States add up, since entering one does not leave another.
 */
using ONYR.Server.Controllers;

namespace ONYR.Server;

/// <summary>
/// Puts the whole service into a state that players rarely meet, by name, so that tests and people can see what the game does then.
/// "open" ends all troubles, "reachable" only the troubles on the way to the server.
/// </summary>
public static class ServiceSwitch
{
    /// <summary>
    /// An action that only alters the service record need not save it, as To does that. One that
    /// alters an account has to go through ChangePlayers, or save it on its own.
    /// </summary>
    private static readonly Dictionary<string, Action<Store, ServiceState>> states = new()
    {
        ["open"] = Open,
        ["maintenance"] = (_, service) => Stop(service, MaintenanceType.NORMAL),
        ["raid-maintenance"] = (_, service) => Stop(service, MaintenanceType.BIG_BATTLE),
        ["shop-maintenance"] = (_, service) => Stop(service, MaintenanceType.COIN_SHOP),
        ["gacha-maintenance"] = (_, service) => Stop(service, MaintenanceType.GACHA),
        ["maintenance-soon"] = (_, service) => Stop(service, MaintenanceType.NORMAL, minutesFromNow: 20),
        ["announcement"] = (_, service) => service.Announcements = ["本日は縁日です。夜店は日暮れから開きます。", "フレンドを誘って、合戦に出かけましょう。"],
        ["emergency"] = (_, service) => service.HasEmergency = true,
        ["in-review"] = (_, service) => service.ReviewedVersion = service.AppVersion,
        ["no-tutorial"] = (_, _) => Setting.Set(TutorialController.SkipSetting, "1"),
        ["developers"] = (_, _) => Setting.Set(Developers.Switch, "1"),
        ["veterans"] = (store, _) => ChangePlayers(store, player => NewPlayer.MakeVeteran(store, player)),
        ["sociable"] = (store, _) => ChangePlayers(store, player => SampleChats.Furnish(store, (int)player.Id)),
        ["victors"] = (store, _) => ChangePlayers(store, player => StageProgress.WinEverywhere(store, player.Id)),
        ["wealthy"] = (store, _) => ChangePlayers(store, player => NewPlayer.MakeWealthy(store, player)),
        ["poor"] = (store, _) => ChangePlayers(store, player => NewPlayer.MakePoor(store, player)),
        ["full"] = (store, _) => ChangePlayers(store, player => NewPlayer.MakeFull(store, player)),
        ["gamblers"] = (store, _) => ChangePlayers(store, player => NewPlayer.MakeGambler(store, player)),
        ["new-version"] = (_, service) => service.RequiredAppVersion = "999.0.0",
        ["new-content"] = (_, service) => service.PublishedAt = Clock.Now,
        ["new-day"] = (store, _) => ChangePlayers(store, player => player.Day = default),
        ["gifts-due"] = (store, _) => ChangePlayers(store, player =>
        {
            new LoginBonuses(store, player.Id).PassADay();
            new LuckyBoxes(store, player.Id).PassADay();
        }),
        ["signed-out"] = (store, _) => ChangePlayers(store, player => player.Key = new byte[32]),
        ["restricted"] = (store, _) => ChangePlayers(store, player => player.RestrictionType = 1),
        ["chat-restricted"] = (store, _) => ChangePlayers(store, player => player.RestrictionType = 2),
        ["ended"] = (_, service) => (service.EndedAt, service.PaybackUntil) = (Clock.Now.AddDays(-7), Clock.Now.AddMonths(2)),
    };

    /// <summary>
    /// "open" stands here and among the states, so it mends the connection and the service
    /// together. "reachable" stands only here, and therefore leaves a maintenance or a restriction
    /// in force.
    /// </summary>
    private static readonly Dictionary<string, Connection> connections = new()
    {
        ["open"] = Connection.Good,
        ["reachable"] = Connection.Good,
        ["unreachable"] = Connection.Lost,
        ["lost-answers"] = Connection.LostAnswers,
        ["cut-downloads"] = Connection.CutDownloads,
        ["stalled-downloads"] = Connection.StalledDownloads,
        ["stalled-calls"] = Connection.StalledCalls,
    };

    /// <summary>
    /// Union lists "open" once, though both tables have it.
    /// </summary>
    public static IEnumerable<string> States => states.Keys.Union(connections.Keys);

    /// <summary>False when there is no such state.</summary>
    public static bool To(this GameServer server, string state)
    {
        // The connection is set before the other table is asked, because "open" needs both steps.
        // A name in this table alone returns true without touching the store, and an unknown one
        // changes nothing and returns false.
        if (connections.TryGetValue(state, out var connection)) server.Connection = connection;
        if (!states.TryGetValue(state, out var change)) return connections.ContainsKey(state);
        return server.With(store =>
        {
            // The service has one record, under id 0. Until a first one is saved, the change
            // starts from a new one.
            var service = store.Find<ServiceState>(0) ?? new();
            change(store, service);
            store.Save(service, 0);
            return true;
        });
    }

    /// <summary>
    /// Resets the service record and the restrictions of accounts. Settings, belongings, sign-in
    /// keys and the time of publication stay as other states have left them.
    /// </summary>
    private static void Open(Store store, ServiceState service)
    {
        service.Maintenance.Clear();
        service.Announcements.Clear();
        (service.HasEmergency, service.ReviewedVersion) = (false, null);
        // Takes back the "999.0.0" of "new-version" by requiring just the version that the service
        // has.
        service.RequiredAppVersion = service.AppVersion;
        (service.EndedAt, service.PaybackUntil) = (null, null);
        ChangePlayers(store, player => player.RestrictionType = 0);
    }

    /// <summary>
    /// Adds a window of three hours: with minutesFromNow 20 at 12:00 it lasts from 12:20 to 15:20.
    /// Earlier windows stay, so several kinds of maintenance can hold at once.
    /// </summary>
    private static void Stop(ServiceState service, MaintenanceType type, int minutesFromNow = 0)
    {
        var start = Clock.Now.AddMinutes(minutesFromNow);
        // Counting gives distinct ids, 1 and then 2, as long as windows are only added or all
        // cleared together, as here.
        service.Maintenance.Add(new()
        {
            maintenance_id = service.Maintenance.Count + 1,
            maintenance_type = (int)type,
            start_time = DateTimeHelper.ToStringFull(start),
            end_time = DateTimeHelper.ToStringFull(start.AddHours(3)),
        });
    }

    /// <summary>
    /// Loads, changes and saves one account after another. The change must leave the Id alone,
    /// because the account is saved under the one it has afterwards.
    /// </summary>
    private static void ChangePlayers(Store store, Action<Account> change)
    {
        foreach (var id in store.OwnersOf<Account>(0L))
        {
            var player = store.Find<Account>(id)!;
            change(player);
            store.Save(player, player.Id);
        }
    }
}
