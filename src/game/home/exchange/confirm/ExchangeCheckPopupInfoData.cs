/*
 * Shows the goods and the stock in the confirmation and keeps the texts that the exchange callback
 * can read from it. SetExchangeGoodsData comes first, since it sets the pieces by which
 * UpdateStockInfo multiplies. UpdateStockInfo then follows each new count and keeps GetNum, and
 * with it InsideGoodsName, up to date. Release gives up only the picture.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>The upper half of the confirmation: the goods, and the stock before and after.</summary>
public sealed class ExchangeCheckPopupInfoData : ComponentBase
{
    /// <summary>How many pieces one exchange gives.</summary>
    private int pieces;

    [Authored] private TextureLoader TextureLoader { get; set; } = null!;
    [Authored] private Label ExchangeNameLabel { get; set; } = null!;
    [Authored] private Label AmountLabel { get; set; } = null!;
    [Authored] private SceneObject StockRoot { get; set; } = null!;
    [Authored] private Label NowStockLabel { get; set; } = null!;
    [Authored] private Label ExecuteStockLabel { get; set; } = null!;

    /// <summary>Empty for an article that gives nothing.</summary>
    public string TextureName { get; private set; } = "";
    public string GoodsName => ExchangeNameLabel.Text;

    /// <summary>The name with the number of pieces that the chosen count brings.</summary>
    public string InsideGoodsName => GetNum > 0 ? $"{GoodsName}  ×{GetNum * pieces}" : GoodsName;

    /// <summary>The chosen count.</summary>
    public int GetNum { get; private set; }

    public void SetExchangeGoodsData(ClientExchangeGoodsData data)
    {
        (TextureName, ExchangeNameLabel.Text, pieces) = ("", "", 0);
        StockRoot.SetActive(false);
        // Because everything was emptied above, missing goods or an unknown type leave no name or
        // stock of an earlier article behind.
        if (data.GoodsData is not { } goods || MasterData.GetGoodsTypeDefine(goods.goods_type_id) is not { } type) return;
        (ExchangeNameLabel.Text, pieces) = (ResourceSetting.Text.GetGoodsName(goods.goods_type_id, goods.goods_id), goods.amount);
        TextureName = type.Kind == GoodsTypeKind.UNIT ? ImageResourceSetting.Unit.GetUnitThumbTextureName(goods.goods_id)
            : ImageResourceSetting.Goods.GetGoodsDetailImageName(goods.goods_type_id, goods.goods_id);
        StockRoot.SetActive(data.GoodsSettingData.limit_flag);
        NowStockLabel.Text = $"{data.EnableExchangeAmount}";
        // Fills the labels for the smallest count at once, as the controller sends its first
        // update only after the icons have loaded.
        UpdateStockInfo(data.EnableExchangeAmount - ExchangeConst.MIN_EXCHANGE_NUM, ExchangeConst.MIN_EXCHANGE_NUM);
        WantedPicture.Show(TextureLoader, TextureName);
    }

    /// <summary>
    /// The stock arrives already reduced. With 5 pieces, a stock of 7 and a count of 3 show 7 and
    /// ×15.
    /// </summary>
    public void UpdateStockInfo(int stock, int exchangeNum) =>
        (GetNum, ExecuteStockLabel.Text, AmountLabel.Text) = (exchangeNum, $"{stock}", pieces > 0 ? $"×{exchangeNum * pieces}" : "");

    public void Release() => WantedPicture.Release(TextureLoader);
}
