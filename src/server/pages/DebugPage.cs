/*
 * Fills the two placeholders of the debug page with the service's versions and maintenance state,
 * and with a list of accounts.
 */
using System.Net;

namespace ONYR.Server.Pages;

/// <summary>Shows developers the state of the service and who has an account.</summary>
internal static class DebugPage
{
    private const int MostPlayers = 50;

    public static string Fill(string page, Store store)
    {
        var service = store.Find<ServiceState>(0) ?? new();
        string[] facts =
        [
            $"サーバー時刻：{Clock.Now:yyyy-MM-dd HH:mm:ss}", $"アプリ：{service.AppVersion}", $"アセット：{service.AssetListVersion}",
            $"サウンド：{service.CpkListVersion}", $"メンテナンス：{Maintenance.StatusOf(service)}",
        ];
        // Takes the last 50 in the order that OwnersOf gives. An account without a status yet is
        // shown by its id alone.
        var players = store.OwnersOf<Account>(0L).TakeLast(MostPlayers)
            .Select(id => store.Find<UserPlayerStatus>(id) is { } status ? $"{id}　ランク{status.rank}　{status.name}" : $"{id}");
        return page.Replace("{{service}}", Items(facts)).Replace("{{players}}", Items(players));
    }

    /// <summary>
    /// Player names end up in these lines, so each is encoded before it becomes HTML.
    /// </summary>
    private static string Items(IEnumerable<string> lines) =>
        string.Concat(lines.Select(line => $"<li>{WebUtility.HtmlEncode(line)}</li>"));
}
