/*
 * Posts the calls that list presents, take them and look back on them, and declares data that they
 * carry. PresentScrollView lists a page, takes one present or the whole page, then lists again,
 * while PresentHistoryWindowController only reads the history. A caller yields on the returned
 * ApiCall, and the optional callback gets the answer.
 */
namespace ONYR.Data.WebAPI.Present
{
    /// <summary>The present box and its history, both in pages of ten.</summary>
    public sealed class PresentApiClient : BaseAPI<PresentApiClient>
    {
        public override string ControllerName => "present";

        public static ApiCall<GetPresentListResponseData> GetPresentList(
            GetPresentListRequestData param, Action<GetPresentListResponseData>? callback = null) =>
            Post("get_present_list", param, callback);

        public static ApiCall<ReceivePresentResponseData> ReceivePresent(
            ReceivePresentRequestData param, Action<ReceivePresentResponseData>? callback = null) =>
            Post("receive_present", param, callback);

        /// <summary>
        /// The request carries no present ids. Page and filter alone say which presents are meant,
        /// so both must be those of the list on show.
        /// </summary>
        public static ApiCall<ReceivePresentLumpsumResponseData> ReceivePresentLumpsum(
            ReceivePresentLumpsumRequestData param, Action<ReceivePresentLumpsumResponseData>? callback = null) =>
            Post("receive_present_lumpsum", param, callback);

        public static ApiCall<GetPresentListHistoryResponseData> GetPresentListHistory(
            GetPresentListHistoryRequestData param, Action<GetPresentListHistoryResponseData>? callback = null) =>
            Post("get_present_list_history", param, callback);
    }
}

namespace ONYR.Data.WebAPI.Present.Request
{
    public sealed class GetPresentListRequestData : ApiRequestDataBase
    {
        /// <summary>From 1.</summary>
        public int page_number;

        /// <summary>Only the presents that run out.</summary>
        public bool receive_limit_filter_flag;
    }

    public sealed class ReceivePresentRequestData : ApiRequestDataBase { public int user_present_id; }

    /// <summary>Names a page as the list's request does.</summary>
    public sealed class ReceivePresentLumpsumRequestData : ApiRequestDataBase
    {
        public int page_number;
        public bool receive_limit_filter_flag;
    }

    public sealed class GetPresentListHistoryRequestData : ApiRequestDataBase { public int page_number; }
}

namespace ONYR.Data.WebAPI.Present.Response
{
    public sealed class ReceivePresentResponseData : ApiResponseDataBase
    {
        /// <summary>The player can't hold the present, and it stays in the box.</summary>
        public bool amount_over_flag;
        public UserPresentReceiveData[]? receive_present_list;
    }

    public sealed class ReceivePresentLumpsumResponseData : ApiResponseDataBase
    {
        /// <summary>Some presents stay in the box; the others were received.</summary>
        public bool amount_over_flag;
        /// <summary>
        /// PresentScrollView takes this off its total to choose the next page: 11 presents less the
        /// 1 on page 2 leave 10, so page 1 is asked for.
        /// </summary>
        public int receive_present_number;
        public UserPresentReceiveData[]? receive_present_list;
    }

    public sealed class GetPresentListHistoryResponseData : ApiResponseDataBase
    {
        /// <summary>
        /// Counts the entries of all pages, from which the last page follows: 21 entries give (21 +
        /// 9) / 10 = 3 pages.
        /// </summary>
        public int total_history_count;
        public UserPresentHistoryData[]? receive_present_list;

        public sealed class UserPresentHistoryData
        {
            public int goods_type_id;
            public int goods_id;
            public int amount;
            public string present_comment = "";
            /// <summary>
            /// PresentHistoryItem parses this text; when that fails, the row shows no time.
            /// </summary>
            public string receive_time = "";
        }
    }
}
