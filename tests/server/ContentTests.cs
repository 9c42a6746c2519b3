/*
 * Checks the server that a game starts beside itself, first with the built content and then with
 * files that it can't use. In the good case the client is set up and calls at once, and the
 * records of the new player and the announced download list are compared with what is there. In
 * the bad cases the data folder is spoilt before the start, and the game has to quit with a plain
 * message.
 */
using System.IO;
using System.Linq;
using ONYR.Config;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Testing;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Network.WebAPI.Client;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests;

public sealed class ContentTests
{
    /// <summary>The game doesn't wait for its server: the first call is made while that still starts.</summary>
    [Fact]
    public void AGameBringsItsOwnServer_WhichGivesANewPlayerWhatTheContentSays()
    {
        using var world = new HeadlessWorld();
        // The served content lies next to the shipped one, so this test needs the content to have
        // been built.
        var served = Path.Combine(Folders.Current.Shipped, "..", "served");
        using var server = ServerBesideGame.Start(Folders.Current.Data, served);
        WebApiSettings.Setup(OnyrSetting.GetGameServerURL(), OnyrSetting.COMMON_CRYPTO_KEY, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY, false,
            true, 0, 3, 20);
        world.Run(UserContext.CreateUserDataAsync());
        var id = UserContext.UserId;
        var (status, units, weapons, decks) = server.Server.With(store =>
            (store.Find<UserPlayerStatus>(id)!, store.All<UserUnitData>(id), store.All<UserWeaponData>(id), store.All<UserDeckData>(id)));
        Assert.True(status.money > 0 && status.soul > 0);
        Assert.NotEmpty(units);
        // A deck refers to its unit and weapon by the ids of the player's own records. A starting
        // deck that names a record he wasn't given would fail here.
        Assert.All(decks, deck => Assert.True(units.Exists(unit => unit.user_unit_id == deck.main_user_unit_id)
            && weapons.Exists(weapon => weapon.user_weapon_id == deck.main_user_weapon_id)));

        var list = AssetApiClient.Version(new() { AppVersion = DeviceInfo.BundleVersion }, null);
        world.Run(list);
        // The version in the answer is the end of a file name. The list must really lie in the
        // served folder, or the client would be sent after a file that isn't there.
        Assert.True(File.Exists(Path.Combine(served, "AssetBundle", DeviceInfo.PlatformTypePath,
            "downloadlist_standalone_" + list.Response.ListVersion)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGameWhoseServerCantUseItsFilesQuits_AndSaysWhyInASentence(bool isAnotherRunning)
    {
        using var world = HeadlessWorld.OnRealTime();
        // Holding the folder's lock has the effect of another server running on the same data.
        using var another = isAnotherRunning ? FolderLock.Take(Folders.Current.Data) : null;
        // A folder in the place of the database file can't be opened as one, whatever the rights
        // of the user who runs the test.
        if (!isAnotherRunning) Directory.CreateDirectory(Path.Combine(Folders.Current.Data, "server.db"));
        using var server = ServerBesideGame.Start(Folders.Current.Data);
        world.Expect("The local server can't start");
        world.Until(() => server.HasFailed && world.World.IsQuitting);
        // A stack on any message would mean that an exception was shown as it came, instead of the
        // sentence.
        Assert.DoesNotContain(world.Messages, message => message.Stack is not null);
    }
}
