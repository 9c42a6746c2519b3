namespace ONYR.Data.DataCache;

/// <summary>The light profile of another player, for lists of friends, chats and matching. They don't show all of it.</summary>
public sealed partial class UserLiteData
{
    public int user_id;
    public string name = "";
    public int rank;
    public int unit_id;
    public int unit_limit_break_level;
    public int total_battle_point;
    public string last_login_time = "";
    public int unit_level;
    public DateTime last_modified_datetime;
    public string comment = "";

    /// <summary>How many friends the player has.</summary>
    public int friend_number;
    public int main_battle_type_id;
    public bool chat_block_flag;
    public ClientUnitData? client_unit;
    public int weapon_id;
    public int weapon_level;
    public int weapon_type_id;

    public UserLiteData() { }

    /// <summary>Without a unit or weapon the profile shows none.</summary>
    public UserLiteData(FriendData friend)
    {
        (user_id, name, rank, comment) = (friend.user_id, friend.name, friend.rank, friend.comment);
        (total_battle_point, last_login_time, friend_number) = (friend.total_power, friend.last_login_time, friend.friend_number);
        (main_battle_type_id, chat_block_flag) = (friend.main_battle_type_id, friend.chat_block_flag);
        if (friend.unit_data is { } unit)
            (unit_id, unit_limit_break_level, unit_level) = (unit.unit_id, unit.limit_break_level, unit.level);
        if (friend.weapon_data is { } weapon) (weapon_id, weapon_level) = (weapon.weapon_id, weapon.level);
        SetupWeaponTypeId();
    }

    public UserLiteData(OtherUserPlayerStatus status)
    {
        (user_id, name, rank, comment) = (status.user_id, status.name, status.rank, status.comment);
        (total_battle_point, last_login_time, friend_number) = (status.total_power, status.last_login_time, status.friend_number);
        (main_battle_type_id, chat_block_flag) = (status.main_battle_type_id, status.chat_block_flag);
        if (status.unit_data is { } unit)
            (unit_id, unit_limit_break_level, unit_level) = (unit.unit_id, unit.limit_break_level, unit.level);
        if (status.weapon_data is { } weapon) (weapon_id, weapon_level) = (weapon.weapon_id, weapon.level);
        SetupWeaponTypeId();
    }

    /// <summary>The type that the unit fights with, also where the profile has no weapon.</summary>
    public void SetupWeaponTypeId() => weapon_type_id = unit_id == 0 ? 0 : MasterData.Unit[unit_id].weapon_type_id;
}
