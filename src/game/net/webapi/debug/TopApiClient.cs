using ONYR.Data.WebAPI.Debug.Top.Response;

namespace ONYR.Data.WebAPI.Debug.Top
{
    /// <summary>Has the master data checked, for developers.</summary>
    public sealed class TopApiClient : BaseDebugAPI<TopApiClient>
    {
        public override string ControllerName => "debug/top";

        /// <param name="isMock">Takes the canned answer, and leaves the server alone.</param>
        public static ApiCall<CheckMasterDataResponseData> CheckMasterData(
            Action<CheckMasterDataResponseData> callback, bool isMock = true) => Post("check_master_data", null, callback, isMock: isMock);
    }
}

namespace ONYR.Data.WebAPI.Debug.Top.Response
{
    public sealed class CheckMasterDataResponseData : ApiResponseDataBase
    {
        /// <summary>One line for each problem.</summary>
        public string[]? result;
    }
}
