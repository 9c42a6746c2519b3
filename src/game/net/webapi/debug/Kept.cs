using ONYR.Data.WebAPI.Debug.Top.Response;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace ONYR.Data.WebAPI.Debug.Top;

public partial class TopApiClientDebug
{
    [WebApiDebugData("check_master_data")]
    public static CheckMasterDataResponseData CheckMasterData() => new() { result = ["test", "test2"] };
}
