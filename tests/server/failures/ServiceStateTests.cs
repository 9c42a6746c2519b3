/*
 * Puts the server into a state that concerns the whole service and checks that an ordinary API
 * call then ends in the matching exception. The constructor ties the static hooks of
 * WebApiSettings to CommonManager, which show the player the message. The test changes the state,
 * starts the call on CommonUI, waits for the words on the screen and then for the call's end.
 */
using System;
using System.Linq;
using Engine.Extensions;
using ONYR.Common;
using ONYR.Data.WebAPI;
using ONYR.Libraries.Exceptions;
using ONYR.Server.Storage;
using ONYR.UI.Common.Base;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;

namespace ONYR.Tests.Failures;

/// <summary>Answers that speak of the service as a whole: the player is told, and the call goes no further.</summary>
public sealed class ServiceStateTests : IDisposable
{
    private readonly PlayedGame game = new();

    /// <summary>
    /// The game field is set up before this body runs, so CommonManager is asked for only once
    /// there is a game.
    /// </summary>
    public ServiceStateTests()
    {
        var service = CommonManager.Instance;
        WebApiSettings.OnGeneralInterruptAction = service.OnGeneralWebApiInterrupt;
        WebApiSettings.OnGeneralForceUpdate = service.OnGeneralForceUpdate;
        WebApiSettings.OnGeneralResourceVersionCheckAndUpdate = service.OnGeneralResourceVersionCheckAndUpdate;
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("version", "更新のお知らせ", typeof(ForceUpdateException))]
    [InlineData("content", "データ", typeof(ResourceUpdateException))]
    [InlineData("maintenance", "舞台の手入れ中", typeof(MaintenanceException))]
    public void ThePlayerIsToldAndTheCallerHearsNothing(string what, string words, Type failure)
    {
        // Client and server first agree on "old". Only the content case moves the server to "new",
        // so the other cases do not fail over the content version.
        WebApiSettings.AssetBundleVersion = "old";
        game.Change(state =>
        {
            state.AssetListVersion = "old";
            if (what == "version") state.RequiredAppVersion = "99.0.0";
            if (what == "content") state.AssetListVersion = "new";
            // The years 2000 to 2999 span the present, whenever the test runs.
            if (what == "maintenance") state.Maintenance = [new() { maintenance_id = 1, maintenance_type = (int)MaintenanceType.NORMAL, start_time = "2000-01-01 00:00:00", end_time = "2999-01-01 00:00:00" }];
        });
        var isAnswered = false;
        // The callback would run only for a proper answer, so isAnswered must still be false when
        // the task has failed.
        var call = new Task(UserApiClient.GetOtherUserData(new() { user_id = 1 }, _ => isAnswered = true));
        CommonUI.Instance.StartRoutine(call);
        game.See(words);
        game.World.Until(() => call.IsDone);
        Assert.IsType(failure, call.Error!.Exceptions.Single());
        Assert.False(isAnswered);
    }
}
