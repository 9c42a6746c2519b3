/*
 * Checks the widgets and their helper components in a HeadlessWorld: check boxes, buttons, labels,
 * lists, screen-edge layout, dropdowns, centring, map dragging and links. Tests that need input
 * also create a HeadlessScreen, place widgets on it by centre and size, and then tap, drag or turn
 * the wheel. Layout and animation happen as frames pass, so those tests let time run before they
 * look at positions.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common.Parameters;
using Widget.Extensions;
using Xunit;

namespace ONYR.Tests;

public sealed class WidgetExtensionTests
{
    [Fact]
    public void ACheckBoxTellsOfChangesOnly()
    {
        using var world = new HeadlessWorld();
        var box = world.Make<UICheckBox>();
        box.CheckIcon = box.AddComponent<Sprite>();
        (box.StatusOnSpriteName, box.StatusOffSpriteName) = ("on", "off");
        var changes = 0;
        box.OnCheckChangeEvent.Add(() => changes++);
        box.OnClick();
        // The click has already switched the box on, so setting it on again is no change and the
        // count stays at 1 despite isNotify.
        box.SetCheckStatus(true, isNotify: true);
        Assert.Equal((1, "on"), (changes, box.CheckIcon.SpriteName));
        // Without notifying, the count stays the same, but the icon must still follow the status.
        box.SetCheckStatus(false, isNotify: false);
        box.IsEnableInteract = false;
        // With interaction switched off, a click neither changes the status nor notifies.
        box.OnClick();
        Assert.Equal((1, "off", false), (changes, box.CheckIcon.SpriteName, box.CheckStatus));
    }

    [Fact]
    public void ADisabledButtonShowsGreyedCaptions()
    {
        using var world = new HeadlessWorld();
        var button = world.Make<Button>();
        // Being a child of the button is all that ties the caption to it; SetEnableEx is given no
        // reference.
        var caption = new SceneObject("Ok Sprite Label", button.SceneObject).AddComponent<Sprite>();
        caption.SpriteName = "btn_ok";
        // Disabling twice must not add the suffix twice, and enabling has to bring back the exact
        // first name.
        foreach (var (enable, name) in new[] { (false, "btn_ok_g"), (false, "btn_ok_g"), (true, "btn_ok") })
        {
            button.SetEnableEx(enable);
            Assert.Equal((enable, name), (button.Enabled, caption.SpriteName));
        }
    }

    [Fact]
    public void LabelsBreakLinesAndCarryTheirShadow()
    {
        using var world = new HeadlessWorld();
        var label = world.Make<Label>();
        var shadow = new SceneObject("Shadow Label", label.SceneObject).AddComponent<Label>();
        // In this verbatim string \n is a backslash and a letter, which SetText turns into a real
        // line break. The colour wraps the label's own text, while the shadow gets the text
        // without it, so that it keeps its own colour.
        label.SetText(@"Line1\nLine2", "[FF0000]");
        Assert.Equal(("[FF0000]Line1\nLine2[-]", "Line1\nLine2", "Line1\nLine2"), (label.Text, shadow.Text, label.PrintedText));
    }

    [Theory]
    [InlineData(5, -4, 0, 0, 5)]
    [InlineData(1, 0, 0, 0, 1)]
    [InlineData(0, 1, 0, -1, 0)]
    public void ListsNeverLackAnEnd(int items, int top, int bottom, int left, int right)
    {
        using var world = new HeadlessWorld();
        var list = world.Make<RecyclingList>();
        // Vertical indices run downwards from 0, so the lowest is 1 minus the number of items: -4
        // for five items. With no items it is 1, above the highest.
        list.SetVerticalIndex(items);
        Assert.Equal((top, bottom, false), (list.MinIndex, list.MaxIndex, list.IsEndless));
        // The same list is used again, so this call has to replace both ends left by the vertical
        // one.
        list.SetHorizontalIndex(items);
        Assert.Equal((left, right, false), (list.MinIndex, list.MaxIndex, list.IsEndless));
    }

    [Fact]
    public void WhatBelongsToAnEdgeFollowsTheScreen()
    {
        using var world = new HeadlessWorld();
        var root = world.Make<UIRootAdjuster>();
        Assert.Equal((640, 1137), (root.ScreenWidth, root.ScreenHeight));
        // Each call makes a new child, so every adjuster below has an object of its own under the
        // root.
        SceneObject Below() => new("Child", root.SceneObject);
        var corner = Below().AddComponent<UIEdgeAdjuster>();
        (corner.BasePivotH, corner.BasePivotV) = (UIEdgeAdjuster.HorizontalPivot.Right, UIEdgeAdjuster.VerticalPivot.Bottom);
        // Stands outside the root adjuster, so there is no screen to follow and it must stay at
        // the origin although a pivot is set.
        var lonely = world.Make<UIEdgeAdjuster>();
        lonely.BasePivotH = UIEdgeAdjuster.HorizontalPivot.Left;
        var panel = Below().AddComponent<UIPanelAdjuster>().AddComponent<Panel>();
        panel.ClipSize = new(600, 960);
        var grid = Below().AddComponent<UIGridAdjuster>().AddComponent<Grid>();
        // A width of 0 must remain 0, while the height, which is left alone, is scaled with the
        // screen.
        grid.GetComponent<UIGridAdjuster>()!.CellWidth = 0;
        var label = Below().AddComponent<UILabelAlignmentTweeker>();
        label.PivotX = 100;
        label.AddComponent<Label>().Text = "文字";
        var foot = Below().AddComponent<UIHeightAdjuster>();
        foot.BasePivot = UIHeightAdjuster.Pivot.Bottom;
        // The adjusters do their work during a frame; before this the positions would still be
        // unset.
        world.Frames();
        Assert.Equal(-1137 / 2f, foot.Transform.LocalPosition.Y);
        // The origin is the middle of the screen, so the bottom right corner lies at 320 and
        // -568.5.
        Assert.Equal(new Vector3(640 / 2, -1137 / 2f, 0), corner.Transform.LocalPosition);
        Assert.Equal(Vector3.Zero, lonely.Transform.LocalPosition);
        // Layouts are written for a height of 960, and these two grow with the screen.
        Assert.Equal((1137f, 0f, 200 * 1137 / 960f), (panel.ClipSize.Y, grid.CellWidth, grid.CellHeight));
        // Position plus half the width is the right edge of the text, which has to stay at PivotX
        // however wide the text is.
        Assert.Equal(100, label.Transform.LocalPosition.X + label.GetComponent<Label>()!.Width / 2f);
    }

    [Fact]
    public void AListWearsItsTemplateAndUnrolls()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var list = screen.Add("field", 0, 100, 200, 50).SceneObject.AddComponent<UICustomPopupList>();
        list.Items = ["one", "two", "three"];
        list.Parameter = new DropdownAnimationParameter { Duration = 0.5f };
        var template = SceneObject.Detached("Row");
        var look = template.AddComponent<ONYR.Engine.Widget>();
        (look.Width, look.Height) = (160, 40);
        // The template brings no Label, just an empty child named Value, yet the opened rows must
        // show their items through a label.
        new SceneObject("Value", template);
        list.SetCustomViewSource(look);
        // Selections count from zero, so this is "three"; tapping the second row later reports 1.
        list.SetSelectionNo(2);
        ONYR.Engine.Widget[] rows = [];
        var chosen = -1;
        // Gives the test access to the rows, which exist once the list has opened, and to the
        // selection reported with them.
        list.onUpdateView = (views, selection) => (rows, chosen) = (views, selection);

        screen.Tap(0, 100);
        Assert.Equal((3, 2), (rows.Length, chosen));
        // Longer than the 0.5 seconds of the animation, so the rows have reached their places, one
        // template height of 40 apart.
        world.Seconds(0.6f);
        Assert.Equal([0, -40, -80], rows.Select(row => (int)MathF.Round(row.SceneObject.Parent!.Transform.LocalPosition.Y)));
        Assert.Equal("two", rows[1].GetComponentInChildren<Label>()!.Text);

        // Its rows of 40 begin at its lower edge.
        const int Second = 75 - 60;
        // The field is 50 high around 100, so its lower edge is at 75; the second row's middle
        // lies 40 + 20 below that, at 15. While item clicks are off, a tap there must neither
        // choose nor close.
        list.IsEnableItemClick = false;
        screen.Tap(0, Second);
        Assert.True(list.IsOpen);
        list.IsEnableItemClick = true;
        screen.Tap(0, Second);
        Assert.Equal(("two", 1, false), (list.Value, chosen, list.IsOpen));
        // The list already counts as closed, but its rows live on until the closing animation is
        // over: they are still there after 0.4 of the 0.5 seconds and gone after 0.6.
        world.Seconds(0.4f);
        Assert.True(rows[0].Exists());
        world.Seconds(0.2f);
        Assert.False(rows[0].Exists());
    }

    [Fact]
    public void ACentredChildIsWaitedFor_AlsoWhenItIsThereAlready()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var view = new SceneObject("View", screen.Root).AddComponent<ScrollView>();
        view.Panel.ClipSize = new(300, 300);
        var cells = new SceneObject("Cells", view.SceneObject);
        for (var i = 0; i < 5; i++) screen.Add($"cell {i}", 0, -200 * i, 300, 200, cells);
        cells.AddComponent<CentreOnChild>();
        var centring = cells.AddComponent<UICenterOnChildAsync>();
        // In the second round the child is already centred. Nothing moves then, but the wait still
        // has to end, or the run would hang.
        for (var times = 0; times < 2; times++)
        {
            world.Run(centring.CenterOn(cells.Children[3]));
            // Cell 3 lies at -600, so the view has to move up by 600; the tolerance of 0.5 allows
            // for the movement stopping just short.
            Assert.Equal(600, view.Transform.LocalPosition.Y, 0.5f);
        }
    }

    [Fact]
    public void AMapIsDraggedByWhatLiesOnIt()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var camera = new SceneObject("Map camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.Enabled) = (true, false);
        var map = screen.Add("Map", 0, 0, 400, 400).SceneObject.AddComponent<UIDragCameraEventListener>();
        map.DraggableCamera = camera.SceneObject.AddComponent<DraggableCamera>();
        screen.Drag(Vector2.Zero, new(100, 0));
        // Dragging to the right moves the camera to the left, so the map seems to follow the
        // finger.
        Assert.True(camera.Transform.Position.X < -0.1f);
        // Lets any movement left over from the drag die down, so that the position taken next is
        // one at rest.
        world.Seconds(5);
        var before = camera.Transform.Position;
        (map.IsEnableDrag, map.IsEnablePress) = (false, false);
        screen.Drag(Vector2.Zero, new(100, 0));
        Assert.Equal(before, camera.Transform.Position);
        // The two switches stop dragging but not the wheel, which still moves the camera down.
        screen.TurnWheel(0, 0, -1);
        Assert.True(camera.Transform.Position.Y < before.Y);
    }

    [Fact]
    public void ATappedLinkOpens()
    {
        using var world = new HeadlessWorld();
        var screen = new HeadlessScreen(world);
        var label = screen.Add<Label>("link", 0, 0, 400, 60);
        label.Text = "[url=https://example.com/a]Read this page[/url]";
        label.SceneObject.AddComponent<OpenURLOnClick>();
        // The tap hits the middle of the label, and the address must come from the link markup in
        // its text, as the component is given none.
        screen.Tap(0, 0);
        Assert.Equal("https://example.com/a", Machine.Current.Opened);
    }
}
