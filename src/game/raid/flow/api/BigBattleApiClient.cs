/*
 * Wraps each raid endpoint in a static method that posts a request object and hands back an
 * ApiCall. Callers yield that call and then read its outcome, or pass callbacks where a method
 * takes them. The two reports of a win differ from the rest: their error callback is wrapped by
 * AlwaysHandled, and their request carries a check number that the caller makes beforehand with
 * GenerateBattleClearDataHash.
 */
namespace ONYR.Data.WebAPI.BigBattle;

/// <summary>The server's record of a running raid.</summary>
public sealed class BigBattleApiClient : BaseAPI<BigBattleApiClient>
{
    /// <summary>
    /// Eight digits are at most 99,999,999, which fits an int, so the parse of the cut text can't
    /// overflow.
    /// </summary>
    private const int HashDigits = 8;

    public override string ControllerName => "big_battle";

    /// <summary>Mixed into the check number of a clear; the server has the same.</summary>
    private static int ENCRYPTION_KEY => int.Parse(Setting.Get("ONYR_CLEAR_HASH_KEY", "73914082"));

    public static ApiCall<SetBattleStartTimeResponseData> SetBattleStartTime(SetBattleStartTimeRequestData param) =>
        Post<SetBattleStartTimeResponseData>("set_battle_start_time", param, null);

    public static ApiCall<ContinueResponseData> Continue(
        ContinueRequestData param, Action<ContinueResponseData>? callback = null, ApiError? errorCallback = null) =>
        Post("continue", param, callback, errorCallback);

    public static ApiCall<RescueResponseData> Rescue(
        RescueRequestData param, Action<RescueResponseData>? callback = null, ApiError? errorCallback = null) =>
        Post("rescue", param, callback, errorCallback);

    public static ApiCall<RetireResponseData> Retire(
        RetireRequestData param, Action<RetireResponseData>? callback = null, ApiError? errorCallback = null) =>
        Post("retire", param, callback, errorCallback);

    public static ApiCall<LoseResponseData> Lose(LoseRequestData param, Action<LoseResponseData>? callback = null) =>
        Post("lose", param, callback);

    public static ApiCall<SingleLoseResponseData> SingleLose(SingleLoseRequestData param) =>
        Post<SingleLoseResponseData>("single_lose", param, null);

    /// <summary>
    /// There is no success callback here: the caller yields the call and then reads Succeeded, as
    /// CreateClearApiTask does.
    /// </summary>
    public static ApiCall<ClearResponseData> Clear(ClearRequestData param, ApiError? errorCallback = null) =>
        Post<ClearResponseData>("clear", param, null, AlwaysHandled(errorCallback));

    /// <summary>
    /// Takes no room numbers; the matching check number is made with 0 for both of them.
    /// </summary>
    public static ApiCall<SingleClearResponseData> SingleClear(SingleClearRequestData param, ApiError? errorCallback = null) =>
        Post<SingleClearResponseData>("single_clear", param, null, AlwaysHandled(errorCallback));

    public static ApiCall<SetBattleDataResponseData> SetBattleData(SetBattleDataRequestData param, ApiError? errorCallback = null) =>
        Post<SetBattleDataResponseData>("set_battle_data", param, null, errorCallback);

    public static ApiCall<ChangeHostUserResponseData> ChangeHostUser(ChangeHostUserRequestData param) =>
        Post<ChangeHostUserResponseData>("change_host_user", param, null);

    public static ApiCall<SurvivalStatusResponseData> SurvivalStatus(
        SurvivalStatusRequestData param, Action<SurvivalStatusResponseData>? callback = null, ApiError? errorCallback = null) =>
        Post("survival_status", param, callback, errorCallback);

    public static ApiCall<MemberConnectionStatusResponseData> MemberConnectionStatus(
        MemberConnectionStatusRequestData param, Action<MemberConnectionStatusResponseData>? callback = null,
        ApiError? errorCallback = null) =>
        Post("member_connection_status", param, callback, errorCallback);

    /// <summary>The check number of a clear: the leading digits of its figures' sum, mixed with the shared key.</summary>
    public static int GenerateBattleClearDataHash(
        int bigBattleRoomId, int roomIncrementCount, int missionGradePointSum, int battleClearTime, int dropObjListCount)
    {
        // A sum beyond the int range wraps round instead of throwing, even in a build that checks
        // arithmetic, and may then be negative.
        var sum = unchecked(bigBattleRoomId + roomIncrementCount + missionGradePointSum + battleClearTime + dropObjListCount);
        // The zeros guarantee enough characters for the cut below. Figures of 12, 1, 300, 95 and 4
        // give 412, which is padded to 41200000000 and cut to 41200000 before the key is mixed in.
        // A longer sum loses its last digits: 1234567890 becomes 12345678. A minus sign takes up
        // one of the eight places.
        var digits = sum.ToString() + new string('0', HashDigits);
        return int.Parse(digits[..HashDigits]) ^ ENCRYPTION_KEY;
    }

    /// <summary>A win must not get lost without a word: whatever the caller says, the call is retried and its failure shown.</summary>
    private static ApiError AlwaysHandled(ApiError? errorCallback) => error =>
    {
        // Runs for its effects only: its own answer is dropped, and a null callback changes
        // nothing in the result.
        errorCallback?.Invoke(error);
        return true;
    };
}
