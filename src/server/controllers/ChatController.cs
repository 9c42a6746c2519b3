using ONYR.Server.Players;

namespace ONYR.Server.Controllers;

/// <summary>
/// The player's chat rooms: one with each friend, under the friend's id. There are no groups yet, and nobody can be blocked.
/// </summary>
public sealed class ChatController : Controller
{
    public GetChatRoomListResponseData GetChatRoomList(GetChatRoomListRequestData request) => new()
    {
        chat_room_list = (ChatRoomType)request.chat_room_type != ChatRoomType.FRIEND ? [] :
        [
            .. from id in new Friends(Store, (int)Player.Id).All
               let friend = new Profiles(Store).Find(id)
               where friend is not null
               select new UserChatRoomData
               {
                   chat_room_id = id, chat_room_name = friend.name, member_count = 2, user_id = id, rank = friend.rank,
                   unit_id = friend.unit_data?.unit_id ?? 0, unit_level = friend.unit_data?.level ?? 0,
                   last_login_time = friend.last_login_time, comment = friend.comment,
               },
        ],
    };

    public GetChatBlockUserListResponseData GetChatBlockUserList() => new() { chat_block_user_list = [] };
}
