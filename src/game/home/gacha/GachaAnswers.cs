namespace ONYR.Data.WebAPI.Gacha.Response;

public sealed class GetGachaListResponseData : ApiResponseDataBase
{
    public GachaData[] gacha_list = [];

    public sealed class GachaData
    {
        public int gacha_id;
        public PushData[] push_list = [];
        public GachaSettingData[] gacha_setting_list = [];
    }

    /// <summary>A featured unit or weapon; the other id is 0.</summary>
    public sealed class PushData
    {
        public int unit_id, weapon_id;
    }

    public sealed class GachaSettingData
    {
        public int gacha_setting_id;

        /// <summary>The draws that are left, if there is a limit.</summary>
        public int use_count;
        public bool use_limit_flag;
    }
}

public sealed class GetGachaBannerListResponseData : ApiResponseDataBase
{
    public GachaAppealData[] banner_list = [];

    public sealed class GachaAppealData
    {
        public int gacha_banner_id, image_id;

        /// <summary>Its size (<c>AppealBannerSize</c>), and the kind (<c>GachaAppealBannerType</c>) and id of what it leads to.</summary>
        public int banner_size_type, transition_app, transition_id;
    }
}

public sealed class GetUserGachaTicketListResponseData : ApiResponseDataBase
{
    public UserGachaTicketData[] user_gacha_ticket_list = [];

    public sealed class UserGachaTicketData
    {
        public int gacha_ticket_id, amount;
    }
}

/// <summary>Rates are in percent.</summary>
public sealed class GetGachaOddsListResponseData : ApiResponseDataBase
{
    public RarityOddsData[] rarity_odds_list = [];
    public OddsData[] odds_list = [];

    public sealed class RarityOddsData
    {
        public int rarity;
        public double rate;
    }

    public sealed class OddsData
    {
        public int unit_id, weapon_id;
        public double rate;
    }
}

public sealed class ExecuteGachaResponseData : ApiResponseDataBase
{
    public ReceiveData[] receive_list = [];
    public ReceiveBonusData[] receive_bonus_list = [];

    /// <summary>The results end with the wish for a review.</summary>
    public bool review_flag;
    public UserCoin user_coin = new();

    /// <summary>Tickets of the used kind, and draws of a limited setting, that are left.</summary>
    public int ticket_amount, use_count;

    /// <summary>A drawn unit or weapon; the other id is 0.</summary>
    public sealed class ReceiveData
    {
        public int unit_id, weapon_id;
        public bool new_flag;

        /// <summary>There was no room for the weapon, so it lies in the present box.</summary>
        public bool amount_limit_over_flag;
        public AbilityData[] weapon_ability_list = [];
    }

    public sealed class AbilityData
    {
        public int ability_id, slot_number;
        public bool main_flag;
    }

    public sealed class ReceiveBonusData
    {
        public int goods_type_id, goods_id, amount;
    }

    public sealed class UserCoin
    {
        public int payment, free;
    }
}
