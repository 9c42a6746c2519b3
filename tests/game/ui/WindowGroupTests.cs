/*
 * Checks two kinds of windows: several that a controller opens and closes as a group, and a window
 * whose question to the player is described by data. Both run in the town scene of a GameScreens,
 * and AssertFree confirms at the end that nothing blocks the player.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Engine;
using ONYR.Libraries.Utility;
using ONYR.UI.Common.Base;
using ONYR.UI.Common.Window;
using Xunit;
using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.Tests;

/// <summary>Windows that are driven as a group, and questions that are data.</summary>
public sealed class WindowGroupTests : IDisposable
{
    private readonly GameScreens game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void WindowsOpenAndCloseAsOneGroup()
    {
        var scene = ComponentBase.FindObject<TownScene>()!.SceneObject;
        // The group finds these two in the scene. The quit window isn't among them, so its entry
        // has a null window, and the chain has to pass over it.
        new SceneObject("Map", scene).AddComponent<MapWindow>().IsActive = false;
        ObjectFactory.Window.Create<PasswordInputWindow>(scene)!.IsActive = false;
        var group = game.World.Make<MultiWindowController>();
        // Set before opening, because the window reads its parameter then; the label check below
        // looks for this title.
        group.GetParameter<PasswordInputWindow, PasswordInputWindowParameter>()!.titleText = "題";
        var both = group.GetWindow<MapWindow, PasswordInputWindow>();
        Assert.Null(group.GetWindow<AppQuitWindow>().window);

        game.Do(group.ChainWindowOpen<MapWindow, PasswordInputWindow, AppQuitWindow>(null));
        Assert.All(both, window => Assert.True(window.window!.IsActive));
        Assert.Contains(both[1].window!.GetComponentsInChildren<Label>(), label => label.Text == "題");
        Assert.Equal(2, ComponentBase.FindObjects<BackgroundWindow>().Count);
        // A window destroyed while open must not keep the group from closing the others.
        both[0].window!.SceneObject.DestroyNow();
        game.Do(group.ChainWindowClose(null));
        Assert.False(both[1].window!.IsActive);
        game.AssertFree();
    }

    private sealed class Oath : ParameterizedWindow
    {
        public List<Result> Heard { get; } = [];

        protected override void OnLoad(WindowParameter? parameter) => (EnableAutoButtonYesNo, EnableBackgroundWindow) = (true, true);

        /// <summary>
        /// Notes the answer a frame late. The caller's callback has to wait for that, or the count
        /// checked right after it would be one short.
        /// </summary>
        protected override IEnumerator OnInput(Result result)
        {
            yield return null;
            Heard.Add(result);
        }
    }

    /// <summary>The answer comes once, and closing the window closes its question.</summary>
    [Fact]
    public void AQuestionMadeOfDataIsAskedAndAnswered()
    {
        var window = new SceneObject("Oath", ComponentBase.FindObject<TownScene>()!.SceneObject).AddComponent<Oath>();
        window.IsActive = false;
        // The second round shows that a closed window can ask again and that no answer is left
        // over from the first.
        for (var time = 1; time <= 2; time++)
        {
            game.Do(NavigationHelper.GoToWindowAsync(window));
            var told = new List<Result>();
            window.Wait(told.Add);
            var dialog = window.GetComponentInChildren<CommonWindow>()!;
            dialog.OnClickButtonTwo();
            game.World.Until(() => told.Count > 0, "the answer");
            Assert.Equal((Result.TWO, time), (told.Single(), window.Heard.Count));
            game.Do(NavigationHelper.CloseWindowAsync(window));
            // The dialog may be destroyed or just hidden, and both count as closed.
            Assert.Equal((false, false), (window.IsActive, dialog.Exists() && dialog.IsActive));
            game.AssertFree();
        }
    }
}
