/*
 * Checks what the draw list makes of a scene: the order and joining of its calls, the layers kept
 * for panels that stand still, clipping, and the release of pictures no longer shown. Add,
 * MakeCamera and Name build scenes in which each texture's name stands for what is drawn. Drawn
 * then builds the list and returns those names in drawing order. The release tests also need the
 * garbage collector, which AssertFreed drives.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public class DrawListTests
{
    [Fact]
    public void TrianglesAreDrawnByCameraQueueSortingOrderDistanceAndHierarchy()
    {
        using var world = new HeadlessWorld();
        // Made first but drawn last, so the result must come from Order and not from the order of
        // making.
        var late = MakeCamera(world, order: 1, layer: 1);
        MakeCamera(world, order: 0, layer: 0);
        Add("other camera", layer: 1);
        Add("near", z: 5);
        Add("far", z: 50);
        Add("far too", z: 50);
        Add("in front", sorting: 1, z: 90);
        Add("behind", queue: 2000, z: 1);
        Add("beside the picture", x: 60, z: 50);
        new SceneObject("panel").AddComponent<Panel>().Depth = 1;
        new SceneObject("in panel", World.Current.Scenes.FindObject("panel")).AddComponent<TextureWidget>().Texture = Name("panel");

        // The lower queue goes first although it is nearest, then far before near. Equal distances
        // keep the order of the hierarchy, a higher sorting order beats distance, and the panel
        // follows the meshes. The quad at x 60 is out of view and missing.
        Assert.Equal(["behind", "far", "far too", "near", "in front", "panel", "other camera"], Drawn());

        late.Order = -1;
        Assert.Equal("other camera", Drawn()[0]);
    }

    [Fact]
    public void NeighboursThatLookAlikeAreOneCall()
    {
        using var world = new HeadlessWorld();
        MakeCamera(world, order: 0, layer: 0);
        var texture = Name("shared");
        // Two materials over the same picture, 50 quads each, still make a single call.
        for (var i = 0; i < 100; i++) Add("", material: i < 50 ? texture.PlainMaterial : texture.Share().PlainMaterial);
        Assert.Equal(["shared"], Drawn());

        // Sorted before the others, so it doesn't split their run and adds just one call.
        Add("other", sorting: -1);
        Assert.Equal(["other", "shared"], Drawn());
    }

    [Fact]
    public void PanelsThatStandStillAreOneLayerUntilAnythingAboutThemLooksDifferent()
    {
        using var world = new HeadlessWorld();
        MakeCamera(world, order: 0, layer: 0).IsOrthographic = true;
        var list = World.State<DrawList>();
        list.FindLayers();
        var (texture, material) = (Name("picture"), new Material());
        var widgets = Enumerable.Range(0, 3).Select(depth =>
        {
            var panel = world.Make<Panel>();
            panel.Depth = depth;
            var widget = new SceneObject("Widget", panel.SceneObject).AddComponent<TextureWidget>();
            (widget.Texture, widget.Material) = (texture, material);
            return widget;
        }).ToArray();
        var middle = widgets[1];
        // The middle widget gets a material of its own, so changing it leaves the neighbours
        // alone. ToArray has already made the widgets, so giving the variable a new value here
        // doesn't reach them; the changes below do see the new one.
        material = middle.Material = new Material { Texture = texture };
        Action[] changes =
        [
            () => middle.Alpha = 0.5f, () => middle.Transform.LocalPosition = new(9, 0, 0), () => middle.Panel!.ClipSize = new(50, 50),
            () => material.Colour = Colour.Black, () => material.SetFloat("_Size", 1), () => material.Mask = Name("mask"),
        ];
        foreach (var change in changes)
        {
            // Thirty builds without a change are enough to join all three panels again after the
            // change before.
            Assert.Equal(1, LayersIn(frames: 30));
            change();
            // A change must show in the very next build, or an outdated picture would stay on the
            // screen.
            Assert.Equal(2, LayersIn(frames: 1));
        }
        LayersIn(frames: 30);
        // All three panels show this texture, so new pixels leave no layer standing.
        texture.Data.Changed();
        Assert.Equal(0, LayersIn(frames: 1));

        // Builds the list that many times and counts the layers after the last one.
        int LayersIn(int frames)
        {
            for (; frames > 0; frames--) list.Build();
            return list.Layers.Length;
        }
    }

    [Fact]
    public void AClippingPanelShowsOnlyItsRegionWithinThoseAboveIt()
    {
        using var world = new HeadlessWorld();
        // The outer region covers x 0 to 100 and y -50 to 50, the inner one x -30 to 30 and y -200
        // to 200. Both must hold a point, which leaves x 0 to 30 and y -50 to 50.
        var outer = world.Make<Panel>();
        (outer.ClipSize, outer.ClipCentre) = (new(100, 100), new(50, 0));
        var inner = new SceneObject("Inner", outer.SceneObject).AddComponent<Panel>();
        inner.ClipSize = new(60, 400);
        Assert.True(inner.Shows(new(10, 0, 0)));
        Assert.False(inner.Shows(new(-10, 0, 0)));
        Assert.False(inner.Shows(new(40, 0, 0)));
        Assert.False(inner.Shows(new(10, 80, 0)));

        // Moves the inner region to x 20 to 80, so 40 now lies in both.
        inner.ClipOffset = new(50, 0);
        Assert.True(inner.Shows(new(40, 0, 0)));
    }

    [Fact]
    public void WhatWasHiddenWhenAnAtlasWasReplacedShowsTheNewOne()
    {
        using var world = new HeadlessWorld();
        MakeCamera(world, order: 0, layer: 0);
        var (panel, atlas) = (world.Make<Panel>().SceneObject, Atlas("old"));
        var sprites = new[] { "Shown", "Hidden" }.Select(name => new SceneObject(name, panel).AddComponent<Sprite>()).ToArray();
        foreach (var sprite in sprites) (sprite.Atlas, sprite.SpriteName) = (atlas, "dot");
        Assert.Equal(["old"], Drawn());
        sprites[1].SceneObject.SetActive(false);
        // Replaced while the second sprite is hidden. If that one kept the old picture, "old"
        // would turn up as a call of its own once it is shown again.
        atlas.Replacement = Atlas("new");
        Assert.Equal(["new"], Drawn());
        sprites[1].SceneObject.SetActive(true);
        Assert.Equal(["new"], Drawn());

        static Atlas Atlas(string name) => new(Name(name), new AtlasSprite("dot", 0, 0, 1, 1));
    }

    [Fact]
    public void AHiddenPanelLetsGoOfPictures()
    {
        using var world = new HeadlessWorld();
        MakeCamera(world, order: 0, layer: 0);
        var panel = world.Make<Panel>().SceneObject;
        var data = ShowAndHide();
        AssertFreed(data);
        // A load that took the pixels just before must not have them swept from the card in each frame.
        var late = new Texture(data);
        // The data was freed a moment ago; a new texture on it makes it count as in use again.
        Assert.False(late.Data.IsFreed);
        late.DestroyNow();

        // In a method of its own, so that nothing here holds the picture.
        TextureData ShowAndHide()
        {
            var picture = new SceneObject("Picture", panel).AddComponent<TextureWidget>();
            var data = (picture.Texture = Name("shown")).Data;
            Assert.Equal(["shown"], Drawn());
            panel.SetActive(false);
            picture.SceneObject.DestroyNow();
            world.Frames(2);
            Assert.Empty(Drawn());
            Assert.Empty(Drawn());
            return data;
        }
    }

    [Fact]
    public void AScenesLastPictureGoesWithItEvenIfNobodySeesTheNextScene()
    {
        using var world = new HeadlessWorld();
        // Each scene loads as an empty one, so after the change there is no camera and nothing is
        // drawn that could push the old picture out.
        world.World.Scenes.Source = static _ => static () => { };
        var data = Show();
        world.World.Scenes.Load("next");
        world.Frames(2);
        Assert.Empty(Camera.All);
        AssertFreed(data);

        // A method of its own here too, so that no local of the test keeps the texture alive.
        TextureData Show()
        {
            MakeCamera(world, order: 0, layer: 0);
            var picture = new SceneObject("Picture", world.Make<Panel>().SceneObject).AddComponent<TextureWidget>();
            var data = (picture.Texture = Name("shown")).Data;
            Assert.Equal(["shown"], Drawn());
            return data;
        }
    }

    /// <summary>
    /// Pictures are freed once nothing refers to them, which only a collection finds out. One round
    /// may not be enough, as finalisers can release objects that only the next round collects, so
    /// it tries up to ten times.
    /// </summary>
    private static void AssertFreed(TextureData data)
    {
        for (var i = 0; i < 10 && !data.IsFreed; i++)
        {
            System.GC.Collect();
            System.GC.WaitForPendingFinalizers();
        }
        Assert.True(data.IsFreed);
    }

    /// <summary>
    /// The mask has the bit of one layer only, so each camera sees just the objects of its own
    /// layer.
    /// </summary>
    private static Camera MakeCamera(HeadlessWorld world, int order, int layer)
    {
        var camera = world.Make<Camera>();
        (camera.Order, camera.Mask) = (order, 1 << layer);
        return camera;
    }

    private static Texture Name(string name) => new(new TextureData(1, 1), name);

    /// <summary>
    /// Without a material each quad gets a new one with a texture named after it. With one given,
    /// name and queue have no effect on the drawing.
    /// </summary>
    private static void Add(string name, int layer = 0, float x = 0, float z = 0, int sorting = 0, int queue = 3000,
        Material? material = null)
    {
        if (!material.Exists()) material = new Material { Texture = Name(name), Queue = queue };
        var mesh = new SceneObject(name) { Layer = layer }.AddComponent<MeshRenderer>();
        mesh.Transform.Position = new(x, 0, z);
        (mesh.Shape, mesh.SortingOrder) = (MeshShape.Quad, sorting);
        mesh.Material = material;
    }

    /// <summary>
    /// Builds the list directly, without running a frame. Neighbours that were joined appear as one
    /// name.
    /// </summary>
    private static string[] Drawn()
    {
        var list = World.State<DrawList>();
        list.Build();
        return [.. list.Calls.ToArray().Select(call => call.Material!.Texture!.Name)];
    }
}
