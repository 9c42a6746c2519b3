/*
 * Checks how a page's text is read into blocks and how WebView loads pages, follows links and
 * keeps to its server. The loading tests start a small loopback server through Serve, which hands
 * out raw answers in order. They then call Load and let a HeadlessWorld run until LoadCompleted
 * has reported the end or the page has arrived. Handlers must be attached before Load, since the
 * tests learn of the outcome through them. The tests on reading need neither world nor server and
 * call WebPage.Read directly.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public class WebPageTests
{
    /// <summary>
    /// A block is written as tag, ".class", text, " &gt;" with its link and the picture, and parts
    /// that are null are left out. A picture without text therefore has two spaces after "img". A
    /// list item that is nothing but a link becomes a block with a Link, while a link amid other
    /// text stays in the text as marks.
    /// </summary>
    [Theory]
    [InlineData("<h1>題</h1><p class='note'>一行目<br>二行目 &amp; 終わり</p>", "h1 題 | p.note 一行目\n二行目 & 終わり")]
    [InlineData("<ul><li><a href=\"/help/a\">読む</a></li><li>本文の<a href='b'>ここ</a></li></ul>",
        "a 読む >/help/a | li 本文の[url=b][24405f]ここ[-][/url]")]
    [InlineData("<script>bad()</script><!-- no --><img src='x/y.png'>素のままの文", "img  x/y.png | p 素のままの文")]
    [InlineData("閉じない<p>段落<h2>見出し", "p 閉じない | p 段落 | h2 見出し")]
    public void AllThatCanBeReadBecomesBlocks(string html, string expected) =>
        Assert.Equal(expected, string.Join(" | ", WebPage.Read(html).Blocks.Select(block =>
            block.Tag + (block.Class is null ? "" : "." + block.Class) + " " + block.Text + (block.Link is null ? "" : " >" + block.Link)
                + (block.Picture is null ? "" : " " + block.Picture))));

    /// <summary>
    /// Follow chooses by scheme: page-message raises MessageReceived with the host as part of the
    /// path, and https goes to the machine.
    /// </summary>
    [Fact]
    public void LinksToOtherPlacesLeaveTheGameAndMessagesStay()
    {
        using var world = new HeadlessWorld();
        var view = world.Make<WebView>();
        view.Load("", "http://server/menu/help");
        WebMessage? told = null;
        view.MessageReceived += (_, message) => told = message;
        view.Follow("page-message://gacha?id=3");
        Assert.Equal(("gacha", "3"), (told!.Path, told.Arguments[0].Value));
        view.Follow("page-message://elsewhere/news/1?browser=true");
        Assert.Equal("elsewhere/news/1", told.Path);
        view.Follow("https://elsewhere/a");
        Assert.Equal("https://elsewhere/a", Machine.Current.Opened);
        // Opened still holds the address from before, which shows that a file address was not
        // handed on.
        view.Follow("file:///etc/passwd");
        Assert.Equal("https://elsewhere/a", Machine.Current.Opened);
    }

    /// <summary>Answers one request after the other, and keeps what was asked.</summary>
    private static string Serve(List<string> heard, params string[] answers)
    {
        // Port 0 lets the system pick a free port, which can be read only after Start. Listening
        // begins before the task runs, so a client that connects early waits in the queue and is
        // not refused.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Task.Run(async () =>
        {
            foreach (var answer in answers)
            {
                // Each answer has a connection of its own, closed at the end of the round. That
                // close also ends a body sent without a Content-Length.
                using var client = await listener.AcceptTcpClientAsync();
                var buffer = new byte[65536];
                // The request is noted before the answer is written, so a test that has seen the
                // answer can read it from the list.
                heard.Add(Encoding.ASCII.GetString(buffer, 0, await client.GetStream().ReadAsync(buffer)));
                // The added line completes the headers of an answer that stops after a header
                // line. Where the answer already holds a blank line, it lands in the body instead,
                // which is why some pages end in "<!--" to swallow it.
                await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {answer}Connection: close\r\n\r\n"));
            }
            listener.Stop();
        });
        return $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
    }

    /// <summary>The other place could be a device in the guest's home.</summary>
    [Fact]
    public void AnotherPlayersServerSendsNobodyElsewhere()
    {
        using var world = new HeadlessWorld();
        World.State<PinnedServer>().Pin(new("https://friend:5400"), new byte[32], "key");
        var view = world.Make<WebView>();
        // With a server pinned, the redirect is not followed, and its status becomes the reason
        // the load failed.
        view.Url = Serve([], "302 Found\r\nLocation: http://127.0.0.1:1/\r\nContent-Length: 0\r\n");
        string? problem = null;
        view.LoadCompleted += (_, _, reason) => problem = reason;
        view.Load();
        world.Until(() => problem is not null, "the end of the load");
        Assert.Equal("Status 302", problem);
    }

    /// <summary>
    /// The limit lies between the two lengths. A reason of null means success.
    /// </summary>
    [Theory]
    [InlineData(100_000, null)]
    [InlineData(200_000, "The page is too long.")]
    public void ALongPageIsShown_AndOneWithoutEndSaysWhyNot(int length, string? why)
    {
        using var world = new HeadlessWorld();
        var view = world.Make<WebView>();
        view.Url = Serve([], "200 OK\r\n\r\n" + new string('a', length));
        // The reason is null after a good load, so it can't show that the load is over; a flag of
        // its own does.
        var (isOver, problem) = (false, "");
        view.LoadCompleted += (_, _, reason) => (isOver, problem) = (true, reason);
        view.Load();
        world.Until(() => isOver, "the end of the load");
        Assert.Equal(why, problem);
    }

    [Fact]
    public void APageMayWantToComeAnew_AndStaysWhereThatFails()
    {
        using var world = new HeadlessWorld();
        var (view, loads) = (world.Make<WebView>(), 0);
        view.LoadBegun += (_, _) => loads++;
        // The page asks to be loaded again after one second. The second answer is a failure, and
        // the third page asks for nothing more.
        view.Url = Serve([], "200 OK\r\n\r\n<meta http-equiv='refresh' content='1'><p>first</p><!--",
            "500 Busy\r\nContent-Length: 0\r\n", "200 OK\r\n\r\n<p>last</p><!--");
        view.Load();
        view.Show(0);
        world.Until(() => view.Html.Contains("first"), "the page");
        // However soon it wants to, each try is a minute after the one before.
        world.Seconds(61);
        // The second load has failed with status 500 by now, and the view still has the page from
        // before.
        Assert.Contains("first", view.Html);
        world.Seconds(60);
        Assert.Contains("last", view.Html);
        // The last page has no refresh, so two more minutes bring no fourth load.
        world.Seconds(121);
        Assert.Equal(3, loads);
    }

    [Fact]
    public void WhoThePlayerIsStaysWithItsServer()
    {
        using var world = new HeadlessWorld();
        var (own, others) = (new List<string>(), new List<string>());
        var elsewhere = Serve(others, "200 OK\r\nContent-Length: 0\r\n");
        var view = world.Make<WebView>();
        view.Url = Serve(own, "302 Found\r\nLocation: /next\r\nSet-Cookie: visit=1; Path=/next\r\nContent-Length: 0\r\n",
            $"302 Found\r\nLocation: {elsewhere}\r\nContent-Length: 0\r\n");
        view.SetHeader(view.Url, "PLAYER", "7");
        // A value set for another address must not replace the 7 that the view's own server gets.
        view.SetHeader("http://127.0.0.1:1/", "PLAYER", "8");
        bool? isThere = null;
        view.LoadCompleted += (_, success, _) => isThere = success;
        view.Load();
        world.Until(() => isThere is not null, "the page");
        Assert.Equal((true, elsewhere), (isThere, view.Url));
        Assert.All(own, request => Assert.Contains("PLAYER: 7", request));
        Assert.StartsWith("GET /next", own[1]);
        Assert.Contains("Cookie: visit=1", own[1]);
        Assert.DoesNotContain("Cookie", Assert.Single(others));
        Assert.DoesNotContain("PLAYER", Assert.Single(others));
    }

    /// <summary>Each of these once took time with the square of its length: hours for a page like this.</summary>
    [Theory]
    [InlineData("<a a")]
    [InlineData("<!--")]
    [InlineData("<!doctype")]
    [InlineData("<form ")]
    [InlineData("<script>")]
    [InlineData("background")]
    [InlineData("[url")]
    [InlineData("<a href='")]
    [InlineData("a")]
    public Task ALongPageIsReadAtOnce(string part)
    {
        // The part is repeated 300,000 times, so "<!--" alone makes 1.2 million letters.
        var page = "<p>" + string.Concat(Enumerable.Repeat(part, 300_000));
        // Reading runs on another thread because WaitAsync can give up only while the test's own
        // thread is free.
        return Task.Run(() => WebPage.Read(page)).WaitAsync(TimeSpan.FromMinutes(5));
    }
}
