namespace ONYR.Data.WebAPI.Myroom
{
    /// <summary>What the home screens show of the player's day.</summary>
    public sealed class MyroomApiClient : BaseAPI<MyroomApiClient>
    {
        public override string ControllerName => "myroom";

        public static ApiCall<GetHomeDataResponseData> GetHomeData(GetHomeDataRequestData param,
            Action<GetHomeDataResponseData>? callback = null) => Post("get_home_data", param, callback);
        public static ApiCall<GetCommonDataResponseData> GetCommonData(Action<GetCommonDataResponseData>? callback = null) =>
            Post("get_common_data", callback);
    }
}

namespace ONYR.Data.WebAPI.Myroom.Request
{
    public sealed class GetHomeDataRequestData : ApiRequestDataBase
    {
        /// <summary>Receives the login bonus with this call.</summary>
        public bool receive_login_bonus_flag;
    }
}
