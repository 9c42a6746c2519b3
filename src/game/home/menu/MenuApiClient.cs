/*
 * Wraps the menu's server calls as static methods, each of which names its action and hands
 * request and callbacks to the inherited Post. Reading the top data serves the menu's badges,
 * while the setters send a name, a comment or a battle type. The setters pass the caller's error
 * callback through Tell first.
 */
namespace ONYR.Data.WebAPI
{
    /// <summary>The menu's marks, and what players say of themselves.</summary>
    public sealed class MenuApiClient : BaseAPI<MenuApiClient>
    {
        public override string ControllerName => "menu";

        public static ApiCall<GetMenuTopDataResponseData> GetMenuTopData(Action<GetMenuTopDataResponseData>? callback = null) =>
            Post("get_menu_top_data", callback);
        /// <summary>
        /// There is no success callback here, so the caller learns of a success from the returned
        /// call.
        /// </summary>
        public static ApiCall SetUserName(SetUserNameRequestData param, Action<WebApiException>? errorCallback = null) =>
            Post("set_user_name", param, Tell(errorCallback));
        public static ApiCall SetUserComment(SetUserCommentRequestData param, Action<WebApiException>? errorCallback = null) =>
            Post("set_user_comment", param, Tell(errorCallback));

        /// <summary>
        /// Unlike the name and the comment, this has a reply worth reading: after a request of 0
        /// only the answer tells which type the server has chosen.
        /// </summary>
        public static ApiCall<SetMainBattleTypeIdResponseData> SetMainBattleTypeId(SetMainBattleTypeIdRequestData param,
            Action<SetMainBattleTypeIdResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("set_main_battle_type_id", param, callback, Tell(errorCallback));
    }
}

namespace ONYR.Data.WebAPI.Menu.Request
{
    public sealed class SetUserNameRequestData : ApiRequestDataBase { public string name = ""; }

    public sealed class SetUserCommentRequestData : ApiRequestDataBase { public string comment = ""; }

    /// <summary>0 lets the server choose, 1 is an attacker, 2 a supporter.</summary>
    public sealed class SetMainBattleTypeIdRequestData : ApiRequestDataBase { public int main_battle_type_id; }
}

namespace ONYR.Data.WebAPI.Menu.Response
{
    public sealed class GetMenuTopDataResponseData : ApiResponseDataBase
    {
        public bool dictionary_notice_flag;
        /// <summary>
        /// MenuTopController shows the friend badge from 1 upwards and keeps the number for the
        /// friend list.
        /// </summary>
        public int friend_request_number;
    }

    public sealed class SetUserNameResponseData : ApiResponseDataBase;

    public sealed class SetUserCommentResponseData : ApiResponseDataBase;

    /// <summary>The type that is in effect now.</summary>
    public sealed class SetMainBattleTypeIdResponseData : ApiResponseDataBase { public int main_battle_type_id; }
}
