/*
 * Drives a single headless game through the raid menus, short fights and the result screens, then
 * checks which screen is open, what the server was asked and what it has stored. xUnit builds a
 * new instance for each test, so the game and the list of requests start fresh, and the
 * constructor listens to the server before the first command is sent. The game starts at the
 * title, so a test first has to come home or enter a stage. Do waits for the screen to rest after
 * a command, while raid.Do goes straight to the game.
 */
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Tools;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattleResult;
using ONYR.UI.Scenes.Myroom.BigBattleMenu;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Raids;

/// <summary>From the home to a raid's door, and from its end back to the menu.</summary>
public sealed class RaidMenuTests : System.IDisposable
{
    /// <summary>
    /// Places on the screen, not names: they hit whatever entry the list shows there, so a change
    /// to its layout changes what these tests tap.
    /// </summary>
    private const string FirstStage = "tap 0 0", LastStage = "tap 0 -380";
    /// <summary>
    /// Compared with whole label texts, so a title must match exactly. The order counts too: it is
    /// the one in which the rich result has to show its windows.
    /// </summary>
    private static readonly string[] News = ["新しい武器", "ランクアップ", "初クリア報酬", "初協力報酬", "物語　開放"];
    private readonly RaidGame raid = new(stageId: null);
    /// <summary>
    /// A concurrent queue, so the server may report a request from another thread while a test
    /// reads the list.
    /// </summary>
    private readonly ConcurrentQueue<string> asked = new();

    /// <summary>
    /// Keeps what follows the last slash: a path ending in "/play_story" is noted as "play_story".
    /// </summary>
    public RaidMenuTests() => raid.Server.Asked += path => asked.Enqueue(path.Split('/')[^1]);

    public void Dispose() => raid.Dispose();

    private void Do(params string[] commands) => raid.DoCalmly(commands);

    private void OpenDifficulties()
    {
        raid.Game.ComeHome();
        raid.OpenDifficulties();
    }

    /// <summary>
    /// Reads the status from the server's store, not from the client's cache, so an assertion on it
    /// shows that a change has arrived there. The client must already have a status, since the id
    /// comes from it.
    /// </summary>
    private UserPlayerStatus Kept()
    {
        var id = UserData.Player.Status!.user_id;
        return raid.Server.With(store => store.Find<UserPlayerStatus>(id)!);
    }

    [Fact]
    public void EscapeGoesBackOneStepAtATime_AndAnAreaTellsItsFirstStoryOnce()
    {
        OpenDifficulties();
        Do("tap text 詳細", "until text 出現する敵", "key escape", "until text 難易度選択", FirstStage, "until text ルーム作成");
        Do("key escape", "until text 難易度選択", "key escape", "until text 合戦場選択", "tap object Area/Banner",
            "until text 難易度選択");
        // The area has been entered twice by now, by OpenDifficulties and by the banner, so one
        // request shows that the second visit skipped the story. Other requests in the queue don't
        // matter here.
        Assert.Single(asked, "play_story");
        // The first escape leads from the difficulties to the areas, the second from there to the
        // home.
        Do("key escape", "key escape");
        Assert.Equal("HomeTopScreen", NavigationHelper.GetCurrentScreen()!.GetType().Name);
    }

    [Fact]
    public void AStageAboveTheRankStaysShut_AndTheChosenDeckIsKept()
    {
        OpenDifficulties();
        Do(LastStage);
        // OpenAllStages isn't called in this test, so the player's rank is still the starting one.
        // Do has waited for transitions to end, so a screen opened by the tap would show here.
        Assert.IsType<BigBattleMenuTopScreen>(NavigationHelper.GetCurrentScreen());
        Do(FirstStage, "until text ルーム作成", "tap object Next", "tap text ルーム作成", "until text 準備完了");
        // Next has turned the deck to number 2. The client's number alone would not show that the
        // choice was sent, hence the comparison with the server's copy.
        Assert.Equal((2, 2), (UserData.CurrentDeckNumber, Kept().current_deck_number));
    }

    [Fact]
    public void ADropsWindowTakesThePlaceOfTheStagesPopUp_WhichThenComesBack()
    {
        raid.Game.ComeHome();
        NavigationHelper.GoToWindow<BigBattleStageInfoPopupWindow>(new BigBattleStageInfoPopupWindowParameter { stageId = Gatekeeper });
        Do("until text 門番・鉄門を討て", "tap object BigBattleStageInfo/Right", "tap object BigBattleStageInfo/Right",
            "tap object DropItem");
        // Exactly one window may be open, so this also fails if the stage's pop-up stays open
        // behind the item's.
        Assert.Equal("ItemDetailWindow", Assert.Single(NavigationHelper.OpenWindows).GetType().Name);
        // The first escape closes the item's window, which must bring the pop-up back; the second
        // closes the pop-up itself.
        Do("key escape", "until text 門番・鉄門を討て", "key escape");
        Assert.Empty(NavigationHelper.OpenWindows);
    }

    [Fact]
    public void WhoClicksOnAndOnStillSeesEveryWindowOfARichResult_OnceAndInOrder()
    {
        raid.Enter(Training);
        FellTargets();
        Do("tap text クリックでつぎへ", "reach object Ok");
        RaidMenuRehearsal.Show("rich");
        List<string> seen = [];
        for (var click = 0; !NavigationHelper.CompareScreen<BigBattleMemberListScreen>(); click++)
        {
            // Bounds the loop if the result hangs, and names the windows seen so far to show where
            // it stopped.
            Assert.True(click < 900, "The result never ended after: " + string.Join(", ", seen));
            // The labels are read before the click of the same round, since that click may close
            // the window.
            var words = NavigationHelper.OpenWindows.SelectMany(window => window.GetComponentsInChildren<Label>())
                .Select(label => label.Text);
            // A window that stands for several clicks is noted once, because it equals the last
            // entry. One that returns after another is noted again and makes the final comparison
            // fail.
            if (words.Intersect(News).FirstOrDefault() is { } news && seen.LastOrDefault() != news) seen.Add(news);
            // The result's button, a guide's, and the key that closes every other window.
            raid.Do(((string[])["tap 0 -500", "tap 0 -500", "tap 0 -390", "key escape"])[click % 4]);
        }
        Assert.Equal(News, seen);
    }

    [Fact]
    public void APlayerWhoClicksThroughTheResultIsPaidOnce_AndComesToTheTrainings()
    {
        raid.Game.ComeHome();
        var before = Kept();
        Do("tap text 出陣", "tap text 合戦場", "tap object Down", AreaInFront, FirstStage, "tap object Start");
        raid.World.Until(() => RaidRehearsal.IsFighting, "the training", seconds: 60);
        FellTargets();
        raid.Do("tap text クリックでつぎへ");
        for (var click = 0; !NavigationHelper.CompareScreen<BigBattleMenuTopScreen>(); click++)
        {
            // Without this bound, a result that doesn't lead back to the menu would keep the test
            // running for ever.
            Assert.True(click < 600, "The result never ended.");
            // Where the result's button and its windows' buttons are.
            if (NavigationHelper.CompareScene(SceneType.BIG_BATTLE_RESULT_SCENE)) raid.Do(click % 2 == 0 ? "tap 0 -500" : "tap 0 -184");
            // Moves the game on in rounds without a click too; otherwise the loop would spin while
            // a scene loads.
            raid.World.Frames();
        }
        Do("until text 訓練選択");
        var (own, kept) = (UserData.Player.Status!, Kept());
        Assert.True(kept.money > before.money && kept.experience_value > before.experience_value);
        // Being paid on the server is not enough: the client must show the same experience and
        // rank, and the ledger must find no difference.
        Assert.Equal((kept.experience_value, kept.rank, ""), (own.experience_value, own.rank, Ledger.Difference(raid.Server)));
        // However many clicks the loop has sent, the result may be requested once; a second
        // request could pay twice.
        Assert.Single(asked, "get_single_big_battle_result");
    }

    [Fact]
    public void WhoGivesATrainingUpChoosesAmongTheTrainings_AlsoWhenItWasStartedDirectly()
    {
        OpenDifficulties();
        Do("tap text 合戦場を選ぶ", "tap object Down", AreaInFront, "until text 訓練選択", FirstStage, "tap object Start");
        GiveUp();
        // The second round skips the menu and goes straight to the battle scene, so no earlier
        // menu step of this round can tell the game where to return.
        raid.World.Run(RaidRehearsal.Prepare(Training, WeaponType.SWORD, level: 0));
        NavigationHelper.GoToScene(SceneType.BIG_BATTLE_SCENE);
        GiveUp();

        void GiveUp()
        {
            raid.World.Until(() => RaidRehearsal.IsFighting, "the training", seconds: 60);
            raid.Do("tap object Menu");
            // The same words are tapped twice: first in the fight's menu, then in the confirmation
            // that it opens.
            Do("tap text 撤退する", "until text 撤退の確認", "tap text 撤退する", "until text 訓練選択");
        }
    }

    [Fact]
    public void AtEachStepAFailedCallIsTriedAgain_AndTheWayGoesOn()
    {
        raid.Game.ComeHome();
        raid.World.Run(RaidRehearsal.Download(), seconds: 120);
        // Names the error texts that the calls to an unreachable server are expected to produce.
        raid.World.Allow(Wire.FailedCall, "ReturnCode:9999", "transport connection");
        Do("tap text 出陣");
        Failing("tap text 合戦場", "until text 合戦場選択");
        Do("tap object Down");
        Failing(AreaInFront, "until text 訓練選択");
        Do(FirstStage);
        Failing("tap object Start", "until object dks_battle_start");
        raid.World.Until(() => RaidRehearsal.IsFighting, "the training", seconds: 60);
        FellTargets();
        Do("reach text クリックでつぎへ");
        Failing("tap text クリックでつぎへ", "reach object Ok");
        Do("tap object Ok", "reach text 受け取る");
        Failing("tap text 受け取る", "reach text 合戦場を選ぶ");

        // Cuts the server off before the command, so its call fails, and restores it before the
        // retry is tapped, or that would fail as well. The player's command is not repeated:
        // reaching the next step shows that the retry button sent the call again.
        void Failing(string command, string then)
        {
            raid.Server.To("unreachable");
            raid.Do(command);
            raid.Do("reach text リトライ");
            raid.Server.To("reachable");
            raid.Do("tap text リトライ");
            Do(then);
        }
    }

    [Theory]
    [InlineData(true, "Again", "準備完了")]
    [InlineData(false, "Leave", "合戦場選択")]
    public void AfterARaidItsMembersStayOrLeave(bool isWon, string choice, string then)
    {
        raid.EnterAlone(BurningStreet, level: 60);
        if (isWon) ScriptedPlayer.Start();
        else
        {
            // Players' servers have a clock of their own.
            raid.Server.To("developers");
            BattleTimeManager.Instance.SetDebugTime(601);
        }
        // The limit has to cover the whole fight of the winning case, not just the change of
        // scene.
        raid.World.Until(() => NavigationHelper.CompareScene(SceneType.BIG_BATTLE_RESULT_SCENE), "the result", seconds: 400);
        for (var click = 0; !NavigationHelper.CompareScreen<BigBattleMemberListScreen>(); click++)
        {
            Assert.True(click < 200, "The result never ended.");
            Do(click % 2 == 0 ? "tap 0 -500" : "key escape");
        }
        Do($"reach object {choice}");
        // The dashes must appear after a defeat and be absent after a victory.
        Assert.Equal(!isWon, raid.Do("show").Contains("------"));
        // The server's list of weapons, which a result fetches, doesn't have the lent one.
        raid.World.Run(RaidRehearsal.Prepare(BurningStreet, WeaponType.SWORD, level: 60));
        Do($"tap object {choice}", $"until text {then}");
    }
}
