/*
 * Gives typed access to the properties through which members show each other their state. Getters
 * take a value out of a table by its key, and setters send the own values through
 * SetOwnProperties, one by one with Set or together in SetRoomInMatchingProperties. Statuses
 * travel as bytes and are cast back to enums, so writer and reader must keep to the same type.
 */
using static ONYR.Network.Realtime.PlayerBattlePropertyKey;
using static ONYR.Network.Realtime.PlayerMatchingPropertyKey;

namespace ONYR.Network.Realtime;

/// <summary>
/// Reads any member's properties and writes the own. Where no player or table is given, the own is meant;
/// a value that is absent or of another type reads as its default.
/// </summary>
public static partial class PlayerPropertiesData
{
    /// <summary>
    /// Other clients read these numbers, so they must stay the same everywhere. While a member is
    /// in RETRY_BATTLE, WaitReturnBattle keeps its unit hidden.
    /// </summary>
    public enum UserStatus : byte { NONE = 0, MATCHING = 1, ROOM_LOCK = 2, BATTLE = 3, WAIT_BATTLE_START = 4, RETRY_BATTLE = 5 }

    public enum MatchingStatus : byte { NONE = 0, ORGANIZATION = 1, BATTLE_READY = 2, STAGE_READY = 3 }

    public enum JoinStatus : byte { NONE = 0, PREJOIN = 1, JOINING = 2, JOINED = 3, REJECT = 4 }

    /// <summary>
    /// Looked up at each access, so it follows LocalPlayer if that changes.
    /// </summary>
    private static RealtimeTable Own => RealtimeNetwork.LocalPlayer.CustomProperties;

    /// <summary>
    /// A lookup that found nobody and passes null gets the user's own unit, not 0.
    /// </summary>
    public static int GetUnitId(RealtimePlayer? player = null) => (player?.CustomProperties ?? Own).Get(UNIT_ID.Key(), 0);

    public static bool GetBattleJustBeforeLoaded(RealtimePlayer? player = null) =>
        (player?.CustomProperties ?? Own).Get(FINISH_JUST_BEFORE_LOAD.Key(), false);

    public static UserStatus GetUserStatus() => GetUserStatus(Own);
    /// <summary>
    /// A null table reads as NONE; only the call without an argument means the own. The cast checks
    /// nothing, so a byte of 9 becomes a status without a name.
    /// </summary>
    public static UserStatus GetUserStatus(RealtimeTable? table) => (UserStatus)Byte(table, USER_STATUS.Key());
    public static byte GetMemberId(RealtimeTable table) => Byte(table, MEMBER_ID.Key());
    public static MatchingStatus GetMatchingStatus(RealtimeTable table) => (MatchingStatus)Byte(table, MATCHING_STATUS.Key());
    public static JoinStatus GetJoinStatus(RealtimeTable table) => (JoinStatus)Byte(table, JOIN_STATUS.Key());
    public static bool GetDeckChangingStatus(RealtimeTable table) => table.Get(DECK_CHANGING_STATUS.Key(), false);

    /// <summary>
    /// The number comes from another client. NaN or infinity would spoil sums and comparisons, so
    /// it counts as 0.
    /// </summary>
    public static float GetPlayerTotalParamValue(RealtimeTable table) =>
        table.Get(TOTAL_PARAM_VALUE.Key(), 0f) is var power && float.IsFinite(power) ? power : 0;

    public static RoomEntryStatus GetEntryStatus(RealtimeTable table)
    {
        // TryGet tells a missing entry from a stored 0, which Byte can't do.
        if (table.TryGet(ENTRY_STATUS.Key(), out byte status)) return (RoomEntryStatus)status;
        Debug.LogError("GetEntryStatus not found key.");
        return RoomEntryStatus.AUTO_MATCHING;
    }

    /// <summary>The host has admitted the player.</summary>
    public static bool IsJoinFixed(RealtimePlayer player) =>
        GetJoinStatus(player.CustomProperties) is JoinStatus.JOINING or JoinStatus.JOINED;

    public static string IdToPlayerName(int id) => RealtimeNetwork.InRoom ? RealtimeNetwork.FindPlayer(id)?.NickName ?? "" : "";

    /// <summary>
    /// The cast to byte matters here and in the setters below: a boxed enum is not a byte, and
    /// would read as the default.
    /// </summary>
    public static void SetUserStatus(UserStatus status) => Set(USER_STATUS.Key(), (byte)status);
    public static void SetBattleJustBeforeLoaded(bool isLoaded) => Set(FINISH_JUST_BEFORE_LOAD.Key(), isLoaded);
    public static void SetMatchingStatus(MatchingStatus status) => Set(MATCHING_STATUS.Key(), (byte)status);
    public static void SetEntryStatus(RoomEntryStatus status) => Set(ENTRY_STATUS.Key(), (byte)status);
    public static void SetJoinStatus(JoinStatus status) => Set(JOIN_STATUS.Key(), (byte)status);
    public static void SetDeckChangingStatus(bool isChanging) => Set(DECK_CHANGING_STATUS.Key(), isChanging);
    /// <summary>
    /// Null is no byte, so the status then reads as NONE.
    /// </summary>
    public static void ClearMatchingProperties() => Set(MATCHING_STATUS.Key(), null);

    public static void SetMyTotalParamValue(float power)
    {
        Set(TOTAL_PARAM_VALUE.Key(), power);
        Debug.Log($"プレイヤープロパティに自身の総戦力をセットします：{power}");
    }

    /// <summary>
    /// Sends all of this in one call. The loading flag starts again at false, and only the comment
    /// is taken from status. Matching status, entry status, deck changing and total power are not
    /// in the table and need their own setters. GetUserId doesn't read the USER_ID written here.
    /// </summary>
    public static void SetRoomInMatchingProperties(
        int userId, byte memberId, short rank, int unitId, int unitLevel, int weaponId, int weaponLevel,
        int deckNumber, UserPlayerStatus status, int[] friendList, UserStatus userStatus, JoinStatus joinStatus) =>
        RealtimeNetwork.Client.SetOwnProperties(new()
        {
            [USER_ID.Key()] = userId,
            [UNIT_ID.Key()] = unitId,
            [USER_STATUS.Key()] = (byte)userStatus,
            [MEMBER_ID.Key()] = memberId,
            [RANK.Key()] = rank,
            [UNIT_LEVEL.Key()] = unitLevel,
            [WEAPON_ID.Key()] = weaponId,
            [WEAPON_LEVEL.Key()] = weaponLevel,
            [DECK_NUMBER.Key()] = deckNumber,
            [COMMENT.Key()] = status.comment,
            [FRIEND_LIST.Key()] = friendList,
            [FINISH_JUST_BEFORE_LOAD.Key()] = false,
            [JOIN_STATUS.Key()] = (byte)joinStatus,
        });

    private static byte Byte(RealtimeTable? table, string key) => table?.Get<byte>(key, 0) ?? 0;

    private static void Set(string key, object? value) => RealtimeNetwork.Client.SetOwnProperties(new() { [key] = value });
}
