/*
 * Loads web pages from a test server, once through the window that frames them and once through
 * the platform's client alone. Both tests point ApiServerUrl at the wire before the first page is
 * loaded. The first is one long sequence on a single window: targets, a pause, a reported failure,
 * a slow line and a dead one, with the footer's button telling how each load ended. The second
 * gathers the client's events in one string, whose order it checks, and then looks at closing and
 * release.
 */
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.Web;
using ONYR.UI.Common.Window;
using Plovak.Brova.Client.Runtime;
using Xunit;
using Target = ONYR.Config.OnyrSetting.WebViewDisplayTarget;

namespace ONYR.Tests;

public sealed class WebviewWindowTests
{
    [Fact]
    public void PagesComeWithTheirButtonAndACutWireWithAnotherTry()
    {
        using var game = new ClientAndServer();
        game.World.Allow(Libraries.AssetBundles.AssetBundleManager.NOT_SETUP_ERROR_MESSAGE);
        game.SignIn();
        ServerContext.ApiServerUrl = game.Wire.Address;
        BuiltIn.Load<SceneObject>("System/CommonUI")!.Instantiate();
        var window = BuiltIn.Load<SceneObject>("Window/WebviewWindow")!.Instantiate().GetComponent<WebviewWindow>()!;

        Open(Target.CONTACT);
        var page = window.GetComponentInChildren<WebView>()!;
        Assert.Contains($">{UserContext.UserId}<", page.Html);
        Assert.Equal("Close", Button());

        // The help leads there too.
        Open(Target.HELP);
        page.Follow("/contact/top");
        game.World.Until(() => page.Html.Contains($">{UserContext.UserId}<"), "the player's number");

        Open(Target.NOTIFICATION);
        Assert.Contains("user_id=" + UserContext.UserId, page.Url);
        // This page gets the player's number in its address, and no header may be left for it.
        Assert.Empty(PlatformWebViewClient.Instance.HeaderList);
        Assert.Equal("Close", Button());

        // It is away while the game is, and comes back when the screen has had time to settle.
        World.Current.Pause(true);
        Assert.False(page.IsShown);
        World.Current.Pause(false);
        // The two waits enclose the delay: still hidden after 0.3 seconds, shown by 0.6.
        game.World.Seconds(0.3f);
        Assert.False(page.IsShown);
        game.World.Seconds(0.3f);
        Assert.True(page.IsShown);

        // The page tells of a failure, and is careless about its link.
        page.Follow("page-message://message?status_code=500&status_code=500");
        Assert.Equal("Retry", Button());

        // On a slow line the second try waits longer than the first, and a further click meanwhile is none.
        game.Wire.Next(Trouble.HoldAnswer, Trouble.HoldAnswer);
        // This load uses up the first held answer and the second try the other, so the third try
        // gets through.
        Open(Target.HELP);
        Assert.Equal("Retry", Button());
        var tries = game.Wire.Paths.Count;
        // This click begins the second try. The one 1.5 seconds later finds it still waiting and
        // adds no path; the one a second after that finds it given up and adds the next.
        Retry(after: 0);
        Retry(after: 1.5f);
        Assert.Equal(tries + 1, game.Wire.Paths.Count);
        Retry(after: 1);
        Assert.Equal((tries + 2, "Close"), (game.Wire.Paths.Count, Button()));

        game.Wire.Dispose();
        Open(Target.HELP);
        Assert.Equal("Retry", Button());

        void Open(Target target) => game.World.Run(window.LoadWindowAsync(new WebviewWindowParameter { displayTarget = target }));
        void Retry(float after)
        {
            game.World.Seconds(after);
            window.OnClickRetryButton();
            game.World.Frames(10);
        }
        // Fails unless exactly one button is active, so "Close" and "Retry" can never show
        // together unnoticed.
        string Button() => Assert.Single(window.SceneObject.Find("Footer")!.Children, button => button.ActiveSelf).Name;
    }

    [Fact]
    public void TheClientTellsOfItsPages_AndIsANewOneAfterItsRelease()
    {
        using var game = new ClientAndServer();
        game.World.Allow(Libraries.AssetBundles.AssetBundleManager.NOT_SETUP_ERROR_MESSAGE);
        ServerContext.ApiServerUrl = game.Wire.Address;
        var client = PlatformWebViewClient.Instance;
        var header = new WebViewHeader("A", "1");
        client.SetHeader(header, header, new("A", "1"));
        // One instance counts once however often it is set, but another with the same name and
        // value counts as well: two in all.
        client.SetHeader(header);
        Assert.Equal(2, client.HeaderList.Count);

        var heard = "";
        client.OnLoadBegin += (_, _) => heard += "begin ";
        client.OnLoadComplete += (_, isThere, _) => heard += isThere + " ";
        game.World.Frames();
        foreach (var path in new[] { "/contact/top", "/static/nothing" }) game.World.Run(client.LoadUrl(game.Wire.Address + path));
        Assert.Equal("begin True begin False ", heard);

        // While the page is on show it hears keys, and the back key closes it where that is wanted.
        client.OnReceivedKeyCode += (_, code) => heard += code + " ";
        client.OnWebViewShouldClose += _ =>
        {
            heard += "close";
            return true;
        };
        client.BackButtonEnable(true);
        // The page isn't on show yet, so this key must go unheard; otherwise a 27 would stand
        // before the 97.
        Press(Key.Escape);
        client.Show();
        Press(Key.A);
        Press(Key.Escape);
        Assert.EndsWith("False 97 27 close", heard);
        Assert.False(client.Exists());

        client = PlatformWebViewClient.Instance;
        // A released client can still be asked for its insets, but Instance no longer hands it
        // out.
        client.Release();
        Assert.Equal(default(Border), client.EdgeInsets);
        Assert.NotSame(client, PlatformWebViewClient.Instance);
        Assert.Empty(PlatformWebViewClient.Instance.HeaderList);

        void Press(Key key)
        {
            game.World.World.Get<InputState>().KeyDown(key);
            game.World.Frames(2);
        }
    }
}
