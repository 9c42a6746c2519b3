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
