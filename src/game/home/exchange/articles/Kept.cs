/*
 * Reads a counter label's size from its base widget, and empties a row by dropping its article and
 * releasing its icons.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

public partial class ExchangeItemCounterLabel
{
    public Vector2 GetSize() => new(BaseWidget.Width, BaseWidget.Height);
}

public partial class ExchangeSelectTargetItem
{
    public void Release()
    {
        clientExchangeGoodsData = null;
        foreach (var icon in MaterialIconList.Append(StockIcon)) icon.Release();
    }
}
