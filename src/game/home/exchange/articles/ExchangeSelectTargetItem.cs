/*
 * Shows one article of a shop as a row and opens the confirmation for it. SetupAsync has to run
 * before SetData, which looks up the counters by the same texts and uses them without a null
 * check. SetData keeps the article in a field, and a press of the button hands it to the
 * confirmation together with OnExecuteExchange. Release empties that field, after which a press
 * does nothing until the next SetData.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>An article in a shop's list: what it gives, its stock, its price, and the button that begins the exchange.</summary>
public sealed partial class ExchangeSelectTargetItem : ComponentBase
{
    public static readonly Vector2 STOCK_LABEL_SIZE = new(96, 25);

    private ClientExchangeGoodsData? clientExchangeGoodsData;

    [Authored] private SceneObject FirstDiscountIcon { get; set; } = null!;
    [Authored] private ExchangeItemIcon StockIcon { get; set; } = null!;
    [Authored] private SceneObject StockUnlimitedLabel { get; set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label AmountLabel { get; set; } = null!;

    /// <summary>Materials for which there is no icon still count.</summary>
    [Authored] private ExchangeItemIcon[] MaterialIconList { get; set; } = [];
    [Authored] private Label TimeLimitLabel { get; set; } = null!;
    [Authored] private Button ExchangeButton { get; set; } = null!;

    /// <summary>Gets the souls and the money that the chosen count costs.</summary>
    public Action<int, int, ClientExchangeGoodsData, ExchangeCheckPopupInfoData>? OnExecuteExchange { get; set; }

    /// <summary>Gives the icons their counters. It comes before the first <see cref="SetData"/>.</summary>
    public IEnumerator SetupAsync()
    {
        foreach (var icon in MaterialIconList) yield return icon.SetupLabelAsync(ExchangeConst.NEED_TEXT);
        yield return StockIcon.SetupLabelAsync(ExchangeConst.STOCK_TEXT);
        StockIcon.SetLabelSize((int)STOCK_LABEL_SIZE.X, (int)STOCK_LABEL_SIZE.Y);
    }

    /// <summary>All rows load their icons at present; without that they would keep those that they have.</summary>
    public void SetData(ClientExchangeGoodsData clientData, bool isIconLoading)
    {
        // Without goods the name, the amount and the picture go blank and the button goes off, but
        // the stock, the materials and the time limit are still shown.
        var (goods, isLimited) = ((clientExchangeGoodsData = clientData).GoodsData, clientData.GoodsSettingData.limit_flag);
        NameLabel.Text = goods is null ? "" : ResourceSetting.Text.GetGoodsName(goods.goods_type_id, goods.goods_id);
        // A missing amount compares as false, so no goods and a single piece both leave the label
        // empty, while an amount of 3 reads ×3.
        AmountLabel.Text = goods?.amount > 1 ? $"×{goods.amount}" : "";
        FirstDiscountIcon.SetActive(clientData.IsFirstDiscount);
        StockIcon.SetTextureEnabed(goods is not null);
        if (goods is not null && isIconLoading) StockIcon.LoadIcon(goods.goods_type_id, goods.goods_id);
        var stock = StockIcon.GetCounterLabel(ExchangeConst.STOCK_TEXT)!;
        // The counter gets its number even when the stock is unlimited; the next two lines then
        // choose between it and the label for unlimited stock.
        stock.Show(clientData.EnableExchangeAmount, isShort: clientData.EnableExchangeAmount < 1);
        stock.SetLabelEnabled(isLimited);
        StockUnlimitedLabel.SetActive(!isLimited);
        foreach (var (index, icon) in MaterialIconList.Index())
        {
            // With three icons and two materials, index 2 fails 2 < 2, so the third icon goes off
            // and the loop skips it before it reads past the end of the array.
            icon.IsActive = index < clientData.MaterialItemDataArray.Length;
            if (!icon.IsActive) continue;
            var part = clientData.MaterialItemDataArray[index];
            if (isIconLoading) icon.LoadIcon(part.goodsTypeId, part.goodsId);
            icon.GetCounterLabel(ExchangeConst.NEED_TEXT)!.Show(part.needNum, isShort: !part.IsEnough);
        }
        SetTimeLimit(clientData.EndTime);
        ExchangeButton.SetEnableEx(goods is not null && clientData.MostExchanges > 0);
    }

    public void SetTimeLimit(string endTime)
    {
        TimeLimitLabel.SceneObject.SetActive(endTime.Length > 0);
        TimeLimitLabel.Text = endTime;
    }

    [Callable]
    public void OnClickExchangeButton()
    {
        // A press during a transition is dropped, so a quick second tap doesn't ask for another
        // window while the first is on its way.
        if (clientExchangeGoodsData is null || NavigationHelper.IsTransition()) return;
        NavigationHelper.GoToWindow<ExchangeCheckPopupWindow>(new ExchangeCheckPopupWindowParameter
        {
            clientExchangeGoodsData = clientExchangeGoodsData,
            onExecuteExchange = OnExecuteExchange,
        });
    }
}
