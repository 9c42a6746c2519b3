/*
 * Holds only what ApiResponseDataBase gives, without fields of its own.
 */
namespace ONYR.Data.WebAPI.DevicePush.Response;

public sealed class SetDeviceTokenResponseData : ApiResponseDataBase;
