/*
 * Checks buttons that tell a tap from a hold, a counter button that repeats while it is held, and
 * a group of radio buttons. The buttons are put on a headless screen, which plays the finger,
 * while the world lets time pass frame by frame. Callbacks write into told or times, and the tests
 * compare what came, in which order and when. Some tests call OnPressObject directly where a
 * single finger could not press two buttons.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common;
using ONYR.UI.Common.Interaction;
using Xunit;

namespace ONYR.Tests;

public sealed class HoldButtonTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    private readonly HeadlessScreen screen;
    private readonly List<string> told = [];

    /// <summary>
    /// The screen needs the world, and a field initializer cannot refer to another instance field,
    /// so it is made here.
    /// </summary>
    public HoldButtonTests() => screen = new(world);

    public void Dispose() => world.Dispose();

    private OnyrHoldButton MakeHold(string name, float x)
    {
        var button = screen.Add(name, x, 0, 100, 100).SceneObject.AddComponent<OnyrHoldButton>();
        (button.OnHoldPress, button.OnNormalPress) = (() => told.Add(name + " held"), () => told.Add(name + " clicked"));
        return button;
    }

    [Fact]
    public void OnlyOneButtonIsHeldAtATime()
    {
        // The buttons are 100 wide and 200 apart, so a tap at one cannot reach the other.
        var (a, b) = (MakeHold("a", -100), MakeHold("b", 100));
        screen.Tap(-100, 0);
        Assert.Equal(["a clicked"], told);
        a.OnPressObject();
        // Neither button is released, so b is pressed while a is still held, and only a may report
        // a hold.
        b.OnPressObject();
        world.Seconds(1);
        Assert.Equal(["a clicked", "a held"], told);
        // A button that goes while it is held leaves the others free.
        a.IsActive = false;
        b.OnPressObject();
        world.Seconds(0.3f);
        Assert.Equal("b held", told[^1]);
    }

    [Fact]
    public void AFingerHoldsWhereItRests_ThoughItTrembles()
    {
        MakeHold("a", 0).IsDragEnable = true;
        screen.Press(0, 0);
        // When a hold would be due, a slow hand has not yet come far enough for a drag.
        for (var i = 1; i <= 20; i++) screen.Move(i * 0.7f, 0);
        Assert.Empty(told);
        // Swinging between 14 and 15 counts as resting, so the hold comes now although the finger
        // is no longer where it was pressed.
        for (var i = 0; i < 20; i++) screen.Move(14 + i % 2, 0);
        Assert.Equal(["a held"], told);
    }

    [Theory]
    [InlineData(0.1f, 0, "tap")]
    [InlineData(0.5f, 0, "hold release")]
    [InlineData(0.1f, 60, "")]
    public void ATapIsNoHoldAndADragIsNeither(float seconds, float drag, string expected)
    {
        var button = screen.Add("Button", 0, 0, 200, 200).SceneObject.AddComponent<OnyrTapAndHoldTapButton>();
        (button.OnTapAction, button.OnHoldPressAction, button.OnHoldReleaseAction) =
            (() => told.Add("tap"), () => told.Add("hold"), () => told.Add("release"));
        screen.Press(0, 0);
        // A drag of 60 takes the tap away, although the finger stays down as briefly as in the
        // first case.
        if (drag > 0) screen.Move(drag, 0);
        world.Seconds(seconds);
        screen.Release(drag, 0);
        Assert.Equal(expected, string.Join(' ', told));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(12)]
    public void AHeldCounterRunsFasterAndStopsWithItsWindow(int frameRate)
    {
        // At 12 frames a second a frame lasts about 0.083 seconds, nearly as long as the shortest
        // interval of 0.1, so lateness that added up would show.
        world.FrameSeconds = 1.0 / frameRate;
        var times = new List<double>();
        var button = screen.Add("Plus", 0, 0, 100, 100).SceneObject.AddComponent<UIButtonHoldPress>();
        (button.MinInterval, button.AccelInterval) = (0.1f, 0.05f);
        button.SetHoldPressAction(() => times.Add(Clock.UnscaledTime));
        screen.Press(0, 0);
        world.Seconds(0.7f);
        // Due times count from the first call. The gaps are 0.2, 0.15 and then 0.1: each shrinks
        // by AccelInterval until MinInterval is reached. A call may come up to one frame late, but
        // the next due time must not shift with it.
        Assert.All([0.2, 0.35, 0.45, 0.55, 0.65], (due, step) =>
            Assert.InRange(times[step + 1] - times[0], due - 0.001, due + world.FrameSeconds + 0.001));
        // The finger is still down here, and switching the button on again must not take the old
        // hold up.
        button.IsActive = false;
        button.IsActive = true;
        var count = times.Count;
        world.Seconds(1);
        Assert.Equal(count, times.Count);
    }

    [Fact]
    public void OneRadioButtonIsChosen()
    {
        // Stays detached until its buttons and default selection are set, so the first frame finds
        // them complete.
        var group = SceneObject.Detached("Group").AddComponent<RadioButtonController>();
        group.OnChangeSelection.Add(selected => told.Add($"{selected}"));
        group.ButtonArray = [.. Enumerable.Range(0, 3).Select(i =>
        {
            var button = screen.Add<Sprite>($"{i}", i * 100, 0, 80, 80).SceneObject.AddComponent<RadioButton>();
            button.SelfButton = button.AddComponent<Button>();
            button.SelfButton.Clicked.Add(button.OnClickButton);
            button.ButtonBaseSprite = button.GetComponent<Sprite>();
            (button.ButtonBaseName.OnName, button.ButtonBaseName.OffName, button.ButtonBaseName.GrayOutName) = ("on", "off", "grey");
            return button;
        })];
        group.DefaultSelection = 1;
        group.SceneObject.SetParent(screen.Root);
        world.Frames();
        Assert.Equal("off on off", Looks());
        screen.Tap(200, 0);
        // Number 2 is picked three times, by two taps and by SetSelection, but told expects only
        // two reports. Neither the default selection nor the greying adds one.
        screen.Tap(200, 0);
        Assert.Equal("off off on", Looks());
        group.SetButtonEnableState(2, false);
        Assert.Equal("off off grey", Looks());
        group.SetButtonEnableState(2, true);
        // The choice outlasts the greying: the button comes back as "on", not "off", and its own
        // Button stays disabled because it is the chosen one.
        Assert.Equal("off off on", Looks());
        Assert.False(group.ButtonArray[2]!.SelfButton.Enabled);
        group.SetSelection(2);
        Assert.Equal(["2", "2"], told);

        string Looks() => string.Join(' ', group.ButtonArray.Select(button => button!.ButtonBaseSprite!.SpriteName));
    }
}
