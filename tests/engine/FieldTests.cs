/*
 * Drives text fields, a popup list, check boxes, a slider and anchors, and checks their values,
 * events and layout. Each test makes a HeadlessWorld first and then a HeadlessScreen on it, which
 * taps, drags and types; raw key and composition events go to World.State<InputState>() instead
 * and are worked off by the frames that follow. The text tests share MakeInput, so their tapped
 * places rest on its measures.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class FieldTests
{
    /// <summary>
    /// The label begins at x = -50 with characters of size 20, so a tap at -50 puts the caret
    /// before the text. Its touch area is off so that taps reach the field itself. The object is
    /// inactive while TextInput is added, so label and prompt are set before the component is first
    /// enabled.
    /// </summary>
    private static TextInput MakeInput(HeadlessScreen screen)
    {
        var field = screen.Add("field", 0, 0, 132, 60);
        var label = screen.Add<Label>("label", -50, 0, 10, 10, field.SceneObject);
        (label.Pivot, label.Size) = (Pivot.Left, 20);
        label.GetComponent<TouchArea>()!.Enabled = false;
        var holder = SceneObject.Detached("holder");
        var input = field.SceneObject;
        input.SetActive(false);
        var made = input.AddComponent<TextInput>();
        (made.Label, made.Prompt) = (label, holder);
        input.SetActive(true);
        return made;
    }

    [Fact]
    public void TypedTextIsLimited_AndMayBeRewrittenInsideItsChangeEvent()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var input = MakeInput(screen);
        var told = new List<string>();
        input.CharacterLimit = 5;
        input.Changed.Add((string text) =>
        {
            told.Add(text);
            input.Value = text.Trim();
        });
        // No field is selected yet, so this goes nowhere.
        screen.Type("lost");
        screen.Tap(0, 0);
        // The limit cuts before the event: five characters, " ab c", are told, and the trimmed "ab
        // c" that the handler sets raises no second event.
        screen.Type(" ab cdefgh ");
        Assert.Equal("ab c", input.Value);
        Assert.Equal([" ab c"], told);
        screen.Key(Key.Backspace);
        screen.Key(Key.Backspace);
        screen.Type("𠮷𠮷𠮷");
        // The limit counts UTF-16 units: "a" is 1 and each 𠮷 is 2, which makes 5; a third would
        // make 7.
        Assert.Equal("a𠮷𠮷", input.Value);
        Assert.Equal([" ab c", "ab ", "a", "a𠮷𠮷"], told);

        // A family is one character, which is there as a whole or not at all.
        input.CharacterLimit = 9;
        // The family of three takes 8 units, which with "ab" makes 10 and is over 9; the pair
        // typed below takes 5 and fits.
        input.Value = "ab👨‍👩‍👧";
        Assert.Equal("ab", input.Value);
        screen.Type("👩‍👧");
        Assert.Equal("ab👩‍👧", input.Value);
        screen.Key(Key.Backspace);
        Assert.Equal("ab", input.Value);

        // What is pasted is cut, too.
        Input.Clipboard = "0123456789";
        World.State<InputState>().KeyDown(Key.Control);
        screen.Key(Key.V);
        World.State<InputState>().KeyUp(Key.Control);
        Assert.Equal("ab0123456", input.Value);
    }

    [Fact]
    public void ComposingTellsNothing_UntilItIsTyped()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var input = MakeInput(screen);
        var (changes, submits) = (0, 0);
        input.Changed.Add(() => changes++);
        input.Submitted.Add(() => submits++);
        screen.Tap(0, 0);
        Assert.NotNull(Input.TextField);
        // While composing, the label shows the text and the prompt is hidden, but Value stays
        // empty. Escape doesn't reach the game, and Enter submits nothing.
        World.State<InputState>().Compose(new("あさぎ", 3));
        world.Frames(3);
        World.State<InputState>().KeyDown(Key.Escape);
        world.Frames();
        Assert.False(Input.WasPressed(Key.Escape));
        screen.Key(Key.Enter);
        Assert.Equal(("", "あさぎ", 0, 0), (input.Value, input.Label.Text, changes, submits));
        Assert.False(input.Prompt!.ActiveSelf);
        World.State<InputState>().Compose(Composition.None);
        screen.Type("朝霧");
        Assert.Equal(("朝霧", 1), (input.Value, changes));
        world.Frames();
        screen.Key(Key.Enter);
        Assert.Equal(1, submits);
        input.Deselect();
        Assert.Null(Input.TextField);
        screen.Type("x");
        Assert.Equal("朝霧", input.Value);
        input.Select();
        input.SceneObject.SetActive(false);
        Assert.Null(Input.TextField);
    }

    [Fact]
    public void AClickTakesOverWhatIsBeingComposed()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var input = MakeInput(screen);
        var told = new List<string>();
        input.Changed.Add((string text) => told.Add(text));
        screen.Add("button", 0, 200, 100, 100);
        // The first round clicks the field itself, the second a button elsewhere. Both clicks put
        // the composed text into the value, and the same text typed afterwards is swallowed, so
        // told gets one entry a round. The tap at -50 leaves the caret at the start, which puts
        // "に" before "いろは".
        foreach (var (text, x, y) in new[] { ("いろは", -50, 0), ("に", 0, 200) })
        {
            input.Select();
            World.State<InputState>().Compose(new(text, text.Length));
            world.Frames();
            screen.Tap(x, y);
            Assert.Equal(Composition.None, Input.Composition);
            // Some input methods still send it, and that comes to whichever field has been clicked by then.
            world.Seconds(1);
            screen.Tap(-50, 0);
            screen.Type(text);
        }
        Assert.Equal(["いろは", "にいろは"], told);
        World.State<InputState>().Compose(new("に", 1));
        world.Seconds(1);
        screen.Tap(-50, 0);
        // The others forget it, and the player writes the same again.
        World.State<InputState>().Compose(new("に", 1));
        // A new composition ends the wait for a repeat, so this is taken as the third "に".
        screen.Type("に");
        Assert.Equal("にににいろは", input.Value);
    }

    [Theory]
    [InlineData("１２３４５", "12345")]
    [InlineData(" 12345\n", "12345")]
    [InlineData("　Ａｚ＠．９８", "Az@.9")]
    public void ACodeIsPlain_HoweverItWasTyped(string typed, string taken)
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var input = MakeInput(screen);
        (input.IsCode, input.CharacterLimit) = (true, 5);
        input.Select();
        // Wide characters become plain and blanks go before the limit counts: in the last case the
        // wide space takes none of the five places, and the 8 is cut off.
        screen.Type(typed);
        Assert.Equal(taken, input.Value);
    }

    [Fact]
    public void WhatIsTypedInOneFrameKeepsItsOrder_AndEachKeyWhatWasHeldWithIt()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var (first, second) = (MakeInput(screen), MakeInput(screen));
        // Both fields were made at the same place, and a covered field hears no keys.
        first.Transform.LocalPosition = new(200, 0, 0);
        var submitted = "";
        second.Submitted.Add((string text) => submitted = text);
        first.Select();
        var input = World.State<InputState>();
        // All of this is worked off in one frame: "ab" goes to the first field, Tab moves on, "c"
        // is submitted, then selected with Control+A and replaced by "d". Left comes before Shift,
        // so it moves the caret without selecting, and "E" goes before "d" instead of replacing
        // it.
        input.Type("ab");
        input.KeyDown(Key.Tab);
        input.Type("c");
        input.KeyDown(Key.Enter);
        foreach (var key in (Key[])[Key.Control, Key.A]) input.KeyDown(key);
        foreach (var key in (Key[])[Key.A, Key.Control]) input.KeyUp(key);
        input.Type("d");
        input.KeyDown(Key.Left);
        input.KeyDown(Key.Shift);
        input.Type("E");
        world.Frames();
        Assert.Equal(("ab", "Ed", "c"), (first.Value, second.Value, submitted));

        input.KeyUp(Key.Shift);
        world.Frames();
        // Left was never released, so this is a repeat, and it must still move the caret, from
        // behind "E" to the start.
        input.KeyDown(Key.Left);
        input.Type("f");
        world.Frames();
        Assert.Equal("fEd", second.Value);
    }

    [Fact]
    public void AFieldBehindSomethingElseHearsNoKeys()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var input = MakeInput(screen);
        var submits = 0;
        input.Submitted.Add(() => submits++);
        input.Select();
        var cover = screen.Add("cover", 0, 0, 400, 400);
        cover.Depth = 9;
        foreach (var expected in new[] { ("", 0), ("a", 1) })
        {
            screen.Type("a");
            screen.Key(Key.Enter);
            Assert.Equal(expected, (input.Value, submits));
            cover.SceneObject.SetActive(false);
        }
    }

    [Fact]
    public void LongTextShowsThePartAroundTheCaret()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var input = MakeInput(screen);
        screen.Tap(0, 0);
        screen.Type("いろはにほへと");
        // Five characters of 20 fill the room, so two of the seven are hidden: the first two with
        // the caret at the end, the last two after Home.
        Assert.Equal("はにほへと", input.Label.Text);
        screen.Key(Key.Home);
        Assert.Equal("いろはにほ", input.Label.Text);
        world.Seconds(1);
        // This is 42 from the label's left edge, a little over two characters, so the caret goes
        // behind "ろ".
        screen.Tap(-8, 0);
        screen.Type("!");
        Assert.Equal("いろ!はにほへと", input.Value);
        // A double click selects everything.
        world.Seconds(1);
        for (var i = 0; i < 2; i++) screen.Tap(0, 0);
        screen.Type("?");
        Assert.Equal("?", input.Value);
    }

    [Fact]
    public void APopupListOpensChoosesAndCloses()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var list = screen.Add("field", 0, 0, 200, 60).SceneObject.AddComponent<PopupList>();
        list.Items = ["火", "水", "風"];
        var told = new List<string>();
        list.Changed.Add((string chosen) => told.Add(chosen));
        screen.Tap(0, 0);
        world.Seconds(0.2f);
        Assert.Same(list, PopupList.Current);
        // On the second item: below half the field, the padding and the first item.
        screen.Tap(0, -30 - 8 - 56 - 20);
        Assert.Equal(("水", false), (list.Value, list.IsOpen));
        Assert.Equal(["水"], told);

        screen.Tap(0, 0);
        Assert.True(list.IsOpen);
        screen.Tap(250, 300);
        Assert.False(list.IsOpen);
        world.Seconds(1);
        // The first tap opens the list, and the second, coming so soon, must not close it again.
        for (var i = 0; i < 2; i++) screen.Tap(0, 0);
        Assert.True(list.IsOpen);
    }

    [Fact]
    public void ATapOnACheckBoxIsTold_AndAGroupKeepsOneChecked()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var group = new SceneObject("group", screen.Root).AddComponent<RadioGroup>();
        var boxes = Enumerable.Range(0, 3)
            .Select(i => screen.Add($"{i}", i * 100, 0, 90, 90, group.SceneObject).SceneObject.AddComponent<CheckBox>()).ToArray();
        var told = new List<string>();
        group.Changed.Add((int selected) => told.Add($"group {selected}"));
        boxes[0].Changed.Add((bool on) => told.Add($"first {on}"));
        boxes[0].SetSilently(true);
        // The checked box of a group can't be tapped off, so this tells nothing.
        screen.Tap(0, 0);
        Assert.Empty(told);
        screen.Tap(200, 0);
        Assert.Equal(["first False", "group 2"], told);
        group.Selected = 1;
        Assert.Equal([false, true, false], boxes.Select(box => box.IsChecked));
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void ASliderFollowsTheFinger_InItsSteps()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var slider = screen.Add("slider", 0, 0, 200, 60).SceneObject.AddComponent<Slider>();
        slider.Bar = screen.Add("bar", 0, 0, 10, 10, slider.SceneObject);
        slider.Bar.GetComponent<TouchArea>()!.Enabled = false;
        // The finger ends far beyond the slider's right end at 100, so the value stops at 1.
        screen.Drag(new(-50, 0), new(400, 0));
        Assert.Equal((1, 200), (slider.Value, slider.Bar.Width));
        screen.Drag(new(0, 0), new(2, 0));
        Assert.Equal(0.51f, slider.Value, 3);
        slider.Steps = 5;
        // 60 of 200 is 0.3; five steps are 0, 0.25, 0.5, 0.75 and 1, and 0.25 is the nearest.
        screen.Tap(-40, 0);
        Assert.Equal(0.25f, slider.Value);
    }

    /// <summary>
    /// The target reaches from -100 to 100. Two anchors stretch: 25% + 5 is at -45 and 75% at 50,
    /// so the width is 95 and the middle 2.5. One alone keeps the width of 100: 100%-20 puts the
    /// right edge at 80 and the middle at 30.
    /// </summary>
    [Theory]
    [InlineData("10", "-10", 0, 180)]
    [InlineData("50%", null, 50, 100)]
    [InlineData(null, "100%-20", 30, 100)]
    [InlineData("25% + 5", "75%", 2.5f, 95)]
    public void AnchorsPinAndStretch(string? left, string? right, float x, int width)
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var target = screen.Add("target", 0, 0, 200, 100);
        var anchors = screen.Add("pinned", 7, 9, 100, 20, target.SceneObject).SceneObject.AddComponent<Anchors>();
        anchors.Target = target.SceneObject;
        anchors.Left = left is null ? null : Anchor.Parse(left);
        anchors.Right = right is null ? null : Anchor.Parse(right);
        anchors.Refresh();
        Assert.Equal((x, width), (System.MathF.Round(anchors.Transform.LocalPosition.X, 2), anchors.GetComponent<Widget>()!.Width));
    }
}
