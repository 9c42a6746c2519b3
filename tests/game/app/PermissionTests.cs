/*
 * Checks the question for the storage permission from registering the start's callbacks to running
 * them. A Phone put into the world as DeviceServices plays the player's part and replies through
 * the messenger in the scene. The theory covers a permission already held, one granted, one
 * refused and one refused for good.
 */
using System.Collections.Generic;
using ONYR.Common;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>A phone that must be asked before the game may keep its files, and its player.</summary>
public sealed class PermissionTests
{
    private sealed class Phone(bool isHeld, bool isDenied, bool isNeverAgain) : DeviceServices
    {
        protected override object? Answer(string service, string method, object?[] arguments)
        {
            // Any method not named here gets isNeverAgain as its answer.
            if (method != "requestPermission") return method switch
            {
                "isRuntimePermissionSdkVer" => true,
                "hasPermission" => isHeld,
                _ => isNeverAgain,
            };
            Assert.Equal(["android.permission.WRITE_EXTERNAL_STORAGE"], arguments);
            // The reply arrives before the request itself returns, so the messenger must already
            // be in the scene under this name.
            var messenger = World.Current.Scenes.FindObject(
                AndroidPermissionPolicy.MessengerName)!.GetComponent<AndroidPermissionMessenger>()!;
            if (isDenied) messenger.CallOnDenied();
            else messenger.CallOnPermitted();
            return true;
        }
    }

    /// <summary>Whatever the player answers, the game starts; only a refusal for good is remembered.</summary>
    [Theory]
    [InlineData(true, false, false, false, "")]
    [InlineData(false, false, false, true, "")]
    [InlineData(false, true, false, true, "")]
    [InlineData(false, true, true, true, "1")]
    public void TheStartWaitsForAnAnswer_AndGoesOnAfterEach(bool isHeld, bool isDenied, bool isNeverAgain, bool isAsked, string remembered)
    {
        using var world = new HeadlessWorld();
        world.World.Put<DeviceServices>(new Phone(isHeld, isDenied, isNeverAgain));
        var started = new List<int>();
        var screen = new SceneObject("Screen");
        AndroidPermissionPlugIn.InitialPlugIn(screen);
        // The callbacks are registered in reverse, 1 before 0, to show that the number decides
        // their order.
        AndroidPermissionPlugIn.CallBackResistered(() => started.Add(1), 1);
        var waiting = world.Make<AndroidPermissionMessenger>().StartRoutine(AndroidPermissionPlugIn.SetCallBackAsync());
        world.Frames(3);
        // One callback isn't enough: the routine goes on waiting until the one numbered 0 is there
        // too.
        Assert.True(waiting.IsRunning);
        AndroidPermissionPlugIn.CallBackResistered(() => started.Add(0), 0);
        world.Frames(3);
        Assert.False(waiting.IsRunning);

        Assert.Equal(isAsked, AndroidPermissionPlugIn.CheckDisplayAndroidPermission());
        // Both ways end in the callbacks being run: the dialog after the player's answer, the
        // other at once.
        if (isAsked) world.Run(AndroidPermissionPlugIn.CallAndroidPermissionSetDialog());
        else AndroidPermissionPlugIn.CallSceneInitialize();
        Assert.Equal([0, 1], started);
        // The screen is switched off only where the dialog was run.
        Assert.Equal(!isAsked, screen.ActiveSelf);
        Assert.Equal(remembered, PreferenceStore.Current.Get("PermissionNeverShowWRITE_EXTERNAL_STORAGE"));
        // This Phone goes on saying the permission isn't held, even after granting it. The
        // question would therefore come again unless a refusal for good was remembered.
        Assert.Equal(isAsked && remembered.Length == 0, AndroidPermissionPlugIn.CheckDisplayAndroidPermission());
    }
}
