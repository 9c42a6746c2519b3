/*
 * Checks how drags, flicks and the wheel move scroll views, when the arrows of a wide list show,
 * and how items of unequal size are lined up. MakeView builds a view with far more content than
 * fits, and MakeArea lays a touch area over it that carries the component under test. The headless
 * screen then drags across that area, and the test compares the views' positions before and after.
 * Views glide on after a release, so the world has to run between two measurements.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common;
using ONYR.UI.Common.Interaction;
using ONYR.UI.Scenes.Myroom;
using Xunit;

namespace ONYR.Tests;

public sealed class ListTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    private readonly HeadlessScreen screen;

    public ListTests() => screen = new(world);

    public void Dispose() => world.Dispose();

    private ScrollView MakeView(string name, ScrollMovement movement)
    {
        var view = new SceneObject(name, screen.Root).AddComponent<ScrollView>();
        (view.Movement, view.Panel.ClipSize) = (movement, new(400, 400));
        var isWide = movement == ScrollMovement.Horizontal;
        // The content is ten times as long as the view in its direction of movement and just fits
        // across. Its own touch area is off, so that it takes no touches itself.
        screen.Add("Content", 0, 0, isWide ? 4000 : 400, isWide ? 400 : 4000,
            view.SceneObject).SceneObject.GetComponent<TouchArea>()!.Enabled = false;
        world.Frames();
        view.ResetPosition();
        return view;
    }

    /// <summary>Lies in front of the views.</summary>
    private SceneObject MakeArea()
    {
        var area = screen.Add("Area", 0, 0, 400, 400).SceneObject;
        // The component under test is put on this object, so drags reach it first and it decides
        // which view moves.
        area.AddComponent<Panel>().Depth = 5;
        return area;
    }

    /// <summary>How far the list and the pages are after a drag.</summary>
    private (bool HasScrolled, bool HasTurned) Drag(ScrollView list, ScrollView pages, Vector2 way)
    {
        // Lets the glide of an earlier drag run out, as otherwise its rest would count as movement
        // of this one.
        world.Seconds(3);
        var before = (list.Position.Y, pages.Position.X);
        screen.Drag(Vector2.Zero, way);
        // The list is read only up and down and the pages only sideways. The comparison is exact,
        // so the slightest movement counts.
        return (list.Position.Y != before.Y, pages.Position.X != before.X);
    }

    [Fact]
    public void TheFirstMovementDecidesBetweenListAndPages()
    {
        var (list, pages) = (MakeView("List", ScrollMovement.Vertical), MakeView("Pages", ScrollMovement.Horizontal));
        var area = MakeArea().AddComponent<PagerDragScrollView>();
        (area.ScrollView, area.PagerScrollView) = (list, pages);
        // An even diagonal still belongs to the list; with 30 up for 100 sideways the drag belongs
        // to the pages.
        Assert.Equal((true, false), Drag(list, pages, new(-100, 100)));
        Assert.Equal((false, true), Drag(list, pages, new(-100, 30)));
        // A hand that trembles still means the way that it has gone.
        var before = list.Position;
        screen.Drag(new(0, 0), new(-13, 0), release: false);
        // The step from (-13, 0) to (-14, 4) is steep when taken alone, but the way was already
        // decided by the 13 units before it.
        foreach (var (x, y) in new[] { (-14, 4), (-60, 4) }) screen.Move(x, y);
        screen.Release(-60, 4);
        Assert.Equal(before, list.Position);
        area.EnablePager(false);
        // The same drag turned the pages above; without the pager it scrolls the list.
        Assert.Equal((true, false), Drag(list, pages, new(-100, 30)));
    }

    [Fact]
    public void ADragAcrossAListIsAFlick()
    {
        var flicks = new List<float>();
        var list = MakeView("List", ScrollMovement.Vertical);
        var area = MakeArea().AddComponent<FlickDirectionSeparateScrollView>();
        area.ScrollView = list;
        area.OnFlickHorizontal = flicks.Add;
        // The list stands in for the pages too, since only HasScrolled is read.
        Assert.False(Drag(list, list, new(-100, 20)).HasScrolled);
        var before = list.Position;
        // Although sideways drags are kept from the list, a call of OnScroll must still move it.
        area.OnScroll(-1);
        world.Seconds(1);
        Assert.NotEqual(before, list.Position);
        list.ResetPosition();
        Assert.True(Drag(list, list, new(-20, 100)).HasScrolled);
        // Flicks are told in pixels, while drags are given in screen units. Taking the difference
        // of two points removes the offset of the origin. Single also proves that the steep drag
        // told no flick.
        var pixels = HeadlessScreen.ToPixels(100, 0).X - HeadlessScreen.ToPixels(0, 0).X;
        Assert.Equal(-pixels, Assert.Single(flicks), 0.5f);
    }

    [Fact]
    public void AListRunsOnFurtherAfterAHardFlick()
    {
        // Both drags take 4 frames, so 300 units mean 75 a frame and 60 units mean 15; the faster
        // one must glide further.
        Assert.True(Run(far: 300) > Run(far: 60));
        Assert.True(Run(far: 60) > Run(far: 60, isPlain: true) * 1.5f);

        float Run(float far, bool isPlain = false)
        {
            var list = MakeView("List", ScrollMovement.Vertical);
            if (!isPlain) list.SceneObject.AddComponent<ScrollViewDragEffect>();
            var area = MakeArea();
            area.AddComponent<DragScrollView>().ScrollView = list;
            world.Frames(2);
            screen.Drag(new(0, -150), new(0, -150 + far), frames: 4);
            // Measured from the release on, so the length of the drag itself does not count.
            var released = list.Position.Y;
            world.Seconds(2);
            // Without this the old area would lie over the next run's view at the same depth and
            // could catch its drag.
            area.DestroyNow();
            return list.Position.Y - released;
        }
    }

    [Fact]
    public void ArrowsTellWhereAWideListGoesOn()
    {
        var list = MakeView("List", ScrollMovement.Horizontal);
        // Joins the screen only after its sprites, view and bar are set. The bar is one object
        // shared by the list and the arrows.
        var arrows = SceneObject.Detached("Arrows").AddComponent<ScrollViewArrowController>();
        var (left, right) = (new SceneObject("Left", screen.Root), new SceneObject("Right", screen.Root));
        (arrows.ArrowLeftSprite, arrows.ArrowRightSprite) = (left.AddComponent<Sprite>(), right.AddComponent<Sprite>());
        (arrows.ItemScrollView, arrows.ScrollBar) = (list, list.HorizontalBar = screen.Root.AddComponent<ScrollBar>());
        arrows.SceneObject.SetParent(screen.Root);
        // At the start only the right arrow shows, in the middle both, at the end only the left
        // one.
        foreach (var (position, shown) in new[] { (0f, (false, true)), (0.5f, (true, true)), (1f, (true, false)) })
        {
            list.Position = new(position, 0);
            world.Frames(2);
            Assert.Equal(shown, (left.ActiveSelf, right.ActiveSelf));
        }
        // A view 5000 wide holds the whole content of 4000, so there is nowhere to go on and both
        // arrows vanish.
        list.Panel.ClipSize = new(5000, 400);
        world.Frames(2);
        Assert.Equal((false, false), (left.ActiveSelf, right.ActiveSelf));
    }

    [Fact]
    public void ItemsLieCloseTogetherWhateverTheirSize()
    {
        // Has to be announced before list.Add(2), which asks for an index beyond the two items 0
        // and 1.
        world.Expect("Index over");
        var view = SceneObject.Detached("View");
        view.AddComponent<ScrollView>().Movement = ScrollMovement.Horizontal;
        var grid = new SceneObject("Grid", view);
        grid.AddComponent<Grid>();
        grid.AddComponent<OnyrGrid>().Space = 10;
        var list = view.AddComponent<OnyrScrollView>();
        list.ItemObjs = [Item("Narrow", 0, 100, Pivot.Center), Item("Wide", 0, 200, Pivot.Left)];
        view.SetParent(screen.Root);

        list.Add(0);
        list.Add(1);
        Assert.Null(list.Add(2));
        list.Reposition(isSizeFit: true);
        // Narrow is centred at 0 and reaches to 50; with a space of 10 the next item begins at 60.
        // Wide has its pivot at the left edge, so its origin is exactly there. The names get a
        // number that counts from 1.
        Assert.Equal(["Narrow 1 0", "Wide 2 60"], list.GetChildList().Select(item => $"{item.Name} {item.Transform.LocalPosition.X}"));

        static SceneObject Item(string name, float x, int width, Pivot pivot)
        {
            var item = SceneObject.Detached(name);
            // The widget sits on a child, so the item's extent has to be found from what lies
            // below it, including its pivot.
            var face = new SceneObject("Face", item);
            face.Transform.LocalPosition = new(x, 0, 0);
            var widget = face.AddComponent<ONYR.Engine.Widget>();
            (widget.Width, widget.Pivot) = (width, pivot);
            return item;
        }
    }
}
