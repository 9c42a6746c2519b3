/*
 * Checks scroll views and what works with them: recycling lists, pagers that centre a child,
 * scroll bars, grids and tables. MakeView and MakeList build a view on a headless screen, where y
 * grows upwards. The tests then move it by code or by simulated fingers and wheels, let frames or
 * seconds pass, and compare positions, visible rows and reported events. Most list checks go
 * through Shown, which reads item numbers from the row names that the Fill callback sets.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ScrollTests
{
    private static ScrollView MakeView(SceneObject parent, int width, int height, ScrollMovement movement = ScrollMovement.Vertical)
    {
        var view = new SceneObject("view", parent).AddComponent<ScrollView>();
        view.Panel.ClipSize = new(width, height);
        view.Movement = movement;
        return view;
    }

    /// <summary>A list 300 high with items of 100, and what its rows were filled with. Without items it has no end.</summary>
    private static (RecyclingList List, ScrollView View, List<string> Filled) MakeList(HeadlessScreen screen, int items, int rows = 5)
    {
        var view = MakeView(screen.Root, 400, 300);
        var list = new SceneObject("list", view.SceneObject).AddComponent<RecyclingList>();
        // With the list at 100, item 0 is centred at y 100 and each further one lies 100 lower, so
        // a view from 150 to -150 shows 0, -1 and -2. Indexes run downwards: 20 items give -19 to
        // 0, and no items give 0 to 0, which the list takes as having no end.
        list.Transform.LocalPosition = new(0, 100, 0);
        (list.MinIndex, list.MaxIndex) = (Math.Min(1 - items, 0), 0);
        var filled = new List<string>();
        list.Fill = (row, _, index) =>
        {
            // The name carries the index, and Shown parses it back.
            row.Name = $"{index}";
            filled.Add(row.Name);
        };
        for (var i = 0; i < rows; i++) screen.Add($"row {i}", 0, -i * 100, 400, 90, list.SceneObject);
        return (list, view, filled);
    }

    /// <summary>The places of the rows of which the view shows a part.</summary>
    private static string Shown(RecyclingList list) => string.Join(' ', list.Rows.Where(row => row.ActiveSelf)
        .Where(row => MathF.Abs(list.GetComponentInParent<ScrollView>()!.Panel.View.Centre.Y - row.Transform.LocalPosition.Y - 100) < 190)
        .Select(row => int.Parse(row.Name)).OrderDescending());

    /// <summary>
    /// Content of 100 is centred in the view's 300, hence 0. Content of 500 has its top at the
    /// view's 150, so its centre lies at 150 - 250 = -100.
    /// </summary>
    [Theory]
    [InlineData(100, 0)]
    [InlineData(500, -100)]
    public void WhatFitsLiesInTheMiddle_AndMoreStartsAtTheTop(int height, float middle)
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var view = MakeView(screen.Root, 400, 300);
        (view.ContentPivot, view.CentresWhatFits) = (Pivot.Top, true);
        // Placed at 40, which is right in neither case, so ResetPosition has to move it.
        screen.Add("content", 0, 40, 400, height, view.SceneObject);
        view.ResetPosition();
        Assert.Equal(middle, view.ContentBounds.Centre.Y - view.Panel.View.Centre.Y, 1);
    }

    [Fact]
    public void AListFillsOnlyWhatIsNew_AndJumpsLandRight()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var (list, view, filled) = MakeList(screen, 1000);
        world.Frames();
        // Shown counts a row whose centre is less than 190 from the view's. Half the view and half
        // a row make 150 + 45 = 195, so a sliver of under 5 is left out.
        Assert.Equal("0 -1 -2", Shown(list));
        filled.Clear();

        // Moving the content up by 50 brings item -3 into view, but the five rows already hold 0
        // to -4, so nothing is filled.
        view.Move(new(0, 50));
        Assert.Empty(filled);
        // Position runs from 0 at the start to 1 at the end, so this jumps over nearly all the
        // items. Distinct allows a row to be filled more than once, as long as five different
        // items come up.
        view.Position = new(0, 1);
        Assert.Equal("-997 -998 -999", Shown(list));
        Assert.Equal(5, filled.Distinct().Count());
        // Halfway, the view's centre lies between items -499 and -500, so four rows show at least
        // in part.
        view.Position = new(0, 0.5f);
        Assert.Equal("-498 -499 -500 -501", Shown(list));
        view.ResetPosition();
        Assert.Equal("0 -1 -2", Shown(list));
        Assert.Equal(0, view.Position.Y);

        filled.Clear();
        list.Refresh();
        Assert.Equal(5, filled.Count);
        // The new range has two items left, so the row that showed -2 must be out of sight after
        // the next frame.
        list.MinIndex = -1;
        world.Frames();
        Assert.Equal("0 -1", Shown(list));
    }

    [Fact]
    public void AnEndlessListGoesBothWays()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var (list, view, _) = MakeList(screen, items: 0);
        world.Frames();
        // With the content 1000 lower, places above 0 come into view: item 9 is in the middle, at
        // 9 * 100 + 100 - 1000 = 0.
        view.Move(new(0, -1000));
        Assert.Equal("10 9 8", Shown(list));
        // Letting go brings a list with ends back into its range; this one has no range to return
        // to, so it must stay.
        view.Press(true);
        view.Press(false);
        world.Seconds(1);
        Assert.Equal("10 9 8", Shown(list));
    }

    [Fact]
    public void ADragScrollsRunsOnAndComesBack()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var (list, view, _) = MakeList(screen, 20);
        world.Frames();
        screen.Drag(new(0, 0), new(0, 100), frames: 5);
        var left = view.Transform.LocalPosition.Y;
        Assert.InRange(left, 85, 125);
        world.Seconds(3);
        // The finger has let go, so whatever is gained in these three seconds comes from momentum.
        Assert.True(view.Transform.LocalPosition.Y > left + 100);

        screen.Drag(new(0, -100), new(0, 140), frames: 3);
        world.Seconds(0.1f);
        // 0.001 of the way is less than 2 units from the start, so the pull down by 140 goes past
        // the top.
        view.Position = new(0, 0.001f);
        screen.Drag(new(0, 0), new(0, -140), frames: 30, release: false);
        // At rest the view's top is at 150. Above 155 the list is held beyond its start, and it
        // comes back after the release.
        Assert.True(view.Panel.View.Top > 155);
        screen.Release(0, -140);
        world.Seconds(2);
        Assert.Equal(150, view.Panel.View.Top, 0.5f);

        var (few, fits, _) = MakeList(screen, 2);
        world.Frames();
        // Both lists lie in the same place, so the first is switched off to leave the drag to the
        // second. Its two items take 200 of the 300 and must not move.
        view.SceneObject.SetActive(false);
        screen.Drag(new(0, 100), new(0, 0));
        Assert.Equal(0, fits.Transform.LocalPosition.Y);
        Assert.Equal("0 -1", Shown(few));
    }

    /// <summary>Also on a slow computer, where a whole flick lies between three frames.</summary>
    [Theory]
    [InlineData(60, 4)]
    [InlineData(15, 1)]
    public void AFlickRunsOn_AndATapAfterItMovesNothing(int frameRate, int moves)
    {
        using var world = new HeadlessWorld { FrameSeconds = 1.0 / frameRate };
        var screen = new HeadlessScreen(world);
        var (list, view, _) = MakeList(screen, 100);
        var clicks = 0;
        world.Frames();
        foreach (var row in list.Rows) row.AddComponent<Button>().Clicked.Add(() => clicks++);
        // The finger goes another 80 between its last move and the release. At 15 frames a second
        // with a single move, that is a large part of the flick, and it has to count towards the
        // speed.
        screen.Drag(new(0, -100), new(0, 0), moves, release: false);
        screen.Release(0, 80);
        world.Seconds(4);
        var rested = view.Transform.LocalPosition.Y;
        Assert.InRange(rested, 600, 2000);
        screen.Tap(0, 0);
        // Just the tap counts as a click: the flick also began on a row with a button, but it
        // turned into a drag.
        Assert.Equal(1, clicks);
        world.Seconds(1);
        Assert.Equal(rested, view.Transform.LocalPosition.Y);
        // Who has stopped, and trembles while letting go, finds the list where it was.
        screen.Drag(new(0, -100), new(0, 0), moves, release: false);
        // After a second without movement the speed of the drag is used up, so the last 4 units
        // merely shift the list and set nothing running.
        world.Seconds(1);
        rested = view.Transform.LocalPosition.Y;
        screen.Release(0, 4);
        world.Seconds(4);
        Assert.InRange(view.Transform.LocalPosition.Y - rested, 0, 5);
        // Nobody aims at rows that run past: that finger only stops them.
        screen.Drag(new(0, -100), new(0, 0), moves, release: false);
        screen.Release(0, 80);
        screen.Tap(0, 0);
        Assert.Equal((1, Vector2.Zero), (clicks, view.Momentum));
    }

    [Fact]
    public void AVerticalListInAHorizontalPagerGetsItsDrags_AndThePagerTheOthers()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var pager = MakeView(screen.Root, 400, 400, ScrollMovement.Horizontal);
        var pages = new SceneObject("pages", pager.SceneObject).AddComponent<CentreOnChild>();
        var lists = new List<ScrollView>();
        for (var page = 0; page < 3; page++)
        {
            var frame = new SceneObject($"page {page}", pages.SceneObject);
            frame.Transform.LocalPosition = new(page * 400, 0, 0);
            lists.Add(MakeView(frame, 400, 400));
            for (var row = 0; row < 10; row++)
                screen.Add($"row {row}", 0, 150 - row * 100, 400, 90, lists[page].SceneObject).SceneObject.AddComponent<Button>();
        }
        var told = new List<string>();
        pages.Centred.Add((SceneObject page) => told.Add(page.Name));
        pages.Finished.Add(() => told.Add("rest"));

        // The way is mostly upwards, 80 against 10, so the inner list takes the drag and the pager
        // stays put.
        screen.Drag(new(0, 0), new(10, 80));
        Assert.True(lists[0].Transform.LocalPosition.Y > 60);
        Assert.Equal(0, pager.Transform.LocalPosition.X);

        // The pager is dragged 120 to the left, so page 0 is still nearer, at 120 against 280, and
        // yet the page turns. Centred reports the choice at the release, Finished the arrival.
        screen.Drag(new(100, 0), new(-20, 10));
        Assert.Equal(["page 1"], told);
        world.Seconds(2);
        Assert.Equal(["page 1", "rest"], told);
        Assert.Equal(-400, pager.Transform.LocalPosition.X);

        told.Clear();
        // Centring what is centred already reports both events again, so code that waits for
        // Finished goes on.
        pages.CentreOn(pages.CentredObject);
        Assert.Equal(["page 1"], told);
        world.Seconds(0.1f);
        Assert.Equal(["page 1", "rest"], told);
    }

    /// <summary>
    /// The parts add up to 1, 1, 0.2 and 15.6 notches. A small total turns nothing, and a long
    /// swipe still turns no more than one page.
    /// </summary>
    [Theory]
    [InlineData("a notch of a mouse", 1, 1, 1)]
    [InlineData("eight parts of a notch, as from a fine wheel", 0.125f, 8, 1)]
    [InlineData("fingers that rest on a touchpad", 0.02f, 10, 0)]
    [InlineData("a hard swipe that runs on", 0.13f, 120, 1)]
    public void ASwipeOfATouchpadTurnsOnePage(string what, float part, int frames, int page)
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var view = MakeView(screen.Root, 400, 400, ScrollMovement.Horizontal);
        var pages = new SceneObject("pages", view.SceneObject).AddComponent<CentreOnChild>();
        for (var i = 0; i < 4; i++) screen.Add($"{i}", i * 400, 0, 400, 400, pages.SceneObject);
        world.Frames();
        // A negative down or a positive right turns forward and the opposite turns back, so after
        // each pair the view is on page 0 again.
        foreach (var (down, right, expected) in new[] { (-1, 0, page), (1, 0, 0), (0, 1, page), (0, -1, 0) })
        {
            for (var i = 0; i < frames; i++) screen.TurnWheel(0, 0, down * part, right * part);
            // Gives the page time to arrive and parts this swipe from the next.
            world.Seconds(1);
            // The description stands on both sides so that a failure names its case.
            Assert.Equal((what, -400 * expected), (what, (int)MathF.Round(view.Transform.LocalPosition.X)));
        }
    }

    [Fact]
    public void ScrollBarsShowAndMoveTheView()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var (_, view, _) = MakeList(screen, 12);
        var track = screen.Add("track", 250, 0, 20, 300);
        var bar = track.SceneObject.AddComponent<ScrollBar>();
        bar.IsVertical = true;
        bar.Bar = screen.Add("bar", 0, 0, 20, 20, track.SceneObject);
        var changes = 0;
        bar.Changed.Add(() => changes++);
        view.VerticalBar = bar;
        world.Frames();
        // The bar takes the same share of the track as the view does of the content: 300 * 300 /
        // 1200 = 75, which leaves 225 to travel.
        Assert.Equal(75, bar.Bar.Height);
        var fade = view.Panel.Fades.Y;
        // At the start the fade lies at the far edge alone, in Y; halfway through, both edges have
        // it.
        Assert.True(fade > 0 && view.Panel.Fades.X == 0);
        view.Position = new(0, 0.5f);
        // A move made through the view carries the bar along without raising Changed, while a
        // finger on the bar does raise it.
        Assert.Equal((0.5f, 0), (bar.Value, changes));
        Assert.Equal(new(fade, fade), view.Panel.Fades);

        bar.GetComponentInChildren<TouchArea>()!.Enabled = true;
        bar.Bar.GetComponent<TouchArea>()!.Enabled = false;
        // Taken hold of near its end it stays where it is, and follows the finger from there.
        screen.Drag(new(250, 30), new(250, 27), release: false);
        // The bar reaches from 37.5 to -37.5, so 30 is near its upper end, and 3 units down are 3
        // of the 225. Had its middle jumped to the finger, the value would have dropped below 0.5.
        Assert.Equal(0.5f + 3 / 225f, view.Position.Y, 3);
        screen.Release(250, 27);
        // The track ends at -150, so this tap near its foot takes the view to the end.
        screen.Tap(250, -145);
        Assert.Equal(1, view.Position.Y);
        Assert.True(changes > 0);
    }

    [Fact]
    public void GridsAndTablesLayOutWhatIsActive()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var grid = new SceneObject("grid", screen.Root).AddComponent<Grid>();
        (grid.PerLine, grid.CellWidth, grid.CellHeight) = (2, 100, 50);
        var table = new SceneObject("table", screen.Root).AddComponent<Table>();
        // The grid's names fall from 9 to 6 while its children are added, so sorting by name later
        // reverses them. The table's heights grow from 20 to 80.
        for (var i = 0; i < 4; i++)
        {
            screen.Add($"{9 - i}", 7, 7, 10, 10, grid.SceneObject);
            screen.Add($"{i}", 7, 7, 100, 20 * (i + 1), table.SceneObject);
        }
        grid.SceneObject.Children[1].SetActive(false);
        world.Frames();
        string Places(Component of) => string.Join(' ', of.SceneObject.Children.Where(child => child.ActiveSelf)
            .Select(child => FormattableString.Invariant($"{child.Transform.LocalPosition.X},{child.Transform.LocalPosition.Y}")));
        // The inactive child 8 leaves no gap: 7 moves up beside 9, and 6 starts the second line.
        Assert.Equal("0,0 100,0 0,-50", Places(grid));
        // Each y is the heights above plus half its own: the third is -(20 + 40 + 30) = -90.
        Assert.Equal("50,-10 50,-40 50,-90 50,-160", Places(table));

        (grid.Order, grid.Pivot) = (ChildOrder.Name, Pivot.Center);
        grid.LayOut();
        // By name, 6 and 7 fill the first line and 9 starts the second, but Places keeps the order
        // of the children: 9, 7, 6. The block of 200 by 100 is centred on 0.
        Assert.Equal("-50,-25 50,25 -50,25", Places(grid));
        grid.CentresRest = true;
        grid.LayOut();
        // The 9 is alone in its line, so centring the rest takes its x from -50 to 0.
        Assert.Equal("0,-25 50,25 -50,25", Places(grid));
    }
}
