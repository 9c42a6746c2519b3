namespace ONYR.Common;

/// <summary>
/// What phones offer beside the game: permissions, notifications, push, achievements, crash reports, ad measurement. Each service is
/// asked by its name, and the latest requests are remembered. A desktop shows notifications; all else it answers at once with nothing.
/// </summary>
public partial class DeviceServices
{
    private const int MostRequests = 50;

    public sealed record Request(string Service, string Method, object?[] Arguments);

    private readonly Queue<Request> requests = [];

    public static DeviceServices Current => World.State<DeviceServices>();

    public object? CallStatic(string service, string method, params object?[] arguments)
    {
        if (requests.Count == MostRequests) requests.Dequeue();
        requests.Enqueue(new(service, method, arguments));
        return Answer(service, method, arguments);
    }

    protected virtual object? Answer(string service, string method, object?[] arguments)
    {
        if (service == LocalNotificationForAndroid.pluginClassName) DesktopNotifications.Take(method, arguments);
        return null;
    }
}
