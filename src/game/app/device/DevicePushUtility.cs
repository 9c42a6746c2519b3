namespace ONYR.Libraries.DevicePushHelper;

/// <summary>The push service's side on the device. A computer is not registered anywhere: its token is empty.</summary>
public sealed class DevicePushUtility
{
    private bool isInitialized;

    public static DevicePushUtility Instance => World.State<DevicePushUtility>();

    public string DeviceToken { get; private set; } = "";

    public void Initialize() => isInitialized = true;

    /// <summary>Asks under which name the device can be reached.</summary>
    public IEnumerator RequestDeviceToken(Action<string>? completedAction)
    {
        if (!isInitialized) throw new InvalidProgramException("The push service is not initialised.");
        completedAction?.Invoke(DeviceToken);
        yield return null;
    }
}
