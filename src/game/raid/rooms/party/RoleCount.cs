using static ONYR.Network.Realtime.PropertiesKeyData;

namespace ONYR.UI.Scenes.Matching;

/// <summary>A number for each role. A unit's role follows from its weapon: swords attack, lances hold, bows heal.</summary>
public readonly record struct RoleCount(int attacker, int tanker, int healer)
{
    public const int Attacker = 1, Tanker = 2, Healer = 3;

    private const int MostOpen = 99;

    public static RoleCount operator +(RoleCount a, RoleCount b) => new(a.attacker + b.attacker, a.tanker + b.tanker, a.healer + b.healer);

    /// <summary>0 for a unit that the tables don't know.</summary>
    public static int RoleOf(int unitId) => MasterData.Unit.TryGetValue(unitId, out var unit) ? unit.weapon_type_id : 0;

    /// <summary>The lobby column with the open places of the unit's role.</summary>
    public static string? ColumnOf(int unitId) => RoleOf(unitId) switch
    {
        Attacker => ROOM_PROPERTY_SQL_KEY_RECRUIT_ATTACKER,
        Tanker => ROOM_PROPERTY_SQL_KEY_RECRUIT_TANKER,
        Healer => ROOM_PROPERTY_SQL_KEY_RECRUIT_HEALER,
        _ => null,
    };

    public static RoleCount Of(RoomPartyInfoList? party)
    {
        return new(Count(Attacker), Count(Tanker), Count(Healer));

        int Count(int role) => party?.entries.Count(seat => seat.userId != 0 && RoleOf(seat.unitId) == role) ?? 0;
    }

    public static RoleCount WantedBy(RoomMatchingCondition? condition) => new(
        condition?.attacker is >= 0 and var attackers ? attackers : BigBattleRoomConst.DEFAULT_MATCHIN_CONDITION_ATTACKER,
        condition?.tanker is >= 0 and var tankers ? tankers : BigBattleRoomConst.DEFAULT_MATCHIN_CONDITION_TANKER,
        condition?.healer is >= 0 and var healers ? healers : BigBattleRoomConst.DEFAULT_MATCHIN_CONDITION_HEALER);

    /// <summary>The places that stay open when these are taken.</summary>
    public RoleCount Less(RoleCount taken) => new(
        Math.Clamp(attacker - taken.attacker, 0, MostOpen),
        Math.Clamp(tanker - taken.tanker, 0, MostOpen),
        Math.Clamp(healer - taken.healer, 0, MostOpen));
}
