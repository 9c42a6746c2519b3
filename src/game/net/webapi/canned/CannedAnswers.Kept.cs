/*
 * Gives fixed answers to calls made with the mock flag. WebApiDebugManager finds the classes by
 * their attribute and files each marked method under controller and action, such as "auth.signin".
 * To become a delegate there, a method must be public and static, take no parameters and return a
 * response record. It runs again for each call, so every caller gets a fresh record.
 */
namespace Plovak.Brova.Client.Network.WebAPI.Diagnostics;

[WebApiDebug("asset")]
public sealed class AssetApiClientDebug
{
    [WebApiDebugData("version")]
    public static VersionApiResponseData Version() => new() { ListVersion = DeviceInfo.BundleVersion };
}

[WebApiDebug("auth")]
public sealed class AuthApiClientDebug
{
    /// <summary>
    /// The same id at each signup, so mock accounts can't be told apart by it.
    /// </summary>
    [WebApiDebugData("signup")]
    public static SignupApiResponseData Signup() => new() { UserId = 999999999 };

    [WebApiDebugData("signin")]
    public static SigninApiResponseData Signin() => new() { ApiToken = "placeholder" };
}

[WebApiDebug("maintenance")]
public sealed class MaintenanceApiClientDebug
{
    /// <summary>
    /// An empty list, not null, stands for no maintenance.
    /// </summary>
    [WebApiDebugData("get_maintenance_list")]
    public static GetMaintenanceListResponseData GetMaintenanceList() => new() { maintenance_list = [] };

    [WebApiDebugData("get_just_before_maintenance")]
    public static GetJustBeforeMaintenanceResponseData GetJustBeforeMaintenance() => new();
}

[WebApiDebug("service_end")]
public sealed class ServiceEndApiClientDebug
{
    /// <summary>
    /// The payback ends 60 days less one second after the service: 31 days, then the 29 of a leap
    /// February.
    /// </summary>
    [WebApiDebugData("get_service_end_data")]
    public static GetServiceEndDataResponseData GetServiceEndData() => new()
    {
        user_id = 100000000,
        payment_coin_amount = 10000,
        service_end_date = "2020-01-01 00:00:00",
        payback_end_date = "2020-02-29 23:59:59",
    };
}

[WebApiDebug("device_push")]
public sealed class DevicePushApiClientDebug
{
    /// <summary>Has no record to give, so its calls can't be answered here.</summary>
    [WebApiDebugData("set_device_token")]
    public static void SetDeviceToken() { }
}

[WebApiDebug("ini_sender")]
public sealed class IniSenderApiClientDebug
{
    /// <summary>
    /// IniSenderApiClient.GetIniAll always asks for this answer. The groups exist, but their
    /// numbers stay 0 and DAY stays null.
    /// </summary>
    [WebApiDebugData("get_ini_all")]
    public static GetIniAllResponseData GetIniAll() => new()
    {
        app = new() { SWITCHING_TIME = new() },
        gacha = new() { WEAPON_DISPLAY_RATE = new() },
        weapon = new() { SUB_WEAPON_RARITY_COEFFICIENT = new() },
    };
}
