/*
 * Sends the operations on the player's units to the server and declares the data that goes out and
 * comes back. Each static method passes an endpoint name, a request object and the callbacks to
 * Post, and returns the call so that a routine can wait for it. Nothing here writes an answer into
 * the player's data; the callback has to do that with the totals it receives.
 */
namespace ONYR.Data.WebAPI.Unit
{
    /// <summary>The player's units: the list, favourites, and what makes them stronger.</summary>
    public sealed class UnitApiClient : BaseAPI<UnitApiClient>
    {
        public override string ControllerName => "unit";

        /// <summary>Until the initial tutorial is over the answer is made here, and there is nothing to wait for.</summary>
        public static ApiCall<GetUserUnitListResponseData>? GetUserUnitList(Action<GetUserUnitListResponseData>? callback = null,
            Action<WebApiException>? errorCallback = null)
        {
            // In the tutorial the callback runs before this method returns, and the result is
            // null. A caller must therefore have its state ready beforehand and check the result
            // before using it as a call.
            if (UserData.IsEndInitialTutorial()) return Post("get_user_unit_list", null, callback, Tell(errorCallback));
            callback?.Invoke(TutorialUserApiClientData.GetUserUnitListResponseData());
            return null;
        }

        /// <summary>
        /// Takes no success callback, unlike the other operations, so whatever depends on success
        /// has to go by the returned call.
        /// </summary>
        public static ApiCall SetUserUnitFavoriteState(SetUserUnitFavoriteStateRequestData param,
            Action<WebApiException>? errorCallback = null) =>
            Post("set_user_unit_favorite_state", param, Tell(errorCallback));

        public static ApiCall<ExecuteUnitBuildupResponseData> ExecuteUnitBuildup(ExecuteUnitBuildupRequestData param,
            Action<ExecuteUnitBuildupResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_unit_buildup", param, callback, Tell(errorCallback));

        public static ApiCall<ExecuteUnitLimitBreakResponseData> ExecuteUnitLimitBreak(ExecuteUnitLimitBreakRequestData param,
            Action<ExecuteUnitLimitBreakResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_unit_limit_break", param, callback, Tell(errorCallback));

        public static ApiCall<ExecuteUnitArousalResponseData> ExecuteUnitArousal(ExecuteUnitArousalRequestData param,
            Action<ExecuteUnitArousalResponseData>? callback = null, Action<WebApiException>? errorCallback = null) =>
            Post("execute_unit_arousal", param, callback, Tell(errorCallback));
    }
}

namespace ONYR.Data.WebAPI.Unit.Request
{
    public sealed class ExecuteUnitBuildupRequestData : ApiRequestDataBase { public int base_user_unit_id, level; }

    public sealed class ExecuteUnitLimitBreakRequestData : ApiRequestDataBase { public int base_user_unit_id, limit_break_level; }

    public sealed class ExecuteUnitArousalRequestData : ApiRequestDataBase { public int base_user_unit_id; }

    public sealed class SetUserUnitFavoriteStateRequestData : ApiRequestDataBase
    {
        public UserUnitFavoriteInfo[] user_unit_list = [];

        public SetUserUnitFavoriteStateRequestData() { }

        /// <summary>
        /// The spread runs the Select at once, so ids and flags are read while the request is
        /// built. Set favorite_flag on the units first; a later change to a unit doesn't reach the
        /// request.
        /// </summary>
        public SetUserUnitFavoriteStateRequestData(UserUnitData[] units) =>
            user_unit_list = [.. units.Select(unit =>
                new UserUnitFavoriteInfo { user_unit_id = unit.user_unit_id, favorite_flag = unit.favorite_flag })];

        public sealed class UserUnitFavoriteInfo
        {
            public int user_unit_id;
            public bool favorite_flag;
        }
    }
}

namespace ONYR.Data.WebAPI.Unit.Response
{
    public sealed class GetUserUnitListResponseData : ApiResponseDataBase { public UserUnitData[]? user_unit_list; }

    /// <summary>
    /// Carries no fields of its own, and SetUserUnitFavoriteState offers no callback that would
    /// receive it.
    /// </summary>
    public sealed class SetUserUnitFavoriteStateResponseData : ApiResponseDataBase;

    /// <summary>Totals are what the player has after the operation.</summary>
    public sealed class ExecuteUnitBuildupResponseData : ApiResponseDataBase
    {
        public int soul;
        /// <summary>
        /// May be null as well as empty, so check it before going through the stories.
        /// </summary>
        public UnitBuildupReleaseStoryData[]? release_unit_story_list;

        public sealed class UnitBuildupReleaseStoryData { public long unit_story_id; }
    }

    public sealed class ExecuteUnitLimitBreakResponseData : ApiResponseDataBase
    {
        public UnitLimitBreakMaterialData[]? material_item_list;
        public int soul;

        public sealed class UnitLimitBreakMaterialData { public int material_item_id, amount; }
    }

    public sealed class ExecuteUnitArousalResponseData : ApiResponseDataBase
    {
        public UnitArousalMaterialData[]? material_item_list;
        public int soul;
        /// <summary>
        /// A single id, where a buildup answers with a list. Being a plain long, it stays 0 when
        /// the answer doesn't set it.
        /// </summary>
        public long release_unit_story_id;

        public sealed class UnitArousalMaterialData { public int material_item_id, amount; }
    }
}
