/*
 * Drives the download window in a headless world to check how its pages turn by clock and by
 * touch, and how the start button takes over from the progress bar. Open runs the window's opening
 * to its end and must come before Window or Pages is used, since both look up the live objects at
 * each call. xUnit builds the class anew for each case, so no case inherits another's world.
 */
using System;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common.AppDataUpdate;
using ONYR.UI.Common.Window;
using Xunit;

namespace ONYR.Tests;

/// <summary>What players look at during a download: pages, each for ten seconds.</summary>
public sealed class DownloadPageTests : IDisposable
{
    private readonly HeadlessWorld world = CommonWindows.Open();

    public void Dispose() => world.Dispose();

    private static AppDataUpdateWindow Window => AppDataUpdateWindow.Instance!;
    private static AppDataUpdatePages Pages => Window.GetComponentInChildren<AppDataUpdatePages>()!;

    private void Open(ContentsDownloadWindowType type) =>
        world.Run(Window.OpenAsync(new AppDataUpdateWindowParameter { windowUIType = type, totalDownLoadContentsNum = 4 }));

    [Theory]
    [InlineData(ContentsDownloadWindowType.FIRST_SCINARIO)]
    [InlineData(ContentsDownloadWindowType.UNIT_INTRODUCTION)]
    public void PagesTurnInACircle_OneAtATime_AndRestDuringAPause(ContentsDownloadWindowType type)
    {
        Open(type);
        world.Seconds(3);
        Assert.Equal(1, Pages.CurrentPage);
        world.Until(() => Pages.CurrentPage == 2, "the next page", 11);

        // A touch while a page turns counts for nothing, and the new page has its whole time.
        Pages.GoToPrevPage();
        world.Seconds(4);
        Assert.Equal(2, Pages.CurrentPage);
        Pages.GoToPrevPage();
        world.Seconds(4);
        Pages.GoToPrevPage();
        var last = Pages.CurrentPage;
        // A step back from page 1 wraps round to the last page, and the number changes within the
        // call, before a frame runs.
        Assert.True(last > 2);
        // With these eight, twelve seconds have passed since the touch before last: the page would
        // have turned by now if a touch didn't start its time anew.
        world.Seconds(8);
        Assert.Equal(last, Pages.CurrentPage);
        world.Until(() => Pages.CurrentPage == 1, "the first page", 6);

        Window.Pause();
        // Twice a page's time and then a touch: neither may turn the page while the window is
        // paused.
        world.Seconds(20);
        Pages.GoToNextPage();
        Assert.Equal(1, Pages.CurrentPage);
        Window.Play();
        world.Until(() => Pages.CurrentPage == 2, "the next page", 12);

        // The window may close in the middle of it, and begins anew.
        world.Run(Window.CloseAsync());
        // Longer than a page's time, so a turn left over from the closed window would come to
        // light.
        world.Seconds(12);
        Open(type);
        Assert.Equal(1, Pages.CurrentPage);
    }

    [Fact]
    public void TheStartButtonTakesThePlaceOfTheProgress_AndThePlayerIsWaitedFor()
    {
        Open(ContentsDownloadWindowType.FIRST_SCINARIO);
        var (start, bar) = (((FirstScenarioUIController)Pages).StartButton, Window.ProgressBar!);
        Assert.Equal((false, true), (start.SceneObject.ActiveSelf, bar.SceneObject.ActiveSelf));
        Window.OnEndProcess();
        Assert.Equal((true, false), (start.SceneObject.ActiveSelf, bar.SceneObject.ActiveSelf));
        var waiting = Window.StartRoutine(Window.WaitForExtra());
        world.Seconds(1);
        Assert.True(waiting.IsRunning);
        ((FirstScenarioUIController)Pages).OnPushStartButton();
        world.Frames(2);
        Assert.False(waiting.IsRunning);
    }
}
