/*
 * Runs the game client against a server of its own to check what surrounds a start: the reports
 * sent to the log service, the reports it refuses, and the reset that puts a player back to the
 * beginning. Each test makes a ClientAndServer, lets its World run the client's routines, and then
 * reads the outcome from the server's store through Server.With. Setting and UserContext are
 * static, so the address has to be set before the client reports anything.
 */
using System.Linq;
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using ONYR.Common;
using ONYR.Config;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Server.Reports;
using ONYR.Server.Storage;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests;

public sealed class StartupServiceTests
{
    [Fact]
    public void TheLogServiceHearsOfAStart_BeforeAndAfterTheSignIn()
    {
        using var game = new ClientAndServer();
        Setting.Set(OnyrSetting.GameServerSetting, game.Server.Address);
        game.SignIn();
        CommonManager.Instance.AdMeasureSetting();
        foreach (var moment in new[] { VelmogCommunicateType.AFTER_INITIAL, VelmogCommunicateType.AFTER_SIGNIN })
            game.World.Run(CommonManager.Instance.VelmogCommunication(moment));
        // Both reports are kept as one record under owner 0, with the installation as its id. The
        // record must carry the signed-in user and count one start, though two moments were
        // reported.
        var installation = AdMeasureDataSetting.InstallId;
        var report = game.Server.With(store => store.Find<StartReport>(0, installation));
        Assert.Equal((UserContext.UserId, 1), (report!.UserId, report.Starts));
    }

    /// <summary>
    /// An empty body, a JSON null, an object with fields left out, and a user id that is no number.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("""{ "userId": "1" }""")]
    [InlineData("""{ "userId": "one", "udId": "a", "adId": "" }""")]
    public async Task TheLogServiceTakesNothingElse(string report)
    {
        using var game = new ClientAndServer();
        using var client = new HttpClient();
        var answer = await client.PostAsync(game.Server.Address + "/log/api/", new StringContent(report));
        Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);
    }

    [Fact]
    public void DevelopersPutAPlayerBackToTheBeginning_WhereTheServerLetsThem()
    {
        using var game = new ClientAndServer(withBuiltContent: true);
        game.SignIn();
        var id = UserContext.UserId;
        game.Server.With(store =>
        {
            var status = store.Find<UserPlayerStatus>(id)!;
            status.name = "朝霧";
            store.Save(status, id);
            return 0;
        });
        var isDone = false;
        var reset = UserResetProcessor.Instance;
        // Without the setting the server refuses: this message is logged, the callback does not
        // run and the name stays.
        game.World.Expect("This server has no debug pages.");
        game.World.Run(reset.StartProcess(id, isOnlyOnce: true, () => isDone = true));
        Assert.False(isDone);
        Assert.Equal("朝霧", Name());

        game.Server.With(_ => { Setting.Set("ONYR_DEBUG_PAGES", "1"); return 0; });
        game.World.Run(reset.StartProcess(id, isOnlyOnce: true, () => isDone = true));
        Assert.True(isDone);
        Assert.NotEqual("朝霧", Name());
        // The reset clears the player's progress but not the identity, so the next sign-in must
        // give the same id.
        Assert.False(reset.Exists());
        game.SignIn();
        Assert.Equal(id, UserContext.UserId);

        // Reads the store anew at each call, so the checks see what the server holds and not a
        // copy kept by the client.
        string? Name() => game.Server.With(store => store.Find<UserPlayerStatus>(id)!.name);
    }
}
