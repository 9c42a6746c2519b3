/*
 * Names the server's calls for the raid menu and gives each its request and answer types. Each
 * method hands its action name to Post and returns the call, which a coroutine can wait for, while
 * the optional callback receives the answer. Raids with a room and raids without one have separate
 * calls for start and result: the first go by room, the second by stage.
 */
namespace ONYR.Data.WebAPI.BigBattleMenu;

/// <summary>What comes before and after a raid: its areas and stages, its start, its result.</summary>
public sealed class BigBattleMenuApiClient : BaseAPI<BigBattleMenuApiClient>
{
    public override string ControllerName => "big_battle_menu";

    /// <summary>
    /// RaidLists.FetchAreas takes the areas from this answer and empties the kept stage lists.
    /// </summary>
    public static ApiCall<TopResponseData> Top(Action<TopResponseData>? callback = null) => Post("top", callback);

    /// <summary>
    /// Asked once per area as long as RaidLists keeps the answer.
    /// </summary>
    public static ApiCall<GetBigBattleStageListResponseData> GetBigBattleStageList(
        GetBigBattleStageListRequestData param, Action<GetBigBattleStageListResponseData>? callback = null) =>
        Post("get_big_battle_stage_list", param, callback);

    public static ApiCall<GetBigBattleStageInfoResponseData> GetBigBattleStageInfo(
        GetBigBattleStageInfoRequestData param, Action<GetBigBattleStageInfoResponseData>? callback = null) =>
        Post("get_big_battle_stage_info", param, callback);

    /// <summary>
    /// Takes no callback, so the answer type has to be written out: a bare null gives the compiler
    /// nothing to infer it from.
    /// </summary>
    public static ApiCall<RequestChatRoomResponseData> RequestChatRoom(RequestChatRoomRequestData param) =>
        Post<RequestChatRoomResponseData>("request_chat_room", param, null);

    public static ApiCall<StartBigBattleResponseData> StartBigBattle(
        StartBigBattleRequestData param, Action<StartBigBattleResponseData>? callback = null) =>
        Post("start_big_battle", param, callback);

    public static ApiCall<StartSingleBigBattleResponseData> StartSingleBigBattle(
        StartSingleBigBattleRequestData param, Action<StartSingleBigBattleResponseData>? callback = null) =>
        Post("start_single_big_battle", param, callback);

    /// <summary>
    /// For a raid that had a room. The result scene uses the single call below when its room id is
    /// 0.
    /// </summary>
    public static ApiCall<GetBigBattleResultResponseData> GetBigBattleResult(
        GetBigBattleResultRequestData param, Action<GetBigBattleResultResponseData>? callback = null) =>
        Post("get_big_battle_result", param, callback);

    public static ApiCall<GetSingleBigBattleResultResponseData> GetSingleBigBattleResult(
        GetSingleBigBattleResultRequestData param, Action<GetSingleBigBattleResultResponseData>? callback = null) =>
        Post("get_single_big_battle_result", param, callback);

    public static ApiCall<GetBigBattleLoserListResponseData> GetBigBattleLoserList(
        GetBigBattleLoserListRequestData param, Action<GetBigBattleLoserListResponseData>? callback = null) =>
        Post("get_big_battle_loser_list", param, callback);

    /// <summary>Praise is a gesture of the screen: nothing is sent.</summary>
    public static ApiCall ExecutePraise(ExecutePraiseRequestData param) => Post("execute_praise", param, isMock: true);

    /// <summary>
    /// Random matching needs these ids before it can enter or make a room.
    /// </summary>
    public static ApiCall<GetOpenUserAllBigBattleStageIDListResponseData> GetOpenUserAllBigBattleStageIDList(
        Action<GetOpenUserAllBigBattleStageIDListResponseData>? callback = null) =>
        Post("get_open_user_all_big_battle_stage_id_list", callback);
}
