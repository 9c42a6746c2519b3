/*
 * Drives the developers' program through its settings and debug pages by tapping visible texts,
 * then checks static game state, the server's answers or the sound system. DeveloperGame.Start
 * sets up game and server, and Boot goes on to the title, which most of the checks need first. The
 * last test instead compares the table of canned answers with the server's controllers by
 * reflection.
 */
using System.Reflection;
using System.Text.Json;
using ONYR.Server.Protocol;
using ONYR.Tests.Home;
using ONYR.Tools;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;
using Xunit;

namespace ONYR.Tests;

/// <summary>What the debug pages do to the running game and its server, where a picture can't show it.</summary>
public sealed class DeveloperProgramTests
{
    [Fact]
    public void TheSettingsResetThePlayerOrForgetHim()
    {
        var first = DeveloperGame.Start();
        first.Boot();
        var player = UserContext.UserId;
        Assert.True(IsInTutorial(first));

        // Each start takes over the folder that the game before it left, so the player's identity
        // carries on from one to the next until it is deleted.
        var second = DeveloperGame.Start(folder: first.Leave());
        second.Tap("キャッシュクリア", "はい", "ユーザーリセット", "はい");
        // The confirmation has to be gone before Boot taps the start button.
        second.Do("until no text 本当に");
        second.Boot();
        // A reset keeps the id but ends the tutorial state, whereas the deletion further down
        // leads to a new id.
        Assert.Equal((player, false), (UserContext.UserId, IsInTutorial(second)));

        using var third = DeveloperGame.Start(folder: second.Leave());
        third.Tap("詳細設定", "API暗号化 : True", "ユーザー情報削除", "はい");
        third.Boot();
        Assert.NotEqual(player, UserContext.UserId);
        Assert.False(WebApiSettings.IsApiCryptMode);

        static bool IsInTutorial(HomeGame game)
        {
            // Asks the server for the list again, since the row read below depends on what
            // UserData holds.
            game.World.Run(TutorialApiClient.GetTutorialList(answer => UserData.TutorialList = [.. answer.tutorial_list!]));
            return InitialTutorial.Row!.tutorial_play_flag;
        }
    }

    [Fact]
    public void PagesReportACrashAndMakeTheNamedCallFail()
    {
        using var game = DeveloperGame.Start();
        game.Boot();
        game.World.Expect("クラッシュ: クラッシュ理由\nreport_crashlog");
        DebugMenu.Instance.Open();
        // The button's label carries its state, so it is found by "[ False ]", and the tap turns
        // the forced error on. Field1 then takes the error code and Field2 the names of the calls
        // that shall fail.
        game.Tap("機能", "クラッシュログ", "クラッシュログ送信+CustomStackTrace", "1. 機能", "API通信", "強制サーバーエラー [ False ]", "Field1");
        game.Do("key Backspace");
        game.Do("type 777");
        game.Tap("Field2");
        game.Do("type get_user_data, get_tutorial_list");
        game.Tap("閉じる");

        // This call isn't among the names in Field2 and must still succeed, which shows that the
        // error strikes by name.
        var spared = OtherApiClient.GetConstData(_ => { });
        game.World.Run(spared);
        Assert.True(spared.Succeeded);
        game.World.Allow("get_tutorial_list", "777");
        // Started as a routine so that the test can go on and wait for the code to appear on the
        // screen. An answer would fail the test.
        CommonUI.Instance.StartRoutine(TutorialApiClient.GetTutorialList(_ => Assert.Fail("The call was answered.")));
        game.Do("until text 777");
    }

    [Fact]
    public void TheMenuOpensAndClosesOverAFightThatStandsStill()
    {
        using var game = DeveloperGame.Start();
        game.Boot();
        game.World.Allow("Sound");
        CommonUI.Instance.StartRoutine(RaidRehearsal.Enter(Raids.RaidGame.Training));
        game.World.Until(() => RaidRehearsal.IsFighting, "the fight", seconds: 60);
        NavigationHelper.GoToWindow<BigBattleMenuTopWindow>(new WindowParameter());
        game.Do("until text 合戦に戻る");
        game.World.Seconds(1);
        // The battle menu holds the clock at 0. Opening and closing the debug menu on top must
        // leave the way back usable, and the clock has to return to 1 after it.
        Assert.Equal(0, Clock.Scale);
        DebugMenu.Instance.Open();
        game.Do("tap text 閉じる");
        game.Do("tap text 合戦に戻る");
        game.World.Until(() => Clock.Scale == 1, "the fight to go on", seconds: 5);
    }

    /// <summary>Else it would go on playing what was there before.</summary>
    [Fact]
    public void TheSoundRoomForgetsTheOldCuesWhenItLoadsAnew()
    {
        using var game = DeveloperGame.Start();
        game.Boot();
        var sounds = game.World.World.Get<Sounds>();
        var music = OnyrSound.SoundArchive.CpkSoundDataDict[OnyrSound.Instance.GetPlayingBGMName()].CueSheetName;
        // Without this the null at the end would prove nothing, as the sheet might never have been
        // loaded.
        Assert.NotNull(sounds.FindSheet(music));
        DebugMenu.Instance.Open();
        game.Tap("オーディオルーム", "読み込み");
        game.Do("until no text 取得中です");
        Assert.Null(sounds.FindSheet(music));
    }

    [Fact]
    public void EveryCallOfTheWorkshopHasACannedAnswer_AndAllAreOfTheServersKind()
    {
        using var game = DeveloperGame.Start();
        var canned = WebApiDebugManager.AllDebugFuncs.ToDictionary(pair => pair.Key.Replace('/', '_'), pair => pair.Value().GetType());
        // Keys are built in snake case from controller and method: GetList on a UnitController
        // would become unit.get_list. ToDictionary throws on a repeated key, so two overloads that
        // both return response data would stop the test.
        var served = typeof(Controller).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Controller)))
            .SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            .Where(method => typeof(IApiResponseData).IsAssignableFrom(method.ReturnType))
            .ToDictionary(method => Named(method.DeclaringType!.Name[..^"Controller".Length]) + "." + Named(method.Name),
                method => method.ReturnType);

        // Types are compared where both sides know the call. Only calls of unit and weapon are
        // required to have a canned answer.
        Assert.All(canned.Where(answer => served.ContainsKey(answer.Key)), answer => Assert.Equal(served[answer.Key], answer.Value));
        Assert.Empty(served.Keys.Where(call => call.StartsWith("unit.") || call.StartsWith("weapon.")).Except(canned.Keys));

        static string Named(string name) => JsonNamingPolicy.SnakeCaseLower.ConvertName(name);
    }
}
