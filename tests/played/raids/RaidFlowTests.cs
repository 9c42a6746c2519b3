/*
 * Plays raids without a room to each of their ends, such as a win, a fall, time up, a retreat, a
 * broken set-up or a maintenance, and checks where the player arrives. The game starts outside a
 * raid, so that a test can prepare the server or listen to events before it enters. The server's
 * answers are then changed through To, and the end is brought about by commands or direct calls.
 * Meanwhile the names of the calls the server gets are collected, to show that an end is reported
 * just once. ComeTo waits for the screen that should follow.
 */
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Engine;
using ONYR.Server;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using Status = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.Tests.Raids;

/// <summary>However a raid without a room ends, the player comes to a screen with a way on.</summary>
public sealed class RaidFlowTests : System.IDisposable
{
    /// <summary>
    /// No stage is given, so each test enters the one it needs.
    /// </summary>
    private readonly RaidGame raid = new(stageId: null);
    /// <summary>
    /// A concurrent queue, so that calls may be noted on another thread than the test's.
    /// </summary>
    private readonly ConcurrentQueue<string> asked = new();

    /// <summary>
    /// Keeps only the last part of the path: "a/b/single_clear" is noted as "single_clear".
    /// </summary>
    public RaidFlowTests() => raid.Server.Asked += path => asked.Enqueue(path.Split('/')[^1]);

    public void Dispose() => raid.Dispose();

    private void ComeTo(SceneType scene) => raid.World.Until(() => NavigationHelper.CompareScene(scene), $"{scene}", seconds: 40);

    [Fact]
    public void AWinIsReportedOnce_AndTheSceneLeavesNothingBehind()
    {
        // An empty scene comes between, so that there is never room needed for two full ones.
        var scenes = new List<string>();
        // Listening has to start before the raid is entered, or the first scene would be missed.
        raid.World.World.Scenes.SceneLoaded += scene => scenes.Add(scene.Name);
        raid.Enter(Training);
        Assert.Equal(["SafePargeBridgeScene", NavigationHelper.ToSceneName(SceneType.BIG_BATTLE_SCENE)], scenes);
        raid.World.Frames();
        Assert.Equal((30, (int)StatusCode.REALTIME_DISCONNECTED_BATTLE_PLAYING),
            (Clock.TargetFrameRate, Director.BattleRealtimeDisconnectStatusCode));
        // Lists the raid's enemies with their display_flag still false. The win has to set it for
        // all of them.
        UserData.DictionaryEnemyList = [.. MasterData.GetDictionaryEnemyIds(Training).Select(id => new EnemyListData { enemy_id = id })];
        FellTargets();
        raid.Do("until sound jingle_win");
        raid.Do("tap text クリックでつぎへ");
        ComeTo(SceneType.BIG_BATTLE_RESULT_SCENE);
        Assert.Single(asked, "single_clear");
        // The faster frame rate is back, and the goods and the start data of the raid are gone.
        Assert.Equal((60, 0, null), (Clock.TargetFrameRate, Acquisitions.Money, UserData.BigBattleStartData));
        Assert.All(UserData.DictionaryEnemyList, enemy => Assert.True(enemy.display_flag));
    }

    [Fact]
    public void AWinWhoseReportFailsAtFirstStillCounts_HoweverLongThePlayerThinks()
    {
        raid.Enter(Training);
        raid.World.Allow(Wire.FailedCall, "_CallErrorCallback", "auto retry", "ReturnCode:9999", "transport connection");
        // The server goes out of reach before the last enemy falls, so that it's the report of the
        // win that fails.
        raid.Server.To("unreachable");
        FellTargets();
        raid.Do("until text リトライ");
        // The dialog stays open for a long while, which mustn't cost the player the win.
        raid.World.Seconds(20);
        raid.Server.To("reachable");
        raid.Do("tap text リトライ");
        ComeTo(SceneType.BIG_BATTLE_RESULT_SCENE);
    }

    [Fact]
    public void ANewVersionThatTheReportOfAWinMeetsIsToldOnce()
    {
        raid.Enter(Training);
        raid.Server.To("new-version");
        FellTargets();
        raid.Do("until text 更新のお知らせ");
        // Time enough for a second message to turn up, if one were to follow.
        raid.World.Seconds(15);
        Assert.DoesNotContain("予期せぬエラー", raid.Game.Do("show"));
    }

    /// <summary>Several calls of the menu meet it at once, and none of them calls it an error.</summary>
    [Theory]
    [InlineData("new-content", "更新する", "クリックではじめる")]
    [InlineData("new-day", "ホームへ", "贈り物")]
    [InlineData("maintenance", "タイトルへ", "クリックではじめる")]
    public void WhatTheServiceHasToSayAfterATrainingIsSaidOnce(string news, string answer, string next)
    {
        raid.Enter(Training);
        Fell(Own);
        // Only when the battle is gone does the server get its news, so that the calls of the menu
        // meet it and not the report of the raid.
        raid.World.Until(() => !Director.Exists(), "the way out", seconds: 20);
        raid.Server.To(news);
        raid.Do("reach text " + answer);
        // The service opens again before the answer is tapped, so that the way on isn't stopped by
        // the same news.
        raid.Server.To("open");
        raid.Do("tap text " + answer);
        raid.Do("until text " + next);
    }

    [Theory]
    [InlineData("fall")]
    [InlineData("time")]
    [InlineData("retire")]
    public void ALostTrainingIsReportedOnce_AndLeadsHome(string how)
    {
        raid.Enter(Training);
        if (how == "fall") Fell(Own);
        else if (how == "time") BattleTimeManager.Instance.SetDebugTime(301);
        else
        {
            Director.OnClickMenuButton();
            raid.Do("tap text 撤退する");
            raid.Do("until no text 合戦に戻る");
            raid.Do("tap text 撤退する");
        }
        raid.Do("until object dks_battle_lose");
        ComeTo(SceneType.MYROOM_SCENE);
        // Fails on a second report as well as on a missing one.
        Assert.Single(asked, "single_lose");
        // Somebody would like to be the player's friend.
        raid.Do("until object MenuButton/Badge");
    }

    /// <summary>The menu pauses the fight, and must not keep the dialog from opening.</summary>
    [Fact]
    public void ARetreatWhoseReportFailsAtFirstCanBeTriedAgain_AlsoInAPause()
    {
        raid.Enter(Training);
        raid.World.Allow(Wire.FailedCall, "_CallErrorCallback", "auto retry", "ReturnCode:9999", "transport connection");
        raid.Server.To("unreachable");
        // The retreat is sent first and the menu opened at once, so the report fails while the
        // fight is paused. A scale of 0 shows that the pause still holds when the dialog is there.
        Director.SendRetireSingleLoseApi();
        Director.OnClickMenuButton();
        raid.Do("until text リトライ");
        Assert.Equal(0, Clock.Scale);
        raid.Server.To("reachable");
        raid.Do("tap text リトライ");
        ComeTo(SceneType.MYROOM_SCENE);
    }

    /// <summary>
    /// Going on costs 50 coins, so 49 is the highest sum that is too small, and 50 is just enough.
    /// </summary>
    [Theory]
    [InlineData(49, false)]
    [InlineData(50, true)]
    public void AFallenPlayerGoesOnOnlyWithEnoughCoins(int coins, bool goesOn)
    {
        raid.Enter(BurningStreet);
        UserData.Player.Status!.coin_data = new() { free = coins };
        Fell(Own);
        raid.Do("until text 力尽きた");
        raid.World.Seconds(1);
        var window = NavigationHelper.FindWindow<BigBattleContinueWindow>()!;
        // Brings the window's edge to the camera's scale, which runs from 0 at the bottom to 1 at
        // the top. The layout has its origin in the middle, so an edge a quarter of the height
        // above it lies at 0.5 + 0.25 = 0.75. The fallen unit must be seen above that.
        var edge = 0.5f + WidgetBounds.Of(window.SceneObject, window.Transform)!.Value.Top / GameScreen.LayoutHeight;
        var figure = BattleMainCameraController.Instance.MainCamera.WorldToViewport(Own.Transform.Position).Y;
        Assert.True(figure > edge, $"The fallen lies at {figure}, behind the window's edge at {edge}.");
        raid.Do("tap object Continue");
        raid.World.Seconds(1);
        // The question about paying opens only for those who can pay.
        Assert.Equal(goesOn, raid.Do("show").Contains("50個を使用して"));
        if (!goesOn) return;
        raid.Do("tap text 復活する");
        raid.Do("until no object Veil");
        Assert.Equal((false, Own.Parameter.MaxHp), (Own.IsDead, Own.Parameter.Hp));
    }

    [Fact]
    public void InTheTutorialAFallCostsNothing_AndTimeUpStartsItAnew()
    {
        raid.Enter(Tutorial);
        ScriptedPlayer.Start(PlayStyle.Idle);
        raid.World.Seconds(12);
        Fell(Own);
        // The script must not act for the player while the dialog waits for its tap.
        ScriptedPlayer.Stop();
        raid.Do("tap text 立ち上がる");
        raid.World.Until(() => !Own.IsDead && !BattleTimeManager.Instance.IsStoppingTime, "the helping hand", seconds: 20);
        // Kept to tell the two fights apart: Director means the current one, so the wait below
        // needs the old object to see it go.
        var first = Director;
        BattleTimeManager.Instance.SetDebugTime(301);
        raid.World.Until(() => !first.Exists() && Tools.RaidRehearsal.IsFighting, "the second try", seconds: 60);
        // One call for the first try and one for the second.
        Assert.Equal(2, asked.Count(action => action == "start_single_big_battle"));
    }

    [Fact]
    public void AChangeOfFieldThatFailsUncoversTheScreenForItsDialog()
    {
        raid.Enter(BurningStreet);
        raid.World.Expect("ChangeBattleField エラー:");
        // Breaks the change off after the screen has been covered. The dialog can be tapped only
        // if that cover is taken away again.
        Director.BattlefieldTransitionFadeOutEndEvent += () => throw new System.InvalidOperationException("broken");
        Director.StartRoutine(Director.ChangeBattleField(1));
        raid.Do("until text 予期せぬエラーが発生しました。");
        raid.Do("tap object One");
        ComeTo(SceneType.MYROOM_SCENE);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASetUpThatHangsOrBreaksOffEndsInADialog_AndAtHome(bool breaks)
    {
        if (breaks) raid.World.Expect("broken");
        // Looks at each drawn frame for the moment when the set-up is being timed, and spoils it
        // there. It has to be in place before the raid is entered. In the frames before, there may
        // be no battle yet, which the first condition allows for.
        raid.World.World.On(FramePhase.Draw, () =>
        {
            if (!BigBattleManager.Validation()
                || Director.GetComponent<BigBattleTimeoutProcessor>() is not BigBattleTimeoutProcessor { IsJudge: true } judge) return;
            // A limit of 0 makes the set-up count as hanging at once. In the other case it throws
            // near its end.
            if (!breaks) judge.StartTimeoutJudge(0);
            else Director.BattleFieldGenerateEndEvent += () => throw new System.InvalidOperationException("broken");
        });
        // Runs as a routine beside the test, because this set-up never comes to a fight that could
        // be waited for.
        UI.Common.Base.CommonUI.Instance.StartRoutine(Tools.RaidRehearsal.Enter(Training));
        raid.Do("until text 予期せぬエラーが発生しました。");
        raid.Do("tap object One");
        ComeTo(SceneType.MYROOM_SCENE);
    }

    [Fact]
    public void AMaintenanceStopsTheBattle_AndShowsItsPage()
    {
        raid.Enter(Training);
        raid.World.Allow("メンテナンス");
        // Only calls of the raid meet this maintenance, so the way home stays open.
        raid.Server.To("raid-maintenance");
        Fell(Own);
        raid.World.Until(() => Director.bigBattleStatus == Status.MAINTENANCE, "the stop");
        raid.Do("wait 5");
        // The link may have been lost a moment before. The answer to that question comes too late to lead back.
        Director.AddComponent<BigBattleDisconnectProcessor>().OnInputResult(UI.Common.Window.ErrorWindow.InputResult.RETRY);
        raid.Do("wait 1");
        raid.Do("tap text ホームへ");
        ComeTo(SceneType.MYROOM_SCENE);
    }

    [Fact]
    public void DropsFollowTheServersPlan_AndAreRememberedOnceEach()
    {
        raid.Enter(BurningStreet);
        // In this raid the first group of goods is money, 40 and 60, and the third two materials.
        var drops = BigBattleDropItemManager.Instance;
        UserData.BigBattleStartData = new()
        {
            dropData =
            [
                new() { drop_item_object_id = 1, drop_flag = true, drop_item_group_id = 1 },
                new() { drop_item_object_id = 2, drop_flag = false, drop_item_group_id = 1, rare_drop_flag = true },
                new() { drop_item_object_id = 3, drop_flag = true, drop_item_group_id = 3, rare_drop_flag = true },
            ],
        };
        // Comes after the plan is in place, as the drops are to follow it.
        drops.Setup();
        // Object 2 is in the plan but not to be dropped, and 4 isn't in it at all, so only 3 and 1
        // remain, in the order in which they came.
        foreach (var id in (int[])[3, 2, 4, 1])
            drops.ProcessDropItemProbabilityData(
                new() { dropItemObjectId = id, dropItemProbabilityId = 1 }, Own.Transform.Position, id, isSync: false);
        Assert.Equal([3, 1], drops.GetDropItemObjectIds());
        // Object 1 gives both sums of its group, 40 + 60 = 100. Object 3 gives its two materials,
        // which count as rare because of its flag, so no normal ones are left to count.
        Assert.Equal((100, 0, 2), (Acquisitions.Money, Acquisitions.NormalProductCount, Acquisitions.RareProductCount));
    }
}
