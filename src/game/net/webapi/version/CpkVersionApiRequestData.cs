/*
 * Carries the app's version in the request for the current sound archive list.
 */
namespace ONYR.Data.WebAPI.Cpk.Request;

public sealed class CpkVersionApiRequestData : ApiRequestDataBase
{
    public string? AppVersion;
}
