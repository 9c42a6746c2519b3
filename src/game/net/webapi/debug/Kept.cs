/*
 * Answers TopApiClient.CheckMasterData with two fixed problem lines, unless its caller turns
 * isMock off.
 */
using ONYR.Data.WebAPI.Debug.Top.Response;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace ONYR.Data.WebAPI.Debug.Top;

[WebApiDebug("debug/top")]
public sealed class TopApiClientDebug
{
    [WebApiDebugData("check_master_data")]
    public static CheckMasterDataResponseData CheckMasterData() => new() { result = ["test", "test2"] };
}
