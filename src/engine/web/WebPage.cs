using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace ONYR.Engine;

/// <summary>A paragraph, heading, line, picture or link of a page. Its text carries a label's marks for links and emphasis.</summary>
public sealed record WebBlock(string Tag, string? Class, string Text, string? Link = null, string? Picture = null);

/// <summary>
/// What can be read on a web page, from top to bottom. Of its looks only the class names count, and the picture behind it;
/// scripts and forms are left out, and of tables only the words stay.
/// </summary>
public sealed partial class WebPage
{
    private const string Emphasis = "b3261e", LinkColour = "24405f", End = "[-]";

    private readonly List<WebBlock> blocks = [];
    private readonly StringBuilder text = new();
    private string tag = "p";
    private string? classOfBlock, classOfLink, link;

    private WebPage(string html)
    {
        Background = BackgroundPattern().Matches(html).Select(style => AddressPattern().Match(style.Value))
            .FirstOrDefault(address => address.Success)?.Groups[1].Value;
        foreach (Match token in TokenPattern().Matches(UnreadablePattern().Replace(html, "")))
        {
            var name = token.Groups["name"].Value.ToLowerInvariant();
            if (name.Length == 0) AddText(WebUtility.HtmlDecode(token.Value));
            else if (token.Value[1] == '/') Close(name);
            else Open(name, token.Value);
        }
        EndBlock();
    }

    public IReadOnlyList<WebBlock> Blocks => blocks;

    /// <summary>The name of the picture that lies behind everything.</summary>
    public string? Background { get; }

    /// <summary>Seconds after which it wants to come anew; 0 when it stays as it is.</summary>
    public int RenewSeconds { get; private set; }

    public static WebPage Read(string html) => new(html);

    private static bool IsBlock(string name) => name is "h1" or "h2" or "h3" or "p" or "li" or "ul" or "ol" or "div" or "section" or "body";

    private void Open(string name, string token)
    {
        if (name == "br") text.Append('\n');
        else if (name == "meta" && AttributeOf(token, "http-equiv") == "refresh")
            RenewSeconds = int.TryParse(AttributeOf(token, "content"), out var seconds) ? seconds : 0;
        else if (name is "b" or "strong" or "em") text.Append($"[{Emphasis}]");
        else if (name == "a")
        {
            (link, classOfLink) = (AttributeOf(token, "href"), AttributeOf(token, "class"));
            text.Append($"[url={link?.Replace("]", "%5D")}][{LinkColour}]");
        }
        else if (name is "img" or "hr")
        {
            var around = link;
            EndBlock();
            blocks.Add(new(name, AttributeOf(token, "class"), "", around, AttributeOf(token, "src")));
        }
        else if (IsBlock(name))
        {
            EndBlock();
            (tag, classOfBlock) = (name is "h1" or "h2" or "h3" or "li" ? name : "p", AttributeOf(token, "class"));
        }
    }

    private void Close(string name)
    {
        if (name is "b" or "strong" or "em") text.Append(End);
        else if (name == "a" && link is not null)
        {
            text.Append($"{End}[/url]");
            link = null;
        }
        else if (IsBlock(name)) EndBlock();
    }

    private void AddText(string found)
    {
        var words = SpacePattern().Replace(found, " ");
        text.Append(text.Length == 0 || text[^1] == '\n' ? words.TrimStart() : words);
    }

    /// <summary>A block that is nothing but a link becomes one that can be touched as a whole.</summary>
    private void EndBlock()
    {
        var words = text.ToString().Trim();
        if (WholeLinkPattern().Match(words) is { Success: true } whole)
            blocks.Add(new("a", classOfBlock ?? classOfLink, whole.Groups["text"].Value, whole.Groups["link"].Value));
        else if (MarkPattern().Replace(words, "").Trim().Length > 0) blocks.Add(new(tag, classOfBlock, words));
        text.Clear();
        (tag, classOfBlock, classOfLink, link) = ("p", null, null, null);
    }

    private static string? AttributeOf(string token, string name) =>
        AttributePattern().Matches(token)
            .FirstOrDefault(found => found.Groups["name"].Value.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } attribute
            ? WebUtility.HtmlDecode(attribute.Groups["value"].Value.Trim('"', '\'')) : null;

    // Whatever a server writes, these take time in proportion to the page's length: what has no end goes on to that of the page, so that
    // nothing is looked at twice.

    [GeneratedRegex(@"</?(?<name>[a-z][a-z0-9]*)[^>]*>?|[^<]+|<", RegexOptions.IgnoreCase)]
    private static partial Regex TokenPattern();

    [GeneratedRegex(@"<!--.*?(-->|\z)|<!doctype[^>]*>?|<(script|style|title|form)\b.*?(</\2\s*>|\z)",
        RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex UnreadablePattern();

    [GeneratedRegex(@"(?<![\w-])(?<name>[\w-]+)\s*=\s*(?<value>""[^""]*""|'[^']*'|[^\s>]+)")]
    private static partial Regex AttributePattern();

    [GeneratedRegex("background[^;}]*", RegexOptions.IgnoreCase)]
    private static partial Regex BackgroundPattern();

    [GeneratedRegex(@"url\(['""]?([^'"")]+)", RegexOptions.IgnoreCase)]
    private static partial Regex AddressPattern();

    [GeneratedRegex(@"\s+")]
    private static partial Regex SpacePattern();

    [GeneratedRegex($@"^\[url=(?<link>[^\]]+)\]\[{LinkColour}\](?<text>(?:(?!\[/url\]).)+)\[-\]\[/url\]$", RegexOptions.Singleline)]
    private static partial Regex WholeLinkPattern();

    [GeneratedRegex($@"\[/?url[^\]]*\]?|\[{LinkColour}\]|\[{Emphasis}\]|\[-\]")]
    private static partial Regex MarkPattern();
}
