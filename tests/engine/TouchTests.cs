/*
 * Drives a simulated finger over a headless screen and checks who is touched and which events
 * follow. Each test makes a world first and a screen on it, adds areas by position and size around
 * the centre, and then taps, drags or presses step by step. Ear, Holder and Gate are the
 * listeners: they record what the touch code tells them, or decide whether it may tell at all. The
 * later tests cover scrolling, flicks, the input block and the cost of an idle screen.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class TouchTests
{
    /// <summary>
    /// Keeps the events in the order they come, so a test can compare whole sequences. It doesn't
    /// override OnHold, which matters for long presses.
    /// </summary>
    public sealed class Ear : Component
    {
        public List<string> Heard { get; } = [];

        public override void OnPress(bool isDown) => Heard.Add(isDown ? "down" : "up");
        public override void OnClick() => Heard.Add("click");
        public override void OnDoubleClick() => Heard.Add("double");
        public override void OnDragStart() => Heard.Add("start");
        public override void OnDragEnd() => Heard.Add("end");
        public override void OnDrop(SceneObject dragged) => Heard.Add($"drop {dragged.Name}");
    }

    /// <summary>
    /// Kept apart from Ear because a component that hears holds turns a long press into a hold
    /// instead of a click.
    /// </summary>
    public sealed class Holder : Component
    {
        public int Holds { get; private set; }
        public int Clicks { get; private set; }

        public override void OnHold() => Holds++;
        public override void OnClick() => Clicks++;
    }

    /// <summary>
    /// Starts closed. Placed on the root, it decides for what lies beneath it.
    /// </summary>
    public sealed class Gate : Component, IClickGate
    {
        public bool LetsClicksThrough { get; set; }
    }

    /// <summary>
    /// Takes screen units measured from the centre and gives the name of the object hit, or null
    /// where nothing lies.
    /// </summary>
    private static string? At(float x, float y) => TouchTest.At(HeadlessScreen.ToPixels(x, y))?.Object.Name;

    [Fact]
    public void TheFrontMostAreaTakesTheTouch_InDrawingOrder_AndNotWhereItIsClippedAway()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var back = screen.Add("back", 0, 0, 600, 600);
        var front = screen.Add("front", 0, 0, 100, 100);
        // At equal depth the area added later is in front; the depth of 3 below turns that round.
        Assert.Equal("front", At(0, 0));
        back.Depth = 3;
        Assert.Equal("back", At(0, 0));
        back.Depth = 0;

        var list = new SceneObject("list", screen.Root).AddComponent<Panel>();
        list.Depth = 10;
        screen.Add("row", 0, 0, 400, 400, list.SceneObject);
        Assert.Equal("row", At(0, 0));
        (list.ClipSize, list.ClipCentre) = (new(200, 200), new(100, 0));
        // The clip now shows x from 0 to 200. At -20 the row is cut away and the touch falls to
        // "front", while at 20 it still meets the row.
        Assert.Equal("front", At(-20, 0));
        Assert.Equal("row", At(20, 0));

        // A box without a widget lies behind what it carries, but before what carries it.
        var row = new SceneObject("holder", back.SceneObject);
        row.AddComponent<TouchArea>().Size = new(80, 80);
        row.Transform.LocalPosition = new(200, 200, 0);
        Assert.Equal("holder", At(200, 200));
        // The holder spans 160 to 240 and the knob 190 to 210, so 200 meets the knob and 220 the
        // holder around it.
        screen.Add("knob", 0, 0, 20, 20, row);
        Assert.Equal(("knob", "holder"), (At(200, 200), At(220, 220)));

        front.GetComponent<TouchArea>()!.Enabled = false;
        Assert.Equal("back", At(-20, 0));
        // "back" is 600 wide and ends at -300.
        Assert.Null(At(-310, 0));
        // A touch at (-20, 0) still meets "back", so one free spot isn't enough for it to count as
        // reached.
        Assert.False(TouchTest.Reaches(back.SceneObject));
        Assert.True(TouchTest.Reaches(list.SceneObject.Children[0]));
    }

    [Fact]
    public void TouchesAreToldAsPressesClicksDragsAndDrops()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var ear = screen.Add("ear", 0, 0, 100, 100).SceneObject.AddComponent<Ear>();
        var other = screen.Add("other", 200, 0, 100, 100).SceneObject.AddComponent<Ear>();

        // Empties the list after copying it, so each check sees just the events since the one
        // before.
        List<string> Take(Ear from)
        {
            List<string> heard = [.. from.Heard];
            from.Heard.Clear();
            return heard;
        }

        screen.Tap(0, 0);
        Assert.Equal(["down", "up", "click"], Take(ear));
        screen.Tap(0, 0);
        // The second tap is a click of its own, and the double click is told after it.
        Assert.Equal(["down", "up", "click", "double"], Take(ear));

        screen.Drag(new(0, 0), new(200, 0));
        // A drag replaces the click. The target hears just the drop, with the name of what was
        // dragged.
        Assert.Equal(["down", "start", "up", "end"], Take(ear));
        Assert.Equal(["drop ear"], Take(other));
        // Who moves off it has thought better of it.
        screen.Drag(new(0, 40), new(0, 60));
        // A way of 20 is too short for a drag, hence no "start"; but it ends at 60, beyond the
        // ear's edge at 50, hence no "click".
        Assert.Equal(["down", "up"], Take(ear));

        // What comes to lie in front while the finger is down takes the click away; a shrinking button does not.
        screen.Press(45, 0);
        // At half size the ear reaches to 25, so the finger at 45 is now outside it, and the click
        // must come all the same.
        ear.Transform.LocalScale = new(0.5f);
        screen.Release(45, 0);
        Assert.Equal(["down", "up", "click"], Take(ear));
        screen.Press(0, 0);
        screen.Add("cover", 0, 0, 300, 300);
        screen.Release(0, 0);
        Assert.Equal(["down", "up"], Take(ear));
    }

    [Fact]
    public void AllWhoAreThereForAClickHearIt_AndNobodyBehindAClosedGate()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var button = screen.Add("button", 0, 0, 100, 100).SceneObject.AddComponent<Button>();
        // The handler switches the object off in the middle of the click; the Ear beside the
        // button must hear the click nonetheless.
        button.Clicked.Add(() => button.SceneObject.SetActive(false));
        var ear = button.SceneObject.AddComponent<Ear>();
        var gate = screen.Root.AddComponent<Gate>();
        screen.Tap(0, 0);
        gate.LetsClicksThrough = true;
        screen.Tap(0, 0);
        // The closed gate lets press and release through and holds back the click. That first tap
        // doesn't count towards a double click either, so the second is a plain one.
        Assert.Equal(["down", "up", "down", "up", "click"], ear.Heard);
    }

    [Fact]
    public void DisablingAPressedButtonReleasesIt_AndItsObjectIsNotClicked()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var button = screen.Add("button", 0, 0, 100, 100).SceneObject.AddComponent<Button>();
        var ear = button.SceneObject.AddComponent<Ear>();
        var clicks = 0;
        button.Clicked.Add(() => clicks++);

        screen.Press(0, 0);
        Assert.Equal(ButtonState.Pressed, button.State);
        button.Enabled = false;
        // The release is told as soon as the button is disabled, while the finger is still down.
        Assert.Equal(["down", "up"], ear.Heard);
        Assert.Equal(ButtonState.Disabled, button.State);
        screen.Release(0, 0);
        screen.Tap(0, 0);
        // Ear is enabled itself, but a disabled button withholds the click from its whole object.
        Assert.DoesNotContain("click", ear.Heard);

        button.Enabled = true;
        screen.Drag(new(-40, 0), new(40, 0), release: false);
        // The finger is still on the button, whose edge is at 50, but the long way has made it a
        // drag, which ends the pressed look.
        Assert.Equal(ButtonState.Normal, button.State);
        screen.Release(40, 0);
        screen.Press(0, 0);
        // Hiding drops the press for good: when the object is back before the finger lifts, the
        // release is no click.
        button.SceneObject.SetActive(false);
        Assert.Equal(ButtonState.Normal, button.State);
        button.SceneObject.SetActive(true);
        screen.Release(0, 0);
        Assert.Equal(0, clicks);
        screen.Tap(0, 0);
        Assert.Equal(1, clicks);
        // Compared with some tolerance: after all the broken-off presses the button must be back
        // near its full size.
        Assert.Equal(Vector3.One, button.Transform.LocalScale, (a, b) => Vector3.Distance(a, b) < 0.1f);
    }

    [Fact]
    public void TheSecondClickOfADoubleClickDoesNotReachWhatTheFirstOneUncovered()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var below = screen.Add("below", 0, 0, 600, 600).SceneObject.AddComponent<Ear>();
        var window = screen.Add("window", 0, 0, 300, 300).SceneObject;
        // The first click hides the window, so the next tap at the same place would meet "below".
        window.AddComponent<Button>().Clicked.Add(() => window.SetActive(false));
        world.Seconds(1);
        screen.Tap(0, 0);
        screen.Tap(20, 0);
        Assert.DoesNotContain("click", below.Heard);
        // Far from the first tap, and so no second half of a double click: this one counts.
        screen.Tap(200, 0);
        Assert.Single(below.Heard, "click");

        window.SetActive(true);
        screen.Tap(0, 0);
        world.Seconds(TouchTest.DoubleClickSeconds);
        for (var i = 0; i < 3; i++) screen.Tap(0, 0);
        // Four clicks are the one at 200 and the three here. Of three quick taps the second
        // completes a double click and the third begins anew, so there is one double.
        Assert.Equal((4, 1), (below.Heard.Count(heard => heard == "click"), below.Heard.Count(heard => heard == "double")));

        // A curtain takes no click for itself: what was aimed at behind it gets the second one.
        var curtain = screen.Add("curtain", 0, 0, 600, 600).SceneObject;
        // The pause parts the coming taps from the earlier ones, so that they are judged by
        // themselves.
        world.Seconds(1);
        below.Heard.Clear();
        screen.Tap(0, 0);
        Assert.Empty(below.Heard);
        curtain.SetActive(false);
        screen.Tap(0, 0);
        Assert.Equal(["down", "up", "click"], below.Heard);
        // Who clicks from one window to the next means nothing behind a curtain between them.
        world.Seconds(1);
        window.SetActive(true);
        below.Heard.Clear();
        screen.Tap(0, 0);
        curtain.SetActive(true);
        // This wait let "below" be clicked directly before. With a tap on the curtain in between,
        // the tap after it must not get through, unlike a tap on the curtain that follows a full
        // second of rest.
        world.Seconds(TouchTest.DoubleClickSeconds);
        screen.Tap(0, 0);
        curtain.SetActive(false);
        screen.Tap(0, 0);
        Assert.DoesNotContain("click", below.Heard);
    }

    [Fact]
    public void AHoldIsNoClick_WhereItIsHeard()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var holder = screen.Add("holder", 0, 0, 100, 100).SceneObject.AddComponent<Holder>();
        var ear = screen.Add("ear", 200, 0, 100, 100).SceneObject.AddComponent<Ear>();
        foreach (var x in new[] { 0, 200 })
        {
            screen.Press(x, 0);
            world.Seconds(1);
            screen.Release(x, 0);
        }
        // Both were pressed for a second. Holder hears the hold and loses the click; Ear has no
        // use for a hold and gets its click.
        Assert.Equal((1, 0), (holder.Holds, holder.Clicks));
        Assert.Contains("click", ear.Heard);
    }

    /// <summary>
    /// Alone, a slip of 20 is still a click and one of 30 is a drag. In a list that can scroll 20
    /// is already too far and 12 is not; a list that fits its content behaves as if there were
    /// none. Around a flick listener 20 still clicks and 50 becomes a flick.
    /// </summary>
    [Theory]
    [InlineData("", 20, true)]
    [InlineData("", 30, false)]
    [InlineData("list that fits", 20, true)]
    [InlineData("list", 20, false)]
    [InlineData("list", 12, true)]
    [InlineData("flicks", 20, true)]
    [InlineData("flicks", 50, false)]
    public void AHandThatSlipsStillClicks_UnlessSomethingMovesWithIt(string around, float slip, bool isClick)
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var holder = new SceneObject("around", screen.Root);
        if (around.StartsWith("list", StringComparison.Ordinal))
        {
            // The button is 200 high: a clip height of 100 leaves something to scroll, 400
            // doesn't.
            var view = holder.AddComponent<ScrollView>();
            (view.Panel.ClipSize, view.RestsWhenItFits) = (new(200, around == "list" ? 100 : 400), true);
        }
        var flicks = 0;
        if (around == "flicks") holder.AddComponent<FlickRecogniser>().Flicked += _ => flicks++;
        var ear = screen.Add("button", 0, 0, 200, 200, holder).SceneObject.AddComponent<Ear>();
        screen.Drag(new(0, 0), new(0, slip));
        Assert.Equal(isClick, ear.Heard.Contains("click"));
        // Click and drag exclude each other, so each row must give exactly one of them.
        Assert.Equal(isClick, !ear.Heard.Contains("start"));
        Assert.Equal(around == "flicks" && !isClick ? 1 : 0, flicks);
    }

    [Fact]
    public void APressThatIsCutOffOnlyTellsOfItsRelease()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var view = new SceneObject("list", screen.Root).AddComponent<ScrollView>();
        view.Panel.ClipSize = new(200, 200);
        // 900 high in a clip of 200, so the list has room to scroll when the finger moves.
        var ear = screen.Add("row", 0, 0, 100, 900, view.SceneObject).SceneObject.AddComponent<Ear>();
        var flicks = 0;
        view.SceneObject.AddComponent<FlickRecogniser>().Flicked += _ => flicks++;

        // The same movement runs twice, first whole to show that it scrolls and flicks, then cut
        // off after the press to show that neither happens.
        foreach (var isCutOff in new[] { false, true })
        {
            ear.Heard.Clear();
            (view.Position, flicks) = (Vector2.Zero, 0);
            screen.Press(0, 0);
            if (isCutOff) Press.CutOff();
            for (var y = 30; y <= 90; y += 30) screen.Move(0, y);
            screen.Release(0, 90);
            // Sorted by name, so this checks which events came and not their order.
            Assert.Equal(isCutOff ? ["down", "up"] : ["down", "end", "start", "up"], ear.Heard.Order(StringComparer.Ordinal));
            Assert.Equal((!isCutOff, isCutOff ? 0 : 1), (view.Position.Y > 0.01f, flicks));
        }
    }

    [Fact]
    public void TheInputBlockIsOneSwitch_AndItsScopesKnowEachOther()
    {
        using var world = new HeadlessWorld();
        var block = world.Make<InputBlock>();
        block.Raise();
        block.Raise();
        block.Lower();
        // Raise doesn't count: one Lower undoes two of them.
        Assert.False(block.IsOn);

        var (outer, inner) = (block.Open(), block.Open());
        inner.Dispose();
        // A scope disposed twice gives up its hold just once, so the outer one still blocks.
        inner.Dispose();
        Assert.True(block.IsOn);
        outer.Dispose();
        Assert.False(block.IsOn);

        var lifted = block.Open();
        // Lower also ends the scopes open at that time. Disposing such an old scope later must not
        // end the one opened after it.
        block.Lower();
        using (block.Open())
        {
            lifted.Dispose();
            Assert.True(block.IsOn);
        }
        Assert.False(block.IsOn);
    }

    [Fact]
    public void AScreenAtRestAllocatesNothing()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var view = new SceneObject("view", screen.Root).AddComponent<ScrollView>();
        view.Panel.ClipSize = new(600, 900);
        view.SceneObject.AddComponent<Grid>().CellHeight = 50;
        for (var i = 0; i < 60; i++) screen.Add($"button {i}", 0, 0, 200, 40, view.SceneObject).SceneObject.AddComponent<Button>();
        // The tap and the two seconds come first so that layout, button animation and anything
        // made on first use are over before the count is taken.
        screen.Tap(0, 0);
        world.Seconds(2);
        // Counts this thread alone, so tests on other threads don't disturb the figure.
        var before = System.GC.GetAllocatedBytesForCurrentThread();
        world.Frames(60);
        Assert.Equal(0, System.GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void AFlickIsAQuickMovementWithWhichTheFingerLeaves()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var area = screen.Add("area", 0, 0, 600, 900).SceneObject;
        // What lies on it takes no fingers from it.
        screen.Add("child", 0, 0, 100, 100, area);
        var flicks = new List<Vector2>();
        // The finger lands on the child, and the area beneath must still see the flick.
        area.AddComponent<FlickRecogniser>().Flicked += flick => flicks.Add(flick.ScreenFlickVector);

        screen.Tap(0, 0);
        screen.Drag(new(0, 0), new(-200, 0), frames: 5, release: false);
        // The finger has covered the same 200 but rests before it leaves, so this is no flick.
        world.Seconds(0.2f);
        screen.Release(-200, 0);
        Assert.Empty(flicks);
        screen.Drag(new(0, 0), new(-200, 0), frames: 5);
        // The movement goes left, so the vector is negative; exactly one flick may come.
        Assert.True(Assert.Single(flicks).X < -100);
    }
}
