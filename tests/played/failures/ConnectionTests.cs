/*
 * Loses web requests on purpose and checks how the shared error dialog repeats or gives up the
 * calls behind them. A test queues lost requests on the game's wire, starts calls as routines on
 * CommonUI, answers the dialog by its button text and then looks at the calls and at
 * CommonErrorManager's retry count. The queue has to be filled before the calls start, and its
 * length decides how many dialogs come up, since one round of a call uses up four entries.
 */
using System;
using System.Collections;
using System.Linq;
using Engine.Extensions;
using ONYR.Common;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.Maintenance;
using ONYR.Data.WebAPI.ServiceEnd;
using ONYR.Engine;
using ONYR.Libraries.CommonError;
using ONYR.UI.Common.Base;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;

namespace ONYR.Tests.Failures;

/// <summary>What a player sees and can do when the server is out of reach.</summary>
public sealed class ConnectionTests : IDisposable
{
    private readonly PlayedGame game = new();

    /// <summary>
    /// The dialog and its buttons depend on this sequence, so it is set before a test makes its
    /// first call.
    /// </summary>
    public ConnectionTests() => CommonManager.Instance.AppSequence = ApplicationSequence.AFTER_START_UP;

    public void Dispose() => game.Dispose();

    private static Trouble[] Lost(int exchanges) => [.. Enumerable.Repeat(Trouble.LoseRequest, exchanges)];

    /// <summary>Each call tries four times by itself before the player is asked.</summary>
    private const int Tries = 4;

    [Fact]
    public void ACallThatFailsIsRepeated_OnceThePlayerWantsIt()
    {
        game.World.Allow(Wire.FailedCall, "[ActionName:");
        // Exactly one round is lost: the four automatic tries fail, the dialog opens, and the
        // first request after the tap gets through.
        game.Wire.Next(Lost(Tries));
        var call = MaintenanceApiClient.GetMaintenanceList();
        var routine = CommonUI.Instance.StartRoutine(call);
        game.See("通信エラー");
        game.Tap("リトライ");
        game.World.Until(() => !routine.IsRunning);
        Assert.True(call.Succeeded);
        Assert.Equal(0, CommonErrorManager.Instance.RetryCount);
        game.SeeNo("通信エラー");
    }

    [Fact]
    public void CallsThatFailTogetherShareOneDialog()
    {
        game.World.Allow(Wire.FailedCall, "[ActionName:");
        var before = game.Wire.Paths.Count;
        // Both calls draw on the same queue, so two rounds of four make eight losses. With fewer,
        // one call could succeed without asking.
        game.Wire.Next(Lost(2 * Tries));
        ApiCall[] calls = [MaintenanceApiClient.GetMaintenanceList(), ServiceEndApiClient.GetServiceEndData()];
        var routines = Array.ConvertAll(calls, call => CommonUI.Instance.StartRoutine(call));
        // Both calls must have failed, and all eight losses be used up, before the tap. Otherwise
        // the retry itself could run into a leftover loss and open a second dialog.
        game.World.Until(() => calls.All(call => call.Error is not null) && game.Wire.Paths.Count >= before + 2 * Tries);
        game.Tap("リトライ");
        game.World.Until(() => !routines.Any(routine => routine.IsRunning));
        Assert.All(calls, call => Assert.True(call.Succeeded));
        Assert.Empty(game.Screen);
    }

    /// <summary>
    /// The 16 losses cover the first round and three retried ones. The fourth dialog shows 9999 and
    /// offers the title instead of another retry.
    /// </summary>
    [Fact]
    public void AfterThreeRetriesInARowOnlyTheTitleIsLeft_AndTheWorkEndsWithoutAWord()
    {
        game.World.Allow(Wire.FailedCall, "[ActionName:");
        game.Wire.Next(Lost(4 * Tries));
        var (hasEnded, hasGoneOn) = (false, false);
        CommonUI.Instance.StartRoutine(Work());
        for (var i = 0; i < 3; i++) game.Answer("リトライ");
        game.See("9999");
        game.Tap("タイトルへ");
        game.World.Until(() => game.Scenes.Contains("RepeatAppInitializeScene"));
        // The finally block shows that the waiting routine is disposed of rather than left
        // hanging, while hasGoneOn staying false shows that it was not resumed after the yield.
        game.World.Until(() => hasEnded);
        Assert.False(hasGoneOn);
        Assert.Equal(ApplicationSequence.START_UP, CommonManager.Instance.AppSequence);
        Assert.Equal(0, CommonErrorManager.Instance.RetryCount);

        IEnumerator Work()
        {
            try
            {
                yield return MaintenanceApiClient.GetMaintenanceList();
                hasGoneOn = true;
            }
            finally { hasEnded = true; }
        }
    }
}
