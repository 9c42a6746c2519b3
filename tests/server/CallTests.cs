/*
 * Runs the client's calls against the real server over a wire that can lose, hold or alter what
 * passes, and checks what each side makes of it. A test creates its own ClientAndServer, signs in
 * where it needs an account, and then sets the trouble for the calls that follow. Outcomes are
 * read in three places: on the call itself, in game.Failures for those that reach the general
 * handling, and in the server's store. Client settings such as keys and ids are static, so a test
 * changes them in place.
 */
using System;
using System.Linq;
using ONYR.Data.WebAPI.DevicePush;
using ONYR.Data.WebAPI.Maintenance;
using ONYR.Server.Protocol;
using ONYR.Server.Storage;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Purchase.Billing;
using Plovak.Brova.Client.Runtime;
using Plovak.Brova.Client.Security;
using Xunit;

namespace ONYR.Tests;

public sealed class CallTests
{
    [Fact]
    public void ANewInstallationSignsUpOnce_AndCallsUnderItsOwnKey()
    {
        using var game = new ClientAndServer();
        game.World.Allow(Wire.FailedCall);
        Assert.False(UserContext.IsInstalledUser);
        // The first answer of the sign-up gets lost and the request has to be repeated. The single
        // device counted at the end shows that the repetition made no second one.
        game.Wire.Next(Trouble.LoseAnswer);
        game.SignIn();
        var id = UserContext.UserId;
        Assert.InRange(id, 100_000_000, 999_999_999);
        Assert.Equal(32, UserContext.CryptoKey.Length);
        game.World.Run(DevicePushApiClient.SetDeviceToken(new() { device_token = "token" }));
        Assert.Equal("token", game.Server.With(store => store.Find<Account>(id)!.DeviceToken));

        // The client starts afresh while the server keeps running. The id must be there before
        // signing in, so it comes from what the installation kept.
        game.StartClient();
        Assert.Equal(id, UserContext.UserId);
        game.SignIn();
        var call = MaintenanceApiClient.GetMaintenanceList();
        game.World.Run(call);
        Assert.Empty(call.Response.maintenance_list!);
        Assert.Equal(1, game.Server.With(store => store.All<Device>(id).Count));
    }

    /// <summary>The last trouble meets the third and last automatic retry.</summary>
    [Theory]
    [InlineData(true, 1, Trouble.None)]
    [InlineData(true, 2, Trouble.LoseRequest)]
    [InlineData(true, 4, Trouble.LoseAnswer, Trouble.LoseRequest, Trouble.HoldAnswer)]
    [InlineData(false, 4, Trouble.LoseRequest, Trouble.LoseRequest, Trouble.LoseRequest, Trouble.LoseRequest)]
    public void ACallHasOneOutcome_KnownAfterItsLastRetry(bool succeeds, int requests, params Trouble[] troubles)
    {
        using var game = new ClientAndServer(timeout: 1);
        game.World.Allow(Wire.FailedCall);
        game.SignIn();
        // Signing in used the wire as well. Its paths are dropped so that the count below holds
        // this call's requests alone.
        game.Wire.Paths.Clear();
        game.Wire.Next(troubles);
        var answers = 0;
        var call = MaintenanceApiClient.GetMaintenanceList(_ => answers++);
        game.World.Run(call);
        // With three troubles the fourth request gets through: four paths, one answer, no failure.
        // With four lost requests the first try and its three retries are used up: four paths, no
        // answer, one failure. Counting the answers also shows that a repeated request doesn't run
        // the callback twice.
        Assert.Equal((succeeds, succeeds ? 1 : 0, requests), (call.Succeeded, answers, game.Wire.Paths.Count));
        Assert.Equal(succeeds ? 0 : 1, game.Failures.Count);
    }

    [Fact]
    public void AnAnswerThatIsNotTheServersIsNeverTaken()
    {
        using var game = new ClientAndServer();
        game.SignIn();
        Run(answer => answer.Headers.Remove("X-APPLICATION-HEADER"));
        Assert.IsType<WebApiHeaderException>(Assert.Single(game.Failures));

        game.World.Expect("signature is wrong");
        Assert.Throws<InvalidOperationException>(() => Run(answer => answer.Headers["X-APPLICATION-HEADER"] += "A"));

        // Mostly its padding is wrong then, but by chance that may look right.
        game.World.Expect("");
        // One flipped bit in the last byte leaves the body's length and the header as they were,
        // so the contents alone give it away.
        Assert.Throws<InvalidOperationException>(() => Run(answer => answer.Body[^1] ^= 1));

        void Run(Action<Wire.Answer> tamper)
        {
            // The tampering is set before the call is made and stays until the next Run replaces
            // it.
            game.Wire.Tamper = tamper;
            var call = MaintenanceApiClient.GetMaintenanceList(_ => Assert.Fail("The answer was taken."));
            // Run may throw, as two of the three cases expect. The finally block checks even then
            // that the call didn't count as a success.
            try { game.World.Run(call); }
            finally { Assert.False(call.Succeeded); }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EachFormOfBodiesGetsThrough_AlsoSeveralAtOnce(bool isJson)
    {
        using var game = new ClientAndServer();
        // This is set before signing in, so the sign-up goes out in the same form as the ten calls
        // after it.
        WebApiSettings.IsApiJsonMode = isJson;
        game.SignIn();
        var calls = Enumerable.Range(0, 5).Select(i => DevicePushApiClient.SetDeviceToken(new() { device_token = "token" + i })).ToList();
        var lists = Enumerable.Range(0, 5).Select(_ => MaintenanceApiClient.GetMaintenanceList()).ToList();
        // World.Run takes one call to its end before it returns. Routines started on a component
        // run side by side, which is what this test is about.
        var host = game.World.Make<Host>();
        var running = calls.Concat(lists).Select(call => host.StartRoutine(call)).ToList();
        game.World.Until(() => !running.Exists(routine => routine.IsRunning), "all calls");
        Assert.All(calls.Concat(lists), call => Assert.True(call.Succeeded));
        var id = UserContext.UserId;
        // The order in which the five tokens arrive isn't fixed. Any of token0 to token4 may be
        // the last one stored, so just the start is compared.
        Assert.StartsWith("token", game.Server.With(store => store.Find<Account>(id)!.DeviceToken));
    }

    private sealed class Host : ONYR.Engine.Component;

    [Fact]
    public void ARequestThatTheServerCantTrustIsRefused()
    {
        using var game = new ClientAndServer();
        game.World.Allow("signature is wrong");
        game.SignIn();
        // The key changes after the sign-up, which therefore still succeeds. The next call carries
        // a token signed with a key that isn't the server's.
        WebApiSettings.JsonWebTokenEncodeKey = "none";
        var call = MaintenanceApiClient.GetMaintenanceList();
        game.World.Run(call);
        Assert.Equal((Refusal.Unauthorised, "The token's signature is wrong."),
            (((WebApiException)call.Error!).ErrorCode, ((WebApiException)call.Error!).ErrorMessage));
    }

    [Fact]
    public void AnExpiredTokenIsReplacedOnTheWay()
    {
        using var game = new ClientAndServer();
        game.SignIn();
        var id = UserContext.UserId;
        // The store's calls don't leave their failures to the general handling.
        foreach (var call in new ApiCall[] { MaintenanceApiClient.GetMaintenanceList(), LocalStoreApiClient.GetInventory([]) })
        {
            // The token is issued with the server's own key, so its signature is right and its age
            // is the one thing wrong with it.
            UserContext.OneTimeToken =
                game.Server.With(store => new OneTimeTokens(Secrets.Of(store).TokenKey).Issue(id, Engine.Clock.UtcNow.AddDays(-2)));
            game.Wire.Paths.Clear();
            game.World.Run(call);
            Assert.True(call.Succeeded);
            // The paths were cleared just before the call, so getting past the expired token may
            // cost exactly one request more than usual.
            Assert.Equal(2, game.Wire.Paths.Count);
        }
    }

    [Fact]
    public void NobodyCallsInAnotherPlayersName()
    {
        using var game = new ClientAndServer();
        game.World.Allow("not signed in", "no such player", "belongs to another installation");
        game.SignIn();
        // The victim is written straight into the store, so this client has never signed in as
        // that player.
        var victim = game.Server.With(store =>
        {
            var account = new Account { Id = 123456789, Key = new byte[32] };
            store.Save(account, account.Id);
            return account.Id;
        });
        // Each learns why: somebody else has the key, or there is no such account.
        foreach (var (name, code) in new[] { (victim + 1, Refusal.NoAccount), (victim, Refusal.SignedOut) })
        {
            // The client now claims the other id. 123456790 has no account at all, while 123456789
            // exists but isn't this installation's.
            UserContext.SaveNewUserId((int)name);
            var call = DevicePushApiClient.SetDeviceToken(new() { device_token = "mine" });
            game.World.Run(call);
            Assert.Equal(code, Assert.IsType<WebApiException>(call.Error).ErrorCode);
        }
        Assert.Null(game.Server.With(store => store.Find<Account>(victim)!.DeviceToken));
        // The client still claims the victim's id from the last round, so this asks for a new key
        // to somebody else's account. The refusal reaches the general handling, unlike the two
        // above, which stayed with their calls: Failures holds exactly one entry.
        game.World.Run(UserContext.UpdateCryptoKeyAsync());
        Assert.Equal(Refusal.HandedOver, Assert.IsType<WebApiException>(Assert.Single(game.Failures)).ErrorCode);
    }
}
