namespace ONYR.Server.Controllers;

public sealed partial class BigBattleMenuController
{
    /// <summary>
    /// A member of a waiting room calls for help in chat rooms, or in all groups. The call also shows at the homes of those who read there.
    /// </summary>
    [Limited(atOnce: 40, anHour: 240)]
    public RequestChatRoomResponseData RequestChatRoom(RequestChatRoomRequestData request)
    {
        if (Book.Find(request.big_battle_room_id, request.room_increment_count) is not { State: RaidState.Gathering } raid
            || !Book.IsPresent(raid, Player.Id))
            throw new Refusal(Refusal.Unknown, "The player waits in no such room.");
        var (caller, chats) = ((int)Player.Id, new ChatRooms(Store, (int)Player.Id));
        var asked = request.chat_room_list?.Select(room => room.chat_room_id).Distinct().Select(chats.Find).OfType<ChatRoom>();
        foreach (var room in asked ?? chats.Groups)
        {
            chats.Say(room, new()
            {
                chat_message_text = MasterData.BigBattleStage[raid.StageId].name,
                invite_big_battle_room_id = raid.Number,
                invite_big_battle_stage_id = raid.StageId,
                room_increment_count = raid.Count,
            });
            foreach (var member in chats.MembersOf(room).Where(member => member != caller && !new ChatBlocks(Store, member).Has(caller)))
                Store.Save(new CallForHelp(raid.Number, raid.Count, caller, room.Name, Clock.Now), member, caller);
        }
        return new();
    }
}
