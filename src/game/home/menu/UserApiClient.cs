namespace ONYR.Data.WebAPI
{
    /// <summary>The player's own status and other players' profiles.</summary>
    public sealed class UserApiClient : BaseAPI<UserApiClient>
    {
        public override string ControllerName => "user";

        /// <summary>Until the initial tutorial is over the answer is made here, and there is nothing to wait for.</summary>
        public static ApiCall<GetUserDataResponseData>? GetUserData(Action<GetUserDataResponseData>? callback = null)
        {
            if (UserData.IsEndInitialTutorial()) return Post("get_user_data", callback);
            callback?.Invoke(TutorialUserApiClientData.GetUserDataResponseData());
            return null;
        }

        /// <summary>What the server knows of the player, also during the tutorial. A failure is not shown to the player.</summary>
        public static ApiCall<GetUserDataResponseData> GetKeptUserData() =>
            Post<GetUserDataResponseData>("get_user_data", request: null, onSuccess: null, _ => false);

        public static ApiCall<GetOtherUserDataResponseData> GetOtherUserData(GetOtherUserDataRequestData param,
            Action<GetOtherUserDataResponseData>? callback = null) =>
            Post("get_other_user_data", param, callback);

        /// <summary>Makes the game's side of a new account.</summary>
        public static ApiCall CreateUser(ApiError? onError = null) => Post("create_user", null, onError);
    }
}

namespace ONYR.Data.WebAPI.User.Request
{
    public sealed class GetOtherUserDataRequestData : ApiRequestDataBase { public int user_id; }
}

namespace ONYR.Data.WebAPI.User.Response
{
    public sealed class GetUserDataResponseData : ApiResponseDataBase { public UserPlayerStatus? user_data; }

    public sealed class GetOtherUserDataResponseData : ApiResponseDataBase { public OtherUserPlayerStatus? user_data; }
}
