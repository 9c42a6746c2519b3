/*
 * Drives the navigator through changes of scenes, screens and windows and checks the order of
 * their steps, the histories and what is left after a failure or an interruption. Each test gets
 * its own fixture, and so its own world, navigator and event log. Helpers such as GoTo, Show and
 * Open wait until a change is over, while direct calls to NavigationHelper return at once and
 * leave it under way. Tests about overlapping requests rely on that difference, so replacing one
 * form by the other changes what they check.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using Xunit;
using static ONYR.Tests.NavigatorFixture;

namespace ONYR.Tests;

public sealed class NavigatorTests : IDisposable
{
    private readonly NavigatorFixture game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Taken from the messages of the world, so a test can demand exactly one warning and no more.
    /// </summary>
    private string[] Warnings => [.. game.World.Messages.Where(m => m.Level == LogLevel.Warning).Select(m => m.Text)];

    [Fact]
    public void ASceneChangeTakesTheOldSceneDownAndBringsTheNewOneUp()
    {
        game.GoTo<TitleScene>();
        // Drops the steps of the first scene, so that the list below holds one change only.
        Events.Clear();
        // Each hook runs, but only the last one's work is waited for.
        NavigationHelper.OnSceneActivating += _ => { Say("first hook"); return new Task(Never()); };
        // This hook has to be added last: its null is the result that counts, and the endless task
        // of the first is dropped. In the other order the change would wait for that task and
        // Settle wouldn't get through.
        NavigationHelper.OnSceneActivating += parameter => { Say($"hook {parameter!.isSafeParge}"); return null; };
        game.GoTo<MyroomScene>(new SceneParameter { isSafeParge = true, isResetSceneHistories = false });
        // The old scene is down before the bridge scene comes, and the additive scene is there
        // before the new one loads.
        Assert.Equal(["first hook", "hook True", "TitleScene unload", "bridge", "extra", "MyroomScene load"], Events);
        Assert.True(NavigationHelper.CompareScene(SceneType.MYROOM_SCENE));
        // Index 0 is the current scene and higher ones are older; past the end the name is empty.
        // TitleScene is still listed because the parameter doesn't reset the history.
        Assert.Equal(["MyroomScene", "TitleScene", ""], new[] { 0, 1, 2 }.Select(NavigationHelper.GetSceneHistory));

        NavigationHelper.GoBackScene();
        game.Settle();
        Assert.True(NavigationHelper.CompareScene(SceneType.TITLE_SCENE));
        Assert.False(NavigationHelper.CanGoBackScene);
        // With nothing left to go back to, the call logs this message and stays where it is.
        game.World.Expect("シーンの履歴が空のため前のシーンに戻れません。");
        NavigationHelper.GoBackScene();

        static IEnumerator Never() { while (true) yield return null; }
    }

    [Fact]
    public void ASecondChangeInTheSameFrameIsRefused()
    {
        NavigationHelper.GoToScene(SceneType.TITLE_SCENE);
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE);
        game.Settle();
        // The first request wins; the second is dropped with a warning and isn't kept for later.
        Assert.Equal(["TitleScene load"], Events);
        Assert.Equal(["シーン遷移の呼び出しが重複しています。コードに問題がないか確認してください。"], Warnings);
    }

    /// <summary>Whatever fails, the navigator is free again, the game is told once, and the player can go on.</summary>
    [Theory]
    [InlineData("TitleScene load")]
    [InlineData("HomeScreen load")]
    [InlineData("HomeScreen out")]
    [InlineData("Dialog load")]
    [InlineData("Dialog unload")]
    public void AFailureFreesTheNavigator(string step)
    {
        game.GoTo<MyroomScene>();
        // Set after the first scene is up. Each case then fails at a different point of the same
        // walk: "HomeScreen out", for instance, fails only when ShopScreen is asked for.
        Failing = step;
        game.Show<HomeScreen>();
        game.Open<Dialog>();
        NavigationHelper.AllWindowClose();
        game.Settle();
        game.Show<ShopScreen>();
        game.GoTo<TitleScene>();
        // The single entry shows that the error was reported once and that the later steps went
        // through without another.
        Assert.Equal([step], game.Errors.Select(e => e.Message));
        // The walk is repeated after the failure, which also proves that the failed screen can
        // still be shown.
        game.GoTo<MyroomScene>();
        game.Show<HomeScreen>();
        Assert.True(NavigationHelper.CompareScreen<HomeScreen>());
    }

    /// <summary>New content and the like hide what is on show, and force another scene.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AScreenOnItsWayInIsCalledOffWithItsScene(int frames)
    {
        game.GoTo<MyroomScene>();
        NavigationHelper.GoToScreen<HomeScreen>();
        game.World.Frames(frames);
        // Depending on the frames passed there may be no current screen yet, and then nothing is
        // hidden.
        if (NavigationHelper.GetCurrentScreen() is NavigationScreen screen)
            NavigationHelper.SetNavigationObjectState(screen, NavigationState.INACTIVE);
        game.GoTo<TitleScene>(new SceneParameter { isForceSceneTransition = true });
        // More frames than the settled change needs, so that remains of the cancelled one would
        // show up in Events.
        game.World.Frames(10);
        Assert.Equal("TitleScene load", Events[^1]);
        Assert.DoesNotContain("HomeScreen in", Events);
        // The screen's change ends as a cancellation, reported once, and not as some other error.
        Assert.IsType<OperationCanceledException>(Assert.Single(game.Errors));
    }

    [Fact]
    public void WhatAScreenDoesOnceItIsThereEndsWithItsScene()
    {
        // Replaces the entry before the scene is first asked for, so that GreetingScreen is among
        // its templates.
        game.Scenes["MyroomScene"] = () => MakeScene<MyroomScene>(Template<GreetingScreen>());
        game.GoTo<MyroomScene>();
        NavigationHelper.GoToScreen<GreetingScreen>();
        // Waits for the first step only, so the chain is unfinished when the scene is forced away.
        game.World.Until(() => Events.Contains("GreetingScreen begins"), "the screen");
        game.GoTo<TitleScene>(new SceneParameter { isForceSceneTransition = true });
        game.World.Frames(10);
        Assert.DoesNotContain("GreetingScreen goes on", Events);
        Assert.IsType<OperationCanceledException>(Assert.Single(game.Errors));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void AForcedSceneStays_WhateverElseWasUnderWay(bool isOvertaken)
    {
        // Decides which change is slow. With true the plain change waits ten frames and the forced
        // one overtakes it; with false the forced one waits and the plain one could finish
        // meanwhile.
        NavigationHelper.OnSceneLoading += parameter => parameter!.isForceSceneTransition == isOvertaken ? null : new Task(Wait());
        NavigationHelper.GoToScene<MyroomScene>();
        game.World.Frames(2);
        game.GoTo<TitleScene>(new SceneParameter { isForceSceneTransition = true });
        // Twice the ten frames of the wait, so a change that was overtaken would have come through
        // by now.
        game.World.Frames(20);
        Assert.Equal("TitleScene", World.Current.Scenes.Active.Name);
        Assert.Equal("TitleScene", NavigationHelper.GetSceneHistory(0));

        static IEnumerator Wait() { for (var i = 0; i < 10; i++) yield return null; }
    }

    private sealed class GreetingScreen : TestScreen
    {
        /// <summary>
        /// Each step is passed as a function and starts only when the one before it is done. Three
        /// direct calls would write their lines at once, and an interruption couldn't be seen.
        /// </summary>
        public override Task EndOfFrameInScreen(ScreenParameter? parameter) =>
            Work(this, "begins").Then(() => Work(this, "waits")).Then(() => Work(this, "goes on"));
    }

    [Fact]
    public void WhatALostSceneOfferedIsForgotten()
    {
        game.GoTo<TitleScene>();
        // This setting belongs to no scene template and goes with TitleScene, although the
        // navigator was told of it. HomeScreen must then come from the setting of MyroomScene and
        // not from the root that is gone.
        var lost = new SceneObject("Lost").AddComponent<NavigationLoadSetting>();
        lost.ScreenRoot = lost.SceneObject;
        lost.ScreenResources = [new() { Template = Template<HomeScreen>() }];
        NavigationHelper.AddLoadSetting(lost);
        game.GoTo<MyroomScene>();
        game.Show<HomeScreen>();
        Assert.True(NavigationHelper.CompareScreen<HomeScreen>());
    }

    [Fact]
    public void AMissingSceneIsAFailure_AndAHandledFailureIsNotReported()
    {
        game.World.Expect("There is no scene");
        // Scenes has no entry for this one, so the source gives null.
        NavigationHelper.GoToScene(SceneType.NOVEL_SCENE);
        game.Settle();
        Assert.Single(game.Errors);
        // An exception marked as IHandledFailure ends the change without reaching
        // OnNavigationError, so the count stays at one.
        NavigationHelper.OnSceneActivating += _ => throw new Maintenance();
        game.GoTo<TitleScene>();
        Assert.Single(game.Errors);
    }

    private sealed class Maintenance : Exception, IHandledFailure;

    [Fact]
    public void AScreenLeavesBeforeTheNextArrives_AndComesBackWithItsOwnParameter()
    {
        game.GoTo<MyroomScene>();
        game.Show<HomeScreen>();
        var home = (HomeScreen)NavigationHelper.GetCurrentScreen()!;
        // Set while the screen is on show; it's handed over when the player returns, in place of
        // the parameter of the first visit.
        home.GoBackParameter = new ScreenParameter { loadSettingName = "home" };
        Events.Clear();
        NavigationHelper.GoToScreen<ShopScreen>();
        // The navigator is busy as soon as the call returns, before a frame has passed.
        Assert.True(NavigationHelper.IsTransition());
        game.Settle();
        Assert.Equal(["HomeScreen out", "HomeScreen unload", "ShopScreen load", "ShopScreen in"], Events);
        // The screen that left is hidden and not destroyed, which lets the way back use the same
        // object.
        Assert.Equal((NavigationState.INACTIVE, false), (home.State, home.IsActive));

        Assert.True(NavigationHelper.CanGoBackScreen());
        NavigationHelper.GoBackScreen();
        game.Settle();
        Assert.Same(home, NavigationHelper.GetCurrentScreen());
        // The return comes with isPushHistory false, so it adds no entry and the history is empty
        // afterwards.
        Assert.Equal(("home", false), (home.Given!.loadSettingName, home.Given.isPushHistory));
        Assert.False(NavigationHelper.CanGoBackScreen());
    }

    [Fact]
    public void LoadersAreAskedFirst_ThenTheListsOfWhichTheCacheKeepsAFew()
    {
        game.Navigator.MaxCacheScreens = 1;
        game.GoTo<MyroomScene>();
        var setting = NavigationHelper.FindObject<NavigationLoadSetting>()!;
        // The loader is asked before the lists. It makes HomeScreen itself but gives null for
        // ShopScreen, which then comes from ScreenResources.
        setting.ScreenLoader = setting.AddComponent<SlowLoader>();
        Events.Clear();
        game.Show<HomeScreen>();
        game.Show<ShopScreen>();
        game.Show<HomeScreen>();
        // The third Show asks for nothing, because the first HomeScreen is still there and is used
        // again.
        Assert.Equal(["loads HomeScreen", "loads ShopScreen"], Events.Where(line => line.StartsWith("loads")));

        // The screen is hidden by now, so inactive children have to be searched as well.
        var shop = setting.ScreenRoot!.GetComponentInChildren<ShopScreen>(includeInactive: true);
        // Takes the place of the HomeScreen entry. The loader doesn't know OtherScreen, so it
        // comes from the list, as ShopScreen did.
        setting.ScreenResources[0].Template = Template<OtherScreen>();
        game.Show<OtherScreen>();
        game.World.Frames();
        // With room for one screen from the lists, OtherScreen pushes ShopScreen out. The frame
        // before this check lets the removal take effect.
        Assert.False(shop.Exists());
        NavigationHelper.RemoveLoadSetting(setting);
        game.World.Frames();
        // Removing the setting clears away the cached OtherScreen, while HomeScreen, which came
        // from the loader, stays.
        Assert.Equal(["HomeScreen"], setting.ScreenRoot.Children.Select(c => c.Name));
    }

    private sealed class OtherScreen : TestScreen;

    [Fact]
    public void WindowsStackAndCloseFromTheTop()
    {
        game.GoTo<MyroomScene>();
        var dialog = game.Open<Dialog>();
        var notice = game.Open<Notice>();
        // Closing by type takes out just this window, even with another above it.
        NavigationHelper.CloseWindow<Dialog>();
        game.Settle();
        Assert.Equal([false, true], new[] { dialog.IsActive, notice.IsActive });

        dialog.GoTo();
        game.Settle();
        // The stack is now Notice with Dialog on top. Going back from the lower window closes
        // those above it as well, so both are gone.
        notice.GoBack();
        game.Settle();
        Assert.Equal([false, false], new[] { dialog.IsActive, notice.IsActive });
        Assert.False(NavigationHelper.CanGoBackWindow());

        // One that isn't part of the stack stays.
        game.Open<Dialog>(new WindowParameter { isPushHistory = false });
        // Neither closing the whole stack nor naming the window reaches it, since both work on the
        // stack.
        NavigationHelper.AllWindowClose();
        NavigationHelper.CloseWindow(dialog);
        game.Settle();
        Assert.True(dialog.IsActive);

        game.Open<Notice>();
        NavigationHelper.ChangeWindow<Dialog>();
        // Called while the change to Dialog is under way: this variant waits for its turn, so both
        // windows end up open.
        NavigationHelper.GoToWindowWithWaitTransition<Notice>();
        game.Settle();
        Assert.Equal([NavigationState.ACTIVE, NavigationState.ACTIVE], new[] { dialog.State, notice.State });

        // One that is open already ends the waiting, too.
        NavigationHelper.GoToWindowWithWaitTransition<Notice>();
        // Settling is the check itself, as it needs the navigator to become free.
        game.Settle();
    }

    [Fact]
    public void AFailedWindowLeavesTheStackToTheOthers()
    {
        game.GoTo<MyroomScene>();
        Failing = "Dialog load";
        NavigationHelper.GoToWindow<Dialog>();
        // Asked for while Dialog is still on its way, so the failure happens with another window
        // behind it.
        NavigationHelper.GoToWindow<Notice>();
        game.Settle();
        // The failed window exists but is hidden, hence the search among inactive ones.
        Assert.False(NavigationHelper.FindWindow<Dialog>(includeInactive: true)!.IsActive);
        // One step back closes Notice, which shows that Dialog left no entry on the stack.
        NavigationHelper.GoBackWindow();
        game.Settle();
        Assert.False(NavigationHelper.FindWindow<Notice>(includeInactive: true)!.IsActive);
    }

    [Fact]
    public void AFailedWindowLeavesTheBackKeyToTheOneBelow()
    {
        game.GoTo<MyroomScene>();
        game.Open<Notice>(new WindowParameter { disableBackKey = false });
        Failing = "Dialog load";
        NavigationHelper.GoToWindow<Dialog>();
        // The lock of the new window holds from the request on. After its failure the setting of
        // Notice applies again.
        Assert.True(NavigationHelper.DisableWindowBackKey);
        game.Settle();
        Assert.False(NavigationHelper.DisableWindowBackKey);
    }

    [Fact]
    public void AWindowThatIsNowhereLeavesTheNavigatorFree()
    {
        game.GoTo<TitleScene>();
        // TitleScene is made without templates, so no window can be found; the request ends with a
        // warning instead of waiting on.
        NavigationHelper.GoToWindowWithWaitTransition<Dialog>();
        game.Settle();
        Assert.Equal(["ウィンドウリソースが見つかりませんでした。: Dialog"], Warnings);
    }

    /// <summary>Answers of the handlers ("y", "n", "-" for none), locks of window and screen; then what the key did.</summary>
    [Theory]
    [InlineData("", false, false, "")]
    [InlineData("-", false, false, "")]
    [InlineData("yn", false, false, "")]
    [InlineData("y-y", false, false, "window screen quit")]
    [InlineData("y", true, false, "")]
    [InlineData("y", false, true, "window")]
    public void TheBackKeyGoesBackOneStep(string votes, bool windowLock, bool screenLock, string went)
    {
        game.GoTo<MyroomScene>();
        game.Show<HomeScreen>();
        game.Show<ShopScreen>(new ScreenParameter { disableBackKey = screenLock });
        var dialog = game.Open<Dialog>(new WindowParameter { disableBackKey = windowLock });
        // One handler per letter. A single "n" blocks the key, and at least one "y" is needed, so
        // no handlers or only "-" do nothing.
        foreach (var vote in votes) NavigationHelper.OnBackKeyInterrupt += () => vote == '-' ? null : vote == 'y';
        var quits = false;
        game.Navigator.OnHistoryNotExistsWhenPressBackKey += () => quits = true;
        var steps = new List<string>();
        // Three presses cover the full way: close the window, return to HomeScreen, then report
        // that no history is left. A lock on the window stops the first step, one on the screen
        // the second.
        for (var press = 0; press < 3; press++)
        {
            game.Navigator.OnBackKey();
            game.Settle();
            if (!dialog.IsActive && !steps.Contains("window")) steps.Add("window");
            if (NavigationHelper.CompareScreen<HomeScreen>() && !steps.Contains("screen")) steps.Add("screen");
            if (quits) steps.Add("quit");
        }
        Assert.Equal(went, string.Join(' ', steps));
    }

    [Fact]
    public void AChangeWhoseOwnerIsHiddenHalfWayBlocksNothing()
    {
        game.GoTo<MyroomScene>();
        game.Show<HomeScreen>();
        var home = NavigationHelper.GetCurrentScreen()!;
        // The routine belongs to the screen that the change hides, so it's stopped half way by its
        // own work.
        home.StartRoutine(NavigationHelper.GoToScreenAsync<ShopScreen>());
        game.Settle();
        Assert.False(home.IsActive);
        // This request has to be accepted and carried through, although the first was cut short.
        game.Show<ShopScreen>();
        Assert.True(NavigationHelper.CompareScreen<ShopScreen>());
    }

    [Fact]
    public void ASceneThatIsThereAlreadyIsSetUpWithItsScreens()
    {
        // Scene and screen are made directly, without a request to the navigator, as if they had
        // been there from the start.
        var scene = MakeScene<TitleScene>();
        var home = new SceneObject("Home", scene.SceneObject).AddComponent<HomeScreen>();
        game.World.Run(NavigationHelper.InitializeAsync(null));
        Assert.Equal(["TitleScene load", "HomeScreen load", "HomeScreen in"], Events);
        Assert.Equal((NavigationState.ACTIVE, false), (home.State, NavigationHelper.IsTransition()));
        // Even the current screen can be asked for again, and the request is accepted straight
        // after the setup.
        NavigationHelper.GoToScreen<HomeScreen>();
        Assert.True(NavigationHelper.IsTransition());
    }
}
