/*
 * Builds the properties of a new room and keeps its party list in step with the players present.
 * JoinOrUpdatePlayer and SyncPartyInfo both read the list, place players through Seat and write it
 * back through Store, which also renews the counts of roles still wanted. When a player finds no
 * seat, both return false before Store, so nothing is written. The list travels as JSON, while the
 * role counts have keys of their own that are also among the lobby's.
 */
using static ONYR.Network.Realtime.PropertiesKeyData;
using static ONYR.Network.Realtime.RoomBattlePropertyKey;
using static ONYR.Network.Realtime.RoomMatchingPropertyKey;

namespace ONYR.UI.Scenes.Matching;

/// <summary>What the host keeps in the room's properties: who sits where, and which roles are still wanted.</summary>
public static class MatchingRoomProperty
{
    /// <summary>
    /// Counts the host's seat too.
    /// </summary>
    public const byte Seats = 4;

    public static RealtimeTable CreateRoomPropertiesBigBattle()
    {
        // The creator takes the first seat; Range(2, 3) numbers the other three 2, 3 and 4, and
        // they are left without a user.
        RoomPartyInfo[] seats =
            [MatchingPlayerProperty.OwnSeat(), .. Enumerable.Range(2, Seats - 1).Select(id => new RoomPartyInfo { memberId = (byte)id })];
        var wanted = RoleCount.WantedBy(null);
        return new()
        {
            [BATTLE_STATUS.Key()] = 0,
            [PARTY_INFO.Key()] = RoomPropertiesData.ToJson(new RoomPartyInfoList { entries = seats }),
            [MATCHING_CONDITION.Key()] = RoomPropertiesData.ToJson(new RoomMatchingCondition()),
            [RECRUIT_ATTAKER.Key()] = true,
            [RECRUIT_TANKER.Key()] = true,
            [RECRUIT_HEALER.Key()] = true,
            [ROOM_PROPERTY_SQL_KEY_REQUIRE_UNIT_LEVEL] = 0,
            [ROOM_PROPERTY_SQL_KEY_TOTAL_PARAM] = 0,
            [ROOM_PROPERTY_SQL_KEY_RECRUIT_ATTACKER] = wanted.attacker,
            [ROOM_PROPERTY_SQL_KEY_RECRUIT_TANKER] = wanted.tanker,
            [ROOM_PROPERTY_SQL_KEY_RECRUIT_HEALER] = wanted.healer,
            [ROOM_PROPERTY_SQL_KEY_STAGE_ID] = 0,
            [ROOM_PROPERTY_SQL_KEY_ROOM_STATUS] = (int)RoomPropertiesData.RoomStatus.CLOSE,
            [ROOM_PROPERTY_SQL_KEY_ROOM_BATTLE_STATUS] = (int)RoomPropertiesData.RoomBattleStatus.NONE,
        };
    }

    /// <summary>The properties that searching players can ask about.</summary>
    public static string[] CreateRoomPropertiesForLobbyBigBattle() =>
    [
        STAGE_ID.Key(), BATTLE_STATUS.Key(), CLIENT_VERSION.Key(), ROOM_STATUS.Key(), RECRUIT_ATTAKER.Key(), RECRUIT_TANKER.Key(),
        RECRUIT_HEALER.Key(),
        ROOM_PROPERTY_SQL_KEY_REQUIRE_UNIT_LEVEL, ROOM_PROPERTY_SQL_KEY_TOTAL_PARAM,
        ROOM_PROPERTY_SQL_KEY_RECRUIT_ATTACKER, ROOM_PROPERTY_SQL_KEY_RECRUIT_TANKER, ROOM_PROPERTY_SQL_KEY_RECRUIT_HEALER,
        ROOM_PROPERTY_SQL_KEY_STAGE_ID, ROOM_PROPERTY_SQL_KEY_ROOM_STATUS, ROOM_PROPERTY_SQL_KEY_ROOM_BATTLE_STATUS,
    ];

    /// <summary>Gives a newcomer the lowest free seat, or renews a member's. False when there is none.</summary>
    public static bool JoinOrUpdatePlayer(RealtimePlayer player, RoleCount extentionData)
    {
        // The order matters: Seat runs only when there is a list, and Store below only when Seat
        // has found a place.
        if (RoomPropertiesData.GetRoomPartyInfoList() is not { } party || !Seat(party, player)) return false;
        Debug.Log("*********** JoinOrUpdatePlayer ***********");
        Store(party, extentionData);
        return true;
    }

    /// <summary>Frees the seats of those who have left, and seats those who have none.</summary>
    public static bool SyncPartyInfo(bool isFixed, RoleCount extentionData)
    {
        if (RoomPropertiesData.GetRoomPartyInfoList() is not { } party) return false;
        // Leavers go first, so that the loop below can use their seats. If one of four members has
        // left and another player has come, the newcomer would otherwise find the party full.
        foreach (var seat in party.entries.Where(seat => PlayerOf(seat) is null)) seat.Empty();
        // Players who have a seat are skipped and not renewed; JoinOrUpdatePlayer does that. A
        // single player without a place ends the whole sync.
        foreach (var player in RealtimeNetwork.PlayerList)
            if (!party.entries.Any(seat => seat.userId == player.UserId) && !Seat(party, player)) return false;
        party.isFixed = isFixed;
        Debug.Log("*********** SyncPartyInfo ***********");
        Store(party, extentionData);
        return true;
    }

    /// <summary>Null for an empty seat, and for one whose holder has left.</summary>
    public static RealtimePlayer? PlayerOf(RoomPartyInfo seat) =>
        seat.userId == 0 ? null : RealtimeNetwork.PlayerList.FirstOrDefault(player => player.UserId == seat.userId);

    public static void UpdateMatchingConditionOfRole(RoomPartyInfoList? partyList, RoleCount extentionData)
    {
        var wanted = RoleCount.WantedBy(RoomPropertiesData.GetRoomMatchingCondition()) + extentionData;
        // The caller's list goes before the room's, so the counts rest on the seats just changed,
        // whether or not the room returns them yet. What is wanted, extra included, is reduced by
        // the roles already seated.
        var (attackers, tankers, healers) = wanted.Less(RoleCount.Of(partyList ?? RoomPropertiesData.GetRoomPartyInfoList()));
        RealtimeNetwork.Client.SetRoomProperties(new()
        {
            [ROOM_PROPERTY_SQL_KEY_RECRUIT_ATTACKER] = attackers,
            [ROOM_PROPERTY_SQL_KEY_RECRUIT_TANKER] = tankers,
            [ROOM_PROPERTY_SQL_KEY_RECRUIT_HEALER] = healers,
        });
        Debug.Log($"[UpdateMatchingConditionOfRole] nextAttacker:{attackers} nextTanker:{tankers} nextHealer:{healers}");
    }

    private static bool Seat(RoomPartyInfoList party, RealtimePlayer player)
    {
        // The player's own seat is looked for before an empty one, or a member who renews its data
        // could end up in two seats.
        var index = Array.FindIndex(party.entries, seat => seat.userId == player.UserId);
        if (index < 0) index = Array.FindIndex(party.entries, seat => seat.userId == 0);
        // The seat keeps its number and takes the rest from the player. With the first two of four
        // seats taken, a newcomer gets index 2 and so the memberId already standing there, 3 in a
        // new room.
        if (index >= 0) party.entries[index] = MatchingPlayerProperty.SeatOf(player, party.entries[index].memberId);
        return index >= 0;
    }

    private static void Store(RoomPartyInfoList party, RoleCount extentionData)
    {
        // The list is written first and then the counts worked out from the same object, so both
        // describe the same seats.
        RoomPropertiesData.SetRoomPartyInfoList(party);
        UpdateMatchingConditionOfRole(party, extentionData);
    }
}
