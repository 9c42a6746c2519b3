namespace ONYR.UI.Scenes.Myroom.Exchange;

public sealed class ExchangeCheckPopupWindowParameter : WindowParameter
{
    public required ClientExchangeGoodsData clientExchangeGoodsData { get; init; }

    /// <summary>Gets the souls and the money that the chosen count costs.</summary>
    public Action<int, int, ClientExchangeGoodsData, ExchangeCheckPopupInfoData>? onExecuteExchange { get; init; }
}

/// <summary>Asks how many times an article is to be exchanged.</summary>
public sealed class ExchangeCheckPopupWindow : WindowBase
{
    [Authored] private ExchangeCheckPopupController Controller { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter) =>
        Controller.SetupAsync((ExchangeCheckPopupWindowParameter)parameter!);

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Controller.Release();
        return Task.Empty();
    }

    protected override bool OnBackKey()
    {
        Controller.OnClickCancelButton();
        return false;
    }
}
