/*
 * Checks how cameras turn world positions into screen positions and back, how layer masks are read
 * from text, and how components learn that their object came into view or left it. The position
 * tests compare the camera's methods with each other, with its matrices and with known points.
 * Near allows for the rounding that such round trips bring.
 */
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public class CameraTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ScreenAndWorldPositionsLeadToEachOther(bool isOrthographic)
    {
        using var world = new HeadlessWorld();
        var camera = world.Make<Camera>();
        camera.IsOrthographic = isOrthographic;
        // A viewport off the middle and a turned camera, so that a forgotten offset or swapped
        // axis can't cancel out.
        camera.Viewport = new Rect(0.25f, 0.5f, 0.5f, 0.5f);
        camera.Transform.Position = new(3, 8, -5);
        camera.Transform.Euler = new(35, 20, 0);
        var point = new Vector3(4, 1, 6);

        var screen = camera.WorldToScreen(point);
        Assert.True(screen.Z > 0);
        Near(point, camera.ScreenToWorld(screen));
        var ray = camera.ScreenToRay(new(screen.X, screen.Y));
        // The ray's parameter is a distance from its origin, so the point's own distance must lead
        // back to it.
        Near(point, ray.At(Vector3.Distance(point, ray.Origin)));

        // Vectors are rows here, so the view comes before the projection. Dividing by W gives -1
        // to 1, and half of that plus 0.5 gives the 0 to 1 of the viewport.
        var clip = Vector4.Transform(new Vector4(point, 1), camera.View * camera.Projection);
        var viewport = camera.WorldToViewport(point);
        Assert.Equal(viewport.X, clip.X / clip.W / 2 + 0.5f, 4);
        Assert.Equal(viewport.Y, clip.Y / clip.W / 2 + 0.5f, 4);
    }

    [Fact]
    public void RightAndUpInTheWorldAreSoOnTheScreen_AndBehindIsNegative()
    {
        using var world = new HeadlessWorld();
        var camera = world.Make<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        var middle = camera.WorldToScreen(Vector3.Zero);
        // The middle of a screen of 1080 by 1920; Z is the distance in front of the camera, from
        // -10 to 0.
        Near(new Vector3(540, 960, 10), middle);
        var corner = camera.WorldToScreen(new(1, 1, 0));
        Assert.True(corner.X > middle.X && corner.Y > middle.Y);
        Assert.True(camera.WorldToScreen(new(0, 0, -11)).Z < 0);
    }

    /// <summary>
    /// Layer n is bit n, so "Default UI" is bits 0 and 5. Names may be in either case, numbers work
    /// as well, and "all but" clears bits from -1, in which all are set.
    /// </summary>
    [Theory]
    [InlineData("all", -1)]
    [InlineData("none", 0)]
    [InlineData("Default UI", 1 | 1 << 5)]
    [InlineData("all but ui, 3", ~(1 << 5 | 1 << 3))]
    public void LayersAreWrittenByName(string text, int bits) => Assert.Equal(bits, Layers.Parse(text).Bits);

    /// <summary>
    /// One unknown name spoils the whole text, although Default is known.
    /// </summary>
    [Fact]
    public void AnUnknownLayerIsRefused() => Assert.False(Layers.TryParse("Default Nowhere", null, out _));

    /// <summary>
    /// Disables itself when it goes out of view, so it can only come back if BecameVisible also
    /// reaches disabled components.
    /// </summary>
    private sealed class Watcher : Component
    {
        public int Shown;

        protected override void BecameVisible() => (Shown, Enabled) = (Shown + 1, true);
        protected override void BecameInvisible() => Enabled = false;
    }

    [Fact]
    public void ComponentsLearnWhenACameraShowsTheirObject_AlsoWhileTheyAreDisabled()
    {
        using var world = new HeadlessWorld();
        world.Make<Camera>();
        var mesh = world.Make<MeshRenderer>("Seen");
        mesh.Shape = MeshShape.Quad;
        var watcher = mesh.SceneObject.AddComponent<Watcher>();
        mesh.Transform.Position = new(0, 0, 5);
        world.Frames(2);
        Assert.Equal((1, true), (watcher.Shown, watcher.Enabled));

        // Far to the side at a depth of 5, and so out of the camera's view.
        mesh.Transform.Position = new(50, 0, 5);
        world.Frames(2);
        Assert.False(watcher.Enabled);

        mesh.Transform.Position = new(1, 0, 5);
        world.Frames(2);
        // Shown is 2 after several visible frames: the call comes once for each appearance, not
        // for each frame.
        Assert.Equal((2, true), (watcher.Shown, watcher.Enabled));
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{expected} is not {actual}");
}
