/*
 * Checks how the service's state reaches the client, and that the server runs as a program of its
 * own. Change edits the ServiceState in the server's store, and the next calls of the client show
 * the effect: hooks that run in order, or calls that are refused under maintenance. The last test
 * needs no client; it starts the server as a process and sends it one request.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using ONYR.Data.WebAPI.DevicePush;
using ONYR.Data.WebAPI.Maintenance;
using ONYR.Server;
using ONYR.Server.Storage;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;

namespace ONYR.Tests;

public sealed class ServiceTests
{
    [Fact]
    public void TheHooksHaveTheirSayInOrder_AndOneThatThrowsEndsTheCall()
    {
        using var game = new ClientAndServer();
        game.SignIn();
        // Each setting gives one hook a reason to run: the end lies a day back, the required
        // version is above the game's, the asset list has moved on to 2, and a gacha maintenance
        // spans the present.
        Change(game, state =>
        {
            state.EndedAt = Engine.Clock.Now.AddDays(-1);
            state.RequiredAppVersion = "9.0.0";
            (state.AssetListVersion, state.PublishedAt) = ("2", Engine.Clock.Now);
            state.Maintenance.Add(new()
            {
                maintenance_type = (int)MaintenanceType.GACHA,
                start_time = "2020-01-01 00:00:00",
                end_time = "2999-01-01 00:00:00",
            });
        });
        var told = new List<string>();
        WebApiSettings.OnReceivedServiceEnd = action => Tell("end of " + action);
        WebApiSettings.OnGeneralForceUpdate = headers => Tell("update " + headers["force-update-flag"]);
        WebApiSettings.OnGeneralResourceVersionCheckAndUpdate = (_, claims) =>
            Tell($"lists {claims["VersionStatus"]} {claims["AssetVer"]}");
        WebApiSettings.OnGeneralInterruptAction = record => Tell($"{(MaintenanceStatus)record.MaintenanceStatus} maintenance");
        WebApiSettings.OnGeneralCompletedAction = (_, deliver) =>
        {
            // The answer reaches the caller only through deliver, which is why "answer 1" is told
            // before "completed".
            deliver!();
            return Tell("completed");
        };
        game.World.Run(MaintenanceApiClient.GetMaintenanceList(answer => told.Add($"answer {answer.maintenance_list!.Length}")));
        Assert.Equal(["end of get_maintenance_list", "update 1", "lists 1 2", "PARTIAL maintenance", "answer 1", "completed"], told);
        Assert.True(WebApiSettings.IsServiceEnd);

        // The hook that throws runs before the completed hook, so deliver is never called and the
        // Assert.Fail in the callback must not be reached.
        game.World.Expect("stop here");
        WebApiSettings.OnGeneralInterruptAction = _ => throw new InvalidOperationException("stop here");
        var call = MaintenanceApiClient.GetMaintenanceList(_ => Assert.Fail("The answer was delivered."));
        Assert.Throws<InvalidOperationException>(() => game.World.Run(call));
        Assert.False(call.Succeeded);

        // As an iterator it adds the text only when the client runs what the hook returned. A hook
        // that is called but whose steps are not run leaves no trace in the list.
        IEnumerator Tell(string what)
        {
            told.Add(what);
            yield break;
        }
    }

    [Fact]
    public void AStoppedServiceDoesNothingButTellWhy()
    {
        using var game = new ClientAndServer();
        game.World.Allow("This is under maintenance.");
        game.SignIn();
        // Normal maintenance stops the service, unlike the gacha maintenance in the test above,
        // which leaves the call to go on.
        Change(game, state => state.Maintenance.Add(new()
        {
            maintenance_type = (int)MaintenanceType.NORMAL,
            start_time = "2020-01-01 00:00:00",
            end_time = "2999-01-01 00:00:00",
        }));
        var token = DevicePushApiClient.SetDeviceToken(new() { device_token = "token" });
        game.World.Run(token);
        Assert.False(token.Succeeded);
        // The list of maintenance must still be answered, or the client could not tell the player
        // why all else fails.
        var list = MaintenanceApiClient.GetMaintenanceList();
        game.World.Run(list);
        Assert.Equal((int)MaintenanceType.NORMAL, list.Response.maintenance_list!.Single().maintenance_type);
    }

    [Fact]
    public async Task TheServerRunsAlone_AndTellsItsAddressWhenItIsReady()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-test-").FullName;
        // Port 0 lets the system choose a free port, so runs side by side don't collide. The
        // address is then known only from what the server prints.
        var program = new ProcessStartInfo("dotnet",
            [typeof(GameServer).Assembly.Location, "--port", "0", "--data", folder])
        { RedirectStandardOutput = true };
        using var server = Process.Start(program)!;
        try
        {
            using var client = new HttpClient();
            // Reading the first line waits until the server has printed its address, so no delay
            // or retry is needed before the request.
            using var answer = await client.GetAsync(await server.StandardOutput.ReadLineAsync() + "/static/status/emergency_maintenance");
            // Any HTTP answer proves that the server is up; 404 is the right one in a new data
            // folder, where no emergency has been declared.
            Assert.Equal(HttpStatusCode.NotFound, answer.StatusCode);
        }
        finally
        {
            // The folder is deleted only after the process has ended, as it may hold files open
            // until then.
            server.Kill();
            await server.WaitForExitAsync();
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// Finds the state under id 0, or starts a new one if none is saved, and saves it again after
    /// the change. Without that save the change might not reach the store.
    /// </summary>
    private static void Change(ClientAndServer game, Action<ServiceState> change) => game.Server.With(store =>
    {
        var state = store.Find<ServiceState>(0) ?? new();
        change(state);
        store.Save(state, 0);
        return state;
    });
}
