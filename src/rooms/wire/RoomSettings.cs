namespace ONYR.Rooms;

/// <summary>What a room is made with.</summary>
/// <param name="Lobby">Where random joiners look for it.</param>
/// <param name="Listed">The properties that they can ask about.</param>
/// <param name="Welcome">They get in only while the room's properties have these values. Who knows its name always may.</param>
public sealed record RoomSettings(
    string Lobby, byte MaxPlayers, bool IsOpen, bool IsVisible, RealtimeTable Properties, string[] Listed, RealtimeTable Welcome)
{
    internal object?[] ToWire() => [Lobby, MaxPlayers, IsOpen, IsVisible, Properties, Listed, Welcome];

    internal static RoomSettings FromWire(object?[] fields) =>
        fields is [string lobby, byte size and > 0, bool isOpen, bool isVisible, RealtimeTable properties, string[] listed,
            RealtimeTable welcome]
            ? new(lobby, size, isOpen, isVisible, properties, listed, welcome)
            : throw new InvalidDataException("malformed room settings");
}
