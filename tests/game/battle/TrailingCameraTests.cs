/*
 * Checks two cameras that follow an object, each first on its way and then at rest. The
 * constructor makes the shared target at a place that differs on all three axes, so a mixed-up
 * axis would show.
 */
using System;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

/// <summary>The two cameras that need no stage.</summary>
public sealed class TrailingCameraTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    private readonly SceneObject target;

    public TrailingCameraTests()
    {
        target = world.Make<Box>("Target").SceneObject;
        target.Transform.Position = new(4, -2, 9);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void OneGlidesAfterItsTargetAndKeepsItsDepth()
    {
        var camera = world.Make<CameraFollow>();
        (camera.Target, camera.Transform.Position) = (target, new(0, 0, -5));
        world.Seconds(0.2f);
        // After 0.2 seconds the camera must be between its start and the target's x of 4: neither
        // still standing nor already there.
        Assert.InRange(camera.Transform.Position.X, 0.5f, 3.5f);
        world.Seconds(3);
        AssertNear(new(4, -2, -5), camera.Transform.Position);
    }

    [Fact]
    public void TheOtherLooksAtItsTargetFromItsOwnSide()
    {
        var camera = world.Make<SimpleCameraController>();
        (camera.Target, camera.DistanceToTarget, camera.TrackingSpeed) = (target, 10, 5);
        (camera.AngleToTarget, camera.yRotationKakudo) = (30, 90);
        world.Frames(6);
        Assert.InRange(camera.Transform.Position.X, -4.5f, -0.1f);
        world.Seconds(4);
        // The distance of 10 at 30 degrees splits into 8.66 sideways and 5 upwards, and the turn
        // of 90 degrees puts the camera on the side of negative x.
        AssertNear(new(4 - 8.66f, -2 + 5, 9), camera.Transform.Position);
        AssertNear(target.Transform.Position, camera.Transform.Position + camera.Transform.Forward * 10);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) => Assert.InRange(Vector3.Distance(expected, actual), 0, 0.02f);
}
