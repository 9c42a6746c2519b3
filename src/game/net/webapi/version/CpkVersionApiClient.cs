/*
 * Posts the version request to the "cpk" controller and puts the answer's ListVersion in normal
 * form before the caller's callback sees it.
 */
namespace ONYR.Data.WebAPI.Cpk;

/// <summary>Asks which list of sound archives is current.</summary>
public sealed class CpkVersionApiClient : BaseAPI<CpkVersionApiClient>
{
    public override string ControllerName => "cpk";

    public static ApiCall<CpkVersionApiResponseData> Version(
        CpkVersionApiRequestData param, Action<CpkVersionApiResponseData>? callback = null) =>
        Post<CpkVersionApiResponseData>("version", param, response =>
        {
            // Only versions of two parts can change here; 1.2.3 passes as it is, and null stays
            // null.
            response.ListVersion = ListVersions.Normalise(response.ListVersion);
            callback?.Invoke(response);
        });
}
