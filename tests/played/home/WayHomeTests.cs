/*
 * Follows the way from the title or the first name to the home and checks which pictures fill the
 * screen, how failed downloads are answered and how the progress bar moves. WithAName plays up to
 * the confirmed name and hands over the running game, which the caller must dispose. PicturesUntil
 * then watches until a target can be touched and returns the sequence to compare. One test starts
 * a second game in the folder left by the first.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Engine;
using ONYR.Libraries.Utility;
using ONYR.Server;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Window;
using ONYR.UI.Utility.Load;
using Xunit;
using Progress = ONYR.Data.Const.TutorialConst.TutorialProgress;

namespace ONYR.Tests.Home;

/// <summary>What a player sees of the loadings that lie before the home.</summary>
public sealed class WayHomeTests
{
    private const string FirstUnit = "text わかった";

    private static HomeGame WithAName()
    {
        var game = new HomeGame();
        game.ComeHome(Progress.NAME_INPUT, knowsHome: false);
        foreach (var command in (string[])["reach text 決める", "wait 1", "type 朝霧", "tap text 決める", "tap text この名で行く", "tap text はい"])
            game.Do(command);
        return game;
    }

    /// <summary>Each picture that fills the screen until the target can be touched. Tips count as pictures of their own.</summary>
    private static List<string> PicturesUntil(HomeGame game, string target)
    {
        var (pictures, tips) = (new List<string>(), new HashSet<TipsContent>());
        game.World.Until(() =>
        {
            var loading = LoadingWindow.Instance!;
            // Several can be active together, so the order decides: loading hides the dark, and
            // the dark hides the download.
            var now = loading.IsActive ? "loading" : CommonUI.IsDark ? "dark"
                : AppDataUpdateWindow.Instance!.IsActive ? "download" : "screen";
            // Tips are skipped in the comparison. Otherwise a loading that shows a tip would be
            // listed a second time after it.
            if (pictures.LastOrDefault(picture => picture != "tip") != now) pictures.Add(now);
            // Add is true only the first time, so a tip that stays for many looks is counted once.
            pictures.AddRange(loading.GetComponentsInChildren<TipsContent>().Where(tips.Add).Select(_ => "tip"));
            return RemoteControl.CanTouch(target);
        }, target, seconds: 30);
        return pictures;
    }

    [Fact]
    public void AfterTheNameOneLoadingComesBeforeTheDownload_AndOneAfterIt()
    {
        using var game = WithAName();
        Assert.Equal(["screen", "dark", "loading", "tip", "download", "loading", "tip", "screen"], PicturesUntil(game, FirstUnit));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AReturningPlayerSeesOneLoading_AndNeedsNoRoomForWhatIsHere(bool hasLostTheLists)
    {
        var first = new HomeGame();
        first.Server.To("no-tutorial");
        first.Do("tap object TapArea");
        first.Do("reach " + FirstUnit);
        var folder = first.Leave();
        var lists = Directory.GetFiles(Path.Combine(folder, "data"), "cpklist_*_tutorial.cpk");
        Assert.Equal(2, lists.Length);
        // Without the two lists the game must fetch them anew, and that must not add another
        // picture.
        if (hasLostTheLists) Array.ForEach(lists, File.Delete);
        using var game = new HomeGame(folder: folder);
        // With no space left, anything that asked for room for files already here would show up in
        // the sequence.
        Machine.Current.PretendedSpace = 0;
        game.Do("tap object TapArea");
        Assert.Equal(["screen", "loading", "tip", "screen"], PicturesUntil(game, FirstUnit));
    }

    [Theory]
    [InlineData("cut-downloads", "タイトルへ", "object TapArea")]
    [InlineData("unreachable", "リトライ", FirstUnit)]
    public void AFailedDownloadAfterTheNameIsTold_AndTheAnswerLeadsOn(string trouble, string answer, string goal)
    {
        using var game = WithAName();
        game.World.Allow(Wire.FailedCall, "Connection reset", "_CallErrorCallback", "auto retry", "contents download failed",
            "failed content download", "back to the title");
        // The trouble must start once the download is wanted; earlier it would hit the calls
        // before it.
        game.World.Until(() => AppDataUpdateWindow.Instance!.IsWanted, "the download");
        game.Server.To(trouble);
        game.Do("reach text " + answer);
        // Opened before the answer is tapped, so that what follows can succeed.
        game.Server.To("open");
        game.Do("tap text " + answer);
        game.Do("reach " + goal);
    }

    [Fact]
    public void TheFirstDownloadsBarMovesWhileTheFilmsCome_AndNeverBack()
    {
        using var game = new HomeGame(words: "初回ダウンロード中");
        var bar = AppDataUpdateWindow.Instance!.ProgressBar!.ProgressGauge;
        var (values, atLastFilm) = (new List<float>(), 0f);
        // Overwritten with each report, so the value of the last one from the films remains. Above
        // 0 it proves that the bar moved before they were done.
        ContentsDownloader.Instance.OnMovieProgress += (_, _) => atLastFilm = bar.Value;
        game.World.Until(() =>
        {
            values.Add(bar.Value);
            return bar.Value == 1;
        }, "a full bar", seconds: 30);
        Assert.True(atLastFilm > 0);
        // Sorting must change nothing, so the bar may stand still between two looks but not fall.
        Assert.Equal(values.Order(), values);
    }
}
