/*
 * Checks which restore page the client opens before and after sign-in, how that page leads to
 * others, and that the panel closes. Opened clears the recorded requests, shows the page and
 * returns the path asked for first, so each check sees its own request.
 */
using Plovak.Brova.Client.Restore;
using Xunit;

namespace ONYR.Tests;

public sealed class RestoreTests
{
    private const string DeviceFacts = "X-Application-Restore-Info";

    [Fact]
    public void ThePageDependsOnTheAccount_AndMayLeadToOthersOfItsServer()
    {
        using var game = new ClientAndServer();
        var manager = game.World.Make<RestoreManager>();
        Assert.Equal("/webview/restore/restore_account_select", Opened(() => manager.ShowRestoreWebView(game.Wire.Address)));
        Assert.Contains(DeviceFacts, game.Wire.Headers);
        Assert.NotNull(game.World.World.Scenes.FindObject("LinkagePanel"));
        game.SignIn();
        Assert.Equal("/webview/restore/contract", Opened(() => manager.ShowRestoreWebView(game.Wire.Address)));
        Assert.DoesNotContain(DeviceFacts, game.Wire.Headers);

        var view = Assert.Single(game.World.World.Scenes.Find<ONYR.Engine.WebView>());
        game.World.Until(() => view.IsShown && view.Html.Contains("データの控え"), "the page");
        // The url parameter becomes the path on the server and the others stay as the query in
        // their order: a=1, url=next/page, b=2 gives /next/page?a=1&b=2.
        view.Follow("page-message://redirect?a=1&url=next/page&b=2");
        Assert.EndsWith("/next/page?a=1&b=2", view.Url);
        // Without a url there is nowhere to go, so the view must stay where it was.
        view.Follow("page-message://redirect?a=1");
        Assert.EndsWith("/next/page?a=1&b=2", view.Url);

        var panel = game.World.World.Scenes.FindObject("LinkagePanel")!;
        panel.Find("Close")!.GetComponent<ONYR.Engine.Button>()!.OnClick();
        Assert.False(panel.ActiveSelf);

        string Opened(System.Action open)
        {
            game.Wire.Paths.Clear();
            open();
            game.World.Until(() => !game.Wire.Paths.IsEmpty, "the request for a page");
            return game.Wire.Paths.ToArray()[0];
        }
    }
}
