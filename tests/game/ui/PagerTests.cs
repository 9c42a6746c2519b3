/*
 * Checks pagers that are swiped, flicked or turned by arrows, the paired blinking of their arrows,
 * and a long list that reuses few row objects. MakePager assembles a complete swipe pager with its
 * icon template, pages and arrows, and State sums up its page number, icons and arrows in one
 * string. The tests set the pager up first, since that fills the icons and chooses the page, and
 * then turn it. Callbacks write into told, which shows whether a page is reported once, twice or
 * not at all.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Assets;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Testing;
using ONYR.UI.Common.Interaction;
using Xunit;

namespace ONYR.Tests;

public sealed class PagerTests : IDisposable
{
    /// <summary>
    /// Sounds are needed because one test counts the effects that were asked for.
    /// </summary>
    private readonly HeadlessWorld world = new HeadlessWorld().WithSounds();
    private readonly HeadlessScreen screen;
    private readonly List<string> told = [];

    public PagerTests() => screen = new(world);

    public void Dispose() => world.Dispose();

    private SwipePagerController MakePager(int pages, bool isEndless = false)
    {
        // Offers the icon template under the group name "Pager". The loader is switched off while
        // it gets its name, so that switching it on finds both the list and the name in place.
        var loader = new SceneObject("Loader").AddComponent<ObjectLoader>();
        // In the assignment below, the targets are evaluated from left to right before the values.
        // AddComponent therefore runs first, and GetComponent finds the component it made.
        var icon = SceneObject.Detached("PagePositionAnnounceItem");
        (icon.AddComponent<PagePositionAnnounceItem>().ActiveSpriteName, icon.GetComponent<PagePositionAnnounceItem>()!.PageIconSprite) =
            ("on", icon.AddComponent<Sprite>());
        loader.ResourceList = [new() { Resource = icon }];
        loader.Enabled = false;
        loader.GroupName = "Pager";
        loader.Enabled = true;

        var view = new SceneObject("View", screen.Root).AddComponent<ScrollView>();
        (view.Movement, view.Panel.ClipSize) = (ScrollMovement.Horizontal, new(600, 400));
        var grid = new SceneObject("Pages", view.SceneObject).AddComponent<Grid>();
        // As wide as the view's clip, so exactly one page fills the view.
        grid.CellWidth = 600;
        var centre = grid.SceneObject.AddComponent<CentreOnChild>();
        // This component, though disabled, is all that sets an endless pager apart from a plain
        // one here.
        if (isEndless) grid.SceneObject.AddComponent<RecyclingList>().Enabled = false;
        // The pages are named from 1 on, and these names are what the callbacks write into told.
        for (var i = 1; i <= pages; i++) screen.Add($"{i}", 0, 0, 600, 400, grid.SceneObject);

        // Stays detached until its references are set and joins the screen at the very end.
        var root = SceneObject.Detached("Pager");
        var pager = root.AddComponent<SwipePagerController>();
        (pager.CenterOnChild, pager.PageItemsRoot, pager.PageItemGrid) = (centre, grid.SceneObject, grid);
        pager.PageIconGrid = new SceneObject("Icons", screen.Root).AddComponent<Grid>();
        pager.PagerRootObj = pager.PageIconGrid.SceneObject;
        pager.RightArrowButton = new SceneObject("Right", screen.Root).AddComponent<Button>();
        pager.LeftArrowButton = new SceneObject("Left", screen.Root).AddComponent<Button>();
        root.SetParent(screen.Root);
        return pager;
    }

    /// <summary>
    /// For example "2 .o. &lt;&gt;" means page 2 of three with both arrows enabled. With no arrow
    /// enabled the string ends in a space, as in "1 o ".
    /// </summary>
    private string State(SwipePagerController pager)
    {
        var lit = string.Concat(pager.PageIconGrid.SceneObject.Children.Select(icon =>
            icon.GetComponent<Sprite>()!.SpriteName == "on" ? 'o' : '.'));
        var arrows = (pager.LeftArrowButton!.Enabled ? "<" : "") + (pager.RightArrowButton!.Enabled ? ">" : "");
        return $"{pager.DisplayPageNumber} {lit} {arrows}";
    }

    [Fact]
    public void PagesAreToldOnceWhetherSwipedOrTurnedByArrows()
    {
        var pager = MakePager(3);
        world.Run(pager.SetupAsync(page => told.Add(page.Name), 1, isChangeFinished: false));
        Assert.Equal("1 o.. >", State(pager));
        world.Frames(2);
        screen.Drag(new(200, 0), new(-200, 0));
        world.Seconds(1);
        Assert.Equal("2 .o. <>", State(pager));
        pager.OnClickRightArrowButtonPrevious = (from, to, number) => told.Add($"{from!.Name}>{to!.Name}={number}");
        pager.OnClickRightArrowButton();
        // The second click must neither turn a page nor call the callback again, so "2>3=3"
        // appears once.
        pager.OnClickRightArrowButton();
        world.Seconds(1);
        Assert.Equal("3 ..o <", State(pager));
        // Twenty units are too little for a turn, and coming back to page 3 must not tell it
        // again.
        screen.Drag(new(0, 0), new(20, 0));
        world.Seconds(1);
        Assert.Equal(["1", "2", "2>3=3", "3"], told);
        Assert.Equal(1, pager.CenterOnChild.CentredObject!.Transform.LocalScale.X);
        pager.DisableNotCenterObject();
        // Page 3 is in the centre, so the first child is one of those that shrink to 0.01.
        Assert.Equal(0.01f, pager.PageItemsRoot.Children[0].Transform.LocalScale.X);
    }

    [Fact]
    public void APagerThatWasFilledAnewSoundsOnceForAPage()
    {
        var pager = MakePager(3);
        // Setting up twice must not leave two sets of handlers behind, or one swipe would sound
        // twice.
        for (var i = 0; i < 2; i++) world.Run(pager.SetupAsync(null, 1, isChangeFinished: true));
        world.Frames(2);
        // Read after both setups, so that a sound they may have asked for does not count.
        var before = OnyrSound.Instance.EffectTally.Asked;
        screen.Drag(new(200, 0), new(-200, 0));
        world.Seconds(1);
        Assert.Equal(before + 1, OnyrSound.Instance.EffectTally.Asked);
    }

    [Fact]
    public void AnEndlessPagerGoesRound()
    {
        var pager = MakePager(3, isEndless: true);
        pager.Setup(null, 1, isChangeFinished: false);
        // From page 1 the way left leads to 3, and from there the way right back to 1. Both arrows
        // stay enabled, as there is no end.
        pager.OnClickLeftArrowButton();
        Assert.Equal("3 ..o <>", State(pager));
        pager.OnClickRightArrowButton();
        Assert.Equal("1 o.. <>", State(pager));
    }

    [Fact]
    public void OnePageNeedsNoPager()
    {
        var pager = MakePager(1);
        pager.Setup(page => told.Add(page.Name), 1, isChangeFinished: false);
        // The page is still told and its icon lit, but the arrows are disabled and the root of the
        // icons is hidden.
        Assert.Equal("1 o ", State(pager));
        Assert.False(pager.PagerRootObj!.ActiveSelf);
        Assert.Equal(["1"], told);
    }

    [Fact]
    public void FlicksAndArrowsTurnNumberedPages()
    {
        var area = screen.Add("List", 0, 0, 600, 600);
        var pager = area.SceneObject.AddComponent<PagerController>();
        (pager.RightArrow, pager.LeftArrow) = (new("Right"), new("Left"));
        // However often it is set up and shown again, one flick is one page.
        for (var i = 0; i < 2; i++) pager.SetFlickEvent(page => told.Add($"{page}"));
        (pager.Enabled, pager.Enabled) = (false, true);
        // An empty list still counts as being on page 1, with no arrow to either side.
        pager.SetPageNum(0, 20);
        Assert.Equal((1, false, false), (pager.NowPageNum, pager.RightArrow.ActiveSelf, pager.LeftArrow.ActiveSelf));
        // 41 entries at 20 a page need three pages, the last with a single entry.
        pager.SetPageNum(41, 20);
        Flick(-200, 0);
        // A touchpad does the same.
        for (var i = 0; i < 10; i++) screen.TurnWheel(0, 0, 0.1f, 0.3f);
        // Page 3 is already reached and is the last one, so this flick tells nothing.
        Flick(-200, 0);
        // What goes further up or down than this was a scroll.
        pager.MovedScroll = 40;
        // Goes 100 up, more than the 40 allowed, and is ignored although it goes 200 sideways.
        Flick(200, 100);
        pager.OnClickLeftArrow();
        pager.IsLoadingCallBack = () => true;
        // Ignored while the callback says that something is loading, so the pager stays on page 2.
        pager.OnClickLeftArrow();
        Assert.Equal(["2", "3", "2"], told);
        Assert.Equal((2, true, true), (pager.NowPageNum, pager.RightArrow.ActiveSelf, pager.LeftArrow.ActiveSelf));

        void Flick(float x, float y) => screen.Drag(Vector2.Zero, new(x, y), frames: 4);
    }

    [Fact]
    public void APagersArrowsBlinkTogether_AndAreEasyToHit()
    {
        var (first, second) = (Arrow("First"), Arrow("Second"));
        // The second arrow sleeps while the first one runs for 1.5 seconds, so their animations
        // would be out of step without the synchronizer.
        second.SceneObject.SetActive(false);
        var pair = second.SceneObject.AddComponent<PagerIconAnimationSynchronize>();
        (pair.PagerIconAnimator, pair.PairPagerIconAnimator) = (second, first);
        world.Seconds(1.5f);
        second.SceneObject.SetActive(true);
        world.Frames(2);
        // Makes sure that the first animation is well under way; otherwise the next comparison
        // could pass with both at their start.
        Assert.InRange(first.Current().NormalisedTime, 0.2f, 0.6f);
        Assert.Equal(first.Current().NormalisedTime, second.Current().NormalisedTime, 0.01f);
        // The touch area is larger than the sprite of 40 by 50: it measures 84 by 80.
        Assert.Equal(new Vector2(40 * 2.1f, 50 * 1.6f), first.GetComponent<TouchArea>()!.Size);

        Animator Arrow(string name)
        {
            var arrow = screen.Add<Sprite>(name, 0, 0, 40, 50).SceneObject;
            arrow.AddComponent<PagerIconColliderAdjuster>();
            foreach (var mark in new[] { "First", "Second" }) screen.Add<Sprite>(mark, 0, 0, 10, 10, arrow);
            var animator = arrow.AddComponent<Animator>();
            animator.Controller = BuiltIn.Load<AnimatorController>("Animations/InfoSwitch");
            return animator;
        }
    }

    [Theory]
    [InlineData(8, "0 -1 -2 -3 -4 -5 -6 -7")]
    [InlineData(30, "0 -1 -2 -3 -4 -5 -6 -7 -8")]
    public void LongListsAreMadeOfFewObjects(int count, string filled)
    {
        var view = new SceneObject("View", screen.Root).AddComponent<ScrollView>();
        view.Panel.ClipSize = new(600, 400);
        var items = new SceneObject("Items", view.SceneObject);
        var list = view.SceneObject.AddComponent<ScrollViewController>();
        (list.ItemScrollView, list.ItemGrid, list.ItemWrapContent) =
            (view, items.AddComponent<Grid>(), items.AddComponent<RecyclingList>());
        (list.ItemGrid.CellHeight, list.ItemGrid.Direction) = (100, GridDirection.Vertical);
        // The first callback makes as many rows as the list asks for, and the second fills a row
        // for an index. Indexes run downwards from 0, so the last of 30 rows is -29.
        list.Setup(count, (made, parent) =>
        {
            for (var i = 0; i < made; i++) screen.Add("Item", 0, 0, 600, 100, parent);
        }, (_, _, index) => told.Add($"{index}"));
        // Distinct, because a row may be filled more than once during setup. Of 30 entries only
        // nine are filled at first.
        Assert.Equal(filled, string.Join(' ', told.Distinct()));
        // The view must scroll as if each entry had its own row: 30 entries give a height of 3000.
        Assert.Equal(count * 100, view.ContentBounds.Height, 0.1f);
        view.Position = Vector2.One;
        // Jumping to the end fills the last index of the long list. Eight entries were filled from
        // the beginning, and an index one beyond the end must not come up in either case.
        if (count > 9) Assert.Contains($"{1 - count}", told);
        Assert.DoesNotContain($"{-count}", told);
    }
}
