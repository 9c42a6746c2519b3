/*
 * Answers the friend screens for the calling player. Changes are left to Friends, whose outcome
 * goes back as a number where the response has room for one. Lists start as player ids and pass
 * through one method that turns them into profiles and marks those the caller has blocked.
 */
namespace ONYR.Server.Controllers;

/// <summary>Friends, and the requests between players.</summary>
public sealed class FriendController : Controller
{
    /// <summary>
    /// An upper bound: ids without a profile are dropped after the cut, so fewer may be shown.
    /// </summary>
    private const int MostRecommended = 10;

    /// <summary>
    /// Kept after the first use, since the filter for strangers may ask it three questions per
    /// candidate.
    /// </summary>
    private Friends Friends => field ??= new(Store, Status.user_id);

    public GetFriendListResponseData GetFriendList() => new() { user_list = Profiles(Friends.All) };
    public GetReceivedFriendRequestListResponseData GetReceivedFriendRequestList() => new() { user_list = Profiles(Friends.Received) };
    public GetSendFriendRequestListResponseData GetSendFriendRequestList() => new() { user_list = Profiles(Friends.Sent) };

    public AcceptFriendRequestResponseData AcceptFriendRequest(AcceptFriendRequestRequestData request) =>
        new() { result_status = (int)Friends.Accept(request.accept_user_id) };

    public RejectFriendRequestResponseData RejectFriendRequest(RejectFriendRequestRequestData request)
    {
        foreach (var id in request.reject_user_id_list) Friends.Reject(id);
        return new();
    }

    public RequestFriendResponseData RequestFriend(RequestFriendRequestData request)
    {
        // An id without a profile is refused outright, and isn't reported through result_status.
        if (new Profiles(Store).Find(request.request_user_id) is null) throw new Refusal(Refusal.Unknown, "There is no such player.");
        return new() { result_status = (int)Friends.Ask(request.request_user_id, Household) };
    }

    public CancelFriendRequestResponseData CancelFriendRequest(CancelFriendRequestRequestData request) =>
        new() { result_status = (int)Friends.Cancel(request.cancel_user_id) };

    public ReleaseFriendResponseData ReleaseFriend(ReleaseFriendRequestData request)
    {
        Friends.Release(request.release_user_id);
        return new();
    }

    /// <summary>Recommended are those who played last, and then the neighbours.</summary>
    [Limited(atOnce: 60, anHour: 1200)]
    public SearchUserResponseData SearchUser(SearchUserRequestData request) => new()
    {
        user_list = request.search_type == (int)FriendSearchBase.SearchType.USER_ID
            ? Profiles([request.search_user_id])
            : Profiles(Strangers.Take(MostRecommended)),
    };

    /// <summary>There may be thousands, so that only those who are taken are looked at.</summary>
    private IEnumerable<int> Strangers =>
        Store.OwnersByLast<UserPlayerStatus>(nameof(UserPlayerStatus.last_login_time), having: nameof(UserPlayerStatus.name))
            .Select(id => (int)id).Concat(Players.Profiles.Neighbours)
            .Where(id => id != Status.user_id && !Friends.IsFriend(id) && !Friends.HasAsked(id) && !Friends.WasAskedBy(id));

    /// <summary>
    /// After new, the name Profiles means the type; elsewhere in this class it means this method,
    /// which is why Strangers has to write Players.Profiles.
    /// </summary>
    private FriendData[] Profiles(IEnumerable<int> ids)
    {
        // OfType drops the nulls, so a search for an unknown id gives an empty list and no
        // refusal. The order of the ids is kept.
        FriendData[] found = [.. ids.Select(new Profiles(Store).Find).OfType<FriendData>()];
        // The flag depends on who is asking, so it is set anew for each answer.
        foreach (var user in found) user.chat_block_flag = new ChatBlocks(Store, Status.user_id).Has(user.user_id);
        return found;
    }
}
