/*
 * Checks how failures are turned into dialogs and how an answer reaches the work that waits for
 * it. Some tests only ask CommonErrorManager for the parameters of an exception; others open real
 * windows on a played game, tap their buttons and watch the waiting routines end. The raid has its
 * own BigBattleErrorManager and BigBattleDisconnectProcessor, which are tested for sharing answers
 * with other open questions. The application sequence decides which kind of dialog is right, so
 * the constructor sets it to after the start and tests that need the start set it back.
 */
using System;
using System.Collections;
using System.Linq;
using Engine.Extensions;
using ONYR.Common;
using ONYR.Config;
using ONYR.Data.WebAPI;
using ONYR.Engine;
using ONYR.Libraries.CommonError;
using ONYR.Libraries.Exceptions;
using ONYR.Rooms;
using ONYR.Server;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Maintenance;
using ONYR.UI.Common.Window;
using ONYR.UI.Scenes.BigBattle;
using Plovak.Brova.Client.AssetBundle;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;
using static ONYR.Libraries.Exceptions.ErrorHandleType;

namespace ONYR.Tests.Failures;

/// <summary>Which dialog a failure gets, and what its buttons do.</summary>
public sealed class ErrorDialogTests : IDisposable
{
    private readonly PlayedGame game = new();

    public ErrorDialogTests() => CommonManager.Instance.AppSequence = ApplicationSequence.AFTER_START_UP;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Theory rows can hold only constants, so they name a failure and this builds it. A name
    /// without a case of its own, such as "other", becomes an InvalidOperationException, which
    /// stands for failures that no dialog is meant for.
    /// </summary>
    private static Exception Failure(string name) => name switch
    {
        "call" => new WebApiException("", "get_deck_list", "", 500),
        "handed over" => new WebApiException("", "signin", "", 9013),
        "header" => new WebApiHeaderException("", ""),
        "time-out" => new TimeoutException(),
        "package" => new AssetBundleException(AssetBundleErrorCode.LOAD_TIMEOUT, "", FATAL),
        "unknown package" => new AssetBundleException(AssetBundleErrorCode.UNKNOWN, ""),
        "room" => new RealtimeException(RealtimeNotice.JoinRoomFailed),
        "deck" => new GeneralException(StatusCode.INVALID_UNIT_DATA, COMMON, "編成が正しくありません"),
        _ => new InvalidOperationException(),
    };

    private static Routine Run(IEnumerator work) => CommonUI.Instance.StartRoutine(work);

    [Theory]
    [InlineData("call", 500, CONNECTION_RETRY_ONLY, CONNECTION)]
    [InlineData("handed over", 9013, INHERITANCE_USER_LOGIN_QUIT, INHERITANCE_USER_LOGIN_QUIT)]
    [InlineData("header", 9998, CONNECTION_RETRY_ONLY, COMMON)]
    [InlineData("time-out", -1003, CONNECTION_RETRY_ONLY, CONNECTION)]
    [InlineData("package", 1114, CONNECTION_RETRY_ONLY, CONNECTION)]
    [InlineData("unknown package", -1100, CONNECTION_RETRY_ONLY, CONNECTION)]
    [InlineData("room", -1404, CONNECTION_RETRY_ONLY, CONNECTION)]
    [InlineData("deck", -1600, COMMON, COMMON)]
    [InlineData("other", -1, null, null)]
    public void TheKindOfDialogDependsOnTheFailure_AndOnWhetherThereIsATitleYet(string name, int code, ErrorHandleType? duringStart,
        ErrorHandleType? afterStart)
    {
        // The same failure is looked up in both phases. A failed call, for example, offers nothing
        // but a retry during the start, when there is no title to go back to, and the fuller
        // CONNECTION dialog afterwards.
        foreach (var (moment, expected) in new[] { (ApplicationSequence.START_UP, duringStart),
            (ApplicationSequence.AFTER_START_UP, afterStart) })
        {
            CommonManager.Instance.AppSequence = moment;
            // A fresh exception is made for each phase, so nothing that the first lookup may leave
            // on it can affect the second.
            var found = CommonErrorManager.Instance.GetErrorParameter(Failure(name));
            // A null kind in the row means that no window opens. The status code is compared even
            // then, so "other" still has to give -1.
            Assert.Equal((code, expected),
                (found.errorWindowParameter.statusCode, found.IsOpenErrorWindow ? found.errorWindowParameter.handleType : null));
        }
    }

    [Theory]
    [InlineData(CommonErrorManager.SERVER_DISK_FULL, "空き容量")]
    [InlineData(CommonErrorManager.SIGNED_OUT, "別の端末で同じデータが使われた")]
    [InlineData(CommonErrorManager.NO_ACCOUNT, "データが\n見つかりません")]
    [InlineData(CommonErrorManager.TOO_OFTEN, "数分後に")]
    public void WhatTheServerKnowsBetterIsNotBlamedOnTheConnection(long code, string text)
    {
        // The exception and the action stay the same in each row and only the code differs, so the
        // text can come from nothing else.
        var failure = CommonErrorManager.Instance.GetErrorParameter(new WebApiException("", "set_user_name", "", code));
        Assert.Contains(text, failure.errorWindowParameter.contentText);
    }

    /// <summary>
    /// One window object serves both openings. The second gives no text and only the OK button, so
    /// whatever remained of the first would show up in the screen's full text.
    /// </summary>
    [Fact]
    public void NoOpeningShowsTheTextOrTheButtonsOfTheOneBefore()
    {
        var window = ErrorWindow.Instance!;
        window.Open(new ErrorWindowParameter
        {
            handleType = MANUAL,
            expectedInput = ErrorWindow.InputResult.RETRY | ErrorWindow.InputResult.QUIT,
            contentText = "前の話",
        }, null);
        game.See("前の話");
        game.Answer("やめる");
        // The window must have closed completely before it is opened again, or the second opening
        // would meet the first one on its way out.
        game.World.Until(() => window.State == WindowState.Inactive);
        window.Open(new ErrorWindowParameter { handleType = MANUAL, expectedInput = ErrorWindow.InputResult.OK }, null);
        game.See("OK");
        Assert.Equal("エラー / エラーが発生しました。 / OK", game.Screen);
    }

    /// <summary>
    /// The same failure is handed in four times. The first three dialogs are answered with a retry,
    /// which ends the routine; the fourth stays open and offers the site and the way out.
    /// </summary>
    [Fact]
    public void ASignInThatKeepsFailingLeadsToTheOfficialSite_OrOutOfTheGame()
    {
        game.World.Expect("[ActionName:signin");
        CommonManager.Instance.AppSequence = ApplicationSequence.START_UP;
        for (var tries = 0; tries <= 3; tries++)
        {
            var asking = Run(CommonErrorManager.Instance.OnTaskErrorNoLimitRetry(new WebApiException("", "signin", "", 500), true));
            // The fourth routine is still waiting for its answer here, so it must not be waited
            // for.
            if (tries == 3) break;
            game.Tap("リトライ");
            game.World.Until(() => !asking.IsRunning);
        }
        // Opening the site does not close the dialog: the button that ends the game is tapped on
        // the same one afterwards.
        game.Touch("Site");
        Assert.Equal(OnyrSetting.OFFICIAL_SITE_URL, Machine.Current.Opened);
        game.Tap("終了する");
        game.World.Until(() => game.World.World.IsQuitting);
    }

    [Fact]
    public void InARaidTheDialogWaitsForTheStage_AndSharesItsAnswerWithTheCommonManager()
    {
        game.World.Allow("[ActionName:get_deck_list", "timed out");
        var (isReady, retries) = (false, 0);
        // The stage is reported as not ready until the test flips the flag, and the five seconds
        // below show that the raid's dialog holds back for that long.
        BigBattleErrorManager.IsStageReady = () => isReady;
        var raid = Run(BigBattleErrorManager.Instance.ExecuteGeneralErrorProcessAsync(Failure("call"), Again));
        game.World.Seconds(5);
        Assert.Empty(game.Screen);
        isReady = true;
        game.See("通信エラー");
        // This failure goes through the other manager while the raid's dialog is already open. One
        // tap must then end both routines and run Again twice, once for each.
        var common = Run(CommonErrorManager.Instance.ExecuteGeneralErrorProcessAsync(Failure("time-out"), Again));
        game.Answer("リトライ");
        game.World.Until(() => !raid.IsRunning && !common.IsRunning);
        Assert.Equal(2, retries);

        IEnumerator Again()
        {
            retries++;
            yield break;
        }
    }

    /// <summary>A room that is gone can't be tried again, whatever is said to a failed call. The way to the title settles both.</summary>
    [Theory]
    [InlineData(CONNECTION, CONNECTION, "リトライ", 2, false)]
    [InlineData(CONNECTION, COMMON, "リトライ", 1, true)]
    [InlineData(CONNECTION_WITH_QUIT, CONNECTION, "やめる", 0, true)]
    [InlineData(CONNECTION, COMMON, "タイトルへ", 0, false)]
    [InlineData(COMMON, CONNECTION, "タイトルへ", 0, false)]
    public void AnAnswerBelongsToTheQuestionsThatItAnswers(ErrorHandleType first, ErrorHandleType second, string answer, int retries,
        bool isAskedAgain)
    {
        // Counts the retry callbacks over both questions. A retry runs the callback of each
        // question it settles, while quitting and going to the title run none, hence the zeros in
        // the rows.
        var heard = 0;
        var asked = new[] { first, second }.Select(kind => Run(BigBattleDisconnectProcessor.OpenErrorWindowAsync(
            ErrorCategoryType.NETWORK_ERROR, kind, 0, _ => heard++))).ToArray();
        // Only one tap is made. With CONNECTION and COMMON, a retry settles the first question and
        // leaves the second, so heard is 1 and the second is asked again; the title settles both
        // and heard stays 0.
        game.Tap(answer);
        game.World.Until(() => !asked[0].IsRunning);
        // Gives the second routine time to end or to open its own dialog, so that its state is not
        // read too early.
        game.World.Seconds(1);
        Assert.Equal((retries, isAskedAgain), (heard, asked[1].IsRunning));
        // The two kinds are told apart by what they show: COMMON has an error code, the connection
        // dialog a retry button.
        if (isAskedAgain) game.See(second == COMMON ? "エラーコード" : "リトライ");
    }

    /// <summary>What has to be dealt with first keeps the back key from all behind it, and is gone when the game starts over.</summary>
    [Fact]
    public void NothingGoesPastAnOpenNotice_ButANewStartClosesIt()
    {
        // The event is raised when the back key finds nothing to go back to. With a notice open
        // the key must be swallowed before that, so reaching this handler fails the test.
        NavigationHelper.Instance.OnHistoryNotExistsWhenPressBackKey += () => Assert.Fail("The key came through.");
        foreach (var notice in new BlockingWindow[] { ErrorWindow.Instance!, DateChangeWindow.Instance!, RestrictionWindow.Instance!,
            ForceUpdateWindow.Instance!, ResourceUpdateWindow.Instance! })
        {
            notice.Open();
            game.World.Until(() => notice.State == WindowState.Active, notice.SceneObject.Name);
            // The key must neither close the notice nor pass it. Only the reset that follows may
            // bring it to Inactive, and it has to do so before the next notice opens.
            NavigationHelper.Instance.OnBackKey();
            Assert.Equal(WindowState.Active, notice.State);
            CommonUI.ResetAllCommonUI(false);
            game.World.Until(() => notice.State == WindowState.Inactive, notice.SceneObject.Name);
        }
    }

    [Theory]
    [InlineData("open", null, true)]
    [InlineData("maintenance-soon", "Centre", true)]
    [InlineData("maintenance-soon", "Left", false)]
    public void ANearMaintenanceIsAnnouncedBeforeARaid(string state, string? button, bool goesOn)
    {
        game.Server.To(state);
        var hasGoneOn = false;
        // The raid is only a task that records that it ran. The controller gets it unstarted and
        // decides whether to let it go on.
        var raid = Task.Empty().ContinueWithTask(() =>
        {
            hasGoneOn = true;
            return null;
        });
        var entry = Run(game.World.Make<MaintenanceAnnounceController>().ConfirmMaintenanceAnnounceAsync(raid));
        // With the service open no button is given and the entry must end without a question. Near
        // maintenance, "Centre" goes on into the raid and "Left" stays out.
        if (button is not null)
        {
            game.See("メンテナンスの実施のお知らせ");
            game.Touch(button);
        }
        // The entry routine ends in both cases, so its end alone says nothing about the raid;
        // hasGoneOn does.
        game.World.Until(() => !entry.IsRunning);
        Assert.Equal(goesOn, hasGoneOn);
    }
}
