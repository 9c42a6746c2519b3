namespace ONYR.Network.Realtime;

/// <summary>The keys of the table from which every member builds a networked character.</summary>
public static class RealtimeViewKeyData
{
    /// <summary>1 for a player, 2 for an enemy.</summary>
    public const string CREATE_CHARA_TYPE_KEY = "0";

    public static string GetRealtimeViewKey<T>(T key) where T : notnull => RpcKeyData.GetRpcKey(key);
}

/// <summary>What describes a player's character.</summary>
public enum CreatePlayerRealtimeViewKey
{
    REALTIME_USER_ID = 1, UNIT_ID = 2, HP = 3, OFFENSE = 4, DEFENSE = 5, SPIRITUAL = 6, WEAPON_ID = 7, SKILL_PARAMETER_ID_1 = 8,
    SKILL_PARAMETER_ID_2 = 9, SKILL_PARAMETER_ID_3 = 10, POSITION = 11, ABILITY_ID_ARRAY = 12, ANGLE = 13,
}

/// <summary>What describes an enemy.</summary>
public enum CreateEnemyRealtimeViewKey { ENEMY_ID = 1, ENEMY_STATUS_ID = 2, UNIQUE_ID = 3 }
