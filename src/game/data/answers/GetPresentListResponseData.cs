namespace ONYR.Data.WebAPI.Present.Response;

/// <summary>A page of the present box.</summary>
public sealed class GetPresentListResponseData : ApiResponseDataBase
{
    /// <summary>How many presents in the whole box can be taken only until a certain time.</summary>
    public int limited_present_number;

    /// <summary>How many there are in the whole box.</summary>
    public int total_present_count;
    public UserPresentData[]? present_list;

    public sealed class UserPresentData
    {
        public int user_present_id;
        public int goods_type_id;
        public int goods_id;
        public int amount;
        public string present_comment = "";
        public int level;
        public int limit_break_level;
        public WeaponAbilityData[]? weapon_ability_list;
        public int forging_level;

        /// <summary>Empty for presents that wait for ever.</summary>
        public string receive_limit_time = "";
    }

    public sealed class WeaponAbilityData
    {
        public int ability_id;
        public int slot_number;
        public bool main_flag;

        public static WeaponAbilityData Of(UserWeaponAbilityData owned) =>
            new() { ability_id = owned.ability_id, slot_number = owned.slot_number, main_flag = owned.main_flag };

        public UserWeaponAbilityData ToOwned() => new() { ability_id = ability_id, slot_number = slot_number, main_flag = main_flag };
    }
}
