/*
 * Puts the played server into one state after another and checks what a simple call, here mostly
 * GetJustBeforeMaintenance, then leads to: a notice, a scene, a web page or nothing. The web API
 * layer reports such states through static hooks in WebApiSettings, which the constructor connects
 * to CommonManager. CommonManager's application sequence matters as well, since new content is
 * announced only after the start and outside a raid.
 */
using System;
using Engine.Extensions;
using ONYR.Common;
using ONYR.Config;
using ONYR.Data.WebAPI.Maintenance;
using ONYR.Engine;
using ONYR.Server;
using ONYR.UI.Common;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Maintenance;
using ONYR.UI.Common.ServiceEnd;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests.Failures;

/// <summary>What players see in each state of the service, and where it leads.</summary>
public sealed class ServiceNoticeTests : IDisposable
{
    private readonly PlayedGame game = new();

    /// <summary>
    /// The hooks must be connected before the first call, as they are what turns a state reported
    /// by the server into a notice or a change of scene.
    /// </summary>
    public ServiceNoticeTests()
    {
        CommonManager.Instance.AppSequence = ApplicationSequence.AFTER_START_UP;
        WebApiSettings.OnReceivedServiceEnd = CommonManager.Instance.OnReceivedServiceEnd;
        WebApiSettings.OnGeneralForceUpdate = CommonManager.Instance.OnGeneralForceUpdate;
        WebApiSettings.OnGeneralResourceVersionCheckAndUpdate = CommonManager.Instance.OnGeneralResourceVersionCheckAndUpdate;
        WebApiSettings.OnGeneralInterruptAction = CommonManager.Instance.OnGeneralWebApiInterrupt;
    }

    public void Dispose() => game.Dispose();

    /// <summary>A state, what the call ends with, the notice, its button, and the scene to which that leads.</summary>
    [Theory]
    [InlineData("new-content", "リソースアップデートを行う", "データ更新", "更新する", "VersionChangeScene")]
    [InlineData("new-day", "日付変更対応が行われています", "日付が変わりました", "ホームへ", "MyroomScene")]
    [InlineData("restricted", "機能制限されています。", "アカウント停止中", "タイトルへ", "TitleScene")]
    [InlineData("maintenance", "メンテナンスが行われています", "舞台の手入れ中", "タイトルへ", "RepeatAppInitializeScene")]
    [InlineData("ended", "サービスが終了しました", null, null, "RepeatAppInitializeScene")]
    public void TheStateShowsItsNotice_AndLeadsOnWithInputFree(string state, string error, string? notice, string? button, string scene)
    {
        DateChangeManager.Instance.IsOpenDateChange = true;
        // Fails at once if the server does not know the state, instead of leaving the test to wait
        // for a notice that can't come.
        Assert.True(game.Server.To(state));
        // The callback must not run: a call that is interrupted by a state of the service ends
        // with an error and delivers no answer.
        var call = CommonUI.Instance.StartRoutine(
            MaintenanceApiClient.GetJustBeforeMaintenance(_ => Assert.Fail("The answer was delivered.")));
        game.World.Until(() => !call.IsRunning);
        // The error is marked as handled because the notice has already dealt with it, unlike a
        // failure that still needs an error dialog.
        Assert.IsAssignableFrom<IHandledFailure>(call.Error);
        Assert.Contains(error, call.Error!.Message);
        // The ended service has no notice in this test and leads to its scene without an answer.
        if (notice is not null)
        {
            game.See(notice);
            game.Answer(button!);
        }
        game.World.Until(() => game.Scenes.Contains(scene), scene);
        // Input is blocked on the way to the next scene, and a block left behind would make that
        // scene impossible to use.
        game.World.Until(() => !game.World.World.Scenes.FindObject("InputBlock").Exists(), "free input");
    }

    [Fact]
    public void NewContentDoesNotInterruptTheStart_WhichFetchesItAnyway()
    {
        // During the start the same state is no error: the call succeeds and no notice gets in its
        // way.
        CommonManager.Instance.AppSequence = ApplicationSequence.START_UP;
        game.Server.To("new-content");
        var call = MaintenanceApiClient.GetJustBeforeMaintenance();
        game.World.Run(call);
        Assert.True(call.Succeeded);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NewContentWaitsUntilTheRaidIsOver(bool isGivenUp)
    {
        // The raid is recognised by the loaded scene, so the scene is loaded first and given two
        // frames to take effect.
        game.World.World.Scenes.Load(NavigationHelper.ToSceneName(SceneType.BIG_BATTLE_SCENE));
        game.World.Frames(2);
        game.Server.To("new-content");
        var inRaid = MaintenanceApiClient.GetJustBeforeMaintenance();
        game.World.Run(inRaid);
        Assert.True(inRaid.Succeeded);

        // Who gives the raid up for the title gets the new content there, and needs no notice.
        if (isGivenUp)
        {
            // Plays the way back through the title: the sequence returns to the start, the session
            // key is renewed and a call is made that takes in the new content without a notice.
            CommonManager.Instance.AppSequence = ApplicationSequence.START_UP;
            game.World.Run(UserContext.UpdateCryptoKeyAsync());
            game.World.Run(MaintenanceApiClient.GetJustBeforeMaintenance());
            CommonManager.Instance.AppSequence = ApplicationSequence.AFTER_START_UP;
        }
        game.World.World.Scenes.Load(NavigationHelper.ToSceneName(SceneType.MYROOM_SCENE));
        game.World.Frames(2);
        var after = CommonUI.Instance.StartRoutine(MaintenanceApiClient.GetJustBeforeMaintenance());
        game.World.Until(() => !after.IsRunning);
        // After a raid that was given up the call succeeds, as the start has already taken in the
        // content. After one that was played to its end the call fails and the notice appears now.
        Assert.Equal(isGivenUp, after.Error is null);
        if (!isGivenUp) game.See("データ更新");
    }

    [Fact]
    public void AnOldVersionLeadsToTheStore_AndNowhereElse()
    {
        game.Server.To("new-version");
        CommonUI.Instance.StartRoutine(MaintenanceApiClient.GetJustBeforeMaintenance());
        // The store opens, yet the notice must still be there afterwards, so an outdated game
        // can't be played on.
        game.Tap("入れかたを見る");
        Assert.Equal(OnyrSetting.STORE_URL_EDITOR, Machine.Current.Opened);
        game.See("更新のお知らせ");
    }

    [Fact]
    public void TheEmergencyFileEndsTheStart_AndWithoutItTheGameStarts()
    {
        // Points the check at the test's own server, and has to come before the first check.
        Setting.Set("ONYR_STATUS_FILE_URL", game.Wire.Address + "/static/status/");
        // Without an emergency the callback must not run, and the routine simply ends.
        game.World.Run(MaintenanceFileManager.CheckMaintenanceFileAsync(() => Assert.Fail("There is no emergency.")));
        game.Server.To("emergency");
        var check = CommonUI.Instance.StartRoutine(
            MaintenanceFileManager.CheckMaintenanceFileAsync(CommonManager.Instance.CreateEmergencyMaintenanceWindow));
        game.See("緊急メンテナンス中");
        // The check ends while its window stays open, so the button is tapped after the routine is
        // over.
        game.World.Until(() => !check.IsRunning);
        game.Tap("公式サイト");
        Assert.Equal(OnyrSetting.OFFICIAL_SITE_URL, Machine.Current.Opened);
    }

    /// <summary>
    /// The rows mark the edges: capitals, dots and a plus sign are accepted, an ending of five
    /// letters is not. The trailing line break is there because $ in a .NET pattern also matches
    /// just before a final one.
    /// </summary>
    [Theory]
    [InlineData("a@b.co", true)]
    [InlineData("A.B+c@Example.ORG", true)]
    [InlineData("a@b.store", false)]
    [InlineData("a b@c.jp", false)]
    [InlineData("a@b.jp\n", false)]
    [InlineData("", false)]
    public void TheRefundFormTakesMailAddresses(string text, bool isValid) =>
        Assert.Equal(isValid, ServiceEndPaybackInputScreen.IsValidMailAddress(text));

    [Fact]
    public void DatesAreWrittenForPlayers()
    {
        // The weekday is worked out from the date, 29 June 2018 being a Friday, and the seconds
        // are dropped. Text that is no date gives null rather than an exception.
        Assert.Equal("2018年6月29日(金) 15時00分", ServiceEndWindow.FormatDateString("2018-06-29 15:00:00"));
        Assert.Null(ServiceEndWindow.FormatDateString("soon"));
    }
}
