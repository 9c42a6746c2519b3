namespace ONYR.Server.Chat;

/// <summary>A member's place in a chat room. It lies with the member, under the room's id.</summary>
/// <param name="Friend">The other one in a room of two friends; 0 in a group.</param>
/// <param name="JoinedAfter">The last message before the member came. Nothing up to it is handed out.</param>
[Stored("ChatSeat")]
internal sealed record ChatSeat(int RoomId, int Friend, int JoinedAfter, int ReadUpTo, DateTime JoinedAt);
