/*
 * Checks skeletons from their text form to the drawn figure: motions, events, reaching bones,
 * drawing order, copies and the packed format. The tests share the small arm below, which Source
 * parses and Read binds to two atlases named after its sprites. Figures play its motions in a
 * headless world, and the tests compare bone positions, geometry or draw calls with values worked
 * out by hand, or with a second figure.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class SkeletonTests
{
    /// <summary>
    /// Unturned, the hand lies at 10 + 10 + 10 = 30 on the x axis, and upper turns about (10, 0)
    /// with the hand 20 away. The goal is at (20, 10). The reach has a mix of 0, so it does nothing
    /// until the reach motion sets it to 1.
    /// </summary>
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

    private static SkeletonSource Source(string text = Arm)
    {
        var problems = new ContentProblems();
        var source = new SkeletonReader(problems).Read(YamlFile.Read(text, "arm.yaml", problems)!);
        // The reader collects problems instead of throwing, so a mistake in the text has to be
        // caught here.
        Assert.Empty(problems);
        return source;
    }

    private static SkeletonData Read(string text = Arm) => Source(text).Bind([Pictures("a"), Pictures("b")]);

    private static Atlas Pictures(string name) =>
        new(new Texture(new TextureData(8, 8), name), new AtlasSprite(name, 0, 0, 8, 8)) { Name = name };

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{expected} but {actual}");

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
        // Play sets the pose of time 0 at once, without a frame in between.
        Near(new(30, 0), figure.Pose![figure.Data.FindBone("hand")].Translation);

        world.Seconds(0.5f);
        // Halfway the arm is turned by 45 degrees, so the hand is 20 * cos 45 = sqrt(200), about
        // 14.14, from the root in both x and y.
        Near(new Vector2(10, 0) + new Vector2(MathF.Sqrt(200)), figure.Pose![figure.Data.FindBone("hand")].Translation);
        // The motion's order draws front first, and from 0.5 on front shows shut, whose sprite is
        // in atlas b.
        Assert.Equal("b", figure.Geometry.Parts[0].Material!.Name);
        Assert.Equal(["swish"], events);
        // Runs well past the length of 1: without a loop the last pose stays, and Completed comes
        // once.
        world.Seconds(2);
        Near(new(10, 20), figure.Pose![figure.Data.FindBone("hand")].Translation);
        Assert.Equal(1, ended);

        // Nobody has left the screen for months.
        figure.Play("bend", loop: true).Time = 1e7 + 0.2;
        // Goes from 0.2 to 0.5 within a loop, so the event at 0.25 fires once more and not for the
        // loops skipped. At 1e7 a float could hold whole seconds only, so the time needs the
        // precision of a double.
        world.Seconds(0.3f);
        Near(new Vector2(10, 0) + new Vector2(MathF.Sqrt(200)), figure.Pose![figure.Data.FindBone("hand")].Translation);
        Assert.Equal(["swish", "swish"], events);
        Assert.Throws<ArgumentException>(() => figure.Play("missing"));
    }

    [Fact]
    public void WhatMustBeSeenShowsThroughTheFigureThatCoversIt_ButNotThroughOneBeforeThat()
    {
        using var world = new HeadlessWorld();
        world.Make<Camera>();
        var ground = world.Make<MeshRenderer>();
        (ground.Shape, ground.Material, ground.ShowsThrough) = (MeshShape.Quad, new Texture(new(8, 8), "ground").PlainMaterial, true);
        ground.Transform.Position = new(0, 0, 300);
        var (covering, nearer) = (world.Make<SkeletonFigure>(), world.Make<SkeletonFigure>());
        (covering.Data, nearer.Data) = (Read(), Read());
        (covering.Transform.Position, nearer.Transform.Position) = (new(0, 0, 200), new(0, 0, 100));
        covering.SceneObject.AddComponent<LetsThrough>();

        // The ground is farthest away, then the covering figure, then the nearer one. The extra
        // passes for showing through come right after the covering figure and before the nearer
        // one, which therefore hides the ground as usual.
        Assert.Equal(["plain", "figure", "beneath", "covering", "through", "figure"], Shaders());
        ground.SceneObject.SetActive(false);
        Assert.Equal(["figure", "figure"], Shaders());

        string[] Shaders()
        {
            var list = World.State<DrawList>();
            // Calls has to be read after Build, which takes in what was switched since the last
            // time.
            list.Build();
            return [.. list.Calls.ToArray().Select(call => call.Material!.Shader)];
        }
    }

    [Fact]
    public void ReachingBonesPutTheirTipOnTheTarget()
    {
        using var world = new HeadlessWorld();
        var figure = world.Make<SkeletonFigure>();
        figure.Data = Read();
        figure.Play("reach");
        // The mix is 1 from time 0, so no frame is needed. The goal is about 14.14 from the root,
        // within the 20 that both bones reach.
        Near(new(20, 10), figure.Pose![figure.Data.FindBone("hand")].Translation);
    }

    [Fact]
    public void ACopyTakesMotionsAndAttachmentsOfItsOwn()
    {
        var shared = Read();
        var copy = shared.Copy();
        copy.Motions.Clear();
        // Puts the shut picture under the name open in the copy; the shared skeleton must keep its
        // own.
        copy.Attach("front", "open", copy.FindAttachment("front", "shut")!);
        Assert.NotNull(shared.FindMotion("bend"));
        Assert.NotSame(copy.FindAttachment("front", "open"), shared.FindAttachment("front", "open"));
    }

    [Fact]
    public void APackedSkeletonIsTheOneThatWasWritten()
    {
        using var world = new HeadlessWorld();
        // Writes the unbound source, so the pictures have to be bound again after reading.
        var packed = SkeletonBinary.Read(new MemoryStream(SkeletonBinary.Write(Source()))).Bind([Pictures("a"), Pictures("b")]);
        var (figure, again) = (world.Make<SkeletonFigure>(), world.Make<SkeletonFigure>());
        (figure.Data, again.Data) = (Read(), packed);
        foreach (var motion in (string[])["bend", "reach"])
        {
            figure.Play(motion);
            again.Play(motion);
            // At 0.6 the bend is past its change of picture at 0.5, so that key must have survived
            // the packing as well.
            world.Seconds(0.6f);
            Assert.Equal(figure.Pose![1], again.Pose![1]);
            // Two slots with one quad of four corners each. The vertices are compared exactly,
            // without a tolerance.
            Assert.Equal(2 * 4, figure.Geometry.VertexCount);
            Assert.Equal(figure.Geometry.Vertices.ToArray(), again.Geometry.Vertices.ToArray());
        }
        Assert.Throws<InvalidDataException>(() => SkeletonBinary.Read(new MemoryStream(new byte[8])));
    }
}
