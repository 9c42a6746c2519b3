namespace ONYR.Data.WebAPI.Friend.Response;

/// <summary>Another player as the lists of friends and requests tell it.</summary>
public sealed class FriendData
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
    public UnitData? unit_data;
    public WeaponData? weapon_data;
}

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

/// <summary>The answer to a call that nobody makes at present.</summary>
public sealed class GetFriendListLiteResponseData : ApiResponseDataBase
{
    public sealed class UserFriendLiteData
    {
        public int user_id;
        public string user_name = "";
        public int unit_id, unit_level, total_power;

        /// <summary>Nobody fills these.</summary>
        public int big_battle_rank_id;
        public bool big_battle_join_flag;
    }
}
