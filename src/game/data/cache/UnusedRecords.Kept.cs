/*
 * Holds plain data for gacha offers, presents, purchases, raids and a player's totals, with no
 * method that checks or computes anything. Whoever creates a record fills it member by member and
 * keeps related members in step. Numbers begin at 0, flags at false and nullable members at null,
 * so a half-filled record looks like one with real zeros.
 */
namespace ONYR.Data.DataCache;

// Records that no screen fills or reads.

public sealed class UserGachaData
{
    public int gacha_id;
    public int title_banner_id;
    public string push_message = "";
    public ScrollBanner[]? scroll_banner_list;
    public ExecuteSubset[]? execute_subset_list;
    public IntroductionWeapon[]? introduction_list;
    public GachaLineup[]? gacha_lineup;
    public string caution_message = "";
    public string end_datetime = "";
    /// <summary>
    /// Has to be assigned on its own: setting gacha_id does not look the row up.
    /// </summary>
    public MasterGachaData? master;

    public sealed class ScrollBanner
    {
        public int weapon_id;
        public int normal_banner_id;
        public MasterUnitData? masterUnit;
    }

    public sealed class ExecuteSubset { public int execute_count, price; }
    public sealed class IntroductionWeapon { public int weapon_id; }

    public sealed class GachaLineup
    {
        /// <summary>
        /// Plain ints, so an entry cannot mark a missing weapon or unit with null.
        /// </summary>
        public int weapon_id, unit_id;
        public bool appear_up_flag;
    }
}

/// <summary>
/// Nothing ties weapon to unit: either, both or neither may be set, so a reader checks each for
/// null.
/// </summary>
public sealed class UserGachaAcquisitionData
{
    public UserWeaponData? weapon;
    public UserUnitData? unit;
    public bool new_flag;
}

public sealed class UserGetInfoBannerData
{
    public int banner_id;
    public string banner_path = "";
    public int banner_type;
}

public sealed class UserGetInfoEventData
{
    public bool event_flag;
    public int remaining_time;
    public bool request_flag;
}

public sealed class UserGetInfoNoticeData
{
    public int mission;
    public bool announce;
    public int present;
    public bool chat;
}

/// <summary>
/// Separate from UserMaterialItemListData.ItemData, which Player searches and updates; changing an
/// amount here leaves the player's stock as it was.
/// </summary>
public sealed class UserMaterialItemData
{
    public int user_material_item_id, material_item_id, amount;
    public string create_time = "";
}

public sealed class UserPresentHistoryData
{
    public int user_present_id, goods_type_id, goods_id, amount;
    public string present_comment = "";
    public int level, limit_break_level;
    public string receive_time = "";
}

public sealed class PresentReceiveInformation
{
    public int Number { get; set; }
    /// <summary>
    /// Null until assigned, unlike the four lists below, which can be added to at once. The indexer
    /// throws for a key that is missing.
    /// </summary>
    public Dictionary<int, List<UserPresentReceiveData>>? PresentTypeList { get; set; }
    public bool amountOverFlag { get; set; }
    public int MaterialItemAmount { get; set; }
    public int Coin { get; set; }
    public int Money { get; set; }
    public List<UserUnitData> LimitBreakUnitList { get; set; } = [];
    public List<UserUnitData> NewUnitList { get; set; } = [];
    public List<UserWeaponData> LimitBreakWeaponList { get; set; } = [];
    public List<UserWeaponData> NewWeaponList { get; set; } = [];
}

public sealed class PurchaseData
{
    public string orderId = "", packageName = "", productId = "";
    /// <summary>
    /// A long has room for milliseconds since 1970, which an int, ending at 2147483647, has not.
    /// </summary>
    public long purchaseTime;
    public int purchaseState;
    public string purchaseToken = "";
}

public sealed class UserBigBattleMenuRequestData
{
    public int big_battle_room_id { get; set; }
    public int room_increment_count { get; set; }
    public int big_battle_stage_id { get; set; }
    public int request_user_id { get; set; }
    public int unit_id { get; set; }
}

/// <summary>
/// Not the type that BigBattleStartData.dropData holds: that one is nested in
/// StartBigBattleResponseData, and the two cannot be assigned to each other despite the shared
/// name.
/// </summary>
public sealed class BigBattleStartDropData
{
    public int drop_item_object_id { get; set; }
    public bool drop_flag { get; set; }
    public int drop_item_group_id { get; set; }
    public bool rare_drop_flag { get; set; }
}

public sealed class BigBattleStartMissionData
{
    public int big_battle_mission_group_id { get; set; }
    public int big_battle_mission_id { get; set; }
}

public sealed class BigBattleStartUserData
{
    public int continue_count { get; set; }
    /// <summary>
    /// Kept apart from battle_point_support without a total: given 300 and 50, a reader who wants
    /// 350 adds them.
    /// </summary>
    public int battle_point_damage { get; set; }
    public int battle_point_support { get; set; }
}

public sealed class BigBattleStartContinueWaitTimeData
{
    public int number { get; set; }
    public int wait_time { get; set; }
}

public sealed class UserStatusRecords
{
    /// <summary>
    /// Null until assigned, so it is checked before the totals inside are read.
    /// </summary>
    public PlayRecordUser? record_user;
}

/// <summary>What a player has done so far.</summary>
public sealed class PlayRecordUser
{
    public int user_id;
    public int title_id;
    public string name = "";
    public int experience_value;
    public int rank;
    public int continuous_login_amount;
    public int login_amount;
    /// <summary>
    /// As an int, a sum past 2147483647 wraps to a negative number unless it is added in a checked
    /// context.
    /// </summary>
    public int total_money;
    public int get_master_unit_amount;
    public int get_weapon_amount;
}

/// <summary>The stage that the raid notice recommends.</summary>
public sealed class UserBigBattleRecommendStageData
{
    public int big_battle_stage_id { get; set; }
    public int big_battle_room_id { get; set; }
    public int room_master_unit_id { get; set; }
    public int progress { get; set; }
    public bool invited_flag { get; set; }
    public int remaining_time { get; set; }
    public int required_coin { get; set; }
}
