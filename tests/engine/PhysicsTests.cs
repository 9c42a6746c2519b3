/*
 * Builds small scenes of colliders and bodies on the ground plane, lets a HeadlessWorld run and
 * checks contacts, movement, queries and allocations. Shape makes a collider from a short text and
 * Body adds a Rigidbody to a circle. Ear and Bumper write down the callbacks they receive, so a
 * test can compare a whole history with the expected one. Distances are chosen so that results
 * follow from simple sums at 60 physics steps a second.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class PhysicsTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so every case starts with an empty world and
    /// disposes of it afterwards.
    /// </summary>
    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    public sealed class Ear : Component
    {
        /// <summary>
        /// One letter for each callback in order of arrival: b for begin, s for stay and e for end.
        /// </summary>
        public string Heard { get; set; } = "";
        public bool HidesOnContact { get; set; }

        protected override void ContactBegin(Contact contact)
        {
            Heard += "b";
            // Switches the object off from within the callback, while other contacts of the same
            // step may still be waiting.
            if (HidesOnContact) SceneObject.SetActive(false);
        }

        protected override void ContactStay(Contact contact) => Heard += "s";
        protected override void ContactEnd(Contact contact) => Heard += "e";

        /// <summary>
        /// Called by name from the events of an animation clip, which give the number as text.
        /// </summary>
        [Callable] private void Show(int isShown) => GetComponent<Collider>()!.Enabled = isShown != 0;
    }

    /// <summary>"circle R", "box WIDTH LENGTH" or "arc R HOLE ANGLE".</summary>
    private static Collider Shape(string shape, float x = 0, float z = 0, float turn = 0, bool isTrigger = false)
    {
        // The first word picks the collider and the rest are its sizes. Boxes are 2 high and
        // centred on height 0, and turn is in degrees about the upright axis.
        var words = shape.Split(' ');
        var n = words[1..].Select(float.Parse).ToArray();
        var thing = new SceneObject(shape) { Transform = { Position = new(x, 0, z), Euler = new(0, turn, 0) } };
        Collider made = words[0] switch
        {
            "circle" => thing.AddComponent<SphereCollider>(),
            "box" => thing.AddComponent<BoxCollider>(),
            _ => thing.AddComponent<ArcCollider>(),
        };
        if (made is SphereCollider circle) circle.Radius = n[0];
        if (made is BoxCollider box) box.Size = new(n[0], 2, n[1]);
        if (made is ArcCollider arc) (arc.Radius, arc.Hole, arc.Angle) = (n[0], n[1], n[2]);
        made.IsTrigger = isTrigger;
        return made;
    }

    private static Rigidbody Body(float x = 0, float z = 0) => Shape("circle 0.5", x, z).SceneObject.AddComponent<Rigidbody>();

    [Theory]
    [InlineData("circle 1", 0, "circle 1", 1.9f, 0, true)]
    [InlineData("circle 1", 0, "circle 1", 1.5f, 1.5f, false)]
    [InlineData("box 1 8", 90, "circle 0.5", 4.3f, 0, true)]
    [InlineData("box 1 8", 90, "circle 0.5", 0, 1.2f, false)]
    [InlineData("box 1 8", 45, "box 1 1", 2.5f, 2.5f, true)]
    [InlineData("box 1 8", 45, "box 1 1", -2, 2, false)]
    [InlineData("arc 4 0 90", 90, "circle 0.5", 4.4f, 0, true)]
    [InlineData("arc 4 0 90", 90, "circle 0.5", 2, 2.6f, true)]
    [InlineData("arc 4 0 90", 90, "circle 0.5", 2, 2.9f, false)]
    [InlineData("arc 4 0 90", 90, "circle 0.5", -1, 0, false)]
    [InlineData("arc 6 3 360", 0, "circle 0.5", 0, -2.4f, false)]
    [InlineData("arc 6 3 360", 0, "circle 0.5", 0, -2.6f, true)]
    [InlineData("arc 6 3 360", 0, "box 4 4", 0, 0, false)]
    [InlineData("arc 6 3 360", 0, "box 5 5", 0, 0, true)]
    [InlineData("arc 4 0 60", 0, "box 20 1", 9, 2, true)]
    public void ShapesTouchWhereTheyAreDrawn(string one, float turn, string other, float x, float z, bool touch)
    {
        var ear = Shape(one, turn: turn, isTrigger: true).SceneObject.AddComponent<Ear>();
        Shape(other, x, z);
        world.Frames();
        // The first step of a contact reports both its begin and its stay.
        Assert.Equal(touch ? "bs" : "", ear.Heard);
    }

    [Fact]
    public void AContactBeginsStaysAndEnds_AndOneThatIsSwitchedOffIsForgottenSilently()
    {
        var (trigger, visitor) = (Shape("circle 1", isTrigger: true), Shape("circle 1"));
        var (one, other) = (trigger.SceneObject.AddComponent<Ear>(), visitor.SceneObject.AddComponent<Ear>());
        world.Frames(2);
        trigger.Enabled = false;
        world.Frames();
        trigger.Enabled = true;
        world.Frames();
        (trigger.Enabled, trigger.Enabled) = (false, true);
        world.Frames();
        visitor.Transform.Position = new(5, 0, 0);
        world.Frames(2);
        // Two frames give bss, and the frame without the trigger adds nothing, not even an end.
        // Switching it on again gives bs, and so does off and on between two frames, since that
        // too forgets the contact. Moving away adds a single e, although two frames pass.
        Assert.Equal(("bssbsbse", "bssbsbse"), (one.Heard, other.Heard));
    }

    [Fact]
    public void AShotThatVanishesOnItsFirstContactHitsExactlyOne()
    {
        Shape("circle 1", isTrigger: true).SceneObject.AddComponent<Ear>().HidesOnContact = true;
        // Both victims overlap the shot from the start, so both contacts are due in the same step.
        Ear[] victims = [Shape("circle 1", 0.5f).SceneObject.AddComponent<Ear>(), Shape("circle 1", -0.5f).SceneObject.AddComponent<Ear>()];
        world.Frames(2);
        // The second contact must be dropped once the shot is hidden, and the first victim hears
        // neither stay nor end.
        Assert.Equal("b", victims[0].Heard + victims[1].Heard);
    }

    [Fact]
    public void PartedLayersNeitherBlockNorTouch()
    {
        Physics.Layers.Part(0, 4);
        Shape("box 10 1", z: 2).SceneObject.Layer = 4;
        Shape("box 10 1", z: 3, isTrigger: true).SceneObject.Layer = 4;
        var body = Body();
        var ear = body.SceneObject.AddComponent<Ear>();
        body.Velocity = new(0, 0, 6);
        world.Seconds(1);
        // At speed 6 the body covers the full 6 units in a second, straight through the wall at 2
        // and the trigger at 3.
        Assert.Equal((6, ""), (MathF.Round(body.Position.Z, 2), ear.Heard));
    }

    [Theory]
    [InlineData(6, false)]
    [InlineData(6, true)]
    [InlineData(200, false)]
    public void ABodySlidesAlongAThinWallIntoTheCorner_HoweverItIsMoved(float speed, bool byPosition)
    {
        // The wall faces lie at z 2 and x 4, so a body of radius 0.5 comes to rest at (3.5, 1.5).
        // At speed 200 it would move over 3 units a step, far more than the wall's thickness of
        // 0.1.
        Shape("box 40 0.1", z: 2.05f);
        Shape("box 0.1 40", 4.05f);
        var (body, velocity) = (Body(), new Vector3(speed, 0, speed));
        for (var step = 0; step < 60; step++)
        {
            if (byPosition) body.MovePosition(body.Position + velocity * Clock.Step);
            else body.Velocity = velocity;
            world.Frames();
        }
        Assert.True(Vector3.Distance(new(3.5f, 0, 1.5f), body.Position) < 0.01f, $"{body.Position}");
    }

    private sealed class Bumper : Component
    {
        public List<SceneObject> Hits { get; } = [];

        protected override void Bumped(Contact contact) => Hits.Add(contact.Other);
    }

    [Fact]
    public void AMovingBodyHearsOnceAStepWhatStopsIt()
    {
        var wall = Shape("box 40 1", z: 2).SceneObject;
        var body = Body();
        var bumper = body.SceneObject.AddComponent<Bumper>();
        // The wall's face is at 1.5, so the body is stopped at z 1. A step at speed 33 covers
        // 0.55: the first is free, and the second and third each run into the wall and report it
        // once.
        body.Velocity = new(0, 0, 33);
        world.Frames();
        Assert.Empty(bumper.Hits);
        world.Frames(2);
        Assert.Equal([wall, wall], bumper.Hits);
        // A body that merely rests against the wall and does not move hears nothing.
        body.Velocity = default;
        world.Frames();
        Assert.Equal(2, bumper.Hits.Count);
    }

    [Fact]
    public void TheLighterBodyGivesWay_AndMovesOfOneStepAddUp()
    {
        // The circles at 0 and 0.6 overlap by 0.4. Shared by mass, the light one moves 0.3 back
        // and the heavy one 0.1 on, to 0.7. The free body gains 1 on x from its velocity and 2 on
        // z from its two moves.
        var (light, heavy, free) = (Body(), Body(0.6f), Body(20));
        heavy.Mass = 3;
        free.Velocity = new(60, 0, 0);
        free.MovePosition(free.Position + Vector3.UnitZ);
        free.MovePosition(free.Position + Vector3.UnitZ);
        world.Frames();
        Assert.Equal([-0.3f, 0.7f, 21, 2],
            new[] { light.Position.X, heavy.Position.X, free.Position.X, free.Position.Z }.Select(x => MathF.Round(x, 3)));
    }

    [Fact]
    public void QueriesFindTriggersToo_ByMaskAndLength_NearestFirst()
    {
        // Seen from the origin, the trigger's surface is at 3 and the box's at 8. The ground's top
        // is at -0.5, so a level ray passes above it.
        var (far, near, ground) = (Shape("box 2 2", z: 9), Shape("circle 1", z: 4, isTrigger: true), Shape("box 50 50"));
        (far.SceneObject.Layer, ground.SceneObject.Layer, ground.Center) = (3, 4, new(0, -1.5f, 0));
        var (level, hits, found) = (new Ray(default, Vector3.UnitZ), new List<RaycastHit>(), new List<Collider>());
        Physics.RaycastAll(level, hits);
        Assert.Equal([(near, 3f), (far, 8f)], hits.Select(hit => (hit.Collider, hit.Distance)));
        Assert.True(Physics.Raycast(level, out var hit, mask: 1 << 3) && hit.Collider == far);
        Assert.False(Physics.Raycast(level, out _, length: 2.9f));
        // Height counts in queries: at 1.1 the ray passes over both the circle and the box, whose
        // tops are at 1.
        Assert.False(Physics.Raycast(level with { Origin = new(0, 1.1f, 0) }, out _));
        // Going down and forward in equal measure, the ray drops 10 from 9.5 to the ground while z
        // goes from -10 to 0.
        Assert.True(Physics.Raycast(new(new(5, 9.5f, -10), new(0, -1, 1)), out hit)
            && Vector3.Distance(hit.Point, new(5, -0.5f, 0)) < 0.001f);

        Physics.OverlapSphere(default, 3.1f, found);
        Assert.Equal([near, ground], found);
        near.Enabled = false;
        // The list is emptied before it is filled, for the earlier results are gone. The disabled
        // trigger is left out as well, and the mask removes the ground.
        Physics.OverlapSphere(default, 9, found, mask: ~(1 << 4));
        Assert.Equal([far], found);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(6)]
    public void AnAnimatorOnThePhysicsClockLosesNoShortHit(int stepsAFrame)
    {
        // With six steps a frame, a frame lasts 0.1 seconds, longer than the 0.06 for which the
        // clip switches the blade on. Events applied once a frame could miss the whole hit.
        world.FrameSeconds = stepsAFrame / 60.0;
        var blade = Shape("circle 1", isTrigger: true);
        blade.Enabled = false;
        blade.SceneObject.AddComponent<Ear>();
        var victim = Shape("circle 1").SceneObject.AddComponent<Ear>();
        var swing = new Clip { Length = 0.2f, IsLooping = true, Events = [new(0.12f, "Show", "1"), new(0.18f, "Show", "0")] };
        var animator = blade.SceneObject.AddComponent<Animator>();
        (animator.Clock, animator.Controller) = (AnimatorClock.Physics, new() { Layers = [new("Base Layer", [new("swing", swing)])] });
        world.Seconds(6);
        // Six seconds hold 30 rounds of the 0.2 second clip, and each must begin one contact.
        Assert.Equal(30, victim.Heard.Count(news => news == 'b'));
    }

    [Fact]
    public void ACrowdThatPushesAndTouchesAllocatesNothing()
    {
        Shape("box 40 1", z: 12);
        for (var i = 0; i < 80; i++)
        {
            // The bodies stand 1 apart with radius 0.5, so neighbours just touch, and all of them
            // push towards the wall.
            var body = Body(i % 10, i / 10);
            body.Velocity = new(0, 0, 3);
            // Without keepWorld the trigger takes its zero position relative to the body, and so
            // sits at its centre. With radius 0.7 it reaches into the neighbours.
            Shape("circle 0.7", isTrigger: true).SceneObject.SetParent(body.SceneObject, keepWorld: false);
            body.SceneObject.Children[0].AddComponent<Silent>();
        }
        // Gives lists and buffers time to grow to their full size, so that only the steady state
        // is measured.
        world.Seconds(6);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 30; i++) world.World.Frame(Clock.Step);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Takes part in the callbacks without allocating, which Ear could not do because it builds new
    /// strings.
    /// </summary>
    public sealed class Silent : Component
    {
        protected override void ContactStay(Contact contact) { }
    }
}
