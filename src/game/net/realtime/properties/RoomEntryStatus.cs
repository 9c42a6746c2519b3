namespace ONYR.Network.Realtime;

/// <summary>By which way a player comes into a room.</summary>
public enum RoomEntryStatus { CREATE = 1, REQUEST = 2, AUTO_MATCHING = 3, PASSWORD = 4, RESERVE = 5, REASSEMBLY = 6, AUTO_MATCHING_ALL = 7 }
