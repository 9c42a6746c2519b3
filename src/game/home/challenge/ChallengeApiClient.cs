/*
 * Sends the challenge requests to the server: lists of challenges and events, the taking of
 * rewards, and the report of new ones that were seen. Each method hands Post an action name, with
 * a request object where one is needed, and returns the call. ChallngeApiTask shows the order of
 * use: yield the call, check that it succeeded, and only then read its response.
 */
namespace ONYR.Data.WebAPI.Challenge
{
    /// <summary>The player's challenges and their rewards.</summary>
    public sealed class ChallengeApiClient : BaseAPI<ChallengeApiClient>
    {
        public override string ControllerName => "challenge";

        public static ApiCall<GetChallengeListResponseData> GetChallengeList(
            GetChallengeListRequestData param, Action<GetChallengeListResponseData>? callback = null) =>
                Post("get_challenge_list", param, callback);

        /// <summary>
        /// Unlike the other calls it has no request object, only the action name.
        /// </summary>
        public static ApiCall<GetEventListResponseData> GetEventList(Action<GetEventListResponseData>? callback = null) =>
            Post("get_event_list", callback);

        /// <summary>
        /// One call can take several rewards, and a call that succeeds may still have taken fewer
        /// than were asked for; the response's count tells.
        /// </summary>
        public static ApiCall<ExecuteChallengeRewardResponseData> ExecuteChallengeReward(
            ExecuteChallengeRewardRequestData param, Action<ExecuteChallengeRewardResponseData>? callback = null) =>
            Post("execute_challenge_reward", param, callback);

        public static ApiCall ExecuteNewFlag(ExecuteNewFlagRequestData param) => Post("execute_new_flag", param);
    }
}

namespace ONYR.Data.WebAPI.Challenge.Request
{
    public sealed class GetChallengeListRequestData : ApiRequestDataBase
    {
        public int operation_type;

        /// <summary>0 unless an event's challenges are wanted.</summary>
        public int event_id;
    }

    /// <summary>
    /// ChallngeApiTask sends a single id as an array of one, and makes no call for an empty array.
    /// </summary>
    public sealed class ExecuteChallengeRewardRequestData : ApiRequestDataBase { public int[]? achievement_id_list; }

    /// <summary>The new challenges that the player has seen.</summary>
    public sealed class ExecuteNewFlagRequestData : ApiRequestDataBase { public int[]? achievement_id_list; }
}

namespace ONYR.Data.WebAPI.Challenge.Response
{
    public sealed class GetChallengeListResponseData : ApiResponseDataBase
    {
        /// <summary>How many rewards wait.</summary>
        public int notice_count;
        /// <summary>
        /// May be null, so a reader has to allow for a missing list as well as an empty one.
        /// </summary>
        public UserAchievementData[]? user_achievement_list;
    }

    public sealed class GetEventListResponseData : ApiResponseDataBase { public UserChallengeEventData[]? event_list; }

    /// <summary>
    /// ChallngeApiTask subtracts this from the number of ids sent to get the failures: 5 ids and a
    /// count of 3 show 2 failures.
    /// </summary>
    public sealed class ExecuteChallengeRewardResponseData : ApiResponseDataBase { public int success_count; }

    public sealed class ExecuteNewFlagResponseData : ApiResponseDataBase;

    /// <summary>How far the player is with an event's challenges.</summary>
    public sealed class UserChallengeEventData
    {
        public int notice_count;
        public int event_id;
        public int count;
        public int count_max;

        /// <summary>Minutes; 0 for an event without an end.</summary>
        public int remaning_time;
    }
}
