/*
 * Adds short forms to the two property classes: reads of the own player through Own, and room
 * values through Get and Set. A recruiting wish that nobody has set reads as false.
 */
using static ONYR.Network.Realtime.RoomMatchingPropertyKey;

namespace ONYR.Network.Realtime;

public static partial class PlayerPropertiesData
{
    public static MatchingStatus GetMatchingStatus() => GetMatchingStatus(Own);

    public static byte GetMemberId() => GetMemberId(Own);

    /// <summary>
    /// Hands out the player's table itself. What a caller writes into it does not pass through
    /// SetOwnProperties, as the setters' values do.
    /// </summary>
    public static RealtimeTable GetPlayerCustomProperties() => Own;
    public static RealtimeTable GetAllPlayerCustomProperties() => new(Own);

    /// <summary>The account that the server has checked, whatever the member has written under its key.</summary>
    public static int GetUserId(RealtimePlayer? player = null) => (player ?? RealtimeNetwork.LocalPlayer).UserId;
}

public static partial class RoomPropertiesData
{
    /// <summary>Whole seconds since the battle started.</summary>
    public static int GetElapsedTime()
    {
        // A start of 0 means that no battle has begun. The cast applies to the time alone, before
        // the subtraction: 130.9 with a start of 100 gives 30.
        if (GetBattleStartTime() is var start and not 0) return (int)RealtimeNetwork.Time - start;
        Debug.LogError("まだバトルが開始されていません.");
        // The first second of a battle gives 0 as well, so the result alone doesn't tell the two
        // apart.
        return 0;
    }

    public static bool GetRoomMatchingConditionAttacker() => Get(RECRUIT_ATTAKER.Key(), false);
    public static bool GetRoomMatchingConditionTanker() => Get(RECRUIT_TANKER.Key(), false);
    public static bool GetRoomMatchingConditionHealer() => Get(RECRUIT_HEALER.Key(), false);
    public static float GetFloatDirect(string key) => Get(key, 0f);
    public static void SetRoomMatchingConditionAttacker(bool isWanted) => Set(isWanted, RECRUIT_ATTAKER.Key());
    public static void SetRoomMatchingConditionTanker(bool isWanted) => Set(isWanted, RECRUIT_TANKER.Key());
    public static void SetRoomMatchingConditionHealer(bool isWanted) => Set(isWanted, RECRUIT_HEALER.Key());
}
