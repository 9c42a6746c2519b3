using ONYR.Libraries.DevicePushHelper;

namespace ONYR.Libraries.Notification;

/// <summary>Registers the device for push notifications when the game starts.</summary>
public sealed class RemoteNotificationStartupProcessor : ComponentBase
{
    private bool isCompleted;

    /// <summary>Ends when the device's token is known. The server may hear of it later.</summary>
    public IEnumerator WaitCompleted()
    {
        while (!isCompleted) yield return null;
    }

    protected override void Started() => StartRoutine(Register());

    private IEnumerator Register()
    {
        DevicePushUtility.Instance.Initialize();
        yield return DevicePushUtility.Instance.RequestDeviceToken(token =>
        {
            UserContext.SaveDeviceToken(token);
            // The game goes on without it.
            StartRoutine(new Task(DevicePushApiClient.SetDeviceToken(new() { device_token = token })));
        });
        isCompleted = true;
    }
}
