/*
 * Carries the device's push token as the body of set_device_token.
 */
namespace ONYR.Data.WebAPI.DevicePush.Request;

public sealed class SetDeviceTokenRequestData : ApiRequestDataBase
{
    public string? device_token;
}
