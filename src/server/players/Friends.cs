/*
 * Keeps friendships and friend requests between players, and answers each step with the status
 * that the client expects. A request is one record, stored with the player who was asked; a
 * friendship is two, one on each side. Ask and Accept check the limits and then go through Join,
 * which writes both sides, clears requests in both directions and updates the challenges. Join
 * checks nothing itself, so a new caller has to test both players first.
 */
using FriendStatus = ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus;

namespace ONYR.Server.Players;

/// <summary>Who is whose friend, and who has asked whom. Neighbours say yes.</summary>
internal sealed class Friends(Store store, int player)
{
    /// <summary>Kept for the one who was asked, under the id of the one who asks.</summary>
    [Stored("FriendRequest")]
    private sealed class FriendRequest
    {
        /// <summary>
        /// Repeats the key, because Received reads the ids out of the records themselves.
        /// </summary>
        public int From { get; set; }

        /// <summary>Where it came from, as <see cref="CallerLimits"/> sees it.</summary>
        public string Household { get; set; } = "";
    }

    /// <summary>Kept for both sides, under the other's id.</summary>
    [Stored("KnownFriend")]
    private sealed class KnownFriend { public int Id { get; set; } }

    /// <summary>
    /// One side is enough to count, as Join and Release always change both.
    /// </summary>
    public static int CountOf(Store store, int player) => store.All<KnownFriend>(player).Count;

    public IEnumerable<int> All => store.All<KnownFriend>(player).Select(known => known.Id);
    public IEnumerable<int> Received => store.All<FriendRequest>(player).Select(request => request.From);

    public bool IsFriend(int other) => store.Find<KnownFriend>(player, other) is not null;
    /// <summary>
    /// Owner and key change places here: the request lies with the other player, under this one's
    /// id.
    /// </summary>
    public bool HasAsked(int other) => store.Find<FriendRequest>(other, player) is not null;
    public bool WasAskedBy(int other) => store.Find<FriendRequest>(player, other) is not null;

    /// <summary>
    /// The order decides when several hold: friendship comes before requests, and an own request
    /// before a received one.
    /// </summary>
    public FriendStatus StatusOf(int other) =>
        IsFriend(other) ? FriendStatus.FRIEND
        : HasAsked(other) ? FriendStatus.REQUESTED
        : WasAskedBy(other) ? FriendStatus.APPROVAL_PENDING
        : FriendStatus.UNRELATED;

    /// <summary>
    /// Sent requests lie with those who were asked, so they are found by key, and the owners are
    /// the answer.
    /// </summary>
    public IEnumerable<int> Sent => store.OwnersOf<FriendRequest>(player).Select(owner => (int)owner);

    /// <summary>New accounts cost nothing: those of one address get half of somebody's list, and the rest is for others.</summary>
    public RequestFriendApiResponseStatus Ask(int other, string household = "")
    {
        if (other == player || IsFriend(other)) return RequestFriendApiResponseStatus.ALREADY_FRIEND_OR_OPPONENT_REQUESTED;
        // Asking twice does no harm: the first request stays as it is.
        if (HasAsked(other)) return RequestFriendApiResponseStatus.OK;
        if (IsFull(player)) return RequestFriendApiResponseStatus.OWN_FRIEND_MAX;
        if (IsFull(other)) return RequestFriendApiResponseStatus.OPPONENT_FRIEND_MAX;
        // Two players who ask each other become friends at once. This comes after both checks for
        // full lists, but before the request limits, since no request is added.
        if (WasAskedBy(other))
        {
            Join(other);
            return RequestFriendApiResponseStatus.BECAME_FRIEND;
        }
        if (Sent.Count() >= Limits(player).Requests) return RequestFriendApiResponseStatus.OWN_REQUEST_MAX;
        var (waiting, most) = (store.All<FriendRequest>(other), Limits(other).Requests);
        // With room for 20 requests, one household can have 10 waiting; its next is turned away,
        // while other households still get in until all 20 are taken.
        if (waiting.Count >= most || waiting.Count(request => request.Household == household) >= most / 2)
            return RequestFriendApiResponseStatus.OPPONENT_REQUEST_MAX;
        // A neighbour accepts on the spot, yet the answer is the same OK as for a request that
        // waits.
        if (Profiles.IsNeighbour(other)) Join(other);
        else store.Save(new FriendRequest { From = player, Household = household }, other, player);
        return RequestFriendApiResponseStatus.OK;
    }

    public AcceptFriendRequestApiResponseStatus Accept(int other)
    {
        // Join deletes the request, so accepting a second time ends here too.
        if (!WasAskedBy(other)) return AcceptFriendRequestApiResponseStatus.OPPONENT_CANCEL;
        // A full list leaves the request in place, and it can be accepted later.
        if (IsFull(player)) return AcceptFriendRequestApiResponseStatus.OWN_FRIEND_MAX;
        if (IsFull(other)) return AcceptFriendRequestApiResponseStatus.OPPONENT_FRIEND_MAX;
        Join(other);
        return AcceptFriendRequestApiResponseStatus.OK;
    }

    public void Reject(int other) => store.Delete<FriendRequest>(player, other);

    public CancelFriendRequestApiResponseStatus Cancel(int other)
    {
        // Has to come first: accepting deletes the request, so an accepted one would otherwise
        // pass for rejected.
        if (IsFriend(other)) return CancelFriendRequestApiResponseStatus.OPPONENT_ACCEPT;
        if (!HasAsked(other)) return CancelFriendRequestApiResponseStatus.OPPONENT_REJECT;
        store.Delete<FriendRequest>(other, player);
        return CancelFriendRequestApiResponseStatus.OK;
    }

    /// <summary>
    /// Challenge progress stays, because a lower count never replaces a higher one.
    /// </summary>
    public void Release(int other)
    {
        store.Delete<KnownFriend>(player, other);
        store.Delete<KnownFriend>(other, player);
    }

    /// <summary>A neighbour asks, so that a new player finds somebody at the door.</summary>
    public void BeAskedBy(int neighbour) => store.Save(new FriendRequest { From = neighbour }, player, neighbour);

    private void Join(int other)
    {
        store.Save(new KnownFriend { Id = other }, player, other);
        store.Save(new KnownFriend { Id = player }, other, player);
        store.Delete<FriendRequest>(player, other);
        store.Delete<FriendRequest>(other, player);
        // Runs after both saves, so the new friend is included. The amount is the whole number of
        // friends: going from 4 to 5 passes 5, not 1.
        foreach (var who in (int[])[player, other]) new Challenges(store, who).Count(Deed.Friends, amount: CountOf(store, who));
    }

    private bool IsFull(int who) => CountOf(store, who) >= Limits(who).Friends;

    private (int Friends, int Requests) Limits(int who)
    {
        if (Profiles.IsNeighbour(who)) return (int.MaxValue, int.MaxValue);
        // A player without a stored status counts as rank 1. The table must have a row for the
        // rank, or First throws.
        var rank = store.Find<UserPlayerStatus>(who)?.rank ?? 1;
        var row = MasterData.UserGrow.Values.First(row => row.rank == rank);
        return (row.max_friend_number, row.max_request_friend_number);
    }
}
