/*
 * Gives the realtime codec hand-written binary layouts for enemy positions and object settings.
 * Register hands over each type's code, body size and pair of functions, and the codec knows
 * neither type until it has run. Writers fill a body of the registered size without checking the
 * values; readers throw InvalidDataException on what they refuse.
 */
using System.Buffers.Binary;

namespace ONYR.Network.Realtime;

/// <summary>Where one enemy stands on the ground.</summary>
public sealed record BattleEnemyPositionSynchroData(int uniqueId, float posX, float posZ);

/// <summary>The small records that travel often, and so have fixed layouts of their own. All fields are big-endian.</summary>
public static class RealtimeCustomTypes
{
    public enum CustomType { BATTLE_ENEMY_POSITION_SYNCHRO_DATA = 0, BATTLE_OCCUR_OBJECT_ADDITION_SETTING = 1 }

    /// <summary>
    /// The first is 4 bytes each for the id, X and Z. A changed layout needs its size changed too.
    /// </summary>
    public const short BATTLE_ENEMY_POSITION_SYNCHRO_DATA_BYTE_SIZE = 12, BATTLE_OCCUR_OBJECT_ADDITION_SETTING_BYTE_SIZE = 8;

    public static void Register()
    {
        RealtimeNetwork.Client.Codec.Register(
            (int)CustomType.BATTLE_ENEMY_POSITION_SYNCHRO_DATA, BATTLE_ENEMY_POSITION_SYNCHRO_DATA_BYTE_SIZE,
            SerializeBattleEnemyPositionSynchroData, DeserializeBattleEnemyPositionSynchroData);
        RealtimeNetwork.Client.Codec.Register(
            (int)CustomType.BATTLE_OCCUR_OBJECT_ADDITION_SETTING, BATTLE_OCCUR_OBJECT_ADDITION_SETTING_BYTE_SIZE,
            SerializeOccurObjectAdditionSetting, DeserializeOccurObjectAdditionSetting);
    }

    public static void SerializeBattleEnemyPositionSynchroData(Span<byte> body, BattleEnemyPositionSynchroData position)
    {
        // An id of 258 becomes 00 00 01 02 in bytes 0 to 3; X takes 4 to 7 and Z 8 to 11.
        BinaryPrimitives.WriteInt32BigEndian(body, position.uniqueId);
        BinaryPrimitives.WriteSingleBigEndian(body[4..], position.posX);
        BinaryPrimitives.WriteSingleBigEndian(body[8..], position.posZ);
    }

    public static BattleEnemyPositionSynchroData DeserializeBattleEnemyPositionSynchroData(ReadOnlySpan<byte> body) =>
        new(BinaryPrimitives.ReadInt32BigEndian(body), Finite(body[4..]), Finite(body[8..]));

    /// <summary>
    /// CopyTo throws when the setting's bytes are more than the body holds.
    /// </summary>
    public static void SerializeOccurObjectAdditionSetting(Span<byte> body, OccurObjectAdditionSetting setting) =>
        setting.Serialize().CopyTo(body);

    public static OccurObjectAdditionSetting DeserializeOccurObjectAdditionSetting(ReadOnlySpan<byte> body) =>
        OccurObjectAdditionSetting.Deserialize(body) ?? throw new System.IO.InvalidDataException("A shot's speed is not finite.");

    /// <summary>
    /// Any four bytes make a float, NaN and the infinities among them, and those would spread
    /// through later sums.
    /// </summary>
    private static float Finite(ReadOnlySpan<byte> body) =>
        BinaryPrimitives.ReadSingleBigEndian(body) is var number && float.IsFinite(number)
            ? number
            : throw new System.IO.InvalidDataException("A number is not finite.");
}
