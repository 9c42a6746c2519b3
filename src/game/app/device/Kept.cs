namespace ONYR.Libraries.Notification;

public static partial class LocalNotificationManager
{
    public static void Reserve(NotificationHandleID handleId, string title, string body, DateTime dateTime,
        NotificationCalendarUnit repeat) =>
        Device.Reserve(handleId, title, body, dateTime, repeat, Now.BadgeNumber, Now.IsEnableSound, Now.IsEnableVibration);

    /// <summary>Chooses the device's way; any first use does so too.</summary>
    public static void Initialize() => _ = Device;

    public static void Cancel(NotificationHandleID handleId) => Device.Cancel(handleId);

    // For what is reserved from now on
    public static void SwitchSound(bool enable) => Now.IsEnableSound = enable;

    public static void SwitchVibration(bool enable) => Now.IsEnableVibration = enable;
    public static void SetBadgeNum(int num) => Now.BadgeNumber = num;
}

/// <summary>For tools that must not disturb anybody: it shows none.</summary>
public sealed class LocalNotificationForEditor : ILocalNotification
{
    public void Reserve(NotificationHandleID handleId, string title, string body, DateTime dateTime, NotificationCalendarUnit repeat,
        int badgeNumber, bool enableSound, bool enableVibration)
    {
    }

    public void Reserve(NotificationHandleID handleId, string title, string body, long delay, NotificationCalendarUnit repeat,
        int badgeNumber, bool enableSound, bool enableVibration)
    {
    }

    public void Cancel(NotificationHandleID handleId) { }
    public void CancelAll() { }
    public void Clear() { }
}

/// <summary>What a device with a push service of its own would have to offer.</summary>
public interface IRemoteNotification
{
    void RegisterSetting();
    void DeregisterSetting();
    void RegisterDeviceToken();
    void DeregisterDeviceToken();
    void RegisterListener();
    void DeregisterListener();
    string GetDeviceToken();
}
