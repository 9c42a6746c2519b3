namespace ONYR.Data.WebAPI.Debug.Room;

/// <summary>Has the server keep a raid for a room that developers have named themselves. Its calls are signed.</summary>
public sealed class RoomApiClient : BaseAPI<RoomApiClient>
{
    public override string ControllerName => "debug/room";

    public static ApiCall OpenRoom(OpenRoomRequestData request) => Post("open_room", request);

    public static ApiCall<JoinRaidResponseData> JoinRaid(int roomId, Action<JoinRaidResponseData> onSuccess) =>
        Post("join_raid", new JoinRaidRequestData { big_battle_room_id = roomId }, onSuccess);
}

public sealed class OpenRoomRequestData : ApiRequestDataBase
{
    public string room_name = "";
    public int big_battle_room_id, big_battle_stage_id;
}

public sealed class JoinRaidRequestData : ApiRequestDataBase { public int big_battle_room_id; }
public sealed class JoinRaidResponseData : ApiResponseDataBase { public int room_increment_count, big_battle_stage_id; }
