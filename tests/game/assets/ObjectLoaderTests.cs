/*
 * Covers the two sources of scene objects: ObjectLoader, which copies templates found by group and
 * path, and ObjectPool, which hands out copies again and keeps a limited number of assets. The
 * constructor ships three small templates in a built-in package before a loader is made. Loader
 * then builds a loader for a group, which the static methods of ObjectLoader find by the group's
 * name. The pool tests need no package, as they make their template and their materials
 * themselves.
 */
using System;
using System.IO;
using System.Linq;
using System.Numerics;
using ONYR.Assets;
using ONYR.Common.Utility;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;
using UIWidget = ONYR.Engine.Widget;

namespace ONYR.Tests;

public sealed class ObjectLoaderTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public ObjectLoaderTests()
    {
        Folders.Current.Shipped = Folders.Current.Data;
        // The scale of 2 and the place at 5 5 differ from the defaults, so that a test can tell
        // what a copy keeps from its template. The object gets the last part of the path as its
        // name, so "Icon/UnitIcon" makes a UnitIcon.
        var templates = new[] { "Icon/BigUnitIcon", "Icon/UnitIcon", "Window/Error" }.Select(path => new PackageEntry("template", path,
            NodeBinary.Write(YamlFile.Read($"object: {Path.GetFileName(path)}\nscale: [2, 2, 2]\nat: [5, 5]\ncomponents: {{ Widget: }}",
                "test.yaml", [])!)));
        File.WriteAllBytes(Path.Combine(Folders.Current.Shipped, BuiltIn.FileName), PackageFile.Write("builtin", [], [.. templates]));
    }

    public void Dispose() => world.Dispose();

    private static ObjectLoader Loader(string group, string root)
    {
        var holder = new SceneObject(group + " loader");
        // A loader makes itself known under its group's name when it becomes active. The holder is
        // off until both names are set, or it would do so without them.
        holder.SetActive(false);
        var loader = holder.AddComponent<ObjectLoader>();
        (loader.GroupName, loader.GroupRootPath) = (group, root);
        holder.SetActive(true);
        return loader;
    }

    [Fact]
    public void AGroupGivesCopiesOfItsTemplates()
    {
        world.Expect("見つかりませんでした。: [ Icon ]");
        Assert.Null(ObjectLoader.Instantiate("Icon", "UnitIcon", null));
        var loader = Loader("Icon", "Icon");
        // This name ends in the other one, UnitIcon. A search that took any path with that ending
        // could give the wrong template later on.
        Assert.NotNull(loader.Load("BigUnitIcon"));
        var parent = new SceneObject("Parent");
        var made = ObjectLoader.Instantiate<UIWidget>("Icon", "UnitIcon", parent)!;
        // A copy starts at the origin of its parent although its template stands at 5 5, but it
        // keeps the template's scale.
        Assert.Equal(("UnitIcon", parent, Vector3.Zero, new Vector3(2)),
            (made.Name, made.SceneObject.Parent, made.Transform.LocalPosition, made.Transform.LocalScale));
        Assert.Same(loader.Load("UnitIcon"), loader.Load("UnitIcon"));
        UIWidget? later = null;
        world.Run(loader.InstantiateAsync<UIWidget>("UnitIcon", parent, copy => later = copy));
        // One child was made at once and one by the coroutine. The template itself must not hang
        // under the parent.
        Assert.Equal(2, parent.Children.Count);

        world.Expect("リソースのロードに失敗 : [ Icon/Nothing ].");
        Assert.Null(loader.Instantiate("Nothing", parent));
        // Unloading forgets the templates but leaves the loader usable, so the next call reads the
        // package again.
        loader.Unload();
        Assert.Equal("UnitIcon", loader.Load("UnitIcon")!.Name);
    }

    [Fact]
    public void WhenOneOfTwoLoadersOfAGroupGoes_TheOtherTakesOver()
    {
        world.Expect("ローダーのグループ名が重複しています。");
        var (first, second) = (Loader("Window", ""), Loader("Window", "Window"));
        Assert.Same(first, ObjectLoader.GetLoader("Window", true));
        // The first loader answers for the group until it is switched off, and then the second has
        // to step in without being activated anew.
        first.SceneObject.SetActive(false);
        Assert.Same(second, ObjectLoader.GetLoader("Window", true));
        first.SceneObject.SetActive(true);
        // The first one comes back and goes once more. Its going must not take the entry of the
        // second with it.
        first.SceneObject.SetActive(false);
        Assert.Same(second, ObjectLoader.GetLoader("Window", true));
    }

    [Fact]
    public void FreeCopiesAreUsedAgain()
    {
        var pool = world.Make<ObjectPool>();
        var template = SceneObject.Detached("Spark");
        var first = pool.GetSceneObjectFromPool(template, Vector3.One, Quaternion.Identity)!;
        // A copy counts as free when it is inactive. The first is still active here, so another
        // has to be made.
        Assert.NotSame(first, pool.GetSceneObjectFromPool(template, Vector3.Zero, Quaternion.Identity));
        Assert.Null(pool.GetSceneObjectFromPool(template, Vector3.Zero, Quaternion.Identity, permitInstantiation: false));
        Assert.Contains(world.Messages, message => message.Text == "プールが枯渇しています．名前：Spark");
        first.SetActive(false);
        Assert.Same(first, pool.GetSceneObjectFromPool(template, new(7), Quaternion.Identity));
        Assert.Equal((true, new Vector3(7)), (first.ActiveSelf, first.Transform.Position));
        first.SetActive(false);
        first.DestroyNow();
        // A destroyed copy is inactive too, but it must not be handed out. The other copy is still
        // in use, so this call has to make a new one.
        Assert.NotSame(first, pool.GetSceneObjectFromPool(template, Vector3.Zero, Quaternion.Identity));
    }

    [Fact]
    public void TheAssetPoolDropsItsOldestKey()
    {
        var pool = world.Make<ObjectPool>();
        pool.MaxPoolSize = 2;
        var (a, b, newA, c) = (new Material(), new Material(), new Material(), new Material());
        pool.RegisterAsset("a", a);
        pool.RegisterAsset("b", b);
        // Registering a known key replaces its asset but doesn't make the key younger. So "a" is
        // still the oldest when "c" exceeds the limit of 2, and it goes instead of "b".
        pool.RegisterAsset("a", newA);
        pool.RegisterAsset("c", c);
        Assert.False(pool.HasPooledAsset("a"));
        // An asset that is pushed out of the pool is merely let go, as others may still use it.
        // Clearing with isDestroy ends those that are still inside.
        Assert.True(newA.Exists());
        Assert.Same(b, pool.GetPoolingAsset("b"));
        pool.ClearAssetPool(isDestroy: true);
        Assert.Equal((false, false, false), (pool.HasPooledAsset("b"), b.Exists(), c.Exists()));
    }
}
