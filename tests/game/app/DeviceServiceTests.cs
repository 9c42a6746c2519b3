/*
 * Checks what the game asks of the device's services for notifications, push and sign-in. The
 * requests are recorded by DeviceServices.Current, and the tests read their methods and arguments
 * from there. What the player would see is read from Machine.Current, and time passes only as the
 * world runs its frames.
 */
using System;
using System.Linq;
using ONYR.Common;
using ONYR.Engine;
using ONYR.Libraries.DevicePushHelper;
using ONYR.Libraries.Notification;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class DeviceServiceTests
{
    /// <summary>
    /// Skips the first argument of the latest request and joins the others with spaces, so an empty
    /// text at the end leaves a space.
    /// </summary>
    private static string Asked => string.Join(' ', DeviceServices.Current.Requests.Last().Arguments.Skip(1));

    /// <summary>The service is told a date as the ticks until then, and a delay as seconds, of which it takes 32 bits.</summary>
    [Fact]
    public void ANotificationComesWhenItIsDue_AgainAsOftenAsWanted_UntilItIsCancelled()
    {
        // With one second to a frame, counts of frames below are seconds.
        using var world = new HeadlessWorld { FrameSeconds = 1 };
        world.Expect("不正なカレンダー単位です。");
        LocalNotificationManager.Reserve(NotificationHandleID.ID_1, "late", "", Clock.Now.AddMinutes(5), NotificationCalendarUnit.Minute);
        // Five minutes are 300 seconds of 10,000,000 ticks each, and a repeat each minute is 60
        // seconds.
        Assert.Equal("1 3000000000 60 late ", Asked);
        // Only the lower 32 bits of the delay are kept, so 2^32 + 5 becomes 5. A unit that isn't
        // known is reported as an error and means no repeat.
        LocalNotificationManager.Reserve(NotificationHandleID.ID_2, "soon", "text", (1L << 32) + 5, (NotificationCalendarUnit)9);
        Assert.Equal("2 5 0 soon text", Asked);

        Assert.Null(Machine.Current.Notified);
        world.Frames(6);
        Assert.Equal(("soon", "text"), Machine.Current.Notified);
        world.Frames(296);
        Assert.Equal("late", Machine.Current.Notified?.Title);
        // Overwrites the last notification, so that seeing "late" again proves a second one came.
        Machine.Current.Notify("", "");
        world.Frames(60);
        Assert.Equal("late", Machine.Current.Notified?.Title);
        Machine.Current.Notify("", "");
        LocalNotificationManager.CancelAll();
        world.Frames(120);
        Assert.Equal("", Machine.Current.Notified?.Title);
    }

    [Fact]
    public void ThePushServiceIsToldOnceOfTheGame_AndADesktopHasNoToken()
    {
        using var world = new HeadlessWorld();
        Debug.IsEnabled = false;
        // Starts with a value other than the expected "", which shows that the callback was
        // called.
        var token = "none";
        DevicePushUtility.Instance.Initialize();
        world.Run(DevicePushUtility.Instance.RequestDeviceToken(got => token = got));
        Assert.Equal("", token);
        Assert.Equal(["initialize", "requestToken", "getToken"], DeviceServices.Current.Requests.Select(request => request.Method));
        Assert.Equal("production", DeviceServices.Current.Requests.First().Arguments[^1]);
    }

    private sealed class Phone : DeviceServices
    {
        /// <summary>
        /// Names a player who is already signed in and leaves other requests without an answer.
        /// </summary>
        protected override object? Answer(string service, string method, object?[] arguments) =>
            method == "getLocalUser" ? new GameCenter.User("A", IsAuthenticated: true) : null;
    }

    [Fact]
    public void WhoIsSignedInIsNotAskedAgain()
    {
        using var world = new HeadlessWorld();
        world.World.Put<DeviceServices>(new Phone());
        bool? isSignedIn = null;
        // The callback runs within the call, so no frame is needed before the result is read.
        GameCenter.Auth(result => isSignedIn = result);
        Assert.True(isSignedIn);
        Assert.DoesNotContain(DeviceServices.Current.Requests, request => request.Method == "authenticate");
    }
}
