/*
 * Finds the page for a web view request and fills in its placeholders. Find first turns the query
 * into a path, then gives the debug page to DebugPage, and puts the player's number and the
 * maintenance times into the others. The list of notices goes on to Notices, which gets the paths
 * and Read to look into each notice. The pages are resources of the assembly, listed once in a
 * static dictionary and read anew at each request.
 */
using System.IO;
using System.Security.Cryptography;
using System.Text;
using Plovak.Brova.Client.Security;
using static ONYR.UI.Scenes.Myroom.Notice.Const.NotificationConst;

namespace ONYR.Server.Pages;

/// <summary>The pages that the game shows in its web view. They are the files in this folder; a page's path is that of its file.</summary>
internal sealed class ServerPages(Store store)
{
    /// <summary>
    /// Cuts the five characters of ".html" and puts a slash in front: "help/terms.html" is served
    /// as "/help/terms".
    /// </summary>
    private static readonly Dictionary<string, string> files = typeof(ServerPages).Assembly.GetManifestResourceNames()
        .Where(name => name.EndsWith(".html")).ToDictionary(name => "/" + name[..^5]);

    /// <summary>None when there is no such page.</summary>
    public string? Find(string path, IReadOnlyDictionary<string, string> query, IReadOnlyDictionary<string, string> headers)
    {
        // A notice id counts when it has a page; with an unknown one the path stays, and the
        // reader gets the list.
        if (path == Notices.ListPath && query.GetValueOrDefault(NOTIFICATION_REQUEST_ANNOUNCE_ID) is { Length: > 0 } id
            && files.ContainsKey(Notices.PathOf(id))) path = Notices.PathOf(id);
        if (query.GetValueOrDefault(OnyrSetting.WEBVIEW_PARAMETER_NAME_HELP_ID) == $"{CoinShopController.TermsHelpId}")
            path = "/help/terms";
        if (!files.ContainsKey(path)) return null;
        if (path == OnyrSetting.WEB_VIEW_SERVER_DEBUG_MENU_URL) return Developers.AreServed ? DebugPage.Fill(Read(path), store) : null;
        var page = Read(path).Replace("{{player}}", PlayerOf(headers)).Replace("{{maintenance}}", DescribeMaintenance());
        if (path != Notices.ListPath) return page;
        var areDefects = query.GetValueOrDefault(NOTIFICATION_REQUEST_ANNOUNCE_TYPE) == "2";
        return new Notices(files.Keys, Read).Fill(page, areDefects);
    }

    private static string Read(string path)
    {
        using var reader = new StreamReader(typeof(ServerPages).Assembly.GetManifestResourceStream(files[path])!);
        return reader.ReadToEnd();
    }

    /// <summary>The caller's number, when the caller's own key has sealed it.</summary>
    private string PlayerOf(IReadOnlyDictionary<string, string> headers)
    {
        // A missing header becomes an empty text, which fails the parse. The number alone proves
        // nothing: the code must decrypt with that account's key to the same id, and whatever goes
        // wrong on the way gives the same answer as no account.
        var id = headers.GetValueOrDefault("CONTACT-USER-ID", "");
        if (!long.TryParse(id, out var number) || store.Find<Account>(number) is not { Key: { } key }) return "まだありません";
        try
        {
            var code = AesCrypto.Decrypt(headers.GetValueOrDefault("CONTACT-VECTOR", ""), key,
                Convert.FromBase64String(headers.GetValueOrDefault("CONTACT-CODE", "")));
            return Encoding.UTF8.GetString(code) == id ? id : "まだありません";
        }
        catch (Exception e) when (e is CryptographicException or FormatException or ArgumentException) { return "まだありません"; }
    }

    private string DescribeMaintenance()
    {
        // Hours are the total, not the hours of a day: 1 day, 2 hours and 30 minutes left reads as
        // 26 hours and 30 minutes.
        var service = store.Find<ServiceState>(0) ?? new();
        // Not the hour: the reader may be in another time zone.
        var times = Maintenance.InForce(service).Select(data => DateTime.Parse(data.end_time!) - Clock.Now)
            .Select(left => $"<li>あと{(int)left.TotalHours}時間{left.Minutes}分</li>");
        // With no maintenance in force the joined text is empty, and the page says that it is
        // over.
        return string.Concat(times) is { Length: > 0 } list ? $"<ul>{list}</ul>" : "<p>手入れは、もう終わっています。</p>";
    }
}
