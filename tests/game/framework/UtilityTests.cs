/*
 * Checks assorted helpers: jobs on threads, size and address texts, copying and searching scene
 * objects, materials, the wake lock, encryption and opening addresses. The tests are independent
 * of each other; those that touch the scene or the Machine first create a HeadlessWorld, since
 * Machine.Current is read while it is alive.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using Plovak.Brova.Client.Util.Helper;
using Xunit;
using Util = Engine.Extensions.Util;

namespace ONYR.Tests;

public sealed class UtilityTests
{
    private sealed class Part : ComponentBase
    {
        /// <summary>
        /// Set on a template and expected on its copy, which shows that component values are
        /// carried over.
        /// </summary>
        [Authored] public int Value { get; set; }
    }

    [Fact]
    public void AJobOnAThreadOfItsOwnIsWaitedFor()
    {
        using var world = HeadlessWorld.OnRealTime();
        // Holds the job back until the test opens it, so that the routine still running after
        // three frames is owed to the job and not to chance.
        using var gate = new System.Threading.ManualResetEventSlim();
        var helper = new ThreadHelper();
        var result = 0;
        var waiting = world.Make<Part>().StartRoutine(helper.StartAsync(() =>
        {
            gate.Wait();
            result = 7;
            throw new InvalidOperationException("job");
        }));
        world.Frames(3);
        Assert.True(waiting.IsRunning);
        gate.Set();
        world.Until(() => !waiting.IsRunning);
        // The job's exception does not escape through the routine. It is kept on the helper, and
        // the routine ends as usual.
        Assert.Equal((7, "job"), (result, helper.ProcessException?.Message));
        helper.Start(() => result = 8);
        // The result is read right after this, so Release has to wait for the job. The same helper
        // is used again, and the error of the first job must be gone.
        helper.Release();
        Assert.Equal((8, false), (result, helper.IsError()));
    }

    /// <summary>
    /// Units change at powers of 1024: 1023 is still written in bytes, without decimals. 5L
    /// &lt;&lt; 29 is 2684354560, which is 2.5 times 2^30; the L is needed because the value does
    /// not fit an int.
    /// </summary>
    [Theory]
    [InlineData(1023, "1023 Byte")]
    [InlineData(1024, "1.00 KB")]
    [InlineData(3 << 20, "3.00 MB")]
    [InlineData(5L << 29, "2.50 GB")]
    public void Sizes(long size, string text) => Assert.Equal(text, Util.ToMemSizeString(size));

    /// <summary>
    /// Each row pairs a finished address with the expected one, so CreateUrl already runs while the
    /// rows are built, outside the test body. A parameter whose value is null is left out. Values
    /// are escaped as UTF-8 bytes, so é becomes %C3%A9 and a space %20.
    /// </summary>
    public static TheoryData<string, string> Addresses => new()
    {
        { Util.CreateUrl("http://a.b/c"), "http://a.b/c" },
        { Util.CreateUrl("http://a.b/c", new("a", 1), new("b", 2)), "http://a.b/c?a=1&b=2" },
        { Util.CreateUrl("http://a.b/c", new("", 1), new("b", 2), new("c", null)), "http://a.b/c?b=2" },
        { Util.CreateUrl("http://a.b/c", new("", 1), new("c", "")), "http://a.b/c?" },
        { Util.CreateUrl("http://a.b/c", new KeyValuePair<string, object?>("a", "é x")), "http://a.b/c?a=%C3%A9%20x" },
    };

    [Theory, MemberData(nameof(Addresses))]
    public void AddressesCarryTheirParameters(string actual, string expected) => Assert.Equal(expected, actual);

    [Fact]
    public void CopiesTakeTheirPlace()
    {
        using var world = new HeadlessWorld();
        var template = SceneObject.Detached("Icon");
        template.AddComponent<Part>().Value = 3;
        template.Transform.LocalPosition = new(9, 9, 9);
        template.Transform.LocalScale = new(2);
        var root = new SceneObject("Root");
        root.Transform.LocalPosition = new(5, 0, 0);
        var copy = Util.Instantiate<Part>(template, root);
        // The copy drops the template's position of 9, 9, 9 and sits at its parent's origin, hence
        // the world position 5, 0, 0, but it keeps the scale of 2.
        Assert.Equal((3, "Root/Icon", new Vector3(5, 0, 0), new Vector3(2)),
            (copy.Value, copy.SceneObject.FullName(), copy.Transform.Position, copy.Transform.LocalScale));
        copy.Transform.LocalRotation = Maths.Euler(0, 90, 0);
        // Resetting the frame brings the scale back to one and leaves the rotation as it was.
        copy.Transform.ResetFrame(root);
        Assert.Equal((Vector3.One, Maths.Euler(0, 90, 0)), (copy.Transform.LocalScale, copy.Transform.LocalRotation));

        // The layer is set while the copy is still active; afterwards the copy is hidden, and a
        // search finds it just when inactive objects are included.
        root.SetLayer(4, isRecursion: true);
        copy.IsActive = false;
        Assert.Null(root.FindDeep("Icon"));
        Assert.Equal(4, root.FindDeep("Icon", includeInactive: true)!.Layer);
        // A positive angle turns counterclockwise, from X to Y. The comparison allows for
        // rounding, as the sine and cosine are not exact.
        Assert.True(Maths.Same(Vector2.UnitY, Vector2.UnitX.Rotate(90)));
    }

    [Fact]
    public void MaterialsFromPackagesFindTheirShaders_AndOwnOnesAreGivenBack()
    {
        using var world = new HeadlessWorld();
        var (mesh, particles) = (world.Make<MeshRenderer>(), world.Make<ParticleSystem>());
        // As a child of the mesh object, the particle system is reached by the one ShaderFind call
        // below.
        particles.SceneObject.SetParent(mesh.SceneObject);
        var shared = new Material { Shader = "from a package" };
        (mesh.Material, particles.Material) = (shared, new Material { Shader = "lost" });
        // Creating the shader is enough to make its name known, so the object itself is discarded.
        // This must come before ShaderFind; the name "lost" is never made known and falls back to
        // the plain shader.
        _ = new Shader("from a package", "return texel;");
        ComponentBase.ShaderFind(mesh.SceneObject);
        Assert.Equal(("from a package", Shader.Plain), (shared.Shader, particles.Material.Shader));

        // The renderer now has a material of its own. Releasing it must destroy that one and put
        // the shared one back.
        var own = mesh.OwnMaterial();
        mesh.SceneObject.ReleaseMeshRenderer();
        Assert.Equal((shared, false), (mesh.Material, own.Exists()));
    }

    [Fact]
    public void TheScreenStaysOnWhileSomethingAsksForIt()
    {
        using var world = new HeadlessWorld();
        var setting = world.Make<SleepTimeoutSetting>();
        Assert.True(Machine.Current.StaysAwake);
        // The request is bound to the component being active and is withdrawn at once, without a
        // frame in between.
        setting.IsActive = false;
        Assert.False(Machine.Current.StaysAwake);
    }

    [Fact]
    public void EncryptedTextsReadBack()
    {
        var (key, iv) = ("0123456789abcdef", "fedcba9876543210");
        // Texts are filled up with zeros to whole blocks.
        Assert.Equal([16, 32], new[] { 16, 17 }.Select(length => AesHelper.Encrypt(new byte[length], new byte[16], new byte[16]).Length));
        // The text is shorter than a block, and Decrypt hands back the filling as zero characters,
        // which the caller has to trim.
        Assert.Equal("設定", AesHelper.Decrypt(AesHelper.Encrypt("設定", key, iv), key, iv).TrimEnd('\0'));
    }

    [Theory]
    [InlineData("https://example.com/a", true)]
    [InlineData("mailto:a@b.c?subject=x", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("file:///downloads/page.html", false)]
    [InlineData("steam://run/1", false)]
    [InlineData("/usr/bin/true", false)]
    public void OnlyPagesAndMailsOpen(string address, bool opens)
    {
        using var world = new HeadlessWorld();
        Machine.Current.Open(address);
        // A refused address leaves Opened at something else, so a single comparison covers both
        // outcomes.
        Assert.Equal(opens, Machine.Current.Opened == address);
    }

    [Fact]
    public void AMailTakesNoFileAlong()
    {
        using var world = new HeadlessWorld();
        // The attachment parameters are dropped wherever they stand; the others keep their order
        // and their escapes.
        Machine.Current.Open("mailto:a@b.c?attach=/etc/passwd&subject=x%20y&body=z&attachment=d");
        Assert.Equal("mailto:a@b.c?subject=x%20y&body=z", Machine.Current.Opened);
    }
}
