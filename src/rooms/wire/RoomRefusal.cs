namespace ONYR.Rooms;

/// <summary>Why a request to create or join a room has failed.</summary>
public enum RoomRefusal : byte { NotReady = 1, NoSuchRoom, RoomExists, Full, Closed, NotAllowed, NoMatch, BadFilter }
