namespace ONYR.Libraries.DevicePushHelper;

/// <summary>The push service's side on the device. A computer is not registered anywhere: its token is empty.</summary>
public sealed class DevicePushUtility : SingletonComponent<DevicePushUtility>
{
    private const string Service = "PushNotification";

    private bool isInitialized;

    /// <summary>Under which name the device can be reached; empty until the service has given it one.</summary>
    public string DeviceToken { get; private set; } = "";

    protected override void Created() => Initialize();

    /// <summary>Once in a run. What the service knows of the game comes from the settings.</summary>
    public void Initialize()
    {
        if (isInitialized) return;
        isInitialized = true;
        DeviceServices.Current.CallStatic(Service, "initialize", Setting.Get("ONYR_PUSH_APP_ID", ""),
            Setting.Get("ONYR_PUSH_CREDENTIAL_ID", ""), Debug.IsEnabled ? "development" : "production");
    }

    public IEnumerator RequestDeviceToken(Action<string>? completedAction)
    {
        DeviceServices.Current.CallStatic(Service, "requestToken", Setting.Get("ONYR_PUSH_SENDER_ID", ""));
        DeviceToken = DeviceServices.Current.CallStatic(Service, "getToken") as string ?? "";
        completedAction?.Invoke(DeviceToken);
        yield return null;
    }
}
