namespace ONYR.Common;

/// <summary>How a device deals with permissions.</summary>
public interface IDevicePermission
{
    void Init();
    void RequestPermission(DevicePermissionKind kind, Action onPermitted, Action onDenied);
    bool IsPermitted(DevicePermissionKind kind);
    bool ShouldShowPermissionWindow(DevicePermissionKind kind);
    void OnDestroy();
}

/// <summary>
/// The device's side: questions and requests by name, answered by calls to the object <see cref="AndroidPermissionPolicy.MessengerName"/>.
/// </summary>
public class PermissionDevice
{
    public static PermissionDevice Current => World.State<PermissionDevice>();

    /// <summary>A desktop has nothing to ask for.</summary>
    public virtual bool CallStatic(string className, string method, string? permission = null) => false;
}

public static class PermissionControllerFactory
{
    public static IDevicePermission CreatePermissionPolicy() => new AndroidPermissionPolicy();
}
