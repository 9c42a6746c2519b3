/*
 * Checks what happens when players or the game act while a screen or window is still loading. The
 * constructor puts SlowLoader into the running scene, so a first load takes several frames, and
 * requests made meanwhile overlap with it. Some tests ask twice or change direction, others hide
 * the screen whose routine carries the request. In the end there must be one window or screen at
 * most for each request, and the navigator must be free.
 */
using System;
using System.Collections;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using Xunit;
using static ONYR.Tests.NavigatorFixture;

namespace ONYR.Tests;

/// <summary>Screens and windows whose templates take some frames to load, and players who don't wait for them.</summary>
public sealed class SlowNavigationTests : IDisposable
{
    private readonly NavigatorFixture game = new();

    public SlowNavigationTests()
    {
        // The scene has to be up first, since the loader is attached to its load setting.
        game.GoTo<MyroomScene>();
        var setting = NavigationHelper.FindObject<NavigationLoadSetting>()!;
        setting.ScreenLoader = setting.WindowLoader = setting.AddComponent<SlowLoader>();
        // The loader has no ShopScreen, so it comes from the list after five frames and is the
        // screen each test starts on.
        game.Show<ShopScreen>();
    }

    public void Dispose() => game.Dispose();

    /// <summary>Whoever turns round while the next screen loads.</summary>
    [Fact]
    public void ChangesOfScreensTakeTurns()
    {
        NavigationHelper.GoToScreen<HomeScreen>();
        // The old screen has left and the new one isn't there yet, which is when the player turns
        // round.
        game.World.Until(() => !NavigationHelper.GetCurrentScreen().Exists(), "the moment between the screens");
        NavigationHelper.GoToScreen<ShopScreen>();
        game.Settle();
        // HomeScreen must not stay on show beside the screen that was asked for last.
        Assert.IsType<ShopScreen>(Assert.Single(NavigationHelper.FindObjects<NavigationScreen>()));
    }

    /// <summary>News of other content or of a new day leads away at any moment.</summary>
    [Theory, InlineData(1), InlineData(3)]
    public void AScreenThatIsTakenAwayWhileItsSceneArrivesStopsItsWork(int frames)
    {
        // The screen is placed in the scene beforehand, so its loading is part of the arrival of
        // the scene.
        game.Scenes["MyroomScene"] = () => new SceneObject("Busy", MakeScene<MyroomScene>().SceneObject).AddComponent<BusyScreen>();
        NavigationHelper.GoToScene<MyroomScene>();
        game.World.Until(() => Events.Contains("BusyScreen begins"), "the scene");
        game.World.Frames(frames);
        // Comes after one or three of at least ten frames of loading, so the work is cut off in
        // the middle.
        game.GoTo<TitleScene>(new() { isForceSceneTransition = true });
        game.World.Frames(20);
        // Being stopped here is no failure: neither the world nor the navigator may report an
        // error.
        Assert.Empty(game.World.Errors);
        Assert.Empty(game.Errors);
    }

    private sealed class BusyScreen : NavigationScreen
    {
        public override Task LoadScreenAsync(ScreenParameter? parameter) => new(Load());
        public override Task UnloadScreenAsync(ScreenParameter? parameter) => Task.Empty();
        public override Task FrameInScreenAsync(ScreenParameter? parameter) => Task.Empty();
        public override Task FrameOutScreenAsync(ScreenParameter? parameter) => Task.Empty();

        private IEnumerator Load()
        {
            Say("BusyScreen begins");
            for (var i = 0; i < 10; i++)
            {
                yield return null;
                // Each round also waits for a group with an already empty task, so the
                // interruption meets nested waiting too.
                yield return WhenAll(Task.Empty());
            }
        }
    }

    [Fact]
    public void ADoubleClickOpensOneWindow_AlsoWhileItLoads()
    {
        // Both requests come in the same frame, before the window exists; the second mustn't load
        // another copy.
        for (var i = 0; i < 2; i++) NavigationHelper.GoToWindow<Dialog>();
        game.Settle();
        Assert.Single(NavigationHelper.FindWindowAll<Dialog>());
        // Without settling in between, the window is asked for again, twice, while it is closing.
        // One entry must remain on the stack.
        NavigationHelper.GoBackWindow();
        for (var i = 0; i < 2; i++) NavigationHelper.GoToWindow<Dialog>();
        game.Settle();
        Assert.Single(NavigationHelper.OpenWindows);
        NavigationHelper.GoBackWindow();
        game.Settle();
        // One step back is enough to leave none, so no second copy was hidden under the first.
        Assert.Empty(NavigationHelper.FindWindowAll<Dialog>());
    }

    [Fact]
    public void ADoubleClickOnTheWayToTheNextWindowClosesOne()
    {
        game.Open<Dialog>();
        game.Open<Notice>();
        for (var i = 0; i < 2; i++) NavigationHelper.ChangeWindow<Sheet>();
        game.Settle();
        // The second request must not close Dialog as well: only Notice on top gives way to Sheet.
        // The list runs from the bottom up.
        Assert.Equal(["Dialog", "Sheet"], NavigationHelper.OpenWindows.Select(window => window.GetType().Name));
    }

    [Fact]
    public void AWindowThatLoadsForSomeoneWhoHasGoneStaysAway()
    {
        var shop = NavigationHelper.GetCurrentScreen()!;
        // The request runs as a routine of the screen, so hiding the screen stops it while the
        // loader carries on.
        shop.StartRoutine(NavigationHelper.GoToWindowAsync<Dialog>());
        game.World.Frames();
        shop.IsActive = false;
        game.World.Frames(10);
        // The loader did finish, so the missing window isn't due to a load that never ended.
        Assert.Contains("loads Dialog", Events);
        Assert.Empty(NavigationHelper.FindWindowAll<Dialog>());
    }

    /// <summary>Whoever asks for a window and at once for another screen. The window would know a screen that has gone.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void AWindowThatIsntOpenYetGoesWithItsScreen(int frames)
    {
        NavigationHelper.GoToWindow<Dialog>();
        // The loader takes five frames, so the cases are a change of screen right after the
        // request and one around the moment when the template arrives.
        game.World.Frames(frames);
        NavigationHelper.GoToScreen<HomeScreen>();
        game.Settle();
        Assert.IsType<HomeScreen>(NavigationHelper.GetCurrentScreen());
        Assert.Empty(NavigationHelper.FindWindowAll<Dialog>());
        Assert.False(NavigationHelper.CanGoBackWindow());
        // The window may be called off with a report or without one, but no other kind of error is
        // allowed.
        Assert.All(game.Errors, error => Assert.IsType<OperationCanceledException>(error));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWindowStaysNotHalfWay_WhenWhoeverMovesItGoes(bool isOpening)
    {
        var shop = NavigationHelper.GetCurrentScreen()!;
        var dialog = game.Open<Dialog>();
        // For the opening case the window is closed first, so that the same object can be opened
        // again from the stopped routine.
        if (isOpening) NavigationHelper.GoBackWindow();
        game.Settle();
        shop.StartRoutine(isOpening ? NavigationHelper.GoToWindowAsync(dialog) : NavigationHelper.GoBackWindowAsync());
        // In both cases the window is visible at this point: already shown while opening, not yet
        // hidden while closing.
        Assert.True(dialog.IsActive);
        shop.IsActive = false;
        // Checked without a further frame. Whichever way the window was moving, it ends up closed
        // and the navigator is free at once.
        Assert.Equal((false, false), (dialog.IsActive, NavigationHelper.IsTransition()));
        game.Open<Dialog>();
        // The same object opens again and is on the stack once, so the interrupted move left no
        // entry behind.
        Assert.Equal([dialog], NavigationHelper.OpenWindows);
    }
}
