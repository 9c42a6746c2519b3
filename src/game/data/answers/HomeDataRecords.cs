namespace ONYR.Data.WebAPI.Myroom.Response;

/// <summary>What the home top shows of the player's day.</summary>
public sealed class GetHomeDataResponseData : ApiResponseDataBase
{
    public bool announce_notice_flag;

    /// <summary>The presents that wait.</summary>
    public int present_notice_number;
    public bool challenge_notice_flag;

    /// <summary>Somebody asks the player for help in a raid.</summary>
    public bool big_battle_request_flag;
    public bool exchange_notice_flag;
    public UserHomeBannerData[]? home_banner_list;
    public UserHomeLoginBonusData[]? login_bonus_list;
    public UserLuckyboxBonusData[]? luckybox_bonus_list;

    public sealed class UserHomeBannerData
    {
        public int home_banner_id;
        public int image_id;

        /// <summary>1 opens a gacha, 2 the raid menu, 3 an announcement.</summary>
        public int transition_app;

        /// <summary>Nobody reads it.</summary>
        public string transition_url = "";

        /// <summary>The gacha or the announcement.</summary>
        public int transition_id;
    }

    public sealed class UserHomeLoginBonusData
    {
        public int login_bonus_id;

        /// <summary>The day that the player has reached.</summary>
        public int times;
    }

    public sealed class UserLuckyboxBonusData
    {
        public string product_id = "";
        public int luckybox_id;

        /// <summary>The gifts that the player has had so far.</summary>
        public int times;

        /// <summary>One of them has come just now.</summary>
        public bool receive_flag;

        /// <summary>Not all of it fitted into what a player may own.</summary>
        public bool possession_max_count_flag;
        public string receive_limit_time = "";
        public string image = "";

        /// <summary>A <see cref="CoinShopConst.LayoutType"/>.</summary>
        public int layout_type_id;
    }
}

/// <summary>The marks that all home menus share.</summary>
public sealed class GetCommonDataResponseData : ApiResponseDataBase
{
    public bool chat_notice_flag;
    public bool friend_request_flag;
    public string[]? system_message_list;
}
