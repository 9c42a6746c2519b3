using System;
using System.Collections.Generic;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class SkeletonTests
{
    private const string Arm = """
        bones:
          root: { at: [10, 0] }
          upper: { in: root }
          lower: { in: upper, at: [10, 0] }
          hand: { in: lower, at: [10, 0] }
          goal: { in: root, at: [10, 10] }
        slots:
          back: { bone: upper, shows: back }
          front: { bone: hand, shows: open }
        attachments:
          back: { back: { sprite: a, size: [2, 2] } }
          front: { open: { sprite: a, size: [2, 2] }, shut: { sprite: b, size: [4, 4] } }
        reaches: { arm: { bones: [upper, lower], target: goal, tip: [10, 0], mix: 0 } }
        motions:
          bend:
            length: 1
            upper: { turn: { 0: 0, 1: 90 } }
            slot front: { shows: { 0.5: shut } }
            order: { 0: [front, back] }
            events: { 0.25: swish }
          reach: { length: 1, reach arm: { mix: { 0: 1 } } }
        """;

    private static SkeletonData Read(string text = Arm)
    {
        var problems = new ContentProblems();
        var data = new SkeletonReader(problems, name => name is "a" or "b" ? (new Material { Name = name }, Rect.Unit, new Vector2(8, 8)) : null)
            .Read(YamlFile.Read(text, "arm.yaml", problems)!);
        Assert.Empty(problems);
        return data;
    }

    private static void Near(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{expected} but {actual}");

    [Fact]
    public void AMotionTurnsBonesSwapsPicturesAndOrdersSlots()
    {
        using var world = new HeadlessWorld();
        var figure = world.Make<SkeletonFigure>();
        figure.Data = Read();
        var (ended, events) = (0, new List<string>());
        figure.Loop = false;
        figure.MotionEvent.Add(events.Add);
        var track = figure.Play("bend");
        track.Completed.Add(() => ended++);
        Near(new(30, 0), figure.Pose![figure.Data.FindBone("hand")].Translation);

        world.Seconds(0.5f);
        Near(new Vector2(10, 0) + new Vector2(MathF.Sqrt(200)), figure.Pose![figure.Data.FindBone("hand")].Translation);
        Assert.Equal("b", figure.Geometry.Parts[0].Material!.Name);
        Assert.Equal(["swish"], events);
        world.Seconds(2);
        Near(new(10, 20), figure.Pose![figure.Data.FindBone("hand")].Translation);
        Assert.Equal(1, ended);
        Assert.Throws<ArgumentException>(() => figure.Play("missing"));
    }

    [Fact]
    public void ReachingBonesPutTheirTipOnTheTarget()
    {
        using var world = new HeadlessWorld();
        var figure = world.Make<SkeletonFigure>();
        figure.Data = Read();
        figure.Play("reach");
        Near(new(20, 10), figure.Pose![figure.Data.FindBone("hand")].Translation);
    }

    [Fact]
    public void ACopyTakesMotionsAndAttachmentsOfItsOwn()
    {
        var shared = Read();
        var copy = shared.Copy();
        copy.Motions.Clear();
        copy.Attach("front", "open", copy.FindAttachment("front", "shut")!);
        Assert.NotNull(shared.FindMotion("bend"));
        Assert.NotSame(copy.FindAttachment("front", "open"), shared.FindAttachment("front", "open"));
    }
}
