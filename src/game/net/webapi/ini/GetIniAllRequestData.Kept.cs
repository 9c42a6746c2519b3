/*
 * Goes with IniSenderApiClient.GetIniAll, whose canned answer ignores msgpack.
 */
namespace ONYR.Data.WebAPI.IniSender.Request;

public sealed class GetIniAllRequestData : ApiRequestDataBase
{
    public bool msgpack;
}
