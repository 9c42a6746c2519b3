/*
 * Overwrites the token on the player's record and saves it, so the last call wins.
 */
namespace ONYR.Server.Controllers;

/// <summary>Where push notifications reach the player.</summary>
public sealed class DevicePushController : Controller
{
    public SetDeviceTokenResponseData SetDeviceToken(SetDeviceTokenRequestData request)
    {
        Player.DeviceToken = request.device_token;
        SavePlayer();
        return new();
    }
}
