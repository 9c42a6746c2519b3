/*
 * Plays short stories through StoryScene and its StoryPlayer and checks pages, characters, window,
 * zoom, pictures, sounds and how a story ends. Each row is a text with cells divided by |, the
 * command first or left empty, and the words of a page after ＞. Play starts the rows at once,
 * while Open leaves that to a later Jump. ReadOn turns the page, and the world's frames or seconds
 * have to pass before a result can be seen.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.UI.Scenes.Novel;
using Xunit;

namespace ONYR.Tests;

public sealed class StoryTests : IDisposable
{
    private readonly StoryScene scene = new();

    private StoryPlayer Player => scene.Player;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void TheReaderTurnsThePages()
    {
        // Wait takes its seconds from the seventh cell, hence the row of bars.
        scene.Open("|homura|smile＞{user_name}、行くぞ。", "＞風が吹いた。", "Wait||||||1");
        Assert.True(Player.SetParameter("user_name", "あさぎり"));
        // A name the story does not know is refused with false, not with an exception.
        Assert.False(Player.SetParameter("unknown", ""));
        var pages = new List<string>();
        Player.PageEnded.Add(row => pages.Add(row["Text"]));
        Player.Jump("OnyrPlay");
        scene.World.Frames(3);
        Assert.Equal("ほむら", scene.Window.NameText.Text);
        // The first tap brings up the whole text but does not end the page, so the list of ended
        // pages stays empty until ReadOn.
        Player.Window.Tap();
        scene.World.Frames(2);
        Assert.Equal("あさぎり、行くぞ。", scene.Window.Text.Text);
        Assert.Empty(pages);
        scene.ReadOn();
        Assert.Single(pages);
        scene.ReadOn();
        // Both pages are over and the window has closed, but the one-second wait still holds the
        // story open.
        Assert.Equal((2, false, false), (pages.Count, Player.IsEnded, scene.Window.SceneObject.ActiveSelf));
        scene.World.Seconds(1.1f);
        Assert.True(Player.IsEnded);
    }

    [Fact]
    public void WhoeverSpeaksStandsInTheLightAndInFront()
    {
        scene.Play("|homura|smile＞おい。", "|声|<Character=ai>smile＞ええ。", "＞風が吹いた。", "CharacterOff|homura", "|ai|smile＞さて。");
        // After a single frame the new figure has barely begun to fade in, which the check of its
        // alpha relies on.
        scene.ReadOn(frames: 1);
        var (homura, ai) = (Player.Stage.Find("homura")!, Player.Stage.Find("ai")!);
        Assert.InRange(ai.Figure!.Tint.A, 0, 0.1f);
        // The tag in the second row ties the speaker's name 声 to the figure of ai. Who speaks is
        // lit and gets order 200; the other is dimmed at order 0.
        Assert.Equal((false, 0, true, 200, "声"), (homura.IsInLight, homura.Order, ai.IsInLight, ai.Order, scene.Window.NameText.Text));
        Assert.True(homura.Place < 0 && ai.Place > 0);
        scene.ReadOn();
        // When nobody speaks, both stand in the light, but the order stays as the last speaker
        // left it.
        Assert.Equal((true, 0, true, 200), (homura.IsInLight, homura.Order, ai.IsInLight, ai.Order));
        Assert.False(scene.Window.NameTextBackGroundImage.SceneObject.ActiveSelf);
        scene.ReadOn();
        Assert.Null(Player.Stage.Find("homura"));
        // Alone on the stage, ai moves to the middle; while there were two, they stood on either
        // side of it.
        Assert.Equal(0, ai.Place);
    }

    [Fact]
    public void TheWindowChangesItsLookAndComesBack()
    {
        // The first row gives the colour of its name in its last cell. SwitchMessageWindow without
        // a look goes back to the usual one.
        scene.Play("|ai|smile＞一||#FF0000", "SwitchMessageWindow|NARRATION", "＞二", "SwitchMessageWindow|OTHER_TALKER", "|声＞三",
            "SwitchMessageWindow", "|声＞四");
        var window = scene.Window;
        // Look also makes sure that exactly one frame is active, since Single throws for none or
        // several.
        var usual = Look();
        Assert.Equal(new Colour(1, 0, 0), window.NameTextBackGroundImage.Colour);
        scene.ReadOn();
        Assert.Equal(("Narration", Colour.White, 56, false), Look());
        scene.ReadOn();
        // This look differs from the usual one by its frame alone.
        Assert.Equal(usual with { Frame = "Other" }, Look());
        // A name whose row gives no colour lies on the usual brown.
        Assert.Equal(new Colour(39 / 255f, 26 / 255f, 15 / 255f), window.NameTextBackGroundImage.Colour);
        scene.ReadOn();
        Assert.Equal(usual, Look());

        (string Frame, Colour Colour, float Top, bool HasName) Look() => (
            new[] { window.MessageWindowNormal, window.MessageWindowAccent, window.MessageWindowNarration,
                window.MessageWindowOtherTalker }
                .Single(frame => frame.ActiveSelf).Name,
            window.Text.Colour, window.MessageTextsRectTransform.Transform.LocalPosition.Y, window.NameBoxImg.ActiveSelf);
    }

    /// <summary>
    /// The paper is the window itself, the shade the background behind it. A plain Wait hides both,
    /// and its options bring back one or both. BgEvent takes away the shade until BgEventOff.
    /// </summary>
    [Theory]
    [InlineData(false, false, "SetMessageActive|false", "＞一")]
    [InlineData(true, false, "SetMessageActive|false", "MessageWindow|true", "＞一")]
    [InlineData(true, false, "MessageWindowBG|false", "＞一")]
    [InlineData(false, false, "Wait||||||2")]
    [InlineData(true, true, "Wait|SHOW_ALL|||||2")]
    [InlineData(true, false, "Wait|SHOW_MESSAGE_WINDOW|||||2")]
    [InlineData(false, true, "Wait|SHOW_MESSAGE_BACKGROUND|||||2")]
    [InlineData(true, false, "BgEvent|chapter_ink", "＞一")]
    [InlineData(true, true, "BgEvent|chapter_ink", "BgEventOff", "＞一")]
    [InlineData(true, true, "|ai|smile", "TweenShowMessageWindow|ai|MoveBy|time=2 x=50")]
    public void CommandsSayWhatOfTheWindowIsSeen(bool hasPaper, bool hasShade, params string[] rows)
    {
        scene.Play(rows);
        // Short enough that the waits and the tween of two seconds are still running, so the story
        // cannot have ended yet.
        scene.World.Seconds(1);
        var (paper, shade) = (scene.Objects.MessageWindow, scene.Objects.MessageWindowBG);
        Assert.Equal((hasPaper, hasShade, false), (paper.ActiveInHierarchy, shade.ActiveInHierarchy, Player.IsEnded));
    }

    /// <summary>Whom it goes to, how near, and how much the background behind grows with it.</summary>
    [Theory]
    [InlineData("ai", 2, 1.1f)]
    [InlineData("ai", 0.8f, 1)]
    [InlineData("BG", 1.5f, 1)]
    public void AZoomGoesInAndBackToWhereTheBookHadPutItsTarget(string target, float zoom, float background)
    {
        // The rows place both the background and ai 12 to the side, so the end can show that
        // zooming out restores that place and not zero. The invariant format keeps a comma out of
        // 1.5 on machines that would write one.
        scene.Play("Bg|road|||12||0", "|homura|smile", "|ai|smile||12|",
            FormattableString.Invariant($"CameraZoom|{target}|0.5|{zoom}|10|100"),
            "＞一", "CameraZoomOff||0.5", "＞二");
        // The zoom takes half a second and the page waits for it: at 0.3 nobody speaks yet, at 0.7
        // the zoom is complete.
        scene.World.Seconds(0.3f);
        Assert.False(Player.Window.IsSpeaking);
        scene.World.Seconds(0.4f);
        // The background follows weakly: a zoom of 2 on ai makes it 1.1, and a zoom of 0.8 leaves
        // it at 1.
        var (motion, behind) = (Player.Stage.MotionOf(target)!, Player.Stage.MotionOf("Bg Default")!);
        Assert.Equal((new Vector2(zoom), new Vector2(background)), (motion.Scale, behind.Scale));
        // The text's window covers the lower part of the screen, so the view has its middle 250 further up.
        Assert.Equal(0, Vector2.Distance(new(-10 * zoom, 250 - 100 * zoom), motion.Centre + motion.Offset), 2);
        scene.ReadOn();
        scene.World.Seconds(0.6f);
        Assert.Equal((Vector2.One, Vector2.One, new Vector2(12, 0)), (motion.Scale, behind.Scale, motion.Offset));
    }

    /// <summary>
    /// Where the error is null the row is passed over without a message; otherwise the log must
    /// hold that text. Zooming on nobody, or out when nothing is zoomed, takes no time even if the
    /// row says 9 seconds, so each story is over within half a second.
    /// </summary>
    [Theory]
    [InlineData(null, "CameraZoom|nobody|9|2", "CameraZoomOff||9")]
    [InlineData(null, "|ai|smile", "CameraZoom|ai|0|2", "CameraZoomOff", "CameraZoomOff||9")]
    [InlineData("is no tween", "|ai|smile", "TweenShowMessageWindow|ai|MoveTo|time=nine")]
    [InlineData("must be true or false", "Sepia")]
    [InlineData("must be the seconds", "Wait")]
    [InlineData("no story command", "Dance")]
    [InlineData("sea is not contained in file setting", "BgEvent|sea")]
    public void ARowThatCannotBePlayedHoldsNobodyUp(string? error, params string[] rows)
    {
        if (error is not null) scene.World.Expect(error);
        scene.Play(rows);
        scene.World.Seconds(0.5f);
        Assert.True(Player.IsEnded);
    }

    [Fact]
    public void AStoryThatCannotPlayHasEnded()
    {
        // The long wait keeps the story running, so its end further down is the work of
        // EndScenario.
        scene.Open("Wait||||||100");
        Player.Jump("elsewhere");
        // Jumping to a label that does not exist ends the story, yet a later jump to a known one
        // starts it again.
        Assert.True(Player.IsEnded);
        Player.Jump("OnyrPlay");
        scene.World.Frames(5);
        Assert.False(Player.IsEnded);
        Player.EndScenario();
        Assert.True(Player.IsEnded);
    }

    [Fact]
    public void AStoryWhoseBootFailsHasEnded()
    {
        // The exception is logged and does not reach the caller of Play.
        Player.CommandFactories.Add((string _, StoryRow _, StoryData _, out StoryCommand? _) => throw new FormatException("a broken row"));
        scene.World.Expect("a broken row");
        scene.Play("Broken");
        Assert.True(Player.IsEnded);
    }

    [Fact]
    public void SkippingStopsBeforeTheLastPage()
    {
        // SkipsUnread lets skipping pass pages that were never read. It runs through the first
        // page and the wait of five seconds in under two, then LastTextPrev stops it, and the last
        // page waits for the reader with its mark showing.
        Player.IsSkipping = Player.SkipsUnread = true;
        scene.Play("＞一", "Wait||||||5", "LastTextPrev", "＞二");
        scene.World.Seconds(2);
        Assert.Equal(("二", false, false), (scene.Window.Text.Text, Player.IsEnded, scene.Window.NextMark!.ActiveInHierarchy));
    }

    [Fact]
    public void SkippingPassesOnlyWhatWasReadBefore()
    {
        scene.Play("＞一");
        // Reading the page once marks it as read, and the player remembers that in the next story.
        // Skipping then passes it and the wait, and stops at the first page that is new.
        scene.ReadOn();
        Player.IsSkipping = true;
        scene.Play("＞一", "Wait||||||5", "＞二", "＞三");
        scene.World.Seconds(2);
        Assert.Equal("二", scene.Window.Text.Text);
    }

    [Fact]
    public void APictureLiesBeforeThePeopleUntilItIsTakenAway()
    {
        // The picture is placed at (10, 60) and takes half a second to appear, so one second later
        // it is opaque.
        scene.Play("Sprite|pledge_sword|||10|60|0.5", "＞一", "CameraZoom|pledge_sword|0.2|2", "＞二", "CameraZoomOff||0.2", "＞三",
            "SpriteOff||||||0.5", "＞四");
        var pictures = Player.Stage.Pictures;
        scene.World.Seconds(1);
        var picture = Assert.Single(pictures.Children);
        Assert.Equal((1f, new Vector3(10, 60, 0)), (picture.GetComponent<TextureWidget>()!.Alpha, picture.Transform.LocalPosition));
        scene.ReadOn();
        scene.World.Seconds(1);
        // A zoom can aim at a picture too and doubles its scale; zooming out has to restore both
        // size and place.
        Assert.Equal(2, picture.Transform.LocalScale.X);
        scene.ReadOn();
        scene.World.Seconds(1);
        Assert.Equal((1f, new Vector3(10, 60, 0)), (picture.Transform.LocalScale.X, picture.Transform.LocalPosition));
        scene.ReadOn();
        scene.World.Seconds(1);
        // After its fade the picture is removed from the stage, not just made invisible.
        Assert.Empty(pictures.Children);
    }

    [Fact]
    public void TheTitleComesAndGoesWithTheFade()
    {
        scene.Play("InsertTitle");
        var transitions = scene.Objects.Transitions;
        // The title is fully visible at 0.6 seconds and has gone again, together with the fade, by
        // 1.55.
        scene.World.Seconds(0.6f);
        Assert.True(transitions.IsInsert);
        Assert.Equal((1f, 1f), (transitions.Node2D.Alpha, transitions.TitleCanvasGroup.Alpha));
        scene.World.Seconds(0.95f);
        Assert.Equal((false, 0f, 0f), (transitions.IsInsert, transitions.Node2D.Alpha, transitions.TitleCanvasGroup.Alpha));
        // An ordinary fade uses the same node, but must not bring the title back with it.
        transitions.FadeOut(0.1f, Colour.Black);
        scene.World.Seconds(0.2f);
        Assert.Equal((1f, 0f), (transitions.Node2D.Alpha, transitions.TitleCanvasGroup.Alpha));
    }

    /// <summary>A book gets up to three times the player's volume. Jingles are as loud as the music, and music is no effect.</summary>
    [Theory]
    [InlineData("Bgm|drn_story_looped＞|5", 0.6f)]
    [InlineData("Bgm|drn_story_looped", 0.2f)]
    [InlineData("Se|se_story_rain.wav＞|0.5", 0.15f)]
    [InlineData("Se|jingle_win＞|2", 0.4f)]
    [InlineData("Se|drn_story_looped", null)]
    public void SoundsAreAsLoudAsBookAndPlayerSayTogether(string row, float? volume)
    {
        (OnyrSound.Instance.BGMVolume, OnyrSound.Instance.SEVolume, OnyrSound.Instance.JingleVolume) = (0.2f, 0.3f, 0.9f);
        // The factor from the book is multiplied by the player's volume: 5 is capped at 3, so 3 ×
        // 0.2 = 0.6, and without a factor it stays 0.2. The jingle gives 2 × 0.2 = 0.4, from the
        // music's volume and not from the 0.9 set for jingles.
        scene.Play(row);
        scene.World.Seconds(1);
        var heard = World.Current.Scenes.Find<OnyrCueSource>().Where(OnyrSound.IsPlayingByCueSource);
        // A null stands for silence: no source may be playing. Rounding takes out the small errors
        // of float products.
        Assert.Equal(volume is { } one ? [one] : [], heard.Select(source => MathF.Round(source.Volume, 2)));
    }
}
