/*
 * Checks how a custom link is split into scheme, host, path and query, and that it counts as a
 * startup only once. The first test puts the link into the preferences and calls Load by hand. The
 * second leaves links in a folder through LinkBox and lets the running manager find them as time
 * passes.
 */
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class LaunchTests
{
    /// <summary>
    /// A repeated key keeps its first value, 1%20+ stays undecoded, and 1:2 is cut at the colon to
    /// 1. Text without :// counts wholly as the scheme.
    /// </summary>
    [Theory]
    [InlineData("plovakonyrapp://onyr?roomId=123&x=1", "plovakonyrapp", "onyr", "", "123")]
    [InlineData("plovakonyrapp://onyr/room/7?roomId=1%20+", "plovakonyrapp", "onyr", "/room/7", "1%20+")]
    [InlineData("a://b?roomId=1:2", "a", "b", "", "1")]
    [InlineData("a://b?roomId=1&roomId=2&&=&c", "a", "b", "", "1")]
    [InlineData("a://b?", "a", "b", "", "")]
    [InlineData("nonsense", "nonsense", "", "", "")]
    [InlineData("", "", "", "", "")]
    public void ALinkIsTakenOnce(string url, string scheme, string host, string path, string roomId)
    {
        using var world = new HeadlessWorld();
        world.Make<CustomUrlSchemeManager>();
        if (url.Length > 0) PreferenceStore.Current.Set(CustomUrlSchemeConst.CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY, url);
        CustomUrlSchemeManager.Load();
        Assert.Equal((url, scheme, host, path, roomId), (CustomUrlSchemeManager.GetUrl(), CustomUrlSchemeManager.GetScheme(),
            CustomUrlSchemeManager.GetHost(), CustomUrlSchemeManager.GetPath(), CustomUrlSchemeManager.GetQuery("roomId")));
        Assert.Equal(url.Length > 0, CustomUrlSchemeManager.IsSchemeStartup());
        // The second Load finds no new link, so the startup flag falls.
        CustomUrlSchemeManager.Load();
        Assert.False(CustomUrlSchemeManager.IsSchemeStartup());
    }

    [Fact]
    public void ALinkThatIsOpenedMeanwhileIsTakenOnce()
    {
        using var world = new HeadlessWorld();
        world.Make<CustomUrlSchemeManager>();
        var folder = Folders.Current.Data;
        LinkBox.Leave(folder, "plovakonyrapp://onyr?roomId=1");
        // The link left before Open isn't picked up afterwards, while the one left after it is.
        LinkBox.Open(folder);
        world.Seconds(2);
        Assert.False(CustomUrlSchemeManager.IsSchemeStartup());
        LinkBox.Leave(folder, "plovakonyrapp://onyr?roomId=2");
        world.Seconds(2);
        Assert.Equal("2", CustomUrlSchemeManager.GetQuery("roomId"));
        // Asking by hand doesn't bring back a link that the manager has already taken.
        CustomUrlSchemeManager.Load();
        world.Seconds(2);
        Assert.False(CustomUrlSchemeManager.IsSchemeStartup());
    }
}
