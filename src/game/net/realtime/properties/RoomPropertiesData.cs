/*
 * Reads and writes the shared state of the current room through typed methods. Readers go through
 * Get, which falls back to a default, and records such as the party list travel as JSON text that
 * FromJson turns back into objects. Most writers go through Set, which gathers one value under one
 * or more keys into a single change for the client. A reader must ask for the type that its writer
 * has sent, or it gets the default.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using static ONYR.Network.Realtime.PropertiesKeyData;
using static ONYR.Network.Realtime.RoomBattlePropertyKey;
using static ONYR.Network.Realtime.RoomMatchingPropertyKey;

namespace ONYR.Network.Realtime;

/// <summary>
/// The properties of the room that the client is in. Only the host's writes count.
/// Outside a room, and for a value of another type, a reader gives its default.
/// </summary>
public static partial class RoomPropertiesData
{
    public enum RoomStatus { NONE = 0, CLOSE = 1, OPEN = 2 }

    public enum RoomBattleStatus { NONE = 0, BATTLE_STARTED = 1 }

    /// <summary>
    /// The records keep their data in public fields, which the serializer passes over unless
    /// IncludeFields is set. A null for a field that may not be null raises a JsonException, which
    /// FromJson turns into null. The encoder leaves Japanese names as they are instead of writing
    /// six characters for each letter.
    /// </summary>
    private static readonly JsonSerializerOptions json =
        new() { IncludeFields = true, RespectNullableAnnotations = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static RealtimeTable? GetRoomCustomProperties() => RealtimeNetwork.Room?.CustomProperties;

    public static int GetStageId() => Get(STAGE_ID.Key(), 0);
    public static int GetRoomIncrementCount() => Get(ROOM_INCREMENT_COUNT.Key(), 0);
    public static int GetBattleStartTime() => Get(BATTLE_START_TIME.Key(), 0);
    /// <summary>
    /// Tells "not written yet" from a written time, which GetBattleStartTime can't, as it gives 0
    /// when the key is missing.
    /// </summary>
    public static bool ContainsBattleStartTime() => GetRoomCustomProperties()?.ContainsKey(BATTLE_START_TIME.Key()) ?? false;
    public static int GetLossTime() => Get(LOSS_TIME.Key(), 0);
    public static int GetBattleStatus() => Get(BATTLE_STATUS.Key(), 0);
    public static bool GetIsRoomNewCreate() => Get(IS_SLECT_ROOM_NEW_CREATE.Key(), false);
    /// <summary>
    /// The cast checks nothing: a number beyond 0 to 2 comes out as a status without a name.
    /// </summary>
    public static RoomStatus GetRoomStatus() => (RoomStatus)Get(ROOM_STATUS.Key(), 0);
    public static bool GetRoomMatchingConditionStatus() => Get(IS_ROOM_MATCHING_CONDITION_STATUS.Key(), false);
    public static RoomBattleStatus GetRoomBattleStatus() => (RoomBattleStatus)Get(ROOM_BATTLE_STATUS.Key(), 0);
    public static bool GetIsSoloBattle() => Get(IS_SOLO_BATTLE.Key(), false);
    public static int GetIntDirect(string key) => Get(key, 0);
    public static RoomMatchingCondition? GetRoomMatchingCondition() => FromJson<RoomMatchingCondition>(MATCHING_CONDITION.Key());

    /// <summary>
    /// The serializer's null check doesn't reach into arrays, so a text with "entries":[null] is
    /// read without an error. Such a list is refused as a whole here, and callers may use every
    /// seat without a null check.
    /// </summary>
    public static RoomPartyInfoList? GetRoomPartyInfoList() =>
        FromJson<RoomPartyInfoList>(PARTY_INFO.Key()) is { } party && Array.TrueForAll(party.entries, seat => seat is not null)
            ? party
            : null;

    public static void SetStageId(int stageId) => Set(stageId, STAGE_ID.Key(), ROOM_PROPERTY_SQL_KEY_STAGE_ID);
    /// <summary>
    /// Sent as an int because GetRoomStatus asks for an int; a boxed enum is another type.
    /// </summary>
    public static void SetRoomStatus(RoomStatus status) => Set((int)status, ROOM_STATUS.Key(), ROOM_PROPERTY_SQL_KEY_ROOM_STATUS);

    public static void ChangeRoomBattleStatus(RoomBattleStatus status) =>
        Set((int)status, ROOM_BATTLE_STATUS.Key(), ROOM_PROPERTY_SQL_KEY_ROOM_BATTLE_STATUS);

    public static void SetRoomAverageTotalParam(float power)
    {
        Set(power, AVERAGE_TOTAL_PARAM.Key(), ROOM_PROPERTY_SQL_KEY_TOTAL_PARAM);
        Debug.Log($"ルームプロパティに平均総戦力をセットします：{power}");
    }

    public static void SetRoomIncrementCount(int count) => Set(count, ROOM_INCREMENT_COUNT.Key());
    public static void SetBattleStatus(int status) => Set(status, BATTLE_STATUS.Key());
    public static void SetIsSoloBattle(bool isSolo) => Set(isSolo, IS_SOLO_BATTLE.Key());
    public static void SetIsRoomNewCreate(bool isNew) => Set(isNew, IS_SLECT_ROOM_NEW_CREATE.Key());
    public static void SetRoomMatchingConditionStatus(bool isOn) => Set(isOn, IS_ROOM_MATCHING_CONDITION_STATUS.Key());
    public static void SetIntDirect(string key, int value) => Set(value, key);
    public static void SetRoomPartyInfoList(RoomPartyInfoList party) =>
        RealtimeNetwork.Client.SetLongRoomProperty(PARTY_INFO.Key(), ToJson(party));
    public static void SetRoomMatchingCondition(RoomMatchingCondition condition) => Set(ToJson(condition), MATCHING_CONDITION.Key());

    /// <param name="seconds">On the service's clock; below 1 for now.</param>
    public static void SetBattleStartTime(int seconds = 0) =>
        Set(seconds < 1 ? (int)RealtimeNetwork.Time : seconds, BATTLE_START_TIME.Key());

    /// <summary>Adds to the seconds that the battle clock leaves out.</summary>
    public static void SetLossTime(int seconds) => RestoreLossTime(GetLossTime() + seconds);

    /// <summary>Writes the whole of the lost time, as a snapshot has it.</summary>
    public static void RestoreLossTime(int seconds) => Set(seconds, LOSS_TIME.Key());

    /// <summary>
    /// Both readers fall back to 0 afterwards, which is NONE.
    /// </summary>
    public static void ClearMatchingProperties() => Set(null, ROOM_STATUS.Key(), ROOM_BATTLE_STATUS.Key());

    public static string ToJson<T>(T record) => JsonSerializer.Serialize(record, json);

    private static T? FromJson<T>(string key) where T : class
    {
        // Null covers a missing key, a value that is no text, the JSON text "null" and text that
        // doesn't fit the record. Exceptions other than JsonException pass through.
        try { return Get<string?>(key, null) is { } text ? JsonSerializer.Deserialize<T>(text, json) : null; }
        catch (JsonException) { return null; }
    }

    private static T Get<T>(string key, T fallback) =>
        RealtimeNetwork.Room is { } room ? room.CustomProperties.Get(key, fallback) : fallback;

    /// <summary>One value under several keys goes out as one change.</summary>
    private static void Set(object? value, params ReadOnlySpan<string> keys)
    {
        var changes = new RealtimeTable();
        // SetStageId(7), for example, makes a table with 7 under the stage's key and under C5, so
        // the two go out together.
        foreach (var key in keys) changes[key] = value;
        RealtimeNetwork.Client.SetRoomProperties(changes);
    }
}
