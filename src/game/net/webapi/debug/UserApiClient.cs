using ONYR.Data.WebAPI.Debug.User.Request;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;

namespace ONYR.Data.WebAPI.Debug.User
{
    /// <summary>Puts any player back to the beginning, for developers.</summary>
    public sealed class UserApiClient : BaseDebugAPI<UserApiClient>
    {
        public override string ControllerName => "debug/user";

        public static ApiCall DeleteUserDataClient(long userId) =>
            Post("delete_user_data_client", new DeleteUserDataClientRequestData { user_id = userId });

        /// <summary>Marks all tutorials of the player as done. Without an error action a failure is retried and then shown.</summary>
        public static ApiCall<ClearTutorialApiResponse> ClearTutorialClient(
            long userId, Action? onSuccess = null, Action<WebApiException>? onError = null) => Post<ClearTutorialApiResponse>(
            "clear_tutorial_client", new ClearTutorialClientRequestData { user_id = userId }, _ => onSuccess?.Invoke(), error =>
            {
                onError?.Invoke(error);
                return onError is null;
            });

        public sealed class ClearTutorialApiResponse : ApiResponseDataBase;
    }

    /// <summary>A reset has no canned answer: it must reach the server.</summary>
    [WebApiDebug("debug/user")]
    public sealed class UserApiClientDebug;
}

namespace ONYR.Data.WebAPI.Debug.User.Request
{
    public sealed class DeleteUserDataClientRequestData : ApiRequestDataBase { public long user_id; }

    public sealed class ClearTutorialClientRequestData : ApiRequestDataBase { public long user_id; }
}
