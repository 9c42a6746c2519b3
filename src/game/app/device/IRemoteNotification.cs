namespace ONYR.Libraries.Notification;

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
