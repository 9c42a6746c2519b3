/*
 * Runs the count in the exchange confirmation. Steps and jumps both go through Choose, which
 * limits the count and has SetMaterial redraw the price, the stock and the buttons. SetupAsync
 * starts at the minimum and sets isReady only when the icons have their counters. The article is
 * the same object that the row in the shop holds, so the material calculation done here for the
 * chosen count has to be taken back on cancel. OK only invokes the callback; it doesn't close the
 * window.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>Keeps the count of an exchange within what stock and the player's goods allow, and shows its price.</summary>
public sealed class ExchangeCheckPopupController : ComponentBase
{
    public static readonly Vector2 LABEL_SIZE = new(105, 36);

    private ExchangeCheckPopupWindowParameter parameter = null!;
    private int nowExchangeNum;

    /// <summary>The goods are shown, so the count may change. A button that is still held asks for it before and after, too.</summary>
    private bool isReady;

    [Authored] private ExchangeCheckPopupWidgetController WidgetCtrl { get; set; } = null!;
    [Authored] private ExchangeCheckPopupInfoData InfoData { get; set; } = null!;
    [Authored] private Label ExchangeNumLabel { get; set; } = null!;
    [Authored] private Button RightButton { get; set; } = null!;
    [Authored] private Button LeftButton { get; set; } = null!;
    [Authored] private UIButtonHoldPress RightButtonHoldPress { get; set; } = null!;
    [Authored] private UIButtonHoldPress LeftButtonHoldPress { get; set; } = null!;
    [Authored] private Button ClearButton { get; set; } = null!;
    [Authored] private Button MaxButton { get; set; } = null!;
    [Authored] private Grid IconGrid { get; set; } = null!;
    [Authored] private ExchangeItemIcon[] IconArray { get; set; } = [];

    private ClientExchangeGoodsData Article => parameter.clientExchangeGoodsData;

    public Task SetupAsync(ExchangeCheckPopupWindowParameter parameter)
    {
        (this.parameter, nowExchangeNum, isReady) = (parameter, ExchangeConst.MIN_EXCHANGE_NUM, false);
        RightButtonHoldPress.SetHoldPressAction(OnPressRightButton);
        LeftButtonHoldPress.SetHoldPressAction(OnPressLeftButton);
        WidgetCtrl.Setup(Article.IsFirstDiscount);
        foreach (var (index, icon) in IconArray.Index()) icon.IsActive = index < Article.MaterialItemDataArray.Length;
        IconGrid.LayOut();
        InfoData.SetExchangeGoodsData(Article);
        // Zip stops at the shorter side, so icons without a material get no counters. SetMaterial
        // pairs them in the same way and so asks only these icons for theirs.
        return WhenAllTask(IconArray.Zip(Article.MaterialItemDataArray, (icon, part) => new Task(SetupIcon(icon, part))))
            .OnEnd(() =>
            {
                isReady = true;
                SetMaterial();
            });
    }

    /// <summary>Shows the price and the stock for the chosen count, and which buttons can change it.</summary>
    public void SetMaterial()
    {
        ExchangeNumLabel.Text = $"{nowExchangeNum}";
        // Has to come before the loop, which reads the needs for this count. The OK button later
        // sums up the same needs.
        Article.CalculateMaterialItemDataList(nowExchangeNum);
        foreach (var (icon, part) in IconArray.Zip(Article.MaterialItemDataArray))
        {
            icon.GetCounterLabel(ExchangeConst.NEED_TEXT)!.SetCounter(part.needNum);
            icon.GetCounterLabel(ExchangeConst.HAVE_TEXT)!.Show(part.possesionNum, isShort: !part.IsEnough);
        }
        InfoData.UpdateStockInfo(Article.EnableExchangeAmount - nowExchangeNum, nowExchangeNum);
        // With a stock of 5, a MostExchanges of 3 and a count of 3, more is false and the right
        // button goes off, but hasSeveral keeps the max button on.
        var (more, fewer, hasSeveral) = (IsIncrease(), nowExchangeNum > ExchangeConst.MIN_EXCHANGE_NUM, Article.EnableExchangeAmount > 1);
        RightButton.SetEnableEx(RightButtonHoldPress.Enabled = more);
        LeftButton.SetEnableEx(LeftButtonHoldPress.Enabled = fewer);
        // Unless the stock is down to one, these two stay on at their own end of the range, where they change nothing.
        MaxButton.SetEnableEx(more || hasSeveral);
        ClearButton.SetEnableEx(fewer || hasSeveral);
    }

    public bool IsIncrease() => nowExchangeNum < Article.MostExchanges;

    public void Release()
    {
        // Steps from a button that is still held are ignored from here on, so none of them touches
        // the released icons.
        isReady = false;
        foreach (var icon in IconArray) icon.Release();
        InfoData.Release();
    }

    public void OnPressRightButton() => Step(1);

    public void OnPressLeftButton() => Step(-1);

    /// <summary>
    /// Asks for the fixed maximum and leaves it to Choose to cut that down to MostExchanges.
    /// </summary>
    [Callable] public void OnClickMaxButton() => GoToEnd(ExchangeConst.MAX_EXCHANGE_NUM);

    [Callable] public void OnClickClearButton() => GoToEnd(ExchangeConst.MIN_EXCHANGE_NUM);

    /// <summary>
    /// Souls come first and money second, each 0 if the article doesn't take it. Other kinds of
    /// material have no sum of their own; the callback finds them in the article.
    /// </summary>
    [Callable]
    public void OnClickOkButton() =>
        parameter.onExecuteExchange?.Invoke(CostIn(GoodsTypeKind.SOUL), CostIn(GoodsTypeKind.MONEY), Article, InfoData);

    [Callable]
    public void OnClickCancelButton()
    {
        // Comes before the way back, so that the row doesn't keep the needs of a count that was
        // given up. The back key takes this path too.
        Article.CalculateMaterialItemDataList(ClientExchangeGoodsData.DEFAULT_EXCHANGE_NUM);
        NavigationHelper.GoBackWindow();
    }

    private static IEnumerator SetupIcon(ExchangeItemIcon icon, ClientExchangeGoodsData.ItemData part)
    {
        icon.LoadIcon(part.goodsTypeId, part.goodsId);
        yield return icon.SetupLabelAsync(ExchangeConst.NEED_TEXT, ExchangeConst.HAVE_TEXT);
        icon.SetLabelSize((int)LABEL_SIZE.X, (int)LABEL_SIZE.Y);
    }

    /// <summary>
    /// Adds up all parts of a kind: two parts that need 30 and 20 give 50.
    /// </summary>
    private int CostIn(GoodsTypeKind kind) => Article.MaterialItemDataArray.Where(part => part.goodsType == kind).Sum(part => part.needNum);

    private void Step(int by)
    {
        if (!isReady) return;
        var before = nowExchangeNum;
        Choose(before + by);
        // Compares after the limits were applied, so a held button falls silent at the end of the
        // range.
        if (nowExchangeNum != before)
            OnyrSound.Instance.PlaySE(OutGameSEKind.COUNTER_VALUE_CHANGE);
    }

    private void GoToEnd(int count)
    {
        OnyrSound.Instance.PlaySE(OutGameSEKind.COUNTER_VALUE_END);
        Choose(count);
    }

    private void Choose(int count)
    {
        // The minimum is applied last and wins: 10 with a MostExchanges of 4 gives 4, but a
        // MostExchanges of 0 still gives MIN_EXCHANGE_NUM.
        nowExchangeNum = Math.Max(ExchangeConst.MIN_EXCHANGE_NUM, Math.Min(count, Article.MostExchanges));
        SetMaterial();
    }
}
