/*
 * The contract behind the permission question at the start: call Init first, then ask, and
 * OnDestroy at the end; the factory always supplies the Android policy.
 */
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

public static class PermissionControllerFactory
{
    public static IDevicePermission CreatePermissionPolicy() => new AndroidPermissionPolicy();
}
