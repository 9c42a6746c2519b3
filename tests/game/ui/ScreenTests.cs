using System;
using System.Linq;
using Engine.Extensions;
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
        Assert.Equal(failing is "MapWindow load" or "MapWindow in" ? 1 : 2, ComponentBase.FindObjects<BackgroundWindow>().Count);
        NavigationHelper.AllWindowClose();
        game.Settle();
        game.AssertFree();
        game.Do(NavigationHelper.GoToScreenAsync<ForgeScreen>(CoveredScreen));
        game.Do(NavigationHelper.GoBackScreenAsync());
        game.AssertFree();
        Assert.True(NavigationHelper.CompareScreen<InnScreen>());
        Assert.Null(GameScreens.Failing);
    }
}
