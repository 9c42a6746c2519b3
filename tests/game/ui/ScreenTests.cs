/*
 * Checks that moving between screens and windows leaves no open window, background or input block
 * behind, even if a step fails, the game starts over or a jump is forced. Each case drives the
 * real navigation through its own GameScreens, which runs tasks to their end with Do, lets
 * remaining work settle and checks with AssertFree that nothing holds the player up. The step that
 * is to fail is named in the static GameScreens.Failing before navigation begins.
 */
using System;
using System.Linq;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Engine;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Window;
using Xunit;

namespace ONYR.Tests;

public sealed class ScreenTests : IDisposable
{
    private readonly GameScreens game = new();

    public void Dispose() => game.Dispose();

    private static ScreenParameterBase CoveredScreen => new() { isEnableFade = true };
    private static WindowParameterBase CoveredWindow => new() { isEnableFade = true, isEnableLoading = true, disableBackKey = false };

    /// <summary>Whichever step fails, the player is left with a screen that can be seen and touched.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("InnScreen load")]
    [InlineData("InnScreen in")]
    [InlineData("InnScreen out")]
    [InlineData("InnScreen unload")]
    [InlineData("MapWindow load")]
    [InlineData("MapWindow in")]
    [InlineData("MapWindow out")]
    [InlineData("MapWindow unload")]
    public void ScreensAndWindowsLeaveNothingBehind(string? failing)
    {
        GameScreens.Failing = failing;
        game.Do(NavigationHelper.GoToScreenAsync<InnScreen>(CoveredScreen));
        game.Do(NavigationHelper.GoToWindowAsync<MapWindow>(CoveredWindow));
        game.Do(NavigationHelper.GoToWindowAsync<NoteWindow>(CoveredWindow));
        // A map window that fails to load or to come in is closed again, which leaves the
        // background of the note window alone. A failure in a later step hasn't happened yet, so
        // both are there.
        Assert.Equal(failing is "MapWindow load" or "MapWindow in" ? 1 : 2, ComponentBase.FindObjects<BackgroundWindow>().Count);
        NavigationHelper.AllWindowClose();
        game.Settle();
        game.AssertFree();
        // Going to the forge and back takes the inn through its out and unload steps, and through
        // load and in once more.
        game.Do(NavigationHelper.GoToScreenAsync<ForgeScreen>(CoveredScreen));
        game.Do(NavigationHelper.GoBackScreenAsync());
        game.AssertFree();
        Assert.True(NavigationHelper.CompareScreen<InnScreen>());
        // The test itself doesn't clear the name, so null here means that the named step was
        // reached and has failed.
        Assert.Null(GameScreens.Failing);
    }

    /// <summary>Windows of all kinds lie over each other when the game starts over.</summary>
    [Fact]
    public void StartingOverClosesWhateverIsOpen()
    {
        game.Do(NavigationHelper.GoToWindowAsync<MapWindow>());
        game.Do(NavigationHelper.GoToWindowAsync(ObjectFactory.Window.Single<PasswordInputWindow>()!, new PasswordInputWindowParameter()));
        var dialog = new CommonWindowHelper();
        game.World.Run(dialog.CreateSystemWindow(CommonUI.WindowRootTransform));
        // Started without waiting, because the question stays open until somebody answers or
        // closes it. The reset has to end this routine too.
        var asking = CommonUI.Instance.StartRoutine(dialog.OpenWindowAsync("題", "本文", false, CommonWindowButtonSetting.Kind.OK));
        game.World.Until(() => dialog.CommonWindow!.State == NavigationState.ACTIVE, "the dialog");
        game.Do(NavigationHelper.GoToWindowAsync(AppQuitWindow.Instance!));
        var kept = new UnmanagedWindowBase[] { ErrorWindow.Instance!, LoadingWindow.Instance! };
        foreach (var window in kept)
        {
            window.Open();
            game.World.Run(window.WaitOpenAsync());
        }
        // Transition cover and input block are switched on by hand, as if the reset came in the
        // middle of a change of screens.
        NavigationHelper.WindowTransition!.IsActive = true;
        CommonUI.EnableInputBlock();

        CommonUI.ResetAllCommonUI(isInvalidateTransition: true);
        game.World.Until(() => !asking.IsRunning && Array.TrueForAll(kept, window => window.State == WindowState.Inactive),
            "the closed windows");
        game.Settle();
        Assert.Empty(ComponentBase.FindObjects<WindowBase>());
        Assert.False(NavigationHelper.WindowTransition.IsActive);
        game.AssertFree();
    }

    [Fact]
    public void AForcedJumpHidesAllButTheNamedWindows()
    {
        game.Do(NavigationHelper.GoToWindowAsync<MapWindow>());
        game.Do(NavigationHelper.GoToWindowAsync<NoteWindow>());
        CommonUI.InatciveTheActiveWindow(typeof(MapWindow));
        // The hiding is checked two frames later, when one window and its one background remain.
        game.World.Frames(2);
        Assert.Equal(typeof(MapWindow), ComponentBase.FindObjects<WindowBase>().Single().GetType());
        Assert.Single(ComponentBase.FindObjects<BackgroundWindow>());
        CommonUI.InatciveTheActiveWindow();
        game.AssertFree();
    }
}
