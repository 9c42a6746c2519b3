/*
 * Fills the report of a finished exchange and handles its OK button. Setup keeps the callback for
 * that button, and starts the jingle and the picture that Release has to end.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>What an exchange has brought, and how many more the shop allows.</summary>
public sealed class ExchangeCompleteController : ComponentBase
{
    private Action? onCallback;

    [Authored] private TextureLoader TextureLoader { get; set; } = null!;
    [Authored] private Label StockLabel { get; set; } = null!;
    [Authored] private Label OutsideNameLabel { get; set; } = null!;
    [Authored] private Label InsideNameLabel { get; set; } = null!;

    public void Setup(ExchangeCompleteWindowParameter parameter)
    {
        OnyrSound.Instance.PlayJingle(SoundResourceSetting.JINGLE.OutGame.JingleClassUnLookName());
        onCallback = parameter.onExchangedCallback;
        // With 3 left, the number stands between the two constant texts; with 0 the label is
        // empty.
        StockLabel.Text = parameter.amount >= 1
            ? ExchangeConst.EXECUTE_ANOTHER + parameter.amount + ExchangeConst.EXCHANGE_ENABLED_NUM : "";
        (OutsideNameLabel.Text, InsideNameLabel.Text) = (parameter.goodsName, parameter.insideGoodsName);
        WantedPicture.Show(TextureLoader, parameter.textureName);
    }

    [Callable]
    public void OnClickOkButton()
    {
        // Runs before the way back is asked for, and may be null.
        onCallback?.Invoke();
        NavigationHelper.GoBackWindow();
    }

    public void Release()
    {
        // The fanfare would play on for seconds over the shop's own music.
        OnyrSound.Instance.StopJingle();
        WantedPicture.Release(TextureLoader);
    }
}
