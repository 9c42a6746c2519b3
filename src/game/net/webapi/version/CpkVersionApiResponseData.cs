/*
 * Carries the list version, which CpkVersionApiClient normalises in place before handing it on.
 */
namespace ONYR.Data.WebAPI.Cpk.Response;

public sealed class CpkVersionApiResponseData : ApiResponseDataBase
{
    public string? ListVersion;
}
