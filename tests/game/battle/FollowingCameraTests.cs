/*
 * Sets two cameras on one fixed target and looks at them twice: after six frames, when they must
 * have moved without having arrived, and after five more seconds, when they must have settled.
 */
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

/// <summary>The two small cameras that need no fight around them.</summary>
public sealed class FollowingCameraTests
{
    [Fact]
    public void OneTrailsItsTargetAcross_TheOtherLooksAtItFromItsPlace()
    {
        using var world = new HeadlessWorld();
        var target = new SceneObject("Target");
        target.Transform.Position = new(1, 2, 3);
        var (follower, watcher) = (world.Make<CameraFollow>(), world.Make<SimpleCameraController>());
        follower.Target = watcher.Target = target;
        (watcher.DistanceToTarget, watcher.AngleToTarget, watcher.yRotationKakudo, watcher.TrackingSpeed) = (10, 30, 90, 5);
        world.Frames(6);
        Assert.InRange(follower.Transform.Position.X, 0.01f, 0.9f);
        Assert.InRange(watcher.Transform.Position.Y, 0.5f, 6);
        world.Seconds(5);
        Assert.True(Vector3.Distance(new(1, 2, 0), follower.Transform.Position) < 0.01f);
        // Ten away at 30 degrees makes 5 up and 8.66 across, and the turn of 90 lays the latter
        // along X: 1 - 8.66 = -7.66 and 2 + 5 = 7.
        Assert.True(Vector3.Distance(new(-7.66f, 7, 3), watcher.Transform.Position) < 0.01f);
        var ahead = watcher.Transform.Position + watcher.Transform.Forward * 10;
        Assert.True(Vector3.Distance(ahead, target.Transform.Position) < 0.01f);
    }
}
