namespace ONYR.Data.DataCache;

/// <summary>The materials of a player: those of transformations, and all others.</summary>
public sealed class UserMaterialItemListData
{
    public ItemData[]? drenn_item_list;
    public ItemData[]? other_item_list;

    public sealed class ItemData { public int material_item_id, amount; }
}

/// <summary>How much a player owns of something.</summary>
public sealed partial class UserGoodsData
{
    public int user_goods_id;
    public int goods_type_id;
    public int goods_id;
    public int amount;

    /// <summary>Nobody fills it.</summary>
    public bool protect_flag;
    public string create_time = "";

    public UserGoodsData() { }

    public UserGoodsData(int goodsId, int goodsTypeId, int amount)
    {
        goods_id = goodsId;
        goods_type_id = goodsTypeId;
        this.amount = amount;
        create_time = DateTimeHelper.NowToStringFull();
    }
}

/// <summary>Goods taken from the present box. Money, coins and souls come as the player's new total.</summary>
public sealed class UserPresentReceiveData
{
    public int goods_type_id;
    public int goods_id;
    public int amount;
    public int level;
    public int limit_break_level;
    public int forging_level;
    public bool new_flag;
}

/// <summary>An exchange shop as the player finds it.</summary>
public sealed class UserExchangeData
{
    public int exchange_id;

    /// <summary>It belongs to an event.</summary>
    public bool open_flag;

    /// <summary>The player can pay for an article that it recommends.</summary>
    public bool push_flag;

    /// <summary>An article that is sold only so many times is still to be had.</summary>
    public bool limited_item_flag;
}

/// <summary>An offer of an exchange shop as the player finds it.</summary>
public sealed class UserExchangeGoodsSettingData
{
    public int exchange_goods_setting_id;

    /// <summary>How often the player may still take it; 0 also when there is no limit.</summary>
    public int enable_exchange_amount;
    public bool first_discount_flag;
    public string end_time = "";
}

/// <summary>An ability that a weapon of an exchange shop may come with.</summary>
public sealed class UserExchangeRandomWeaponAbilityListData
{
    public int weapon_type_id;
    public bool main_flag;
    public int ability_id;
}
