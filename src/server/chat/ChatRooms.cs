namespace ONYR.Server.Chat;

/// <summary>The chat rooms as one player may see and change them. No room is handed out to somebody who isn't in it.</summary>
internal sealed class ChatRooms(Store store, int player)
{
    public const int MostGroups = 20, MostMembers = 30, MostOfName = 12, MostOfText = 60, DaysKept = 30, MessagesKept = 200;

    private const string Greeting = "よろしくお願いします！";

    [Stored("ChatMessage")]
    private sealed record Message(UserChatMessageData Data, DateTime At);

    /// <summary>
    /// Numbers of rooms and messages grow with the time. Players' games keep by them what they have read: after its host has put a backup
    /// back, a server that gave out lost numbers again would have new messages taken for known ones.
    /// </summary>
    private static TimeSpan Age => Clock.UtcNow - new DateTimeOffset(2026, 1, 1, 0, 0, 0, default);

    private readonly Friends friends = new(store, player);
    private readonly Profiles profiles = new(store);

    public IEnumerable<ChatRoom> Groups => GroupSeatsOf(player).Select(seat => store.Find<ChatRoom>(seat.RoomId)!);

    /// <summary>One for each friend. A room is made when it is first asked for, and rests while the two are no friends.</summary>
    public List<(ChatRoom Room, FriendData Friend)> WithFriends()
    {
        var seats = store.All<ChatSeat>(player);
        return
        [
            .. from friend in friends.All.Select(profiles.Find).OfType<FriendData>()
               let seat = seats.Find(seat => seat.Friend == friend.user_id)
               select (seat is null ? OpenWith(friend) : store.Find<ChatRoom>(seat.RoomId)!, friend),
        ];
    }

    public bool HasNews(ChatRoomType type) =>
        (type == ChatRoomType.GROUP ? Groups : WithFriends().Select(pair => pair.Room)).Any(room => Unread(room) > 0);

    /// <summary>None for a room that is gone, and for one that the player isn't in.</summary>
    public ChatRoom? Find(int id) => store.Find<ChatSeat>(player, id) is { } seat && (seat.Friend == 0 || friends.IsFriend(seat.Friend))
        ? store.Find<ChatRoom>(id)
        : null;

    public List<int> MembersOf(ChatRoom room) => store.OwnersOf<ChatSeat>(room.Id).ConvertAll(owner => (int)owner);

    public DateTime JoinedAt(ChatRoom room, int member) => store.Find<ChatSeat>(member, room.Id)!.JoinedAt;

    public int Unread(ChatRoom room) => After(room, SeatIn(room).ReadUpTo).Count(message => message.user_id != player);

    /// <summary>The messages that follow the given one. The whole room counts as read then.</summary>
    public UserChatMessageData[] Read(ChatRoom room, int latestId)
    {
        var seat = SeatIn(room);
        if (seat.ReadUpTo != room.LastMessageId) store.Save(seat with { ReadUpTo = room.LastMessageId }, player, room.Id);
        return [.. After(room, latestId)];
    }

    /// <summary>Signs the message with the player's name and unit, and adds it to the room.</summary>
    public void Say(ChatRoom room, UserChatMessageData message) => Say(room, profiles.Find(player)!, message);

    /// <summary>Of the given players, those who can be brought into a group: friends with room for one more, who want to hear.</summary>
    public IEnumerable<int> Invitable(IEnumerable<int> users) => users.Where(user => friends.IsFriend(user)
        && (Profiles.IsNeighbour(user) || store.Find<Account>(user) is { RestrictionType: 0 }
            && GroupSeatsOf(user).Count() < MostGroups && !new ChatBlocks(store, user).Has(player)));

    public ChatRoom CreateGroup(string name, int iconId)
    {
        var room = Create(ChatRoomType.GROUP);
        (room.Name, room.IconId) = (name, iconId);
        Seat(room, player, friend: 0);
        return room;
    }

    public void Admit(ChatRoom room, IReadOnlyList<int> users)
    {
        if (users.Count == 0) return;
        var newcomers = users.Select(user => profiles.Find(user)!).ToList();
        foreach (var user in users) Seat(room, user, friend: 0);
        var names = users.Count == 1 ? newcomers[0].name : $"{newcomers[0].name}ほか{users.Count - 1}人";
        Announce(room, $"{names}が参加しました");
        if (newcomers.Find(newcomer => Profiles.IsNeighbour(newcomer.user_id)) is { } neighbour)
            Say(room, neighbour, new() { chat_message_text = Greeting });
    }

    public void Rename(ChatRoom room, string name, int iconId)
    {
        var isNewName = name != room.Name;
        (room.Name, room.IconId) = (name, iconId);
        store.Save(room, room.Id);
        if (isNewName) Announce(room, $"グループ名が「{name}」になりました");
    }

    /// <summary>A group in which only neighbours are left is dissolved.</summary>
    public void Leave(ChatRoom room)
    {
        store.Delete<ChatSeat>(player, room.Id);
        var rest = MembersOf(room);
        if (!rest.TrueForAll(Profiles.IsNeighbour))
        {
            Announce(room, $"{profiles.Find(player)!.name}が脱退しました");
            return;
        }
        foreach (var member in rest) store.Delete<ChatSeat>(member, room.Id);
        foreach (var message in store.All<Message>(room.Id)) store.Delete<Message>(room.Id, message.Data.chat_message_id);
        store.Delete<ChatRoom>(room.Id);
    }

    private IEnumerable<ChatSeat> GroupSeatsOf(int user) => store.All<ChatSeat>(user).Where(seat => seat.Friend == 0);

    private ChatSeat SeatIn(ChatRoom room) => store.Find<ChatSeat>(player, room.Id)!;

    private IEnumerable<UserChatMessageData> After(ChatRoom room, int latestId)
    {
        var blocked = new ChatBlocks(store, player).All.ToHashSet();
        return store.After<Message>(room.Id, Math.Max(latestId, SeatIn(room).JoinedAfter))
            .Where(message => (Clock.Now - message.At).Days <= DaysKept && !blocked.Contains(message.Data.user_id))
            .Select(message => message.Data);
    }

    private ChatRoom OpenWith(FriendData friend)
    {
        var room = Create(ChatRoomType.FRIEND);
        Seat(room, player, friend.user_id);
        Seat(room, friend.user_id, player);
        if (Profiles.IsNeighbour(friend.user_id)) Say(room, friend, new() { chat_message_text = friend.comment });
        return room;
    }

    private ChatRoom Create(ChatRoomType type)
    {
        var room = new ChatRoom { Id = Ids.Next(store, 0, "chat room", least: (int)Age.TotalMinutes), Type = type };
        store.Save(room, room.Id);
        return room;
    }

    private void Seat(ChatRoom room, int user, int friend) =>
        store.Save(new ChatSeat(room.Id, friend, room.LastMessageId, room.LastMessageId, Clock.Now), user, room.Id);

    private void Announce(ChatRoom room, string text) => Add(room, new() { chat_message_text = text });

    private void Say(ChatRoom room, FriendData speaker, UserChatMessageData message)
    {
        (message.user_id, message.name, message.unit_id) = (speaker.user_id, speaker.name, speaker.unit_data!.unit_id);
        Add(room, message);
    }

    private void Add(ChatRoom room, UserChatMessageData message)
    {
        room.ChangedAt = Clock.Now;
        room.LastMessageId = Math.Max(room.LastMessageId + 1, (int)Math.Min(Age.TotalSeconds, int.MaxValue / 2));
        (message.chat_message_id, message.send_time) = (room.LastMessageId, DateTimeHelper.ToStringFull(room.ChangedAt));
        store.Save(new Message(message, room.ChangedAt), room.Id, message.chat_message_id);
        store.DeleteAllButLast<Message>(room.Id, MessagesKept);
        store.Save(room, room.Id);
    }
}
