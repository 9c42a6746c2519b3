/*
 * Holds the story books against the master tables and against the game's own novel player. One
 * test forms a book name for each story id in three tables and looks for it in the built asset
 * list; another plays the listed books one after the other in a shared scene and compares the
 * pages that ended with what the source script should give. The last one feeds a single bad line
 * to the script reader. The first two read artifacts/content, so the content must have been built
 * before they run.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Config;
using ONYR.Content.Art;
using ONYR.Content.Stories;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Scenes.Novel;
using Xunit;

namespace ONYR.Tests;

public sealed class BookTests
{
    /// <summary>
    /// Ids of zero and below are dropped, so a row without a story asks for no book.
    /// </summary>
    private static IEnumerable<int> Ids(string table, string column) =>
        MasterRow.Table(Repository.Path("content/master"), table).Select(row => row.Number(column)).Where(id => id > 0);

    /// <summary>
    /// Keeps the file name of each listed path, since the names formed from the tables have no
    /// folder. The list is read from disk again at each use.
    /// </summary>
    private static string[] Listed =>
        [.. File.ReadAllLines(Repository.Path("artifacts/content/Assets/AppDebug/AssetPathList")).Select(line => Path.GetFileName(line))];

    [Fact]
    public void EveryRowThatNamesABookHasOne()
    {
        // Except also removes duplicates, so a story that several rows name is reported once.
        var missing = string.Join(" ", Ids("unit_story", "unit_story_id")
            .Select(id => ImageResourceSetting.Other.Story.GetUnitStoryName(id))
            .Concat(Ids("big_battle_story", "big_battle_story_id").Select(id =>
                ImageResourceSetting.Other.Story.GetBigBattleStoryName(id)))
            .Concat(Ids("tutorial", "tutorial_story_id").Select(id => ImageResourceSetting.Tutorial.GetTutorialStoryName(id)))
            .Except(Listed));
        Assert.True(missing.Length == 0, $"The tables name stories without a script in content/stories: {missing}");
    }

    /// <summary>A wrong command or sound is an error in the log, a missing picture or gesture a warning.</summary>
    [Fact]
    public void EveryBookCanBeReadToItsEnd()
    {
        using var scene = new StoryScene();
        scene.World.FrameSeconds = 0.1;
        scene.World.Run(scene.Controller.ScenarioLoader.LoadAsync("onyr_novel_engine_scenarios"));
        var start = scene.World.Make<NovelUiStartChapter>();
        var pages = 0;
        // Added once, outside the loop: a handler added per book would count the pages of later
        // books several times. The loop sets the counter back to 0 instead.
        scene.Player.PageEnded.Add(_ => pages++);
        foreach (var book in Listed)
        {
            (start.Title, start.ChapterUrl, pages) = (scene.Controller.ScenarioLoader, book, 0);
            start.OpenChapter();
            scene.World.Until(() =>
            {
                // The condition is asked again and again, and each time it taps the window to move
                // the story on. IsEnded alone could still be that of the book before, so at least
                // one page must have ended too.
                scene.Player.Window.Tap();
                Assert.True(!scene.Player.Window.IsSpeaking || scene.Objects.MessageWindow.ActiveInHierarchy,
                    $"{book} speaks in a hidden window.");
                return pages > 0 && scene.Player.IsEnded;
            }, book, seconds: 120);
            // Cuts the fixed start and end off the book name: "onyr_scenario_12_book" leads to
            // "12.story".
            var script = BooksStep.LinesOf(Repository.Path($"content/stories/{book["onyr_scenario_".Length..^"_book".Length]}.story"));
            // Each line with words to read is a page.
            Assert.Equal(script.Count(line => !line.StartsWith('#') && line.Any(letter => !char.IsAscii(letter))), pages);
            var warnings = string.Join('\n', scene.World.Messages.Where(message => message.Level == LogLevel.Warning)
                .Select(message => message.Text));
            Assert.True(warnings.Length == 0, $"{book}: {warnings}");
        }
    }

    [Theory]
    [InlineData("homra「行くぞ。」", "Nobody is called")]
    [InlineData("homura bored「行くぞ。」", "has no look")]
    [InlineData("homura normal wink「行くぞ。」", "no gesture")]
    [InlineData("Bg moon", "no \"moon\"")]
    [InlineData("一/二/三/四", "A page holds")]
    [InlineData("{user_name}、{user_name}、行くぞ。", "A page holds")]
    public void AWrongLineOfAScriptIsNamed(string line, string problem)
    {
        var problems = new ContentProblems();
        var settings = YamlFile.Read("characters: [[homura, ほむら, figure.object, normal]]", "settings", problems)!;
        new ScriptReader("tale.story", new Cast(settings, []), problems).Read(["# A tale.", "homura「おい。」", line]);
        Assert.Equal(("tale.story", 3), problems.Select(found => (found.File, found.Line)).Single());
        Assert.Contains(problem, problems.ToString());
    }
}
