using ONYR.Data.WebAPI.Debug.Room;

namespace ONYR.Server.Controllers;

/// <summary>Lets developers fight in a room of their own naming, past the waiting room and its rules.</summary>
public sealed class DebugRoomController : RaidController
{
    /// <summary>The caller may then make the room. Its raid runs from the beginning.</summary>
    public void OpenRoom(OpenRoomRequestData request)
    {
        Refusal.Unless(request.room_name is { Length: > 0 and <= 64 }, "That is no room's name.");
        Refusal.Unless(MasterData.BigBattleStage.ContainsKey(request.big_battle_stage_id), "There is no such stage.");
        // The room service will refuse a second room of the name; the first one keeps its raid.
        if (Book.Rooms.Present(request.room_name) is not null) return;
        var raid = Book.Begin(request.big_battle_room_id, request.big_battle_stage_id, Player.Id);
        raid.State = RaidState.Running;
        Book.Save(raid);
        Book.Rooms.Reserve(request.room_name, (int)Player.Id);
    }

    public JoinRaidResponseData JoinRaid(JoinRaidRequestData request)
    {
        var raid = Book.Latest(request.big_battle_room_id);
        if (raid is not { State: RaidState.Running }) throw new Refusal(Refusal.Unknown, "No raid runs in that room.");
        if (raid.Member(Player.Id) is null) raid.Members.Add(new() { User = Player.Id, HasStarted = true });
        Book.Save(raid);
        return new() { room_increment_count = raid.Count, big_battle_stage_id = raid.StageId };
    }
}
