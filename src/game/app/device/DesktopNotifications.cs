using ONYR.Libraries.DevicePushHelper;

namespace ONYR.Libraries.Notification;

/// <summary>Shows reserved notifications when they are due. A desktop does so only while the game runs.</summary>
internal sealed class DesktopNotifications : SingletonComponent<DesktopNotifications>
{
    private readonly Dictionary<int, Routine> reserved = [];

    /// <summary>
    /// The arguments are those of <see cref="LocalNotificationForAndroid"/>. There is nothing to "clear": the desktop puts away
    /// what it shows.
    /// </summary>
    public static void Take(string method, object?[] arguments)
    {
        switch (method, arguments)
        {
            case ("send", [_, int id, long ticks, long repeat, string title, string body]):
                Instance.Reserve(id, TimeSpan.FromTicks(ticks), repeat, title, body);
                break;
            case ("sendDelay", [_, int id, int seconds, long repeat, string title, string body]):
                Instance.Reserve(id, TimeSpan.FromSeconds(seconds), repeat, title, body);
                break;
            case ("cancel", [int id]):
                Instance.Cancel(id);
                break;
            case ("cancelAll", _):
                foreach (var id in Instance.reserved.Keys.ToArray()) Instance.Cancel(id);
                break;
        }
    }

    /// <summary>Each number stands for one notification, the latest.</summary>
    private void Reserve(int id, TimeSpan delay, long repeatSeconds, string title, string body)
    {
        Cancel(id);
        reserved[id] = StartRoutine(Show(Clock.Now + delay, TimeSpan.FromSeconds(repeatSeconds), title, body));
    }

    private void Cancel(int id)
    {
        if (reserved.Remove(id, out var waiting)) waiting.Stop();
    }

    private static IEnumerator Show(DateTime due, TimeSpan repeat, string title, string body)
    {
        do
        {
            while (Clock.Now < due) yield return null;
            Machine.Current.Notify(title, body);
            due = Clock.Now + repeat;
        }
        while (repeat > TimeSpan.Zero);
    }
}
