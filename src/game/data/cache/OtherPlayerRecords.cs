namespace ONYR.Data.DataCache;

/// <summary>Another player's public profile.</summary>
public sealed class OtherUserPlayerStatus
{
    public int user_id;
    public string name = "";
    public int rank;
    public int total_power;
    public string last_login_time = "";
    public string comment = "";

    /// <summary>How many friends the player has.</summary>
    public int friend_number;
    public int main_battle_type_id;
    public bool chat_block_flag;

    /// <summary>0 unrelated, 1 friend, 2 requested, 3 waits for our approval.</summary>
    public int friend_status;
    public UnitData? unit_data;
    public WeaponData? weapon_data;

    public sealed class UnitData { public int unit_id, level, limit_break_level; }

    public sealed class WeaponData
    {
        public int weapon_id, level, forging_level, limit_break_level;
        public AbilityData[]? ability_list;
    }

    public sealed class AbilityData
    {
        public int ability_id, slot_number;
        public bool main_flag;
    }
}

/// <summary>A player who was matched for a raid.</summary>
public sealed class MatchingPlayerData
{
    public Player? player;
    public bool isFriend;
}

/// <summary>How far a player is with one challenge.</summary>
public sealed class UserAchievementData
{
    public int achievement_id;
    public int count;
    public bool clear_flag;
    public bool reward_receive_flag;
    public bool new_flag;

    /// <summary>Minutes until it ends; 0 when it doesn't.</summary>
    public int remaining_time;
}
