namespace ONYR.Data.DataCache;

/// <summary>A weapon that a player owns.</summary>
public sealed partial class UserWeaponData
{
    /// <summary>Negative for weapons that only this client knows.</summary>
    public int user_weapon_id;
    public int weapon_id;
    public int level;

    /// <summary>1 for a new weapon, which as a material gives it to another; 0 for those that everybody starts with.</summary>
    public int limit_break_level;
    public int forging_level;
    public bool favorite_flag;
    public UserWeaponAbilityData[]? ability_list;
    public string get_time = "";

    public static UserWeaponData Create(int userWeaponId, int masterWeaponId, int level, int forgingLevel, int limitBreakLevel,
        UserWeaponAbilityData[]? abilities) => new()
        {
            user_weapon_id = userWeaponId,
            weapon_id = masterWeaponId,
            level = level,
            forging_level = forgingLevel,
            limit_break_level = limitBreakLevel,
            ability_list = abilities,
            get_time = DateTimeHelper.NowToStringFull(),
        };

    public static UserWeaponData CreateTemporary(int masterWeaponId, int level, int forgingLevel, int limitBreakLevel) =>
        Create(UserData.IssueTemporaryUserId(), masterWeaponId, level, forgingLevel, limitBreakLevel, null);

    /// <summary>Makes a weapon that has the abilities with which its kind comes.</summary>
    public static UserWeaponData CreateTemporaryWithAbility(int masterWeaponId, int level, int forgingLevel, int limitBreakLevel)
    {
        var abilities = MasterData.CreateWeaponAbilityListFromWeaponId(masterWeaponId)
            .Select(row => new UserWeaponAbilityData
            {
                ability_id = row.ability_id,
                main_flag = row.main_flag,
                slot_number = row.slot_number,
            }).ToArray();
        return Create(UserData.IssueTemporaryUserId(), masterWeaponId, level, forgingLevel, limitBreakLevel, abilities);
    }

    /// <summary>A copy that shares the abilities.</summary>
    public UserWeaponData Clone() => (UserWeaponData)MemberwiseClone();
}

public sealed class UserWeaponAbilityData
{
    public int user_weapon_ability_id;
    public int user_weapon_id;

    /// <summary>0 for an empty slot.</summary>
    public int ability_id;
    public int slot_number;
    public bool main_flag;
}
