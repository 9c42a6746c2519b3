namespace ONYR.Libraries.Notification;

public enum NotificationHandleID { ID_0, ID_1, ID_2, ID_3, ID_4, ID_5, ID_6, ID_7, ID_8, ID_9 }

/// <summary>How often a notification comes again.</summary>
public enum NotificationCalendarUnit { Minute = 0, Hour = 1, Day = 2, Invalid = -1 }

/// <summary>What a device can do about notifications of its own.</summary>
public interface ILocalNotification
{
    void Reserve(NotificationHandleID handleId, string title, string body, DateTime dateTime, NotificationCalendarUnit repeat,
        int badgeNumber, bool enableSound, bool enableVibration);

    /// <summary>The delay is in seconds.</summary>
    void Reserve(NotificationHandleID handleId, string title, string body, long delay, NotificationCalendarUnit repeat, int badgeNumber,
        bool enableSound, bool enableVibration);
    void Cancel(NotificationHandleID handleId);
    void CancelAll();

    /// <summary>Removes those that are shown.</summary>
    void Clear();
}

/// <summary>Notifications that the game reserves on the device, for when it is not running.</summary>
public static partial class LocalNotificationManager
{
    private sealed class State
    {
        public ILocalNotification? Device;
        public bool IsEnableSound = true, IsEnableVibration;
        public int BadgeNumber = 1;
    }

    private static State Now => World.State<State>();

    private static ILocalNotification Device => Now.Device ??= LocalNotificationForAndroid.Instance;

    public static void Reserve(NotificationHandleID handleId, string title, string body, long delay, NotificationCalendarUnit repeat) =>
        Device.Reserve(handleId, title, body, delay, repeat, Now.BadgeNumber, Now.IsEnableSound, Now.IsEnableVibration);
    public static void CancelAll() => Device.CancelAll();
    public static void Clear() => Device.Clear();
}
