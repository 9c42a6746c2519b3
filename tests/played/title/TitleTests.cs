/*
 * Leads the game through the title by text commands and checks progress, files and windows: a new
 * player's way into the story, the clearing of the cache, a refused start and the contact page.
 * The test framework makes a new instance for each test, so each has a HomeGame of its own, which
 * Dispose ends. Commands run strictly in order, and an "until" holds the next one back until the
 * screen is ready for it.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Libraries.Utility;
using ONYR.Tests.Home;
using ONYR.UI.Common.Window;
using ONYR.UI.Title;
using Xunit;

namespace ONYR.Tests.Title;

/// <summary>The first minutes of a new player, and what else the title offers.</summary>
public sealed class TitleTests : IDisposable
{
    private readonly HomeGame game = new();

    public void Dispose() => game.Dispose();

    private void Do(params string[] commands)
    {
        foreach (var command in commands) game.Do(command);
    }

    /// <summary>A <see cref="ONYR.Data.Const.TutorialConst.TutorialProgress"/>.</summary>
    private static int Progress => UserData.TutorialList!.Single(row => row.tutorial_id == 1).progress_id;

    [Fact]
    public void ANewPlayerAgrees_ReadsThePrologueDuringTheDownload_WinsTheFirstFight_AndComesIntoTheStory()
    {
        var percents = new List<string>();
        // Looks at the progress label on each drawn frame and notes a text only when it differs
        // from the last, so "0%", "0%", "100.0%" gives two entries. Empty labels and an inactive
        // window are passed over.
        game.World.World.On(FramePhase.Draw, () =>
        {
            if (AppDataUpdateWindow.Instance is AppDataUpdateWindow
                {
                    IsActive: true,
                    ProgressBar: UI.Common.ProgressBar { ProgressLabel: Label { Text: { Length: > 0 } text } }
                }
                && percents.LastOrDefault() != text) percents.Add(text);
        });
        // Refusing the terms must lead back to the title with the progress still at 0.
        Do("tap object TapArea", "tap text 利用規約を読む", "until text 第一条", "tap text 閉じる", "tap text 同意しない");
        Do("until text クリックではじめる");
        Assert.Equal(0, Progress);
        // Drops what was noted before the consent, so that the first entry belongs to the download
        // under test.
        percents.Clear();
        Do("tap object TapArea", "tap text 同意する", "reach text スキップ", "key escape", "until text 出立する");
        Assert.Equal(1, Progress);
        Assert.Equal(("0%", "100.0%"), (percents[0], percents[^1]));
        Assert.True(percents.Count > 5);
        // Whoever skips the film by a second press too many still gets to see the prologue.
        Do("reach text 出立する", "key escape", "wait 1", "tap text 出立する");
        game.World.FrameSeconds = 1.0 / 30;
        // The scripted player fights until the progress reads 3, and is stopped before the
        // commands below take over.
        UI.Utility.Battle.ScriptedPlayer.Start();
        game.World.Until(() => Progress == 3, "the first win", seconds: 300);
        UI.Utility.Battle.ScriptedPlayer.Stop();
        Do("tap text クリックでつぎへ", "tap object Ok", "tap text 受け取る");
        // Each page is awaited before the tap that turns it, so that no tap is spent on the page
        // before.
        foreach (var page in (string[])["立っていた。", "白くなっていく。", "目だけ貸せ。", "おまえが言え。"]) Do("until text " + page, "tap 0 -400");
        // The log has to show a line whose page has already been turned.
        Do("until text 黒い雨が", "tap 0 -400", "tap 0 -400", "until text 忘れた墨だ", "tap text ログ", "until text 黒い雨が", "reach text 閉じる");
        Do("key escape", "until no text これまでの話");
        Do("tap text スキップ", "until text ストーリーをスキップしますか？", "tap object Centre", "until text 名前を入力");
        Do("wait 2", "type あさぎり", "key enter", "until text この名で行く");
        Assert.Equal(5, Progress);
    }

    [Fact]
    public void TheCacheClearLeavesOnlyWhatTheStartNeeds()
    {
        var data = Folders.Current.Data;
        // These files must go with the cache, while mine.txt, which the game does not know, must
        // stay.
        string[] memories = ["chat_data.bytes", "chat_message_1_12.bytes", "stamp_history_1.bytes", "UnitDefaultTypeSortSetting.txt"];
        foreach (var file in memories) File.WriteAllText(Path.Combine(data, file), "x");
        File.WriteAllText(Path.Combine(data, "mine.txt"), "x");
        var package = Directory.GetFiles(Path.Combine(data, "AssetBundle"), "*", SearchOption.AllDirectories)[0];
        // A read-only file would stop a plain delete, so the clearing has to cope with the
        // attribute.
        File.SetAttributes(package, FileAttributes.ReadOnly);
        // Backing out of the question must leave the files alone.
        Do("tap text キャッシュクリア", "until text 削除する", "tap text やめる", "until no text 削除する");
        Assert.True(File.Exists(package));
        Do("tap text キャッシュクリア", "tap text 削除する", "until text " + CacheClearWindow.COMPLETION_CACHE_CLEAR_TEXT);
        Assert.False(Directory.Exists(Path.Combine(data, "AssetBundle")));
        Assert.DoesNotContain(memories, file => File.Exists(Path.Combine(data, file)));
        Assert.True(File.Exists(Path.Combine(data, "mine.txt")));
        Assert.All(Directory.GetFiles(data, "*.cpk"), file => Assert.Contains("startup", Path.GetFileName(file)));
        // Nobody is locked out who had little room before.
        Machine.Current.PretendedSpace = 900 << 20;
        // 900 << 20 is 943,718,400, or 900 MiB. With that much room the start must still fetch the
        // bundles again and report no shortage.
        Do("tap object Centre", "until text お買いものの前に", "until text クリックではじめる");
        Assert.True(Directory.Exists(Path.Combine(data, "AssetBundle")));
        Assert.False(ContentsDownloader.Instance.IsShortageDiskSpaceTutorialBefore);
    }

    [Fact]
    public void ARefusedStartLeavesTheTitleAsItWas()
    {
        // Taken before the tap, so that the same title object is checked after the refusal and
        // after the start that succeeds.
        var title = game.World.World.Scenes.Find<TitleProduction>().Single();
        UserData.RestrictionType = 1;
        Do("tap object TapArea");
        game.World.Until(() => RestrictionWindow.Instance!.State == UI.Common.Base.WindowState.Active, "the refusal");
        Assert.True(title.FrameInStartButton.ActiveSelf);
        RestrictionWindow.Instance!.Close();
        // Lifting the restriction shows that the refusal left the title usable: the same tap now
        // goes through and the start button disappears.
        UserData.RestrictionType = 0;
        Do("tap object TapArea");
        Assert.False(title.FrameInStartButton.ActiveSelf);
    }

    [Fact]
    public void TheContactPageOpensOverTheTitle()
    {
        // The last tap shows that the title takes input again once the page is closed.
        Do("tap text お問い合わせ", "until text 困りごと", "tap text 閉じる", "until no text 困りごと", "tap object TapArea", "until text 同意する");
    }
}
