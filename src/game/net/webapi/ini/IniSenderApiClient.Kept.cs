namespace ONYR.Data.WebAPI.IniSender;

/// <summary>The server's settings of the first versions. They are answered on the device.</summary>
public sealed class IniSenderApiClient : BaseAPI<IniSenderApiClient>
{
    public override string ControllerName => "ini_sender";

    public static ApiCall<GetIniAllResponseData> GetIniAll(GetIniAllRequestData param, Action<GetIniAllResponseData>? callback) =>
        Post("get_ini_all", param, callback, isMock: true);
}
