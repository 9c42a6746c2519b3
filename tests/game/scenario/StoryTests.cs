using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Scenes.Novel;
using Xunit;

namespace ONYR.Tests;

public sealed class StoryTests
{
    private static StoryBook Book(params string[][] rows) => new()
    {
        Sheets = [new StorySheet { Name = "OnyrPlay", Columns = ["Command", "Arg1", "Arg2", "Arg3", "Text", "Arg4", "Arg6"], Rows = rows }],
    };

    private static T Below<T>(SceneObject parent, string name) where T : Component, new() => new SceneObject(name, parent).AddComponent<T>();

    private static StoryActor Actor()
    {
        var template = new SceneObject("actor");
        template.SetActive(false);
        template.AddComponent<StoryActor>().Looks = new SceneObject("Looks", template);
        return template.GetComponent<StoryActor>()!;
    }

    private sealed class Figure(string path, string[] row) : StoryFile(path, row)
    {
        public Figure With(SceneObject template)
        {
            Template = template;
            return this;
        }
    }

    /// <summary>A stage as the story scene has it, with the book as its one chapter.</summary>
    private static (StoryPlayer Player, NovelTransitionManager Transitions, NovelImportScenarios Story) Open(StoryBook book)
    {
        var root = new SceneObject("Story");
        root.SetActive(false);
        var stage = root.AddComponent<StoryStage>();
        (stage.Backdrop, stage.Background, stage.NextBackground, stage.People) = (new("Place", root), Below<TextureWidget>(root, "A"), Below<TextureWidget>(root, "B"), new("People", root));
        var window = root.AddComponent<StoryWindow>();
        (window.Frames, window.TalkerPlate, window.Talker, window.Message) = (new("Window", root), Below<TextureWidget>(root, "Plate"), Below<Label>(root, "Talker"), Below<Label>(root, "Message"));
        window.Looks = [new() { Name = "NORMAL", Frame = new("Normal", root) }, new() { Name = "NARRATION", Frame = new("Narration", root), HasTalker = false }];
        var transitions = root.AddComponent<NovelTransitionManager>();
        (transitions.Node2D, transitions.TitleCanvasGroup) = (Below<TextureWidget>(root, "Fade"), Below<Panel>(root, "Title"));
        var player = root.AddComponent<StoryPlayer>();
        (player.Stage, player.Window) = (stage, window);
        player.FindFile = (path, row) => new Figure(path, row).With(Actor().SceneObject);
        var commands = root.AddComponent<NovelOnyrCustomCommand>();
        (commands.Engine, commands.Transitions) = (player, transitions);
        root.SetActive(true);
        var story = new NovelImportScenarios { Parameters = ["user_name"], Characters = [["homura", "ほむら", "a1.object", "smile"], ["ai", "藍", "a2.object", "smile"]] };
        story.AddImportDataOnyr("first", [Book()]);
        story.AddImportDataOnyr("first", [book]);
        player.Boot(story);
        return (player, transitions, story);
    }

    [Fact]
    public void TheReaderTurnsThePages()
    {
        using var world = new HeadlessWorld();
        var (player, _, story) = Open(Book(["", "homura", "smile", "", "{user_name}、行くぞ。"], ["", "", "", "", "風が吹いた。"], ["Wait", "", "", "", "", "", "1"]));
        Assert.Single(story.Chapters);
        world.Until(() => !player.IsBootLoading, "the boot");
        Assert.True(player.SetParameter("user_name", "あさぎり"));
        Assert.False(player.SetParameter("unknown", ""));
        var pages = new List<string>();
        player.PageEnded.Add(row => pages.Add(row["Text"]));
        player.Jump("OnyrPlay");
        world.Frames(3);
        Assert.Equal("ほむら", player.Window.Talker.Text);
        player.Window.Tap();
        world.Frames(2);
        Assert.Equal("あさぎり、行くぞ。", player.Window.Message.Text);
        Assert.Empty(pages);
        player.Window.Tap();
        world.Frames(3);
        Assert.Single(pages);
        world.Seconds(1);
        player.Window.Tap();
        world.Frames(3);
        Assert.Equal(2, pages.Count);
        Assert.False(player.IsEnded);
        world.Seconds(1.1f);
        Assert.True(player.IsEnded);
    }

    [Fact]
    public void WhoeverSpeaksStandsInTheLight()
    {
        using var world = new HeadlessWorld();
        var (player, _, _) = Open(Book(["", "homura", "smile"], ["", "ai", "smile", "", "ええ。"], ["SwitchMessageWindow", "NARRATION"], ["", "", "", "", "風が吹いた。"], ["CharacterOff", "homura"], ["", "ai", "smile", "", "さて。"]));
        world.Frames(2);
        player.Jump("OnyrPlay");
        world.Seconds(0.5f);
        var (homura, ai) = (player.Stage.Find("homura")!, player.Stage.Find("ai")!);
        Assert.Equal((false, true), (homura.IsInLight, ai.IsInLight));
        Assert.True(homura.Place < 0 && ai.Place > 0);
        Assert.True(player.Window.TalkerPlate.SceneObject.ActiveSelf);
        ReadOn();
        Assert.True(homura.IsInLight && ai.IsInLight);
        Assert.False(player.Window.TalkerPlate.SceneObject.ActiveSelf);
        ReadOn();
        Assert.Null(player.Stage.Find("homura"));
        Assert.Equal(0, ai.Place);

        void ReadOn()
        {
            for (var tap = 0; tap < 2; tap++)
            {
                player.Window.Tap();
                world.Frames(8);
            }
        }
    }

    [Fact]
    public void AStoryThatCannotPlayHasEnded()
    {
        using var world = new HeadlessWorld();
        var (player, _, _) = Open(Book(["Wait", "", "", "", "", "", "100"]));
        world.Frames(2);
        player.Jump("elsewhere");
        Assert.True(player.IsEnded);
        player.Jump("OnyrPlay");
        world.Frames(5);
        Assert.False(player.IsEnded);
        player.EndScenario();
        Assert.True(player.IsEnded);
    }

    [Fact]
    public void AStoryWithABrokenRowHoldsNobodyUp()
    {
        using var world = new HeadlessWorld();
        var (player, _, _) = Open(Book(["Broken"]));
        player.CustomCommands["Broken"] = _ => throw new FormatException("a broken row");
        world.Expect("a broken row");
        world.Until(() => !player.IsBootLoading, "the boot");
        player.Jump("OnyrPlay");
        Assert.True(player.IsEnded);
    }

    [Fact]
    public void TheTitleComesAndGoesWithTheFade()
    {
        using var world = new HeadlessWorld();
        var (player, transitions, _) = Open(Book(["InsertTitle"]));
        world.Frames(2);
        player.Jump("OnyrPlay");
        world.Seconds(0.6f);
        Assert.True(transitions.IsInsert);
        Assert.Equal((1f, 1f), (transitions.Node2D.Alpha, transitions.TitleCanvasGroup.Alpha));
        world.Seconds(0.95f);
        Assert.Equal((false, 0f, 0f), (transitions.IsInsert, transitions.Node2D.Alpha, transitions.TitleCanvasGroup.Alpha));
        transitions.FadeOut(0.1f, Colour.Black);
        world.Seconds(0.2f);
        Assert.Equal((1f, 0f), (transitions.Node2D.Alpha, transitions.TitleCanvasGroup.Alpha));
    }

    [Theory]
    [InlineData("ほむら", "smile", "ほむら", "smile")]
    [InlineData("声", "<Character=homura>smile", "homura", "smile")]
    public void ATagNamesSomebodyElseThanTheSpeaker(string name, string look, string who, string pattern) =>
        Assert.Equal((who, pattern), StoryTags.Character(name, look));
}
