namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>An article of a shop: what it gives, what it costs, and how much of that the player owns.</summary>
public sealed class ClientExchangeGoodsData
{
    public const float PARCENTAGE = 100;
    public const int DEFAULT_EXCHANGE_NUM = 1;
    public const string TIME_LIMIT_FORMAT = "M月d日 H:mmまで";

    /// <summary>One part of the price.</summary>
    public sealed class ItemData
    {
        public GoodsTypeKind goodsType;
        public int goodsTypeId, goodsId, possesionNum, needNum;

        public bool IsEnough => possesionNum >= needNum;
    }

    private readonly List<MasterExchangeMaterialData> materialDataArray;

    public ClientExchangeGoodsData(UserExchangeGoodsSettingData user)
    {
        GoodsSettingData = MasterData.ExchangeGoodsSetting[user.exchange_goods_setting_id];
        GoodsData = MasterData.GetExchangeGoodsDataFromSettingId(user.exchange_goods_setting_id);
        EndTime = DateTimeHelper.TryParse(user.end_time)?.ToString(TIME_LIMIT_FORMAT) ?? "";
        materialDataArray = MasterData.GetExchangeMaterialList(user.exchange_goods_setting_id);
        MaterialItemDataArray = [.. materialDataArray.Select(row => new ItemData
        {
            goodsType = MasterData.GetGoodsTypeDefine(row.goods_type_id)?.Kind ?? GoodsTypeKind.INVALID,
            goodsTypeId = row.goods_type_id,
            goodsId = row.goods_id,
        })];
        Take(user.enable_exchange_amount, user.first_discount_flag);
    }

    public MasterExchangeGoodsSettingData GoodsSettingData { get; }

    /// <summary>None for an article whose table gives nothing.</summary>
    public MasterExchangeGoodsData? GoodsData { get; }
    public int ExchangeGoodsSettingId => GoodsSettingData.exchange_goods_setting_id;

    /// <summary>The price of the count that was calculated last.</summary>
    public ItemData[] MaterialItemDataArray { get; }
    public bool IsFirstDiscount { get; private set; }
    public int EnableExchangeAmount { get; private set; }

    /// <summary>The end of the sale as players read it; empty for an article without an end.</summary>
    public string EndTime { get; }

    /// <summary>The highest count that stock, rules and the player's goods allow; 0 when not even one.</summary>
    public int MostExchanges => Enumerable.Range(1, Math.Clamp(EnableExchangeAmount, 0, ExchangeConst.MAX_EXCHANGE_NUM))
        .TakeWhile(count => MaterialItemDataArray.Index().All(part => part.Item.possesionNum >= Need(part.Index, count))).Count();

    /// <summary>How much of one material so many exchanges cost. The first purchase is cheaper once, by 1 at least.</summary>
    public static int PriceOf(MasterExchangeGoodsSettingData article, MasterExchangeMaterialData material, int count,
        bool isFirstDiscount) =>
        count * material.amount
        - (isFirstDiscount ? Math.Max(1, (int)MathF.Floor(material.amount * (article.first_discount_percentage / PARCENTAGE))) : 0);

    public void CalculateMaterialItemDataList(int exchangeNum)
    {
        var owned = new ClientGoodsData();
        owned.UpdateMaterialItemList();
        foreach (var (index, part) in MaterialItemDataArray.Index())
            (part.possesionNum, part.needNum) = (owned.GetGoodsAmount(part.goodsType, part.goodsId), Need(index, exchangeNum));
    }

    public void UpdateEnableExchangeAmount(ExecuteExchangeGoodsResponseData response) =>
        Take(response.enable_exchange_amount, response.first_discount_flag);

    private int Need(int material, int count) => PriceOf(GoodsSettingData, materialDataArray[material], count, IsFirstDiscount);

    private void Take(int stock, bool isFirstDiscount)
    {
        (EnableExchangeAmount, IsFirstDiscount) = (GoodsSettingData.limit_flag ? stock : ExchangeConst.MAX_EXCHANGE_NUM, isFirstDiscount);
        CalculateMaterialItemDataList(DEFAULT_EXCHANGE_NUM);
    }
}
