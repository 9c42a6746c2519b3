using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public class WebPageTests
{
    [Theory]
    [InlineData("<h1>題</h1><p class='note'>一行目<br>二行目 &amp; 終わり</p>", "h1 題 | p.note 一行目\n二行目 & 終わり")]
    [InlineData("<ul><li><a href=\"/help/a\">読む</a></li><li>本文の<a href='b'>ここ</a></li></ul>", "a 読む >/help/a | li 本文の[url=b][24405f]ここ[-][/url]")]
    [InlineData("<script>bad()</script><!-- no --><img src='x/y.png'>素のままの文", "img  x/y.png | p 素のままの文")]
    [InlineData("閉じない<p>段落<h2>見出し", "p 閉じない | p 段落 | h2 見出し")]
    public void AllThatCanBeReadBecomesBlocks(string html, string expected) =>
        Assert.Equal(expected, string.Join(" | ", WebPage.Read(html).Blocks.Select(block =>
            block.Tag + (block.Class is null ? "" : "." + block.Class) + " " + block.Text + (block.Link is null ? "" : " >" + block.Link) + (block.Picture is null ? "" : " " + block.Picture))));

    [Fact]
    public void LinksToOtherPlacesLeaveTheGameAndMessagesStay()
    {
        using var world = new HeadlessWorld();
        var view = world.Make<WebView>();
        view.Load("", "http://server/menu/help");
        WebMessage? told = null;
        view.MessageReceived += (_, message) => told = message;
        Assert.True(view.Follow("page-message://gacha?id=3"));
        Assert.Equal(("gacha", "3"), (told!.Path, told.Arguments[0].Value));
        view.Follow("https://elsewhere/a");
        Assert.Equal("https://elsewhere/a", Machine.Current.Opened);
        view.Follow("file:///etc/passwd");
        Assert.Equal("https://elsewhere/a", Machine.Current.Opened);
    }
}
