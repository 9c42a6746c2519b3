namespace ONYR.Data.WebAPI.BigBattleMatching;

/// <summary>Where a player stands with raids and their rooms.</summary>
public sealed class BigBattleMatchingApiClient : BaseAPI<BigBattleMatchingApiClient>
{
    /// <summary>The raid to which the player still belonged was cancelled.</summary>
    public const long CHECK_JOIN_ROOM_ERROR_CODE = BigBattleConst.CHECK_JOIN_ROOM_ERROR_CODE;

    public const long StageNotOpen = 1404, OutOfPeriod = 1407;

    public override string ControllerName => "big_battle_matching";

    public static ApiCall<EntryRoomResponseData> EntryRoom(
        EntryRoomRequestData request, Action<EntryRoomResponseData>? callback = null, ApiError? onError = null) =>
        Post("entry_room", request, callback, onError);

    public static ApiCall<SearchRoomRoomResponseData> SearchRoom(
        SearchRoomRequestData request, Action<SearchRoomRoomResponseData>? callback = null, ApiError? onError = null) =>
        Post("search_room", request, callback, onError);

    /// <summary>Asks for a raid that the player has not left. One that was cancelled meanwhile is an answer too, not a failure.</summary>
    public static ApiCall<CheckJoinRoomResponseData> CheckJoinRoom(Action<CheckJoinRoomResponseData>? callback = null) =>
        Post("check_join_room", callback, error =>
        {
            if (error.ErrorCode != CHECK_JOIN_ROOM_ERROR_CODE) return true;
            callback?.Invoke(new() { ReturnCode = CHECK_JOIN_ROOM_ERROR_CODE });
            return false;
        });

    // These answers are empty, but a maintenance of the raids knows its calls by their types.
    public static ApiCall CheckExitRoom(CheckExitRoomRequestData request) =>
        Post<CheckExitRoomResponseData>("check_exit_room", request, null);

    public static ApiCall DismissedRoom(DismissedRoomRequestData request) =>
        Post<DismissedRoomResponseData>("dismissed_room", request, null);

    public static ApiCall GoBattle(GoBattleRequestData request, ApiError? onError = null) =>
        Post<GoBattleResponseData>("go_battle", request, null, onError);

    public static ApiCall SetMatchingMainDeckNumber(SetMatchingMainDeckNumberRequestData request) =>
        Post<SetMatchingMainDeckNumberResponseData>("set_matching_main_deck_number", request, null);

    public static ApiCall<GetBigBattleRequestListResponseData> GetBigBattleRequestList(
        Action<GetBigBattleRequestListResponseData>? callback = null) => Post("get_big_battle_request_list", callback);
}
