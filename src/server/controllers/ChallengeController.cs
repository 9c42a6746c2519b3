namespace ONYR.Server.Controllers;

/// <summary>Lists the player's challenges and pays their rewards.</summary>
public sealed class ChallengeController : Controller
{
    private ChallengeBook Book => field ??= new(Store, Player.Id);

    public GetChallengeListResponseData GetChallengeList(GetChallengeListRequestData request)
    {
        var type = (ChallengeConst.OperationType)request.operation_type;
        Refusal.Unless(Enum.IsDefined(type), "There is no such list.");
        var list = Book.List(type, request.event_id);
        return new() { user_achievement_list = list, notice_count = list.Count(entry => entry.clear_flag && !entry.reward_receive_flag) };
    }

    public GetEventListResponseData GetEventList() => new() { event_list = Book.Events() };

    /// <summary>A reward that can't be had is no error: its day may have ended while the list was open.</summary>
    public ExecuteChallengeRewardResponseData ExecuteChallengeReward(ExecuteChallengeRewardRequestData request) =>
        request.achievement_id_list is { Length: > 0 and <= ChallengeConst.ALL_RECEIVE_COUNT_MAX } ids
            ? new() { success_count = ids.Count(Book.Receive) }
            : throw new Refusal(Refusal.BadRequest, "A request takes one to twenty rewards.");

    public ExecuteNewFlagResponseData ExecuteNewFlag(ExecuteNewFlagRequestData request)
    {
        foreach (var id in (request.achievement_id_list ?? []).Distinct()) Book.See(id);
        return new();
    }
}
