/*
 * Offers two reads that need no request data, one for the refused words and one for the server's
 * constants; each reply goes to the optional callback.
 */
namespace ONYR.Data.WebAPI
{
    /// <summary>Refused words and the server's constants.</summary>
    public sealed class OtherApiClient : BaseAPI<OtherApiClient>
    {
        public override string ControllerName => "other";

        public static ApiCall<GetNGWordListResponseData> GetNGWordList(Action<GetNGWordListResponseData>? callback = null) =>
            Post("get_ngword_list", callback);
        public static ApiCall<GetConstDataResponseData> GetConstData(Action<GetConstDataResponseData>? callback = null) =>
            Post("get_const_data", callback);
    }
}

namespace ONYR.Data.WebAPI.Other.Response
{
    /// <summary>
    /// Null until a reply fills it, so a reader has to allow for a missing list.
    /// </summary>
    public sealed class GetNGWordListResponseData : ApiResponseDataBase { public string[]? ngword_list; }
}
