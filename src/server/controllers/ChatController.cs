/*
 * Answers everything about chats: lists of rooms, messages, the making and changing of groups, and
 * blocked players. A room is named by id and type, and RoomOf resolves both among the player's
 * rooms. For messages a missing room is a status in the answer, while Group turns it into a
 * refusal. Whatever sends, changes a group or blocks somebody first calls RefuseRestricted, then
 * checks its input, and only then writes through ChatRooms or ChatBlocks. Reading and sending
 * share Messages, so both return the news of the room.
 */
namespace ONYR.Server.Controllers;

/// <summary>The chats of groups and of friends, and whom a player doesn't want to hear.</summary>
public sealed class ChatController : Controller
{
    /// <summary>
    /// The status value is used here as the code of a refusal, which is a long.
    /// </summary>
    private const long RoomIsGone = (long)ChatApiResultStatus.DISSOLUTION_ROOM;

    private int Me => (int)Player.Id;
    private ChatRooms Rooms => field ??= new(Store, Me);
    /// <summary>
    /// Made anew at each use, unlike Rooms, so nothing can be kept in it from one use to the next.
    /// </summary>
    private ChatBlocks Blocks => new(Store, Me);
    private UserChatBlockUserData[] Blocked => [.. Blocks.All.Select(id => new UserChatBlockUserData { user_id = id })];

    /// <summary>
    /// Friends' rooms come in pairs with the friend, whose name and profile stand in for those of
    /// the room. Any other type is refused.
    /// </summary>
    public GetChatRoomListResponseData GetChatRoomList(GetChatRoomListRequestData request) => new()
    {
        chat_room_list = (ChatRoomType)request.chat_room_type switch
        {
            ChatRoomType.GROUP => [.. Rooms.Groups.Select(Describe)],
            ChatRoomType.FRIEND => [.. Rooms.WithFriends().Select(pair => Describe(pair.Room, pair.Friend))],
            _ => throw new Refusal(Refusal.BadRequest, "There are no such rooms."),
        },
    };

    public GetChatMessageListResponseData GetChatMessageList(GetChatMessageListRequestData request) =>
        Messages<GetChatMessageListResponseData>(RoomOf(request.chat_room_id, request.chat_room_type), request.latest_chat_message_id);

    [Limited(atOnce: 40, anHour: 1800)]
    public SendChatMessageResponseData SendChatMessage(SendChatMessageRequestData request)
    {
        RefuseRestricted();
        var room = RoomOf(request.chat_room_id, request.chat_room_type);
        // A missing room is not refused: nothing is said, and Messages answers INVALID_ROOM. If a
        // stamp is given it wins, and the text is neither sent nor checked.
        if (room is not null)
            Rooms.Say(room, request.stamp_id != 0
                ? new() { stamp_id = CheckedStamp(request.stamp_id) }
                : new() { chat_message_text = Masked(request.chat_message_text) });
        return Messages<SendChatMessageResponseData>(room, request.latest_chat_message_id);
    }

    public GetGroupChatMemberListResponseData GetGroupChatMemberList(GetGroupChatMemberListRequestData request) =>
        new() { group_chat_member_list = Members(Group(request.group_chat_room_id)) };

    public CreateGroupChatRoomResponseData CreateGroupChatRoom(CreateGroupChatRoomRequestData request)
    {
        RefuseRestricted();
        // All input is checked before anything is created, so a refusal leaves no half-made group
        // behind.
        var (name, icon) = (CheckedName(request.group_chat_room_name), CheckedIcon(request.group_icon_id));
        var asked = CheckedInvitation(request.user_id_list);
        Refusal.Unless(Rooms.Groups.Count() < ChatRooms.MostGroups, "The player is in too many groups.");
        // Those who can't be invited drop out without an error. The list is settled before the
        // group is made, so that no group comes about with only its creator in it.
        var coming = Rooms.Invitable(asked).ToList();
        if (coming is []) return new() { result_status = (int)ChatApiResultStatus.FAILED };
        var room = Rooms.CreateGroup(name, icon);
        Rooms.Admit(room, coming);
        // The count includes the creator, hence the + 1. If three are asked and two can come, the
        // group has 3 members and the status is SOME_INVITE.
        return new()
        {
            result_status = Outcome(coming.Count, asked.Count),
            group_chat_room = new()
            {
                group_chat_room_id = room.Id,
                group_chat_room_name = name,
                member_count = coming.Count + 1,
                group_icon_id = icon,
            },
        };
    }

    [Limited(atOnce: 40, anHour: 1800)]
    public InviteGroupChatRoomResponseData InviteGroupChatRoom(InviteGroupChatRoomRequestData request)
    {
        RefuseRestricted();
        var room = Group(request.group_chat_room_id);
        var (asked, members) = (CheckedInvitation(request.user_id_list), Rooms.MembersOf(room));
        // Present members are taken out first, so that they don't use up free places. With two
        // places left and five who could come, the first two are admitted and the others only show
        // in the status.
        var coming = Rooms.Invitable(asked.Except(members)).Take(ChatRooms.MostMembers - members.Count).ToList();
        Rooms.Admit(room, coming);
        // Whom another member has brought in meanwhile is there as wanted.
        var present = coming.Count + asked.Count(members.Contains);
        // Of three asked, one already a member and one admitted make two present, and so
        // SOME_INVITE. The members are read again after Admit and include the newcomers.
        return new() { result_status = Outcome(present, asked.Count), group_chat_member_list = Members(room) };
    }

    public ExitGroupChatRoomResponseData ExitGroupChatRoom(ExitGroupChatRoomRequestData request)
    {
        RefuseRestricted();
        Rooms.Leave(Group(request.group_chat_room_id));
        return new();
    }

    [Limited(atOnce: 40, anHour: 1800)]
    public SetGroupChatRoomNameResponseData SetGroupChatRoomName(SetGroupChatRoomNameRequestData request)
    {
        RefuseRestricted();
        // The room, the name and the icon are all checked before Rename runs, so a bad icon
        // doesn't leave a new name behind.
        Rooms.Rename(Group(request.group_chat_room_id), CheckedName(request.group_chat_room_name), CheckedIcon(request.group_icon_id));
        return new();
    }

    public GetChatNoticeFlagResponseData GetChatNoticeFlag() =>
        new() { group_chat_notice_flag = Rooms.HasNews(ChatRoomType.GROUP), friend_chat_notice_flag = Rooms.HasNews(ChatRoomType.FRIEND) };

    public GetChatBlockUserListResponseData GetChatBlockUserList() => new() { chat_block_user_list = Blocked };

    public SetChatBlockUserResponseData SetChatBlockUser(SetChatBlockUserRequestData request)
    {
        RefuseRestricted();
        // Blocking needs another player who exists, whether the flag sets the block or lifts it.
        if (request.user_id == Me || new Profiles(Store).Find(request.user_id) is null)
            throw new Refusal(Refusal.Unknown, "There is no such other player.");
        Blocks.Set(request.user_id, request.chat_block_flag);
        return new();
    }

    private void RefuseRestricted()
    {
        if (Player.RestrictionType != 0) throw new Refusal(Refusal.Forbidden, "The player may not use the chat.");
    }

    /// <summary>
    /// The type has to fit as well as the id, so the room of two friends can't be renamed or left
    /// as if it were a group. Null covers both a room that isn't found and one of the wrong type.
    /// </summary>
    private ChatRoom? RoomOf(int id, int type) => Rooms.Find(id) is { } room && (int)room.Type == type ? room : null;

    private ChatRoom Group(int id) =>
        RoomOf(id, (int)ChatRoomType.GROUP) ?? throw new Refusal(RoomIsGone, "The player is in no such group.");

    /// <summary>
    /// Takes the room as nullable so that callers can pass on RoomOf's answer unchecked. The type
    /// parameter lets reading and sending fill their own response types in the same way.
    /// </summary>
    private T Messages<T>(ChatRoom? room, int latestId) where T : ChatMessagesResponseData, new()
    {
        if (room is null) return new() { result_status = (int)ChatMessagesResponseData.ResultStatus.INVALID_ROOM };
        // A raid is looked up by room number and count together, so a later raid in the same room
        // doesn't bring an old call back to life.
        var (messages, raids) = (Rooms.Read(room, latestId), new RaidBook(Store));
        // A call for help loses its stage when nobody can follow it any more.
        foreach (var call in messages.Where(message => message.IsSpecialMessage))
            if (!raids.IsWaiting(raids.Find(call.invite_big_battle_room_id, call.room_increment_count)))
                call.invite_big_battle_stage_id = 0;
        // What is missing in it comes with the next call, as the caller still holds the same latest message.
        AnswerToRepetition = new T { chat_message_list = [], chat_block_user_list = Blocked };
        return new() { chat_message_list = messages, chat_block_user_list = Blocked };
    }

    private UserChatRoomData Describe(ChatRoom room) => new()
    {
        chat_room_id = room.Id,
        chat_room_name = room.Name,
        member_count = Rooms.MembersOf(room).Count,
        new_chat_message_count = Rooms.Unread(room),
        last_modified_datetime = DateTimeHelper.ToStringFull(room.ChangedAt),
        group_icon_id = room.IconId,
    };

    private UserChatRoomData Describe(ChatRoom room, FriendData friend)
    {
        // Starts from the plain description and then overwrites the room's name with the friend's.
        // The friend has to come with unit_data, which is read without a check.
        var data = Describe(room);
        (data.user_id, data.chat_room_name, data.rank, data.comment) = (friend.user_id, friend.name, friend.rank, friend.comment);
        (data.unit_id, data.unit_level, data.last_login_time) =
            (friend.unit_data!.unit_id, friend.unit_data.level, friend.last_login_time);
        return data;
    }

    /// <summary>
    /// A member whose profile isn't found is left out, so this list can be shorter than the
    /// member_count given by Describe.
    /// </summary>
    private UserChatMemberData[] Members(ChatRoom room) =>
    [
        .. Rooms.MembersOf(room).Select(new Profiles(Store).Find).OfType<FriendData>().Select(member => new UserChatMemberData
        {
            user_id = member.user_id, name = member.name, rank = member.rank, comment = member.comment,
            unit_id = member.unit_data!.unit_id, unit_level = member.unit_data.level, last_login_time = member.last_login_time,
            last_modified_datetime = DateTimeHelper.ToStringFull(Rooms.JoinedAt(room, member.user_id)),
        }),
    ];

    /// <summary>
    /// Three of three is SUCCESS, one of three SOME_INVITE, none of three FAILED. None of none
    /// would count as SUCCESS, but CheckedInvitation lets no empty list through.
    /// </summary>
    private static int Outcome(int present, int asked) =>
        (int)(present == asked ? ChatApiResultStatus.SUCCESS : present > 0 ? ChatApiResultStatus.SOME_INVITE : ChatApiResultStatus.FAILED);

    /// <summary>
    /// Repeated ids are dropped before counting, so 4, 4, 7 are two people. The upper bound is
    /// exclusive, which leaves one place for the player who invites.
    /// </summary>
    private static List<int> CheckedInvitation(int[] users) =>
        users.Distinct().ToList() is { Count: > 0 and < ChatRooms.MostMembers } asked
        ? asked
        : throw new Refusal(Refusal.BadRequest, "Nobody is invited, or more than a group holds.");

    /// <summary>
    /// A stamp must be in the table and must not be one for battles.
    /// </summary>
    private static int CheckedStamp(int id) =>
        MasterData.Stamp.TryGetValue(id, out var row) && row.action_type != (int)StampActionType.BATTLE
        ? id
        : throw new Refusal(Refusal.BadRequest, "The chat has no such stamp.");

    private static int CheckedIcon(int id) =>
        MasterData.ChatIcon.ContainsKey(id) ? id : throw new Refusal(Refusal.BadRequest, "There is no such icon.");

    /// <summary>
    /// A name with a refused word anywhere inside it is turned down, whereas Masked lets a message
    /// through with such words covered.
    /// </summary>
    private static string CheckedName(string name) => ServerTables.Current.RefusedWords.Any(name.Contains)
        ? throw new Refusal(Refusal.BadRequest, "The name has a refused word.")
        : CheckedText(name, ChatRooms.MostOfName);

    /// <summary>
    /// The text is checked before it is masked, so the length limit applies to what the player
    /// typed.
    /// </summary>
    private static string Masked(string? text) =>
        ChatStaticFunction.Mask(CheckedText(text, ChatRooms.MostOfText), ServerTables.Current.RefusedWords);

    /// <summary>
    /// IsVisible has to come first, as the tests after it read the text and need it not to be null.
    /// Length counts UTF-16 units, so many emoji count as two. Control characters include tabs as
    /// well as line breaks.
    /// </summary>
    private static string CheckedText(string? text, int most) =>
        !PlayerNameFilter.IsVisible(text) || text.Length > most || text.Any(char.IsControl)
        ? throw new Refusal(Refusal.BadRequest, "The text is empty, too long, or more than one line.")
        : text;
}
