using ONYR.Server.Players;

namespace ONYR.Server.Controllers;

public sealed partial class BigBattleMenuController
{
    /// <summary>A member of a waiting room calls on friends. A friend's chat room has the friend's id.</summary>
    public RequestChatRoomResponseData RequestChatRoom(RequestChatRoomRequestData request)
    {
        if (Book.Find(request.big_battle_room_id, request.room_increment_count) is not { State: RaidState.Gathering } raid
            || !Book.IsPresent(raid, Player.Id))
            throw new Refusal(Refusal.Unknown, "The player waits in no such room.");
        foreach (var friend in new Friends(Store, (int)Player.Id)
            .All.Intersect((request.chat_room_list ?? []).Select(room => room?.chat_room_id ?? 0)))
            Store.Save(new CallForHelp(raid.Number, raid.Count, Player.Id, "", Clock.Now), friend, Player.Id);
        return new();
    }
}
