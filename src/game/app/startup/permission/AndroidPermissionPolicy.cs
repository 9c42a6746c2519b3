/*
 * Puts its questions to the device's permission class through Ask, where only a result of true
 * counts as yes. Init must come before RequestPermission and IsPermitted, since both need the
 * messenger; ShouldShowPermissionWindow works without it. RequestPermission only starts the
 * question: the answer comes later through the messenger's actions, and a refusal for good is kept
 * in the preferences, so that later starts don't ask again.
 */
namespace ONYR.Common;

/// <summary>Asks for a permission once at each start, until the player has given it or doesn't want to be asked any more.</summary>
public sealed class AndroidPermissionPolicy : IDevicePermission
{
    public const string MessengerName = "AndroidPermissionMessenger";
    public const string PermissionNeverShowKey = "PermissionNeverShow";
    public const string PackageClassName = "onyr.permission.RuntimePermission";

    private AndroidPermissionMessenger? messenger;

    public void Init()
    {
        // A second Init keeps the living messenger, so that this policy has one object under the
        // name to which answers go.
        if (!messenger.Exists()) messenger = new SceneObject(MessengerName).AddComponent<AndroidPermissionMessenger>();
    }

    public bool ShouldShowPermissionWindow(DevicePermissionKind kind)
    {
        if (!IsDefined(kind)) return false;
        try
        {
            var (isAsked, isHeld) = (Ask("isRuntimePermissionSdkVer"), Ask("hasPermission", kind));
            // Each kind has its own key, such as PermissionNeverShowWRITE_EXTERNAL_STORAGE, and
            // only a stored "1" silences the question.
            return isAsked && !isHeld && PreferenceStore.Current.Get(PermissionNeverShowKey + kind) != "1";
        }
        catch (Exception e)
        {
            Debug.LogError("Android SDKバージョンの取得失敗" + e.StackTrace);
            return false;
        }
    }

    public void RequestPermission(DevicePermissionKind kind, Action onPermitted, Action onDenied)
    {
        if (!IsReady() || !IsDefined(kind)) return;
        (messenger!.OnPermitted, messenger.OnDenied) = (onPermitted, onDenied);
        // The messenger calls this on every denial, so the device is asked first whether the wish
        // not to be asked again came with it.
        messenger.OnCheckedNeverShow = () =>
        {
            if (Ask("checkedNeverShowPermission", kind)) PreferenceStore.Current.Set(PermissionNeverShowKey + kind, "1");
        };
        Ask("requestPermission", kind);
    }

    public bool IsPermitted(DevicePermissionKind kind) => IsReady() && IsDefined(kind) && Ask("hasPermission", kind);

    public void OnDestroy()
    {
        if (messenger.Exists()) messenger.SceneObject.Destroy();
        messenger = null;
    }

    private bool IsReady()
    {
        if (messenger.Exists()) return true;
        Debug.Log("AndroidPermissionMessenger is not initialized");
        return false;
    }

    private static bool IsDefined(DevicePermissionKind kind)
    {
        if (Enum.IsDefined(kind)) return true;
        Debug.Log("android permission is not defined:" + kind);
        return false;
    }

    /// <summary>Answers to requests come later, as calls to the object <see cref="MessengerName"/>.</summary>
    private static bool Ask(string method, DevicePermissionKind? kind = null) =>
        DeviceServices.Current.CallStatic(PackageClassName, method, kind is null ? [] : ["android.permission." + kind]) is true;
}
