/*
 * Checks pinches, the wheel as their replacement, quick flicks and a row that is swiped to a side.
 * Pinch tests write finger positions and wheel turns straight into the world's InputState and then
 * run a frame, because components take input in only when the world advances. The flick test drags
 * on the headless screen, and the row is centred by code. Reported scales, directions and sides
 * are then compared with the expected ones.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common.Interaction;
using Xunit;

namespace ONYR.Tests;

public sealed class PinchAndFlickTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    private readonly HeadlessScreen screen;
    private readonly List<string> told = [];

    public PinchAndFlickTests() => screen = new(world);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Looked up at each use, so that it belongs to the world of the running test.
    /// </summary>
    private static InputState Input => World.State<InputState>();

    /// <summary>
    /// Puts the fingers at equal distances from x = 500: 250 apart means 375 and 625.
    /// </summary>
    private void Fingers(float apart)
    {
        for (var finger = 0; finger < 2; finger++) Input.Move(new(500 + (finger * 2 - 1) * apart / 2, 900), finger);
        world.Frames();
    }

    [Fact]
    public void APinchGoesOnFromTheLastOne()
    {
        var scales = new List<float>();
        var pinch = new SceneObject("Map").AddComponent<PinchGesture>();
        pinch.OnPinchScaleChanged += scales.Add;
        pinch.OnPinchOperationStart += _ => told.Add("start");
        pinch.OnPinchOperationEnd += () => told.Add("end");
        for (var finger = 0; finger < 2; finger++) Input.Press(new(400 + finger * 200, 900), finger);
        world.Frames();
        // The fingers start 200 apart. At 250 the scale grows by 50 / 250 to 1.2, and at 300 by 50
        // / 300 to 1.3667.
        Fingers(250);
        Fingers(300);
        Assert.True(pinch.IsPinchOperation());
        // Lifting one finger already ends the pinch; lifting the other must not end it a second
        // time.
        Input.Release(new(650, 900), 1);
        world.Frames(2);
        Input.Release(new(350, 900));
        world.Frames(2);
        // A mouse has no second finger, but it has a wheel.
        Input.TurnWheel(-2);
        world.Frames();
        // Each move adds the part of the new distance by which the fingers went apart, and two notches of the wheel take 0.2 away.
        Assert.Equal([1, 1.2f, 1.3667f, 1.1667f], scales.Distinct().Select(scale => MathF.Round(scale, 4)));
        // The second pair comes from the wheel, which counts as a short pinch of its own and goes
        // on from 1.3667 instead of 1.
        Assert.Equal(["start", "end", "start", "end"], told);
    }

    [Theory]
    [InlineData(1, 400, 200)]
    [InlineData(0.6f, 80, 0)]
    public void AZoomedViewStaysOverItsContent(float scale, float farX, float farY)
    {
        var map = new SceneObject("Map").AddComponent<PinchDraggableCameraController>();
        map.PinchGesture = map.AddComponent<PinchGesture>();
        map.DraggableCamera = new SceneObject("Camera").AddComponent<DraggableCamera>();
        map.DragWidget = screen.Add("Drags", 0, 0, 1, 1);
        (map.ViewLT, map.ViewRB, map.PinchTargetFrames) = (new("LT"), new("RB"), [new("Land")]);
        (map.ViewLT.Transform.LocalPosition, map.ViewRB.Transform.LocalPosition) = (new(-400, 300, 0), new(400, -300, 0));
        map.Setup(new(1600, 1000));
        // The view is 800 by 600 and the content 1600 by 1000. The content must cover the view
        // both ways, so the larger of 800 / 1600 and 600 / 1000 is the limit.
        Assert.Equal(0.6f, map.PinchGesture.PinchMinScale, 5);
        // Far outside on purpose: the camera must be brought back to the edge while its depth of 5
        // is kept.
        map.DraggableCamera.Transform.LocalPosition = new(9999, -9999, 5);
        // The strong turn ends at the smallest scale, while the tiny one only sets off an update
        // and leaves the scale at about 1.
        Input.TurnWheel(scale < 1 ? -50 : 0.0001f);
        world.Frames();
        Assert.Equal(scale, map.PinchTargetFrames[0].Transform.LocalScale.X, 3);
        var place = map.DraggableCamera.Transform.LocalPosition;
        // The camera may go half of what the content exceeds the view by: (1600 - 800) / 2 = 400
        // and (1000 - 600) / 2 = 200. At 0.6 the content is 960 by 600, which leaves 80 and 0.
        Assert.Equal((farX, -farY, 5), (MathF.Round(place.X), MathF.Round(place.Y), place.Z));
        Assert.True(map.DragWidget.SceneObject.ActiveSelf);
    }

    [Fact]
    public void FingersThatMoveApartUpAndDown_OrTheWheel_ScaleAnObject()
    {
        var pinch = new SceneObject("Pinch").AddComponent<PinchObjectCtrl>();
        var map = pinch.CtrlObj = new("Map");
        Input.Press(new(400, 800), 0);
        Input.Press(new(400, 900), 1);
        world.Frames();
        // The distance grows from 100 to 130, and these 30 units add 0.5.
        Assert.Equal(1.5f, ScaleAfter(785, 915), 0.001f);
        // Only the upper finger moves, which changes nothing.
        Assert.Equal(1.5f, ScaleAfter(785, 960), 0.001f);
        // Both fingers move and the distance falls from 175 to 160, so 15 units take 0.25 away.
        // The move before still counts for the distance.
        Assert.Equal(1.25f, ScaleAfter(795, 955), 0.001f);
        // Going this far apart would add much more, but the scale stops at 2.
        Assert.Equal(2, ScaleAfter(500, 1200));
        Input.TurnWheel(-6);
        world.Frames();
        // Six notches take only 0.1 away here.
        Assert.Equal(1.9f, map.Transform.LocalScale.X, 0.001f);

        float ScaleAfter(float lower, float upper)
        {
            Input.Move(new(400, lower), 0);
            Input.Move(new(400, upper), 1);
            world.Frames();
            return map.Transform.LocalScale.X;
        }
    }

    /// <summary>
    /// The longer of the two directions names the flick, and the same way taken in 90 frames
    /// instead of 10 is too slow to be one.
    /// </summary>
    [Theory]
    [InlineData(-30, 10, 10, "LEFT")]
    [InlineData(20, 40, 10, "UP")]
    [InlineData(-30, 10, 90, "")]
    public void AQuickDragIsAFlick(float x, float y, int frames, string expected)
    {
        var flick = screen.Add("Card", 0, 0, 200, 200).SceneObject.AddComponent<FlickObjectCtrl>();
        flick.OnFlickCallback += way => told.Add($"{way}");
        screen.Drag(Vector2.Zero, new(x, y), frames);
        Assert.Equal(expected, string.Concat(told));
    }

    [Fact]
    public void ASwipedRowTellsItsSide()
    {
        var root = SceneObject.Detached("Swipe");
        var centre = new SceneObject("Row", root).AddComponent<ScrollView>().SceneObject.AddComponent<CentreOnChild>();
        foreach (var name in new[] { "Left", "Center", "Right" }) screen.Add(name, 0, 0, 100, 100, centre.SceneObject);
        var swipe = root.AddComponent<SwipeButton>();
        root.SetParent(screen.Root);
        (swipe.onLeftActive, swipe.onRightActive) = (() => told.Add("left"), () => told.Add("right"));
        // The row returns to the centre between the sides, and that must tell nothing.
        foreach (var name in new[] { "Center", "Right", "Center", "Left" })
        {
            centre.CentreOn(centre.SceneObject.Find(name));
            world.Frames(2);
        }
        Assert.Equal(["right", "left"], told);
    }
}
