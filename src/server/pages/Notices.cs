using System.Text.RegularExpressions;

namespace ONYR.Server.Pages;

/// <summary>
/// The list of notices, the newest first. Each is a page called by its number; the class of its mark says what kind it is.
/// </summary>
internal sealed partial class Notices(IEnumerable<string> paths, Func<string, string> read)
{
    public const string ListPath = OnyrSetting.WEB_VIEW_NOTIFICATION_URL;

    private const string DefectLink = $"""<p><a href="{ListPath}?announce_type=2">不具合のお知らせ</a></p>""",
        BackLink = $"""<a class="back" href="{ListPath}">お知らせへ戻る</a>""";

    public static string PathOf(string id) => "/announce/" + id;

    /// <summary>The list has two sides: what is new, and what is known to be broken.</summary>
    public string Fill(string list, bool areDefects)
    {
        var links = paths.Select(path => (Path: path, Number: NumberPattern().Match(path).Groups[1].Value))
            .Where(page => page.Number.Length > 0)
            .OrderByDescending(page => int.Parse(page.Number)).Select(page => Link(page.Path))
            .Where(link => link.Contains("notice_defect") == areDefects);
        return list.Replace("{{notices}}", string.Concat(links)).Replace("{{other_tab}}", areDefects ? BackLink : DefectLink);
    }

    private string Link(string path)
    {
        var page = read(path);
        var (kind, title) = (KindPattern().Match(page).Groups[1].Value, TitlePattern().Match(page).Groups[1].Value);
        return $"""<p class="notice_{kind}"><a href="{path}">{title}</a></p>""";
    }

    [GeneratedRegex(@"^/announce/(\d+)$")]
    private static partial Regex NumberPattern();

    [GeneratedRegex(@"<title>(.*?)</title>")]
    private static partial Regex TitlePattern();

    [GeneratedRegex("""<p class="(event|guide|update|tale|defect)">""")]
    private static partial Regex KindPattern();
}
