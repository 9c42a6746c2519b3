/*
 * Turns each request into a named call on DeviceServices, whose base answer passes it to
 * DesktopNotifications. That side matches the method name, the number of arguments and their
 * runtime types, so names, order and casts here must change together with it: a call that fits no
 * case is dropped without an error.
 */
namespace ONYR.Libraries.Notification;

/// <summary>
/// Notifications by the device's own service, which decides about sound, vibration and badges itself. Desktops use this one too.
/// </summary>
public sealed class LocalNotificationForAndroid : ILocalNotification
{
    public const string pluginClassName = "onyr.notification.LocalNotification";

    /// <summary>What a tap on a notification opens.</summary>
    public const string mainActivityName = "onyr.MainActivity";

    public static LocalNotificationForAndroid Instance => World.State<LocalNotificationForAndroid>();

    /// <summary>
    /// Sends the time left, not the date: 30 seconds ahead gives 300,000,000 ticks. A past date
    /// gives a negative delay, which the desktop treats as already due.
    /// </summary>
    public void Reserve(NotificationHandleID handleId, string title, string body, DateTime dateTime, NotificationCalendarUnit repeat,
        int badgeNumber, bool enableSound, bool enableVibration) =>
        Call("send", mainActivityName, (int)handleId, (dateTime - Clock.Now).Ticks, SecondsOf(repeat), title, body);

    public void Reserve(NotificationHandleID handleId, string title, string body, long delay, NotificationCalendarUnit repeat,
        int badgeNumber, bool enableSound, bool enableVibration) =>
        Call("sendDelay", mainActivityName, (int)handleId, (int)delay, SecondsOf(repeat), title, body);

    /// <summary>
    /// Cast because a boxed enum does not match the int pattern.
    /// </summary>
    public void Cancel(NotificationHandleID handleId) => Call("cancel", (int)handleId);
    public void CancelAll() => Call("cancelAll");
    public void Clear() => Call("clear");

    private static void Call(string method, params object?[] arguments) =>
        DeviceServices.Current.CallStatic(pluginClassName, method, arguments);

    /// <summary>
    /// Seconds between repeats; 0 means shown once, which an unknown unit also gets after the error
    /// is logged.
    /// </summary>
    private static long SecondsOf(NotificationCalendarUnit repeat)
    {
        switch (repeat)
        {
            case NotificationCalendarUnit.Invalid: return 0;
            case NotificationCalendarUnit.Minute: return 60;
            case NotificationCalendarUnit.Hour: return 60 * 60;
            case NotificationCalendarUnit.Day: return 24 * 60 * 60;
            default:
                Debug.LogError("不正なカレンダー単位です。");
                return 0;
        }
    }
}
