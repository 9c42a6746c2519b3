namespace ONYR.Data.WebAPI.DevicePush;

/// <summary>Tells the server where push notifications reach this device.</summary>
public sealed class DevicePushApiClient : BaseAPI<DevicePushApiClient>
{
    public override string ControllerName => "device_push";

    /// <summary>A failure is dropped: the next start reports the token again.</summary>
    public static ApiCall SetDeviceToken(SetDeviceTokenRequestData param) => Post("set_device_token", param, _ => false);
}
