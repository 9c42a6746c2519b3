/*
 * Declares the calls of the "friend" controller together with their request data, their answers
 * and the status codes. Each method only builds an ApiCall through Post; nothing here handles the
 * answer. The list calls bring a user_list, which the tabs pass to Show in a callback. The calls
 * that change something bring a result_status, which the callers for accepting and cancelling cast
 * to the enums at the end.
 */
namespace ONYR.Data.WebAPI.Friend
{
    /// <summary>The player's friends and the requests between players.</summary>
    public sealed class FriendApiClient : BaseAPI<FriendApiClient>
    {
        public override string ControllerName => "friend";

        public static ApiCall<GetFriendListResponseData> GetFriendList(Action<GetFriendListResponseData>? callback = null) =>
            Post("get_friend_list", callback);
        /// <summary>
        /// Has two users: the tab of received requests draws the players, while the friend list
        /// screen only counts them for its badge.
        /// </summary>
        public static ApiCall<GetReceivedFriendRequestListResponseData> GetReceivedFriendRequestList(
            Action<GetReceivedFriendRequestListResponseData>? callback = null) => Post("get_received_friend_request_list", callback);
        public static ApiCall<GetSendFriendRequestListResponseData> GetSendFriendRequestList(
            Action<GetSendFriendRequestListResponseData>? callback = null) => Post("get_send_friend_request_list", callback);
        /// <summary>
        /// AcceptFriend leaves the callback out. Send waits for the call itself and hands on
        /// Response only if Succeeded is true.
        /// </summary>
        public static ApiCall<AcceptFriendRequestResponseData> AcceptFriendRequest(AcceptFriendRequestRequestData param,
            Action<AcceptFriendRequestResponseData>? callback = null) => Post("accept_friend_request", param, callback);
        public static ApiCall<RejectFriendRequestResponseData> RejectFriendRequest(RejectFriendRequestRequestData param,
            Action<RejectFriendRequestResponseData>? callback = null) => Post("reject_friend_request", param, callback);
        public static ApiCall<RequestFriendResponseData> RequestFriend(RequestFriendRequestData param,
            Action<RequestFriendResponseData>? callback = null) => Post("request_friend", param, callback);
        public static ApiCall<CancelFriendRequestResponseData> CancelFriendRequest(CancelFriendRequestRequestData param,
            Action<CancelFriendRequestResponseData>? callback = null) => Post("cancel_friend_request", param, callback);
        public static ApiCall<ReleaseFriendResponseData> ReleaseFriend(ReleaseFriendRequestData param,
            Action<ReleaseFriendResponseData>? callback = null) => Post("release_friend", param, callback);
        public static ApiCall<SearchUserResponseData> SearchUser(
            SearchUserRequestData param, Action<SearchUserResponseData>? callback = null) =>
            Post("search_user", param, callback);
    }
}

namespace ONYR.Data.WebAPI.Friend.Request
{
    /// <summary>
    /// One id for each call, unlike a rejection, which takes many.
    /// </summary>
    public sealed class AcceptFriendRequestRequestData : ApiRequestDataBase { public int accept_user_id; }

    /// <summary>
    /// An array, so that one call serves a single row as well as the whole list. RejectFriend
    /// copies its ids into it, so later changes to selectUserIdList don't reach the request.
    /// </summary>
    public sealed class RejectFriendRequestRequestData : ApiRequestDataBase { public int[] reject_user_id_list = []; }

    public sealed class RequestFriendRequestData : ApiRequestDataBase { public int request_user_id; }

    public sealed class CancelFriendRequestRequestData : ApiRequestDataBase { public int cancel_user_id; }

    public sealed class ReleaseFriendRequestData : ApiRequestDataBase { public int release_user_id; }

    /// <summary>Type 1 asks for recommended players, 2 for the one with the id.</summary>
    public sealed class SearchUserRequestData : ApiRequestDataBase { public int search_type, search_user_id; }
}

namespace ONYR.Data.WebAPI.Friend.Response
{
    /// <summary>
    /// The list can be null. Show turns that into an empty list, so the tab then draws its empty
    /// state.
    /// </summary>
    public sealed class GetFriendListResponseData : ApiResponseDataBase { public FriendData[]? user_list; }

    /// <summary>
    /// A null list counts as 0 requests for the badge.
    /// </summary>
    public sealed class GetReceivedFriendRequestListResponseData : ApiResponseDataBase { public FriendData[]? user_list; }

    public sealed class GetSendFriendRequestListResponseData : ApiResponseDataBase { public FriendData[]? user_list; }

    public sealed class SearchUserResponseData : ApiResponseDataBase { public FriendData[]? user_list; }

    /// <summary>How the server answered, in the codes of the friend screens; here and below.</summary>
    public sealed class AcceptFriendRequestResponseData : ApiResponseDataBase { public int result_status; }

    public sealed class RejectFriendRequestResponseData : ApiResponseDataBase { public int result_status; }

    public sealed class RequestFriendResponseData : ApiResponseDataBase { public int result_status; }

    public sealed class CancelFriendRequestResponseData : ApiResponseDataBase { public int result_status; }

    public sealed class ReleaseFriendResponseData : ApiResponseDataBase { public int result_status; }
}

namespace ONYR.UI.Scenes.Myroom.Menu.Friend
{
    /// <summary>
    /// The numbers come from the order, 0 to 3, and result_status is cast straight to them, so a
    /// name put in between would shift the meaning of those after it. A code outside the range,
    /// such as 4, is cast without an error and then gets no text from TextOf.
    /// </summary>
    public enum AcceptFriendRequestApiResponseStatus { OK, OPPONENT_CANCEL, OPPONENT_FRIEND_MAX, OWN_FRIEND_MAX }

    /// <summary>
    /// Numbered by order from 0, so BECAME_FRIEND is 4. The same name can have another number
    /// elsewhere: OPPONENT_FRIEND_MAX is 5 here but 2 for accepting, so a code must be cast to the
    /// enum of its own call.
    /// </summary>
    public enum RequestFriendApiResponseStatus
    {
        OK,
        OWN_REQUEST_MAX,
        OPPONENT_REQUEST_MAX,
        ALREADY_FRIEND_OR_OPPONENT_REQUESTED,

        /// <summary>The other had asked before, so both are friends now.</summary>
        BECAME_FRIEND,
        OPPONENT_FRIEND_MAX,
        OWN_FRIEND_MAX,
    }

    /// <summary>
    /// Numbered by order, 0 to 2. With 1 the players are friends already, so the tab of sent
    /// requests reports a new friend before it drops the row.
    /// </summary>
    public enum CancelFriendRequestApiResponseStatus { OK, OPPONENT_ACCEPT, OPPONENT_REJECT }
}
