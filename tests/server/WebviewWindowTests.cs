/*
 * Opens the web view window for several targets and checks the page it loads and the one button
 * its footer shows. The requests go through game.Wire, which the test cuts before the last page to
 * bring about a failed load.
 */
using System.Linq;
using Engine.Extensions;
using ONYR.Data.Master.Base;
using ONYR.Engine;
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
        game.SignIn();
        // Set after the sign-in, so that from here on the window's pages depend on the wire.
        ServerContext.ApiServerUrl = game.Wire.Address;
        var window = BuiltIn.Load<SceneObject>("Window/WebviewWindow")!.Instantiate().GetComponent<WebviewWindow>()!;
        var page = window.GetComponentInChildren<WebView>()!;

        Open(Target.CONTACT);
        Assert.Contains($">{UserContext.UserId}<", page.Html);
        Assert.Equal("Close", Button());

        Open(Target.NOTIFICATION);
        Assert.Contains("user_id=" + UserContext.UserId, page.Url);
        Assert.Equal("Close", Button());

        game.Wire.Dispose();
        Open(Target.HELP);
        Assert.Equal("Retry", Button());

        void Open(Target target) => game.World.Run(window.LoadWindowAsync(new WebviewWindowParameter { displayTarget = target }));
        // Fails unless exactly one button of the footer is active, then gives its name.
        string Button() => Assert.Single(window.SceneObject.Find("Footer")!.Children, button => button.ActiveSelf).Name;
    }
}
